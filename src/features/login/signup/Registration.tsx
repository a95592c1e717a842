/*
 * Collects the personal details of a free account and has the server check the username. The
 * wizard goes on only if that check brings a reply.
 */
import { FormStep } from '@/components/wizard/FormStep';
import { useRequest } from '@/core/requests/useRequest';
import { showUsernameError } from '@/shared/signup/showUsernameError';
import { personalFields } from './fields';
import type { SignupStep } from './form';
import { requests } from './requests';

export function Registration({ values, set, next }: SignupStep) {
  const check = useRequest(requests.newRegUsernameValidation);

  async function proceed({ username }: { username: string }) {
    // Unlike send, attempt is used here for its error as well, so a refused username can be shown
    // to the user, who then stays on this step.
    const { reply, error } = await check.attempt({ username });
    if (error) showUsernameError(error);
    if (reply) next();
  }

  return (
    <FormStep
      title={['User ', 'information']}
      fields={personalFields()}
      values={values}
      set={set}
      onValid={proceed}
    />
  );
}
