/*
 * Serves the sandbox's sign-up: a plain registration, one with a Facebook user ID, and a dealer
 * registration that uses up a registration code and takes a place in the network. Each route in
 * the exported list pairs a schema for the request with a handler, and the handlers share the
 * checks above the list. A check ends the request through `refuse`, so a handler changes something
 * only after its checks have passed. Used codes and Facebook IDs live in two sets in memory, so a
 * restart forgets them.
 */
import { settings } from '../src/core/settings.generated.ts';
import { enrol, networkPosition, type Side } from './core/downlines.ts';
import {
  addMember,
  allMembers,
  memberByCode,
  memberByUsername,
  openSession,
  sessionRecord,
  walletNames,
} from './core/members.ts';
import { consumeOtp, sendOtp, testOtp, verifyOtp } from './core/otp.ts';
import { refuse } from './core/refusal.ts';
import { action, jsonPost } from './core/routes.ts';
import { day, digits, email, matching, mobile, oneOf, optional, text } from './core/validators.ts';

/**
 * Gives each name in `walletNames` the balance 0, so that a new account has an entry for every
 * wallet.
 */
const emptyWallets = Object.fromEntries(walletNames.map((name) => [name, 0]));
const notVerified = { status: '', level: '' };

/**
 * The registrations call this as well as the form's early check, because another person may take
 * the name between the two.
 */
function checkUsername(username: string) {
  if (memberByUsername(username)) refuse('Username already exists.');
}

/** A login on the phone `device` needs no OTP. */
const openAccount = (accountFields: Parameters<typeof addMember>[0], device: string) =>
  addMember({ ...accountFields, wallets: emptyWallets, kyc: notVerified, devices: [device] });

/**
 * The names that the request uses, shared by two routes. The Facebook route spreads these fields
 * and then replaces `middleName` and `mobileNumber` with optional ones, so its own entries must
 * come after the spread.
 */
const accountFields = {
  username: text,
  password: text,
  firstName: text,
  lastName: text,
  middleName: text,
  emailAddress: email,
  mobileNumber: mobile,
  transPass: text,
  companyGroup: oneOf('KZR'),
  platform: oneOf(settings.platformKey),
  device_id: text,
};

/**
 * A registration code such as "CV000001" opens one account, together with the PIN 123456 and the
 * tracking number "OR000001".
 */
type Package = { regcode: string; pin: string; trackno: string };

/**
 * Filled only when a dealer account has been opened. A code that was merely checked stays usable.
 */
const usedCodes = new Set<string>();

/**
 * Only checks the code and doesn't mark it as used, so a form can call it repeatedly before the
 * registration.
 */
function checkPackage({ regcode, pin, trackno }: Package) {
  // The format comes first, so the replacement below can rely on the prefix: "CV000042" needs
  // "OR000042", while "CV42" is refused here.
  if (!/^CV\d{6}$/.test(regcode)) refuse('Invalid registration code.');
  if (pin !== '123456' || trackno !== regcode.replace('CV', 'OR')) {
    refuse('PIN or tracking number does not match the registration code.');
  }
  if (usedCodes.has(regcode)) refuse('Registration code has already been used.');
}

/**
 * `referrals` may hold `undefined` for fields that the request left out. `placement` is the code
 * of the member above, and `position` is the side below that member.
 */
type Placement = { referrals: (string | undefined)[]; placement: string; position: Side };

/** Returns the member above the new one in the network. */
function checkPlacement({ referrals, placement, position }: Placement, fail = refuse) {
  // Skips referrals that were left out, but one that is given must belong to a member.
  for (const regcode of referrals) {
    if (regcode !== undefined && !memberByCode(regcode)) fail(`${regcode} is not a member.`);
  }
  // `fail` must not return: the next line needs a member. A caller that passes its own function
  // must keep to this.
  const upline = memberByCode(placement) ?? fail('Placement not found.');
  // An entry on the wanted side means that somebody already stands there.
  if (networkPosition(upline)[position]) fail('Placement is already taken.');
  return upline;
}

const position = oneOf('L', 'R');
/**
 * Shared by the early check of a code and the dealer registration, so both accept the same input.
 */
const packageFields = { regcode: text, pin: digits, trackno: text };

const facebookIds = new Set<string>();

/**
 * The value "all" is a marker and not a list. Without the first condition, `includes` would search
 * its letters, and a device called "al" would count as known.
 */
const isActive = (device: string) =>
  allMembers().some(({ devices }) => devices !== 'all' && devices.includes(device));

/**
 * Every route is public, because someone who signs up has no session yet.
 */
export default [
  jsonPost(
    '/user/register',
    { isPublic: true, schema: { ...accountFields, actionId: oneOf('user/register') } },
    ({ body }) => {
      checkUsername(body.username);
      // The middle name "N/A" means that there is none, so it is saved as an empty string. The
      // phone is saved with the account.
      const member = openAccount(
        {
          username: body.username,
          password: body.password,
          transpass: body.transPass,
          firstName: body.firstName,
          middleName: body.middleName === 'N/A' ? '' : body.middleName,
          lastName: body.lastName,
          email: body.emailAddress,
          mobile: body.mobileNumber,
        },
        body.device_id,
      );
      return sessionRecord(openSession(member, body.device_id, false));
    },
  ),

  jsonPost(
    '/user/facebook/register',
    {
      isPublic: true,
      schema: {
        ...accountFields,
        userid: text,
        middleName: optional(text),
        mobileNumber: optional(matching(/^9\d{9}$/, 'must be a Philippine mobile number')),
      },
    },
    ({ body }) => {
      // Checked before anything changes, and recorded only after the account exists. A refused
      // username therefore leaves the Facebook ID free for another try.
      if (facebookIds.has(body.userid)) refuse('User ID already exists');
      checkUsername(body.username);
      // Tells whether some member already lists this phone. Members with the marker "all" don't
      // count. The answer decides both which device the account gets and which status the reply
      // shows.
      const isKnownPhone = isActive(body.device_id);
      // An unknown phone isn't saved with the account. The mobile number comes without its leading
      // zero, so "9000000001" is saved as "09000000001".
      const member = openAccount(
        {
          username: body.username,
          password: body.password,
          transpass: body.transPass,
          firstName: body.firstName,
          middleName: '',
          lastName: body.lastName,
          email: body.emailAddress,
          mobile: body.mobileNumber ? `0${body.mobileNumber}` : '',
        },
        isKnownPhone ? body.device_id : '',
      );
      facebookIds.add(body.userid);
      // The session opens even on an unknown phone; only the status in the reply differs.
      const session = openSession(member, body.device_id, false);
      const status = isKnownPhone ? 'Device is ACTIVE' : 'Device is NOT ACTIVE';
      return { ...sessionRecord(session), DEVICE: { status } };
    },
  ),

  action(
    'kzr_registration_service/verify_usernamev2',
    { isPublic: true, schema: { username: text } },
    ({ body }) => checkUsername(body.username),
  ),
  action(
    'kzr_registration_service/check_mobile_number',
    { isPublic: true, schema: { mobile_number: mobile } },
    ({ body }) => void sendOtp(body.mobile_number, 'sign-up'),
  ),
  action(
    'kzr_registration_service/verify_mobile_number',
    { isPublic: true, schema: { mobile_number: mobile, vcode: text } },
    ({ body: { mobile_number, vcode } }) => verifyOtp(mobile_number, { inputCode: vcode }),
  ),

  jsonPost(
    '/v2-otp/twillio-free-regis-sendOTP',
    { isPublic: true, schema: { mobileno: mobile, title: oneOf('CORVANE') } },
    ({ body }) => sendOtp(body.mobileno, 'sign-up'),
  ),
  jsonPost(
    '/v2-otp/twillio-free-regis-validateOTP',
    { isPublic: true, schema: { inputCode: text, id: text } },
    ({ body }) => verifyOtp(undefined, body),
  ),
  jsonPost(
    '/v2-email-otp/sendEmailOTP',
    {
      isPublic: true,
      schema: { email, regcode: text, auth: optional(text), type: optional(oneOf('activation')) },
    },
    ({ body }) => sendOtp(body.email, 'e-mail address'),
  ),
  jsonPost(
    '/v2-email-otp/validateEmailOTP',
    { isPublic: true, schema: { email, regcode: text, inputCode: text, id: text } },
    ({ body }) => verifyOtp(body.email, body),
  ),

  action(
    'kzr_registration_service/verify_reg_code',
    { isPublic: true, schema: packageFields },
    ({ body }) => checkPackage(body),
  ),
  jsonPost(
    '/user/validate_network_details',
    {
      isPublic: true,
      schema: {
        regcode: text,
        direct: optional(text),
        sponsor: optional(text),
        directReferral: optional(text),
        placement: text,
        position,
        actionId: optional(text),
        dev_id: optional(text),
      },
    },
    ({ body }) => {
      const referrals = [body.direct, body.sponsor, body.directReferral];
      // Passes its own status arguments to `refuse`, while the other two callers of
      // `checkPlacement` use the defaults.
      checkPlacement({ ...body, referrals }, (message) => refuse(message, 400, { status: 200 }));
    },
  ),
  action(
    'kzr_registration_service/verify_networkv2',
    {
      isPublic: true,
      schema: {
        regcode: text,
        directReferral: optional(text),
        placement: text,
        position,
        ip: text,
      },
    },
    ({ body }) => void checkPlacement({ ...body, referrals: [body.directReferral] }),
  ),
  action(
    'kzr_registration_service/dealer_register_v2',
    {
      isPublic: true,
      schema: {
        ...packageFields,
        dev_id: text,
        username: text,
        loginpass: text,
        transpass: text,
        firstname: text,
        middlename: optional(text),
        lastname: text,
        birthdate: optional(day),
        address: optional(text),
        zipcode: digits,
        mobileno: mobile,
        email,
        directReferral: text,
        sponsor: optional(text),
        placement: text,
        position,
        scode: matching(/^[1-7]$/, 'must be the number of a question'),
        answer: text,
        m_code: optional(oneOf(testOtp)),
        c_code: matching(/^[A-Z]{2}$/, 'must be a country code'),
      },
    },
    ({ body }) => {
      // All three checks run before the first change, so a refusal leaves the OTP, the
      // registration code and the place in the network as they were.
      checkPackage(body);
      checkUsername(body.username);
      const upline = checkPlacement({ ...body, referrals: [body.directReferral, body.sponsor] });
      // Uses up the sign-up OTP only if the request carries one, since `m_code` is optional.
      if (body.m_code) consumeOtp(body.mobileno, 'sign-up');
      // Only this registration sets a `userLevel`; the other two leave it out.
      const dealer = openAccount(
        {
          username: body.username,
          password: body.loginpass,
          transpass: body.transpass,
          firstName: body.firstname,
          middleName: body.middlename ?? '',
          lastName: body.lastname,
          email: body.email,
          mobile: body.mobileno,
          userLevel: 6,
        },
        body.dev_id,
      );
      // From here on, `checkPackage` refuses this code.
      usedCodes.add(body.regcode);
      // Puts the dealer on the side that `checkPlacement` found free. That check has also refused
      // an unknown direct referral, so the fallback to the upline mainly satisfies the types.
      enrol(dealer, upline, body.position, memberByCode(body.directReferral) ?? upline);
    },
  ),
];
