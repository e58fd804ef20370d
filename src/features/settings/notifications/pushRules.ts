// Builds the record that the bank gets for a change of the push settings.
import type { PushSettingsChange } from '@/banking/settings/pushSettings';
import type { Outcome } from '@/core/graphql/request';
import type { PushNotificationSettings } from '@/core/store/settings';

export type MoneyDirection = 'moneyIn' | 'moneyOut';
export type NotificationType = MoneyDirection | 'unconfirmedPayments';

/** The settings sheet's one way to change them. */
export type PushChange = {
  /**
   * Takes a function from the current settings to the new ones, so a caller describes its change
   * without holding a copy that may be out of date.
   */
  run: (change: PushSettingsChange) => Promise<Outcome<unknown>>;
  isRunning: boolean;
};

/**
 * Maps the types used by the screens to the field names of the settings record, so a new type
 * needs an entry here.
 */
const ruleNames = {
  moneyIn: 'incoming',
  moneyOut: 'outgoing',
  unconfirmedPayments: 'unconfirmedPayments',
} as const;

export const ruleOf = (settings: PushNotificationSettings, type: NotificationType) =>
  settings[ruleNames[type]];

/** The overall switch follows the two money switches alone. */
export const withSwitch = (
  settings: PushNotificationSettings,
  type: NotificationType,
  isActive: boolean,
): PushNotificationSettings => {
  // Copies the record and the one rule that changes. The settings passed in stay as they were,
  // which matters because they may be the store's own.
  const changed = {
    ...settings,
    [ruleNames[type]]: { ...ruleOf(settings, type), isActive },
  };
  const { incoming, outgoing, unconfirmedPayments } = changed;
  // Built from the changed rules, so the overall switch already counts the new value. Turning off
  // `moneyIn` while `moneyOut` is on leaves it true.
  return {
    isActive: incoming.isActive || outgoing.isActive,
    incoming,
    outgoing,
    unconfirmedPayments: { isActive: unconfirmedPayments.isActive, minAmount: { value: '', currency: '' } },
  };
};

/**
 * Changes neither the switches nor the currency. An empty value becomes `0`, while the other
 * direction's minimum is passed on exactly as it was.
 */
export const withMinimum = (
  settings: PushNotificationSettings,
  direction: MoneyDirection,
  value: string,
): PushNotificationSettings => {
  const rule = ruleOf(settings, direction);
  return {
    ...settings,
    [ruleNames[direction]]: { ...rule, minAmount: { ...rule.minAmount, value: value || '0' } },
  };
};
