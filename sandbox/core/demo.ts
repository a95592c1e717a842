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
 * What to enter for each service, in the order of the home screen. Keep lines below 100 characters.
 */
export function greeting(port: number) {
  const office = (control: string, fields = '', { regcode } = maria) =>
    `curl localhost:${port}/sandbox/${control} -d "regcode=${regcode}${fields && `&${fields}`}"`;

  return `
What to enter for each service. If nothing is said, any name, number or picture will do.

CORVANEPAY
  Cash In           card 3530111333300000, any CVV, a later expiry; "Pay" on the page that opens
  Send Money        to CorvanePay, by forex or from a fund: account code ${juan.regcode}
    to Maya         from Ana Reyes (Ben Reyes has no ID) to Cora Diaz; a number of 11 to 16 digits
    Padala          search Rosa Mendoza, Carlos Mendoza or Lito Ramos
    Western Union   the same three
    Credit to Bank  the same three; Bantay Trust Bank asks for an ID
    Cebuana         sender Elena Torres (client CL1001); "Search Beneficiary" lists hers
    Cash Out        receivers Pedro and Perla Garcia; an account that begins with 0000 is rejected
    Tolvo Cash-In   reference TV000001 (any six digits)
  Buy Load          any mobile number; for International/UAE and /SGD 7 to 10 digits, no 0 first
  Bills             any ten digits but 0000000000
  Remittance        any reference that begins with 1, once: 1235025 pays out 2,350.25
                    a payout goes into the wallet, so 1999999 fills one that runs low
    IRemit          any birthdate, then "Refresh ID List"
    Western Union   Rosa and Carlos Mendoza, the reference's exact amount; "Check Status" approves
    Tolvo Cash-Out  customer Ramon Aquino
    Credit to Bank  any account that does not begin with 0000
    International   a control number that ends in 402 asks for the beneficiary's details
  Portfolio         a matured pay-in waits in each plan; Ravenholt takes 50,000 or more: cash in
  Insurance         FPG's policy 205 is paid, but the reply says "Transaction Pending"

VELMORA
  Network           a vacant place in Genealogy takes a member: the codes of Add Account, below
  Members           a chat with juan, who can answer from a private window
  Flights           Manila to Cebu or to Singapore
  Domestic          Metro Manila to Cebu; under "Issue Ticket", the repriced one can be rebooked
  Hotel             the tile only names contacts: to book, search "hotel"
    Hotels online   "Nationality" is where to stay: Philippines, Singapore or Korea
    Partner hotels  any but "fail" and "natr"
  Home rentals      search "AirBNB"; homes in Tagaytay, maria's own in Baguio; the card of Cash In
    Owner           only who has no home can add one: Add Account, then verify it as juan is

MARKETPLACE
  Corvane Shop      2,000.00 in gift checks are there; to sell, search "Market Place"
  Buy Codes         upline ${maria.regcode}; "Get Receipt" lists the codes

TOLVO
  Courier           places: Rizal Park, Ortigas, Bonifacio, Quezon; the tracking page moves it on
  Pabili            search "Rider Services"; the same places

IN THE MENU
  Add Account       code CV000001, tracking number OR000001 (the same six digits), PIN 123456;
                    referral and sponsor ${maria.regcode}, placed where Network's Genealogy is vacant

THE BACK OFFICE decides when you run these commands in a second terminal:
  Deposit slip      ${office('deposits', 'status=APPROVED')}
  Western Union     ${office('western', 'status=DONE')}
  A customer's ID   ${office('approveIds')}
  Pay-ins mature    ${office('portfolio/mature')}
  Shop order        ${office('shop/order', 'remarks=CLAIMED')}
  Seller's product  ${office('shop/review', 'remarks=APPROVED')}
  Verify juan       ${office('kyc', 'status=APPROVED', juan)}

Corvane is ready:   http://localhost:${port}
  Log in as         maria (${maria.regcode}, every service) or juan (${juan.regcode}, not verified)
  Password          ${maria.password}
  To pay            transaction password ${maria.transpass}, OTP ${testOtp}
  The list above says what to enter for each service. The sandbox forgets everything when it stops.
`;
}
