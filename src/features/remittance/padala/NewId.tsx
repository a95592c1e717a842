import { CommonActions } from '@react-navigation/native';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import { useNewId } from '@/shared/remittance/approvedId';
import { idSubmitted, payoutIdFields } from '@/shared/remittance/idFields';
import { payoutIdService, sftpSettings } from '@/shared/remittance/idServices';
import type { Claim } from './rules';
import { birthField, errorsWithAge, type Service, services } from './services';

type Props = {
  service: Service;
  claim: Claim;
  /**
   * Key of the summary's route. For iRemit, the birth date entered here is passed to the summary,
   * which then lists the beneficiary's IDs.
   */
  summaryKey: string;
};

export function NewId({ service, claim, summaryKey }: Props) {
  const { goBack, dispatch } = useStackNavigation();
  const whenFocused = useWhenFocused();
  const { types, register } = useNewId(payoutIdService);
  const { type, number, expiry, photo } = payoutIdFields(types.options);
  const { name, autoLoadsIds, clearErrors, idPurpose } = services[service];

  const listFor = (listedFor: string) =>
    dispatch({ ...CommonActions.setParams({ listedFor }), source: summaryKey });

  const form = useForm(
    [type, number, expiry, birthField(service), photo],
    {},
    { clearErrors, onChange: ({ birthdate }) => !autoLoadsIds && birthdate && listFor(birthdate) },
  );

  const submit = () =>
    form.submit(async ({ birthdate, ...id }) => {
      const reply = await register({ ...claim.names, birthdate }, id, {
        ...sftpSettings,
        ...idPurpose(claim),
      });
      if (!reply) return;
      whenFocused(goBack);
      alert('Information', idSubmitted);
    });

  return (
    <ScreenLayout
      title={`${name} Upload ID`}
      footer={
        <>
          <Button label="Submit" isLoad={form.busy} onPress={submit} />
          <LeaveButton disabled={form.busy} onPress={goBack} />
        </>
      }
    >
      <RefreshFailed lists={[types]} />
      <Form
        form={{ ...form, errors: errorsWithAge(service, form.values.birthdate, form.errors) }}
      />
    </ScreenLayout>
  );
}
