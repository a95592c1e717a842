import { type Amount, isAmount, isPositiveAmount } from '@/core/money';
import { jsonPost, jsonPostForData, upload } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type {
  BeneficiaryUpdateBody,
  CountryRecord,
  IdTypeRecord,
  InternationalPayoutRecord,
  IntlPayoutRates,
  PartnerRecord,
} from './records';

type Lookup = { controlnumber: string; transactionpartnercode?: string };
type IntlPayoutBody = Lookup & Record<string, unknown>;

const pathTo = (method: string) => `/cebuanainternational/${method}`;
const startSuffix = 'INPROGRESS';

const list = <Entry>(key: string, type: string, method: string) =>
  query({ key, type, startSuffix, send: jsonPostForData<undefined, Entry[]>(pathTo(method)) });

export const { reducer: internationalRequests, requests } = defineRequests('remittance', {
  SearchPartnersInternational: list<PartnerRecord>(
    'SearchPartnersInternationalResponse',
    'SEARCH_PARTNERS_INTERNATIONAL',
    'get_international_partner',
  ),
  CebuanaGetCountry: list<CountryRecord>('CebuanaGetCountryResponse', 'GET_COUNTRY', 'get_country'),
  GetIdentificationType: query({
    key: 'GetIdentificationResponse',
    type: 'GET_IDENTIFICATION_TYPE',
    startSuffix,
    send: jsonPostForData<undefined, IdTypeRecord[]>(pathTo('get_identification_type'), {
      autoFields: ['regcode', 'session'],
      // The server expects this code for all partners.
      fixedFields: { transactionpartnercode: 'PL0005' },
    }),
  }),
  FindInternationalPayout: query({
    key: 'FindInternationalPayoutResponse',
    type: 'FIND_INTERNATIONAL_PAYOUT',
    startSuffix,
    send: requireInReply(
      jsonPostForData<Lookup, InternationalPayoutRecord>(pathTo('find_international_payout'), {
        autoFields: ['regcode', 'session'],
      }),
      ({ data }) => data.ControlNumber && isPositiveAmount(data.PrincipalAmount),
    ),
  }),
  CebuanaIntlFetchRates: query({
    key: 'CebuanaIntlFetchRatesResponse',
    type: 'CEBUANA_INTL_FETCH_RATES',
    startSuffix,
    keepsNulls: true,
    send: requireInReply(
      jsonPostForData<undefined, IntlPayoutRates>(pathTo('cebuana_intl_rates'), {
        autoFields: ['regcode', 'skt'],
      }),
      ({ data }) => isAmount(data.kzrServiceCharge),
    ),
  }),
  uploadCebuanaIntl: request({
    key: 'uploadCebuanaIntlResponse',
    type: 'UPLOAD_CEBUANA_INTL',
    // The server's path really has two slashes.
    send: upload('/src//upload/cebuana_international', {
      name: 'DepositSlip.png',
      requiredInReply: ['url', 'filename'],
    }),
  }),
  CebuanaIntlPayout: payment({
    key: 'CebuanaIntlPayoutResponse',
    type: 'CEBUANA_INTL_PAYOUT',
    startSuffix,
    send: jsonPost<IntlPayoutBody, { fee?: Amount; trackingno?: string }>(
      pathTo('payout_international_remittance'),
      { autoFields: ['regcode', 'skt', 'ip'] },
    ),
  }),
  UpdateBeneficiary: request({
    key: 'UpdateBeneficiaryResponse',
    type: 'UPDATE_BENEFICIARY',
    startSuffix,
    send: jsonPost<BeneficiaryUpdateBody, unknown>(pathTo('update_beneficiary')),
  }),

  // No screen sends the requests below yet.
  CebuanaGetOccupation: list('CebuanaGetOccupationResponse', 'GET_OCCUPATION', 'get_occupation'),
  FindClient: list('FindClientResponse', 'FIND_CLIENT', 'find_client'),
  FindBeneficiary: list('FindBeneficiaryResponse', 'FIND_BENEFICIARY', 'get_beneficiary'),
  AddBeneficiary: list('AddBeneficiaryResponse', 'ADD_BENEFICIARY', 'get_beneficiary'),
});
