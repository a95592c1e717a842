import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { InputField } from '@/components/form/InputField';
import { joinWords } from '@/core/text';
import { positionLabel } from './sharedSteps';

type Account = {
  acctype: string;
  username: string;
  fname: string;
  mname?: string;
  lname: string;
  email: string;
  mobile: string;
};

type Dealer = {
  directreferral: string;
  placement: string;
  position: string;
  question?: string;
  answer: string;
};

/** The details of a new account, before the registration is sent. */
export function Review({ account, dealer }: { account: Account; dealer?: Dealer }) {
  const { fname, mname, lname } = account;
  return (
    <>
      <InputField label="Package Type" value={account.acctype} />
      <Section
        title="User Information"
        rows={{
          Username: account.username,
          'Full Name': joinWords(fname, mname, lname),
          'Email Address': account.email,
          'Mobile Number': account.mobile,
        }}
      />
      {dealer && (
        <>
          <Section
            title="Network Information"
            rows={{
              'Direct Referral': dealer.directreferral,
              Placement: dealer.placement,
              Position: positionLabel(dealer.position),
            }}
          />
          <Section
            title="Other Information"
            rows={{ 'Security Question': dealer.question, Answer: dealer.answer }}
          />
        </>
      )}
    </>
  );
}

type SectionProps = { title: string; rows: Record<string, string | undefined> };

export function Section({ title, rows }: SectionProps) {
  return (
    <View style={styles.section}>
      <Txt role="heading" size="lead" weight="medium" center>
        {title}
      </Txt>
      {Object.entries(rows).map(([label, value]) => (
        <InputField key={label} label={label} value={value} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12, marginTop: 8 } });
