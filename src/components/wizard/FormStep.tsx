import type { ComponentProps, ReactNode } from 'react';
import { Form } from '../form/Form';
import { type FieldList, type FormValues, useForm, type ValidatedValues } from '../form/useForm';
import { StepPage } from './StepPage';

type Props<List extends FieldList> = {
  title: Parameters<typeof StepPage>[0]['title'];
  button?: string;
  fields: List;
  values: Partial<FormValues<List>>;
  set: (changes: Partial<FormValues<List>>) => void;
  /** As a rule the messages of a step stay until its button is pressed again. */
  clearErrors?: 'own';
  /** Gets the values once nothing is wrong with them. */
  onChecked: (values: ValidatedValues<List>) => unknown;
  below?: ComponentProps<typeof Form<List>>['below'];
  /** Stand above the form. */
  children?: ReactNode;
};

/** A step that is a form. */
export function FormStep<const List extends FieldList>(props: Props<List>) {
  const {
    title,
    button,
    fields,
    values,
    set,
    clearErrors = 'none',
    onChecked,
    below,
    children,
  } = props;
  const form = useForm(fields, values, { clearErrors, onChange: set });

  function proceed() {
    const checked = form.validate();
    return checked && onChecked(checked);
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
