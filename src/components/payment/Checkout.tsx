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
 * A second button, which leaves the order unpaid. With a `question` the member says "Yes" first, on a
 * step back out of the order, too.
 */
type Leave = { label?: string; question?: string; onPress: () => void };

type Props = {
  payment: Payment;
  /** '' for none. */
  title?: string;
  /** A key of the picture registry. */
  logo?: PictureName;
  label?: string;
  leave?: Leave;
  /** What is paid for, and from what: `Balance`, `DetailRows`, `FeePanel` or anything else. */
  children: ReactNode;
};

/** The last page before money moves: its children, below them the payment's form, and the button. */
export function Checkout({ children, ...page }: Props) {
  return (
    <CheckoutPage {...page} isReady>
      {children}
    </CheckoutPage>
  );
}

/** The same, but children, form and buttons show only while "My Wallet" is ticked. */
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

/** Also for the pages before and after a checkout. */
export function LeaveButton(props: Leave & { disabled?: boolean }) {
  const { label = 'Cancel', question, onPress, disabled } = props;
  const [asks, setAsks] = useState(false);
  const close = () => setAsks(false);
  const stack = useUntypedNavigation();
  // A second press, while the screen slides away, would close the one below as well.
  const leave = () => stack.isFocused() && onPress();

  useBeforeLeavingFlow(() => {
    const hasToAsk = question !== undefined && !disabled;
    if (hasToAsk) setAsks(true);
    return hasToAsk;
  });

  function agree() {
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
        onPress={() => (question ? setAsks(true) : leave())}
      />
      <Dialog
        visible={asks}
        message={question}
        onClose={close}
        buttons={[
          { label: 'No', onPress: close },
          { label: 'Yes', onPress: agree },
        ]}
      />
    </>
  );
}
