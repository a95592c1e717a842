import { refuse } from './core/refusal.ts';
import { jsonGet } from './core/routes.ts';

export default [
  jsonGet('/users/kyc/:regcode', {}, ({ member, params }) => {
    if (params.regcode !== member.regcode) refuse("This is not the session's account.", 403);
    const { status, level } = member.kyc;
    const remarks = status === 'REJECTED' ? 'The picture of your ID cannot be read.' : '';
    return { status, kycLevel: level, remarks };
  }),
];
