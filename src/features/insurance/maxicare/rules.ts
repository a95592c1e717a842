import type { FormValues } from '@/components/form/useForm';
import type { PictureName } from '@/core/images';
import { isPositiveAmount } from '@/core/money';
import { plainName } from '@/shared/remittance/people';
import type { CardDetails, StringOrNumber } from '../requests';
import { nameField, personFields } from '../rules';

export const assuredFields = [
  nameField('firstname', 'First Name', plainName),
  nameField('lastname', 'Last Name', plainName),
  ...personFields,
] as const;

export type Assured = FormValues<typeof assuredFields>;

const pictures: Record<number, PictureName | undefined> = {
  1: 'maxi_titanium',
  4: 'maxi_platinum',
  5: 'prima_silver',
  6: 'prima_gold',
  7: 'e_ready_platinum',
  8: 'e_ready_titanium',
};

export const pictureOf = (value: StringOrNumber) => pictures[Number(value)];

/** The card's fields in a purchase. Undefined while its code or price is unknown. */
export function productOf({ service, name, product_code, plan_code, price }: CardDetails = {}) {
  if (!product_code || !isPositiveAmount(price)) return undefined;
  return { service, product_name: name, product_code, plan_code, amount: price };
}

export type CardOrder = Assured & NonNullable<ReturnType<typeof productOf>>;

export const purchaseOf = (order: CardOrder) => ({
  service: order.service,
  product_name: order.product_name,
  product_code: order.product_code,
  plan_code: order.plan_code,
  first_name: order.firstname,
  last_name: order.lastname,
  birth_date: order.date,
  occupation: order.occupation,
  contact_number: order.mobileno,
  email: order.emailaddress,
  address: order.address,
  amount: order.amount,
});

const headings = [
  ['highlights', 'Highlights'],
  ['coverage', 'Coverage'],
  ['includes', 'Includes'],
  ['inpatient_coverage', 'Inpatient Coverage'],
  ['excludes', 'Excludes'],
  ['additional_benefits', 'Additional Benefits'],
  ['exclusions_and_limitations', 'Exclusions and Limitations'],
] as const;

/** The filled parts of a description. The server writes line breaks and tabs as "\n" and "\t". */
export const sectionsOf = (details: CardDetails) =>
  headings
    .map(([field, heading]) => ({
      heading,
      text: String(details[field] ?? '')
        .replaceAll('\\n', '\n')
        .replaceAll('\\t', '\t'),
    }))
    .filter(({ text }) => text.trim());
