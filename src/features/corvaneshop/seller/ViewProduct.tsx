import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { Txt } from '@/components/basics/Txt';
import { MenuDialog } from '@/components/dialogs/MenuDialog';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { alert } from '@/platform/alert';
import { LargePicture } from '../ProductLine';
import { requests, type SellerProduct } from './requests';

/** `origin` is set for a product whose review is pending or was denied. */
type Props = { product: SellerProduct; origin?: 'upload' };

export function ViewProduct({ product, origin }: Props) {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const { inventory, weight, comment } = product;
  const resubmit = () => navigate('EditProduct', { itemData: product, origin });
  const isDenied = origin && product.remarks === 'DENIED';
  return (
    <ScreenLayout
      white
      noAnimation
      footer={isDenied ? <Button label="Resubmit Item" onPress={resubmit} /> : undefined}
    >
      <LargePicture source={product.product_image} />
      <View>
        <Txt size="title" weight="semibold" color="text12">
          {formatPhp(product.price ?? Number.NaN)}
        </Txt>
        <Txt role="heading" size="lead" weight="medium" color="text12">
          {product.product_name}
        </Txt>
      </View>
      {comment ? (
        <View style={styles.denied}>
          <DetailRows title="Item Denied" rows={[['Reason', comment, { paragraph: true }]]} />
        </View>
      ) : null}
      <DetailRows
        title="Details"
        rows={[
          ['Description', product.product_desc, { paragraph: true, emptyText: 'N/A' }],
          ['Code', product.product_code],
          ['Weight', Number(weight) ? weight : 'N/A'],
          [
            'Stocks',
            inventory === undefined ? undefined : `${inventory} item(s)`,
            { color: 'green03' },
          ],
        ]}
      />
    </ScreenLayout>
  );
}

export function ProductMenu() {
  const { product, origin } = useRoute().params as Props;
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const [isOpen, setOpen] = useState(false);
  const [isAvailable, setAvailable] = useState(String(product.status) !== '0');
  const change = useRequest(requests.ChangeStatus);
  if (origin) return null;

  function edit() {
    setOpen(false);
    navigate('EditProduct', { itemData: product });
  }

  async function toggleAvailability() {
    const product_status = isAvailable ? 0 : 1;
    const reply = await change.send({ product_status, productCode: product.product_code });
    if (!reply) return;
    setAvailable(!isAvailable);
    const defaultMessage = `The product is now ${isAvailable ? 'unavailable' : 'available'}.`;
    alert('Success', messageOr(reply.message, defaultMessage));
  }

  return (
    <View style={styles.corner}>
      <IconButton icon="menudot" label="Product menu" onPress={() => setOpen(true)} />
      {isOpen ? (
        <MenuDialog
          title="Product menu"
          onClose={() => setOpen(false)}
          entries={[
            { label: 'Edit', onPress: edit },
            {
              label: isAvailable ? 'Set as unavailable' : 'Set as available',
              disabled: change.busy,
              onPress: toggleAvailability,
            },
          ]}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  denied: { padding: 16, paddingBottom: 4, borderRadius: 16, backgroundColor: Colors.blush },
  corner: { marginRight: 10 },
});
