import { Form } from '../form/Form';
import { type CheckedOf, type FieldList, useForm, type ValuesOf } from '../form/useForm';
import { StepPage } from './StepPage';

type Props<List extends FieldList> = {
  title: Parameters<typeof StepPage>[0]['title'];
  fields: List;
  values: Partial<ValuesOf<List>>;
  set: (changes: Partial<ValuesOf<List>>) => void;
  /** As a rule the messages of a step stay until its button is pressed again. */
  clears?: 'own';
  /** Gets the values once nothing is wrong with them. */
  onChecked: (values: CheckedOf<List>) => unknown;
};

/** A step that is a form and no more. */
export function FormStep<const List extends FieldList>(props: Props<List>) {
  const { title, fields, values, set, clears = 'none', onChecked } = props;
  const form = useForm(fields, values, { clears, onChange: set });

  function proceed() {
    const checked = form.check();
    return checked && onChecked(checked);
  }

  return (
    <StepPage title={title} onContinue={proceed}>
      {(submit, isBusy) => <Form form={form} look="above" disabled={isBusy} onSubmit={submit} />}
    </StepPage>
  );
}
