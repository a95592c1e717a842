import { Txt } from '@/components/basics/Txt';
import { PolicyDetails } from '../PolicyDetails';
import { planCard } from './rules';
import type { ClassicPlan } from './senders';

export const ProductDetails = ({ item }: { item: ClassicPlan }) => (
  <PolicyDetails {...planCard(item)}>
    <Txt color="text9">{item.description || 'TBD'}</Txt>
    <Txt size="small" color="text13">
      Note: The Insurance coverage shall be effective one (1) day after the date of purchase.
    </Txt>
  </PolicyDetails>
);
