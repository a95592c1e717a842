import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import type { FieldList, FormState, ValidatedValues } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';

type Props<List extends FieldList> = {
  title: string;
  form: FormState<List>;
  /** Label of the button beside "Back". */
  label: string;
  onSubmit: (values: ValidatedValues<List>) => unknown;
  above?: ReactNode;
  below?: ComponentProps<typeof Form<List>>['below'];
  children?: ReactNode;
};

/** A page to register a person, or to enter details of a remittance. */
export function RegistrationPage<List extends FieldList>(props: Props<List>) {
  const { title, form, label, onSubmit, above, below, children } = props;
  const submit = () => form.submit(onSubmit);
  return (
    <ScreenLayout
      title={title}
      footer={<BackAndSubmitButtons label={label} busy={form.busy} onPress={submit} />}
    >
      {above}
      <Form form={form} below={below} onSubmit={submit} />
      {children}
    </ScreenLayout>
  );
}

type ButtonsProps = { label: string; busy?: boolean; onPress: () => void };

export function BackAndSubmitButtons({ label, busy, onPress }: ButtonsProps) {
  const { goBack } = useStackNavigation();
  return (
    <View style={styles.buttons}>
      <Button
        {...buttonVariants.light}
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
