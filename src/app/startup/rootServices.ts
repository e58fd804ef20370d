// Background services that run while the application's root is mounted.

import dayjs from 'dayjs';
import { areWalletsEnabled } from '@/banking/cards/walletFlags';
import { isAppContentCard } from '@/banking/marketing/contentCardRules';
import { phoneTime } from '@/core/clock';
import { followRemoteConfiguration } from '@/core/configuration/remoteConfiguration';
import { getGoogleNativeWalletId, isAndroidWebViewEnabled } from '@/core/device/deviceState';
import { followSystemTheme } from '@/core/device/systemTheme';
import { receiveInRoot } from '@/core/push/pushIntake';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  setAreWalletsEnabled,
  setBrazeContentCards,
  setGoogleWalletId,
  setWebViewAvailability,
} from '@/core/store/misc';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { initialise } from '@/platform/analytics';
import { onContentCards, showInAppMessages } from '@/platform/customerMessaging';
import { deleteOldDocuments } from '@/platform/files';
import { manifest } from '@/platform/manifest';
import { onForegroundMessage } from '@/platform/push';
import { keepSplashScreen } from '@/platform/splash';
import { GooglePayModule } from '@/platform/wallet';

/**
 * Three independent requests start together and none waits for another, so a phone on which one of
 * them fails still gets the results of the others.
 */
const followWallet = () => {
  areWalletsEnabled()
    .then((flags) => dispatch(setAreWalletsEnabled(flags)))
    .catch(noop);
  // A missing or empty id dispatches nothing, so the store keeps the value that it had.
  getGoogleNativeWalletId().then((id) => id && dispatch(setGoogleWalletId(id)));
  GooglePayModule.walletDataChanged().catch(noop);
};

const startAnalytics = () => {
  const { matomoUrl, matomoSiteId } = manifest.extra;
  // The manifest holds the site id as text, and the tracker is given a number. The explicit base
  // 10 keeps the parsing decimal.
  initialise({ url: matomoUrl, siteId: Number.parseInt(matomoSiteId, 10) });
  registerMatomoEvent('Time', `User local time: ${dayjs(phoneTime()).format('DD.MM.YY HH:mm')}`);
};

/** None of them blocks the first screen. Returns the unsubscribe function. */
export const startRootServices = () => {
  // These entries end through a remove method, unlike the two kept further down, which are plain
  // functions to call. Control cards are dropped before the others are checked, so they never
  // reach the store from here.
  const subscriptions = [
    onContentCards((cards) =>
      dispatch(setBrazeContentCards(cards.filter((card) => !card.isControl && isAppContentCard(card)))),
    ),
    showInAppMessages(),
    followSystemTheme(),
  ];
  // From here to the splash screen call the work is started and not awaited. It leaves nothing for
  // the returned function to undo.
  followWallet();
  isAndroidWebViewEnabled().then((isEnabled) => dispatch(setWebViewAvailability(isEnabled)));
  startAnalytics();
  deleteOldDocuments().catch(noop);
  keepSplashScreen().catch(noop);
  const endConfiguration = followRemoteConfiguration();
  const endPushMessages = onForegroundMessage((message) => receiveInRoot(message).catch(noop));

  return () => {
    // An entry may be absent, and the optional call passes over it so that the remaining ones are
    // still removed.
    for (const subscription of subscriptions) subscription?.remove();
    endConfiguration();
    endPushMessages();
  };
};
