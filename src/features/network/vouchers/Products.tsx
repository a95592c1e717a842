/*
 * Lists the products for which a voucher can be exchanged, and claims the chosen one. "Claim"
 * hands both ids to `useVoucher`, which is given the request and the texts, and whose dialog is
 * drawn on this page.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Card } from '../Card';
import { requests } from '../requests';
import { type Product, productDescription, productName } from './rules';
import { useVoucher } from './useVoucher';

/**
 * `Vouchers` passes both when it opens this page, so nothing is fetched here.
 */
type Props = { voucher_id?: string; products?: Product[] };

/**
 * Without products the list has no rows, and so no "Claim" button either.
 */
export function Products({ voucher_id = '', products = [] }: Props) {
  const { popTo } = useStackNavigation<'NetworkNavigator'>();
  // One hook serves all rows, because the product is only named when `start` is called.
  const claim = useVoucher(requests.ClaimVoucher, {
    question: ['Confirm Claim', 'Are you sure you want to claim this?'],
    success: [
      'Claimed Successfully!',
      'Your voucher has been claimed. You can now generate a receipt for your product.',
    ],
    // Goes back to the list already in the stack instead of opening a second one, and takes this
    // page off the stack.
    onDone: () => popTo('MyVouchers'),
  });
  return (
    <ScreenLayout
      subtitle="Select a product to claim with this voucher."
      scroll={false}
      busy={claim.busy}
    >
      <List
        items={products}
        renderRow={(product) => (
          <Card>
            <View style={styles.row}>
              <View style={styles.texts}>
                <Txt weight="medium" color="text12">
                  {productName(product)}
                </Txt>
                <Txt size="small" color="text13">
                  {productDescription(product)}
                </Txt>
              </View>
              <Button
                label="Claim"
                height={44}
                fontSize={13}
                onPress={() => claim.start({ voucher_id, product_id: product.id })}
              />
            </View>
          </Card>
        )}
      />
      {claim.dialog}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
});
