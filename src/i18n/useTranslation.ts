import { useSyncExternalStore } from 'react';
import { i18n } from './i18n';

/**
 * Returns `t`, `translateMessage` and the language code, and re-renders the component when the language
 * changes.
 */
export const useTranslation = () => useSyncExternalStore(i18n.subscribe, i18n.current, i18n.current);
