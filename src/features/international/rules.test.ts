import { expect, test } from 'vitest';
import { tripOf } from '@/shared/flights/booking/booking';
import { searchBody } from '@/shared/flights/booking/fares';
import { passengerOf } from '@/shared/flights/booking/passengerRecords';
import {
  durationOf,
  journeysIn,
  lastPassengerOf,
  latestFirst,
  passengerText,
  pricingBody,
} from './rules';

const packed = (text: string) => text.replaceAll(',', '|^@^|').replaceAll(';', '|*|');

const flight = {
  FreeBaggage: '7KG',
  D_Terminal: '1',
  S_Terminal: '3',
  OperatingAirline: '2P',
  MarketingAirline: 'PR',
  ResBookDesigCode: 'T',
  FareBasis: 'YLOW',
  Class: 'Y',
  ArrivalTimeStamp: 'a',
  DepartureTimeStamp: 'd',
  Destination: 'HKG',
  Source: 'MNL',
  FlightNumber: '300',
  CarrierID: 'PR',
  Carrier: 'Philippine Airlines',
};
const fees = {
  currency: 'PHP',
  BaseFareFee: 500,
  TaxFee: '120.50',
  SystemFee: 80,
  MarkupFee: 50,
  TotalFee: 750.5,
};
const journey = (provider: string) => ({
  onward: [flight, flight],
  back: [flight],
  pricing: { ...fees, provider, validatingAirlineCode: 'PR' },
});
const asked = {
  origin: 'MNL',
  destination: 'HKG',
  airline: 'AL',
  leavedate: '2030-01-01',
  returndate: '',
  selectedCabin: 'Any',
};
const searched = {
  ...tripOf(searchBody({ ...asked, adult: 1, children: 0, infant: 0 })),
  RQID: 'r',
  quillon_RQID: 'q',
};

test.each([
  ['via', 'r', '', ''],
  ['quillon', 'q', '', ''],
  ['abacus', 'r', ',T,PR,2P', ',validatingAirline:PR'],
  ['scoot', 'r', ',T,PR,2P,3,1', ''],
  ['amadeus', 'r', ',T,PR,2P,3,1,7KG', ',validatingAirline:PR'],
])('the pricing for %s', (provider, requestid, more, end) => {
  const one = `PR,300,MNL,HKG,d,a,Y,YLOW${more}`;
  expect(pricingBody(searched, journey(provider))).toMatchObject({
    requestid,
    onward: packed(`${one};${one}`),
    return: packed(one),
    onwardPricing: `currency:PHP,BaseFareFee:500,TaxFee:120.50,SystemFee:80,TotalFee:750.5${end}`,
    flighttype: '1',
  });
});

test('an unknown provider gets no itinerary', () => {
  expect(pricingBody(searched, journey('other'))).toMatchObject({ onward: '', return: '' });
});

const entered = {
  firstName: 'Ana',
  middleName: 'Luna',
  lastName: 'Reyes',
  dob: '1990-03-05',
  gender: 'Female',
  passportNo: 'P1',
  passportExp: '2031-01-31',
  countryPassport: { id: 'PH' },
  visaNo: 'V1',
  visaExp: '2030-06-01',
  countryVisa: { id: 'JP' },
};
const passengerDetails = [
  passengerOf(
    { type: 'A', number: 1, heading: 'Adult Passenger #1' },
    { ...entered, title: 'Ms', bagOnward: { id: '2' }, bagReturn: { id: '3' } },
  ),
  passengerOf(
    { type: 'I', number: 1, heading: 'Infant Passenger #1' },
    { ...entered, title: 'Miss' },
  ),
];
const papers =
  'PN:P1,PED:Fri Jan 31 2031 12:00:00 GMT+0800,PIC:PH,VN:V1,VED:Sat Jun 01 2030 12:00:00 GMT+0800,VIC:JP,';

test.each([
  ['via', ''],
  ['quillon', ''],
  ['abacus', papers],
  ['amadeus', papers],
  ['scoot', `GEN:Female,${papers}`],
])('the passengers for %s', (provider, end) => {
  const name = 'FN:Ana,LN:Reyes,DOB:05/03/1990,S:';
  expect(passengerText({ passengerDetails, selectedData: journey(provider) })).toBe(
    packed(`T:A,TL:2,${name},OB:2,RB:3${end};T:I,TL:3,${name},OB:0,RB:${end}`),
  );
});

test.each([
  ['2030-01-01T0800', '2030-01-01T1000', '2h0m'],
  ['2030-01-01T1000', '2030-01-01T1105', '1h5m'],
  ['2030-01-31T2330', '2030-02-02T0515', '29h45m'],
  ['2030-01-01T2330', '2030-01-01T1900', ''],
  ['soon', '2030-01-01T1000', ''],
])('from %s to %s is "%s"', (DepartureTimeStamp, ArrivalTimeStamp, text) => {
  expect(
    durationOf([
      { ...flight, DepartureTimeStamp },
      { ...flight, ArrivalTimeStamp },
    ]),
  ).toBe(text);
});

test('an itinerary ends with its pricing, and one without pricing is left out', () => {
  const { onward, back, pricing } = journey('via');
  const result = [
    [{ onward }, { pricing }],
    [{ onward }, { return: back }, { pricing }],
  ];
  expect(journeysIn(result, '1')).toEqual([{ onward, pricing }]);
  expect(journeysIn(result, '2')).toEqual([{ onward, back, pricing }]);
});

test('tickets are sorted latest first, and name their last passenger', () => {
  const tickets = ['02-01', '03-01', '02-01', '01-15'].map((day, index) => ({
    tn: String(index),
    onward: packed(`PR,300,MNL,HKG,2030-${day}T0800;PR,301,HKG,NRT,2031-01-0${index + 1}T0800`),
  }));
  expect(latestFirst([{ tn: 'none' }, ...tickets]).map(({ tn }) => tn)).toEqual([
    '1',
    '2',
    '0',
    '3',
    'none',
  ]);
  expect(lastPassengerOf({ tn: '', passenger: packed('FN:Ana,LN:Reyes,;FN:Leo,LN:Cruz,') })).toBe(
    'Leo Cruz',
  );
});
