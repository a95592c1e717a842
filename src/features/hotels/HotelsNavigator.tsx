import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Hotels', 'Online Booking');
