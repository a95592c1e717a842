import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Bills', 'Bills Payment');
