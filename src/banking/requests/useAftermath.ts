// Messages about a change that is no longer in front of the user, and the question before it is sent a second
// time. They name the change: a mere "done" would seem to be about what is on the screen.

import { type Aftermath, aftermathOf } from '@/core/changes/aftermath';
import { mayBeMade } from '@/core/changes/sentChanges';
import type { ChangeName, EarlierChange, Wait } from '@/core/changes/waits';
import { phoneTime } from '@/core/clock';
import type { BankError } from '@/core/graphql/request';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { isAnyUnasked } from '@/ui/navigation/unasked';
import { unlessUnknown, withReason } from './unlessUnknown';

/** In milliseconds: a change sent longer ago than this was sent "earlier". */
const LONGEST_MINUTE_AGO = 100_000;

/** In seconds: an unknown outcome comes with advice, which takes longer to read. */
const TIME_FOR_ADVICE = 12;

const styles = {
  made: ToastStyle.SUCCESS,
  accepted: ToastStyle.SUCCESS,
  prepared: ToastStyle.INFO,
  refused: ToastStyle.ERROR,
  unknown: ToastStyle.WARNING,
} as const;

/** While an earlier try may have been made, a refused repeat isn't "not done": the user would pay again. */
const kindOf = (change: Partial<Wait>, { kind }: Aftermath) =>
  (kind === 'refused' || kind === 'prepared') && mayBeMade(change) ? 'unknown' : kind;

const textOf = (kind: Aftermath['kind'], { name, reason }: { name?: ChangeName; reason?: string }) => {
  if (kind === 'unknown' && typeof name === 'object') return 'unknownMoney';
  // Without the bank's reason: perhaps it was refused because another phone has done it.
  return kind === 'refused' && !reason ? 'notDoneHere' : kind;
};

export const useAftermath = () => {
  const { showToast } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  const callChange = (name: ChangeName = t('aftermath.unnamed')) =>
    typeof name === 'string' ? name : t('aftermath.money', name);

  const describe = (change: Partial<Wait>, aftermath: Aftermath) => {
    const { name } = change;
    const kind = kindOf(change, aftermath);
    if (kind === 'made' && typeof name === 'object') return t('aftermath.moved', name);
    const reason = aftermath.kind === 'refused' ? aftermath.reason : undefined;
    return withReason(t(`aftermath.${textOf(kind, { name, reason })}`, { name: callChange(name) }), reason);
  };

  /** `customerName`: whose change it was, if the user has switched to another customer since. */
  const tell = (change: Partial<Wait>, aftermath: Aftermath, customerName?: string) => {
    const text = describe(change, aftermath);
    const kind = kindOf(change, aftermath);
    void showToast(customerName ? `${customerName}\n${text}` : text, styles[kind], {
      mustBeRead: true,
      autoCloseTimeout: kind === 'unknown' ? TIME_FOR_ADVICE : undefined,
    });
  };

  /** Says that a change is made. It is named if something has opened by itself, which `text` might be about. */
  const showDone = (change: Partial<Wait> | undefined, text: string) => {
    if (change?.name && isAnyUnasked()) tell(change, { kind: 'made' });
    else void showToast(text, ToastStyle.SUCCESS);
  };

  /** Shows why a change has failed. Returns the function that withdraws the message. */
  const showFailure = (change: Partial<Wait> | undefined, error: BankError, fallbackMessage?: string) => {
    const aftermath = aftermathOf({ ok: false, error });
    return showErrorMessage(
      change?.name && isAnyUnasked()
        ? describe(change, aftermath)
        : (error.message ?? unlessUnknown(error, fallbackMessage)),
      { style: styles[aftermath.kind] },
    );
  };

  /** Says what has become of an earlier change, and asks whether to make this one, too. Resolves with the answer. */
  const askAgain = ({ name: earlier, sentAt, result = 'unknown' }: EarlierChange, name?: ChangeName) => {
    const when = t(phoneTime() - sentAt < LONGEST_MINUTE_AGO ? 'aftermath.aMinuteAgo' : 'aftermath.earlier');
    const [told, wanted] = [callChange(earlier), callChange(name)];
    const texts = typeof earlier === 'object' ? 'aftermath.payment' : 'aftermath.other';
    const question = told === wanted ? t(`${texts}.again`) : t(`${texts}.too`, { name: wanted });
    return confirm({
      title: `${t(`${texts}.${result}`, { name: told, when })} ${question}`,
      status: 'warning',
    });
  };

  return { tell, showDone, showFailure, askAgain };
};
