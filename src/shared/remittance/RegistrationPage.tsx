import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttons } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import type { CheckedOf, FieldList, FormState } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { useStack } from '@/core/navigation/hooks';

type Props<List extends FieldList> = {
  title: string;
  form: FormState<List>;
  /** Of the button beside "Back". */
  label: string;
  onSubmit: (values: CheckedOf<List>) => unknown;
  above?: ReactNode;
  below?: ComponentProps<typeof Form<List>>['below'];
  children?: ReactNode;
};

/** The page on which a sender or a beneficiary is registered, or more is told about them. */
export function RegistrationPage<List extends FieldList>(props: Props<List>) {
  const { title, form, label, onSubmit, above, below, children } = props;
  const { goBack } = useStack();
  const submit = () => form.submit(onSubmit);
  return (
    <Sheet
      title={title}
      footer={
        <View style={styles.buttons}>
          <Button
            {...buttons.light}
            label="Back"
            disabled={form.busy}
            onPress={goBack}
            style={styles.button}
          />
          <Button label={label} isLoad={form.busy} onPress={submit} style={styles.button} />
        </View>
      }
    >
      {above}
      <Form form={form} below={below} disabled={form.busy} onSubmit={submit} />
      {children}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
