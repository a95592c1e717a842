import type { ReactNode } from 'react';
import { Button, buttons } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { type CheckedOf, type FieldList, useForm, type ValuesOf } from '@/components/form/useForm';
import { SheetPage } from '@/components/page/Sheet';

export type PageProps = {
  title?: string;
  /** Of the button that leads on. */
  label?: string;
  isLoad?: boolean;
  onCancel: () => void;
  /** Stand below the title. */
  children?: ReactNode;
};

type StepProps = PageProps & {
  onNext: () => void;
  scroll?: boolean;
  /** There is no way on yet. */
  disabled?: boolean;
  /** A red line above the buttons. */
  problem?: string;
};

/** One step in a wizard's `SheetPanel`, with the way on and the way back. */
export function WizardPage(props: StepProps) {
  const { label = 'Next', isLoad, disabled, problem, onNext, onCancel, ...page } = props;
  const footer = (
    <>
      {problem ? (
        <Txt role="alert" size={13} color="red" center>
          {problem}
        </Txt>
      ) : null}
      <Button label={label} isLoad={isLoad} disabled={disabled} onPress={onNext} />
      <Button {...buttons.plain} height={44} label="Cancel" onPress={onCancel} />
    </>
  );
  return <SheetPage {...page} footer={footer} />;
}

type FormProps<List extends FieldList> = PageProps & {
  fields: List;
  /** Where the wizard keeps them; the messages are the page's own. */
  values?: Partial<ValuesOf<List>>;
  set?: (changes: Partial<ValuesOf<List>>) => void;
  /** A message goes when its field changes, not only with the next press. */
  clears?: 'own';
  onChecked: (values: CheckedOf<List>) => unknown;
};

/** A step with a form below its children. */
export function FormPage<const List extends FieldList>(props: FormProps<List>) {
  const { fields, values, set, clears = 'none', onChecked, children, ...page } = props;
  const form = useForm(fields, values, { clears, onChange: set });
  return (
    <WizardPage {...page} onNext={() => form.submit(onChecked)}>
      {children}
      <Form form={form} />
    </WizardPage>
  );
}
