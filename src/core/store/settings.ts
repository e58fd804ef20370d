// The customer's push-notification settings and what the device can do for biometric sign-in.
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

export type PushNotificationRule = { isActive: boolean; minAmount: Amount };

export type PushNotificationSettings = {
  isActive: boolean;
  incoming: PushNotificationRule;
  outgoing: PushNotificationRule;
  unconfirmedPayments: PushNotificationRule;
};

type SettingsState = {
  notificationSettings: PushNotificationSettings;
  /** The phone has usable biometric hardware, and its key certificates passed the check. */
  biometricHardware: boolean;
};

/**
 * The minimum amount is text, like the other amounts, and is in the system currency.
 */
const offFrom = (value: string) => ({ isActive: false, minAmount: { value, currency: systemCurrency } });

/**
 * Serves both as the first state and as the value put back at sign-out, so it must not be changed
 * in place.
 */
export const initialPushNotificationSettings: PushNotificationSettings = {
  isActive: false,
  incoming: offFrom('0.00'),
  outgoing: offFrom('0.00'),
  unconfirmedPayments: offFrom(''),
};

const initialState: SettingsState = {
  notificationSettings: initialPushNotificationSettings,
  biometricHardware: false,
};
/**
 * The const assertion keeps the literal names, from which SetAction pairs each action type with
 * the payload type of its field.
 */
const setters = {
  UPDATE_PUSH_NOTIFICATION_SETTINGS: 'notificationSettings',
  UPDATE_BIOMETRIC_HARDWARE_SETTINGS: 'biometricHardware',
} as const;
const { reducer, setter } = createSlice(initialState, setters);

export type SettingsAction = SetAction<SettingsState, typeof setters>;

export const updatePushNotificationSettings = setter('UPDATE_PUSH_NOTIFICATION_SETTINGS');
export const updateBiometricHardwareSettings = setter('UPDATE_BIOMETRIC_HARDWARE_SETTINGS');

/**
 * Sign-out is handled before the slice's reducer sees it, because that reducer would reset both
 * fields. Only the customer's notification settings go; biometricHardware describes the phone and
 * stays as it was. All other actions pass through.
 */
export const settingsReducer = (state = initialState, action: Action): SettingsState =>
  action.type === 'LOGOUT'
    ? { ...state, notificationSettings: initialPushNotificationSettings }
    : reducer(state, action);
