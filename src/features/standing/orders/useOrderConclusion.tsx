import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useRef } from 'react';
import { useBankAction } from '@/banking/requests/useBankAction';
import {
  isAgreementInForce,
  type RegularPaymentAgreement,
  reloadStandingOrders as reload,
} from '@/banking/standing/regularPayments';
import { deepEqual } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { RecurringConsentModalContent } from './RecurringConsentModalContent';
import { confirmOrder, initiateOrder } from './standingOrderApi';
import { createInitiateRegularPaymentAgreement as toInput } from './standingOrderForm';
import { getAmountText } from './standingOrderTexts';
import { useOrderSigning } from './useOrderSigning';

/** Concludes a new standing order, once the user has consented. */
export const useOrderConclusion = (onConcluded: () => void) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const failureText = t('recurringPaymentAgreementDetails.agreementCreationFailed');
  const { signOrder, showFailure } = useOrderSigning(failureText);
  // An order whose confirmation failed may be in force all the same. A second one would pay twice.
  const unconfirmed = useRef<{ id: string; order: RegularPaymentAgreement }>(undefined);

  const wantsAnother = (inForce: RegularPaymentAgreement) =>
    confirm({
      title: t('recurringPaymentAgreementDetails.alreadyInForce.title'),
      details: t('recurringPaymentAgreementDetails.alreadyInForce.details', {
        order: `${inForce.beneficiaryName}, ${getAmountText(t, inForce)}`,
      }),
      status: 'warning',
    });

  const create = async (order: RegularPaymentAgreement) => {
    const initiated = await initiateOrder(order);
    if (!initiated.ok) return showFailure(initiated.error);
    const signed = await signOrder(initiated.data);
    if (!signed) return;
    const confirmed = await confirmOrder(signed);
    if (confirmed.ok) return onConcluded();
    unconfirmed.current = { id: signed.agreementId, order };
    if (!confirmed.error.isOutcomeUnknown) return confirmed;
    const listed = await isAgreementInForce(signed.agreementId);
    return listed.ok && listed.data ? onConcluded() : confirmed;
  };

  const conclusion = useBankAction(
    async (order: RegularPaymentAgreement) => {
      const earlier = unconfirmed.current;
      const inForce = earlier && (await isAgreementInForce(earlier.id));
      if (inForce && !inForce.ok) return inForce;
      if (earlier && inForce?.data) {
        // The account's record, with its balance, may have been reloaded since.
        if (deepEqual(toInput(earlier.order), toInput(order))) return onConcluded();
        if (!(await wantsAnother(earlier.order))) return;
      }
      return create(order);
    },
    {
      name: ({ beneficiaryName }) =>
        t('eBillsAndRecurringPayments.changeNames.order', { name: beneficiaryName }),
      fallbackMessage: failureText,
      reload,
    },
  );

  const conclude = async (order: RegularPaymentAgreement) => {
    const isConfirmed = await confirm({
      title: t('recurringPaymentAgreementDetails.consent.title'),
      details: <RecurringConsentModalContent />,
      icon: FileTextIcon,
    });
    if (isConfirmed) await conclusion.run(order);
  };

  return { conclude, isRunning: conclusion.isRunning };
};
