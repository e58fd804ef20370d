// The bank's notice of current or planned downtime.
import { useEffect, useState } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { onSignOut } from '@/core/store/onSignOut';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { Toast, ToastStyle } from '@/ui/feedback/Toast';
import { useReadingTime } from '@/ui/feedback/useReadingTime';
import { useFrontModal } from '@/ui/modal/openModals';

/** In milliseconds. */
const TIME_TO_READ = 5000;

const isAtHome = () => rootNavigation.isReady() && rootNavigation.getCurrentRoute()?.name === 'overviewTab';

interface Props {
  kind: 'downtime' | 'warning';
  message: string;
}

/**
 * Shows at the sign-in, as whoever can't get in has to know why, and at home until it was read there. It never lies over
 * what the user is deciding, a sheet or the control code that they compare.
 */
const Notice = ({ kind, message }: Props) => {
  const { authenticated, inProgress } = useAuthenticationStateSelector();
  const modal = useFrontModal();
  const [isOpen, setOpen] = useState(true);
  const [isHome, setHome] = useState(isAtHome);
  const [isRead, setRead] = useState(false);
  const isCovered = inProgress || modal !== undefined;

  useReadingTime(isHome && !isCovered ? TIME_TO_READ : undefined, () => setRead(true));
  useEventListener(Events.SCREEN_CHANGED, () => {
    if (isRead) setOpen(false);
    setHome(isAtHome());
  });
  useEffect(
    () =>
      onSignOut(() => {
        setOpen(true);
        setHome(false);
        setRead(false);
      }),
    [],
  );

  useEffect(() => {
    const category = kind === 'downtime' ? 'Downtime message' : 'Warning message';
    registerMatomoEvent(category, `Showing app ${kind} message`);
  }, [kind]);

  if (isCovered || (authenticated && !isHome)) return null;
  return (
    <Toast
      visible={isOpen}
      message={message}
      type={ToastStyle.ERROR}
      autoClose={false}
      onHidden={() => setOpen(false)}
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
