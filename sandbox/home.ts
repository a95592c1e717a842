/*
 * Serves what the app's home screen shows: the member's account type and the announcements. The
 * account details depend only on userLevel. The announcements are public web pages, a list that
 * links to one page each, both built from the same array and the same template.
 */
import { pageReply } from './core/rawReply.ts';
import { refuse } from './core/refusal.ts';
import { mobileAction, webGet } from './core/routes.ts';

/**
 * A level that isn't listed gives an empty ATC.
 */
const accountTypes: Record<number, string> = { 3: 'FREE ACCOUNT', 6: 'GLOBAL DEALER' };

/**
 * An entry's position is its number in the address, so adding one at the top changes what existing
 * links show.
 */
const announcements = [
  {
    title: 'Zero transfer fees this weekend',
    date: 'June 12',
    text: 'Send money to any CorvanePay member from Friday to Sunday and keep every peso. No code is needed.',
  },
  {
    title: 'Pay your power and water bills here',
    date: 'June 5',
    text: 'We have added forty billers. Find yours under Bills, or search for its name.',
  },
  {
    title: 'Keep your password to yourself',
    date: 'May 28',
    text: 'We will never ask for your password or OTP, by phone or by message.',
  },
];

/**
 * Both values go into the page as they are, so a < or & in a text must be written as HTML.
 */
const webPage = (title: string, content: string) =>
  pageReply(`<title>${title}</title><style>
body { margin: 0; padding: 20px; font: 15px/1.5 Poppins, system-ui, sans-serif; color: #33312c; background: #f7f7f5 }
a { color: inherit; text-decoration: none }
article { display: block; margin-bottom: 14px; padding: 18px; border-radius: 16px; background: #fff }
h2 { margin: 0 0 6px; font-size: 17px } small { color: #747474 } p { margin: 8px 0 0 }
</style>${content}`);

const announcementsPath = '/portal/announcements/KZR';

export default [
  mobileAction('kzr_login/get_kesto', {}, ({ member: { userLevel } }) => ({
    ATC: accountTypes[userLevel] ?? '',
    DR: userLevel === 6 ? 'SILVER' : 'MEMBER',
    KESTO: userLevel === 6 ? 3 : 0,
  })),

  webGet(announcementsPath, { isPublic: true }, () =>
    webPage(
      'Announcements',
      announcements
        .map(
          ({ title, date }, index) =>
            `<a href="${announcementsPath}/${index}"><article><h2>${title}</h2><small>${date}</small></article></a>`,
        )
        .join(''),
    ),
  ),
  webGet(`${announcementsPath}/:number`, { isPublic: true }, ({ params }) => {
    // A number past the end, or text that isn't a number, finds no entry and gives a 404.
    const { title, date, text } = announcements[Number(params.number)] ?? refuse('Not found.', 404);
    return webPage(
      title,
      `<article><h2>${title}</h2><small>${date}</small><p>${text}</p></article><p><a href="tel:+63285550100">Call us</a></p><a href="${announcementsPath}">← All announcements</a>`,
    );
  }),
];
