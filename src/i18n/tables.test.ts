// Part of `npm run check`.
import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { en } from './en';
import { et } from './et';
import { flattenTexts } from './i18n';
import { ru } from './ru';

/** What a text must share with its translations: its placeholders, its markup and whether it is empty. */
const form = (text?: string) => {
  // A key that only one of two tables has gives undefined in the other. The word cannot be
  // mistaken for another form, as those are 'text', 'empty' or begin with a brace or an angle
  // bracket.
  if (text === undefined) return 'missing';
  // Only the name of a tag counts, so a link may have another address in each language: `<a
  // href="x">y</a>` gives '<a' and '</a>'. The lazy `.*?` keeps two placeholders in one text
  // apart. `match` gives null when it finds nothing, and then the text is told only as filled or
  // empty.
  const parts = text.match(/\{\{.*?\}\}|<\w+|<\/\w+>/g) ?? [text ? 'text' : 'empty'];
  // Sorted, because word order differs between languages and a placeholder may move. Repeats are
  // kept, so a placeholder used twice in one language and once in another still counts as a
  // difference.
  return [...parts].sort().join(' ');
};

/** Those that differ on purpose. */
const exceptions = {
  en: [
    'bulletPoint',
    'ibankLangSuffix',
    'loans.businessLoan.details5',
    'paymentConfirmForm.mastercardPayment.seconds',
  ],
  ru: [
    'bulletPoint',
    'ibankLangSuffix',
    'loans.businessLoan.details5',
    'consents.campaigns.details.suffix',
    'overviewGreetings.CHRISTMAS',
    'depositDetails.daysSingle',
    'depositDetails.monthSingle',
    'depositDetails.yearUnderFive',
  ],
};

/**
 * Estonian is the reference for the other two tables. It is flattened once here for the comparison
 * below and for the search through the source at the end.
 */
const estonian = flattenTexts(et);

// Each row runs as a test of its own, with the language code in its title. `as const` keeps the
// codes as the literals 'en' and 'ru', which `exceptions[language]` needs to type-check.
test.each([
  ['en', en],
  ['ru', ru],
] as const)('%s has the texts of et, in the same shape', (language, table) => {
  const texts = flattenTexts(table);
  // The keys of both tables together, so that a text which only the translation has is found as
  // well as one that it lacks.
  const keys = new Set([...estonian.keys(), ...texts.keys()]);
  // Kept before the exceptions are taken out, since both checks below need it: the first looks for
  // differences that are not listed, the second for listed ones that are no longer differences.
  const differing = [...keys].filter((key) => form(estonian.get(key)) !== form(texts.get(key)));
  // Each message names both forms. Emptying the Russian more.title, for example, would give
  // "more.title: empty in ru, text in et" if the Estonian one is plain text.
  const faults = differing
    .filter((key) => !exceptions[language].includes(key))
    .map((key) => `${key}: ${form(texts.get(key))} in ${language}, ${form(estonian.get(key))} in et`);
  // Compared with an empty list rather than by its length, so that a failure prints every faulty
  // key at once.
  expect(faults).toEqual([]);
  // The list of exceptions cannot go stale: an entry whose two forms have become equal fails here,
  // and so does a mistyped key, which never turns up among the differences. Remove the entry when
  // its text is brought into line.
  expect(
    exceptions[language].filter((key) => !differing.includes(key)),
    'no exceptions any more',
  ).toEqual([]);
});

// An unknown outcome must open with one of two phrases, that we could not find out or that the
// bank has not said, and go on with "whether". The tables are read raw, so {{name}} is matched as
// it is written. The Russian pattern lets other words stand before «ли», because that particle
// follows the word it asks about.
test.each([
  ['et', et, /^(Meil ei õnnestunud teada saada|\{\{name\}\}: pank pole öelnud), kas /],
  ['en', en, /^(We could not find out|\{\{name\}\}: the bank has not said) whether /],
  ['ru', ru, /^(Нам не удалось выяснить|\{\{name\}\}: банк не сообщил), .*(ли|получил) /],
] as const)('%s calls an unknown outcome neither done nor failed', (_, table, doubt) => {
  const { errors, paymentConfirmForm, aftermath } = table;
  // Rewording one of these four texts in a language means keeping to that language's pattern
  // above, or changing the pattern along with it.
  const texts = [
    errors.outcomeUnknown,
    paymentConfirmForm.outcomeUnknown,
    aftermath.unknown,
    aftermath.unknownMoney,
  ];
  // The patterns are anchored with ^, so the doubt has to come at the start of the text and not
  // somewhere after a statement that sounds final.
  for (const text of texts) expect(text).toMatch(doubt);
});

// Each pattern is only the stem of the word for a signatory, so that case endings and plurals
// match too, and the i flag lets it begin a sentence.
test.each([
  ['et', et, /allkirj/i],
  ['en', en, /signator/i],
  ['ru', ru, /подписант/i],
] as const)(
  '%s asks all signatories to confirm a changed payment only if one had signed it',
  (_, table, all) => {
    const { changeSuccess, changedAndUnsigned } = table.paymentForm;
    // The order of the results follows the array: changeSuccess must not mention signatories,
    // changedAndUnsigned must. The patterns have no g flag, so `test` begins at the start of the
    // text at each call and one result does not affect the next.
    expect([changeSuccess, changedAndUnsigned].map((text) => all.test(text))).toEqual([false, true]);
  },
);

/** The bank's, which look like keys. */
const errorCodes = ['authentication.biokey.user_not_found'];

// Key names in the source are plain strings, so this test finds them by their look: quoted words
// joined by dots. It reads the files from disk by a relative path and therefore has to run from
// the project's root.
test('every text in the source that looks like a key is one', () => {
  // A key counts as known if Estonian or Russian has it.
  const keys = new Set([...estonian.keys(), ...flattenTexts(ru).keys()]);
  // Each key is cut before every dot and every digit, and the pieces are the beginnings that code
  // may complete itself. 'loans.businessLoan.details5' gives 'loans', 'loans.businessLoan' and
  // 'loans.businessLoan.details', so a number may be added to the last one in code.
  const groups = new Set(
    [...keys].flatMap((key) => Array.from(key.matchAll(/\.|\d/g), ({ index }) => key.slice(0, index))),
  );
  // Tells whether a quoted text is a broken key. With single quotes, 'service.noInternet' passes
  // as a group, 'service.noInternett' is a fault because 'service' is a group but the whole is
  // not, and 'foo.bar' passes if no group is called foo. With double quotes even
  // "service.noInternet" is a fault, as it is not a whole key.
  const isMistyped = (quote: string, text: string) => {
    // Whole keys and the bank's codes pass first, whichever quotes they stand in. Without the
    // second condition a bank code would be reported, since its first part, 'authentication', is
    // also a group of texts.
    if (keys.has(text) || errorCodes.includes(text)) return false;
    // A component's property is a whole key. Elsewhere a group's name is completed where it is used.
    return quote === '"' || (groups.has(text.split('.')[0] ?? '') && !groups.has(text));
  };
  // Tests and the tables themselves are left out, as they may hold such texts without using them
  // as keys.
  const sources = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', 'src/i18n/**'] });
  // The back reference \1 demands the same quote at both ends, and at least one dot is needed, so
  // a key of a single word is not checked. Texts in backticks and those with a slash or a hyphen,
  // such as import paths, do not match either. The message keeps the quotes, which show the rule
  // that was applied.
  const faults = sources.flatMap((file) =>
    Array.from(readFileSync(file, 'utf8').matchAll(/(["'])([a-zA-Z]\w*(?:\.\w+)+)\1/g))
      .filter(([, quote = '', text = '']) => isMistyped(quote, text))
      .map(([text]) => `${file}: ${text}`),
  );
  expect(faults).toEqual([]);
});
