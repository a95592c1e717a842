import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Members', 'Members');
