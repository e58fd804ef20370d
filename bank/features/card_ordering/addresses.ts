// The address register and the country list.
import type { Address } from '../../people/types.ts';
import type { InputCustomerAddress, Resolvers } from '../../schema.generated.ts';
import { LocalizedError } from '../../server/language.ts';

/**
 * The columns are read by position: street, city, part of the city, county, postal code. A row's
 * position is also part of its address ids, so new streets belong at the end; a row put in between
 * would renumber those after it.
 */
const streets = [
  ['Telliskivi', 'Tallinn', 'Põhja-Tallinn', 'Harju maakond', '10412'],
  ['Pärnu mnt', 'Tallinn', 'Kesklinn', 'Harju maakond', '10141'],
  ['Narva mnt', 'Tallinn', 'Kesklinn', 'Harju maakond', '10117'],
  ['Koidula', 'Tallinn', 'Kadriorg', 'Harju maakond', '10125'],
  ['Sõpruse pst', 'Tallinn', 'Mustamäe', 'Harju maakond', '13415'],
  ['Vaksali', 'Tartu', 'Vaksali', 'Tartu maakond', '50410'],
  ['Rüütli', 'Tartu', 'Kesklinn', 'Tartu maakond', '51007'],
  ['Kastani', 'Tartu', 'Karlova', 'Tartu maakond', '50108'],
  ['Supeluse', 'Pärnu', '', 'Pärnu maakond', '80012'],
  ['Posti', 'Viljandi', '', 'Viljandi maakond', '71004'],
  ['Lossi', 'Kuressaare', '', 'Saare maakond', '93816'],
  ['Jõe', 'Narva', '', 'Ida-Viru maakond', '20307'],
] as const;

/**
 * Must not exceed 100, the number of ids set aside for each street, or the ids of neighbouring
 * streets would overlap.
 */
const HOUSES_PER_STREET = 60;
const MAX_RESULTS = 8;

/**
 * The whole register is built once, when the module loads, and both search and registeredAddress
 * read from it.
 */
const register = streets.flatMap(([name, city, partOfCity, county, postalCode], streetIndex) =>
  Array.from({ length: HOUSES_PER_STREET }, (_, house) => {
    // Koidula has index 3, and its fifth house has index 4, which gives 2100304. House indexes
    // start at 0 and house numbers at 1.
    const id = String(2_100_000 + streetIndex * 100 + house);
    const street = `${name} ${house + 1}`;
    const full = [street, partOfCity, city, postalCode].filter(Boolean).join(', ');
    return { id, oid: `EE${id}`, code: id, street, city, partOfCity, county, postalCode, full };
  }),
);

/**
 * Used for the keyword and for the address alike, so case, commas and repeated spaces make no
 * difference.
 */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);

/**
 * Up to three digits count as a house number, four or more do not. So 1014 finds postal code 10141
 * by its beginning, while 101 is compared only with whole words.
 */
const isHouseNumber = (word: string) => /^\d{1,3}$/.test(word);

/** Every word of the keyword begins a word of the address; a house number is matched whole. */
const search = (keyword: string) => {
  // For "koi 5" the words are koi and 5: Koidula 5 matches, Koidula 50 does not. A keyword without
  // words excludes nothing, so the first addresses of the register are returned.
  const wanted = wordsOf(keyword);
  return register
    .filter(({ full }) =>
      wanted.every((start) =>
        wordsOf(full).some((word) => (isHouseNumber(start) ? word === start : word.startsWith(start))),
      ),
    )
    .slice(0, MAX_RESULTS);
};

/**
 * The text is split at each single whitespace character, so the continued lines must not be
 * indented: extra spaces would add empty codes. The list also decides which countries
 * requireAddress accepts.
 */
const COUNTRY_CODES =
  `AD AE AL AM AR AT AU AZ BA BE BG BR CA CH CL CN CO CY CZ DE DK EE EG ES FI FR GB GE GR HR HU ID IE IL
IN IS IT JP KE KR KZ LI LT LU LV MA MC MD ME MK MT MX MY NL NO NZ PE PH PL PT RO RS SE SG SI SK SM TH TR UA US UY UZ
VN ZA`.split(/\s/);

const countries = () => {
  // The names follow the order of the language list, so the two must be changed together. Each
  // call makes the formatters anew.
  const [et, en, ru] = ['et', 'en', 'ru'].map(
    (language) => new Intl.DisplayNames(language, { type: 'region' }),
  );
  return COUNTRY_CODES.map((code) => ({
    alpha2Code: code,
    nameET: et?.of(code) ?? code,
    nameEN: en?.of(code) ?? code,
    nameRU: ru?.of(code) ?? code,
  }));
};

const invalidAddress = {
  et: 'Aadress on vigane. Kontrolli aadressi ja proovi uuesti.',
  en: 'The address is not valid. Please check it and try again.',
  ru: 'Неверный адрес. Проверьте его и попробуйте снова.',
};

/**
 * Missing input is treated like an address with empty fields and gets the same refusal. A postal
 * code is the one part that may be left out.
 */
export const requireAddress = (input?: Partial<InputCustomerAddress> | null): Address => {
  const { place, location, countryCode, postalCode } = input ?? {};
  if (!place || !location || !countryCode || !COUNTRY_CODES.includes(countryCode)) {
    throw new LocalizedError(invalidAddress);
  }
  return { place, location, countryCode, postalCode: postalCode ?? '' };
};

/**
 * There is no check of its own for an unknown id: the street and city are then missing, and
 * requireAddress refuses. For 2100304 the place is "Koidula 5" and the location "Tallinn
 * Kadriorg".
 */
export const registeredAddress = (id: string) => {
  const found = register.find((address) => address.id === id);
  const location = [found?.city, found?.partOfCity].filter(Boolean).join(' ');
  return requireAddress({ place: found?.street, location, countryCode: 'EE', postalCode: found?.postalCode });
};

export const addressResolvers: Resolvers = {
  Query: {
    findAddressWithPostalCode: (_, { keyword }) => search(keyword ?? ''),
    getCountries: countries,
  },
};
