import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('Remittance', 'Remittance');
