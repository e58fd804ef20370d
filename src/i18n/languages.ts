// The supported languages, the current one, and what depends on it.

import type { LocalizedText } from '@/core/localizedText';
import { diagnose } from '@/core/reporting/diagnostics';
import { getParsedItem, setItemData } from '@/core/storage';
import { getDeviceLocale } from '@/platform/locale';
import { setSharedPreference } from '@/platform/sharedPreferences';
import { fallbackLanguage, i18n, isLanguageCode, type LanguageCode } from './i18n';
import type { TextKey } from './keys';

export const languageNames: Record<LanguageCode, string> = {
  et: 'Eesti keel',
  en: 'English',
  ru: 'Русский',
};

const languageOfLocale: Record<string, LanguageCode> = {
  'et-EE': 'et',
  et_EE: 'et',
  'en-EE': 'et',
  'ru-RU': 'ru',
  ru_RU: 'ru',
  'en-RU': 'ru',
  ru: 'ru',
};

/** The best match for the device's locale, which may carry units that the user prefers: "et-EE-u-mu-celsius". */
export const getLanguage = (): LanguageCode =>
  languageOfLocale[getDeviceLocale().replace(/-u-.*/, '')] ?? 'en';

const languageEntry = 'lang';

const storeNativeLanguage = (code: string) => {
  setSharedPreference(languageEntry, code).catch(() => undefined);
};

/** Remembers the user's choice and starts to apply it. */
export const setCurrentLanguage = (code: LanguageCode) => {
  storeNativeLanguage(code);
  void setItemData(languageEntry, code);
  i18n.changeLanguage(code).catch((error: unknown) => diagnose('Failed to change the language, ', error));
};

/** The language chosen earlier or, failing that, the device's. */
const readLanguage = async (): Promise<LanguageCode> => {
  const deviceLanguage = getLanguage();
  const storedLanguage = await getParsedItem<string>(languageEntry).catch(() => null);
  if (!storedLanguage) void setItemData(languageEntry, deviceLanguage);
  const wantedLanguage = storedLanguage || deviceLanguage;
  // A later version of the application may have stored a language that this one doesn't support.
  return isLanguageCode(wantedLanguage) ? wantedLanguage : fallbackLanguage;
};

/** Only the texts of the first screens. */
export const activateFirstTexts = async () => i18n.activateFirstTexts(await readLanguage());

/** Once at start: applies the user's language. */
export const setLanguageFromStorage = async () => {
  const language = await readLanguage();
  await i18n.changeLanguage(language);
  storeNativeLanguage(language);
};

const countedWords = {
  day: { one: 'depositDetails.day', few: 'depositDetails.daysSingle', many: 'depositDetails.days' },
  month: { one: 'depositDetails.month', few: 'depositDetails.monthSingle', many: 'depositDetails.months' },
  year: { one: 'depositDetails.year', few: 'depositDetails.yearUnderFive', many: 'depositDetails.years' },
} as const satisfies Record<string, Record<string, TextKey>>;

/** The key of the plural form for a count: 1 day, 2 days; 1 день, 2 дня, 5 дней. */
export const getCountedWord = (word: keyof typeof countedWords, count: number, language: string) => {
  const { one, few, many } = countedWords[word];
  if (language !== 'ru') return count === 1 ? one : many;
  const isTeen = count % 100 >= 11 && count % 100 <= 14;
  const lastDigit = count % 10;
  if (isTeen || lastDigit === 0 || lastDigit > 4) return many;
  return lastDigit === 1 ? one : few;
};

const advertisements = [
  {
    svgName: 'IconEstonia.svg',
    title: {
      et: 'Maksed on Eestis ja\n Euroopas tasuta.',
      en: 'Payments are free of charge in\n Estonia and Europe.',
      ru: 'Бесплатные переводы \nв Эстонии и Европе.',
    },
  },
  {
    svgName: 'IconFreeWithdrawal.svg',
    title: {
      et: 'Sularaha väljavõtmine on\n Euroopas tasuta.',
      en: 'Free cash withdrawals\nthroughout Europe.',
      ru: 'Бесплатное снятие наличных\n по всей Европе.',
    },
  },
  {
    svgName: 'IconCardsWhite.svg',
    title: {
      et: 'Pangakaart on Ruvo\n kliendikaart',
      en: 'The bank card is the\n Ruvo loyalty card',
      ru: 'Карта клиента Ruvo',
    },
  },
  {
    svgName: 'IconPurchaseInsurance.svg',
    title: {
      et: 'Pangakaardil on\n ostukindlustus.',
      en: 'The bankcard comes with\n purchase insurance.',
      ru: 'Страхование покупок по\n банковской карте.',
    },
  },
  {
    svgName: 'IconWallet.svg',
    title: {
      et: 'Seadista mugavaks\n maksmiseks\n Google Pay',
      en: 'Configure Google\n Pay for convenient\n payments',
      ru: 'Настройте для\n удобной оплаты\n Google Pay',
    },
  },
] as const satisfies readonly { svgName: string; title: LocalizedText }[];

/** The pages of the intro, in the device's language. */
export const getAdvertisements = () => {
  const language = getLanguage();
  return {
    data: advertisements.map(({ svgName, title }, index) => ({
      id: String(index),
      title: title[language],
      image: '',
      svgName,
    })),
  };
};
