import { defineStack } from '@/components/stack';
import { MenuToCome } from './MenuToCome';

export default defineStack([{ name: 'Wallet', title: 'Wallet', screen: MenuToCome }]);
