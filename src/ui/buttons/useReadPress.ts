import { type ReactNode, useState } from 'react';
import { phoneTime } from '@/core/clock';
import { t } from '@/i18n/i18n';
import { isPressedUnread } from '@/ui/navigation/doubleTap';

let lastTitle: ReactNode;

/** The buttons that lead through a flow, many of which stand in the same place one after the other. */
const isStep = (title: ReactNode) =>
  typeof title === 'string' &&
  [t('next'), t('deposits.createDeposit.continue'), t('deposits.createDeposit.back')].includes(title);

/**
 * Returns the handler of a button's presses. It ignores an impatient second press in the place of the first, for which
 * the button has appeared too recently to be read.
 */
export const useReadPress = (title: ReactNode, onPress?: () => void) => {
  const [appearedAt] = useState(phoneTime);
  return () => {
    const isNextStep = title === lastTitle && isStep(title);
    if (isPressedUnread(appearedAt) && !isNextStep) return;
    lastTitle = title;
    onPress?.();
  };
};
