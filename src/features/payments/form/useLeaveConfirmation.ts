/*
 * Makes the form's back handler. When there are unsaved changes, it waits for a warning dialog and
 * stays on the screen unless the user chooses to leave.
 */
import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** The form's back handler, which asks first when entered data would be lost. */
export const useLeaveConfirmation = (hasChanges: boolean) => {
  const navigation = useNavigation();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  const ask = async () => {
    const isLeaving = await confirm({
      title: t('paymentForm.unsavedChangesConfirmation.title'),
      details: t('paymentForm.unsavedChangesConfirmation.details'),
      status: 'warning',
    });
    // Recorded once the dialog has settled, so either answer is counted.
    registerMatomoEvent(
      'New payment',
      isLeaving ? 'Leave from payment form confirmation click' : 'Stay on payment form confirmation',
    );
    return isLeaving;
  };

  return async () => {
    if (hasChanges && !(await ask())) return;
    // A form opened with no screen below it has nowhere to go back to, so the flow ends on the
    // overview tab.
    if (navigation.canGoBack()) navigation.goBack();
    else finishFlow({ name: 'overviewTab' });
  };
};
