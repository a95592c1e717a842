import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useStack } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { plainText } from '@/core/text';
import { CebuanaLookup, NumberAndParties, type PastSend } from '@/shared/remittance/CebuanaLookup';
import { LookupRow } from '@/shared/remittance/LookupRow';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { requests } from '../requests';

export function Reference() {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const [send, setSend] = useState<PastSend>();

  function next({ number, Sender, Beneficiary, Rates }: PastSend) {
    navigate('CebuanaUploadId', {
      refNo: number,
      senderInfo: Sender,
      beneficiaryInfo: Beneficiary,
      rates: Rates,
    });
    // Whoever comes back asks again whether it still waits for its payout.
    setSend(undefined);
  }

  return (
    <PartnerPage
      title="Cebuana Check Reference"
      logo="cebuana"
      button={send && { label: 'Next', onPress: () => next(send) }}
    >
      <CebuanaLookup row={requests.SearchCebuanaReferenceNumber} alerts onFound={setSend} />
      {send ? <NumberAndParties send={send} remark={send.F} /> : null}
    </PartnerPage>
  );
}

export function ProofOfDisbursement() {
  const [proof, setProof] = useState<string>();
  useQuery(requests.ActivateCebuanaPod, { silent: true });
  return (
    <PartnerPage title="Cebauna Proof of Disbursement" logo="cebuana">
      <LookupRow
        label="Tracking Number"
        row={requests.SearchCebuanaPod}
        body={(trackno) => ({ trackno })}
        alerts
        onFound={(found) => setProof(found && plainText(found.reply.M))}
      />
      <Dialog visible={proof !== undefined} message={proof} onClose={() => setProof(undefined)} />
    </PartnerPage>
  );
}
