/*
 * Builds sample downlines and reports a member's network as a tree or as lists of referrals.
 * Positions are kept by the downlines module: enrol writes them and networkPosition and
 * downlinesOf read them back. Loading this module already changes the member store, since it gives
 * maria her downline.
 */
import { downlinesOf, enrol, fullName, networkPosition, type Side } from '../core/downlines.ts';
import { manilaDateTime } from '../core/formats.ts';
import { addMember, allMembers, type Member, memberByUsername } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { mobileAction, testControl } from '../core/routes.ts';
import { text } from '../core/validators.ts';

/** Columns: the path from the top member ("LR" is left, then right), and the names. */
const sampleDownline = [
  ['L', 'Jose', 'Bautista', 'Ramos'],
  ['R', 'Liza', '', 'Mendoza'],
  ['LL', 'Maria Concepcion', 'Villanueva', 'de los Santos-Macaraeg'],
  ['LR', 'Paolo', 'Cruz', 'Aquino'],
  ['RR', 'Teresa', 'Lim', 'Navarro'],
  ['LLL', 'Ramon', '', 'Dizon'],
  ['LLLR', 'Nina', 'Ocampo', 'Salazar'],
];

/** Returns the accounts' codes by their path. The path of `top` is "". */
function addSampleDownline(top: Member) {
  const membersByPath: Record<string, Member> = { '': top };
  // A member must be listed after the one above, whose account is looked up in membersByPath.
  for (const [path, firstName, middleName, lastName] of sampleDownline) {
    // Without its last letter, a path is that of the upline: "LLLR" leads to "LLL", and "L" to the
    // top member's "".
    const upline = membersByPath[path.slice(0, -1)];
    membersByPath[path] = addMember({ firstName, middleName, lastName, userLevel: 6 });
    enrol(membersByPath[path], upline, path.slice(-1) as Side, upline);
  }
  return Object.fromEntries(
    Object.entries(membersByPath).map(([path, { regcode }]) => [path, regcode]),
  );
}

/**
 * Without a member named maria, the start passes without adding anyone.
 */
const maria = memberByUsername('maria');
if (maria) addSampleDownline(maria);

/** `top` is the first account on the left or right side. */
const pointsOf = (top?: Member) => String(top ? 150 * (downlinesOf(top).length + 1) : 0);

/**
 * The defaults serve the top of the tree, which is listed at level 1 with no upline. A side with
 * four accounts below its first one has 150 * 5 = 750 points, and an empty side has 0.
 */
function treeRecord(member: Member, level: number, upline = '', side = 'L') {
  const { L, R, referrer, since } = networkPosition(member);
  return {
    reg_code: member.regcode,
    upline_reg_code: upline,
    lvl: String(level),
    pos: side,
    fname: member.firstName,
    mname: member.middleName,
    lname: member.lastName,
    profile: '0',
    entry_date: manilaDateTime(since),
    sponsor: referrer?.regcode ?? '',
    account_type_current: 'GLOBAL DEALER',
    l_points: pointsOf(L),
    r_points: pointsOf(R),
  };
}

/**
 * Compares the objects themselves, so it relies on referrer being the very member that the store
 * holds.
 */
export const directsOf = (referrer: Member) =>
  allMembers().filter((member) => networkPosition(member).referrer === referrer);

/**
 * Exactly two steps away: the referrals of the member's own referrals, without going deeper.
 */
export const indirectsOf = (member: Member) => directsOf(member).flatMap(directsOf);

/**
 * Makes the route for one kind of referral, with find deciding whom it lists.
 */
const referrals = (method: string, find: (member: Member) => Member[]) =>
  mobileAction(`kzr_network_service/${method}`, { schema: { dev_id: text } }, ({ member }) => {
    // The id is the code without its first character, so the rest must be digits for Number to
    // work.
    const directReferral = find(member).map((each) => ({
      id: Number(each.regcode.slice(1)),
      fullname: fullName(each),
      regcode: each.regcode,
      entry_date: manilaDateTime(networkPosition(each).since),
    }));
    // An empty list is answered with a refusal instead of an empty array.
    return directReferral.length ? { S: '1', directReferral } : refuse('No referrals found.');
  });

export default [
  mobileAction('kzr_registration_service/generate_geneology', {}, ({ member }) => ({
    M: JSON.stringify([
      treeRecord(member, 1),
      ...downlinesOf(member).map((each) =>
        treeRecord(each.member, each.level, each.upline.regcode, each.side),
      ),
    ]),
  })),
  referrals('direct_referral', directsOf),
  referrals('indirect_referral', indirectsOf),

  testControl('downline', {}, ({ member }) => addSampleDownline(member)),
];
