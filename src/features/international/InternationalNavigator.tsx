import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('International', 'International Flight');
