// The language that formatters write in. `i18n` is a higher layer, so it injects itself.

export type Word = 'date.today' | 'date.tomorrow' | 'date.yesterday';

interface Translator {
  t: (key: Word) => string;
  readonly language: string;
}

let translator: Translator = { t: (key) => key, language: 'en' };

export const setTranslator = (value: Translator) => {
  translator = value;
};

export const translate = (key: Word) => translator.t(key);
export const currentLanguage = () => translator.language;
