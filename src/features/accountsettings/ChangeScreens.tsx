import { Picture } from '@/components/basics/Picture';
import { TabPages } from '@/components/lists/TabPages';
import { SheetPanel } from '@/components/page/Sheet';
import type { PictureName } from '@/core/images';
import { ChangePage } from './ChangePage';
import {
  emailAddress,
  forgottenTransactionPassword,
  loginPassword,
  mobileNumber,
  transactionPassword,
} from './changes';

const above = (name: PictureName) => (
  <Picture name={name} width="100%" height={130} style={{ flexShrink: 1 }} />
);

export const ChangeEmail = () => (
  <SheetPanel above={above('changeemail')}>
    <ChangePage change={emailAddress} />
  </SheetPanel>
);

export const ChangeMobile = () => (
  <SheetPanel above={above('changeemail')}>
    <ChangePage change={mobileNumber} />
  </SheetPanel>
);

export const ChangeLoginpass = () => (
  <SheetPanel above={above('changetranspass')}>
    <ChangePage change={loginPassword} />
  </SheetPanel>
);

export const ChangeTranspass = () => (
  <SheetPanel above={above('changetranspass')}>
    <TabPages tabs={['Change Password', 'Forgot Password']} stripStyle={{ marginTop: 20 }}>
      <ChangePage change={transactionPassword} />
      <ChangePage change={forgottenTransactionPassword} />
    </TabPages>
  </SheetPanel>
);
