// The words that the formatters need. The texts live on a floor above, which hands its lookup down.

export type Word = 'date.today' | 'date.tomorrow' | 'date.yesterday' | 'optionsOverview.amount';
type Translator = (key: Word) => string;

let translator: Translator = (key) => key;

export const setTranslator = (lookup: Translator) => {
  translator = lookup;
};

export const translate = (key: Word) => translator(key);
