import type { ComponentProps, ReactNode } from 'react';
import { Form } from '../form/Form';
import { type CheckedOf, type FieldList, useForm, type ValuesOf } from '../form/useForm';
import { StepPage } from './StepPage';

type Props<List extends FieldList> = {
  title: Parameters<typeof StepPage>[0]['title'];
  button?: string;
  fields: List;
  values: Partial<ValuesOf<List>>;
  set: (changes: Partial<ValuesOf<List>>) => void;
  /** As a rule the messages of a step stay until its button is pressed again. */
  clears?: 'own';
  /** Gets the values once nothing is wrong with them. */
  onChecked: (values: CheckedOf<List>) => unknown;
  below?: ComponentProps<typeof Form<List>>['below'];
  /** Stand above the form. */
  children?: ReactNode;
};

/** A step that is a form. */
export function FormStep<const List extends FieldList>(props: Props<List>) {
  const { title, button, fields, values, set, clears = 'none', onChecked, below, children } = props;
  const form = useForm(fields, values, { clears, onChange: set });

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
