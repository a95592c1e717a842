import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Insurance', 'Insurance');
