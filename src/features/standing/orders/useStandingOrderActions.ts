// Concluding, changing and ending a standing order.
import { useBankAction } from '@/banking/requests/useBankAction';
import {
  type RegularPaymentAgreement,
  reloadStandingOrders as reload,
} from '@/banking/standing/regularPayments';
import { useAgreementExit } from '@/features/standing/useAgreementExit';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { changeOrder, checkChange, deleteOrder } from './standingOrderApi';
import { useOrderConclusion } from './useOrderConclusion';
import { useOrderSigning } from './useOrderSigning';

const TEXTS = 'recurringPaymentAgreementDetails';

export const useStandingOrderActions = ({ navigateBack }: { navigateBack?: boolean }) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { finish } = useAgreementExit('RECURRING_PAYMENTS', { goesBack: navigateBack });
  const failureText = t(`${TEXTS}.agreementModifyFailed`);
  const { signOrder, showFailure } = useOrderSigning(failureText);
  const conclusion = useOrderConclusion(() => finish(t(`${TEXTS}.agreementSigned`)));

  const nameOrder = ({ beneficiaryName }: RegularPaymentAgreement) =>
    t('eBillsAndRecurringPayments.changeNames.order', { name: beneficiaryName });

  const change = useBankAction(
    async (order: RegularPaymentAgreement, { needsSigning }: { needsSigning: boolean }) => {
      const check = await checkChange(order);
      if (!check.ok) return showFailure(check.error);
      const approved = needsSigning ? await signOrder(order) : order;
      if (!approved) return;
      const changed = await changeOrder(approved);
      return changed.ok ? finish(t(`${TEXTS}.agreementModified`)) : changed;
    },
    { name: nameOrder, fallbackMessage: failureText, reload },
  );

  const deletion = useBankAction(
    async (order: RegularPaymentAgreement) => {
      const deleted = await deleteOrder(order);
      if (!deleted.ok) return deleted;
      // The list must not show it any more.
      await reload();
      finish(t(`${TEXTS}.agreementEnded`));
    },
    {
      name: ({ beneficiaryName }) =>
        t('eBillsAndRecurringPayments.changeNames.orderEnd', { name: beneficiaryName }),
      reload,
    },
  );

  const revoke = async (order: RegularPaymentAgreement) => {
    const isConfirmed = await confirm({ title: t(`${TEXTS}.revokeAgreementTitle`), status: 'failure' });
    if (isConfirmed) await deletion.run(order);
  };

  return {
    conclude: conclusion.conclude,
    modify: change.run,
    revoke,
    isBusy: conclusion.isRunning || change.isRunning || deletion.isRunning,
  };
};
