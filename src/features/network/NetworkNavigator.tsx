import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Network', 'Network');
