// Closes an open saver: the fee, the question, the payout method, the signature and the termination.
import { calculateDepositPayoutAmount } from '@/banking/deposits/depositQueries';
import {
  CancellationType,
  type DepositProfile,
  PAYMENT_TYPE,
  PAYOUT_TYPE,
} from '@/banking/deposits/depositRecords';
import { usePayoutPrompt } from '@/banking/deposits/usePayoutPrompt';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { type Amount, decimalOf, isPositive } from '@/core/money/amount';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { track } from '@/features/saver/track';
import { capPayout } from '@/features/saver/transfer/transferRules';
import { useTermination } from '@/features/saver/useTermination';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/**
 * The steps run in a fixed order: price the payout, ask for confirmation, choose a method if there
 * is money to pay, sign, then terminate. A failed step returns its failure, and a dismissed
 * question returns undefined; either way nothing after it runs.
 */
export const useClosing = (deposit: DepositProfile) => {
  const { confirm } = useDialogs();
  const askMethod = usePayoutPrompt();
  const { signTermination } = useDepositSigning();
  const terminate = useTermination();
  const { t } = useTranslation();

  const agreement = deposit.depositAgreement;
  const { depositId, depositCurrency: currency } = agreement;
  const balance = { value: decimalOf(agreement.depositBalanceAmount), currency };

  // Termination needs the id of the signed container, so signing must succeed first. Success is
  // tracked only once the termination itself has gone through.
  const signAndTerminate = async (bank: Bank, type: CancellationType) => {
    const signed = await signTermination(bank, depositId, type);
    if (!signed.ok) return signed;
    const outcome = await terminate(bank, deposit, { type, signatureContainerId: signed.data });
    if (outcome.ok) track('has been terminated successfully');
    return outcome;
  };

  const payOut = async (bank: Bank, fee: Amount | null) => {
    const method = await askMethod({ agreement, amount: balance, fee, payoutType: PAYOUT_TYPE.TERMINATION });
    if (!method) return;
    // The whole balance is to be paid out, so it is passed both as the wanted amount and as the
    // limit, along with the fee.
    const value = capPayout(balance.value, balance, fee);
    // Repeats the calculation for the method actually chosen. Only its success matters here; the
    // figures are not used further.
    const payout = await calculateDepositPayoutAmount(bank, depositId, { value, currency }, method);
    if (!payout.ok) return payout;
    return signAndTerminate(
      bank,
      method === PAYMENT_TYPE.FAST ? CancellationType.FAST : CancellationType.SLOW,
    );
  };

  const close = async (bank: Bank) => {
    track('termination button clicked');
    // Done before the question, so a failure ends the closing without asking anything. It assumes
    // the fast method, as none has been chosen yet, and supplies the fee for the prompt.
    const payout = await calculateDepositPayoutAmount(bank, depositId, balance, PAYMENT_TYPE.FAST);
    if (!payout.ok) return payout;
    const isConfirmed = await confirm({
      status: 'failure',
      title: t('digitalSaver.settings.deleteModalTitle'),
      details: t('digitalSaver.settings.deleteModalDetails'),
    });
    track(`termination ${isConfirmed ? 'YES' : 'NO'} button clicked`);
    if (!isConfirmed) return;
    // An empty saver has nothing to pay out, so it skips the method and the second calculation.
    return isPositive(balance)
      ? payOut(bank, payout.data.serviceFee)
      : signAndTerminate(bank, CancellationType.NONE);
  };

  return useAction(close, { name: t('digitalSaver.settings.closeTitle') });
};
