import { redeemCode, sendCode } from './core/codes.ts';
import {
  anything,
  day,
  digits,
  email,
  matching,
  maybe,
  mobile,
  oneOf,
  text,
} from './core/kinds.ts';
import { perMember } from './core/members.ts';
import { refuse } from './core/refusal.ts';
import { control, jsonGet, jsonPost } from './core/routes.ts';
import { isKept } from './shared/files.ts';

/** What a member handed in last, what the reviewer said to it, and the code for a change. */
const recordOf = perMember(() => ({
  answers: {} as Record<string, unknown>,
  remarks: '',
  code: { id: '' },
}));

const picture = (value: unknown) => {
  const url = text(value);
  return isKept(url) ? url : refuse('One of the pictures was never uploaded.');
};

const form = {
  fname: text,
  mname: maybe(text),
  lname: text,
  mobile,
  emailAdd: email,
  idName: text,
  idNumber: matching(/^[\p{L}\d-]+$/u, 'must be letters, digits and hyphens'),
  idType: picture,
  id_attachment: picture,
  selfieId: picture,
  selfie_attachment: picture,
  kycLevel: oneOf('BASIC', 'SEMI'),
  nationality: text,
  civilStatus: oneOf('Single', 'Married'),
  bdate: matching(/^\d{4}-\d\d-\d\d(T[\d:.]+Z)?$/, 'must be a date in ISO 8601'),
  bprovince: text,
  bcity: text,
  bbrgy: maybe(text),
  birthProvinceCode: maybe(digits),
  birthCityCode: maybe(digits),
  addressProvince: text,
  addressCity: text,
  addressBrgy: text,
  addressZip: digits,
  address: text,
  addressProvinceCode: maybe(digits),
  addressCityCode: maybe(digits),
  employmentType: text,
  role: text,
  employer: text,
  natureOfWork: text,
};

export default [
  jsonGet('/users/kyc/:regcode', {}, ({ member, params }) => {
    if (params.regcode !== member.regcode) refuse("This is not the session's account.", 403);
    const { answers, remarks } = recordOf(member);
    return { ...answers, status: member.kyc.status, kycLevel: member.kyc.level, remarks };
  }),

  jsonPost('/users/kyc-create', { takes: form }, ({ member, body }) => {
    if (member.kyc.status === 'APPROVED') refuse('This account is already verified.');
    if (body.fname !== member.firstName || body.lname !== member.lastName) {
      refuse("The names are not the account's.");
    }
    Object.assign(recordOf(member), { answers: body, remarks: '' });
    member.kyc = { status: 'PENDING', level: body.kycLevel };
  }),

  /** The reviewer decides; a test can also say what was handed in before. */
  control(
    'kyc',
    { takes: { status: oneOf('APPROVED', 'REJECTED'), remarks: maybe(text), answers: anything } },
    ({ member, body: { status, remarks = '', answers } }) => {
      const record = recordOf(member);
      member.kyc = { ...member.kyc, status };
      record.remarks = remarks;
      record.answers = { ...record.answers, ...(answers as object) };
    },
  ),

  jsonPost(
    '/otp-number/request',
    { takes: { requestType: oneOf('ACCOUNT_UPDATE', 'CHANGE_PASSWORD') } },
    ({ member, body }) => {
      recordOf(member).code = sendCode(member.regcode, body.requestType);
    },
  ),
  jsonPost(
    '/account/update',
    { takes: { otpNumber: text, address: maybe(text), birthdate: maybe(day) } },
    ({ member, body: { otpNumber, ...changes } }) => {
      const record = recordOf(member);
      redeemCode(member.regcode, 'ACCOUNT_UPDATE', { ...record.code, inputCode: otpNumber });
      Object.assign(record.answers, changes);
    },
  ),
  jsonPost(
    '/password/update',
    { takes: { otpNumber: text, password: text } },
    ({ member, body }) => {
      const { code } = recordOf(member);
      redeemCode(member.regcode, 'CHANGE_PASSWORD', { ...code, inputCode: body.otpNumber });
      member.password = body.password;
    },
  ),
];
