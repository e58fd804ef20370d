/*
 * Takes a new standing order from consent through initiation and signing to confirmation, each
 * step working on what the one before returned. `conclude` asks for consent and hands the order to
 * `conclusion`, which runs `create` unless an earlier attempt settles the matter. `unconfirmed`
 * links the attempts: `create` fills it when a confirmation fails, and the next run looks that
 * order up first. It is a ref, so it lasts only as long as the component that uses the hook.
 */
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useRef } from 'react';
import { useAction } from '@/banking/requests/useAction';
import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { endDoubts } from '@/core/changes/doubts';
import type { Bank } from '@/core/graphql/bank';
import { AgreedInShort } from '@/features/standing/AgreedInShort';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { RecurringConsentModalContent } from './RecurringConsentModalContent';
import { confirmOrder, hasSameTerms, initiateOrder, isInForce } from './standingOrderApi';
import { recordOf } from './standingOrders.changes';
import { getAmountText, getOrderText } from './standingOrderTexts';
import { useOrderSigning } from './useOrderSigning';

/** Concludes a new standing order, once the user has consented. */
export const useOrderConclusion = (onConcluded: () => void) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const failureText = t('recurringPaymentAgreementDetails.agreementCreationFailed');
  const { signOrder } = useOrderSigning(failureText);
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

  const create = async (bank: Bank, order: RegularPaymentAgreement) => {
    const initiated = await initiateOrder(bank, order);
    if (!initiated.ok) return initiated;
    const signed = await signOrder(bank, initiated.data);
    // Without a signature there is nothing to confirm, and no order to remember.
    if (!signed) return;
    const confirmed = await confirmOrder(bank, signed);
    if (confirmed.ok) return onConcluded();
    // The id serves to look the order up at the bank, the order itself to compare its terms with
    // those of the next attempt.
    unconfirmed.current = { id: signed.agreementId, order };
    return confirmed;
  };

  const conclusion = useAction(
    async (bank, order: RegularPaymentAgreement) => {
      const earlier = unconfirmed.current;
      const listed = earlier && (await isInForce(bank, earlier.id));
      // As long as the list can't be read, nothing new is sent, and the next press looks again.
      if (listed && !listed.ok) return listed;
      if (earlier && listed?.data) {
        // With the same terms, the earlier attempt has succeeded after all. If 12,50 is in force
        // and 99,00 is wanted, the user decides.
        if (hasSameTerms(earlier.order, order)) return onConcluded();
        if (!(await wantsAnother(earlier.order))) return;
        // Answered: it would be asked about once more before the new order is sent.
        await endDoubts([recordOf(earlier.id)]);
      }
      return create(bank, order);
    },
    {
      name: ({ beneficiaryName }) =>
        t('eBillsAndRecurringPayments.changeNames.order', { name: beneficiaryName }),
      fallbackMessage: failureText,
    },
  );

  const conclude = async (order: RegularPaymentAgreement) => {
    const isConfirmed = await confirm({
      title: t('recurringPaymentAgreementDetails.consent.title'),
      details: (
        <>
          <AgreedInShort agreed={getOrderText(t, order)} payer={order.remitterAccount} />
          <RecurringConsentModalContent />
        </>
      ),
      icon: FileTextIcon,
    });
    if (isConfirmed) await conclusion.run(order);
  };

  return { conclude, isRunning: conclusion.isRunning };
};
