import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('SearchAvailability', 'Hotels');
