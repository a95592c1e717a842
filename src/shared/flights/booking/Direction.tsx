import { View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { splitTimestamp } from './fares';

const directions = {
  OUTBOUND: { color: 'green03', picture: 'outbound' },
  RETURN: { color: 'red1', picture: 'return_intl' },
} as const;

export type FlightDirection = keyof typeof directions;

export function legEnd(code?: string, timestamp?: string) {
  const { day, clock } = splitTimestamp(timestamp);
  return { code, below: `${day} ${clock}` };
}

/** The line below a `Leg`: duration and direction. */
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
        <Txt size="small" weight="semibold" color={directions[direction].color}>
          {direction}
        </Txt>
      </Txt>
      <Picture name={directions[direction].picture} size={16} />
    </SideBySide>
  </View>
);
