import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('Login', 'Add Account');
