import { groupsOf } from '@/core/groups';
import { useRequestState } from '@/core/requests/useRequest';
import { type Biller, billerRequests, billersOf, categoryOf } from '@/shared/billers/billers';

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

/** A category that the order does not know comes first. */
export const categoriesOf = (billers: readonly Biller[]) =>
  groupsOf(billers, (biller) => categoryOf(biller) || 'Others').sort(
    (a, b) => placeOf(a) - placeOf(b),
  );

/** The last catalogue that came; the hub and the all-services search ask for it. */
export function useCatalogue() {
  const { reply } = useRequestState(billerRequests.billers);
  const billers = billersOf(reply);
  const { maxCount } = (reply ?? {}) as { maxCount?: number };
  return { billers, categories: categoriesOf(billers), maxCount };
}
