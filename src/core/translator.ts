// The translations that formatters need. `i18n` is a higher layer, so it injects its lookup.

export type Word = 'date.today' | 'date.tomorrow' | 'date.yesterday';
type Translator = (key: Word) => string;

let translator: Translator = (key) => key;

export const setTranslator = (lookup: Translator) => {
  translator = lookup;
};

export const translate = (key: Word) => translator(key);
