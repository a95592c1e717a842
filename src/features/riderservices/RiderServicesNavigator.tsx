import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('RiderServices', 'Rider Services');
