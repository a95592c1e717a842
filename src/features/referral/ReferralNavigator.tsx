import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Referral', 'Refer Friends');
