import { type ReactNode, useState } from 'react';
import type { PictureName } from '@/core/images';
import { useBeforeLeavingFlow } from '@/core/navigation/hooks';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { Button, buttonVariants } from '../basics/Button';
import { PartnerLogo } from '../basics/PartnerLogo';
import { Dialog } from '../dialogs/Dialog';
import { Checkbox } from '../form/Checkbox';
import { Form } from '../form/Form';
import { ScreenLayout } from '../page/ScreenLayout';
import { PaymentMethods } from './Balance';
import type { Payment } from './usePayment';

/**
 * A second button, which leaves the order unpaid. `question` is asked first. On an order's first
 * screen, going back asks the question, too.
 */
type LeaveOptions = { label?: string; question?: string; onPress: () => void };

type Props = {
  payment: Payment;
  /** The page's title; '' for none. */
  title?: string;
  logo?: PictureName;
  label?: string;
  leave?: LeaveOptions;
  /** What is paid, and from which wallet: `Balance`, `DetailRows`, `FeePanel` or anything else. */
  children: ReactNode;
};

export function Checkout({ children, ...page }: Props) {
  return (
    <CheckoutPage {...page} isReady>
      {children}
    </CheckoutPage>
  );
}

/** A checkout that shows its children, form and buttons only while "My Wallet" is checked. */
export function CheckoutWithCheckbox({ above, children, ...page }: Props & { above?: ReactNode }) {
  const [isChecked, setChecked] = useState(false);
  const checkbox = (
    <Checkbox
      label="My Wallet"
      checked={isChecked}
      onChange={setChecked}
      disabled={page.payment.busy}
    />
  );
  return (
    <CheckoutPage {...page} isReady={isChecked}>
      {above}
      <PaymentMethods choice={checkbox} currency="P" />
      {isChecked ? children : null}
    </CheckoutPage>
  );
}

function CheckoutPage(props: Props & { isReady: boolean }) {
  const { payment, title = 'Transaction Summary', logo, label = 'Confirm', leave } = props;
  const { form, busy, disabled, start, dialogs } = payment;
  const footer = (
    <>
      <Button label={label} isLoad={busy || disabled} onPress={start} />
      {leave ? <LeaveButton {...leave} disabled={busy} /> : null}
    </>
  );
  return (
    <ScreenLayout title={title} footer={props.isReady ? footer : undefined}>
      {logo ? <PartnerLogo name={logo} /> : null}
      {props.children}
      {props.isReady && form.fields.length > 0 ? <Form form={form} /> : null}
      {dialogs}
    </ScreenLayout>
  );
}

/** For pages other than `Checkout`, which has the option `leave`. */
export function LeaveButton(props: LeaveOptions & { disabled?: boolean }) {
  const { label = 'Cancel', question, onPress, disabled } = props;
  const [isAsking, setAsking] = useState(false);
  const close = () => setAsking(false);
  const stack = useUntypedNavigation();
  // Ignore a second press during the closing animation: it would close the screen below, too.
  const leave = () => stack.isFocused() && onPress();

  useBeforeLeavingFlow(() => {
    const mustAsk = question !== undefined && !disabled;
    if (mustAsk) setAsking(true);
    return mustAsk;
  });

  function confirmLeave() {
    close();
    leave();
  }

  return (
    <>
      <Button
        {...buttonVariants.plain}
        height={44}
        label={label}
        disabled={disabled}
        onPress={() => (question ? setAsking(true) : leave())}
      />
      <Dialog
        visible={isAsking}
        message={question}
        onClose={close}
        buttons={[
          { label: 'No', onPress: close },
          { label: 'Yes', onPress: confirmLeave },
        ]}
      />
    </>
  );
}
