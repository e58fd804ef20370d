// The bank's notice of current or planned downtime.
import { useEffect, useState } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { onSignOut } from '@/core/store/onSignOut';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { Toast, ToastStyle } from '@/ui/feedback/Toast';
import { useReadingTime } from '@/ui/feedback/useReadingTime';

/** In milliseconds, from when home has come. */
const TIME_TO_READ = 5000;

const isAtHome = () => rootNavigation.isReady() && rootNavigation.getCurrentRoute()?.name === 'overviewTab';

interface Props {
  kind: 'downtime' | 'warning';
  message: string;
}

/** Stays through the sign-in, as whoever can't get in has to know why. Once read, it makes way for the next screen. */
const Notice = ({ kind, message }: Props) => {
  const [state, setState] = useState<'new' | 'atHome' | 'read' | 'closed'>(isAtHome() ? 'atHome' : 'new');
  useReadingTime(state === 'atHome' ? TIME_TO_READ : undefined, () => setState('read'));
  useEventListener(Events.SCREEN_CHANGED, () => {
    if (state === 'new' && isAtHome()) setState('atHome');
    if (state === 'read') setState('closed');
  });
  useEffect(() => onSignOut(() => setState('new')), []);

  useEffect(() => {
    const category = kind === 'downtime' ? 'Downtime message' : 'Warning message';
    registerMatomoEvent(category, `Showing app ${kind} message`);
  }, [kind]);

  return (
    <Toast
      visible={state !== 'closed'}
      message={message}
      type={ToastStyle.ERROR}
      autoClose={false}
      onHidden={() => setState('closed')}
    />
  );
};

export const ServiceNotice = () => {
  const { language } = useTranslation();
  const { appWarning, appDownTime, disabledAuthMethods, ...notices } = useSelector(({ misc }) => misc);
  const { title, details } =
    notices[appDownTime ? 'appDownTimeNotification' : 'appWarningNotification'][language] ?? {};
  const message = [title, details].filter(Boolean).join('\n');
  // A downtime in which nobody can sign in has screens of its own.
  const isExplained = disabledAuthMethods.SMART_ID && disabledAuthMethods.MOBILE_ID;
  if (!message || !(appWarning || (appDownTime && !isExplained))) return null;
  const kind = appDownTime ? 'downtime' : 'warning';
  return <Notice key={kind} kind={kind} message={message} />;
};
