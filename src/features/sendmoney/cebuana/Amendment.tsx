import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { DetailRows } from '@/components/lists/DetailRows';
import { showError } from '@/core/errors';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { alert } from '@/platform/alert';
import {
  beneficiaryRows,
  CebuanaLookup,
  type FoundRemittance,
  SenderSummary,
} from '@/shared/remittance/CebuanaLookup';
import type { Beneficiary } from '@/shared/remittance/cebuana';
import { PartnerPage } from '@/shared/remittance/PartnerPage';
import { People, SectionTitle } from '@/shared/remittance/PersonPicker';
import { BeneficiaryButtons, beneficiaryList, useBeneficiaries } from './BeneficiarySearch';
import { requests } from './requests';
import { heading, isSameBeneficiary } from './rules';

/** Shows the fee for changing the beneficiary of a remittance. No request makes the change yet. */
export function Amendment() {
  const [remittance, setRemittance] = useState<FoundRemittance>();
  const [chosen, setChosen] = useState<Beneficiary>({});
  const [isEditing, setEditing] = useState(false);
  const search = useBeneficiaries();
  const fee = useRequest(requests.ProceedCebuanaAmmend);

  function show(beneficiary: Beneficiary) {
    setChosen(beneficiary);
    setEditing(false);
    search.clear();
  }

  async function amend({ Beneficiary, Rates }: FoundRemittance) {
    if (isSameBeneficiary(chosen, Beneficiary)) return showError('No changes were made.');
    const reply = await fee.send({ cur_id: Rates.CUR_ID, amount: Rates.PA });
    if (reply)
      alert('Information', messageOr(reply.M, 'We could not load the fee for this change.'));
  }

  const select = () =>
    search.chosen ? show(search.chosen) : alert('Error', 'Please Select Beneficiary');

  return (
    <PartnerPage
      logo={heading.logo}
      title="Cebuana Amendment"
      button={
        remittance && !isEditing
          ? { label: 'Amend', isLoad: fee.busy, onPress: () => amend(remittance) }
          : undefined
      }
    >
      <CebuanaLookup
        request={requests.CebuanaAmendmentReference}
        onFound={(found) => {
          setRemittance(found);
          show(found?.Beneficiary ?? {});
        }}
      />
      {remittance ? <SenderSummary remittance={remittance} /> : null}
      {remittance && !isEditing ? (
        <DetailRows
          title="Beneficiary Details"
          link={{ label: 'Edit >', onPress: () => setEditing(true) }}
          rows={beneficiaryRows(chosen)}
        />
      ) : null}
      {remittance && isEditing ? (
        <>
          <SectionTitle
            text="Edit Beneficiary Details"
            link={{ label: 'Cancel Edit >', onPress: () => show(chosen) }}
          />
          <BeneficiaryButtons
            search={search}
            senderDetails={remittance.Sender}
            form="AddCebuanaBeneficiary"
          />
        </>
      ) : null}
      {search.people ? (
        <>
          <SectionTitle text="Beneficiary Search Result" />
          <People search={search} {...beneficiaryList} />
          <Button label="Select" onPress={select} />
        </>
      ) : null}
    </PartnerPage>
  );
}
