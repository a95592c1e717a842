import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Domestic', 'Domestic Flight');
