import { Button, buttons } from '@/components/basics/Button';
import { optionsOf } from '@/components/form/option';
import { useReply } from '@/core/requests/useRequest';
import { requests } from './requests';

/** The partner's countries, and the field in which one is chosen. */
export function useCountries(required: string) {
  const countries = useReply(requests.CebuanaGetCountry);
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

/** Stands only while a form lacks one of its lists. */
export function Refresh({ lists }: { lists: { error?: unknown; ask: () => void }[] }) {
  const failed = lists.filter(({ error }) => error);
  const askAgain = () => {
    for (const { ask } of failed) ask();
  };
  return failed.length > 0 ? (
    <Button {...buttons.light} label="Refresh" height={44} onPress={askAgain} />
  ) : null;
}
