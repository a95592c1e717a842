/*
 * Returns a member's own payment report in pages, and lets a test put rows in front of it.
 */
import type { ReportLine } from './core/members.ts';
import { rawReply } from './core/rawReply.ts';
import { refuse } from './core/refusal.ts';
import { jsonPost, testControl } from './core/routes.ts';
import { anything, list, number } from './core/validators.ts';

/** A member's report has one row for each payment from or to a wallet. */
export default [
  jsonPost(
    '/v2-report/getReport/:regcode',
    { schema: { skip: number, limit: number } },
    ({ params, body: { skip, limit }, member }) => {
      if (params.regcode !== member.regcode) refuse("regcode must be the session's.");
      const { report } = member;
      // With skip 20 and limit 10, data holds the rows at indexes 20 to 29, or fewer at the end.
      // maxCount is the length of the whole report, not of the page.
      return rawReply({
        code: 200,
        data: report.slice(skip, skip + limit),
        maxCount: report.length,
      });
    },
  ),

  testControl('report', { schema: { rows: list(anything) } }, ({ member, body }) => {
    // The new rows go first, so they lead the page at skip 0.
    member.report = [...(body.rows as ReportLine[]), ...member.report];
  }),
];
