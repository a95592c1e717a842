import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Checkbox } from '@/components/form/Checkbox';
import { ChoiceField } from '@/components/form/ChoiceField';
import { DateField } from '@/components/form/DateField';
import { InputField } from '@/components/form/InputField';
import { OtpField } from '@/components/form/OtpField';
import { MobileField, PhoneField } from '@/components/form/PhoneField';
import { RadioGroup } from '@/components/form/RadioGroup';
import { halves, TextField } from '@/components/form/TextField';
import { Colors } from '@/core/colors';
import { shiftDay, today } from '@/core/dates';
import { emptyMobile } from '@/core/mobile';
import { Validators } from '@/core/validators';
import { securityQuestions } from '@/shared/signup/securityQuestions';

const required = 'This field is required.';
const positions = { L: 'Left', R: 'Right' };
const statuses = ['Single', 'Married', 'Widowed'];

export function FieldsPage() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Section title="Buttons">
        <Buttons />
      </Section>
      <Section title="Text fields">
        <TextFields />
      </Section>
      <Section title="Label above">
        <LabelsAbove />
      </Section>
      <Section title="Choices, dates, codes">
        <Choices />
      </Section>
    </ScrollView>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Txt role="heading" size="heading" weight="semibold">
        {title}
      </Txt>
      {children}
    </View>
  );
}

function Buttons() {
  const nothing = () => {};
  return (
    <>
      <Button onPress={nothing} />
      <Button label="Busy" isLoad />
      <Button label="Disabled" disabled />
      <Button {...buttonVariants.light} label="Continue" onPress={nothing} />
      <View style={styles.row}>
        <Button
          {...buttonVariants.plain}
          {...buttonVariants.compact}
          label="Cancel"
          onPress={nothing}
          style={styles.half}
        />
        <Button
          {...buttonVariants.compact}
          icon="add"
          label="Add"
          onPress={nothing}
          style={styles.half}
        />
        <Button icon="search" label="" name="Search" onPress={nothing} />
      </View>
    </>
  );
}

function TextFields() {
  const [text, setText] = useState('Maria');
  const [amount, setAmount] = useState('');
  const [secret, setSecret] = useState('Corvane#1');
  const [mobile, setMobile] = useState('');
  const [phone, setPhone] = useState(emptyMobile);
  const focused = useRef<TextInput>(null);
  useEffect(() => focused.current?.focus(), []);
  return (
    <>
      <TextField
        ref={focused}
        label="Amount"
        kind="amount"
        icon="amount"
        value={amount}
        onChangeText={setAmount}
      />
      <TextField label="First Name" value={text} onChangeText={setText} />
      <TextField label="Last Name" icon="user" error={required} />
      <TextField label="Error without a message" value={text} onChangeText={setText} error />
      <TextField
        label="Transaction Password"
        kind="secret"
        icon="lock"
        value={secret}
        onChangeText={setSecret}
      />
      <TextField label="Disabled" value="Read-only" disabled />
      <TextField label="Remarks" lines={3} value={text} onChangeText={setText} />
      <TextField variant="hint" label="Search Sender" icon="search" value="" />
      <View style={styles.halves}>
        <TextField label="First name" boxStyle={halves.left} error={required} style={styles.half} />
        <TextField label="Last name" boxStyle={halves.right} style={styles.half} />
      </View>
      <MobileField label="Mobile Number" value={mobile} onChangeText={setMobile} />
      <MobileField label="Mobile Number" value="917123" error="Invalid mobile number." />
      <PhoneField label="Mobile Number abroad" value={phone} onChange={setPhone} />
      <InputField label="Account Name" value="Maria Santos Cruz" />
    </>
  );
}

function LabelsAbove() {
  const [name, setName] = useState('');
  return (
    <>
      <TextField
        variant="above"
        label="Username"
        placeholder="At least 8 characters"
        filter={Validators.noSpace}
        value={name}
        onChangeText={setName}
      />
      <TextField
        variant="above"
        label="Login Password"
        kind="secret"
        value="Corvane#1"
        error={required}
      />
      <ChoiceField
        variant="above"
        label="Civil Status"
        placeholder="Please select"
        options={statuses}
      />
      <MobileField variant="above" label="Mobile Number" value="9171234567" />
    </>
  );
}

function Choices() {
  const [status, setStatus] = useState('');
  const [day, setDay] = useState('');
  const [time, setTime] = useState('08:30');
  const [code, setCode] = useState('');
  const [none, setNone] = useState(true);
  const [position, setPosition] = useState<'L' | 'R'>('L');
  return (
    <>
      <ChoiceField
        label="Civil Status"
        icon="user"
        options={statuses}
        value={status}
        onChange={setStatus}
      />
      <ChoiceField label="Security Question" options={securityQuestions} error={required} />
      <ChoiceField label="Nationality" options={statuses} value="Filipino" disabled />
      <DateField
        label="Birthdate"
        icon="calendar"
        value={day}
        onChange={setDay}
        maximumDate={shiftDay(today(), { years: -12 })}
      />
      <DateField label="Pick-up Time" mode="time" value={time} onChange={setTime} />
      <Checkbox label="I do not have a middle name." checked={none} onChange={setNone} />
      <RadioGroup label="Position" options={positions} value={position} onChange={setPosition} />
      <OtpField label="Code" value={code} onChangeText={setCode} />
      <OtpField label="Code" value="1234" error="Code does not match" />
      <OtpField label="Code" sent />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { padding: 20, paddingBottom: 60, gap: 40 },
  section: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  halves: { flexDirection: 'row' },
});
