/*
 * Serves the version number and two small HTML pages as open routes; notice returns a handler that
 * builds its page on request, putting title and text into the markup unescaped.
 */
import { show } from './core/routes.ts';
import { page, whole } from './core/whole.ts';

const notice = (title: string, text: string) => () =>
  page(`<title>${title}</title>
<body style="font: 16px/1.5 sans-serif; margin: 48px auto; max-width: 360px; padding: 0 24px">
<h1 style="font-size: 24px">${title}</h1><p>${text}</p>`);

/** What the app opens outside its own screens. */
export default [
  show('/version', { open: true }, () => whole({ version: '19.41.0' })),
  show('/support', { open: true }, notice('Support tickets', 'Tickets are answered here.')),
  show('/helpdesk', { open: true }, notice('Help desk', 'How can we help you?')),
];
