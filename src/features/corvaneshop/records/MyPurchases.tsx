import { StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import { type ColorName, Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { addToCart } from '../cart';
import { toCartProduct } from '../cartEntries';
import { ProductLine, RecordCard, SpaceBetween } from '../ProductLine';
import type { PurchaseLine, PurchaseRecord, StringOrNumber } from '../requests';
import { PurchaseHead, Records, type RecordTab } from './Records';

type CardOptions = { color: ColorName; canBuyAgain?: boolean };

const tab = (title: string, prefix: string, options: CardOptions): RecordTab => ({
  title,
  prefix,
  row: (record) => <PurchaseCard record={record} {...options} />,
});

const tabs = [
  tab('For Pickup', 'FOR PICKUP', { color: 'blue1' }),
  tab('For Deliver', 'FOR DELIVER', { color: 'blue1' }),
  tab('Completed', 'CLAIMED', { color: 'green04', canBuyAgain: true }),
  tab('Cancelled', 'CANCELLED', { color: 'red', canBuyAgain: true }),
];

export function MyPurchases() {
  return <Records task="GetPurchases" field="remarks" tabs={tabs} />;
}

const amountText = (amount?: StringOrNumber) => (amount === undefined ? '' : formatPhp(amount));

const unitsOf = ({ price, quantity }: PurchaseLine) =>
  [amountText(price), quantity && `${quantity} Items`].filter(Boolean).join(' • ');

const onBuyAgain = ({ product_code, product_name, price }: PurchaseLine) =>
  addToCart(toCartProduct({ product_code, product_name, price }, false), 1);

function PurchaseCard({ record, color, canBuyAgain }: CardOptions & { record: PurchaseRecord }) {
  return (
    <RecordCard>
      <PurchaseHead record={record} />
      {recordsIn(record.Cart).map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order may name a product twice
        <ProductLine key={index} code={line.product_code}>
          <SpaceBetween>
            <Txt size={13} weight="bold" color="text12">
              {line.product_code}
            </Txt>
            <Txt size={11} weight="medium" color={color}>
              {record.remarks}
            </Txt>
          </SpaceBetween>
          <Txt size={13}>{line.product_name}</Txt>
          <Txt size="small" color="text13">
            {line.product_desc}
          </Txt>
          <Txt size="small">{unitsOf(line)}</Txt>
          <SpaceBetween>
            <Txt weight="semibold" color="red1">
              {amountText(line.discountedprice)}
            </Txt>
            {canBuyAgain && line.product_code ? (
              <Button
                {...buttonVariants.plain}
                label="BUY AGAIN"
                height={36}
                fontSize={12}
                style={styles.again}
                onPress={() => onBuyAgain(line)}
              />
            ) : null}
          </SpaceBetween>
        </ProductLine>
      ))}
    </RecordCard>
  );
}

const styles = StyleSheet.create({
  again: { borderWidth: 1.5, borderColor: Colors.colorPrimaryDark },
});
