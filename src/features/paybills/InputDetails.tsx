import { StyleSheet } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { EmptyState } from '@/components/lists/EmptyState';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Balance } from '@/components/payment/Balance';
import { showError } from '@/core/errors';
import { toCentavos } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { capitalized } from '@/core/text';
import { billerLogo } from '@/shared/billers/logo';
import {
  type ChosenBiller,
  fieldsOf,
  paymentOf,
  savedValues,
  toFormFields,
  withCurrentFee,
} from './form';
import { requests } from './requests';
import { useCatalogue } from './useCatalogue';

const unknownFee = 'We could not load the fee for this biller. Please try again later.';

/** The server decides which fields a biller's form has, except for Pag-IBIG and SSS. */
export function InputDetails({ biller }: { biller: ChosenBiller }) {
  const { navigate } = useStackNavigation<'BillsPaymentNavigator'>();
  const { billerCode } = biller;
  const { billers } = useCatalogue();
  const { reply, error, busy, refetch } = useQuery(requests.getBillerFields, { body: billerCode });
  const fields = fieldsOf(billerCode, reply?.data);
  const form = useForm(toFormFields(billerCode, fields), savedValues(biller) as object, {
    clearErrors: 'all',
  });
  const { icon, fallback } = billerLogo(biller);

  const proceed = () =>
    form.submit((values) => {
      const bill = paymentOf(withCurrentFee(biller, billers), fields, values);
      if (Number.isNaN(toCentavos(bill.transFee))) return showError(unknownFee);
      navigate('Summary', { biller: bill });
    });

  return (
    <ScreenLayout
      title={capitalized(biller.billerDesc)}
      busy={busy}
      onRefresh={refetch}
      footer={fields.length > 0 ? <Button label="Proceed" onPress={proceed} /> : undefined}
    >
      <Picture
        source={ServiceIcons.AllService(icon)}
        fallback={fallback}
        width={140}
        height={56}
        style={styles.logo}
      />
      <Balance />
      <Form form={form} />
      {fields.length > 0 || busy ? null : (
        <EmptyState query={{ error, refetch }} contents="this form" />
      )}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ logo: { alignSelf: 'center' } });
