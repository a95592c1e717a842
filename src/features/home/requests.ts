import { defineFields } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';

const first: AppState['home'] = { fund: [] };

export const home = defineFields(first, {});
