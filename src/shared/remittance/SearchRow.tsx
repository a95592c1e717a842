import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import type { FieldList, FormState, ValidatedValues } from '@/components/form/useForm';

type Props<List extends FieldList> = {
  /** A form with a single row of fields. */
  form: FormState<List>;
  /** The button spins until the returned promise settles. */
  onSearch: (values: ValidatedValues<List>) => unknown;
};

export function SearchRow<List extends FieldList>({ form, onSearch }: Props<List>) {
  const search = () => form.submit(onSearch);
  return (
    <View style={styles.row}>
      <Form form={form} joined editableWhileBusy onSubmit={search} style={styles.fields} />
      <Button
        icon="search"
        name="Search"
        isLoad={form.busy}
        onPress={search}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  fields: { flex: 1, minWidth: 0 },
  button: { width: 56 },
});
