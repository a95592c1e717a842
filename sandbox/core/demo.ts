import { oneTimeCode } from './codes.ts';
import { liveThrough } from './history.ts';
import { addMember } from './members.ts';
import { talk } from './talk.ts';

/** Who can log in from the start. */
const maria = addMember({ username: 'maria', firstName: 'Maria', userLevel: 6 });
liveThrough(maria, 64);

const juan = addMember({
  username: 'juan',
  firstName: 'Juan',
  lastName: 'Dela Cruz',
  kyc: { status: '', level: '' },
  flags: { buy_load: true, regular_load: true, send_money: true, wenzo_to_wenzo: true },
});

talk(juan, maria, [
  { by: juan, text: 'Hi Maria! How much is my share of the dinner?', minutesAgo: 95 },
  { by: maria, text: '450 each. You can send it here.', minutesAgo: 80 },
  { by: juan, text: 'On its way once my account is verified. Salamat!', minutesAgo: 12 },
]);

export const greeting = (port: number) => `
Corvane is ready:  http://localhost:${port}

  Username               maria (verified, every service) or juan (not verified)
  Password               ${maria.password}
  Transaction password   ${maria.transpass}
  One-time code          ${oneTimeCode}
  Shop                   2,000.00 in gift checks; an order ends by POST /sandbox/shop/order
  Buy Codes              upline ${maria.regcode}; "Get Receipt" lists the codes
  Market Place           found by the search; a product is approved or denied by POST /sandbox/shop/review
  New dealer             code CV000001, tracking number OR000001 (any six digits), PIN 123456
  Domestic flights       Metro Manila to Cebu; maria has tickets to check and to rebook
  Hotels                 search "hotel"; online: Philippines, Singapore, Korea; partner "fail" refuses
  Home rentals           search "AirBNB"; homes in Tagaytay and, maria's own, Baguio; card as for Cash in
  Places on the map      Rizal Park, Ortigas, Bonifacio, Quezon … (sandbox/core/places.ts)
  Bills                  any ten digits but 0000000000; CAGELCO I wants a picture
  Portfolio              maria has a matured pay-in in each plan; more by POST /sandbox/portfolio/mature
  Cash in                card 3530111333300000, any CVV; a deposit is credited by POST /sandbox/deposits
  Send money             to account code ${juan.regcode}; Tolvo reference TV000001 (any six digits)
  Forex and funds        to account code ${juan.regcode}; every currency fund holds 10,000.00
  Load abroad            any number; for International/UAE 7 to 10 digits
  Insurance              FPG's policy 205 is paid, but answered with "Transaction Pending"
                         maria alone has both Malayan flows; CTPL takes any picture as the OR/CR
  Cebuana                sender Elena Torres (client CL1001); a send above 5,000 is held for the code
  Credit to Bank         clients Rosa and Carlos Mendoza, Lito Ramos; Bantay Trust Bank asks for an ID
  Padala, Western Union  the same clients; a Western Union send ends by POST /sandbox/western
  CorvanePay to Maya     senders Ana Reyes (with IDs) and Ben Reyes (none), to Cora Diaz; above 5,000 it is held
  Remittance payouts     any reference that begins with 1: 1235025 is 2,350.25; others are unknown
                         an international one that ends in 402 asks for the beneficiary's details
                         its Credit to Bank finds no account that begins with 0000
                         Tolvo's customer Ramon Aquino; Western Union wants that very amount, and
                         "Check Status" approves; a new ID waits for POST /sandbox/payoutIds
  Bank to bank           receivers Pedro and Perla Garcia; banks reject accounts that begin with 0000
`;
