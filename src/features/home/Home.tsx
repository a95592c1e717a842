import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('HomeScreen', 'Home');
