import { useSyncExternalStore } from 'react';
import { i18n } from './i18n';

/**
 * Gives a component the lookups `t` and `translateMessage` and the language's code,
 * and redraws it when the language changes.
 */
export const useTranslation = () => useSyncExternalStore(i18n.subscribe, i18n.current, i18n.current);
