/*
 * Checks how the deposit changes behave when the bank's answer is lost, or when the user leaves
 * before it comes. The fake `sendToBank` answers from the shared `answers` table, which is emptied
 * before each test; an operation without an entry fails as 'unknown'. `keep` fills in what the
 * bank has on record, so that a change without an answer can be recognised from the list and the
 * profile. A test has to set that record before the call that looks for it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginWait, endWait } from '@/core/changes/waits';
import { addDays, nowInModelFormat } from '@/core/dates';
import { createBank, directBank } from '@/core/graphql/bank';
import * as client from '@/core/graphql/client';
import { failure } from '@/core/graphql/request';
import { logout } from '@/core/store/authentication';
import { selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { activateDeposit, endDeposit, openDeposit } from './depositActions';
import { toInputInitiateDeposit } from './depositInputs';
import { baseDepositProfile, CancellationType, type DepositAgreement } from './depositRecords';

const today = nowInModelFormat();
/**
 * `changes` is spread last and wins over the defaults: `deposit({ depositState: 4 })` is the same
 * agreement in state 4.
 */
const deposit = (changes: Partial<DepositAgreement> = {}) =>
  baseDepositProfile({
    ...{ depositId: '7', depositType: 2, depositState: 2, immutableHash: 'h', principalAccountNumber: 'EE1' },
    ...{ depositAmount: { value: '1000.00', currency: 'EUR' }, lengthenPeriod: 12, activationDate: today },
    ...changes,
  });

/** By operation. Any other answer gets lost. */
let answers: Record<string, object>;
/**
 * Fills both reads from one agreement, because the search for a draft takes ids and states from
 * the list and then compares the terms in the profile.
 */
const keep = (changes: Partial<DepositAgreement>) => {
  const { depositAgreement } = deposit(changes);
  const { depositId, depositState } = depositAgreement;
  answers.getDepositListV3 = { deposits: [{ depositId, depositState }] };
  answers.getDepositProfile = { depositAgreementV2: depositAgreement, cards: [], accounts: [] };
};
const actFor = (customerType: 'PRIVATE_PERSON' | 'COMPANY') =>
  dispatch(selectProfile({ ...getState().profile.currentProfile, customerNumber: '1', customerType }));

beforeEach(() => {
  answers = {};
  vi.spyOn(client, 'sendToBank').mockImplementation(async ({ document }) => {
    const { name } = document.__meta__;
    return answers[name] ? Object({ data: { [name]: answers[name] } }) : failure('unknown');
  });
});
afterEach(() => void dispatch(logout()));

const { FAST, SLOW } = CancellationType;

// No row answers `terminateDeposit`, so the outcome hangs on the record that is read afterwards.
// State 5 proves a SLOW end but not a FAST one, and proves nothing if the shown deposit was in
// state 5 already.
test.each([
  { what: 'is still in force', type: FAST, state: 2, hasEnded: false },
  { what: 'has ended', type: FAST, state: 4, hasEnded: true },
  { what: 'will end later, as somebody else has wanted', type: FAST, state: 5, hasEnded: false },
  { what: 'will end later', type: SLOW, state: 5, hasEnded: true },
  { what: 'was to end later already', type: SLOW, before: 5, state: 5, hasEnded: false },
])('after a lost answer, a deposit that $what counts as ended: $hasEnded', async (row) => {
  keep({ depositState: row.state });
  const shown = deposit({ depositState: row.before ?? 2 });
  expect(await endDeposit(directBank, shown, { type: row.type })).toMatchObject({ ok: row.hasEnded });
});

test.each([
  { what: 'waits for its signature', draft: {}, isFound: true },
  {
    what: 'is of another amount',
    draft: { depositAmount: { value: '2000', currency: 'EUR' } },
    isFound: false,
  },
  { what: 'is in force', draft: { depositState: 2 }, isFound: false },
  { what: 'has been signed', draft: { signatureContainerId: 'c' }, company: true, isFound: false },
])('an equal agreement that $what is the one whose answer got lost: $isFound', async (row) => {
  actFor(row.company ? 'COMPANY' : 'PRIVATE_PERSON');
  const open = () => openDeposit(directBank, toInputInitiateDeposit(undefined, deposit()));
  // This try leaves a change without an answer. The next one has equal input, so it gets '7' if
  // the kept agreement matches, and otherwise goes on to create 'new'.
  expect(await open()).toMatchObject({ error: { kind: 'unknown' } });
  // The row's draft comes after state 1, so that a row can replace the state too.
  keep({ depositState: 1, ...row.draft });
  answers.initiateDepositV2 = { depositId: 'new', immutableHash: 'h' };
  expect(await open()).toMatchObject({ data: { depositId: row.isFound ? '7' : 'new' } });
});

test.each([
  { what: 'begins today', kind: 'made' },
  { what: 'begins tomorrow', activationDate: addDays(today, 1), kind: 'accepted' },
  { what: 'may wait for another signatory', company: true, kind: 'accepted' },
])('a user who left a deposit that $what hears: $kind', async ({ company, activationDate = today, kind }) => {
  actFor(company ? 'COMPANY' : 'PRIVATE_PERSON');
  let isLeft = false;
  const action = beginWait({ watchDeparture: () => () => isLeft });
  answers.initiateDepositActivation = { id: '7' };
  const activated = activateDeposit(createBank(action), deposit().depositAgreement, 'c', { activationDate });
  // The user leaves after the request has started and before its answer is awaited, which is the
  // case that needs an aftermath.
  isLeft = true;
  await activated;
  endWait(action);
  expect(action.aftermath).toEqual({ kind });
});
