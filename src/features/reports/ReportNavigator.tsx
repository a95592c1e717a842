import { comingSoon } from '@/components/ComingSoon';

export default comingSoon('ReportScreen', 'Activities and Reports');
