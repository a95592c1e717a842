import { defineStack } from '@/components/page/stack';
import { AccountSetting } from './AccountSetting';
import { ChangeEmail, ChangeLoginpass, ChangeMobile, ChangeTranspass } from './ChangeScreens';

const title = 'Account Setting';

export default defineStack([
  { name: 'AccountSetting', title, screen: AccountSetting },
  { name: 'ChangeEmail', title, screen: ChangeEmail },
  { name: 'ChangeMobile', title, screen: ChangeMobile },
  { name: 'ChangeTranspass', title, screen: ChangeTranspass },
  { name: 'ChangeLoginpass', title, screen: ChangeLoginpass },
]);
