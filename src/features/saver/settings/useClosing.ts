// Closes an open saver: the fee, the question, the payout method, the signature and the termination.
import { calculateDepositPayoutAmount, reloadDeposits } from '@/banking/deposits/depositApi';
import {
  CancellationType,
  type DepositProfile,
  PAYMENT_TYPE,
  PAYOUT_TYPE,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import { usePayoutPrompt } from '@/banking/deposits/usePayoutPrompt';
import { useBankAction } from '@/banking/requests/useBankAction';
import { reloadStandingOrders } from '@/banking/standing/regularPayments';
import { type Amount, decimalOf, isPositiveAmount } from '@/core/money/amount';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { track } from '@/features/saver/track';
import { capPayout } from '@/features/saver/transfer/transferRules';
import { useTermination } from '@/features/saver/useTermination';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

export const useClosing = (deposit: DepositProfile) => {
  const { confirm } = useDialogs();
  const askMethod = usePayoutPrompt();
  const { signTermination } = useDepositSigning();
  const terminate = useTermination();
  const { t } = useTranslation();

  const agreement = deposit.depositAgreement;
  const { depositId, depositCurrency: currency } = agreement;
  const balance = { value: decimalOf(agreement.depositBalanceAmount), currency };

  const signAndTerminate = async (type: CancellationType) => {
    const signed = await signTermination(depositId, type);
    if (!signed.ok) return signed;
    const outcome = await terminate(withAgreement(deposit, { signatureContainerId: signed.data }), type);
    if (outcome.ok) track('has been terminated successfully');
    return outcome;
  };

  const payOut = async (fee: Amount | null) => {
    const method = await askMethod({ agreement, amount: balance, fee, payoutType: PAYOUT_TYPE.TERMINATION });
    if (!method) return;
    const value = capPayout(balance.value, balance, fee);
    const payout = await calculateDepositPayoutAmount(depositId, { value, currency }, method);
    if (!payout.ok) return payout;
    return signAndTerminate(method === PAYMENT_TYPE.FAST ? CancellationType.FAST : CancellationType.SLOW);
  };

  const close = async () => {
    track('termination button clicked');
    const payout = await calculateDepositPayoutAmount(depositId, balance, PAYMENT_TYPE.FAST);
    if (!payout.ok) return payout;
    const isConfirmed = await confirm({
      status: 'failure',
      title: t('digitalSaver.settings.deleteModalTitle'),
      details: t('digitalSaver.settings.deleteModalDetails'),
    });
    track(`termination ${isConfirmed ? 'YES' : 'NO'} button clicked`);
    if (!isConfirmed) return;
    return isPositiveAmount(balance.value)
      ? payOut(payout.data.serviceFee)
      : signAndTerminate(CancellationType.NONE);
  };

  // The standing order into the saver ends with it.
  const reload = () =>
    Promise.all([reloadDeposits(agreement.principalAccountNumber), reloadStandingOrders()]);

  return useBankAction(close, { name: t('digitalSaver.settings.closeTitle'), reload });
};
