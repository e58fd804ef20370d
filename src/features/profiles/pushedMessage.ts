import { isSameAccount } from '@/banking/accounts/accountSelection';
import { getPushNotificationConfig, resetPushNotificationDataInStorage } from '@/core/device/deviceState';
import { PushGroup, PushPage } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { PushHandOffRecord } from '@/core/push/pushRecords';
import { PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import type { PushData } from '@/platform/pushMessage';
import { switchCustomer } from './switchCustomer';

/** Lets the tabs render for the new profile. */
const OPENING_DELAY = 200;

interface Services {
  openPayments: () => void;
  showErrorMessage: (message?: string) => void;
}

const dataOf = ({ remoteMessage }: PushHandOffRecord): PushData =>
  remoteMessage ? (remoteMessage.data ?? {}) : {};

/** The payments tab still has to open the payment that the message names; it clears the record then. */
const markAsFollowed = (record: PushHandOffRecord) =>
  dataOf(record).group === PushGroup.UNCONFIRMED_PAYMENTS
    ? setItemData(PUSH_NOTIFICATION_CONFIG, {
        ...record,
        pushNotificationFlow: false,
        localNotificationClicked: false,
      } satisfies PushHandOffRecord)
    : resetPushNotificationDataInStorage();

let isTaking = false;

/** Several screens call this concurrently; only the first caller gets the message. */
const takeMessage = async () => {
  if (isTaking) return undefined;
  isTaking = true;
  try {
    const record = await getPushNotificationConfig();
    if (!record?.pushNotificationFlow) return undefined;
    await markAsFollowed(record);
    return record;
  } catch {
    return undefined;
  } finally {
    isTaking = false;
  }
};

/** Resolves to whether the customer is now the current one. */
const ensureCustomer = async (customerNumber: string, { showErrorMessage }: Services) => {
  const { currentProfile } = getState().profile;
  if (currentProfile.customerNumber === customerNumber) return true;
  const outcome = await switchCustomer(customerNumber);
  if (!outcome.ok && outcome.error.kind !== 'dropped') showErrorMessage(outcome.error.message);
  return outcome.ok;
};

/** Opens the pending push message's target, once. It stays pending until the profile has loaded. */
export const followPushedMessage = async (services: Services) => {
  if (!getState().profile.profileLoaded) return;
  const record = await takeMessage();
  if (!record?.personId) return;
  const { iban = '', currency = '', page } = dataOf(record);
  const leadsToPayments = page === PushPage.PAYMENTS;
  if (!leadsToPayments && !iban) return;
  if (!(await ensureCustomer(record.personId, services))) {
    await resetPushNotificationDataInStorage();
    return;
  }
  await wait(OPENING_DELAY);
  if (leadsToPayments) {
    services.openPayments();
    // The tab may already be focused, with stale lists.
    emit(Events.RELOAD_PAYMENTS);
    return;
  }
  emit(Events.CLOSE_MODAL);
  const { accounts } = getState().profile.currentProfile;
  emit(
    Events.NAVIGATE_TO_STATEMENT_VIEW,
    accounts.find((account) => isSameAccount(account, { accountNumber: iban, currency })),
  );
};
