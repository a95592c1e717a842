import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { InfoBox } from '@/components/basics/InfoBox';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { formatPhp } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { multiplyPrice } from '../rules';
import { Histories } from './Histories';
import { type BuyCodesPackage, requests } from './requests';
import { hasDiscount, inclusionText, orderFields, unitPrice } from './rules';

export function PackageDetails({ item }: { item: BuyCodesPackage }) {
  const { image, amount, inclusion, package_code, variant, discount } = item;
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const whenFocused = useWhenFocused();
  const form = useForm(orderFields);
  const validate = useRequest(requests.validateTransaction);

  const onValidate = () =>
    form.submit(async (values) => {
      const order = { ...values, package_code, variant, discount };
      const total = multiplyPrice(unitPrice(item), Number(values.quantity));
      if (await validate.send(order))
        whenFocused(() => navigate('TransactionSummary', { item: order, total }));
    });

  return (
    <ScreenLayout>
      <View style={styles.head}>
        <Picture source={image ?? undefined} size={100} />
        {hasDiscount(item) ? (
          <Txt size="small" color="text13" style={styles.struck}>
            {formatPhp(amount)}
          </Txt>
        ) : null}
        <Txt size="title" weight="semibold" color="text12">
          {formatPhp(unitPrice(item))}
        </Txt>
      </View>
      {inclusion == null ? null : (
        <InfoBox title="Package Inclusion">{inclusionText(inclusion)}</InfoBox>
      )}
      <Form form={form} editableWhileBusy />
      <Button label="Validate" isLoad={form.busy} onPress={onValidate} />
      <Histories />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center' },
  struck: { textDecorationLine: 'line-through' },
});
