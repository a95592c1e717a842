import { useRoute } from '@react-navigation/native';
import { Fragment } from 'react';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { LeaveButton } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useApprovedIds, useClearIfUnavailable } from '@/shared/remittance/approvedId';
import { feeAsReceived } from '@/shared/remittance/fees';
import { payoutIdService } from '@/shared/remittance/idServices';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import type { Claim } from './rules';
import { birthField, errorsWithAge, type Service, services } from './services';

type Props = {
  service: Service;
  claim: Claim;
  /**
   * The birth date by which the beneficiary's IDs are looked up. It is a route parameter, so that
   * the page that registers a new ID can set it, too.
   */
  listedFor?: string;
};

export function Summary({ service, claim, listedFor }: Props) {
  const { name, summaryTitle, payout, routes, autoLoadsIds, clearErrors, secondId, receiptNumber } =
    services[service];
  const { navigate, popTo, setParams } = useStackNavigation<'RemittanceNavigator'>();
  const { key: summaryKey } = useRoute();
  const holder = listedFor ? { ...claim.names, birthdate: listedFor } : undefined;
  const ids = useApprovedIds(payoutIdService, holder, { refetchOnFocus: true });

  const form = useForm(
    [
      birthField(service),
      {
        key: 'id',
        kind: 'choice',
        label: 'ID Type',
        placeholder: 'Please select ID Type',
        options: ids.options,
      },
      passwordField,
    ],
    {},
    {
      clearErrors,
      onChange: ({ birthdate }) => autoLoadsIds && birthdate && setParams({ listedFor: birthdate }),
    },
  );
  useClearIfUnavailable(form.values.id, ids.options, () => form.set({ id: undefined }));

  const { birthdate } = form.values;
  const errors = errorsWithAge(service, birthdate, form.errors);
  const missingDateError =
    autoLoadsIds && !birthdate && 'Please select a valid beneficiary birthdate.';

  const payment = usePayment({
    description: describePayment(`${name} payout ${claim.number}`, claim.total),
    form,
    disabled: ids.busy,
    pay: ({ id: { id }, transpass }, { send }) =>
      send(payout, {
        reference_no: claim.number,
        transpass,
        idone: id,
        idtwo: secondId(id),
        ...claim.parties,
      }),
    onSuccess: ({ TN }) =>
      toReceipt(routes.receipt, {
        tag: 'Payout',
        headline: 'Transaction completed!',
        rows: [
          ['Service/Partner', name],
          ['Sender', claim.sender],
          ['Beneficiary', claim.beneficiary],
          ['Currency', 'PHP - Philippine Peso'],
          ['Total Amount', claim.total, 'money'],
        ],
        ...receiptNumber(claim, TN),
        newTransaction: routes.first,
      }),
  });

  function refresh() {
    if (payment.busy) return;
    form.setErrors({ ...form.errors, birthdate: !birthdate && 'This field is required.' });
    if (!birthdate) return;
    if (birthdate === listedFor) ids.refetch();
    else setParams({ listedFor: birthdate });
  }

  function addId() {
    if (payment.busy || (autoLoadsIds && errors.birthdate)) return;
    navigate(routes.newId, { claim, summaryKey });
  }

  return (
    <ScreenLayout
      title={summaryTitle}
      busy={ids.busy && !autoLoadsIds}
      footer={
        <>
          <Button
            label="Confirm Payout"
            isLoad={payment.busy || payment.disabled}
            onPress={payment.start}
          />
          <LeaveButton disabled={payment.busy} onPress={() => popTo('Remittance')} />
        </>
      }
    >
      <DetailRows
        rows={[
          ['Reference Number', claim.number],
          claim.address !== undefined && ['Address', claim.address],
          ['Sender Name', claim.sender],
          ['Beneficiary Name', claim.beneficiary],
          ['Principal Amount', claim.principal, 'money'],
        ]}
      />
      <Form
        form={{ ...form, errors: { ...errors, id: errors.id || missingDateError } }}
        disabled={payment.busy}
        below={{
          birthdate: (!autoLoadsIds || ids.error) && (
            <SectionTitle key="refresh" link={{ label: 'Refresh ID List', onPress: refresh }} />
          ),
          id: (
            <Fragment key="fees">
              <SectionTitle link={{ label: ' Upload ID', onPress: addId }} />
              <FeePanel fees={[feeAsReceived('Charge', claim.charge)]} total={claim.total} />
            </Fragment>
          ),
        }}
      />
    </ScreenLayout>
  );
}
