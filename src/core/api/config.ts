import { settings } from '@/core/settings.generated';

/** Without the address of a real JSON service the app talks to the stand-in server. */
export const usesStandIn = !settings.jsonService;

/** A phone has no address that the app came from. */
const { location } = globalThis as { location?: { origin: string } };
const standIn = settings.standIn || (location?.origin ?? '');

export const ApiConfig = {
  urlv2: settings.jsonService || standIn,
  urltolvo: settings.gateway || `${standIn}/gateway`,
  googleurl: settings.maps || `${standIn}/maps/api`,
  tiles: {
    address: settings.mapTiles || `${standIn}/maps/tiles/{z}/{x}/{y}`,
    credit: settings.mapTilesCredit,
  },
  webPortal: settings.webPortal || `${standIn}/webportal?op=pa`,
  mobile: settings.mobileService || `${standIn}/mobile`,
  graph: settings.graph || `${standIn}/graph`,
  flags: settings.flags || `${standIn}/flags`,
  flightFlags: settings.flightFlags || `${standIn}/flight-flags`,
  hotelGallery: settings.hotelGallery || `${standIn}/hotel-gallery`,
  samplePictures: settings.samplePictures || `${standIn}/sample-pictures`,
  supportSite: settings.supportSite || `${standIn}/support`,
  reportsPortal: settings.reportsPortal || standIn,
  versionCheck: settings.versionCheck || `${standIn}/version`,
  helpdesk: settings.helpdesk || `${standIn}/helpdesk`,
  referralSite: settings.referralSite || standIn,
  dragonpayPayPage: settings.dragonpayPayPage || `${standIn}/dragonpay`,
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
