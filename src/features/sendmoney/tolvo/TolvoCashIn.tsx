import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { useSmsCheck } from '@/components/codes/useSmsCheck';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { errorText } from '@/core/errors';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { requests } from '../requests';

const fields = [
  {
    key: 'refNo',
    label: 'Reference Number',
    icon: 'hashtag',
    filter: Validators.numberWithLetters,
  },
] as const;

/** Looks up the cash-in whose reference a Tolvo customer brings. */
export function TolvoCashIn() {
  const { navigate } = useStack<'SendMoneyNavigator'>();
  const check = useRequest(requests.TolvoCashInCheckReferenceNumber);
  const sms = useSmsCheck();
  const form = useForm(fields);

  const search = () =>
    form.submit(async ({ refNo }) => {
      const reply = await check.send({ referenceID: refNo });
      if (!reply) return;
      const { code, error, result } = reply.DATA;
      if (Number(code) !== 200 || !result)
        form.setErrors({ refNo: errorText(error || 'This reference cannot be cashed in.') });
      else if (await sms.passes())
        navigate('TolvoCashInFinalSummary', { transactionDetails: result });
    });

  return (
    <Sheet title="Tolvo Check Reference">
      <Picture name="tolvo" size={88} label="Tolvo" style={styles.logo} />
      <View style={styles.row}>
        <Form form={form} disabled={form.busy} onSubmit={search} style={styles.field} />
        <Button icon="search" name="Search" isLoad={form.busy} onPress={search} />
      </View>
      {sms.dialog}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 8 },
  row: { flexDirection: 'row', gap: 12 },
  field: { flex: 1 },
});
