/*
 * Gives members a referral code and opens the public page behind a referral link, which shows who
 * referred the visitor and on which side they are placed.
 */
import { fullName } from './core/downlines.ts';
import { allMembers, type Member, md5 } from './core/members.ts';
import { portalReceipt } from './core/rawReply.ts';
import { refuse } from './core/refusal.ts';
import { jsonPost, webGet } from './core/routes.ts';
import { text } from './core/validators.ts';

/**
 * The code is derived from the regcode and stored nowhere, so changing this formula breaks links
 * already handed out.
 */
const codeOf = ({ regcode }: Member) => md5(`referral ${regcode}`).slice(0, 8).toUpperCase();

const sides = new Map([
  ['684d3', 'Left'],
  ['21507', 'Right'],
]);

export default [
  jsonPost('/v2-curl-pubsub/get_referral_code', { schema: { regcode: text } }, ({ member }) => ({
    referral_code: codeOf(member),
    registered_user: fullName(member),
  })),

  webGet('/index.php/Ref/:code/:tag', { isPublic: true }, ({ params: { code, tag } }) => {
    // Recomputes the code of each member until one matches. The comparison is exact, so a code in
    // lower case is not found.
    const member = allMembers().find((each) => codeOf(each) === code);
    const side = sides.get(tag);
    if (!member || !side) refuse('Referral link not found.', 404);
    return portalReceipt('Join Corvane', { 'Referred by': fullName(member), Position: side });
  }),
];
