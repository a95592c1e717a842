import { useState } from 'react';
import { Dialog } from '@/components/dialogs/Dialog';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import {
  CebuanaLookup,
  type FoundRemittance,
  RemittanceSummary,
} from '@/shared/remittance/CebuanaLookup';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { RemittanceLookup } from '@/shared/remittance/RemittanceLookup';
import { requests } from '../requests';

export function Reference() {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const [remittance, setRemittance] = useState<FoundRemittance>();

  function next({ number, Sender, Beneficiary, Rates }: FoundRemittance) {
    navigate('CebuanaUploadId', {
      refNo: number,
      senderInfo: Sender,
      beneficiaryInfo: Beneficiary,
      rates: Rates,
    });
    // An agent who returns must look the remittance up again: it may have been paid out by then.
    setRemittance(undefined);
  }

  return (
    <PartnerPage
      title="Cebuana Check Reference"
      logo="cebuana"
      button={remittance && { label: 'Next', onPress: () => next(remittance) }}
    >
      <CebuanaLookup
        request={requests.SearchCebuanaReferenceNumber}
        errorsAsAlert
        onFound={setRemittance}
      />
      {remittance ? <RemittanceSummary remittance={remittance} remark={remittance.F} /> : null}
    </PartnerPage>
  );
}

export function ProofOfDisbursement() {
  const [proof, setProof] = useState<string>();
  useQuery(requests.ActivateCebuanaPod, { silent: true });
  return (
    <PartnerPage title="Cebauna Proof of Disbursement" logo="cebuana">
      <RemittanceLookup
        label="Tracking Number"
        request={requests.SearchCebuanaPod}
        body={(trackno) => ({ trackno })}
        errorsAsAlert
        onFound={(found) => setProof(found && messageOr(found.reply.M, 'Tracking number found.'))}
      />
      <Dialog visible={proof !== undefined} message={proof} onClose={() => setProof(undefined)} />
    </PartnerPage>
  );
}
