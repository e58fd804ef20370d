// What a user hears of a change that they have left, or that they have asked for twice. It is called by its name.
import { phoneTime } from '@/core/clock';
import { isInDoubt } from '@/core/graphql/doubts';
import type { Aftermath, ChangeName, EarlierChange } from '@/core/network/waits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

/** In milliseconds: what "a minute ago" means. */
const A_MINUTE_AGO = 100_000;

const styles = {
  made: ToastStyle.SUCCESS,
  accepted: ToastStyle.SUCCESS,
  prepared: ToastStyle.INFO,
  refused: ToastStyle.ERROR,
  unknown: ToastStyle.WARNING,
} as const;

/** The refusal of a repeat doesn't tell what the first try has come to. */
const kindOf = (name: ChangeName | undefined, { kind }: Aftermath) =>
  kind === 'refused' && isInDoubt(name) ? 'unknown' : kind;

export const useAftermath = () => {
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const { t, translateMessage } = useTranslation();

  const callChange = (name: ChangeName = t('aftermath.unnamed')) =>
    typeof name === 'string' ? name : t('aftermath.money', name);

  const describe = (name: ChangeName | undefined, aftermath: Aftermath) => {
    const kind = kindOf(name, aftermath);
    const isMoney = typeof name === 'object';
    const text =
      kind === 'made' && isMoney
        ? t('aftermath.moved', name)
        : t(`aftermath.${kind === 'unknown' && isMoney ? 'unknownMoney' : kind}`, { name: callChange(name) });
    const reason = aftermath.kind === 'refused' && aftermath.reason && translateMessage(aftermath.reason);
    return reason ? `${text}\n${reason}` : text;
  };

  /** `customerName`: for whom it was, if the user has gone on to another customer. */
  const tell = (name: ChangeName | undefined, aftermath: Aftermath, customerName?: string) => {
    const text = describe(name, aftermath);
    void showToast(customerName ? `${customerName}\n${text}` : text, styles[kindOf(name, aftermath)], {
      mustBeRead: true,
    });
  };

  /** Resolves with whether the user wants a second time what may have been done. */
  const askAgain = ({ name, sentAt }: EarlierChange) => {
    const when = t(phoneTime() - sentAt < A_MINUTE_AGO ? 'aftermath.aMinuteAgo' : 'aftermath.earlier');
    const title =
      typeof name === 'object'
        ? t('aftermath.sendAgain', { ...name, when })
        : t('aftermath.askAgain', { name: callChange(name), when });
    return confirm({ title, status: 'warning' });
  };

  return { describe, tell, askAgain };
};
