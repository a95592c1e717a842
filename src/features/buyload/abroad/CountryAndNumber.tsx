import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Button } from '@/components/basics/Button';
import { OptionSheet } from '@/components/form/ChoiceField';
import { Form } from '@/components/form/Form';
import { DiallingCode } from '@/components/form/PhoneField';
import { useForm, validEmail } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { requests } from './requests';
import { countriesOf, type DialledCountry, needsEmail } from './rules';

/** `flag` is the two-letter country code, `provider` the dialling code without the plus. */
export type NumberInfo = Record<'flag' | 'provider' | 'countryName' | 'number', string>;

const philippines: DialledCountry = { name: 'Philippines', code: 'PH', prefix: '+63' };

export function CountryAndNumber({ aggregator }: { aggregator: 'Ding' | 'Npn' }) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const isDing = aggregator === 'Ding';
  const { reply, error, refetch } = useQuery(requests.DingFetchCountries, { silent: true });
  const [country, setCountry] = useState(philippines);
  const [open, setOpen] = useState(false);

  function openCountries() {
    setOpen(true);
    if (error) refetch();
  }

  const { code, prefix, name } = country;
  const form = useForm([
    {
      key: 'number',
      label: 'Mobile Number',
      keyboardType: 'number-pad',
      maxLength: 10,
      before: <DiallingCode country={code} prefix={prefix} open={open} onPress={openCountries} />,
    },
    {
      key: 'email',
      label: 'Email Address',
      kind: 'email',
      rules: [validEmail],
      when: () => isDing && needsEmail(name),
    },
  ]);

  const isFocused = useIsFocused();
  const startAgain = useEffectEvent(() => {
    form.reset();
    setCountry(philippines);
  });
  useEffect(() => {
    if (isDing && isFocused) startAgain();
  }, [isDing, isFocused]);

  const next = () =>
    form.submit(({ number }) => {
      const numberinfo = { flag: code, provider: prefix.slice(1), countryName: name, number };
      // Pass on the e-mail address even if a later change of country has hidden its field.
      if (isDing) navigate('Provider', { ...numberinfo, email: form.values.email });
      else navigate('NpnLoadCategory', { numberinfo });
    });

  return (
    <ScreenLayout title="International Loading" footer={<Button label="Next" onPress={next} />}>
      <Form form={form} onSubmit={next} />
      <OptionSheet
        visible={open}
        label="Mobile Number"
        options={countriesOf(recordsIn(reply?.D?.Items))}
        value={country}
        hasFlag
        onSelected={(chosen) => setCountry(chosen as DialledCountry)}
        onClose={() => setOpen(false)}
      />
    </ScreenLayout>
  );
}
