import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { OtpField } from '@/components/form/OtpField';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { type AfterPayment, stayOnPage, toReceipt } from '@/components/payment/afterPayment';
import { LeaveButton } from '@/components/payment/Checkout';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { isRefusal, showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { selectSessionCredentials } from '@/core/session';
import { messageOr } from '@/core/text';
import { useIsMounted } from '@/core/useIsMounted';
import { useReleaseOtp } from '../useReleaseOtp';
import type { Order, Sent } from './records';
import { requests } from './requests';
import { receiptOf } from './rules';

/** Opens right after a remittance that the partner has put on hold. */
export function EmailVerification({ trackno, ...order }: Order & { trackno: string }) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <SendOnHold
      knownTrackno={trackno}
      resend={requests.CebuanaResendVerification}
      release={requests.CebuanaSendVerification}
      onReleased={(sent, number) => toReceipt('CebuanaSuccess', receiptOf(order, sent, number))}
      leave={{
        question: 'Are you sure you want to cancel?',
        onPress: () => popTo('CebuanaClientList'),
      }}
    />
  );
}

/** Opens from the menu, to release a remittance at any later time. */
export function CheckReference() {
  const { goBack } = useStackNavigation();
  const [message, setMessage] = useState<string>();

  function finish() {
    setMessage(undefined);
    goHome();
  }

  return (
    <SendOnHold
      resend={requests.CheckReferenceResend}
      release={requests.CheckReferenceVerify}
      onReleased={({ M }) => {
        const text = messageOr(M, 'The remittance was released.');
        return stayOnPage({ title: 'Information', message: text }, () => setMessage(text));
      }}
      leave={{ onPress: goBack }}
    >
      <Dialog
        visible={message !== undefined}
        message={message}
        onClose={() => setMessage(undefined)}
        buttons={[{ label: 'Close', onPress: finish }]}
      />
    </SendOnHold>
  );
}

type Props = {
  /** The tracking number, if the member need not type it. */
  knownTrackno?: string;
  resend: typeof requests.CheckReferenceResend;
  release: typeof requests.CheckReferenceVerify;
  onReleased: (sent: Sent, trackno: string) => AfterPayment;
  leave: ComponentProps<typeof LeaveButton>;
  children?: ReactNode;
};

function SendOnHold({ knownTrackno = '', resend, release, onReleased, leave, children }: Props) {
  const { email } = useSelector(selectSessionCredentials);
  const isMounted = useIsMounted();
  const releaseOtp = useReleaseOtp(resend);
  const otpButton = useOnePress();
  const [code, setCode] = useState('');
  const [note, setNote] = useState<string>();
  const [isSent, setSent] = useState(false);
  const mayBeReleased = useRef(false);
  const form = useForm(
    [
      {
        key: 'trackno',
        label: 'Transaction Number',
        icon: 'hashtag',
        disabled: knownTrackno !== '',
      },
    ],
    { trackno: knownTrackno },
  );

  const payment = usePayment({
    description: `Cebuana transfer ${form.values.trackno}`,
    form,
    password: 'none',
    // A second try is safe: it releases the same remittance and sends no other.
    isRepeatable: true,
    pay({ trackno }, { send }) {
      setSent(false);
      setNote(undefined);
      return send(release, { trackno, vcode: code });
    },
    onSuccess(sent, { trackno }) {
      setCode('');
      return onReleased(sent, trackno);
    },
    onError(error) {
      // If the member typed the number, or an earlier try had no reply, a refusal need not mean a
      // wrong OTP.
      const isWrongCode = knownTrackno && isRefusal(error) && !mayBeReleased.current;
      if (isOutcomeUnknown(error)) mayBeReleased.current = true;
      if (!isWrongCode || !isMounted()) return showError(error);
      setNote(code ? 'Incorrect code, please try again.' : 'This field is required!');
    },
  });

  async function requestOtp() {
    const values = form.validate();
    if (!values || !(await releaseOtp.resend(values))) return;
    setSent(true);
    setNote(undefined);
  }

  const resendLabel = knownTrackno || releaseOtp.wasSent ? 'Resend OTP' : 'Send OTP';
  return (
    <ScreenLayout
      title="Check Reference"
      footer={
        <>
          <Button label="Verify" isLoad={payment.busy} onPress={payment.start} />
          <LeaveButton {...leave} disabled={payment.busy} />
        </>
      }
    >
      <InfoBox title="Information" logo="cebuana_pending">
        We have sent a verification code to your email <Strong>{email}</Strong>
        {knownTrackno ? '\nTracking Number: ' : null}
        {knownTrackno ? <Strong>{knownTrackno}</Strong> : null}
      </InfoBox>
      <Form form={payment.form} />
      <View style={styles.row}>
        <OtpField
          label="Code"
          value={code}
          onChangeText={(text) => {
            setCode(text);
            setNote(undefined);
          }}
          onSubmit={payment.start}
          disabled={payment.busy}
          error={note}
          sent={isSent && releaseOtp.resendIn > 0}
          style={styles.code}
        />
        <Button
          {...buttonVariants.light}
          label={releaseOtp.resendIn > 0 ? `${resendLabel} (${releaseOtp.resendIn}s)` : resendLabel}
          fontSize={13}
          disabled={releaseOtp.resendIn > 0 || payment.busy}
          isLoad={otpButton.busy !== undefined}
          onPress={() => otpButton.press(resendLabel, requestOtp)}
          style={styles.ask}
        />
      </View>
      {children}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  code: { flex: 1, minWidth: 0 },
  ask: { minWidth: 148 },
});
