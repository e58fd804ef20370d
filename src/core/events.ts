// The event bus between features.
import { useEffect, useEffectEvent } from 'react';
import { emitter } from '@/platform/emitter';
import { captureException } from '@/platform/errorReports';
import type { CustomerType } from './enumerations';
import type { Card } from './store/cardRecords';
import type { PaymentOrder } from './store/paymentOrder';
import type { BankAccount } from './store/profileRecords';

export const Events = {
  CONTACTS_PERMISSION_GRANTED: 'CONTACTS_PERMISSION_GRANTED',
  RELOAD_PROFILE: 'RELOAD_PROFILE',
  ORDER_CARD_CLICKED: 'ORDER_CARD_CLICKED',
  SAVE_PAYMENT: 'SAVE_PAYMENT',
  RELOAD_CARDS: 'RELOAD_CARDS',
  RELOAD_PAYBACK_COUNT: 'RELOAD_PAYBACK_COUNT',
  RELOAD_RESERVATIONS: 'RELOAD_RESERVATIONS',
  CLOSE_MODAL: 'CLOSE_MODAL',
  ERROR_CLOSED: 'ERROR_CLOSED',
  RELOAD_PAYMENTS: 'RELOAD_PAYMENTS',
  RELOAD_ALIASES: 'RELOAD_ALIASES',
  RELOAD_MESSAGES: 'RELOAD_MESSAGES',
  RELOAD_PARTNERS: 'RELOAD_PARTNERS',
  NAVIGATE_TO_STATEMENT_VIEW: 'NAVIGATE_TO_STATEMENT_VIEW',
  SWIPE_TO_ACCOUNT: 'SWIPE_TO_ACCOUNT',
  RESET_ERROR_MESSAGE: 'RESET_ERROR_MESSAGE',
  REFETCH_AGREEMENTS: 'REFETCH_AGREEMENTS',
  RELOAD_CC_OFFER: 'RELOAD_CC_OFFER',
  /** Reloads what `RELOAD_CC_OFFER` does, but an action can wait for its end. */
  OFFER_TOUCHED: 'OFFER_TOUCHED',
  SCROLL_TO_FIRST_CARD: 'SCROLL_TO_FIRST_CARD',
  CC_OFFER_SIGNED: 'CC_OFFER_SIGNED',
  REFETCH_PREDEFINED_PAYMENTS: 'REFETCH_PREDEFINED_PAYMENTS',
  MOVE_TO_PREDEFINED_PAYMENTS: 'MOVE_TO_PREDEFINED_PAYMENTS',
  START_LOCAL_PUSH_NOTIFICATION_FLOW: 'START_LOCAL_PUSH_NOTIFICATION_FLOW',
  UPDATE_ACCOUNT_BALANCE: 'UPDATE_ACCOUNT_BALANCE',
  START_BIOMETRIC_KEY_REGISTRATION: 'START_BIOMETRIC_KEY_REGISTRATION',
  START_BIOMETRIC_VERIFICATION: 'START_BIOMETRIC_VERIFICATION',
  END_BIOMETRIC_VERIFICATION: 'END_BIOMETRIC_VERIFICATION',
  START_BIO_AUTHENTICATION: 'START_BIO_AUTHENTICATION',
  MASTERCARD_PENDING_PAYMENTS: 'MASTERCARD_PENDING_PAYMENTS',
  RIA_FORBIDDEN_USER: 'RIA_FORBIDDEN_USER',
  OPEN_PROFILE_SETTINGS_SHEET: 'OPEN_PROFILE_SETTINGS_SHEET',
  ASSIGN_ACTIVATED_CARD_NUMBER: 'ASSIGN_ACTIVATED_CARD_NUMBER',
  SCROLL_TO_NEW_CREDIT_CARD: 'SCROLL_TO_NEW_CREDIT_CARD',
  RELOAD_E_BILL_AGREEMENTS: 'RELOAD_E_BILL_AGREEMENTS',
  REFETCH_REGULAR_PAYMENTS: 'REFETCH_REGULAR_PAYMENTS',
  GOOGLE_WALLET_DATA_CHANGE: 'GOOGLE_WALLET_DATA_CHANGE',
  GOOGLE_WALLET_ACTION: 'GOOGLE_WALLET_ACTION',
  RETECH_DEPOSITS: 'RETECH_DEPOSITS',
  RELOAD_AUTHORITIES: 'RELOAD_AUTHORITIES',
  SIGNED_AUTHORITY: 'SIGNED_AUTHORITY',
  SHOW_INCOME_OVERTAKE: 'SHOW_INCOME_OVERTAKE',
  RELOAD_CHARITY_AGREEMENTS: 'RELOAD_CHARITY_AGREEMENTS',
  SCROLL_TO_ACCOUNT: 'SCROLL_TO_ACCOUNT',
  OPEN_DIGITAL_SAVER: 'OPEN_DIGITAL_SAVER',
  SHOW_CARD_PIN: 'SHOW_CARD_PIN',
  DISMISS_ERROR: 'DISMISS_ERROR',
  SCREEN_CHANGED: 'SCREEN_CHANGED',
  /** The user has gone on: back by one step, out of a sheet, or to another action. */
  WENT_ON: 'WENT_ON',
  /** Everything on the screen is reloaded, since the user was away or money may have moved meanwhile. */
  RETURNED: 'RETURNED',
  /** No application opens what the user has pressed. */
  UNOPENED: 'UNOPENED',
  /** The bank has refused a request. */
  REFUSED: 'REFUSED',
  /** The bank doesn't take the access token, though it hasn't expired. */
  TOKEN_REFUSED: 'TOKEN_REFUSED',
} as const;
export type Events = (typeof Events)[keyof typeof Events];

/** Payloads by event. Unlisted events have none. */
type EventPayloads = {
  SAVE_PAYMENT: [payment: PaymentOrder];
  NAVIGATE_TO_STATEMENT_VIEW: [account?: AccountKey];
  SWIPE_TO_ACCOUNT: [account: AccountKey];
  SCROLL_TO_ACCOUNT: [index: number];
  UPDATE_ACCOUNT_BALANCE: [account?: AccountKey];
  RELOAD_CC_OFFER: [customerType: CustomerType];
  CC_OFFER_SIGNED: [customerType: CustomerType, creditCardType: string];
  ASSIGN_ACTIVATED_CARD_NUMBER: [cardNumber: string];
  SHOW_CARD_PIN: [card: Card];
  OPEN_PROFILE_SETTINGS_SHEET: [step?: number, account?: AccountKey];
  /** The pending request as JSON text; without one, the stored request is meant. */
  START_BIO_AUTHENTICATION: [pendingRequest?: string];
  START_BIOMETRIC_VERIFICATION: [pendingRequest: string];
  GOOGLE_WALLET_ACTION: [result: { success: boolean; cardNumber: string }];
};

type AccountKey = Pick<BankAccount, 'accountNumber' | 'currency'>;

type Payload<Event extends Events> = Event extends keyof EventPayloads ? EventPayloads[Event] : [];

/** Calls the current listeners synchronously, in subscription order. Events aren't replayed. */
export const emit = <Event extends Events>(event: Event, ...payload: Payload<Event>) => {
  emitter.emit(event, ...payload);
};

/** What the listeners of the event being emitted have returned. */
let results: unknown[] = [];

/** Like `emit`. Resolves when what the listeners have begun, such as a reload, has ended. */
export const emitAndWait = <Event extends Events>(event: Event, ...payload: Payload<Event>) => {
  const outerResults = results;
  results = [];
  emit(event, ...payload);
  const ended = Promise.allSettled(results);
  results = outerResults;
  return ended;
};

export const hasListeners = (event: Events) => emitter.listenerCount(event) > 0;

/** Returns the unsubscribe function. */
export const addEventListener = <Event extends Events>(
  event: Event,
  handler: (...payload: Payload<Event>) => unknown,
) => {
  const subscription = emitter.addListener(event, (...payload: Payload<Event>) => {
    try {
      results.push(handler(...payload));
    } catch (error) {
      // A throwing listener must not break the emitter or other listeners.
      captureException(error);
    }
  });
  return () => subscription.remove();
};

/** Subscribes while the component is mounted, and calls the handler of the latest render. */
export const useEventListener = <Event extends Events>(
  event: Event,
  handler: (...payload: Payload<Event>) => unknown,
) => {
  const onEvent = useEffectEvent(handler);
  useEffect(() => addEventListener(event, (...payload) => onEvent(...payload)), [event]);
};
