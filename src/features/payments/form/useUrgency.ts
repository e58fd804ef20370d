import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { PaymentEntries } from './usePaymentEntries';

/**
 * Settles whether the payment is urgent: the bank's lists don't say it, so of one that was entered on another
 * phone, only the user can. Resolves with false when they close the question.
 */
export const useUrgency = ({ getOrder, update }: PaymentEntries) => {
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  const ask = async () => {
    let isDeclined = false;
    const isUrgent = await confirm({
      title: t('paymentForm.instantPayment.question'),
      status: 'info',
      buttons: 'stacked',
      confirmTitle: t('paymentForm.instantPayment.INSTANT.selectedOption'),
      declineTitle: t('paymentForm.instantPayment.REGULAR.selectedOption'),
      onDecline: () => {
        isDeclined = true;
      },
    });
    return isUrgent || isDeclined ? isUrgent : undefined;
  };

  return async () => {
    if (getOrder().isRTGS !== undefined) return true;
    const isRTGS = await ask();
    if (isRTGS !== undefined) update({ isRTGS });
    return isRTGS !== undefined;
  };
};
