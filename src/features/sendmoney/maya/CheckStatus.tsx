import { useState } from 'react';
import { PartnerLogo } from '@/components/basics/PartnerLogo';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { SearchRow } from '@/shared/remittance/SearchRow';
import { requests } from './requests';
import { logOf, outcomeOf, type TransferOutcome } from './rules';
import { TransferEnd } from './TransferEnd';

export function CheckStatus() {
  const { goBack } = useStackNavigation();
  const search = useRequest(requests.corvaneToMayaSearchClient);
  const form = useForm([
    { key: 'trackno', label: 'Tracking Number', autoCapitalize: 'characters' },
  ]);
  const [outcomeOnHold, setOutcomeOnHold] = useState<TransferOutcome>();

  async function lookUp({ trackno }: { trackno: string }) {
    const reply = await search.send({ option: '2', trackno });
    if (!reply) return;
    const outcome = outcomeOf(reply);
    if (outcome.onHold) return setOutcomeOnHold(outcome);
    // The server says "Success" even if it found nothing, which would look like a successful
    // transfer.
    const isNotFound = !logOf(reply) && /^(success\W*)?$/i.test(outcome.message);
    alert('Information', isNotFound ? 'No match found' : outcome.message);
  }

  return (
    <ScreenLayout title="Check Transaction Status" footer={<LeaveButton onPress={goBack} />}>
      <PartnerLogo name="kzr" />
      <SearchRow form={form} onSearch={lookUp} />
      {outcomeOnHold ? <TransferEnd outcome={outcomeOnHold} /> : null}
    </ScreenLayout>
  );
}
