import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Network', 'Network');
