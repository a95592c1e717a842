import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('SendMoney', 'Send Money');
