import { Picture } from '@/components/basics/Picture';
import { TabPages } from '@/components/lists/TabPages';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import type { PictureName } from '@/core/images';
import { ChangePage } from './ChangePage';
import {
  emailAddress,
  forgottenTransactionPassword,
  loginPassword,
  mobileNumber,
  transactionPassword,
} from './changes';

const banner = (name: PictureName) => (
  <Picture name={name} width="100%" height={130} style={{ flexShrink: 1 }} />
);

export const ChangeEmail = () => (
  <ScreenPanel above={banner('changeemail')}>
    <ChangePage change={emailAddress} />
  </ScreenPanel>
);

export const ChangeMobile = () => (
  <ScreenPanel above={banner('changeemail')}>
    <ChangePage change={mobileNumber} />
  </ScreenPanel>
);

export const ChangeLoginpass = () => (
  <ScreenPanel above={banner('changetranspass')}>
    <ChangePage change={loginPassword} />
  </ScreenPanel>
);

export const ChangeTranspass = () => (
  <ScreenPanel above={banner('changetranspass')}>
    <TabPages tabs={['Change Password', 'Forgot Password']} stripStyle={{ marginTop: 20 }}>
      <ChangePage change={transactionPassword} />
      <ChangePage change={forgottenTransactionPassword} />
    </TabPages>
  </ScreenPanel>
);
