import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Insurance', 'Insurance');
