/*
 * Keeps the remittances of each member and the state they pass through: found, looked up, paid.
 * Handlers get one from `findUnpaid`, set `wasLookedUp` on it, and later hand the same object to
 * `payOut`. The objects are shared and changed in place, and other modules compare them by
 * identity, so a lookup must return the stored object and not a copy.
 */
import { credit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { testControl } from '../core/routes.ts';
import { day, money, oneOf, optional, text } from '../core/validators.ts';
import type { Person } from '../shared/payoutIds.ts';

/** The flag that an agent needs to pay out a service's remittances. */
const services = {
  international: undefined,
  padala: 'wenzo_padala_payout',
  iremit: 'iremit_payout',
  cebuana: 'wenzo_cebuana_send',
  tolvo: 'tolvo_cashout',
  western: 'western_union_payout',
};

export type Service = keyof typeof services;

export type PendingRemittance = {
  service: Service;
  number: string;
  /** In centavos. */
  amount: number;
  sender: Person;
  beneficiary: Person;
  wasLookedUp?: boolean;
  /**
   * Its presence marks the remittance as paid. `cash` can be lower than `amount` when a service
   * deducts a charge.
   */
  paid?: { cash: number };
};

const people: Person[] = [
  { fname: 'Lorna', mname: 'Vega', lname: 'Salazar', birthdate: '1979-08-23' },
  { fname: 'Ramon', mname: 'Tan', lname: 'Aquino', birthdate: '1968-02-14' },
  { fname: 'Divina', lname: 'Ocampo', birthdate: '1992-11-05' },
];

/**
 * Keys have the form "service/number", so two services can use the same number.
 */
const remittancesOf = perMember(() => new Map<string, PendingRemittance>());

/**
 * The last six digits after the leading "1" are the amount in centavos: "1025050" is 250.50 pesos.
 * An amount below 100 pesos becomes 1,000 pesos.
 */
function createRemittance(service: Service, number: string): PendingRemittance {
  // "1025050" loses its first character and leaves 025050, so 25050 centavos. Without any digits
  // the result is 0, which leads to the default of 1,000 pesos.
  const digits = Number(number.slice(1).replace(/\D/g, '').slice(-6));
  return {
    service,
    number,
    amount: digits >= 100_00 ? digits : 1_000_00,
    sender: people[(digits + 1) % people.length],
    beneficiary: people[digits % people.length],
  };
}

export function findRemittance(
  member: Member,
  service: Service,
  number: string,
): PendingRemittance {
  const flag = services[service];
  if (flag && !member.flags[flag]) refuse('This service is not available to your account.');
  const all = remittancesOf(member);
  const key = `${service}/${number}`;
  // A new remittance is stored at once, so that later calls see its marks. Other first characters
  // work just for numbers added by the test control.
  if (!all.has(key) && number.startsWith('1')) all.set(key, createRemittance(service, number));
  return all.get(key) ?? refuse('Reference number not found.');
}

export function findUnpaid(member: Member, service: Service, number: string): PendingRemittance {
  const remittance = findRemittance(member, service, number);
  return remittance.paid ? refuse('This remittance has already been paid out.') : remittance;
}

/** Adds the amount to the agent's wallet, because the agent has paid it to the customer in cash. */
export function payOut(member: Member, remittance: PendingRemittance, cash: number) {
  if (!remittance.wasLookedUp) refuse('Please check the reference number first.');
  // Credits first: if this throws, the remittance is not marked as paid.
  const line = credit(member, { type: `${remittance.service} payout`, amount: cash });
  remittance.paid = { cash };
  return line;
}

export default [
  /** Sends a remittance that this agent can pay out. */
  testControl(
    'remittance',
    {
      schema: {
        service: oneOf(...(Object.keys(services) as Service[])),
        number: text,
        amount: money,
        ...{ fname: text, mname: optional(text), lname: text, birthdate: day },
      },
    },
    ({ member, body: { service, number, amount, ...beneficiary } }) => {
      const sent = { service, number, amount, sender: people[0], beneficiary };
      // Replaces any remittance under the same key, including a paid one, and the new one needs a
      // fresh lookup.
      remittancesOf(member).set(`${service}/${number}`, sent);
      return {};
    },
  ),
];
