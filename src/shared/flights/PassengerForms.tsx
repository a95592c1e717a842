import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { Form } from '@/components/form/Form';
import {
  type FormGroup,
  useFormGroup,
  useFormInGroup,
  validateAll,
} from '@/components/form/formGroup';
import {
  type CheckedFields,
  type FieldList,
  type FieldSpec,
  type FormSettings,
  type FormValues,
  useForm,
  type ValidatedValues,
  validateFields,
} from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';

type Person<List extends FieldList> = {
  /** Each heading must be unique. */
  heading: string;
  fields: CheckedFields<List>;
  initial?: Partial<FormValues<List>>;
};

type Props<List extends FieldList> = {
  title: string;
  people: readonly Person<List>[];
  clearErrors?: FormSettings<unknown>['clearErrors'];
  /**
   * Key of the field for the photo of an ID. If set, invalid forms cause a message above the
   * button: it asks for the photo if the lowest of these forms lacks only that, and otherwise for
   * all details.
   */
  idKey?: string;
  /** Another form that the button also validates. Pass its element as `children`, or as `below`. */
  otherForm?: { validate: () => unknown };
  children?: ReactNode;
  /**
   * Content below the forms for the people. If set, `otherForm` is validated after them, not
   * before.
   */
  below?: ReactNode;
  /**
   * Receives the values of each person once all forms are valid. The button spins until the
   * returned promise settles.
   */
  onNext: (entered: readonly ValidatedValues<List>[]) => unknown;
};

export function PassengerForms<List extends FieldList>(props: Props<List>) {
  const { title, people, clearErrors, idKey, otherForm, children, below, onNext } = props;
  const group = useFormGroup<ValidatedValues<List>>();
  const [invalidKeys, setInvalidKeys] = useState<Record<string, string[]>>({});
  const { busy, press } = useOnePress();
  const lastInvalidKeys = people
    .map(({ heading }) => invalidKeys[heading] ?? [])
    .filter((keys) => keys.length > 0)
    .pop();

  const next = () =>
    press('next', () => {
      const other = otherForm ?? { validate: () => true };
      const entered = below ? validateAll([group, other])?.[0] : validateAll([other, group])?.[1];
      return entered && onNext(entered);
    });

  return (
    <ScreenLayout
      title={title}
      footer={
        <>
          {lastInvalidKeys && idKey ? (
            <Txt role="alert" size="small" color="red" center>
              {lastInvalidKeys.every((key) => key === idKey)
                ? 'Please upload a valid ID for all required passengers.'
                : 'Please complete all required passenger details.'}
            </Txt>
          ) : null}
          <Button label="Next" isLoad={!!busy} onPress={next} />
        </>
      }
    >
      {children}
      {people.map((person, index) => (
        <PersonForm
          key={person.heading}
          {...person}
          index={index}
          group={group}
          clearErrors={clearErrors}
          onValidated={(keys) =>
            setInvalidKeys((before) => ({ ...before, [person.heading]: keys }))
          }
        />
      ))}
      {below}
    </ScreenLayout>
  );
}

type PersonFormProps<List extends FieldList> = Person<List> &
  Pick<Props<List>, 'clearErrors'> & {
    index: number;
    group: FormGroup<ValidatedValues<List>>;
    onValidated: (invalidKeys: string[]) => void;
  };

function PersonForm<List extends FieldList>(props: PersonFormProps<List>) {
  const { heading, fields, initial, clearErrors, index, group, onValidated } = props;
  const form = useForm(fields, initial, { clearErrors });
  useFormInGroup(group, index, {
    validate() {
      onValidated(Object.keys(validateFields(fields.flat() as FieldSpec[], form.values)));
      return form.validate();
    },
  });
  return (
    <View role="group" aria-label={heading} style={styles.box}>
      <Txt role="heading" weight="semibold" color="text12" center>
        {heading}
      </Txt>
      <Form form={form} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 12, borderWidth: 1.5, borderColor: Colors.border1, borderRadius: 16 },
});
