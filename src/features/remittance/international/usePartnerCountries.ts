import { optionsOf } from '@/components/form/option';
import { useQuery } from '@/core/requests/useRequest';
import { requests } from './requests';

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
