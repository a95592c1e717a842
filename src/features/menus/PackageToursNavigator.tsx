import { defineStack } from '@/components/stack';
import { MenuToCome } from './MenuToCome';

export default defineStack([{ name: 'PackageTours', title: 'Package Tours', screen: MenuToCome }]);
