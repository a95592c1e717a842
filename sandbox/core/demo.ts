import { addMember } from './members.ts';
import { testOtp } from './otp.ts';
import { seedChat } from './seedChat.ts';
import { seedHistory } from './seedHistory.ts';

const maria = addMember({ username: 'maria', firstName: 'Maria', userLevel: 6 });
seedHistory(maria, 64);

const juan = addMember({
  username: 'juan',
  firstName: 'Juan',
  lastName: 'Dela Cruz',
  kyc: { status: '', level: '' },
  flags: { buy_load: true, regular_load: true, send_money: true, wenzo_to_wenzo: true },
});

seedChat(juan, maria, [
  { by: juan, text: 'Hi Maria! How much is my share of the dinner?', minutesAgo: 95 },
  { by: maria, text: '450 each. You can send it here.', minutesAgo: 80 },
  { by: juan, text: 'On its way once my account is verified. Salamat!', minutesAgo: 12 },
]);

/**
 * What `npm start` prints. The services are in the order of the home screen. Keep lines below 100
 * characters.
 */
export function greeting(port: number) {
  const curl = (control: string, fields = '', { regcode } = maria) =>
    `curl localhost:${port}/sandbox/${control} -d "regcode=${regcode}${fields && `&${fields}`}"`;

  return `
What to enter for each service. For everything else, any name, number or picture will do.

CORVANEPAY
  Cash In           card 3530111333300000, any CVV, a later expiry; "Pay" on the page that opens
  Send Money        to CorvanePay, by forex or from a fund: account code ${juan.regcode}
    to Maya         from Ana Reyes (Ben Reyes has no ID) to Cora Diaz; a number of 11 to 16 digits
    Padala          search Rosa Mendoza, Carlos Mendoza or Lito Ramos
    Western Union   the same three
    Credit to Bank  the same three; Bantay Trust Bank needs an ID
    Cebuana         sender Elena Torres (client CL1001); "Search Beneficiary" lists hers
    Cash Out        receivers Pedro and Perla Garcia; account numbers that begin with 0000
                    are rejected
    Tolvo Cash-In   reference TV000001 (any six digits)
  Buy Load          any mobile number; for International/UAE and /SGD 7 to 10 digits, no 0 first
  Bills             any ten digits but 0000000000
  Remittance        any reference that begins with 1, once: 1235025 pays out 2,350.25
                    a payout goes into the wallet, so 1999999 fills one that runs low
    IRemit          any birthdate, then "Refresh ID List"
    Western Union   Rosa and Carlos Mendoza, with the reference's exact amount;
                    "Check Status" approves the request
    Tolvo Cash-Out  customer Ramon Aquino
    Credit to Bank  any account number that does not begin with 0000
    International   a control number that ends in 402 asks for the beneficiary's details
  Portfolio         each plan has a matured pay-in; for Ravenholt's minimum of 50,000, cash in first
  Insurance         FPG's policy 205 is paid, but the reply is "Transaction Pending"

VELMORA
  Network           a vacant place in Genealogy adds a member, with the codes of Add Account below
  Members           a chat with juan; to answer, log in as juan in a private window
  Flights           from Manila to Cebu or Singapore
  Domestic          Metro Manila to Cebu; under "Issue Ticket", one ticket can be rebooked
  Hotel             the tile only shows contacts; to book, search "hotel"
    Hotels online   "Nationality" is the hotel's country: Philippines, Singapore or Korea
    Partner hotels  any hotel except "fail" and "natr"
  Home rentals      search "AirBNB"; homes are in Tagaytay, and maria's own in Baguio;
                    pay with the card of Cash In
    Owner           only a member without a home can add one: use Add Account, and verify
                    the new account as below

MARKETPLACE
  Corvane Shop      maria has gift checks for 2,000.00; to sell, search "Market Place"
  Buy Codes         upline ${maria.regcode}; "Get Receipt" lists the codes

TOLVO
  Courier           places: Rizal Park, Ortigas, Bonifacio, Quezon; the tracking page has a button
                    for the next status
  Pabili            search "Rider Services"; the same places

IN THE MENU
  Add Account       code CV000001, tracking number OR000001 (the same six digits), PIN 123456;
                    referral and sponsor ${maria.regcode}, placed in a vacant place of Network's Genealogy

THE BACK OFFICE decides when you run one of these in a second terminal:
  Deposit slip      ${curl('deposits', 'status=APPROVED')}
  Western Union     ${curl('western', 'status=DONE')}
  A customer's ID   ${curl('approveIds')}
  Pay-ins mature    ${curl('portfolio/mature')}
  Shop order        ${curl('shop/order', 'remarks=CLAIMED')}
  Seller's product  ${curl('shop/review', 'remarks=APPROVED')}
  Verify juan       ${curl('kyc', 'status=APPROVED', juan)}

Corvane is ready:   http://localhost:${port}
  Log in as         maria (${maria.regcode}, every service) or juan (${juan.regcode}, not verified)
  Password          ${maria.password}
  To pay            transaction password ${maria.transpass}, OTP ${testOtp}
  What to enter for each service is listed above. The sandbox forgets everything when it stops.
`;
}
