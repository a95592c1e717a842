import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Checkbox } from '@/components/form/Checkbox';
import { sendMail } from '@/platform/links';
import { customerCare } from '@/shared/contacts/contacts';
import type { PlanName } from './plans';

const sections = [
  [
    'Account Registration',
    'The plan is open to holders of a Corvane account. Keep your details up to date, and do not share your passwords.',
  ],
  [
    'Use of the Service',
    'A pay-in is taken from your wallet and stays in the plan until its maturity date. You may then withdraw it with its earnings, or withdraw the earnings alone and begin a new term.',
  ],
  [
    'Privacy and Data Protection',
    'We use your personal data to run the plan and to meet our legal duties, and share it only where one of these requires it.',
  ],
  [
    'Limitation of Liability',
    'As far as the law allows, we are not liable for losses that come from outages beyond our control or from a password that you have shared.',
  ],
  [
    'Termination',
    'We may suspend or end your use of the plan if you break these terms or the law. What is due to you remains yours.',
  ],
  [
    'Changes to Terms',
    'We may change these terms. Each pay-in is covered by the terms that you accepted for it.',
  ],
  ['Governing Law', 'The laws of the Republic of the Philippines govern these terms.'],
  ['Contact Information', 'If you have questions about the plan or these terms, write to us at'],
];

type Props = {
  plan: PlanName;
  accepted: boolean;
  onChange: (accepted: boolean) => void;
  disabled: boolean;
};

/** The checkbox opens the terms, and is only checked by their "Accept". */
export function Terms({ plan, accepted, onChange, disabled }: Props) {
  const [isOpen, setOpen] = useState(false);
  const title = `${plan.toUpperCase()} - Terms and Conditions`;

  function accept() {
    setOpen(false);
    onChange(true);
  }

  return (
    <>
      <Checkbox
        label="I agree to the Terms & Conditions"
        checked={accepted}
        disabled={disabled}
        onChange={(isChecked) => (isChecked ? setOpen(true) : onChange(false))}
      />
      <Dialog
        pinned
        visible={isOpen}
        title={title}
        message={`Welcome to ${plan}!`}
        onClose={() => setOpen(false)}
        buttons={[{ label: 'Accept', primary: true, onPress: accept }]}
      >
        <Txt size={13}>These terms apply to every pay-in. Please read them before you accept.</Txt>
        {sections.map(([heading, text], index) => (
          <View key={heading}>
            <Txt size={13} weight="semibold" color="text12">
              {index + 1}. {heading}
            </Txt>
            <Txt size={13}>{text}</Txt>
          </View>
        ))}
        <Txt
          role="link"
          size={13}
          color="blue1"
          underlined
          style={styles.address}
          onPress={() => sendMail(customerCare.email, title)}
        >
          {customerCare.email}
        </Txt>
      </Dialog>
    </>
  );
}

// There is no gap above the address, because it ends the last section's sentence.
const styles = StyleSheet.create({ address: { marginTop: -16 } });
