// Asks an idle user whether to stay signed in.
import { type PropsWithChildren, useEffect } from 'react';
import { Events, emit } from '@/core/events';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch, getState, useSelector } from '@/core/store/store';
import activity from '@/features/auth/session/activityTracker';
import { endSession } from '@/features/auth/session/endSession';
import { renewTokens } from '@/features/auth/session/renewTokens';
import { t } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';

/** Lets open modals close first. */
const DELAY = 500;

const ModalText = () => {
  const secondsLeft = useSelector((state) => state.userActivityReducer.sessionActivity.logoutCounter);
  const { t } = useTranslation();
  return (
    <Text>
      {t('session.timeoutMessagePrefix')}
      <Text variant="P16Bold" tone="interactive">
        {secondsLeft}
      </Text>
      {t('session.timeoutMessageSufix')}
    </Text>
  );
};

const stay = async () => {
  if (await renewTokens()) activity.userHasActivity();
  else endSession();
};

const leave = () => {
  // The countdown may have ended the session, and the dialog with it.
  if (!getState().authentication.authenticated) return;
  activity.userHasActivity();
  endSession();
};

export const WithShortSessionEndDialog = ({ children }: PropsWithChildren) => {
  const isEnding = useSelector(({ misc }) => misc.sessionEndingDialogVisible);
  const { showConfirmDismissModal } = useModalProvider();

  useEffect(() => {
    if (!isEnding) return;
    const ask = async () => {
      await showConfirmDismissModal(() => <ModalText />, {
        layoutType: ModalType.CONFIRMATION,
        confirmButtonTitle: t('confirmation.yesno.yes'),
        declineButtonTitle: t('confirmation.yesno.no'),
        showCloseButton: false,
        type: ModalHeaderType.WARNING,
      }).then(stay, leave);
      dispatch(setSessionEndingDialogVisible(false));
    };
    emit(Events.CLOSE_MODAL);
    const timer = setTimeout(ask, DELAY);
    return () => clearTimeout(timer);
  }, [isEnding, showConfirmDismissModal]);

  return children;
};
