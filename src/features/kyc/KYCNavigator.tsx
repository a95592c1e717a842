import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Main', 'Profile');
