import type { ComponentType } from 'react';
import type { FieldList, Values } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import { formatMoney, isAmount, isPositiveAmount, sumAmounts } from '@/core/money';
import type { Outcome, SendInPayment } from '@/core/requests/run';
import type { AgeRange, PassengerCounts } from '../passengers';
import type { FlightScope } from '../requests';
import { dayTitle, type FarePricing, type SearchBody } from './fares';

/** What a search was, as every screen after it knows it. */
export type Trip = {
  origin: string;
  destination: string;
  date_title: string;
  /** One way, or there and back. */
  flight_type: '1' | '2';
  param: PassengerCounts & {
    senior?: number;
    totalPassenger: number;
    selectedCabin: string;
    returndate: string;
  };
};

export const tripOf = (param: SearchBody): Trip => ({
  origin: param.origin,
  destination: param.destination,
  date_title: param.date_title,
  flight_type: param.returndate ? '2' : '1',
  param,
});

/** The same trip from its other end. */
export const returnTrip = ({ origin, destination, ...trip }: Trip): Trip => ({
  ...trip,
  origin: destination,
  destination: origin,
  date_title: dayTitle(trip.param.returndate),
});

export type PriceTotals = { barefare: number; taxfee: number; total: number };

/** As the pricing gave them: something that is never offered, the free one, then "kilograms;price". */
export type BaggageLists = { OB?: string[]; RB?: string[] };

/** `allInfo` as the passenger forms get it; a feature adds what its card and its booking need. */
export type PricedBooking = Trip & PriceTotals & BaggageLists;

export type Passenger = {
  firstname: string;
  middlename: string;
  lastname: string;
  title: string;
  selectedBaggageOnward: string;
  /** The option's place from 1, as a text; the number 0 without a choice. */
  indexOnward: string | 0;
  selectedBaggageReturn: string;
  indexReturn: string | 0;
  seniorNo: string;
  /** Of birth, "DD/MM/YYYY". */
  date: string;
  /** "Adult #1"; its first letter is the passenger's type. */
  pass: string;
  /** What was entered in the road's `moreFields`. */
  more: Values;
};

type Contact = Record<'mobileno' | 'emailaddress' | 'street' | 'city' | 'zipcode', string>;

export type WithPassengers<Info = PricedBooking> = Info & { passengerDetails: Passenger[] };
export type CompleteBooking<Info = PricedBooking> = WithPassengers<Info> & { OtherInfo: Contact };

export type BookingReply = { M?: string };

/** All in which one feature's way from the passenger forms to the receipt differs from another's. */
export type BookingConfig<Info extends PricedBooking = PricedBooking> = {
  scope: FlightScope;
  title: string;
  routes: { landing: string; search: string; success: string };
  adultAges: AgeRange;
  /** The chosen flights, above the payment. */
  Flights: ComponentType<Info>;
  /** Asked between birth date and baggage. */
  moreFields?: (allInfo: Info) => FieldList;
  /** How the first review shows them. */
  moreRows?: (more: Values, allInfo: Info) => Row[];
  book: (
    allInfo: CompleteBooking<Info>,
    transpass: string,
    send: SendInPayment,
  ) => Promise<Outcome<BookingReply>>;
};

export const pesos = (amount?: string | number | null) => `P ${formatMoney(amount)}`;

/** Taxes, system fee and markup reach the member as one fee. */
export function priceTotals(fares: readonly FarePricing[]): PriceTotals {
  const barefare = sumAmounts(...fares.map((fare) => fare.BaseFareFee));
  const taxfee = sumAmounts(
    ...fares.flatMap((fare) => [fare.SystemFee, fare.TaxFee, fare.MarkupFee]),
  );
  return { barefare, taxfee, total: sumAmounts(barefare, taxfee) };
}

/** What has no readable sum, in the list as in the summary, is not offered. */
export const hasPrice = (fare: FarePricing) =>
  isAmount(fare.BaseFareFee) && isPositiveAmount(fare.TotalFee) && priceTotals([fare]).total > 0;

export const contactBody = ({ mobileno, emailaddress, street, city, zipcode }: Contact) => ({
  phone: mobileno,
  street,
  city,
  zipcode,
  email: emailaddress,
});
