// What a user hears of a change that they have left, that has failed under something else, or that they have asked for
// twice. It is called by its name.
import { phoneTime } from '@/core/clock';
import { aftermathOf } from '@/core/graphql/bank';
import { mayBeMade } from '@/core/graphql/doubts';
import type { BankError } from '@/core/graphql/request';
import type { Aftermath, ChangeName, EarlierChange, Wait } from '@/core/network/waits';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { isAnyUnasked } from '@/ui/navigation/unasked';
import { unlessUnknown } from './unlessUnknown';

/** In milliseconds: what "a minute ago" means. */
const A_MINUTE_AGO = 100_000;

/** In seconds: it says what to do, too. */
const TIME_FOR_ADVICE = 12;

const styles = {
  made: ToastStyle.SUCCESS,
  accepted: ToastStyle.SUCCESS,
  prepared: ToastStyle.INFO,
  refused: ToastStyle.ERROR,
  unknown: ToastStyle.WARNING,
} as const;

type NamedChange = Pick<Wait, 'name'>;

/** A repeat that isn't made doesn't tell what the first try has come to. */
const kindOf = ({ name }: NamedChange, { kind }: Aftermath) =>
  (kind === 'refused' || kind === 'prepared') && mayBeMade(name) ? 'unknown' : kind;

const textOf = (kind: Aftermath['kind'], { name, reason }: { name?: ChangeName; reason?: string }) => {
  if (kind === 'unknown' && typeof name === 'object') return 'unknownMoney';
  // Another phone may have done it.
  return kind === 'refused' && !reason ? 'notDoneHere' : kind;
};

export const useAftermath = () => {
  const { showToast } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { confirm } = useDialogs();
  const { t, translateMessage } = useTranslation();

  const callChange = (name: ChangeName = t('aftermath.unnamed')) =>
    typeof name === 'string' ? name : t('aftermath.money', name);

  const describe = (change: NamedChange, aftermath: Aftermath) => {
    const { name } = change;
    const kind = kindOf(change, aftermath);
    if (kind === 'made' && typeof name === 'object') return t('aftermath.moved', name);
    const reason = aftermath.kind === 'refused' ? aftermath.reason : undefined;
    const text = t(`aftermath.${textOf(kind, { name, reason })}`, { name: callChange(name) });
    return reason ? `${text}\n${translateMessage(reason)}` : text;
  };

  /** `customerName`: for whom it was, if the user has gone on to another customer. */
  const tell = (change: NamedChange, aftermath: Aftermath, customerName?: string) => {
    const text = describe(change, aftermath);
    const kind = kindOf(change, aftermath);
    void showToast(customerName ? `${customerName}\n${text}` : text, styles[kind], {
      mustBeRead: true,
      autoCloseTimeout: kind === 'unknown' ? TIME_FOR_ADVICE : undefined,
    });
  };

  /** Says that a change is made: by its name where the text would be taken for something unasked. */
  const showDone = (change: NamedChange | undefined, text: string) => {
    if (change?.name && isAnyUnasked()) tell(change, { kind: 'made' });
    else void showToast(text, ToastStyle.SUCCESS);
  };

  /** Shows why a change has failed. Returns the function that withdraws the message. */
  const showFailure = (change: NamedChange | undefined, error: BankError, fallbackMessage?: string) =>
    showErrorMessage(
      change?.name && isAnyUnasked()
        ? describe(change, aftermathOf({ ok: false, error }))
        : (error.message ?? unlessUnknown(error, fallbackMessage)),
    );

  /** Resolves with whether the user wants a second time what may have been done. */
  const askAgain = ({ name, sentAt }: EarlierChange) => {
    const when = t(phoneTime() - sentAt < A_MINUTE_AGO ? 'aftermath.aMinuteAgo' : 'aftermath.earlier');
    const title =
      typeof name === 'object'
        ? t('aftermath.sendAgain', { ...name, when })
        : t('aftermath.askAgain', { name: callChange(name), when });
    return confirm({ title, status: 'warning' });
  };

  return { tell, showDone, showFailure, askAgain };
};
