import { defineStack } from '@/components/page/stack';
import { Reports } from './Reports';

export default defineStack([
  { name: 'ReportScreen', title: 'Activities and Reports', header: 'white', screen: Reports },
]);
