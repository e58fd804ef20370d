import { useSyncExternalStore } from 'react';
import { nowInModelFormat } from '@/core/bankCalendar';
import { i18n } from './i18n';

/**
 * Today's date, also after midnight on a screen that stays open. A render that calls `nowInModelFormat` would stay at
 * yesterday, as React Compiler caches the result.
 */
export const useToday = () => useSyncExternalStore(i18n.subscribe, nowInModelFormat, nowInModelFormat);
