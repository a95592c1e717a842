import type { RentalProperty, RentalRoom, RentalSearchParams } from './records';

export type ViewName =
  | 'tiles'
  | 'search'
  | 'results'
  | 'property'
  | 'roomChoice'
  | 'room'
  | 'summary'
  | 'conversation'
  | 'threads'
  | 'dashboard'
  | 'ownProperties'
  | 'ownProperty'
  | 'addProperty'
  | 'editProperty'
  | 'ownRooms'
  | 'ownRoom'
  | 'addRoom'
  | 'editRoom';

/** What was chosen on the way. A view reads only what the views before it have given. */
export type RentalSelection = {
  search: RentalSearchParams;
  found: RentalProperty[];
  property: RentalProperty;
  /** Those of the property that take the party. */
  rooms: RentalRoom[];
  room: RentalRoom;
  /** In the order of their selection. */
  selected: RentalRoom[];
};

/** What every view gets. */
export type RentalViewProps = RentalSelection & {
  showView: (view: ViewName, choice?: Partial<RentalSelection>) => void;
  /** Puts an edited record in the place of the chosen one, if that is still the same. */
  updateRecord: (key: 'property' | 'room', record: RentalProperty | RentalRoom) => void;
};

/** Of the hub that is open by then: a booking may outlast the one in which it began. */
export const mountedHub = {
  /** Leads from the steps of a booking back to the tiles. */
  endBooking() {},
};
