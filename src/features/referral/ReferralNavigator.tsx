import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Referral', 'Refer Friends');
