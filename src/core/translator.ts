// The language that is shown. `i18n` is a higher layer, so it injects itself.
import { useSyncExternalStore } from 'react';
import { noop } from './values';

export type Word = 'date.today' | 'date.tomorrow' | 'date.yesterday';

interface Translator {
  t: (key: Word) => string;
  readonly language: string;
  subscribe: (listener: () => void) => () => void;
}

let translator: Translator = { t: (key) => key, language: 'en', subscribe: () => noop };

export const setTranslator = (value: Translator) => {
  translator = value;
};

export const translate = (key: Word) => translator.t(key);
export const currentLanguage = () => translator.language;
export const useLanguage = () => useSyncExternalStore(translator.subscribe, currentLanguage);
