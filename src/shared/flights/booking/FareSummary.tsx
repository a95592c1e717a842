import type { ReactNode } from 'react';
import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { type Row, Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { FeePanel } from '@/components/payment/FeePanel';
import { type Figures, pesos, type Trip } from './booking';

export const partyRows = ({ param }: Trip): Row[] => [
  ['Passenger', param.totalPassenger],
  ['Cabin Class', param.selectedCabin],
];

type Props = {
  allInfo: Trip & Figures;
  /** The chosen flights. */
  children: ReactNode;
  /** The button spins until it is done. */
  onProceed: () => unknown;
};

/** What the chosen flights cost, before anybody's name is asked. */
export function FareSummary({ allInfo, children, onProceed }: Props) {
  const { busy, press } = useOnePress();
  return (
    <Sheet
      title="Flight Summary"
      footer={
        <Button label="Proceed" isLoad={!!busy} onPress={() => press('proceed', onProceed)} />
      }
    >
      {children}
      <Rows rows={[...partyRows(allInfo), ['Base Fare Fee', pesos(allInfo.barefare)]]} />
      <FeePanel charge={allInfo.taxfee} total={allInfo.total} />
    </Sheet>
  );
}
