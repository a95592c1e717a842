/*
 * Gathers the generated settings under the names that the API clients use, and adds a few fixed
 * values.
 */
import { settings } from '@/core/settings.generated';

export { usesSandbox } from '@/core/settings.generated';

/**
 * The clients join an address and a path as plain text, and their paths begin with a slash. An
 * address that doesn't start with `http:` or `https:` makes `http` report the service as
 * unavailable.
 */
export const ApiConfig = {
  urlv2: settings.jsonService,
  urltolvo: settings.gateway,
  googleurl: settings.maps,
  tiles: {
    address: settings.mapTiles,
    credit: settings.mapTilesCredit,
  },
  webPortal: settings.webPortal,
  mobile: settings.mobileService,
  graph: settings.graph,
  flags: settings.flags,
  flightFlags: settings.flightFlags,
  hotelGallery: settings.hotelGallery,
  samplePictures: settings.samplePictures,
  supportSite: settings.supportSite,
  reportsPortal: settings.reportsPortal,
  helpdesk: settings.helpdesk,
  referralSite: settings.referralSite,
  dragonpayPayPage: settings.dragonpayPayPage,
  credential: settings.basicCredential,
  platform: settings.platformKey,
  appid: settings.applicationId,
  aedFundMethod: settings.aedFundMethod,
  buyCodeTracking: settings.buyCodeTracking,
  placeholderIp: settings.placeholderIp,
  appver: '19.41.0',
  flag: '2',
  faceDebugAccount: settings.faceDebugAccount,
} as const;
