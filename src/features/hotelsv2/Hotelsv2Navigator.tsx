import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('SearchAvailability', 'Hotels');
