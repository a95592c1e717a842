import { ApiConfig } from '@/core/api/config';
import { md5 } from '@/core/api/digest';

export type Position = 'LEFT' | 'RIGHT';

/** The end of the link tells the site on which side of the member to place the friend. */
export const referralLink = (code: string, position: Position) =>
  code &&
  ApiConfig.referralSite &&
  `${ApiConfig.referralSite}/index.php/Ref/${code}/${md5(position).slice(0, 5)}`;

export const invitation = (link: string) =>
  `You can send money, buy load and more! Register na to enjoy unlimited income when you sign up using this link: ${link}`;
