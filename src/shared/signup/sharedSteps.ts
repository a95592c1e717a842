import type { Rule } from '@/components/form/useForm';
import { securityQuestions } from './securityQuestions';

const positions = { L: 'Left', R: 'Right' };

export const positionLabel = (position: string) => (position === 'R' ? positions.R : positions.L);

/** If neither left nor right is chosen, the field is only marked red, without a message. */
const chosen: Rule<string> = (position) => position === '';

export const positionField = {
  key: 'position',
  label: 'Position',
  kind: 'radio',
  options: positions,
  required: false,
  rules: [chosen],
} as const;

export const networkStep = {
  title: ['Input your\n', 'network', ' details'],
  fields: [
    { key: 'directreferral', label: 'Direct Referral' },
    { key: 'sponsor', label: 'Sponsor for Unilevel' },
    { key: 'placement', label: 'Placement' },
    positionField,
  ],
} as const;

export const registrationCodeStep = {
  title: ['Registration\n', 'activation'],
  fields: [
    { key: 'registrationcode', label: 'Registration Code' },
    { key: 'regpin', label: 'Pin', kind: 'secret' },
    { key: 'trackingno', label: 'AR/OR Tracking Number' },
  ],
} as const;

export const securityQuestionStep = {
  title: ['Additional\n', 'information'],
  fields: [
    {
      key: 'question',
      label: 'Security Question',
      kind: 'choice',
      options: securityQuestions,
      placeholder: '-- Security Question --',
    },
    { key: 'answer', label: 'Answer', kind: 'secret' },
  ],
} as const;
