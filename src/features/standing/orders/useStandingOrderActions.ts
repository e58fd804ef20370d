// Concluding, changing and ending a standing order.
import { useAction } from '@/banking/requests/useAction';
import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { useAgreementExit } from '@/features/standing/useAgreementExit';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { changeOrder, checkChange, deleteOrder, withLatestOrder } from './standingOrderApi';
import { changesTerms } from './standingOrderForm';
import { useOrderConclusion } from './useOrderConclusion';
import { useOrderSigning } from './useOrderSigning';

/**
 * The key prefix of the texts used below: with ".agreementSigned" added it names the message of a
 * concluded order.
 */
const TEXTS = 'recurringPaymentAgreementDetails';

/**
 * Brings the three operations on an order together for a screen. Each one ends in finish when the
 * bank accepts, which leaves the screen and shows the success message; a refusal is handed back to
 * the action that ran it.
 */
export const useStandingOrderActions = ({ navigateBack }: { navigateBack?: boolean }) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  // An undefined navigateBack falls to the default of goesBack, which is false, so the exit then
  // leads to the list of recurring payments.
  const { finish } = useAgreementExit('RECURRING_PAYMENTS', { goesBack: navigateBack });
  const failureText = t(`${TEXTS}.agreementModifyFailed`);
  const { signOrder } = useOrderSigning(failureText);
  // The conclusion gets its ending as a callback, so leaving the screen works the same way there
  // as for a change or a deletion.
  const conclusion = useOrderConclusion(() => finish(t(`${TEXTS}.agreementSigned`)));

  // The steps run in a fixed order: take the latest order, lay the changes over it, let the bank
  // check the result, sign if the terms change, then send. Each step can end the run, and nothing
  // is changed at the bank before the last one.
  const change = useAction(
    (bank, shown: RegularPaymentAgreement, changes: Partial<RegularPaymentAgreement>) =>
      withLatestOrder(bank, shown, async (latest) => {
        // Fields in changes win; all others come from latest, not from the order on the screen.
        // With latest { amount: 30, description: 'Rent' } and changes { amount: 40 }, the result
        // has the amount 40 and the description 'Rent'.
        const order = { ...latest, ...changes };
        // Checked before signing, so that the customer isn't asked to sign a change that the bank
        // refuses.
        const check = await checkChange(bank, order);
        if (!check.ok) return check;
        // Only the changed fields decide whether a signature is needed. Without one, the merged
        // order goes on as it is, with the container it already had.
        const approved = changesTerms(changes) ? await signOrder(bank, order) : order;
        // Not signed, so nothing is sent. Returning undefined rather than an error avoids a second
        // message, as signOrder has dealt with that already.
        if (!approved) return;
        const changed = await changeOrder(bank, approved);
        // finish returns nothing, so a success resolves with undefined and only a failed result
        // reaches useAction.
        return changed.ok ? finish(t(`${TEXTS}.agreementModified`)) : changed;
      }),
    {
      name: ({ beneficiaryName }) =>
        t('eBillsAndRecurringPayments.changeNames.order', { name: beneficiaryName }),
      fallbackMessage: failureText,
    },
  );

  // Needs neither a check nor a signature: the order goes to the bank as it was passed in, and the
  // screen is left only after the bank has accepted.
  const deletion = useAction(
    async (bank, order: RegularPaymentAgreement) => {
      const deleted = await deleteOrder(bank, order);
      return deleted.ok ? finish(t(`${TEXTS}.agreementEnded`)) : deleted;
    },
    {
      name: ({ beneficiaryName }) =>
        t('eBillsAndRecurringPayments.changeNames.orderEnd', { name: beneficiaryName }),
    },
  );

  // The question comes before the action starts, so declining it sends no request and an open
  // dialog doesn't count towards isBusy.
  const revoke = async (order: RegularPaymentAgreement) => {
    const isConfirmed = await confirm({ title: t(`${TEXTS}.revokeAgreementTitle`), status: 'failure' });
    if (isConfirmed) await deletion.run(order);
  };

  // One flag covers all three operations, so a screen can block every button while any of them
  // runs.
  return {
    conclude: conclusion.conclude,
    modify: change.run,
    revoke,
    isBusy: conclusion.isRunning || change.isRunning || deletion.isRunning,
  };
};
