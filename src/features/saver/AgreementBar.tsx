// Concludes or cancels a saver that is not open yet, and asks first.
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useDialogs } from '@/ui/modal/useDialogs';
import { trackNew } from './track';

interface Props {
  isBusy: boolean;
  onConclude: () => void;
  /** Ends an agreement that the bank knows already. */
  onCancel?: () => void;
}

/**
 * Without `onCancel` the second button isn't rendered at all. While `isBusy`, the first button
 * shows its loading state and the second is disabled.
 */
export const AgreementBar = ({ isBusy, onConclude, onCancel }: Props) => {
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  // Nothing is concluded by the press itself: `onConclude` runs only after the consent dialog has
  // been accepted.
  const conclude = async () => {
    trackNew('conclude agreement button clicked');
    const isAgreed = await confirm({
      icon: FileTextIcon,
      title: t('digitalSaver.register.consentTitle'),
      details: t('digitalSaver.register.consentDetails'),
      confirmTitle: t('digitalSaver.register.consentConfirm'),
      declineTitle: t('digitalSaver.register.consentDecline'),
    });
    // Both answers are tracked, and before `onConclude`, so the choice is recorded whatever the
    // signing comes to.
    trackNew(`terms ${isAgreed ? 'agree' : 'disagree'} button clicked`);
    if (isAgreed) onConclude();
  };

  const cancel = async () => {
    trackNew('cancel button clicked');
    const title = t('digitalSaver.register.cancelConfirmation');
    // The optional call satisfies the type; the button that leads here exists only when `onCancel`
    // was given.
    if (await confirm({ title, status: 'warning' })) onCancel?.();
  };

  return (
    <>
      <PrimaryButton title={t('digitalSaver.register.sign')} loading={isBusy} handleClick={conclude} />
      {onCancel ? (
        <TransparentButton title={t('digitalSaver.register.cancel')} disabled={isBusy} handleClick={cancel} />
      ) : null}
    </>
  );
};
