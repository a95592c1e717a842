import type { ComponentType } from 'react';
import type { FieldList, Values } from '@/components/form/useForm';
import type { Row } from '@/components/lists/DetailRows';
import { formatMoney, isAmount, isPositiveAmount, sumAmounts } from '@/core/money';
import type { Outcome, SendInPayment } from '@/core/requests/run';
import type { AgeRange, PassengerCounts } from '../passengers';
import type { FlightScope } from '../requests';
import { dayTitle, type FarePricing, type SearchBody } from './fares';

/** A flight search, as the later screens up to the payment receive it. */
export type Trip = {
  origin: string;
  destination: string;
  date_title: string;
  /** "1" is one way, "2" is a round trip. */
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

export const returnTrip = ({ origin, destination, ...trip }: Trip): Trip => ({
  ...trip,
  origin: destination,
  destination: origin,
  date_title: dayTitle(trip.param.returndate),
});

export type PriceTotals = { barefare: number; taxfee: number; total: number };

/**
 * Baggage options from the server for the onward (`OB`) and the return trip (`RB`), as texts that
 * `passengerRecords.ts` reads.
 */
export type BaggageLists = { OB?: string[]; RB?: string[] };

/**
 * The trip with its total price and baggage options, as the passenger forms receive it. Domestic
 * and international bookings add the selected flights.
 */
export type PricedBooking = Trip & PriceTotals & BaggageLists;

export type Passenger = {
  firstname: string;
  middlename: string;
  lastname: string;
  title: string;
  selectedBaggageOnward: string;
  /** The position of the chosen baggage option, from "1"; the number 0 if none was chosen. */
  indexOnward: string | 0;
  selectedBaggageReturn: string;
  indexReturn: string | 0;
  seniorNo: string;
  /** Birth date, "DD/MM/YYYY". */
  date: string;
  /**
   * The passenger's type and number, such as "Adult #1". The server gets the first letter as the
   * type.
   */
  pass: string;
  /** Values of the `moreFields` in `BookingConfig`. */
  more: Values;
};

type Contact = Record<'mobileno' | 'emailaddress' | 'street' | 'city' | 'zipcode', string>;

export type WithPassengers<Info = PricedBooking> = Info & { passengerDetails: Passenger[] };
export type CompleteBooking<Info = PricedBooking> = WithPassengers<Info> & { OtherInfo: Contact };

export type BookingReply = { M?: string };

/** What differs between domestic and international bookings. */
export type BookingConfig<Info extends PricedBooking = PricedBooking> = {
  scope: FlightScope;
  title: string;
  routes: { landing: string; search: string; success: string };
  adultAges: AgeRange;
  /** Shows the selected flights above the payment. */
  Flights: ComponentType<Info>;
  /** Extra fields between birth date and baggage. */
  moreFields?: (allInfo: Info) => FieldList;
  /** Shows the values of `moreFields` on the first review page. */
  moreRows?: (more: Values, allInfo: Info) => Row[];
  book: (
    allInfo: CompleteBooking<Info>,
    transpass: string,
    send: SendInPayment,
  ) => Promise<Outcome<BookingReply>>;
};

export const pesos = (amount?: string | number | null) => `P ${formatMoney(amount)}`;

/** Members see taxes, system fee and markup as one fee. */
export function priceTotals(fares: readonly FarePricing[]): PriceTotals {
  const barefare = sumAmounts(...fares.map((fare) => fare.BaseFareFee));
  const taxfee = sumAmounts(
    ...fares.flatMap((fare) => [fare.SystemFee, fare.TaxFee, fare.MarkupFee]),
  );
  return { barefare, taxfee, total: sumAmounts(barefare, taxfee) };
}

/** A fare is offered only if both the list and the summary can show its price. */
export const hasPrice = (fare: FarePricing) =>
  isAmount(fare.BaseFareFee) && isPositiveAmount(fare.TotalFee) && priceTotals([fare]).total > 0;

export const contactBody = ({ mobileno, emailaddress, street, city, zipcode }: Contact) => ({
  phone: mobileno,
  street,
  city,
  zipcode,
  email: emailaddress,
});
