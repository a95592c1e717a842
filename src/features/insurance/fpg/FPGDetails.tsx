import { DetailRows } from '@/components/lists/DetailRows';
import { recordsIn } from '@/core/api/recordsIn';
import { useQuery } from '@/core/requests/useRequest';
import { PolicyDetails } from '../PolicyDetails';
import { requests, type StringOrNumber } from '../requests';
import { policyCard, rateBlock } from './rules';

export function FPGDetails({
  details,
  policynum,
}: {
  details: StringOrNumber;
  policynum: StringOrNumber;
}) {
  const rates = useQuery(requests.FetchFederalDetails, { body: { optionid: details } });
  return (
    <PolicyDetails {...policyCard(policynum)} query={rates}>
      {recordsIn(rates.reply?.T_DATA).map((rate) => (
        <DetailRows key={rate.coverage_id} {...rateBlock(rate)} />
      ))}
    </PolicyDetails>
  );
}
