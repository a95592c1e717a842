import { groupBy } from '@/core/groupBy';
import { type Biller, categoryOf } from '@/shared/billers/billers';

const BillerCategoryOrder = [
  'Electric',
  'Water',
  'Telecom',
  'Airline',
  'Banks',
  'Credit cards',
  'Payment gateway',
  'Top up',
  'Real estate',
  'Financial services',
  'Cable tv internet',
  'Insurance',
  'Charity',
  'Memorial',
  'Government',
  'Schools',
  'Transportation',
  'Others',
];

const placeOf = ({ title }: { title: string }) => BillerCategoryOrder.indexOf(title);

/** Unknown categories come first. */
export const categoriesOf = (billers: readonly Biller[]) =>
  groupBy(billers, (biller) => categoryOf(biller) || 'Others').sort(
    (a, b) => placeOf(a) - placeOf(b),
  );
