import { expect, test } from 'vitest';
import { lastFields, passengerOf } from '@/shared/flights/booking/passengerRecords';
import { passengerSlots } from '@/shared/flights/passengers';
import type { DomesticFare, DomesticInfo, SelectedFares } from './records';
import {
  actionOf,
  checkFlightDate,
  durationOf,
  hasDeparted,
  passengerText,
  pricingBody,
  rebookingSearch,
  returnFaresAfter,
} from './rules';

const packed = (text: string) => text.replaceAll(',', '|^@^|').replaceAll(' + ', '|*|');

const fare = (provider: string, times = {}): DomesticFare => ({
  Flights: [
    {
      CarrierID: '5J',
      FlightNumber: '560',
      Source: 'MNL',
      Destination: 'CEB',
      DepartureTimeStamp: '2024-03-05T0730',
      ArrivalTimeStamp: '2024-03-05T0900',
      Class: 'Y',
      FareBasis: 'YLOW',
      ResBookDesigCode: 'T',
      MarketingAirline: 'PR',
      OperatingAirline: '2P',
      Identifier: 'q1',
      ...times,
    },
    { CarrierID: 'never sent' },
  ],
  Pricing: {
    provider,
    currency: 'PHP',
    BaseFareFee: 750,
    TaxFee: '150.00',
    SystemFee: 50,
    MarkupFee: 10,
    TotalFee: 950,
  },
});

const eight = packed('5J,560,MNL,CEB,2024-03-05T0730,2024-03-05T0900,Y,YLOW');
const eleven = eight + packed(',T,PR,2P');
const none = undefined;

test.each([
  ['via', none, 'merged_ticketing_service', 'R', eight, none, '', none],
  ['abacus', none, 'abacus_ticketing_service', 'R', eleven, '', '', none],
  ['quillon', none, 'kzr_quillon_service', 'Q', eight, 'q1', '', none],
  ['via', 'abacus', 'merged_ticketing_service', 'R', eight, none, eleven, ''],
  ['abacus', 'quillon', 'abacus_ticketing_service', 'R', eleven, '', eight, 'q1'],
  ['quillon', 'via', 'kzr_quillon_service', 'Q', eight, 'q1', eight, none],
])('prices %s with %s', (there, back, service, requestid, onward, onwardId, home, homeId) => {
  const param = { adult: 2, children: 1, infant: 0, senior: 0 };
  const chosen = { selected: fare(there), selectedReturn: back && fare(back), param };
  const pricing = 'currency:PHP,BaseFareFee:750,TaxFee:150.00,SystemFee:50,TotalFee:950';
  expect(pricingBody({ ...chosen, RQID: 'R', quillon_RQID: 'Q' } as SelectedFares)).toEqual({
    ...param,
    actionId: `${service}/pricing_rates_request`,
    requestid,
    provider: there,
    flighttype: '2',
    onward,
    onwardPricing: pricing,
    onward_flightid: onwardId,
    return: home,
    returnPricing: back ? pricing : '',
    return_flightid: homeId,
  });
});

const juan = { firstName: 'JUAN', middleName: 'R', lastName: 'DELA CRUZ', dob: '1990-03-05' };
const name = 'FN:JUAN,LN:DELA CRUZ,DOB:05/03/1990';

test.each([
  [
    { adult: 1, children: 1, infant: 1 },
    [
      { title: 'Mr', bagOnward: { id: '2' }, bagReturn: { id: '1' } },
      { title: 'Mstr', bagOnward: { id: '1' }, bagReturn: { id: '3' } },
      { title: 'Miss' },
    ],
    `T:A,TL:1,${name},S:,OB:2,RB:1,N:1 + T:C,TL:4,${name},S:,OB:1,RB:3,N:1 + T:I,TL:3,${name},S:,OB:0,RB:0,N:1`,
  ],
  [
    { adult: 1, children: 0, infant: 0, senior: true },
    [{ title: 'Ms', seniorNo: '12-A', bagOnward: { id: '1' } }],
    `T:S,TL:2,${name},S:12-A,OB:1,RB:0,N:1`,
  ],
])('writes the passengers of %o', (party, entered, text) => {
  const people = passengerSlots(party).map((slot, at) =>
    passengerOf(slot, { ...juan, ...entered[at] }),
  );
  expect(passengerText(people)).toBe(packed(text));
});

test('baggage without a price is not offered, and the other ids stay the same', () => {
  const OB = ['Select', 'None', '15;350.50', '20;', '25', '30;N/A', '32;900'];
  expect(lastFields('A', { OB } as DomesticInfo)[0].options).toEqual([
    { id: '1', name: 'None' },
    { id: '2', name: '15kg = P350.50' },
    { id: '6', name: '32kg = P900' },
  ]);
});

test.each([
  ['0800', '1000', '2h00m'],
  ['1000', '1105', '1h5m'],
  ['2330', ' 0045 ', '1h15m'],
  ['0700', '0700', '0h00m'],
  ['0700', 'soon', ''],
])('%s to %s takes %s', (from, to, duration) => {
  expect(durationOf(`2024-03-05T${from}`, `2024-03-09T${to}`)).toBe(duration);
});

test.each([
  ['2024-03-06T0500', 1],
  ['2024-03-06T0459', 0],
  ['2024-03-05T2359', 0],
  ['2024-03-07T0100', 1],
])('after a landing at 23:00, a return at %s leaves %i flights', (DepartureTimeStamp, count) => {
  const onward = fare('via', { ArrivalTimeStamp: '2024-03-05T2300' });
  expect(returnFaresAfter(onward, [fare('via', { DepartureTimeStamp })])).toHaveLength(count);
});

test.each([
  [eight, '2024-03-04T23:29Z', false, "Can't rebook this flight"],
  [eight, '2024-03-04T23:30Z', false, none],
  [eight, '2024-03-04T23:31Z', true, none],
  ['unreadable', '2024-03-04T23:31Z', false, none],
])('reads a departure in Philippine time, case %#', (segment, now, isGone, refusal) => {
  expect(hasDeparted(segment, Date.parse(now))).toBe(isGone);
  expect(checkFlightDate(segment, Date.parse(now))).toBe(refusal);
});

test.each([
  [{ BS: 'To Deliver' }, 'Booking Receipt'],
  [{ BS: 'To Deliver', oldTotalFee: 1, rebookingTrial: null }, 'Booking Receipt'],
  [{ BS: 'Cancelled' }, 'Check Status'],
  [{ BS: 'Cancelled', oldTotalFee: null, rebookingTrial: '2' }, 'Rebook'],
  [{ BS: 'Cancelled', oldTotalFee: 1, rebookingTrial: '0' }, 'Search New Flight'],
  [{ BS: 'REBOOK', oldTotalFee: 1, rebookingTrial: '1' }, 'Check Status'],
])('%o offers "%s"', (ticket, action) => {
  expect(actionOf({ tn: '1', ...ticket })).toBe(action);
});

test.each([
  ['T:A,S: + T:A,S: + T:I,S:', { adult: 2, children: 0, infant: 1, senior: 0 }],
  ['T:S,S:1 + T:S,S:2', { adult: 2, senior: 1 }],
  ['T:A,S:1 + T:A,S:', { adult: 2, senior: 2 }],
])('searches again for %s', (passenger, party) => {
  const wanted = rebookingSearch({ tn: '1', onward: eight, passenger: packed(passenger) });
  expect(wanted).toMatchObject({ ...party, leavedate: '2024-03-05', returndate: '' });
});
