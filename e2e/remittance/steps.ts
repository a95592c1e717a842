import type { App } from '../core/app';
import { idExpiry } from '../core/steps';

export const upload = '/src/upload/remittance';
export const addId = 'kzr_wenzo_payout/create_remitpayout_id3';
export const fetchIds = 'fetch_available_remitpayout_ids';

export async function fillNewId(app: App, expiryLabel: string) {
  await app.choose('ID Type', 'UMID');
  await app.type('ID Number', '0111-222');
  await app.pickDate(expiryLabel, idExpiry);
}
