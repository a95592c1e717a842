import { defineStack } from '@/components/page/stack';
import { Chats } from './Chats';
import { MembersMenu } from './MembersMenu';
import { NewChat } from './NewChat';
import { OnlineChat } from './OnlineChat';

const chat = [
  { name: 'Chat', title: 'Members', screen: OnlineChat },
  { name: 'Chats', header: 'none', screen: Chats },
  { name: 'NewChat', title: 'New Message', screen: NewChat },
] as const;

const FullStack = defineStack([
  { name: 'Members', title: 'Members', screen: MembersMenu },
  ...chat,
]);
const Direct = defineStack([...chat]);

/**
 * The chat button passes `router` to open the conversations without the members' menu behind them.
 */
const MembersNavigator = ({ router }: { router?: boolean }) =>
  router ? <Direct /> : <FullStack />;

export default MembersNavigator as typeof MembersNavigator & Pick<typeof FullStack, 'screens'>;
