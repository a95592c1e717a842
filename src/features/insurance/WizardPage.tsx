import type { ReactNode } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import {
  type CheckedFields,
  type FieldList,
  type FormValues,
  useForm,
  type ValidatedValues,
} from '@/components/form/useForm';
import { ScreenContent } from '@/components/page/ScreenLayout';

export type PageProps = {
  title?: string;
  /** Label of the button that continues. */
  label?: string;
  isLoad?: boolean;
  onCancel: () => void;
  children?: ReactNode;
};

type StepProps = PageProps & {
  onNext: () => void;
  scroll?: boolean;
  disabled?: boolean;
  problem?: string;
};

/** Belongs inside a `ScreenPanel`. */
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
  fields: CheckedFields<List>;
  /** The wizard keeps the values, so that they outlast this page. */
  values?: Partial<FormValues<List>>;
  set?: (changes: Partial<FormValues<List>>) => void;
  /** Clears an error when its field changes, not only on the next press. */
  clearErrors?: 'own';
  onValid: (values: ValidatedValues<List>) => unknown;
};

export function FormPage<const List extends FieldList>(props: FormProps<List>) {
  const { fields, values, set, clearErrors, onValid, children, ...page } = props;
  const form = useForm(fields, values, { clearErrors, onChange: set });
  return (
    <WizardPage {...page} onNext={() => form.submit(onValid)}>
      {children}
      <Form form={form} />
    </WizardPage>
  );
}
