import { comingSoon } from '@/components/page/ComingSoon';

export default comingSoon('CorvaneShop', 'Corvane Shop');
