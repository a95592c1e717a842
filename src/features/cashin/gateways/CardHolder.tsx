import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { passwordField } from '@/components/payment/password';
import { describePayment } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { Validators } from '@/core/validators';
import { CardHead, Heading } from '../Headings';
import { requests } from '../requests';
import { payerOf } from './rules';

const title = 'Credit/Debit Cards';

const line = { icon: 'street', filter: Validators.addressChecker } as const;
const placeField = { icon: 'city', filter: Validators.letterOnlyWithSpace } as const;
const name = { icon: 'user', filter: Validators.letterOnlyWithSpace } as const;

const isZip = (zip: string) => zip.length !== 4 && 'Invalid Zipcode.';

/** The keys are the request's field names. */
const addressOf = <Kind extends string>(kind: Kind) =>
  [
    { ...line, key: `${kind}_address1`, label: 'Unit no. / House no. / Building name' },
    { ...line, key: `${kind}_address2`, label: 'Street / Subdivision / Barangay' },
    { ...placeField, key: `${kind}_city`, label: 'City' },
    { ...placeField, key: `${kind}_state`, label: 'State / Province' },
    { ...placeField, key: `${kind}_country`, label: 'Country' },
    {
      key: `${kind}_zip`,
      label: 'Zip Code',
      kind: 'number',
      icon: 'code',
      maxLength: 4,
      rules: [isZip],
    },
  ] as const;

const addresses = [...addressOf('billing'), ...addressOf('shipping')] as const;

export function CashinCards() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const form = useForm(addresses);
  const next = () => form.submit((params) => navigate('CashinCustomerInfo', { params }));
  return (
    <ScreenLayout footer={<Button label="Next" onPress={next} />}>
      <CardHead title={title} />
      <Heading text="Billing Information" />
      <Form
        form={form}
        below={{ billing_zip: <Heading text="Shipping Information" /> }}
        onSubmit={next}
      />
    </ScreenLayout>
  );
}

export function CashinCustomerInfo({ params: addressValues }: { params: Record<string, string> }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const whenFocused = useWhenFocused();
  const member = useSelector(selectSessionCredentials);
  const charge = useRequest(requests.CreateCardCharge);
  const form = useForm([
    amountField,
    { ...name, key: 'fname', label: 'First Name' },
    { ...name, key: 'mname', label: 'Middle Name', required: false },
    { ...name, key: 'lname', label: 'Last Name' },
    // The server decides whether the password may be empty.
    { ...passwordField, required: false },
  ]);

  const submit = () =>
    form.submit(async (values) => {
      const reply = await charge.send({
        ...values,
        ...payerOf(member),
        cardservice: 'creditcard',
        ...addressValues,
      });
      if (!reply) return;
      const description = describePayment('Card cash in', values.amount);
      const url = reply.data.cc_info;
      whenFocused(() => navigate('PaynamicsCardGateway', { description, url }));
    });

  return (
    <ScreenLayout footer={<Button label="Next" isLoad={form.busy} onPress={submit} />}>
      <CardHead title={title} />
      <Heading text="Customer Information" />
      <Form form={form} onSubmit={submit} />
    </ScreenLayout>
  );
}
