import type { FormValues } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import { isAmount } from '@/core/money';
import type { Rate, StringOrNumber } from '../requests';
import { middleNameField, nameField, personFields } from '../rules';

export const assuredFields = [
  nameField('firstname', 'First Name'),
  middleNameField('middlename'),
  nameField('lastname', 'Last Name'),
  ...personFields,
] as const;

export const beneficiaryFields = [
  nameField('beneName', 'First Name'),
  middleNameField('beneMiddle'),
  nameField('beneLast', 'Last Name'),
] as const;

export type FpgForm = FormValues<typeof assuredFields> &
  FormValues<typeof beneficiaryFields> & {
    optionId: StringOrNumber;
    coverage: StringOrNumber;
    coverageName: string;
    amount: StringOrNumber;
  };

export const policyCard = (number?: StringOrNumber) => ({
  picture: 'fpgicon' as const,
  label: `Policy # ${number ?? ''}`,
});

export const certificateOf = (form: FpgForm) => ({
  coverage: form.coverage,
  optionId: form.optionId,
  customerFirstname: form.firstname,
  customerMI: form.middlename,
  customerLastname: form.lastname,
  Beneficiary: `${form.beneLast}, ${form.beneName} ${form.beneMiddle}`,
  customerDOB: form.date,
  customerOccupation: form.occupation,
  customerEmail: form.emailaddress,
  customerNumber: form.mobileno,
  customerAddress: form.address,
});

const terms = ['Annual', 'Semi Annual', 'Quarterly'];

const partsOf = (joined: StringOrNumber = '') => String(joined).split(' - ');

export function rateBlock(rate: Rate): { title?: string; rows: Row[] } {
  const [names, amounts] = [partsOf(rate.inclusion_name), partsOf(rate.amount)];
  const benefits = [0, 1, 2, 3]
    .map((index) => [names[index] ?? '', amounts[index]] as const)
    .filter(([name, amount]) => name || isAmount(amount));
  return {
    title: terms[Number(rate.coverage_id) - 1],
    rows: [
      ...benefits.map((benefit): Row => [...benefit, { format: 'money', emptyText: '' }]),
      ['Selling Price', rate.selling_price, 'money'],
      ['Discount', rate.discount, 'money'],
      ['Amount Due', rate.amount_due, 'money'],
    ],
  };
}
