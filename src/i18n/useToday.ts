import { useSyncExternalStore } from 'react';
import { nowInModelFormat } from '@/core/bankCalendar';
import { i18n } from './i18n';

/**
 * Today, also once a day has begun under the component. While it renders, a call of `nowInModelFormat` won't do: React
 * Compiler keeps its result, or what is computed from it.
 */
export const useToday = () => useSyncExternalStore(i18n.subscribe, nowInModelFormat, nowInModelFormat);
