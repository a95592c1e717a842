import { View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { splitTimestamp } from './fares';

const ways = {
  OUTBOUND: { color: 'green03', picture: 'outbound' },
  RETURN: { color: 'red1', picture: 'return_intl' },
} as const;

export type FlightDirection = keyof typeof ways;

/** An end of a `Leg`, with its day and time. */
export function legEnd(code?: string, stamp?: string) {
  const { day, clock } = splitTimestamp(stamp);
  return { code, below: `${day} ${clock}` };
}

/** Under a leg: how long it takes, and which way it goes. */
export const Direction = ({
  direction,
  duration,
}: {
  direction: FlightDirection;
  duration: string;
}) => (
  <View style={{ alignItems: 'center' }}>
    <SideBySide gap={6}>
      <Txt size="small">
        {duration ? `${duration} - ` : ''}
        <Txt size="small" weight="semibold" color={ways[direction].color}>
          {direction}
        </Txt>
      </Txt>
      <Picture name={ways[direction].picture} size={16} />
    </SideBySide>
  </View>
);
