/*
 * Runs the whole path of an international flight, from search through pricing to booking, for each
 * provider, both one way and with a return. Each step feeds on the replies before it, so the order
 * of the calls matters. Altered requests are tried before the correct one at each stage, which
 * also shows that a refusal doesn't use up the search.
 */
import { describe, expect, test } from 'vitest';
import { daysFromToday } from '../core/formats.ts';
import { createTestClient } from '../shared/flights/testClient.ts';
import routes from './booking.ts';
import { providers, textsOf } from './fares.ts';

const ask = createTestClient(routes);
const party = { adult: 1, children: 0, infant: 1 };

const day = 'Fri Jan 31 2031 12:00:00 GMT+0800';
const documents = `PN:P1,PED:${day},PIC:PH,VN:V1,VED:${day},VIC:JP,`;
/**
 * The passenger fields each provider expects after the baggage. Two take none, two take the
 * documents, and 'scoot' wants the gender first.
 */
const endings = {
  via: '',
  quillon: '',
  abacus: documents,
  amadeus: documents,
  scoot: `GEN:Male,${documents}`,
};

describe.each(['', daysFromToday(9)])('with the return "%s"', (returndate) => {
  test.each(providers)('%s accepts only its own fares, and each booking once', (provider) => {
    const found = ask('search_flights_international', {
      ...party,
      origin: 'MNL',
      destination: 'NRT',
      airline: 'AL',
      leavedate: daysFromToday(3),
      returndate,
      seatclass: 'A',
      totalPassenger: 2,
      selectedCabin: 'Any',
      date_title: '01 Jan 2030',
    });
    // A result is a list of objects with one key each, merged here into one. On a one-way trip
    // `back` is undefined.
    const {
      onward,
      return: back,
      pricing,
    } = Object.assign({}, ...found.result[providers.indexOf(provider)]);
    // 'quillon' has a request id of its own in the search reply.
    const ids = { provider, requestid: provider === 'quillon' ? found.quillon_RQID : found.RQID };
    const texts = textsOf({ onward, back, pricing });
    const price = (changes: object) =>
      ask('intlpricing_rates_request', { ...party, ...ids, ...texts, flighttype: '1', ...changes })
        .M;
    expect(price({ onward: `${texts.onward}|^@^|X` })).toBe('Invalid itinerary.');
    expect(price({ onwardPricing: `${texts.onwardPricing},MarkupFee:250` })).toBe(
      'Invalid pricing.',
    );
    expect(price({})).toBe('Success');

    const name = 'FN:Ben,LN:Reyes,DOB:05/03/1990,S:';
    const { identifier = '', PHtravelTax = '', commission = '' } = pricing;
    // The passengers are written with commas for legibility, then each comma becomes the separator
    // '|^@^|'. The `RB` of the adult is 1 with a return and empty without one.
    const book = (end: string, changes = {}) =>
      ask('international_booking_request', {
        ...ids,
        passenger:
          `T:A,TL:1,${name},OB:2,RB:${returndate && 1}${end}|*|T:I,TL:4,${name},OB:0,RB:${end}`.replaceAll(
            ',',
            '|^@^|',
          ),
        phone: '9171234567',
        email: 'ben@example.com',
        street: 'Mabini',
        city: 'Manila',
        zipcode: '1000',
        identifier,
        PHtravelTax,
        commission,
        cookie: found.scoot_cookie,
        visaStatus: found.visaStatus,
        transpass: 'Secret#1',
        ...changes,
      }).M;
    // Comparing values, not names, matters here: 'via' and 'quillon' share the empty ending, so
    // neither may expect it to fail. The last case adds a stray separator.
    const ownEnding = endings[provider];
    for (const end of [
      ...Object.values(endings).filter((each) => each !== ownEnding),
      `,${ownEnding}`,
    ])
      expect(book(end)).toBe('Invalid passenger details.');
    expect(book(ownEnding, { cookie: '' })).toBe('Invalid cookie.');
    expect(book(ownEnding)).toMatch('Your flight is booked.');
    // The same request fails the second time because a booking clears the priced fare.
    expect(book(ownEnding)).toBe('This flight was not priced.');
  });
});
