// The bank's notice of current or planned downtime. Shown once per session.
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setAppWarningMessageOpen } from '@/core/store/misc';
import { dispatch, getState, type RootState } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

type ShowErrorMessage = ReturnType<typeof useErrorMessages>['showErrorMessage'];

/** A downtime in which nobody can sign in has screens of its own. */
export const isNoticeDue = ({ misc }: RootState) => {
  const { appWarning, appDownTime, disabledAuthMethods } = misc;
  return appWarning || (appDownTime && !(disabledAuthMethods.SMART_ID && disabledAuthMethods.MOBILE_ID));
};

/** Returns a function that withdraws the notice, unless there was none to show. */
export const showImportantMessageIfNeeded = (showErrorMessage: ShowErrorMessage) => {
  if (!isNoticeDue(getState())) return undefined;
  const { appDownTime, appDownTimeNotification, appWarningNotification } = getState().misc;
  const kind = appDownTime ? 'downtime' : 'warning';
  const category = appDownTime ? 'Downtime message' : 'Warning message';
  registerMatomoEvent(category, `Showing app ${kind} message`);

  const notice = appDownTime ? appDownTimeNotification : appWarningNotification;
  const { title, details } = notice[i18n.language] ?? {};
  if (getState().misc.appWarningMessageShown || (!title && !details)) return undefined;
  dispatch(setAppWarningMessageOpen(true));
  const withdraw = showErrorMessage('', { appWarningText: `${title ?? ''}\n${details ?? ''}` });
  return () => {
    dispatch(setAppWarningMessageOpen(false));
    withdraw();
  };
};
