import { defineStack } from '@/components/page/stack';
import { AddAccount } from './AddAccount';

export default defineStack([{ name: 'Login', header: 'none', screen: AddAccount }]);
