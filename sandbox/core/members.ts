import { createHash, randomBytes } from 'node:crypto';
import { serviceFlags } from './serviceFlags.ts';

export const walletNames = [
  'Wallet',
  'Load Wallet',
  'SGD',
  'AED',
  'QAR',
  'HKD',
  'USD',
  'MYR',
] as const;

export type WalletName = (typeof walletNames)[number];

/** Amounts are in pesos. */
export type ReportLine = {
  transType: string;
  trackingNumber: string;
  createdAt: string;
  amount: number;
  charge: number;
  income: number;
  balanceBefore: number;
  balanceAfter: number;
};

const verified = { status: 'APPROVED', level: 'FULLY' };

const defaultMember = {
  password: 'Corvane#1',
  transpass: 'Secret#1',
  firstName: 'Ana',
  middleName: 'Reyes',
  lastName: 'Santos',
  userLevel: 3,
  /**
   * `status` is "", "PENDING", "APPROVED" or "REJECTED"; `level` is "", "BASIC", "SEMI" or "FULLY".
   */
  kyc: verified,
  flags: Object.fromEntries(serviceFlags.map((flag) => [flag, true])) as Record<string, unknown>,
  isDormant: false,
  isActivated: true,
  /** The ids of the phones that log in without an OTP, or 'all'. */
  devices: 'all' as 'all' | string[],
  /** Whether the member must enter an OTP from an SMS before some transfers. */
  smsBeforeTransfers: false,
  /** If this note is set, the login is refused with it until the device is activated. */
  activationNote: '',
};

export type Member = typeof defaultMember & {
  regcode: string;
  username: string;
  email: string;
  mobile: string;
  /** In centavos. */
  wallets: Record<WalletName, number>;
  report: ReportLine[];
};

const members = new Map<string, Member>();

/** By default a member is verified, may use every service and has 10,000.00 in each wallet. */
export function addMember(
  options: Partial<Omit<Member, 'regcode' | 'wallets' | 'report'>> & {
    /** In pesos. */
    wallets?: Partial<Record<WalletName, number>>;
  } = {},
): Member {
  const number = String(members.size + 1).padStart(6, '0');
  const { wallets, ...given } = options;
  const username = given.username ?? `member${number}`;
  const member: Member = {
    ...defaultMember,
    email: `${username}@example.com`,
    mobile: `09170${number}`,
    ...given,
    username,
    regcode: `F${number}`,
    wallets: Object.fromEntries(
      walletNames.map((name) => [name, Math.round((wallets?.[name] ?? 10_000) * 100)]),
    ) as Record<WalletName, number>,
    report: [],
  };
  members.set(member.regcode, member);
  return member;
}

export const memberByCode = (regcode: unknown) => members.get(String(regcode));

export const memberByUsername = (username: unknown) =>
  [...members.values()].find((member) => member.username === username);

export const allMembers = () => [...members.values()];

/** Keeps a record for each member, which `create` returns when it is first needed. */
export function perMember<T>(create: (member: Member) => T): (member: Member) => T {
  const records = new WeakMap<Member, T>();
  return (member) => {
    if (!records.has(member)) records.set(member, create(member));
    return records.get(member) as T;
  };
}

/**
 * The login opens a session, but most requests need a `complete` one: the phone must be known, or
 * confirmed with an OTP.
 */
export type Session = { token: string; member: Member; device: string; complete: boolean };

const sessions = new Map<string, Session>();

export function openSession(member: Member, device: string, complete: boolean): Session {
  const session = { token: randomBytes(16).toString('hex'), member, device, complete };
  sessions.set(session.token, session);
  return session;
}

export const sessionOf = (token: unknown) => sessions.get(String(token));

export const sessionsOf = (member: Member) =>
  [...sessions.values()].filter((session) => session.member === member);

export function endSessions(member: Member) {
  for (const session of sessionsOf(member)) sessions.delete(session.token);
}

export const accountRecord = (member: Member) => ({
  FIRSTNAME: member.firstName,
  MIDDLENAME: member.middleName,
  LASTNAME: member.lastName,
  REGCODE: member.regcode,
  EMAIL: member.email,
  MOBILE: member.mobile,
  USERLEVEL: member.userLevel,
  USER_KYC: member.kyc.status,
  KYC_LEVEL: member.kyc.level,
  IS_KYC: { status: member.kyc.status, kycLevel: member.kyc.level },
  USER_ACCESS_LEVEL: member.flags,
  isDormant: member.isDormant,
  isActivated: member.isActivated,
});

export const sessionRecord = ({ member, token }: Session) => ({
  ...accountRecord(member),
  SYSTEM_KEY_TOKEN: { token },
});

export const walletList = (member: Member) =>
  walletNames.map((name) => ({ name, balance: member.wallets[name] / 100 }));

export const md5 = (text: string) => createHash('md5').update(text, 'utf8').digest('hex');
