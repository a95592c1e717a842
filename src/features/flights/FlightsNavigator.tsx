import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Flight', 'Flights');
