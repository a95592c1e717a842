import { optionsOf } from '@/components/form/option';
import { action } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { useQuery } from '@/core/requests/useRequest';

type Country = { cname?: string; iso_code?: string | null };

const { reducer, requests } = defineRequests('sendmoney', {
  FetchWesternCountry: query({
    key: 'FetchWesternCountryResponse',
    type: 'FETCH_COUNTRY_WESTERN',
    startSuffix: 'INPROGRESS',
    keepNulls: true,
    send: action<undefined, { T_DATA?: Country[] }>(
      'kzr_wenzo_service_nes/get_western_union_countries',
      { sign: 'session' },
    ),
  }),
});

export const westernCountryReducer = reducer;

/** Fetches Western Union's countries. Use `field` in a form: `{ ...field, key, label }`. */
export function useCountries() {
  const { reply, ...list } = useQuery(requests.FetchWesternCountry);
  const options = optionsOf(reply?.T_DATA, ({ cname }) => cname);
  return { ...list, field: { kind: 'choice', placeholder: 'Please select', options } as const };
}
