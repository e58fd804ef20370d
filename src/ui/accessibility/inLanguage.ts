import type { LanguageCode } from '@/i18n/i18n';

/** For a text that isn't in the application's language: a browser's screen reader changes its voice for it. */
export const inLanguage = (lang: LanguageCode) => ({ lang });
