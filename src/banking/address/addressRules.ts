// Delivery addresses and the country list.
import type { ProfileAddress } from '@/core/store/profileRecords';
import { includesText } from '@/core/values';
import type { LanguageCode } from '@/i18n/i18n';

export type FoundAddress = {
  id: string;
  street: string;
  city: string | null;
  partOfCity: string | null;
  full: string;
  postalCode: string | null;
};

/**
 * Null and empty parts are dropped before the join, so city `Viljandi` with an empty `partOfCity`
 * gives `Viljandi` without a space at the end. The country code is fixed: a search result carries
 * none of its own.
 */
export const toAddress = ({ id, street, city, partOfCity, full, postalCode }: FoundAddress) => ({
  id,
  place: street,
  location: [city, partOfCity].filter(Boolean).join(' '),
  postalCode: postalCode ?? '',
  countryCode: 'EE',
  full,
});

/**
 * The street alone decides; one made up of spaces counts as no address.
 */
export const hasAddress = ({ place }: ProfileAddress) => Boolean(place?.trim());

/** The `InputCustomerAddress` of a request. */
export const toPostalAddress = (address: ProfileAddress | null) => ({
  place: address?.place ?? '',
  location: address?.location ?? '',
  countryCode: address?.countryCode ?? '',
  postalCode: address?.postalCode ?? '',
});

export type Country = { alpha2Code: string; nameET: string; nameEN: string; nameRU: string };

export const ESTONIA: Country = { alpha2Code: 'EE', nameET: 'Eesti', nameEN: 'Estonia', nameRU: 'Эстония' };

const nameFields = { et: 'nameET', en: 'nameEN', ru: 'nameRU' } as const;

export const countryName = (country: Country, language: LanguageCode) => country[nameFields[language]];

export type TypedAddress = { place: string; location: string; postalCode: string; country: Country };

export const emptyTypedAddress: TypedAddress = { place: '', location: '', postalCode: '', country: ESTONIA };

/** Undefined until street, city and postal code all hold text. */
export const completeAddress = (typed: TypedAddress, language: LanguageCode): ProfileAddress | undefined => {
  // The trimmed values are both the ones checked and the ones returned, so `Kase talu ` is stored
  // as `Kase talu`.
  const [place, location, postalCode] = [typed.place.trim(), typed.location.trim(), typed.postalCode.trim()];
  if (!place || !location || !postalCode) return undefined;
  const full = [place, location, postalCode, countryName(typed.country, language)].join(', ');
  // `full` names the country in the given language, while `countryCode` is the same in every
  // language.
  return { id: '', place, location, postalCode, countryCode: typed.country.alpha2Code, full };
};

/**
 * The order of the codes is the order in which the neighbours are shown.
 */
const NEIGHBOURS = ['EE', 'LV', 'LT', 'FI', 'SE'];
const MIN_QUERY_LENGTH = 2;

/** The neighbouring countries first, without a title, then the others under their initial. */
export const countrySections = (countries: readonly Country[], language: LanguageCode, query = '') => {
  const nameOf = (country: Country) => countryName(country, language);
  // The length is taken from the query as typed. A single letter is treated like no query and
  // leaves the list whole.
  const search = query.length < MIN_QUERY_LENGTH ? '' : query;
  const matches = countries.filter((country) => includesText(nameOf(country), search));
  // Going through the codes, not the countries, gives the order of `NEIGHBOURS` whatever the order
  // of the input. A code without a match adds nothing.
  const neighbours = NEIGHBOURS.flatMap((code) => matches.filter(({ alpha2Code }) => alpha2Code === code));
  // `includes` compares by reference, which works because both lists come from `matches`. The
  // filter makes a new array, so the sort leaves the caller's list as it is. Names are compared by
  // character code, which puts `Ü` after `Z`.
  const others = matches
    .filter((country) => !neighbours.includes(country))
    .sort((a, b) => Number(nameOf(a) > nameOf(b)) - Number(nameOf(a) < nameOf(b)));
  const ordered = [...neighbours, ...others];

  const sections = new Map<string, Country[]>();
  for (const [index, country] of ordered.entries()) {
    const title = index < NEIGHBOURS.length ? '' : nameOf(country).charAt(0).toUpperCase();
    // A Map keeps the order in which its keys were first set, so the sections follow `ordered`.
    sections.set(title, [...(sections.get(title) ?? []), country]);
  }
  return [...sections].map(([title, rows]) => ({ title, rows }));
};
