import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Login', 'Login');
