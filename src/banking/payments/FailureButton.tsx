/*
 * Renders a header icon button that records an analytics event when pressed and then hands the
 * message to the app's error display. The message is passed on unchanged, so the caller must
 * supply a text fit for the user; only the button's label is translated here.
 */
import CircleAlertIcon from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { HeaderIconButton } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';

/** Shows why the payment failed. */
export const FailureButton = ({ message }: { message: string }) => {
  const { showErrorMessage } = useErrorMessages();
  const { t } = useTranslation();

  const showReason = () => {
    registerMatomoEvent('Failed Payment', 'Failed payment fail notification click');
    showErrorMessage(message);
  };

  return (
    <HeaderIconButton label={t('automatedPayments.failureDetails.title')} onPress={showReason}>
      <Icon icon={CircleAlertIcon} tone="error" />
    </HeaderIconButton>
  );
};
