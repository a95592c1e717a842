/*
 * Simulates the sale of vehicle insurance: it lists vehicle types and models, quotes a premium and
 * takes the payment. The premiums are calculated once, when the module loads, and both the quote
 * and the payment read that table. The `id` in a quote comes back as `premium_type`, so the
 * payment finds its price here and not in the request. All sums are in centavos until they are
 * formatted for a reply.
 */
import { regions } from '../../src/shared/places/regions.ts';
import { formatPesos } from '../core/formats.ts';
import { debit } from '../core/ledger.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  day,
  email,
  ipAddress,
  matching,
  number,
  oneOf,
  text,
  transpass,
} from '../core/validators.ts';
import { wasUploaded } from '../shared/files.ts';
import { idTypes } from '../shared/payoutIds.ts';

const service = '/insurance/ctpl';

/** `basic` is the premium of one year in centavos, without fees. */
const vehicles = [
  { vehicle_type: 'PC', descriptions: 'Private Car', basic: 48_000 },
  { vehicle_type: 'MC', descriptions: 'Motorcycle / Tricycle', basic: 20_000 },
  { vehicle_type: 'LT', descriptions: 'Light or Medium Truck', basic: 56_000 },
];

/**
 * Each vehicle gets one entry for one year and one for three. A 'PC' for one year has the parts
 * 48,000 + 6,000 + 5,760 + 240 + 5,040, which make 65,040. `lto` doesn't grow with the years. The
 * ids are 1 and 3 for 'PC', 11 and 13 for 'MC', 21 and 23 for 'LT', so reordering `vehicles`
 * changes them.
 */
const premiums = vehicles.flatMap(({ vehicle_type, basic: yearly }, index) =>
  [1, 3].map((coverage) => {
    const basic = yearly * coverage;
    const parts = {
      basic,
      doc_stamps: basic / 8,
      vat: (basic * 12) / 100,
      tax: basic / 200,
      lto: 5040,
    };
    const totalamount = Object.values(parts).reduce((sum, part) => sum + part);
    return {
      id: index * 10 + coverage,
      vehicle_type,
      coverage,
      amounts: { ...parts, totalamount },
    };
  }),
);

/**
 * Finds the region's id by its exact name and tests that id: 01, 03 to 07 and 13 cost 6000
 * centavos, others such as 02 or 08 nothing. An unknown name is refused.
 */
const feeOf = (region: string) =>
  /^(0[134567]|13)$/.test(
    regions.find(({ name }) => name === region)?.id ?? refuse('Region not found.'),
  )
    ? 6000
    : 0;

const code = matching(/^[\dA-Za-zñÑ]+$/, 'must be letters and digits');
const primaryIds = idTypes.filter(({ idtype }) => idtype === 'PRIMARY');

export default [
  jsonPost(`${service}/fetch_vehicle_type`, {}, () =>
    vehicles.map(({ basic: _, ...type }) => type),
  ),

  jsonPost(`${service}/fetch_vehicle_brand_model`, {}, () => [
    { brand: 'Tamaro', model: 'Vento' },
    { brand: 'Hondo', model: 'Clik' },
  ]),

  jsonPost(
    `${service}/fetch_total_premium`,
    { schema: { vehicle_type: text, coverage: oneOf(1, 3) } },
    ({ body }) => {
      const { id, amounts } =
        premiums.find(
          ({ vehicle_type, coverage }) =>
            vehicle_type === body.vehicle_type && coverage === body.coverage,
        ) ?? refuse('Vehicle type not found.');
      // Every part of the premium is formatted along with the total, while `id` stays a number for
      // the later payment.
      const formatted = Object.entries(amounts).map(([name, sum]) => [name, formatPesos(sum)]);
      return { id, ...Object.fromEntries(formatted) };
    },
  ),

  jsonPost(
    `${service}/proceed_transaction`,
    {
      schema: {
        regcode: text,
        skt: text,
        premium_type: number,
        insuredname: text,
        tin: code,
        idtype: oneOf(...primaryIds.map(({ description }) => description)),
        idno: code,
        region: text,
        address: matching(/^(.+, ){5}Phillipines \d+$/, 'must be a complete address'),
        email,
        contact: matching(/^0\d{10}$/, 'must be 0 and ten digits'),
        year: number,
        make: code,
        model: code,
        transmission: oneOf('AT', 'MT'),
        plateno: code,
        mvfileno: code,
        engineno: code,
        chassisno: code,
        color: text,
        transpass,
        orcrlink: text,
        orcr: matching(/^\/v1-sftp\/ctpl\//, 'must be an uploaded picture'),
        date_of_birth: day,
        ip: ipAddress,
      },
    },
    ({ member, body }) => {
      // The schema already requires the '/v1-sftp/ctpl/' prefix, so the replacement applies:
      // '/v1-sftp/ctpl/a.png' is looked up as '/src/files/ctpl/a.png'.
      if (!wasUploaded(body.orcr.replace('/v1-sftp/', '/src/files/')))
        refuse('Please upload the OR/CR first.');
      const { amounts } =
        premiums.find(({ id }) => id === body.premium_type) ?? refuse('Premium not found.');
      // `feeOf` runs while the arguments are built, so an unknown region is refused before any
      // money is taken.
      const { trackingNumber } = debit(member, {
        type: 'insurance',
        amount: amounts.totalamount,
        charge: feeOf(body.region),
      });
      return rawReply({
        code: 200,
        message: 'Transaction Successful!',
        data: { '@trackno': trackingNumber },
      });
    },
  ),
];
