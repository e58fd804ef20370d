// Reads and saves the current customer's push-notification settings.
import { type Bank, backgroundBank, directBank } from '@/core/graphql/bank';
import { selectCustomerNumber, selectUsername } from '@/core/graphql/request';
import { systemCurrency } from '@/core/money/basics';
import { CLIENT_PUSH_NOTIFICATION_SETTINGS, getParsedItem, setItemData } from '@/core/storage';
import {
  initialPushNotificationSettings,
  type PushNotificationRule,
  type PushNotificationSettings,
  updatePushNotificationSettings,
} from '@/core/store/settings';
import { dispatch, getState } from '@/core/store/store';
import { getPushToken } from '@/platform/push';
import { PUSH_SETTINGS, setPushSettings } from './pushSettings.changes';
import {
  GetPushNotificationSettingsDocument,
  type GetPushNotificationSettingsQuery,
  type PushRuleFieldsFragment,
} from './pushSettings.generated';
import { setPushToken } from './pushToken.changes';

const toRule = (rule: PushRuleFieldsFragment | null | undefined): PushNotificationRule => ({
  isActive: rule?.isActive ?? false,
  minAmount: rule?.minAmount ?? { value: '0', currency: systemCurrency },
});

/** The bank may have no settings for a user who has never changed any. */
export const selectPushSettings = ({
  getPushNotificationSettings: settings,
}: GetPushNotificationSettingsQuery): PushNotificationSettings => ({
  isActive: settings?.isActive ?? false,
  incoming: toRule(settings?.incoming),
  outgoing: toRule(settings?.outgoing),
  unconfirmedPayments: {
    ...initialPushNotificationSettings.unconfirmedPayments,
    isActive: settings?.unconfirmedPayments?.isActive ?? false,
  },
});

/** A person has settings of their own for each customer, wherever they sign in. */
const currentOwner = () => `${selectUsername(getState())} ${selectCustomerNumber(getState())}`;

/** Updates the store, and the saved copy that tells the permission check whether to run. */
export const storePushSettings = (settings: PushNotificationSettings) => {
  dispatch(updatePushNotificationSettings(settings));
  void setItemData(CLIENT_PUSH_NOTIFICATION_SETTINGS, { ...settings, owner: currentOwner() });
};

/** Undefined where this phone only knows the settings of another customer or person. */
export const areNotificationsOn = async () => {
  const saved = await getParsedItem<PushNotificationSettings & { owner?: string }>(
    CLIENT_PUSH_NOTIFICATION_SETTINGS,
  );
  // Earlier versions didn't save the owner.
  return (saved?.owner ?? currentOwner()) === currentOwner() ? Boolean(saved?.isActive) : undefined;
};

/** Tells the bank where to send notifications. Undefined without a push service. */
export const registerPushToken = async () => {
  const token = await getPushToken();
  return token === null ? undefined : backgroundBank.change(setPushToken, { variables: { token } });
};

const readPushSettings = (bank: Bank) =>
  bank.query(GetPushNotificationSettingsDocument, { select: selectPushSettings });

export const reloadPushSettings = async () => {
  const outcome = await readPushSettings(directBank);
  if (outcome.ok) storePushSettings(outcome.data);
};

export type PushSettingsChange = (settings: PushNotificationSettings) => PushNotificationSettings;

/** The bank takes the whole record, so the change is made to the one that it holds now, not to the one on screen. */
export const changePushSettings = (bank: Bank, change: PushSettingsChange) =>
  bank.inTurn(PUSH_SETTINGS, async () => {
    const current = await readPushSettings(bank);
    if (!current.ok) return current;
    const pushNotificationSettings = change(current.data);
    const outcome = await bank.change(setPushSettings, {
      variables: { pushNotificationSettings },
      select: (data) => data.setPushNotificationSettings,
    });
    if (outcome.ok) storePushSettings(pushNotificationSettings);
    return outcome;
  });
