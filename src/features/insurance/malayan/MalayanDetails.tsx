import { DetailRows } from '@/components/lists/DetailRows';
import { PolicyDetails } from '../PolicyDetails';
import type { StringOrNumber } from '../requests';
import { MalayanBenefitTables, optionCard } from './plans';

const { getADD, getBA, getPremium, getPeriodOfCoverLabel } = MalayanBenefitTables;

export const MalayanDetails = ({ policynum = '' }: { policynum?: StringOrNumber }) => (
  <PolicyDetails {...optionCard(`Policy # ${policynum}`)}>
    <DetailRows
      rows={[
        ['Accident Death, Dismemberment &/or Disablement', getADD(policynum), 'money'],
        ['Burial Assistance (Due to Accident)', getBA(policynum), 'money'],
        ['Premium', getPremium(policynum), 'money'],
        ['Period of Cover', getPeriodOfCoverLabel(policynum)],
      ]}
    />
  </PolicyDetails>
);
