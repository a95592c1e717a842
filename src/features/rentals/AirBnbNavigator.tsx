import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('AirBnb', 'AirBnb');
