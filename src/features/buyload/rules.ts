import type { Rule } from '@/components/form/useForm';
import { type Group, groupBy } from '@/core/groupBy';
import { toCentavos } from '@/core/money';
import type { PrepaidCard, RegularPlan, SpecialPlan } from './requests';

const has = (text: string | undefined, part: string) => Boolean(text?.includes(part));

/** The server lists plans that are not for sale, such as Smart's without "SMART" in the code. */
function isForSale({ telcoName, plancode }: RegularPlan) {
  const byName = ['DITO', 'PLDT'].some((network) => has(telcoName, network));
  const byCode = ['SMART', 'GLOBE', 'SUN'].some(
    (network) => has(telcoName, network) && has(plancode, network),
  );
  return byName || byCode;
}

const cheapestFirst = (a: RegularPlan, b: RegularPlan) =>
  toCentavos(a.amount) - toCentavos(b.amount);

/** The text "100" and the number 100 count as different amounts. */
const onePerAmount = (plans: RegularPlan[]) =>
  plans.filter(({ amount }, index) => plans.findIndex((plan) => plan.amount === amount) === index);

/** Sorts groups in the order of `names`, and puts all others first or last in their old order. */
function sortGroups<Item>(groups: Group<Item>[], names: string[], unknown: 'first' | 'last') {
  const rank = ({ title }: Group<Item>) =>
    names.includes(title) || unknown === 'first' ? names.indexOf(title) : names.length;
  return [...groups].sort((a, b) => rank(a) - rank(b));
}

export function regularGroups(plans: readonly RegularPlan[]) {
  const plansForSale = plans.filter(isForSale).sort(cheapestFirst);
  const groups = groupBy(plansForSale, ({ telcoName }) => telcoName).map(({ title, items }) => ({
    title,
    items: onePerAmount(items),
  }));
  return sortGroups(groups, ['SMART', 'GLOBE', 'SUN', 'DITO', 'PLDT'], 'last');
}

export const specialGroups = (plans: readonly SpecialPlan[]) =>
  groupBy(plans, ({ TELCO }) => TELCO);

export const prepaidGroups = (cards: readonly PrepaidCard[]) =>
  sortGroups(
    groupBy(cards, (card) => card['CATEGORY DESC']),
    ['GAME CARD', 'CALL CARD', 'OTHERS'],
    'first',
  );

/** An unclosed tag is removed up to the end of the text. */
export const withoutTags = (text?: string | null) => (text ?? '').replace(/<[^>]*>?/g, '');

/** A member who has bought more load than this today, in pesos, needs an OTP. */
const dailyLimitWithoutOtp = 2000;

/** An OTP is also needed if today's total is missing or unreadable. */
export function needsOtp(total: unknown): boolean {
  const hasTotal = typeof total === 'number' || (typeof total === 'string' && total.trim() !== '');
  return !(hasTotal && Number(total) <= dailyLimitWithoutOtp);
}

const doesNotMatch = (pattern: RegExp) => (text: string) => !pattern.test(text);

/** Each validator returns true for an unacceptable number. */
export const BuyloadValidators = {
  mobileVerification: doesNotMatch(/^\d{11,12}$/),
  phmobileVerification: doesNotMatch(/^\d{11}$/),
  etisalatMobileVerification: doesNotMatch(/^971([\d ]{9}|[\d ]{12})$/),
  etisalatMobileVerificationV2: doesNotMatch(/^\d*$/),
};

export const mobileField = {
  key: 'mobile',
  label: 'Mobile Number',
  icon: 'hashtag',
  keyboardType: 'number-pad',
} as const;

export const anyMobile: Rule<string>[] = [
  (text) => BuyloadValidators.mobileVerification(text) && 'Invalid Number',
];

export const philippineMobile: Rule<string>[] = [
  (text) => !text.startsWith('09') && 'Mobile number must start with 09',
  (text) => BuyloadValidators.phmobileVerification(text) && 'Mobile number length must be 11.',
];
