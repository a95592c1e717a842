import { defineStack } from '@/components/page/stack';
import { Referral } from './Referral';
import { ReferralQrCode } from './ReferralQrCode';

export default defineStack([
  { name: 'Referral', title: 'Refer Friends', screen: Referral },
  { name: 'ReferralQrCode', title: 'Refer Friends', header: 'none', screen: ReferralQrCode },
]);
