import { defineStack } from '@/components/stack';
import { Announcement } from './Announcement';

export default defineStack([{ name: 'Announcement', title: 'Announcement', screen: Announcement }]);
