import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { digits, email, matching, oneOf, optional, text } from '../core/validators.ts';

type Details = Record<
  'fname' | 'mname' | 'lname' | 'bdate' | 'address' | 'email' | 'mobileno' | 'sex' | 'nationality',
  string
>;

let count = 0;

function newClient(details: Details) {
  count += 1;
  const { fname, mname, lname } = details;
  const fullname = [fname, mname, lname].filter(Boolean).join(' ');
  return { ids: String(count), loyaltycardno: String(7_000_000 + count), fullname, ...details };
}

export type Client = ReturnType<typeof newClient>;

/** A member's customers, who send and receive money through the member. */
const clientsOf = perMember(() =>
  [
    ['Rosa', 'Lim', 'Mendoza', '1985-03-09', 'Female', '14 Rizal Avenue, Calamba, Laguna'],
    ['Carlos', '', 'Mendoza', '1990-07-21', 'Male', '8 Osmena Boulevard, Cebu City'],
    ['Lito', 'Cruz', 'Ramos', '1978-12-02', 'Male', '203 Quimpo Street, Davao City'],
  ].map(([fname, mname, lname, bdate, sex, address], index) =>
    newClient({
      ...{ fname, mname, lname, bdate, sex, address },
      email: `${fname.toLowerCase()}@example.com`,
      mobileno: `917555010${index + 1}`,
      nationality: 'Philippines',
    }),
  ),
);

/** Requests name the sender and the beneficiary by their `loyaltycardno`. */
export const clientOf = (member: Member, number: string) =>
  clientsOf(member).find((each) => each.loyaltycardno === number) ?? refuse('Client not found.');

/** The name and birth date by which a client's identity documents are found. */
export const personOf = ({ fname, mname, lname, bdate }: Client) => ({
  fname,
  mname,
  lname,
  birthdate: bdate,
});

/** For dates that the app sends as an ISO time: the server keeps the day in UTC. */
export const utcDay = (value: unknown) =>
  matching(/^\d{4}-\d\d-\d\dT[\d:.]{12}Z$/, 'must be a time in ISO 8601')(value).slice(0, 10);

export default [
  action(
    'kzr_wenzo_service/remittance_search_user',
    {
      schema: {
        search_key: (value: unknown) => String(value ?? '') || refuse('search_key is required'),
      },
    },
    ({ member, body }) => {
      const key = body.search_key.trim().toLowerCase();
      const result = clientsOf(member).filter(({ fullname, fname, lname }) =>
        [fullname, `${fname} ${lname}`].some((name) => name.toLowerCase().includes(key)),
      );
      return result.length ? { result } : refuse('NO MATCH FOUND');
    },
  ),

  action(
    'kzr_wenzo_service/remittance_add_user',
    {
      sign: 'transaction',
      schema: {
        firstname: text,
        middlename: optional(text),
        lastname: text,
        mobileno: digits,
        gender: oneOf('Male', 'Female'),
        address: text,
        country: oneOf('Philippines', 'Singapore', 'Qatar'),
        birthday: utcDay,
        email,
      },
    },
    ({ member, body }) => {
      const client = newClient({
        fname: body.firstname,
        mname: body.middlename ?? '',
        lname: body.lastname,
        bdate: body.birthday,
        address: body.address,
        email: body.email,
        mobileno: body.mobileno,
        sex: body.gender,
        nationality: body.country,
      });
      const known = clientsOf(member);
      if (known.some((each) => each.fullname === client.fullname && each.bdate === client.bdate))
        refuse('This client is already registered.');
      known.push(client);
      return { LC: client.loyaltycardno };
    },
  ),
];
