import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Login', 'Add Account');
