// What has become of a change of a card whose answer got lost.
import { debitCard } from '@tests/cards';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { directBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { failure } from '@/core/graphql/request';
import { logout } from '@/core/store/authentication';
import type { DebitCard } from '@/core/store/cardRecords';
import { dispatch } from '@/core/store/store';
import { saveSettings } from './cardApi';
import { type ChosenState, changeCardState } from './changeCardState';

/**
 * The card as the user sees it when the change starts. Rows override single fields of it.
 */
const shown = { immutableHash: 'shown', cardState: 'CARD_ACTIVE', isSigned: false } as const;
/**
 * The card as the simulated bank lists it. Each test has to set it before making its change.
 */
let current: DebitCard;
let errors: { path: string[] }[] | undefined;
/** The changes, each with the version of the card that it is for. */
let sent: string[];

beforeEach(() => {
  dispatch({ type: 'AUTH_SUCCESS' });
  sent = [];
  errors = undefined;
  // Stands in for the bank: queries return the card lists, while changes are recorded in `sent`.
  // The first change always loses its answer, and a later one succeeds, so a repeated change can
  // be told from a single one.
  vi.spyOn(client, 'sendToBank').mockImplementation(async ({ document, variables }) => {
    const { name, isMutation } = document.__meta__;
    // Takes index 0 of the list, which puts the tested card at index 1. The error path in the
    // settings test relies on that.
    const other = debitCard({ cardNumber: 'other', cardState: 'CARD_CLOSED' });
    const lists = { debitCards: [other, current], creditCards: [], orvandiCards: [] };
    if (!isMutation) return Object({ data: { getDebitCreditCardsV2: lists }, errors });
    sent.push(`${name} ${Reflect.get(variables, 'immutableHash')}`);
    return sent.length === 1 ? failure('unknown') : Object({ data: { [name]: true } });
  });
});
afterEach(() => void dispatch(logout()));

// Expects a second sending in one case: the card has a new version but isn't blocked yet, so the
// block goes out again with `new`. With an unchanged version, or when a card was to be opened, the
// change is sent once and fails.
test.each<{ what: string; state: ChosenState; now: Partial<DebitCard>; sent: string[]; isMade: boolean }>([
  {
    what: 'has been blocked',
    state: 'CARD_BLOCKED',
    now: { cardState: 'CARD_BLOCKED', immutableHash: 'new' },
    sent: ['blockCard shown'],
    isMade: true,
  },
  { what: 'is as it was', state: 'CARD_BLOCKED', now: {}, sent: ['blockCard shown'], isMade: false },
  {
    what: 'has got another version on the way to its block',
    state: 'CARD_BLOCKED',
    now: { immutableHash: 'new' },
    sent: ['blockCard shown', 'blockCard new'],
    isMade: true,
  },
  {
    what: 'has got another version, and was to be opened',
    state: 'CARD_ACTIVE',
    now: { immutableHash: 'new', cardState: 'CARD_BLOCKED' },
    sent: ['unblockCard shown'],
    isMade: false,
  },
])('without an answer, a card that $what is changed: $isMade', async ({ state, now, isMade, ...row }) => {
  current = debitCard({ ...shown, ...now });
  // The user starts from the opposite of the chosen state, so there is something to change.
  const cardState = state === 'CARD_ACTIVE' ? 'CARD_BLOCKED' : 'CARD_ACTIVE';
  expect(await changeCardState(directBank, debitCard({ ...shown, cardState }), state)).toMatchObject({
    ok: isMade,
  });
  expect(sent).toEqual(row.sent);
});

// A row without `now` and `unread` leaves the bank's card signed and with the settings that were
// sent.
test.each<{ what: string; now?: Partial<DebitCard>; unread?: string; isMade: boolean }>([
  { what: 'signed, and as they were sent', isMade: true },
  { what: 'not signed yet', now: { isSigned: false }, isMade: false },
  { what: 'different', now: { isContactless: false }, isMade: false },
  { what: 'not all readable', unread: 'contractLimits', isMade: false },
])('without an answer, settings that are $what are saved: $isMade', async ({ now, unread, isMade }) => {
  const card = debitCard({ ...shown, isContactless: true });
  // The new hash doesn't make the settings differ, since `settingsOf` blanks it before the
  // comparison. `now` comes last so that a row can undo the signature.
  current = { ...card, immutableHash: 'new', isSigned: true, ...now };
  if (unread) errors = [{ path: ['getDebitCreditCardsV2', 'debitCards', '1', unread] }];
  const outcome = await saveSettings(directBank, card, { containerId: 'c' });
  // The `new` can only come from the reread card, as the change itself got no answer. Otherwise
  // the outcome stays unknown rather than becoming a refusal.
  expect(outcome).toMatchObject(isMade ? { data: 'new' } : { error: { kind: 'unknown' } });
});
