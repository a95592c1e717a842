import { oneTimeCode } from './codes.ts';
import { liveThrough } from './history.ts';
import { addMember } from './members.ts';

/** Who can log in from the start. */
const maria = addMember({ username: 'maria', firstName: 'Maria', userLevel: 6 });
liveThrough(maria, 64);

addMember({
  username: 'juan',
  firstName: 'Juan',
  lastName: 'Dela Cruz',
  kyc: { status: '', level: '' },
  flags: { buy_load: true, regular_load: true, send_money: true, wenzo_to_wenzo: true },
});

export const greeting = (port: number) => `
Corvane is ready:  http://localhost:${port}

  Username               maria (verified, every service) or juan (not verified)
  Password               ${maria.password}
  Transaction password   ${maria.transpass}
  One-time code          ${oneTimeCode}
  New dealer             code CV000001, tracking number OR000001 (any six digits), PIN 123456
`;
