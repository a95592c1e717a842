/*
 * Asks for the passwords of a free account in one form step, which moves the wizard on when the
 * fields are valid.
 */
import { FormStep } from '@/components/wizard/FormStep';
import { Validators } from '@/core/validators';
import { passwordFields } from '@/shared/signup/passwordFields';
import type { SignupStep } from './form';

/**
 * Built once at load, so renders share one list.
 */
const fields = passwordFields({ filter: Validators.noSpace });

export const PINSetup = ({ values, set, next }: SignupStep) => (
  <FormStep
    title={['Set up your\n', 'password']}
    fields={fields}
    values={values}
    set={set}
    clearErrors="own"
    onValid={next}
  />
);
