import { defineStack } from '@/components/page/stack';
import { AllService } from './AllService';
import { Announcement } from './Announcement';

export default defineStack([
  { name: 'AllService', title: 'All Services', header: 'none', screen: AllService },
  { name: 'Announcement', title: 'Announcement', screen: Announcement },
]);
