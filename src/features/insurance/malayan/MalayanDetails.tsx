import { Rows } from '@/components/lists/Rows';
import { PolicyDetails } from '../PolicyDetails';
import type { Value } from '../requests';
import { MalayanBenefitTables, optionCard } from './plans';

const { getADD, getBA, getPremium, getPeriodOfCoverLabel } = MalayanBenefitTables;

export const MalayanDetails = ({ policynum = '' }: { policynum?: Value }) => (
  <PolicyDetails {...optionCard(`Policy # ${policynum}`)}>
    <Rows
      rows={[
        ['Accident Death, Dismemberment &/or Disablement', getADD(policynum), 'money'],
        ['Burial Assistance (Due to Accident)', getBA(policynum), 'money'],
        ['Premium', getPremium(policynum), 'money'],
        ['Period of Cover', getPeriodOfCoverLabel(policynum)],
      ]}
    />
  </PolicyDetails>
);
