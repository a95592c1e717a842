import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ApiConfig } from '@/core/api/config';
import type { PictureUrl } from '@/core/images';
import { type Biller, categoryOf } from './billers';

export const categoryPicture = (label: string) =>
  ServiceIcons.PayBillsIcon.keyOf(label.toLowerCase()) ?? 'bills';

/** `fallback` is the picture of the biller's category, shown if the logo can't be loaded. */
export function billerLogo(biller: Biller) {
  const file: PictureUrl = `${ApiConfig.urlv2}/src/files/bills/${encodeURIComponent(biller.billerName.trim())}.png`;
  return {
    icon: biller.icon || file,
    fallback: categoryPicture(categoryOf(biller)),
  };
}
