import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Domestic', 'Domestic Flight');
