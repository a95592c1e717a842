import { type ComponentType, createElement } from 'react';
import { MarkupEditor } from '../MarkupEditor';
import type { Priced, Road } from './booking';
import { FlightPayment } from './FlightPayment';
import { OtherPassengerDetails, PassengerDetails } from './PassengerPages';
import {
  FinalContactDetails,
  FinalPassengerDetails,
  ReviewContactDetails,
  ReviewPassenger,
} from './ReviewPages';

/**
 * The rows that stand in both booking stacks; a feature enters them at "PassengerDetails". The road
 * holds functions, which no route parameter may, so it is bound to the screens here.
 */
export function roadRoutes<Info extends Priced>(road: Road<Info>) {
  const { title, reach } = road;
  const on = (screen: unknown) => (props: { allInfo: Info }) =>
    createElement(screen as ComponentType<{ road: Road<Info> }>, { ...props, road });
  return [
    { name: 'PassengerDetails', title, screen: on(PassengerDetails) },
    { name: 'OtherPassengerDetails', title, screen: OtherPassengerDetails },
    { name: 'ReviewPassenger', title, screen: on(ReviewPassenger) },
    { name: 'ReviewContactDetails', title, screen: ReviewContactDetails },
    { name: 'FlightPayment', title, screen: on(FlightPayment) },
    { name: 'FinalContactDetails', title, screen: FinalContactDetails },
    { name: 'FinalPassengerDetails', title, screen: FinalPassengerDetails },
    { name: 'Markup', title, screen: MarkupEditor, params: { reach, keypad: true } },
  ] as const;
}
