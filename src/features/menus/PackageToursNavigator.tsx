import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('PackageTours', 'Package Tours');
