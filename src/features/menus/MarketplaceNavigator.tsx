import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Marketplace', 'Marketplace');
