import type { ReactNode } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import {
  type FieldList,
  type FormValues,
  useForm,
  type ValidatedValues,
} from '@/components/form/useForm';
import { ScreenContent } from '@/components/page/ScreenLayout';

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

/** One step in a wizard's `ScreenPanel`, with the way on and the way back. */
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
      <Button {...buttonVariants.plain} height={44} label="Cancel" onPress={onCancel} />
    </>
  );
  return <ScreenContent {...page} footer={footer} />;
}

type FormProps<List extends FieldList> = PageProps & {
  fields: List;
  /** Where the wizard keeps them; the messages are the page's own. */
  values?: Partial<FormValues<List>>;
  set?: (changes: Partial<FormValues<List>>) => void;
  /** A message goes when its field changes, not only with the next press. */
  clearErrors?: 'own';
  onChecked: (values: ValidatedValues<List>) => unknown;
};

/** A step with a form below its children. */
export function FormPage<const List extends FieldList>(props: FormProps<List>) {
  const { fields, values, set, clearErrors = 'none', onChecked, children, ...page } = props;
  const form = useForm(fields, values, { clearErrors, onChange: set });
  return (
    <WizardPage {...page} onNext={() => form.submit(onChecked)}>
      {children}
      <Form form={form} />
    </WizardPage>
  );
}
