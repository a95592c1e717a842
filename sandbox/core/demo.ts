import { addMember } from './members.ts';

const unverified = { status: '', level: '' };

/** Who can log in from the start. */
export const demoMembers = [
  addMember({ username: 'maria', firstName: 'Maria', userLevel: 6 }),
  addMember({
    username: 'juan',
    firstName: 'Juan',
    lastName: 'Dela Cruz',
    kyc: unverified,
    flags: { buy_load: true, regular_load: true, send_money: true, wenzo_to_wenzo: true },
  }),
];
