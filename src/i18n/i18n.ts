// The translation engine: holds the translation tables and looks keys up in the current language.

import { createListeners } from '@/core/listeners';
import { loadWithRetry, reportIfOverdue } from '@/core/scripts';
import { setTranslator } from '@/core/translator';
import { setPageLanguage } from '@/platform/locale';
import { bulletPoint } from './bulletPoint';
import { firstTexts } from './firstTexts';
import type { TextValues, Translate } from './keys';

type TextTree = { readonly [name: string]: string | TextTree | readonly TextTree[] };
type Texts = ReadonlyMap<string, string>;

const tableLoaders = {
  et: async (): Promise<TextTree> => (await import('./et')).et,
  en: async (): Promise<TextTree> => (await import('./en')).en,
  ru: async (): Promise<TextTree> => (await import('./ru')).ru,
};

export type LanguageCode = keyof typeof tableLoaders;

export const fallbackLanguage = 'et';
const tables = new Map<LanguageCode, Texts>();
const initialTexts: Texts = new Map([['bulletPoint', bulletPoint]]);

export const isLanguageCode = (code: string): code is LanguageCode => Object.hasOwn(tableLoaders, code);

/** Flattens a table to dotted keys. An entry's own name may contain dots, too. */
export const flattenTexts = (tree: TextTree): Texts => {
  const texts = new Map<string, string>();
  const addGroup = (group: TextTree | readonly TextTree[], path: string) => {
    for (const [name, entry] of Object.entries<TextTree[string]>(group)) {
      if (typeof entry === 'string') texts.set(path + name, entry);
      else addGroup(entry, `${path}${name}.`);
    }
  };
  addGroup(tree, '');
  return texts;
};

const loadTable = async (code: LanguageCode): Promise<Texts> => {
  const loaded = tables.get(code);
  if (loaded) return loaded;
  const texts = flattenTexts(await loadWithRetry(tableLoaders[code]));
  tables.set(code, texts);
  return texts;
};

const characterReferences: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
  '/': '&#x2F;',
};
const escapeMarkup = (value: string) =>
  value.replace(/[&<>"'/]/g, (character) => characterReferences[character] ?? character);

const valueAt = (values: TextValues, placeholder: string) => {
  const [name = '', member] = placeholder.split('.');
  const value = values[name];
  return String((typeof value === 'object' ? value[member ?? ''] : value) ?? '');
};

const fillPlaceholders = (text: string, values: TextValues) => {
  // The markup renderer decodes character references; a plain text is shown as it is.
  const hasMarkup = /<\/\w+>/.test(text);
  return text.replace(/\{\{([\w.]+)\}\}/g, (_, placeholder: string) => {
    const value = valueAt(values, placeholder);
    return hasMarkup ? escapeMarkup(value) : value;
  });
};

const findText = (texts: Texts, key: string) => texts.get(key) ?? initialTexts.get(key) ?? key;

// New function identities per language and day, so that memoized results are recomputed.
const createLookups = (language: LanguageCode, texts: Texts) => {
  const t: Translate = (key, ...[values]) => {
    const text = findText(texts, key);
    return values ? fillPlaceholders(text, values) : text;
  };
  return { language, t, translateMessage: (text: string) => findText(texts, text) };
};

let shownTexts = initialTexts;
let current = createLookups(fallbackLanguage, shownTexts);
let currentTexts: Texts | undefined;
let lastChange = 0;
const { subscribe, notify } = createListeners();

const activate = (code: LanguageCode, texts: Texts) => {
  shownTexts = texts;
  current = createLookups(code, texts);
  setPageLanguage(code);
};

const changeLanguage = async (code: LanguageCode) => {
  lastChange += 1;
  const thisChange = lastChange;
  const texts = await reportIfOverdue(loadTable(code));
  if (thisChange !== lastChange || texts === currentTexts) return;
  currentTexts = texts;
  activate(code, texts);
  notify();
};

/** Looks up a text outside React. Components use `useTranslation`, which re-renders them on a language change. */
export const t: Translate = (key, ...values) => current.t(key, ...values);

/** Translates an external string that may be a key, such as an error code. Anything else is returned unchanged. */
export const translateMessage = (text: string) => current.translateMessage(text);

export const i18n = {
  t,
  get language() {
    return current.language;
  },
  /** Activates the few bundled texts synchronously. */
  activateFirstTexts: (code: LanguageCode) => {
    if (!currentTexts) activate(code, flattenTexts(firstTexts[code]));
  },
  /** Loads the language's texts and switches to them, the names of months and weekdays included. */
  changeLanguage,
  /** Call when a day begins: what said "today" is computed anew, as for another language. */
  renew: () => {
    current = createLookups(current.language, shownTexts);
    notify();
  },
  subscribe,
  current: () => current,
};
setTranslator(i18n);
