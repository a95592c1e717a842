/*
 * Collects a dealer's registration code and place in the network, and has the server check them in
 * two requests before the wizard goes on. The form writes its changes to the wizard's values, so
 * they outlast this page.
 */
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { StepPage } from '@/components/wizard/StepPage';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { networkFields } from './fields';
import type { SignupStep } from './form';
import { requests } from './requests';

export function NetworkInfo({ values, set, next }: SignupStep) {
  const form = useForm(networkFields, values, { clearErrors: 'own', onChange: set });
  const verifyCode = useRequest(requests.VerifyRegCode);
  const verifyNetwork = useRequest(requests.VerifyNetwork);

  async function proceed() {
    // The alert doesn't end the function: validation still runs and marks the fields, and its
    // result decides whether to stop.
    if (!form.values.position) alert('Error', 'Please choose network position.');
    const checked = form.validate();
    if (!checked) return;
    const { registrationcode: regcode, regpin: pin, trackingno: trackno, ...network } = checked;
    const { directreferral: direct, placement, position, sponsor } = network;
    // Order matters: the place in the network is checked only once the code, PIN and tracking
    // number have passed.
    if (!(await verifyCode.send({ regcode, pin, trackno }))) return;
    const reply = await verifyNetwork.send({ regcode, direct, placement, position, sponsor });
    if (reply) next();
  }

  return (
    <StepPage title={['Network\n', 'Information']} onContinue={proceed}>
      {(submit, isBusy) => <Form form={form} variant="above" disabled={isBusy} onSubmit={submit} />}
    </StepPage>
  );
}
