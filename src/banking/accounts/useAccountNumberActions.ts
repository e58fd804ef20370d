/*
 * Hands an account number to the clipboard or to the phone's share sheet and tells the user how
 * copying went.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { shareAccountNumber } from './shareAccountNumber';

/** Copies or shares an account number from a modal, which `onClose` closes first. */
export const useAccountNumberActions = (onClose?: () => void) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();

  const copy = (accountNumber: string) => {
    onClose?.();
    // The failure handler is the second argument and not a later `catch`, so it answers only for
    // the copying and not for an error in showing the toast.
    copyText(accountNumber).then(
      () => void showToast(t('accountShare.accountNumberCopiedSuccessfully'), ToastStyle.INFO),
      () => showTechnicalError(),
    );
  };

  const share = (accountNumber: string) => {
    onClose?.();
    // Not awaited: `shareAccountNumber` logs a failed share itself.
    void shareAccountNumber(accountNumber);
  };

  return { copy, share };
};
