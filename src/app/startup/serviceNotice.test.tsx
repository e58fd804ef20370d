/*
 * Checks the downtime notice against a bank answer whose texts are incomplete: one language lacks
 * the details, another lacks the whole entry.
 */
import { notSee, openApp, see } from '@tests/app';
import { expect, test } from 'vitest';
import type { LanguageCode } from '@/i18n/i18n';

const notice = { et: { title: 'Hooldus', details: 'Kell 2' }, en: { title: 'Maintenance' } };

test.for<{ language: LanguageCode; kind: string; text?: string }>([
  { language: 'et', kind: 'appWarning', text: 'Hooldus Kell 2' },
  { language: 'en', kind: 'appWarning', text: 'Maintenance' },
  { language: 'ru', kind: 'appWarning' },
  { language: 'ru', kind: 'appDownTime' },
])('a notice ($kind) without all its texts shows $text in "$language"', async ({ language, kind, text }) => {
  const { bank } = await openApp({
    language,
    prepare: ({ bank }) =>
      bank.on('/restrictionsInfo.json', async () =>
        Response.json({ [kind]: true, [`${kind}Notification`]: notice }),
      ),
  });
  // Proves that the notice was asked for. Without it, the cases that expect no text could pass
  // because nothing had been requested.
  expect(bank.sent('/restrictionsInfo.json')).not.toEqual([]);
  // Title and details are joined by a line break, so the first space of "Hooldus Kell 2" becomes a
  // pattern for any white space.
  if (text) await see(new RegExp(text.replace(' ', '\\s')));
  else {
    await see('Kadri Lepik');
    await notSee(/undefined|Hooldus|Maintenance|Возникла проблема/, { within: 2 });
  }
});
