import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('SendMoney', 'Send Money');
