// Asks an idle user whether to stay signed in.

import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { setSessionEndingDialogVisible } from '@/core/store/misc';
import { dispatch, getState, useSelector } from '@/core/store/store';
import { noteActivity } from '@/features/auth/session/activity';
import { SESSION_WARNING_DURATION } from '@/features/auth/session/countdown';
import { endSession } from '@/features/auth/session/endSession';
import { renewSession } from '@/features/auth/session/renewSession';
import { useTranslation } from '@/i18n/useTranslation';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { pausePresses } from '@/ui/navigation/pressPause';
import { Text } from '@/ui/text/Text';

/**
 * A component of its own, so that a change of the counter renders this text again and not the
 * wrapper around the whole application.
 */
const Countdown = () => {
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

/**
 * Returns the renewal's result, so that answerWith can wait for it before it clears the flag in
 * the store.
 */
const stay = () => {
  noteActivity();
  return renewSession();
};

const leave = () => {
  // The countdown may have ended the session, and the dialog with it.
  if (getState().authentication.authenticated) endSession();
};

/** Lies over whatever the user had open, which is still there when they stay. */
export const WithShortSessionEndDialog = ({ children }: PropsWithChildren) => {
  const isEnding = useSelector(({ misc }) => misc.sessionEndingDialogVisible);
  const { t } = useTranslation();
  // Hides the dialog as soon as it is answered, while the flag in the store stays set until the
  // action has finished.
  const [isAnswered, setAnswered] = useState(false);

  useEffect(() => {
    if (!isEnding) return;
    // Forgets the answer to the previous warning; otherwise the next one would stay hidden.
    setAnswered(false);
    Keyboard.dismiss();
    pausePresses();
  }, [isEnding]);

  // Builds the handler for either answer. The order matters: hide first, then act, then clear the
  // flag.
  const answerWith = (action: () => unknown) => async () => {
    setAnswered(true);
    await action();
    dispatch(setSessionEndingDialogVisible(false));
  };

  // The dialog's name uses the full length of the warning and not the seconds left, so it doesn't
  // change with every tick of the countdown.
  return (
    <>
      {children}
      <QuestionDialog
        visible={isEnding && !isAnswered}
        name={`${t('session.timeoutMessagePrefix')}${SESSION_WARNING_DURATION}${t('session.timeoutMessageSufix')}`}
        icon={TriangleAlertIcon}
        onConfirm={answerWith(stay)}
        onDecline={answerWith(leave)}
      >
        <Countdown />
      </QuestionDialog>
    </>
  );
};
