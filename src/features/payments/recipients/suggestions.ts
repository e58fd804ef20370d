// Keeps the selected profile's payment suggestions in the store.
import { useEffect, useEffectEvent } from 'react';
import { isUnreadable } from '@/banking/unreadable';
import { Events, useEventListener } from '@/core/events';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { selectCustomerNumber } from '@/core/graphql/request';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { isTokenExpired } from '@/core/network/tokens';
import { type PaymentSuggestion, setLastPayments, setLastPaymentsError } from '@/core/store/lastPayments';
import { setShouldShowTooManyContacts } from '@/core/store/misc';
import { dispatch, getState, useSelector } from '@/core/store/store';
import * as appState from '@/platform/appState';
import { readText } from '@/platform/clipboard';
import { getContacts, getContactsPermission } from '@/platform/contacts';
import { captureMessage } from '@/platform/errorReports';
import {
  CONTACTS_LIMIT,
  extractMobileNumbers,
  matchAliasToContact,
  sortSuggestedPaymentsList,
} from './contactNumbers';
import { deleteSuggestion } from './recipients.changes';
import { GetPaymentSuggestionsDocument } from './recipients.generated';

/**
 * Only looks the permission up and never asks for it, so a load in the background of the user's
 * work opens no system dialog.
 */
const readContacts = async () => ((await getContactsPermission()).granted ? getContacts() : []);

/**
 * The controller of the latest load, shared by all callers, so that a new load can abort the one
 * before it.
 */
let running: AbortController | undefined;

/** Replaces a load in progress. Unreadable contacts or an unreadable clipboard are skipped. */
export const loadPaymentSuggestions = async () => {
  running?.abort();
  running = new AbortController();
  const { signal } = running;
  const customerNumber = selectCustomerNumber(getState());
  // Checked after each wait. The signal covers a newer load; comparing customer numbers covers a
  // change of profile that has started no load yet. Without it, one customer's recipients could
  // land in the list of another.
  const isStale = () => signal.aborted || selectCustomerNumber(getState()) !== customerNumber;
  // Clearing the old error lets a retry show as loading when there is no list yet.
  dispatch(setLastPaymentsError(undefined));

  // Contacts come before the request, because their numbers are its variables. The clipboard isn't
  // needed for it and is read alongside.
  const contacts = await readContacts().catch(() => []);
  if (isStale()) return;
  const phoneNumbers = extractMobileNumbers(contacts);
  // Counts distinct numbers, not contacts: two contacts with two numbers each can make four. With
  // 3001, the user is told and the last one is left out of the request.
  if (phoneNumbers.length > CONTACTS_LIMIT) {
    dispatch(setShouldShowTooManyContacts());
    captureMessage(`Liiga palju kontakte nimemakse jaoks ${phoneNumbers.length}`, 'info');
  }
  const [outcome, clipboardText] = await Promise.all([
    backgroundBank.query(GetPaymentSuggestionsDocument, {
      variables: { phoneNumbers: phoneNumbers.slice(0, CONTACTS_LIMIT) },
      // If a reference number couldn't be read, a payment from that suggestion would go without it.
      select: (data, errors) =>
        isUnreadable(errors, 'beneficiaryAccount', 'beneficiaryReference')
          ? undefined
          : data.getPaymentSuggestions?.map(({ beneficiaryAccount: account, ...suggestion }) => ({
              ...suggestion,
              beneficiaryAccount: {
                ...account,
                accountNumber: account?.accountNumber ?? '',
                currency: account?.currency ?? '',
              },
            })),
      allowPartial: true,
      signal,
    }),
    readText().catch(() => ''),
  ]);
  if (isStale()) return;

  if (outcome.ok) {
    // All contacts take part here, even those beyond the limit. Naming has to precede sorting,
    // which goes by the names given here.
    const named = matchAliasToContact(outcome.data, contacts);
    // A dropped request isn't stored as an error; whatever the store holds stays as it is.
    dispatch(setLastPayments(sortSuggestedPaymentsList(named, clipboardText)));
  } else if (outcome.error.kind !== 'dropped') dispatch(setLastPaymentsError(outcome.error));
};

/** Mounted anew for each customer. */
export const PaymentSuggestionsLoader = () => {
  const isCustomer = useSelector(({ profile }) => !profile.currentProfile.isFakeVarnelProfile);

  const load = async () => {
    // The token's expiry is read from the store at the moment of the call, not from the last
    // render, since it can pass without any render. An event that comes while the app isn't active
    // is skipped, and the listener below tries again when the app's state changes.
    if (isCustomer && appState.currentState() === 'active' && !isTokenExpired(getState().tokens.exp))
      await loadPaymentSuggestions();
  };

  useEventListener(Events.CONTACTS_PERMISSION_GRANTED, load);
  useEventListener(Events.REFETCH_PREDEFINED_PAYMENTS, load);
  // This event follows every payment, whose recipient then comes first.
  useEventListener(Events.RELOAD_PROFILE, load);

  // Lets the effect subscribe just once and still call the `load` of the latest render.
  const onAppState = useEffectEvent(load);
  useEffect(() => {
    void onAppState();
    const subscription = appState.addListener(() => onAppState());
    return () => subscription.remove();
  }, []);

  return null;
};

/**
 * Presents the stored suggestions in the shape of a bank query, so that views can treat them like
 * one. It starts no load itself; only `refetch` does.
 */
export const usePaymentSuggestions = (): BankQuery<PaymentSuggestion[]> => {
  const { lastPayments, lastPaymentsError } = useSelector((state) => state.lastPayments);
  return {
    data: lastPayments,
    error: lastPaymentsError,
    // Nobody waits for a refresh of what is shown.
    loading: !lastPayments && !lastPaymentsError,
    refetch: loadPaymentSuggestions,
  };
};

/**
 * Doesn't touch the stored list. The change names REFETCH_PREDEFINED_PAYMENTS as what it touches,
 * the event on which the loader fetches the suggestions again.
 */
export const deletePaymentSuggestion = (bank: Bank, id: string) =>
  bank.change(deleteSuggestion, {
    variables: { id },
  });
