import { settings } from '@/core/settings.generated';

export type Contacts = {
  /** The id that opens a chat in the Messenger app: `fb-messenger://user-thread/<id>`. */
  messenger: string;
  phone: string;
  email: string;
};

export const customerCare: Contacts = {
  messenger: settings.careMessenger,
  phone: settings.carePhone,
  email: settings.careEmail,
};

export const travelDesk: Contacts = {
  messenger: settings.travelMessenger,
  phone: settings.travelPhone,
  email: settings.travelEmail,
};
