import { type ComponentType, createElement } from 'react';
import { MarkupEditor } from '../MarkupEditor';
import type { BookingConfig, PricedBooking } from './booking';
import { FlightPayment } from './FlightPayment';
import { OtherPassengerDetails, PassengerDetails } from './PassengerPages';
import {
  FinalContactDetails,
  FinalPassengerDetails,
  ReviewContactDetails,
  ReviewPassenger,
} from './ReviewPages';

/**
 * The screens that domestic and international bookings share; the first is "PassengerDetails".
 * `config` is bound to the screens here, because route parameters can't contain functions.
 */
export function bookingRoutes<Info extends PricedBooking>(config: BookingConfig<Info>) {
  const { title, scope } = config;
  const withConfig = (screen: unknown) => (props: { allInfo: Info }) =>
    createElement(screen as ComponentType<{ config: BookingConfig<Info> }>, { ...props, config });
  return [
    { name: 'PassengerDetails', title, screen: withConfig(PassengerDetails) },
    { name: 'OtherPassengerDetails', title, screen: OtherPassengerDetails },
    { name: 'ReviewPassenger', title, screen: withConfig(ReviewPassenger) },
    { name: 'ReviewContactDetails', title, screen: ReviewContactDetails },
    { name: 'FlightPayment', title, screen: withConfig(FlightPayment) },
    { name: 'FinalContactDetails', title, screen: FinalContactDetails },
    { name: 'FinalPassengerDetails', title, screen: FinalPassengerDetails },
    { name: 'Markup', title, screen: MarkupEditor, params: { scope, keypad: true } },
  ] as const;
}
