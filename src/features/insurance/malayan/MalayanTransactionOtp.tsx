import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { FieldError } from '@/components/form/FieldFrame';
import { Keypad } from '@/components/form/Keypad';
import { ScreenContent, ScreenPanel } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { type Payment, paymentOtp, usePayment } from '@/components/payment/usePayment';
import { Colors } from '@/core/colors';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { requests } from '../requests';
import { formatDisplayMobile, proceedBodyOf, type ReceiptContext, receiptOf } from './order';

/**
 * Asks for an OTP when it opens, then makes the payment. Returns to the summary unless that
 * succeeds.
 */
export function MalayanTransactionOtp({ receiptContext }: { receiptContext: ReceiptContext }) {
  const { goBack } = useStackNavigation();
  const isMounted = useIsMounted();
  const member = useSelector(selectSessionCredentials);
  const [mobileno, email] = [member.mobile.trim(), member.email.trim()];
  const order = proceedBodyOf(receiptContext);
  const payment = usePayment({
    description: describePayment('Accident insurance', receiptContext.total),
    password: 'held',
    otp: { ...paymentOtp, mobileno, email },
    pay: ({ transpass }, { send }) =>
      send(requests.MalayanV2ProceedPaTransaction, { ...order, transpass }),
    onSuccess: (reply) => toReceipt('MalayanTransactionReceipt', receiptOf(receiptContext, reply)),
  });

  const startPayment = useEffectEvent(async () => {
    const isPaid = await payment.start();
    if (!isPaid && isMounted()) goBack();
  });
  useEffect(() => {
    startPayment();
  }, []);

  const { channelDialog, entry } = payment.otp;
  return (
    <ScreenPanel busy={payment.busy && !channelDialog && !entry}>
      {entry ? (
        <OtpEntry {...entry} to={entry.channel === 'sms' ? formatDisplayMobile(mobileno) : email} />
      ) : null}
      {channelDialog}
    </ScreenPanel>
  );
}

const cells = [0, 1, 2, 3, 4, 5];

function OtpEntry(props: NonNullable<Payment['otp']['entry']> & { to: string }) {
  const { channel, to, resendIn, onResend, onSubmit } = props;
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const { busy, press } = useOnePress<'verify' | 'resend'>();

  function change(next: (before: string) => string) {
    setCode((before) => next(before).slice(0, cells.length));
    setError(undefined);
  }

  const verify = (
    <Button
      label="Verify"
      disabled={code.length < cells.length}
      isLoad={busy === 'verify'}
      onPress={() => press('verify', async () => setError(await onSubmit(code)))}
    />
  );

  return (
    <ScreenContent footer={verify}>
      <View>
        <Txt color="text13" center>
          Please enter the OTP Code that we sent to the{' '}
          {channel === 'sms' ? 'mobile number' : 'email'} below
        </Txt>
        <Txt size="lead" weight="semibold" color="text12" center>
          {to}
        </Txt>
      </View>
      <View>
        <View
          accessible
          role="status"
          aria-label={`${code.length} of 6 digits`}
          style={styles.cells}
        >
          {cells.map((index) => (
            <View key={index} style={[styles.cell, index === code.length && styles.next]}>
              <Txt size={28} color="text12">
                {index < code.length ? '•' : ''}
              </Txt>
            </View>
          ))}
        </View>
        <FieldError error={error} center />
      </View>
      <Button
        {...buttonVariants.plain}
        label={resendIn > 0 ? `Resend code (${resendIn}s)` : 'Resend code'}
        disabled={resendIn > 0}
        height={40}
        fontSize={14}
        onPress={() => press('resend', onResend)}
      />
      <Txt size="small" color="text13" center>
        Note: Never share your MPIN and OTP with anyone!
      </Txt>
      <Keypad
        disabled={busy === 'verify'}
        onDigit={(digit) => change((before) => before + digit)}
        right={{
          label: '⌫',
          name: 'Delete',
          onPress: () => change((before) => before.slice(0, -1)),
        }}
      />
    </ScreenContent>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 56,
    borderWidth: 1.5,
    borderColor: Colors.border3,
    borderRadius: 12,
  },
  next: { borderColor: Colors.yellow1 },
});
