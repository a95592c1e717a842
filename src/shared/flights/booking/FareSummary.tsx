import type { ReactNode } from 'react';
import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { FeePanel } from '@/components/payment/FeePanel';
import { type PriceTotals, pesos, type Trip } from './booking';

export const passengerAndCabinRows = ({ param }: Trip): Row[] => [
  ['Passenger', param.totalPassenger],
  ['Cabin Class', param.selectedCabin],
];

type Props = {
  allInfo: Trip & PriceTotals;
  /** The selected flights. */
  children: ReactNode;
  /** The button spins until the returned promise settles. */
  onProceed: () => unknown;
};

/** Prices of the selected flights, shown before the passenger forms. */
export function FareSummary({ allInfo, children, onProceed }: Props) {
  const { busy, press } = useOnePress();
  return (
    <ScreenLayout
      title="Flight Summary"
      footer={
        <Button label="Proceed" isLoad={!!busy} onPress={() => press('proceed', onProceed)} />
      }
    >
      {children}
      <DetailRows
        rows={[...passengerAndCabinRows(allInfo), ['Base Fare Fee', pesos(allInfo.barefare)]]}
      />
      <FeePanel charge={allInfo.taxfee} total={allInfo.total} />
    </ScreenLayout>
  );
}
