import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Portfolio', 'Portfolio');
