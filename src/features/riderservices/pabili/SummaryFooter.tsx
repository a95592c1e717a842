import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { TextField } from '@/components/form/TextField';
import { ListRow } from '@/components/lists/ListRow';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { getState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { DraggablePanel } from './DraggablePanel';
import { BottomBar, BottomSheet, TotalLine } from './Layout';

const paymentOptions = [
  { value: 'Wallet', title: 'Tolvo Wallet', detail: 'Powered by Wenzopay wallet!' },
  { value: 'Cash', title: 'Cash' },
  { value: 'Gcash', title: 'Gcash' },
];

/** The payment method and the promo chosen here have no effect yet. */
export function SummaryFooter({
  total,
  busy,
  isLoad,
}: {
  total: string;
  busy?: boolean;
  isLoad?: boolean;
}) {
  const { navigate, goBack } = useStackNavigation<'RiderServicesNavigator'>();
  const [sheet, setSheet] = useState<'payment' | 'promo'>();
  const [paymentOption, setPaymentOption] = useState('Cash');
  const [code, setCode] = useState('Select Code');
  const [codeText, setCodeText] = useState('');
  const close = () => setSheet(undefined);

  function choose(value: string) {
    if (value === 'Wallet' && !selectSession(getState()).isActivated)
      return alert('Notice', 'Please activate your wallet first!');
    setPaymentOption(value);
    close();
  }

  return (
    <>
      <DraggablePanel heightDivisor={6} riseDivisor={9}>
        <SideBySide>
          <Choice
            caption="VOUCHER/PROMO"
            picture="voucherpromo"
            value={code}
            onPress={() => setSheet('promo')}
          />
          <Choice
            caption="PAYMENT METHOD"
            picture="paymentmethod"
            value={paymentOption}
            onPress={() => setSheet('payment')}
          />
        </SideBySide>
      </DraggablePanel>
      <BottomBar>
        <TotalLine total={total} busy={busy} />
        <Button
          {...buttonVariants.compact}
          label="Confirm Booking"
          isLoad={isLoad}
          onPress={() => navigate('TestFind')}
        />
      </BottomBar>
      {sheet === 'payment' ? (
        <BottomSheet title="Select Payment Option" onClose={close}>
          {paymentOptions.map(({ value, ...row }) => (
            <ListRow
              key={value}
              {...row}
              showRadioButton
              selected={value === paymentOption}
              onPress={() => choose(value)}
            />
          ))}
        </BottomSheet>
      ) : null}
      {sheet === 'promo' ? (
        <BottomSheet title="Promo Code" onClose={close}>
          <TextField
            label="Promo Code"
            maxLength={50}
            value={codeText}
            onChangeText={setCodeText}
          />
          <Button
            label="SUBMIT"
            onPress={() => {
              setCode(codeText);
              close();
            }}
          />
          <Button
            label="CANCEL"
            backgroundColor={Colors.black}
            textColor={Colors.colorPrimary}
            onPress={() => {
              close();
              goBack();
            }}
          />
        </BottomSheet>
      ) : null}
    </>
  );
}

type ChoiceProps = { caption: string; picture: PictureName; value: string; onPress: () => void };

const Choice = ({ caption, picture, value, onPress }: ChoiceProps) => (
  <Pressable role="button" onPress={onPress} style={styles.choice}>
    <Txt size="small" color="text13">
      {caption}
    </Txt>
    <SideBySide gap={4}>
      <Picture name={picture} size={22} />
      <Txt
        weight="medium"
        color="text12"
        numberOfLines={1}
        style={styles.value}
      >{` ${value} >`}</Txt>
    </SideBySide>
  </Pressable>
);

const styles = StyleSheet.create({
  choice: {
    flex: 1,
    gap: 6,
    marginTop: 12,
    paddingVertical: 14,
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: Colors.bg18,
  },
  value: { flex: 1 },
});
