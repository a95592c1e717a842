import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Flight', 'Flights');
