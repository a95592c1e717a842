import { defineStack } from '@/components/stack';
import { MenuToCome } from './MenuToCome';

export default defineStack([{ name: 'Franchise', title: 'Franchise', screen: MenuToCome }]);
