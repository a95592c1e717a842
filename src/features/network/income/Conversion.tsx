import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { stayOnPage } from '@/components/payment/afterPayment';
import { amountField, atLeast } from '@/components/payment/amount';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { messageOr } from '@/core/text';
import { type Fields, requests } from '../requests';
import { type Income, incomes } from './rules';

const title = 'Convert Available Balance to Wenzo';

type Props = {
  income: Income;
  balances: Fields;
  onClose: () => void;
  /** Closes the dialog and fetches the balances again, once money was sent or may have been. */
  onSent: () => void;
};

export function Conversion({ income, balances, onClose, onSent }: Props) {
  const { payout_type, available, current, converted } = incomes[income];
  const form = useForm([
    {
      ...amountField,
      label: 'Amount to Transfer',
      rules: [atLeast(100, 'You have entered less than 100')],
    },
  ]);
  const [isReview, setReview] = useState(false);
  const { amount } = form.values;

  const payment = usePayment({
    description: describePayment('Income conversion', amount),
    form: useForm([passwordField]),
    pay: ({ transpass }, { send }) =>
      send(requests.NetworkIncomeConvert, { transpass, amount, payout_type }),
    onSuccess: ({ M }) =>
      stayOnPage({ title: 'Success', message: messageOr(M, 'Your income was converted.') }),
    removeFlow: onSent,
  });

  function back() {
    payment.form.reset();
    setReview(false);
  }

  if (!isReview)
    return (
      <Dialog
        key="amount"
        title={title}
        onClose={onClose}
        buttons={[
          { label: 'Submit', primary: true, onPress: () => form.submit(() => setReview(true)) },
          { label: 'Close', onPress: onClose },
        ]}
      >
        {(press) => <Form form={form} disabled={payment.busy} onSubmit={() => press('Submit')} />}
      </Dialog>
    );

  return (
    <Dialog
      title={title}
      onClose={back}
      buttons={[
        { label: 'Submit', primary: true, disabled: payment.busy, onPress: payment.start },
        { label: 'Back', onPress: back },
      ]}
    >
      {(press) => (
        <>
          <Txt size={11} color="text13" center>
            PLEASE REVIEW THE CORRECTNESS OF THE FOLLOWING DETAILS BEFORE CLICKING THE [CONFIRM]
            BUTTON
          </Txt>
          <DetailRows
            rows={[
              [available[0], balances[available[1]]],
              [current[0], balances[current[1]]],
              ['Amount to Conver: ', amount],
              ['Converted Amount: ', converted(amount)],
            ]}
          />
          <Form form={payment.form} onSubmit={() => press('Submit')} />
        </>
      )}
    </Dialog>
  );
}
