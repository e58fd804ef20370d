// Syncs the configuration with the bank's version information and restrictions.

import { EXPO_FEATURE_SHOW_FOR_VERSION, getParsedItem } from '@/core/storage';
import {
  setAppNotificationState,
  setDisabledAuthMethodsState,
  setVersionInfoReceived,
} from '@/core/store/misc';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { nativeVersion } from '@/platform/application';
import * as appState from '@/platform/appState';
import { osVersion } from '@/platform/device';
import { manifest } from '@/platform/manifest';
import { type DisabledAuthMethods, emptyNotification } from './configuration';
import { changeConfiguration, loadConfiguration } from './configurationRecord';
import { fetchRestrictions, fetchVersionInformation, readVersionInformation } from './versionInformation';

/**
 * `readVersionInformation` looks the application up by its native version and falls back to the
 * runtime version if there is none.
 */
const installed = { nativeVersion, osVersion, runtimeVersion: manifest.runtimeVersion };

/**
 * Yields an empty list if the notes cannot be read or are not a list. All notes then count as new,
 * and the refresh goes on.
 */
const readShownNotes = async () => {
  const stored = await getParsedItem<string[]>(EXPO_FEATURE_SHOW_FOR_VERSION).catch(() => null);
  return Array.isArray(stored) ? stored : [];
};

/**
 * Success and failure both end in the dispatch below, so whatever waits for the flag is released
 * even without a connection.
 */
const refreshVersionInformation = async () => {
  try {
    const [information, shownNotes] = await Promise.all([fetchVersionInformation(), readShownNotes()]);
    // A file of an unexpected shape throws here and is handled like a failed request.
    const changes = readVersionInformation(information, installed, shownNotes);
    changeConfiguration(changes);
  } catch {
    // Merges into the current information, so a version with 0 days left stays closed when the
    // bank cannot be reached. The next success replaces the whole object and with it removes
    // `error`.
    changeConfiguration(({ appVersionInfo }) => ({
      appVersionInfo: { ...appVersionInfo, received: true, error: 'Failed' },
    }));
  }
  // The configuration must be up to date before subscribers see the flag.
  await loadConfiguration().catch(noop);
  dispatch(setVersionInfoReceived(true));
};

/** If the request fails, the previous values stay. */
const refreshRestrictions = async () => {
  // A failure leaves the function here, before anything is changed; the caller ignores the
  // rejection.
  const restrictions = await fetchRestrictions();
  // A missing field means false. An empty file thus enables both methods again and, further down,
  // ends a downtime.
  const disabledAuthMethod: DisabledAuthMethods = {
    SMART_ID: restrictions.disabledAuthMethod?.SMART_ID ?? false,
    MOBILE_ID: restrictions.disabledAuthMethod?.MOBILE_ID ?? false,
  };
  // The record keeps the value for the next start; the dispatch passes it to the store.
  changeConfiguration({ disabledAuthMethod });
  dispatch(setDisabledAuthMethodsState(disabledAuthMethod));
  dispatch(
    setAppNotificationState({
      appDownTime: restrictions.appDownTime ?? false,
      appWarning: restrictions.appWarning ?? false,
      appDownTimeNotification: restrictions.appDownTimeNotification ?? emptyNotification,
      appWarningNotification: restrictions.appWarningNotification ?? emptyNotification,
    }),
  );
};

/** Fetches now and on every return to the foreground. Returns the unsubscribe function. */
export const followRemoteConfiguration = () => {
  const refresh = () => {
    // The listener may also be told of a move to the background. If the application is not active
    // at the first call either, fetching waits until it is.
    if (appState.currentState() !== 'active') return;
    // The two refreshes run side by side, and the failure of one does not hold up the other.
    void refreshVersionInformation();
    refreshRestrictions().catch(noop);
  };

  refresh();
  const subscription = appState.addListener(refresh);
  return () => subscription.remove();
};
