import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Bills', 'Bills Payment');
