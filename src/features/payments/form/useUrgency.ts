// The bank's lists don't say whether a payment is urgent.
import { recallUrgency } from '@/banking/payments/urgentPayments';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { PaymentDraft } from './usePaymentDraft';

/**
 * Settles whether the payment is urgent. Of one that was entered on another phone, only the user can say.
 * Resolves with false when they close the question.
 */
export const useUrgency = ({ getOrder, update }: PaymentDraft) => {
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
    const { id = '', isRTGS: chosen } = getOrder();
    const isRTGS = chosen ?? (await recallUrgency(id)) ?? (await ask());
    if (isRTGS !== chosen) update({ isRTGS });
    return isRTGS !== undefined;
  };
};
