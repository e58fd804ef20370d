import { isSameAccount } from '@/banking/accounts/accountSelection';
import { getPushNotificationConfig, resetPushNotificationDataInStorage } from '@/core/device/deviceState';
import { PushGroup, PushPage } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { PushHandOffRecord } from '@/core/push/pushRecords';
import { PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import type { PushData } from '@/platform/pushMessage';
import { switchCustomer } from './switchCustomer';

/** The tab bar is there for the new profile by then. */
const OPENING_DELAY = 200;

interface Services {
  openPayments: () => void;
  showErrorMessage: (message: string) => void;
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

/** Several screens look for the message at the same moments: the first one gets it. */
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

/** Gives whether the customer is the current one now. */
const bringUpCustomer = async (customerNumber: string, { showErrorMessage }: Services) => {
  const { currentProfile } = getState().profile;
  if (currentProfile.customerNumber === customerNumber) return true;
  try {
    return Boolean(await switchCustomer(customerNumber));
  } catch (failure) {
    if (failure instanceof Error) showErrorMessage(failure.message);
    return false;
  }
};

/** Follows the message that waits, if any, and never twice. Before the profiles are there it goes on waiting. */
export const followPushedMessage = async (services: Services) => {
  if (!getState().profile.profileLoaded) return;
  const record = await takeMessage();
  if (!record?.personId) return;
  const { iban = '', currency = '', page } = dataOf(record);
  const leadsToPayments = page === PushPage.PAYMENTS;
  if (!leadsToPayments && !iban) return;
  if (!(await bringUpCustomer(record.personId, services))) {
    await resetPushNotificationDataInStorage();
    return;
  }
  await new Promise((resolve) => setTimeout(resolve, OPENING_DELAY));
  if (leadsToPayments) {
    services.openPayments();
    // The tab may be in front already, with lists from before the message.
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
