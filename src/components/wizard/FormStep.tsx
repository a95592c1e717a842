import type { ComponentProps, ReactNode } from 'react';
import { Form } from '../form/Form';
import {
  type CheckedFields,
  type FieldList,
  type FormValues,
  useForm,
  type ValidatedValues,
} from '../form/useForm';
import { StepPage } from './StepPage';

type Props<List extends FieldList> = {
  title: Parameters<typeof StepPage>[0]['title'];
  button?: string;
  fields: CheckedFields<List>;
  values: Partial<FormValues<List>>;
  set: (changes: Partial<FormValues<List>>) => void;
  /** Clears a field's error when the field changes, instead of at the next press of the button. */
  clearErrors?: 'own';
  onValid: (values: ValidatedValues<List>) => unknown;
  below?: ComponentProps<typeof Form<List>>['below'];
  /** Content above the form. */
  children?: ReactNode;
};

export function FormStep<const List extends FieldList>(props: Props<List>) {
  const { title, button, fields, values, set, clearErrors, onValid, below, children } = props;
  const form = useForm(fields, values, { clearErrors, onChange: set });

  function proceed() {
    const checked = form.validate();
    return checked && onValid(checked);
  }

  return (
    <StepPage title={title} button={button} onContinue={proceed}>
      {(submit, isBusy) => (
        <>
          {children}
          <Form form={form} below={below} variant="above" disabled={isBusy} onSubmit={submit} />
        </>
      )}
    </StepPage>
  );
}
