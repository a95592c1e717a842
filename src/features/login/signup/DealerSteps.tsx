import { FormStep } from '@/components/wizard/FormStep';
import { useRequest } from '@/core/requests/useRequest';
import {
  networkStep,
  registrationCodeStep,
  securityQuestionStep,
} from '@/shared/signup/sharedSteps';
import type { SignupStep } from './form';
import { requests } from './requests';

/** No account type leads to these sign-up steps. The route's parameter `step` opens them. */

export function RegActivation({ values, set, next }: SignupStep) {
  const verify = useRequest(requests.VerifyRegCode);
  return (
    <FormStep
      {...registrationCodeStep}
      values={values}
      set={set}
      onValid={async ({ registrationcode: regcode, regpin: pin, trackingno: trackno }) => {
        if (await verify.send({ regcode, pin, trackno })) next();
      }}
    />
  );
}

export function NetworkDetails({ values, set, next }: SignupStep) {
  const verify = useRequest(requests.VerifyPlacement);
  return (
    <FormStep
      {...networkStep}
      values={values}
      set={set}
      onValid={async ({ sponsor, placement, position }) => {
        const network = { directReferral: sponsor, placement, position };
        const reply = await verify.send({ regcode: values.registrationcode, ...network });
        if (reply) next();
      }}
    />
  );
}

export const AdditionalInfo = ({ values, set, next }: SignupStep) => (
  <FormStep {...securityQuestionStep} values={values} set={set} onValid={next} />
);
