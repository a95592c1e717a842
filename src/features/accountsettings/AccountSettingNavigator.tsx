import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('AccountSetting', 'Account Setting');
