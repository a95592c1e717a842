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
  const submit = () => form.submit(onSubmit);
  return (
    <Sheet title={title} footer={<BackAndOn label={label} busy={form.busy} onPress={submit} />}>
      {above}
      <Form form={form} below={below} onSubmit={submit} />
      {children}
    </Sheet>
  );
}

type ButtonsProps = { label: string; busy?: boolean; onPress: () => void };

/** "Back" beside the way forward. */
export function BackAndOn({ label, busy, onPress }: ButtonsProps) {
  const { goBack } = useStack();
  return (
    <View style={styles.buttons}>
      <Button
        {...buttons.light}
        label="Back"
        disabled={busy}
        onPress={goBack}
        style={styles.button}
      />
      <Button label={label} isLoad={busy} onPress={onPress} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
