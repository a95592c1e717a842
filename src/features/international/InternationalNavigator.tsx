import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('International', 'International Flight');
