/*
 * Checks which cards are selected and in what order, how a card's link is read, and how a
 * customer's number gets into an address. The functions are called directly, without a store or a
 * rendered screen. Most cases are table rows that name just what differs from a default card or
 * audience, so changing a default changes the meaning of many rows.
 */
import { contentCard } from '@tests/contentCards';
import { expect, test } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import type { ContentCard } from '@/platform/contentCard';
import { withProfileId } from '@/ui/web/linkTargets';
import { readCardLink } from './contentCardLinks';
import { selectContentCards } from './contentCardRules';

/**
 * The placing is the one that a card without extras falls back to, and the version is just above
 * the "250" used in the rows below.
 */
const audience = { placing: 'dash', version: '251', isLoggedInUser: true } as const;

// Comparison as text explains the "1000" row: "1" sorts before "2", so "1000" isn't above "250".
// For `celebrations` any non-empty text counts, even "false".
test.each<[Partial<ContentCard>, Partial<Parameters<typeof selectContentCards>[1]>, boolean]>([
  [{}, {}, true],
  [{}, { placing: 'loans' }, false],
  [{ extras: { PLACING: 'LOANS' } }, { placing: 'loans' }, true],
  [{ isControl: true }, {}, false],
  [{ type: 'Video' }, {}, false],
  [{ extras: { celebrations: 'false' } }, {}, false],
  [{ extras: { expo: '250' } }, {}, true],
  [{ extras: { expo: '250' } }, { version: '250' }, false],
  [{ extras: { expo: '250' } }, { version: '1000' }, false],
  [{ extras: { restriction: 'LoggedInUser' } }, {}, true],
  [{ extras: { restriction: 'LoggedInUser' } }, { isLoggedInUser: false }, false],
])('the card %j for %j is shown: %s', (fields, changes, isShown) => {
  expect(selectContentCards([contentCard(fields)], { ...audience, ...changes })).toHaveLength(
    Number(isShown),
  );
});

// A card without a priority stands at "999", so the text order is "", "1000", "2", "999". The last
// three share "999": the pinned one leads, and the stable sort leaves "plain" before "later".
test('cards are ordered by priority as text, then pinned first, then as stored', () => {
  const cards = [
    contentCard({ id: 'plain' }),
    contentCard({ id: '2', extras: { priority: '2' } }),
    contentCard({ id: 'later' }),
    contentCard({ id: 'pinned', pinned: true }),
    contentCard({ id: '1000', extras: { priority: '1000' } }),
    contentCard({ id: 'empty', extras: { priority: '' } }),
  ];
  expect(selectContentCards(cards, audience).map(({ id }) => id)).toEqual([
    'empty',
    '1000',
    '2',
    'pinned',
    'plain',
    'later',
  ]);
});

/**
 * Encodes as the service does. The URL alphabet has "-" and "_" and no padding, which `atob`
 * accepts once those two are replaced.
 */
const action = (payload: unknown) =>
  `brazeActions://v1/${Buffer.from(JSON.stringify(payload), 'utf16le').toString('base64url')}`;

test.each([
  ['', true, undefined],
  ['new-debit', true, 'new-debit'],
  [`${IBANK_ROOT}/loans`, false, 'external'],
  [`${IBANK_ROOT}/loans`, true, 'internetBank'],
  [`https://evil.example/?next=${IBANK_ROOT}/loans`, true, 'outsidePage'],
  ['javascript:alert(1)', true, undefined],
  [action({ type: 'logCustomEvent', args: ['joined?>'] }), false, 'customEvent'],
  [action({ type: 'logCustomEvent', args: [7] }), false, undefined],
  [action({ type: 'openLink', args: ['x'] }), false, undefined],
  [action(null), false, undefined],
  ['brazeActions://v1/%%%', false, undefined],
])('the link %s (in a web view: %s) is read as %s', (url, openURLInWebView, kind) => {
  expect(readCardLink({ url, openURLInWebView })?.kind).toBe(kind);
});

// An existing ProfileID is replaced, not repeated, and the fragment stays at the end.
test.each([
  ['https://bank.example/a', 'https://bank.example/a?ProfileID=7'],
  ['https://bank.example/a?b=1#top', 'https://bank.example/a?b=1&ProfileID=7#top'],
  ['https://bank.example/a?ProfileID=9', 'https://bank.example/a?ProfileID=7'],
])('%s is opened for the selected customer', (address, expected) => {
  expect(withProfileId(address, '7')).toBe(expected);
});
