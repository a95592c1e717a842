import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('RiderServices', 'Rider Services');
