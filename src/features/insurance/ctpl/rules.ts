import { isAmount, sumAmounts } from '@/core/money';
import { placeNames } from '@/shared/places/placeFields';
import type { CtplSignup } from './fields';
import type { Premium } from './senders';

export const regionalFee = 60;

export const regionsWithFee = new Map([
  ['01', 'Region 1'],
  ['03', 'Region 3'],
  ['04', 'Region 4-A'],
  ['05', 'Region 5'],
  ['06', 'Region 6'],
  ['07', 'Region 7'],
  ['13', 'National Capital Region (NCR)'],
]);

export const totalOf = ({ premium, region }: Partial<CtplSignup>) =>
  sumAmounts(premium?.totalamount, region && regionsWithFee.has(region.id) ? regionalFee : 0);

export function chargeOf({ doc_stamps, lto, tax, vat }: Premium) {
  const parts = [doc_stamps, lto, tax, vat];
  return parts.every(isAmount) ? sumAmounts(...parts) : 0;
}

/** The purchase contains no total: the server computes it from `premium_type` and `region`. */
export const purchaseOf = (form: CtplSignup) => ({
  premium_type: form.premium.id,
  insuredname: [form.firstname, form.middlename, form.lastname, form.suffix].join(' '),
  tin: form.tin,
  idtype: form.idtype,
  idno: form.idno,
  region: form.region.name,
  // The server expects this misspelling of the country.
  address: [form.street, ...placeNames(form), `Phillipines ${form.postalCode}`].join(', '),
  email: form.email,
  contact: `0${form.mobileNumber}`,
  year: Number(form.manufacturedYear),
  make: form.make,
  model: form.model,
  transmission: form.transmission === 'Automatic' ? 'AT' : 'MT',
  plateno: form.plateNo,
  mvfileno: form.mvFileNo,
  engineno: form.engineNo,
  chassisno: form.chasisNo,
  color: form.color,
  orcrlink: form.orcr.uri,
  date_of_birth: form.bdate,
});
