/*
 * Exercises the translation engine through its public functions: a lookup before loading, lookups
 * in each language, and a change of language while a component is mounted. The engine keeps its
 * tables and current language in module variables, so the tests share that state and their order
 * matters. Each later test therefore switches language itself before it looks anything up. The
 * last one delays a load on purpose to make two changes overlap.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { formatDateCloseRangeNamely } from '@/core/dates';
import * as scripts from '@/core/scripts';
import { i18n, type LanguageCode, t, translateMessage } from './i18n';
import { useTranslation } from './useTranslation';

// Has to run first. Once a table has been activated by another test, this would no longer show
// that the engine can answer from its initial texts alone.
test('the list bullet is available before any language has loaded', () => {
  expect(t('bulletPoint')).toBe('•');
});

/**
 * An object value is reached through dotted placeholders: `valueAt` splits `amount.value` at the
 * dot, takes `amount` from the values and then its member `value`.
 */
const amount = { value: '12,50', currency: 'EUR' };
/**
 * The name is left out because the case that uses these values adds one with markup characters in
 * it.
 */
const applicant = { date: '01.02.2026', iban: 'EE12', email: 'mari@tamm.example', phone: '5555' };

/**
 * The lookups are functions because `t` reads the current language when called; a plain `t(...)`
 * here would run before any language is active. A name with `&` and `<` appears twice: the
 * greeting has no closing tag, so the name stays as typed, while the preview text contains markup,
 * so `</b>` in the name becomes `&lt;&#x2F;b&gt;`. `slogans.2.title` checks that arrays are
 * flattened by index. `errors` comes back unchanged because it isn't the key of a text. The
 * patterns pin down only the part that matters, and `\s` also accepts a no-break space.
 */
const lookups: [language: LanguageCode, lookUp: () => string, expected: string | RegExp][] = [
  ['et', () => t('confirmation.yesno.no'), 'Ei'],
  ['en', () => t('confirmation.yesno.no'), 'No'],
  ['ru', () => t('confirmation.yesno.no'), 'Нет'],
  ['en', () => t('requestError.title'), 'A problem occurred!'],
  ['ru', () => t('bulletPoint'), '•'],
  ['en', () => t('paymentConfirmForm.mastercardPayment.seconds'), ''],
  ['et', () => t('paymentConfirmForm.mastercardPayment.seconds'), 'sekundit'],
  ['et', () => t('cardsView.ordering.types.OV.slogans.2.title'), /^\p{Lu}.*\p{Ll}/u],
  ['et', () => t('authenticationKnownUser.greeting', { name: 'Õie & <Co>' }), 'Tere, Õie & <Co>'],
  ['en', () => t('paymentConfirmForm.details', { amount, receiver: 'A&B' }), /A&B.*12,50\sEUR/s],
  ['ru', () => t('overviewGreetings.CHRISTMAS', { name: 'Mari' }), /^[^{M]+$/],
  [
    'et',
    () => t('incomeOvertake.sheet.application.previewText', { ...applicant, name: 'Õie & <b>Co</b>' }),
    /Õie &amp; &lt;b&gt;Co&lt;&#x2F;b&gt;/,
  ],
  ['et', () => translateMessage('authentication.mobile_id.timeout'), 'PINi sisestamise aeg sai läbi!'],
  ['et', () => translateMessage('Kontol ei ole raha.'), 'Kontol ei ole raha.'],
  ['et', () => translateMessage('errors'), 'errors'],
];

test.each(lookups)('in %s, %s', async (language, lookUp, expected) => {
  // The table loads asynchronously, so without the wait the lookup would still use the previous
  // case's language.
  await i18n.changeLanguage(language);
  // A string has to equal the whole text, with characters such as `.` and `!` taken literally;
  // only a RegExp may match a part of it.
  expect(lookUp()).toEqual(typeof expected === 'string' ? expected : expect.stringMatching(expected));
});

test('a language change re-renders texts and month names; the last choice wins', async () => {
  // Starts from a known language, whatever the cases above left active.
  await i18n.changeLanguage('et');
  const { result } = renderHook(() => useTranslation().t('next'));
  expect(result.current).toBe('Edasi');

  // A gate that holds back the English load until `arrive` is called, which makes the order of
  // completion certain instead of a matter of timing.
  const { promise: arrival, resolve: arrive } = Promise.withResolvers<void>();
  // Only the next call is replaced, and that is the English one. The Russian change after it goes
  // through the real function and can finish first.
  vi.spyOn(scripts, 'reportIfOverdue').mockImplementationOnce((loading) => arrival.then(() => loading));
  // Not awaited, as it can't finish yet. The call still runs up to its first `await`, so it has
  // taken its change number and used up the mocked call before the Russian change begins.
  const english = i18n.changeLanguage('en');
  // `act` lets React process the re-render that `notify` sets off, so that `result.current` is up
  // to date afterwards.
  await act(() => i18n.changeLanguage('ru'));
  arrive();
  // English now resumes with a change number lower than `lastChange`, so `changeLanguage` returns
  // before it activates or notifies anything. Waiting for it matters: otherwise the checks below
  // could pass merely because it hadn't finished.
  await act(() => english);

  expect(result.current).toBe('Далее');
  // Dates have to follow the language as well. Russian puts the month in the genitive after a day
  // number, hence "мая" and not "май".
  expect(formatDateCloseRangeNamely('2026-05-02', 'D MMMM')).toBe('2 мая');
});
