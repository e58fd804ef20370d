import { getAccount } from '@/banking/accounts/accountSelection';
import { finishFlow, rootNavigation } from '@/banking/navigation/rootNavigation';
import {
  forgetFollowedMessage,
  getPushNotificationConfig,
  resetPushNotificationDataInStorage,
} from '@/core/device/deviceState';
import { PushGroup, PushPage } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { PushHandOffRecord } from '@/core/push/pushRecords';
import { PUSH_NOTIFICATION_CONFIG, setItemData } from '@/core/storage';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { noop } from '@/core/values';
import { wait } from '@/core/wait';
import type { PushData } from '@/platform/pushMessage';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { hasOpenEntries, leaveFor } from '@/ui/flow/backSteps';
import { followWhenFree } from '@/ui/navigation/unasked';
import { isCurrentCustomer } from './currentCustomer';
import { switchCustomer } from './switchCustomer';

/** Lets the tabs render for the new profile. */
const OPENING_DELAY = 200;

type Services = Pick<ReturnType<typeof useErrorMessages>, 'showErrorMessage'> & {
  openPayments: () => void;
};

/** Undefined when none has been tapped. */
const readMessage = async () => {
  const record = await getPushNotificationConfig().catch(noop);
  return record?.pushNotificationFlow ? record : undefined;
};

const dataOf = ({ remoteMessage }: PushHandOffRecord): PushData =>
  remoteMessage ? (remoteMessage.data ?? {}) : {};

/** The payments tab still has to open the payment that the message names; it clears the record then. */
const markAsFollowed = (record: PushHandOffRecord) =>
  dataOf(record).group === PushGroup.UNCONFIRMED_PAYMENTS
    ? setItemData(PUSH_NOTIFICATION_CONFIG, {
        ...record,
        pushNotificationFlow: false,
      } satisfies PushHandOffRecord)
    : resetPushNotificationDataInStorage();

type IsInFront = () => boolean;

const findAccount = ({ iban = '', currency = '' }: PushData) =>
  getAccount(getState().profile.currentProfile.accounts, { accountNumber: iban, currency }, undefined);

/** Resolves to whether the customer is now the current one. */
const ensureCustomer = async (record: PushHandOffRecord, services: Services, isInFront: IsInFront) => {
  const { personId: customerNumber } = record;
  const data = dataOf(record);
  const isCurrent = isCurrentCustomer(customerNumber);
  // An account that has been opened since the profile was loaded is found by loading it anew.
  if (isCurrent && (data.page === PushPage.PAYMENTS || findAccount(data))) return true;
  const screen = rootNavigation.getCurrentRoute()?.key;
  const hasStayed = () => rootNavigation.getCurrentRoute()?.key === screen && !hasOpenEntries();
  const hasSwitched = await switchCustomer(customerNumber, {
    ...services,
    isInFront: () => isInFront() && hasStayed(),
  });
  // The open screens belong to the previous customer.
  if (hasSwitched && !isCurrent) finishFlow();
  return hasSwitched;
};

const open = async (record: PushHandOffRecord, services: Services, isInFront: IsInFront) => {
  if (!(await ensureCustomer(record, services, isInFront))) {
    await forgetFollowedMessage();
    return;
  }
  await wait(OPENING_DELAY);
  const data = dataOf(record);
  if (data.page === PushPage.PAYMENTS) {
    services.openPayments();
    // The tab may already be focused, with stale lists.
    emit(Events.RELOAD_PAYMENTS);
    return;
  }
  emit(Events.NAVIGATE_TO_STATEMENT_VIEW, findAccount(data));
};

/** Waits until the user has decided on what is open. */
const takeTurn = (follow: (isInFront: IsInFront) => unknown, { showErrorMessage }: Services) =>
  followWhenFree(follow, () => showErrorMessage('opensLater', { style: ToastStyle.INFO, autoClose: true }));

/** The session in which a message waits its turn. */
let waitingIn: AbortSignal | undefined;

const follow = async (services: Services, isInFront: IsInFront) => {
  waitingIn = undefined;
  const record = await readMessage();
  if (!record) return;
  await markAsFollowed(record);
  const { iban, page } = dataOf(record);
  if (!record.personId || (page !== PushPage.PAYMENTS && !iban)) return;
  if (!hasOpenEntries()) return open(record, services, isInFront);
  leaveFor(() => {
    finishFlow();
    takeTurn((isStillInFront) => open(record, services, isStillInFront), services);
  });
};

/** Opens the pending push message's target, once. It stays pending until the profile has loaded. */
export const followPushedMessage = async (services: Services) => {
  const session = currentSession();
  if (!getState().profile.profileLoaded || !(await readMessage())) return;
  // Several screens call this at once. A tap after a long absence may come just as the session ends.
  if (waitingIn === session || session.aborted) return;
  waitingIn = session;
  takeTurn((isInFront) => follow(services, isInFront), services);
};
