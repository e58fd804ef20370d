/*
 * Checks how the language is chosen at start and what depends on it: plural forms and the intro's
 * pages. The start-up cases fake the device's locale and prepare the stored entry, run
 * `setLanguageFromStorage`, and then compare the engine, the translator, the shared preference and
 * the storage. Storage and the engine's current language outlast a single case, so each case sets
 * up what it relies on.
 */
import { expect, test, vi } from 'vitest';
import { getItemData, removeItemData, setItemData } from '@/core/storage';
import { currentLanguage } from '@/core/translator';
import { getSharedPreference } from '@/platform/sharedPreferences';
import { i18n, type LanguageCode, t } from './i18n';
import { getAdvertisements, getCountedWord, getLanguage, setLanguageFromStorage } from './languages';

/**
 * `navigator.language` is a read-only accessor, so its getter is replaced instead of a value being
 * assigned.
 */
const setDeviceLocale = (locale: string) => vi.spyOn(navigator, 'language', 'get').mockReturnValue(locale);

// The locale is looked up as a whole once a `-u-` extension is cut off:
// `et-EE-u-fw-mon-mu-celsius` becomes `et-EE` and gives `et`. For some locales the region
// outweighs the language, as `en-EE` gives `et` and `en-RU` gives `ru`. Nothing is derived from a
// part of the locale: `ru` has its own entry, but `et` and `ru-EE` have none and get `en`.
test.each([
  ['et-EE', 'et'],
  ['et_EE', 'et'],
  ['et-EE-u-fw-mon-mu-celsius', 'et'],
  ['en-EE', 'et'],
  ['ru-RU', 'ru'],
  ['en-RU', 'ru'],
  ['ru', 'ru'],
  ['et', 'en'],
  ['ru-EE', 'en'],
  ['fi-FI', 'en'],
  ['', 'en'],
])('a device set to "%s" gets %s', (locale, language) => {
  setDeviceLocale(locale);
  expect(getLanguage()).toBe(language);
});

// `spoken` is the language put to use and `keeps` is what storage holds afterwards. They differ
// for `lv`: it isn't supported, so the texts are Estonian, yet the stored choice isn't
// overwritten. In the first row nothing is stored, so the device's language is both used and
// saved.
test.each([
  { locale: 'en-EE', stored: null, spoken: 'et', keeps: 'et' },
  { locale: 'ru', stored: '', spoken: 'ru', keeps: 'ru' },
  { locale: 'et-EE', stored: 'ru', spoken: 'ru', keeps: 'ru' },
  { locale: 'en-GB', stored: 'lv', spoken: 'et', keeps: 'lv' },
])('starting with "$stored" stored on $locale', async ({ locale, stored, spoken, keeps }) => {
  setDeviceLocale(locale);
  // `null` stands for no entry at all. It has to be removed explicitly, because an earlier case
  // may have left one.
  await (stored === null ? removeItemData('lang') : setItemData('lang', stored));

  await setLanguageFromStorage();

  // For `lv` this is the fallback language and not the device's, since `en-GB` alone would have
  // given `en`.
  expect(i18n.language).toBe(spoken);
  // The core code asks the translator, which i18n.ts registers itself with when it is loaded, so
  // both have to agree.
  expect(currentLanguage()).toBe(spoken);
  // The shared preference receives the language actually in use, so it never gets the unsupported
  // `lv`.
  expect(await getSharedPreference('lang')).toBe(spoken);
  // `readLanguage` writes to storage only if it found no language there, so an existing choice
  // survives the start.
  expect(await getItemData('lang')).toBe(keeps);
});

/**
 * Each form is listed with the counts that take it. Estonian and English use the singular for
 * exactly 1, so 21 is plural there. Russian goes by the last digit except for 11 to 14: 21 and 101
 * end in 1 and give "день", 104 ends in 4 and gives "дня", but 112 leaves 12 when divided by 100
 * and gives "дней" in spite of its last digit.
 */
const counts: [LanguageCode, Parameters<typeof getCountedWord>[0], Record<string, number[]>][] = [
  ['et', 'day', { päev: [1], päeva: [0, 2, 11, 21] }],
  ['en', 'month', { month: [1], months: [0, 2, 11, 21] }],
  ['ru', 'day', { день: [1, 21, 101], дня: [2, 3, 4, 22, 104], дней: [0, 5, 11, 12, 14, 20, 25, 111, 112] }],
  ['ru', 'month', { месяц: [1, 31], месяца: [3, 22], месяцев: [0, 11, 13, 20, 36] }],
  ['ru', 'year', { год: [1, 21], года: [2, 4, 23], лет: [5, 11, 14, 20] }],
];

test.each(counts)('%s: the plural forms of %s', async (language, word, forms) => {
  // `t` uses the active language while `getCountedWord` is told one, so the two have to match.
  // Under another language the keys for two to four would not be found, as only Russian has them.
  await i18n.changeLanguage(language);
  for (const [form, numbers] of Object.entries(forms)) {
    for (const number of numbers) {
      // The number stands on both sides and so can't affect the result; it is there to show in a
      // failure which count got the wrong form.
      expect(`${number} ${t(getCountedWord(word, number, language))}`).toBe(`${number} ${form}`);
    }
  }
});

// `getAdvertisements` calls `getLanguage`, which reads the device's locale, and doesn't consult
// the engine. The two languages are made to differ below, as the test would prove nothing if they
// were the same.
test('the intro stays in the device’s language when another one is chosen', async () => {
  setDeviceLocale('et-EE');
  await i18n.changeLanguage('ru');
  const [first] = getAdvertisements().data;
  // The id is the page's position as a string. `toMatchObject` leaves the image fields unchecked,
  // and the line break is part of the title.
  expect(first).toMatchObject({ id: '0', title: 'Maksed on Eestis ja\n Euroopas tasuta.' });
});
