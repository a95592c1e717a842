import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Hotel', 'Hotels');
