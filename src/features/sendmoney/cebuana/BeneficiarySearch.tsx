import { StyleSheet, View } from 'react-native';
import { Button, buttons } from '@/components/basics/Button';
import { useStack } from '@/core/navigation/hooks';
import {
  type Beneficiary,
  beneficiaryName,
  birthDay,
  type Sender,
} from '@/shared/remittance/cebuana';
import { Caption, PersonPicker } from '@/shared/remittance/PersonPicker';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { SenderParty } from './Parties';
import { requests } from './requests';
import { heading } from './rules';

export const useBeneficiaries = () =>
  usePersonSearch(requests.SearchBeneficiaryCebuana, (reply) => reply.B_DATA);

export const beneficiaryList = {
  row: (beneficiary: Beneficiary) => ({
    title: beneficiaryName(beneficiary),
    side: String(beneficiary.B_ID ?? ''),
    detail: birthDay(beneficiary.B_BD),
  }),
  idOf: ({ B_ID }: Beneficiary) => B_ID,
};

type ButtonsProps = {
  search: ReturnType<typeof useBeneficiaries>;
  senderDetails: Sender;
  /** The route that "New" opens. */
  form: 'CebuanaBeneficiaryForm' | 'AddCebuanaBeneficiary';
};

export function BeneficiaryButtons({ search, senderDetails, form }: ButtonsProps) {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  return (
    <View style={styles.row}>
      <Button
        {...buttons.low}
        icon="search"
        label="Search Beneficiary"
        isLoad={search.busy}
        onPress={() => search.find({ sender_id: senderDetails.C_ID })}
        style={styles.wide}
      />
      <Button
        {...buttons.light}
        {...buttons.low}
        icon="add"
        label="New"
        onPress={() => {
          search.clear();
          navigate(form, { senderDetails });
        }}
      />
    </View>
  );
}

/** Those who may collect what this sender sends. */
export function BeneficiarySearch({ senderDetails }: { senderDetails: Sender }) {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  const search = useBeneficiaries();
  return (
    <PersonPicker
      {...heading}
      {...beneficiaryList}
      search={search}
      found="Beneficiary Search Result"
      missing="Please Select Beneficiary"
      onNext={(beneficiaryDetails) => {
        navigate('CebuanaSummary', { senderDetails, beneficiaryDetails });
        search.clear();
      }}
    >
      <SenderParty senderDetails={senderDetails} />
      <Caption text="Select Beneficiary" />
      <BeneficiaryButtons
        search={search}
        senderDetails={senderDetails}
        form="CebuanaBeneficiaryForm"
      />
    </PersonPicker>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, wide: { flex: 1 } });
