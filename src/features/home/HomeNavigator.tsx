import { defineStack } from '@/components/stack';
import { AllService } from './AllService';

export default defineStack([
  { name: 'AllService', title: 'All Services', header: 'none', screen: AllService },
]);
