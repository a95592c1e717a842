import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Checkbox } from '@/components/form/Checkbox';
import { Counter } from '@/components/form/Counter';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { changeCart, useCart } from '../cart';
import {
  type CartEntry,
  changeQuantity,
  isSelected,
  quantityOf,
  toggleSelected,
} from '../cartEntries';
import { ProductLine, SpaceBetween } from '../ProductLine';
import { CartFooter } from './CartFooter';
import { CheckoutContext, CheckoutContextProvider } from './CheckoutContext';
import { lineTotal, unitPrice } from './order';

export function ShoppingCart() {
  const entries = useCart();
  return (
    <CheckoutContextProvider>
      <ScreenLayout
        white
        scroll={false}
        footer={<CartFooter selected={entries.filter(isSelected)} />}
      >
        <List
          items={entries}
          renderRow={(entry) => <CartRow entry={entry} />}
          footer={<View style={styles.underChat} />}
          empty={
            <>
              <Picture name="bag" size={72} tint={Colors.text19} />
              <Txt color="text13">Your cart is empty.</Txt>
            </>
          }
        />
        {/* Inside the layout, the chat button floats above the footer, so that it doesn't cover the
            amounts. */}
        <ChatFloat bottom={12} />
      </ScreenLayout>
    </CheckoutContextProvider>
  );
}

function CartRow({ entry }: { entry: CartEntry }) {
  const { paymentMethod } = useContext(CheckoutContext).choices;
  const { product_code: code } = entry;
  const name = entry.product_name || code;
  const quantity = quantityOf(entry);
  const hasPrice = unitPrice(entry, paymentMethod) !== undefined;
  return (
    <View style={[styles.row, isSelected(entry) && styles.selected]}>
      <Checkbox
        label={name}
        checked={isSelected(entry)}
        onChange={() => changeCart(toggleSelected(code))}
      />
      <ProductLine code={code}>
        <SpaceBetween>
          <View>
            <Txt size="small" color="text13">
              {code}
            </Txt>
            <Txt
              size={hasPrice ? 13 : 'small'}
              weight="semibold"
              color={hasPrice ? 'text12' : 'red1'}
            >
              {hasPrice ? formatPhp(lineTotal(entry, paymentMethod)) : 'GC not applicable'}
            </Txt>
          </View>
          <Counter
            hideLabel
            label={name}
            min={1}
            value={quantity}
            onChange={(newQuantity) => changeCart(changeQuantity(code, newQuantity - quantity))}
          />
        </SpaceBetween>
      </ProductLine>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 4,
    marginBottom: 12,
    padding: 12,
    paddingTop: 8,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  selected: { borderColor: Colors.colorPrimaryDark },
  underChat: { height: 40 },
});
