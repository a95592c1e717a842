/*
 * Keeps each member's identity application and guards account changes with one-time passwords. An
 * application moves member.kyc to PENDING, and the test control then sets it to APPROVED or
 * REJECTED. The answers, the remarks and the last OTP sent share one record per member, so the
 * routes here build on each other's changes. An OTP must be requested before the address, birth
 * date or password can change.
 */
import { perMember } from './core/members.ts';
import { sendOtp, verifyAndConsumeOtp } from './core/otp.ts';
import { refuse } from './core/refusal.ts';
import { jsonGet, jsonPost, testControl } from './core/routes.ts';
import {
  anything,
  day,
  digits,
  email,
  matching,
  mobile,
  oneOf,
  optional,
  text,
} from './core/validators.ts';
import { wasUploaded } from './shared/files.ts';

const recordOf = perMember(() => ({
  answers: {} as Record<string, unknown>,
  remarks: '',
  lastOtp: { id: '' },
}));

/**
 * Used as a validator: it passes the URL on only if wasUploaded knows it, so the pictures have to
 * be uploaded before the application is sent.
 */
const picture = (value: unknown) => {
  const url = text(value);
  return wasUploaded(url) ? url : refuse('Please upload all pictures first.');
};

const applicationFields = {
  fname: text,
  mname: optional(text),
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
  bbrgy: optional(text),
  birthProvinceCode: optional(digits),
  birthCityCode: optional(digits),
  addressProvince: text,
  addressCity: text,
  addressBrgy: text,
  addressZip: digits,
  address: text,
  addressProvinceCode: optional(digits),
  addressCityCode: optional(digits),
  employmentType: text,
  role: text,
  employer: text,
  natureOfWork: text,
};

export default [
  jsonGet('/users/kyc/:regcode', {}, ({ member, params }) => {
    if (params.regcode !== member.regcode) refuse("regcode must be the session's.", 403);
    const { answers, remarks } = recordOf(member);
    // The answers come first because they hold a kycLevel of their own, which the member's current
    // level must override.
    return { ...answers, status: member.kyc.status, kycLevel: member.kyc.level, remarks };
  }),

  jsonPost('/users/kyc-create', { schema: applicationFields }, ({ member, body }) => {
    // Only an approved account is barred, so a pending or rejected member can apply again.
    if (member.kyc.status === 'APPROVED') refuse('This account is already verified.');
    // The comparison is exact, so a difference in case or spacing is enough for a refusal.
    if (body.fname !== member.firstName || body.lname !== member.lastName) {
      refuse('The name does not match your account.');
    }
    // A new application replaces all earlier answers and clears the reviewer's remarks, but
    // lastOtp stays as it was.
    Object.assign(recordOf(member), { answers: body, remarks: '' });
    member.kyc = { status: 'PENDING', level: body.kycLevel };
  }),

  /** Lets a test decide as the reviewer, and add to the member's earlier answers. */
  testControl(
    'kyc',
    {
      schema: { status: oneOf('APPROVED', 'REJECTED'), remarks: optional(text), answers: anything },
    },
    ({ member, body: { status, remarks = '', answers } }) => {
      const record = recordOf(member);
      // Only the status changes here, and the level applied for is kept.
      member.kyc = { ...member.kyc, status };
      // Without remarks in the request, earlier ones are cleared.
      record.remarks = remarks;
      // Answers are merged by key: new values win, and keys that are not sent keep their old
      // value.
      record.answers = { ...record.answers, ...(answers as object) };
    },
  ),

  jsonPost(
    '/otp-number/request',
    { schema: { requestType: oneOf('ACCOUNT_UPDATE', 'CHANGE_PASSWORD') } },
    ({ member, body }) => {
      // Only the latest OTP is remembered. A request for CHANGE_PASSWORD therefore replaces the id
      // of an earlier ACCOUNT_UPDATE.
      recordOf(member).lastOtp = sendOtp(member.regcode, body.requestType);
    },
  ),
  jsonPost(
    '/account/update',
    { schema: { otpNumber: text, address: optional(text), birthdate: optional(day) } },
    ({ member, body: { otpNumber, ...changes } }) => {
      const record = recordOf(member);
      // This comes before the change so that a failed check leaves the answers untouched.
      // otpNumber was split off above, which keeps it out of the saved answers.
      verifyAndConsumeOtp(member.regcode, 'ACCOUNT_UPDATE', {
        ...record.lastOtp,
        inputCode: otpNumber,
      });
      Object.assign(record.answers, changes);
    },
  ),
  jsonPost(
    '/password/update',
    { schema: { otpNumber: text, password: text } },
    ({ member, body }) => {
      const { lastOtp } = recordOf(member);
      // The purpose must be the requestType under which the code was requested.
      verifyAndConsumeOtp(member.regcode, 'CHANGE_PASSWORD', {
        ...lastOtp,
        inputCode: body.otpNumber,
      });
      member.password = body.password;
    },
  ),
];
