import type { ComponentType } from 'react';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { HotelsServices } from '@/core/serviceCatalogue';
import { Conversation, Threads } from './Chat';
import { Property, Results, Room, RoomChoice } from './guest/GuestPages';
import { Search } from './guest/Search';
import { Summary } from './guest/Summary';
import { Dashboard } from './owner/Dashboard';
import { OwnProperties, OwnProperty, OwnRoom, OwnRooms } from './owner/OwnerPages';
import { AddProperty, EditProperty } from './owner/PropertyForms';
import { AddRoom, EditRoom } from './owner/RoomForms';
import { ownerName } from './rules';
import type { RentalSelection, RentalViewProps, ViewName } from './viewProps';

const Services = ({ showView }: RentalViewProps) => (
  <ScreenLayout>
    <TileMenu
      entries={HotelsServices}
      kind="open"
      actions={{ Booking: () => showView('search'), Owner: () => showView('dashboard') }}
    />
  </ScreenLayout>
);

type View = {
  title?: string | ((chosen: RentalSelection) => string);
  /** Replaces the title: a greeting, or only a back button over the view's picture. */
  header?: 'greeting' | 'floating';
  /** Without `back`, the back button leaves the rentals. */
  back?: ViewName;
  /** The view that the header's chat icon opens. */
  chat?: ViewName;
  Content: ComponentType<RentalViewProps>;
};

export const views: Record<ViewName, View> = {
  tiles: { title: 'AirBNB', chat: 'threads', Content: Services },
  threads: { title: 'Chat', back: 'tiles', Content: Threads },

  search: { header: 'greeting', back: 'tiles', Content: Search },
  results: { title: 'Search Results', back: 'search', Content: Results },
  property: { header: 'floating', back: 'results', Content: Property },
  roomChoice: { title: 'Select Room', back: 'property', chat: 'conversation', Content: RoomChoice },
  room: { header: 'floating', back: 'roomChoice', Content: Room },
  summary: { title: 'Booking', back: 'roomChoice', Content: Summary },
  conversation: {
    title: ({ property }) => ownerName(property),
    back: 'roomChoice',
    Content: Conversation,
  },

  dashboard: { header: 'greeting', back: 'tiles', Content: Dashboard },
  ownProperties: { title: 'My Properties', back: 'dashboard', Content: OwnProperties },
  ownProperty: { header: 'floating', back: 'ownProperties', Content: OwnProperty },
  addProperty: { title: 'Add Property', back: 'ownProperties', Content: AddProperty },
  editProperty: { title: 'Edit Property', back: 'ownProperty', Content: EditProperty },
  ownRooms: { title: 'Rooms', back: 'ownProperty', Content: OwnRooms },
  ownRoom: { header: 'floating', back: 'ownRooms', Content: OwnRoom },
  addRoom: { title: 'Add Room', back: 'ownProperty', Content: AddRoom },
  editRoom: { title: 'Edit Room', back: 'ownRoom', Content: EditRoom },
};

/** Whether the view is the search or leads back to it. */
export function isBooking(view: ViewName): boolean {
  const { back } = views[view];
  return view === 'search' || (back !== undefined && isBooking(back));
}
