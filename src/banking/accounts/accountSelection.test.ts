/*
 * Pins down how accounts are told apart, labelled and valued, and how a swipe between them reaches
 * the store. The first tests call functions on made-up accounts. The last group uses the real
 * store, with fake timers because a swipe takes effect after a delay, and logs out after each test
 * to leave no customer behind.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { profileInitialState, selectProfile } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import {
  fundsOf,
  getAccountIndex,
  getAccountLabel,
  isSameAccount,
  useSynchronizedAccountSwiper,
} from './accountSelection';

const account = (accountNumber: string, currency = 'EUR', accountName = ''): BankAccount => ({
  ...(profileInitialState.currentAccount as BankAccount),
  id: `${accountNumber} ${currency}`,
  accountNumber,
  currency,
  accountName,
});

/**
 * Two entries under one number and one under another cover both halves of an account's identity.
 */
const euros = account('EE1', 'EUR', 'Everyday');
const dollars = account('EE1', 'USD');
const savings = account('EE2');

test('one number in two currencies is two accounts, whatever their ids', () => {
  expect(isSameAccount(euros, dollars)).toBe(false);
  expect(isSameAccount(euros, { ...euros, id: 'other' } as BankAccount)).toBe(true);
  expect(getAccountIndex([euros, dollars], dollars)).toBe(1);
  expect(getAccountIndex([euros, dollars], savings)).toBe(-1);
  expect(getAccountIndex([euros], undefined)).toBe(-1);
});

test('an account is labelled with its name, falling back to its number', () => {
  const accounts = [euros, dollars];
  expect(getAccountLabel(accounts, 'EE1', 'EUR')).toBe('Everyday');
  expect(getAccountLabel(accounts, 'EE1', 'USD')).toBe('EE1');
  expect(getAccountLabel(accounts, 'EE9', 'EUR')).toBe('EE9');
  expect(getAccountLabel(accounts, undefined, 'EUR')).toBeUndefined();
});

test('two accounts of one name are told apart by their last digits, two currencies of one account are not', () => {
  // The numbers end in 1000 and 2000, so four digits are enough to tell these two apart.
  const [first, second] = [account('EE111000', 'EUR', 'Everyday'), account('EE112000', 'EUR', 'Everyday')];
  expect(getAccountLabel([first, second], 'EE112000', 'EUR')).toBe('Everyday *2000');
  // Here the digits would be the same for both entries and tell nothing apart, so the plain name
  // stays.
  expect(getAccountLabel([first, { ...first, currency: 'USD' }], 'EE111000', 'EUR')).toBe('Everyday');
});

test('where the bank does not say what can be spent, the booked balance stands for it', () => {
  const balance = { value: '10.00', currency: 'EUR' };
  // Zero is an answer too: with 0.00 usable, the 10.00 of the balance must not be shown.
  const usable = { value: '0.00', currency: 'EUR' };
  expect(fundsOf({ ...euros, balance })).toBe(balance);
  expect(fundsOf({ ...euros, balance, usable })).toBe(usable);
});

describe('a swipe', () => {
  // Called once, before a customer is selected and outside a component. So currentAccount.current
  // has to follow the store rather than keep the account of that moment.
  const { currentAccount, onCurrentAccountChanged } = useSynchronizedAccountSwiper();
  const select = (customerNumber: string, accounts: BankAccount[]) =>
    dispatch(selectProfile({ ...profileInitialState.currentProfile, customerNumber, accounts }));

  beforeEach(() => {
    vi.useFakeTimers();
    // Makes euros the current account, from which both tests start.
    select('100001', [euros, savings]);
  });
  afterEach(() => {
    dispatch(logout());
    vi.useRealTimers();
  });

  test('selects the account once it has settled', () => {
    onCurrentAccountChanged(savings);
    expect(currentAccount.current).toBe(euros);
    vi.advanceTimersByTime(10);
    expect(currentAccount.current).toBe(savings);
    // A report without an account changes nothing: savings stays selected even after the delay.
    onCurrentAccountChanged(undefined);
    vi.advanceTimersByTime(10);
    expect(getState().profile.currentAccount).toBe(savings);
    onCurrentAccountChanged(euros);
    vi.advanceTimersByTime(10);
    expect(getState().profile.currentAccount).toBe(euros);
  });

  test('does not restore an account of the previous customer', () => {
    onCurrentAccountChanged(savings);
    // The customer changes while the swipe to savings is still waiting for its timer. When the
    // timer fires, savings is no longer among the accounts, and the current account has to stay
    // null.
    select('100002', []);
    vi.advanceTimersByTime(10);
    expect(currentAccount.current).toBeNull();
  });
});
