import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { useStackNavigation } from '@/core/navigation/hooks';
import {
  type Beneficiary,
  beneficiaryName,
  birthDay,
  type Sender,
} from '@/shared/remittance/cebuana';
import { PersonPicker, SectionTitle } from '@/shared/remittance/PersonPicker';
import { usePersonSearch } from '@/shared/remittance/usePersonSearch';
import { SenderParty } from './Parties';
import { requests } from './requests';
import { heading } from './rules';

export const useBeneficiaries = () =>
  usePersonSearch(requests.SearchBeneficiaryCebuana, (reply) => reply.B_DATA);

export const beneficiaryList = {
  row: (beneficiary: Beneficiary) => ({
    title: beneficiaryName(beneficiary),
    rightText: String(beneficiary.B_ID ?? ''),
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
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <View style={styles.row}>
      <Button
        {...buttonVariants.compact}
        icon="search"
        label="Search Beneficiary"
        isLoad={search.busy}
        onPress={() => search.find({ sender_id: senderDetails.C_ID })}
        style={styles.wide}
      />
      <Button
        {...buttonVariants.light}
        {...buttonVariants.compact}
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

export function BeneficiarySearch({ senderDetails }: { senderDetails: Sender }) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const search = useBeneficiaries();
  return (
    <PersonPicker
      {...heading}
      {...beneficiaryList}
      search={search}
      resultsTitle="Beneficiary Search Result"
      missingMessage="Please Select Beneficiary"
      onNext={(beneficiaryDetails) => {
        navigate('CebuanaSummary', { senderDetails, beneficiaryDetails });
        search.clear();
      }}
    >
      <SenderParty senderDetails={senderDetails} />
      <SectionTitle text="Select Beneficiary" />
      <BeneficiaryButtons
        search={search}
        senderDetails={senderDetails}
        form="CebuanaBeneficiaryForm"
      />
    </PersonPicker>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, wide: { flex: 1 } });
