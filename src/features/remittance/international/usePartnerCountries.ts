import { optionsOf } from '@/components/form/option';
import { useQuery } from '@/core/requests/useRequest';
import { requests } from './requests';

/** The partner's countries, and the field in which one is chosen. */
export function usePartnerCountries(required: string) {
  const countries = useQuery(requests.CebuanaGetCountry);
  const countryField = {
    key: 'country',
    kind: 'choice',
    label: 'Country',
    placeholder: 'Select Country',
    options: optionsOf(countries.reply?.data, ({ CountryName }) => CountryName),
    required,
  } as const;
  return { countries, countryField };
}
