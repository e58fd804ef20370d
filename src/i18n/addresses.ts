// The addresses, phone numbers and documents that the texts name, per language.
import {
  BANK_URL,
  CUSTOMER_SUPPORT_MAIL,
  CUSTOMER_SUPPORT_NUMBER,
  DOCUMENTS,
} from '@/core/network/endpoints';

type LanguageCode = 'et' | 'en' | 'ru';

/** A page of the bank's document store: terms, price lists, consents. */
export const documentAddress = (language: LanguageCode, name: string) => `${DOCUMENTS}/${language}/${name}`;

const contact = {
  supportPhone: CUSTOMER_SUPPORT_NUMBER,
  supportEmail: CUSTOMER_SUPPORT_MAIL,
};

/** Stays on one line: an invisible joiner follows each dash. */
const unbroken = (hours: string) => hours.replaceAll(' ', '\u00a0').replaceAll('–', '–\u2060');

export const addresses = {
  et: {
    ...contact,
    supportHours: unbroken('E–R 08.30–19.00'),
    internetBank: `${BANK_URL}/home`,
  },
  en: {
    ...contact,
    supportHours: unbroken('Mon–Fri 08.30–19.00'),
    internetBank: `${BANK_URL}/home-eng`,
  },
  ru: {
    ...contact,
    supportHours: unbroken('пн–пт 08.30–19.00'),
    internetBank: `${BANK_URL}/home-rus`,
  },
} as const;
