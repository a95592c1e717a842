import { defineStack } from '@/components/stack';
import { MenuToCome } from './MenuToCome';

export default defineStack([{ name: 'Marketplace', title: 'Marketplace', screen: MenuToCome }]);
