import { View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { readStamp } from './fares';

const ways = {
  OUTBOUND: { color: 'green03', picture: 'outbound' },
  RETURN: { color: 'red1', picture: 'return_intl' },
} as const;

export type Way = keyof typeof ways;

/** An end of a `Leg`, with its day and time. */
export function endOf(code?: string, stamp?: string) {
  const { day, clock } = readStamp(stamp);
  return { code, below: `${day} ${clock}` };
}

/** Under a leg: how long it takes, and which way it goes. */
export const Direction = ({ way, duration }: { way: Way; duration: string }) => (
  <View style={{ alignItems: 'center' }}>
    <SideBySide gap={6}>
      <Txt size="small">
        {duration ? `${duration} - ` : ''}
        <Txt size="small" weight="semibold" color={ways[way].color}>
          {way}
        </Txt>
      </Txt>
      <Picture name={ways[way].picture} size={16} />
    </SideBySide>
  </View>
);
