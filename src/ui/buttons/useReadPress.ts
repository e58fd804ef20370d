import { type ReactNode, useState } from 'react';
import { phoneTime } from '@/core/clock';
import { t } from '@/i18n/i18n';
import { isPressedUnread } from '@/ui/navigation/doubleTap';

let lastTitle: ReactNode;

/** The buttons that are pressed one after the other in the same place: to pass a flow, or to load again or more. */
const comesInTurn = (title: ReactNode) =>
  typeof title === 'string' &&
  [
    t('next'),
    t('deposits.createDeposit.continue'),
    t('deposits.createDeposit.back'),
    t('digitalSaver.collectionSettings.ready'),
    t('tryAgain'),
    t('statementView.showEarlier'),
  ].includes(title);

/**
 * Returns the handler of a button's presses. It ignores an impatient second press in the place of the first, for which
 * the button has appeared too recently to be read.
 */
export const useReadPress = (title: ReactNode, onPress?: () => void) => {
  const [appearedAt] = useState(phoneTime);
  return () => {
    const isNew = isPressedUnread(appearedAt);
    // After a dialog's "No", an uncovered "Confirm" would pay. "Continue" only leads on from a form that is known.
    const leadsOn = comesInTurn(title) && (!isNew || title === lastTitle);
    if ((isNew || isPressedUnread()) && !leadsOn) return;
    lastTitle = title;
    onPress?.();
  };
};
