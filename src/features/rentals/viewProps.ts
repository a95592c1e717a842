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

/** What the member has chosen so far. A view may only read what earlier views have set. */
export type RentalSelection = {
  search: RentalSearchParams;
  found: RentalProperty[];
  property: RentalProperty;
  /** The property's rooms that are large enough for the guests. */
  rooms: RentalRoom[];
  room: RentalRoom;
  selected: RentalRoom[];
};

export type RentalViewProps = RentalSelection & {
  showView: (view: ViewName, choice?: Partial<RentalSelection>) => void;
  /**
   * Updates the chosen property or room after an edit, unless the member has chosen another
   * meanwhile.
   */
  updateRecord: (key: 'property' | 'room', record: RentalProperty | RentalRoom) => void;
};

/**
 * The rentals screen that is open now. A payment ends the booking there, even if the member has
 * left and reopened the screen in the meantime.
 */
export const currentHub = {
  /** Shows the rentals' first view if the member is still in a booking. */
  endBooking() {},
};
