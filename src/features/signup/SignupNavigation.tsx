import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Register', 'Register');
