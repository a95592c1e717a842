import { type Member, perMember } from './members.ts';

export type Side = 'L' | 'R';

type NetworkPosition = {
  L?: Member;
  R?: Member;
  referrer?: Member;
  since: Date;
};

export const networkPosition = perMember((): NetworkPosition => ({ since: new Date() }));

export function enrol(member: Member, upline: Member, side: Side, referrer: Member) {
  networkPosition(upline)[side] = member;
  networkPosition(member).referrer = referrer;
}

type Downline = { member: Member; upline: Member; side: Side; level: number };

/** `upline` itself counts as level 1. */
export const downlinesOf = (upline: Member, level = 2): Downline[] =>
  (['L', 'R'] as const).flatMap((side) => {
    const member = networkPosition(upline)[side];
    return member ? [{ member, upline, side, level }, ...downlinesOf(member, level + 1)] : [];
  });

export const fullName = ({ firstName, middleName, lastName }: Member) =>
  [firstName, middleName, lastName].filter(Boolean).join(' ');
