import { showError } from '@/core/errors';
import { formatMoney } from '@/core/money';
import { holdPayment, type Outcome } from '@/core/requests/run';
import { Button } from '../basics/Button';
import type { CodeOrder } from '../codes/requests';
import type { AcceptedCode } from '../codes/useCodeEntry';
import { useTransactionOtpFlow } from '../codes/useTransactionOtpFlow';
import { Form } from '../form/Form';
import { type CheckedOf, type FieldList, useForm } from '../form/useForm';
import { type Row, Rows } from '../lists/Rows';
import { Sheet } from '../page/Sheet';
import { FeePanel, type Fees } from './FeePanel';
import type { ReceiptRecord } from './Receipt';
import { useReceiptPlace } from './useReceiptPlace';

type Typed<Fields extends FieldList> = CheckedOf<Fields> & { transpass: string };

type Props<Fields extends FieldList, Reply> = {
  /** Of the wallet that pays. */
  balance: string | number;
  /** What is paid for. Rows, fees and `pay` are made from one and the same order. */
  rows: readonly Row[];
  fees: Fees;
  /** What is asked besides the transaction password. */
  fields: Fields;
  /** A press shows the first message alone. */
  oneByOne?: boolean;
  /** A one-time code comes before the payment; this goes with the request for it. */
  code?: Omit<CodeOrder, 'transpass'>;
  /** Something must be known before anything can be paid. */
  waits?: boolean;
  /** Runs once for each press that passed the checks, and once for each accepted code. */
  pay: (typed: Typed<Fields>, accepted?: AcceptedCode) => Promise<Outcome<Reply>>;
  receipt: (reply: Reply, typed: Typed<Fields>) => ReceiptRecord;
  /** The route of this stack that shows it. */
  opens: string;
};

const password = {
  key: 'transpass',
  label: 'Transaction Password',
  kind: 'secret',
  icon: 'lock',
} as const;

/** A paid order takes no further press while its screen slides away. */
const forever = new Promise<never>(() => {});

/** The last step of every payment: shows the order, takes the password, pays once and opens the receipt. */
export function Checkout<const Fields extends FieldList, Reply>(props: Props<Fields, Reply>) {
  const { balance, rows, fees, fields, oneByOne, code, waits, pay, receipt, opens } = props;
  const form = useForm<FieldList>([...fields, password], {}, { oneByOne });
  const { confirm, dialogs } = useTransactionOtpFlow();
  const reserve = useReceiptPlace(opens);

  /** Says whether it was paid. */
  async function payOrder(typed: Typed<Fields>): Promise<boolean> {
    const show = reserve();
    const accepted = code && (await confirm({ ...code, transpass: typed.transpass }));
    if (code && !accepted) return false;

    const { reply, error } = await pay(typed, accepted);
    if (reply) show({ time: Date.now(), ...receipt(reply, typed) });
    if (error) showError(error);
    return Boolean(reply);
  }

  async function confirmOrder(checked: object) {
    const typed = checked as Typed<Fields>;
    const isPaid = await holdPayment([opens, rows, fees, typed], () => payOrder(typed));
    if (isPaid) await forever;
  }

  return (
    <Sheet
      title="Transaction Summary"
      subtitle={`Available Balance: ${formatMoney(balance)}`}
      footer={
        <Button
          label="Confirm"
          isLoad={form.busy || waits}
          onPress={() => form.submit(confirmOrder)}
        />
      }
    >
      <Rows rows={rows} />
      <FeePanel {...fees} />
      <Form form={form} disabled={form.busy} />
      {dialogs}
    </Sheet>
  );
}
