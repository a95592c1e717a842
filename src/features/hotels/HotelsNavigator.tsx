import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Hotels', 'Online Booking');
