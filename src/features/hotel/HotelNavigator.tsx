import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Hotel', 'Hotels');
