import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { EmptyState } from '@/components/lists/EmptyState';
import { ListRow } from '@/components/lists/ListRow';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatMoney, isPositiveAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { dispatch } from '@/core/store/store';
import { PlanHeader } from '../PlanHeader';
import { requests, setMalayanSelectedPolicy } from '../requests';
import { WizardPage } from '../WizardPage';
import { heading, optionCard, periodsOffered, policyOf } from './plans';

type Props = { policynum: string; optionName: string; duration?: number };

export function MalayanCoverageSelect({ policynum, optionName, duration }: Props) {
  const { navigate, goBack } = useStackNavigation<'InsuranceNavigator'>();
  const policies = useQuery(requests.MalayanGetPolicies, {
    body: { option_number: policynum },
  });
  const [selectedMonths, setSelectedMonths] = useState(duration);
  const offered = periodsOffered(policies.reply?.policies);
  const chosen = offered.find(({ months }) => months === selectedMonths) ?? offered.at(0);

  function proceed() {
    if (!chosen) return;
    dispatch(setMalayanSelectedPolicy(policyOf(chosen.row, policynum)));
    navigate('Malayan', { advanceToPersonalDetails: true });
  }

  return (
    <ScreenPanel>
      <WizardPage
        title={heading}
        label="Continue"
        disabled={!chosen}
        onNext={proceed}
        onCancel={goBack}
      >
        <PlanHeader {...optionCard(optionName)} />
        <Txt role="heading" weight="semibold" color="text12">
          Choose Coverage
        </Txt>
        <View role="radiogroup">
          {offered.map(({ months, name }) => (
            <ListRow
              key={months}
              title={`${name} (${months} months)`}
              mark
              selected={months === chosen?.months}
              onPress={() => setSelectedMonths(months)}
            />
          ))}
        </View>
        {chosen ? (
          <View style={styles.premium}>
            <Txt size="small" color="text13" center>
              Estimated Premium
            </Txt>
            <Txt size={20} weight="semibold" color="text12" center>
              PHP {isPositiveAmount(chosen.row.srp) ? formatMoney(chosen.row.srp) : '–'}{' '}
              <Txt color="text13">/ {chosen.name}</Txt>
            </Txt>
          </View>
        ) : (
          <EmptyState
            query={policies}
            empty="No coverage is available for this option right now."
          />
        )}
        <Notes />
      </WizardPage>
    </ScreenPanel>
  );
}

const Notes = () => (
  <>
    <View style={styles.notes}>
      <Txt size={13} color="text9">
        Subject to schedule of benefits relative to extent of injury.
      </Txt>
      <Txt size={13} color="text9">
        <Strong>Note: </Strong>Maximum of one (1) COC per household. The term{' '}
        <Strong>"HOUSEHOLD"</Strong> refers to the aggregate of persons, generally but not
        necessarily bound by ties of kinship, who live together under the same roof. To establish
        the independence of assured individuals bearing similar addresses or residing within the
        same house number, street name, or barangay, or where other identifying indicators are
        lacking, a barangay certification confirming household independence and proof of billing
        must be provided.
      </Txt>
    </View>
    <Txt size="small" color="text13" center>
      Premiums are indicative and subject to final underwriting by Malayan Insurance.
    </Txt>
  </>
);

const styles = StyleSheet.create({
  premium: {
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.yellow1,
    borderRadius: 12,
  },
  notes: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: Colors.bg4 },
});
