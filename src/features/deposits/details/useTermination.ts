// The three ways to end a deposit. Each is one flow, for a `useAction`, and keeps nothing for the next.

import { endDeposit } from '@/banking/deposits/depositActions';
import type { Termination } from '@/banking/deposits/depositInputs';
import { calculateDepositPayoutAmount } from '@/banking/deposits/depositQueries';
import {
  CancellationType,
  type DepositProfile,
  DepositStateCode,
  isConcluded,
  PAYMENT_TYPE,
  PAYOUT_TYPE,
} from '@/banking/deposits/depositRecords';
import { getPayoutOptions } from '@/banking/deposits/payoutRules';
import { usePayoutPrompt } from '@/banking/deposits/usePayoutPrompt';
import { withFallback } from '@/banking/requests/unlessUnknown';
import { formatDay } from '@/core/dates';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { decimalOf, formatDecimal, isPositive } from '@/core/money/amount';
import { isCompany } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { track } from '@/features/deposits/track';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { toCancellationType } from './detailsRules';
import { useTerminationReason } from './useTerminationReason';

/**
 * Asks the bank what the payout would cost at the fast speed. The callers read `serviceFee` alone,
 * and only after checking `ok`, because a failed request comes back as a result instead of being
 * thrown.
 */
const calculateFee = (bank: Bank, { depositAgreement: { depositId, depositAmount } }: DepositProfile) =>
  calculateDepositPayoutAmount(bank, depositId, depositAmount, PAYMENT_TYPE.FAST);

/**
 * The three flows differ in what they ask the user first, then meet in `send`, which signs and
 * ends the deposit. A flow returns a failure when a request fails or a rule refuses, and undefined
 * both after success and when the user backs out, so a caller can't tell those two apart by the
 * result.
 */
export const useTermination = () => {
  const returnToDeposits = useReturnToDeposits();
  const { customerType } = useProfileSelector();
  const { signTermination } = useDepositSigning();
  const { confirm } = useDialogs();
  const askReason = useTerminationReason();
  const askPayoutSpeed = usePayoutPrompt();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  // Runs in a fixed order: sign, end the deposit at the bank, leave the page if needed, show the
  // toast. The bank call needs the id of the signed container, so signing can't move behind it.
  const send = async (
    bank: Bank,
    deposit: DepositProfile,
    { type, reasonCode }: Pick<Termination, 'type' | 'reasonCode'>,
  ) => {
    const agreement = deposit.depositAgreement;
    // Only a concluded agreement is signed. For the others `signed` stays undefined and the
    // container id goes out as an empty text.
    const signed = isConcluded(agreement)
      ? await signTermination(bank, agreement.depositId, type)
      : undefined;
    // An undefined `signed` means that no signature was needed, so it must not stop the flow. A
    // failed signature does, before anything is sent to end the deposit.
    if (signed && !signed.ok) return signed;
    const signatureContainerId = signed?.data ?? '';
    const outcome = await endDeposit(bank, deposit, { type, reasonCode, signatureContainerId });
    if (!outcome.ok) return withFallback(outcome, 'depositDetails.termination.failure');
    // With these two types the user is taken back to the deposits; with another type the page
    // stays open. The toast appears in both cases and isn't awaited, so the flow ends without
    // waiting for it.
    if (type === CancellationType.FAST || type === CancellationType.NONE) returnToDeposits();
    void showToast(t('depositDetails.termination.success'), ToastStyle.SUCCESS);
  };

  // Collects what `send` needs for a deposit that holds money: the reason first, then the fee,
  // then the speed. The fee has to be known before the speed is asked, since the prompt receives
  // it.
  const payOut = async (bank: Bank, deposit: DepositProfile) => {
    const agreement = deposit.depositAgreement;
    const needsReason = isCompany({ customerType });
    const reason = needsReason ? await askReason(agreement.cancellationReasons) : undefined;
    // A missing reason stops a company only. A private customer is never asked, so for them
    // `reason` is undefined and the flow goes on.
    if (needsReason && !reason) return;
    const payout = await calculateFee(bank, deposit);
    if (!payout.ok) return payout;
    const speed = await askPayoutSpeed({
      agreement,
      amount: agreement.depositBalanceAmount,
      fee: payout.data.serviceFee,
      payoutType: PAYOUT_TYPE.TERMINATION,
    });
    if (!speed) return;
    track(
      `Term deposit Terminate ${speed === PAYMENT_TYPE.FAST ? 'immediately' : 'within X days'} button clicked`,
    );
    // The type depends on the speed and on the kind of customer together, so the same speed need
    // not give the same type to a company and to a person.
    return send(bank, deposit, {
      type: toCancellationType(speed, customerType),
      reasonCode: reason?.code,
    });
  };

  // Checks first whether the deposit can still be ended, then asks for confirmation, and only then
  // branches into a payout or a plain cancellation.
  const terminate = async (bank: Bank, deposit: DepositProfile) => {
    const agreement = deposit.depositAgreement;
    const { depositState, depositBalanceAmount, endDate } = agreement;
    const isPending = depositState === DepositStateCode.PENDING;
    // A pending deposit counts as holding nothing, whatever its balance says. It therefore skips
    // the reason, the fee and the speed, and so does a deposit with a zero balance.
    const holdsMoney = !isPending && isPositive(depositBalanceAmount);
    track('Term deposit Terminate button clicked');
    // An operating deposit isn't paid out at once, and its last month is shorter than the notice.
    const { offersFast, offersSlow } = getPayoutOptions(
      { agreement, amount: depositBalanceAmount },
      customerType,
    );
    // Refuses before the confirmation, so that the user doesn't confirm what can't be done. It
    // takes all four conditions: a deposit without an end date, without money, or with a single
    // speed left goes on to the dialog.
    if (holdsMoney && endDate && !offersFast && !offersSlow)
      return failure('refused', t('depositDetails.termination.tooLate', { date: formatDay(endDate) }));
    const isConfirmed = await confirm({
      status: 'failure',
      title: t(
        isPending
          ? 'depositDetails.terminatePendingDepositModalDetails'
          : 'depositDetails.terminateDepositModalTitle',
      ),
      details: isPending ? undefined : t('depositDetails.terminateDepositModalDetails'),
    });
    track(`Term deposit Terminate ${isConfirmed ? 'confirm' : 'decline'} clicked`);
    if (!isConfirmed) return;
    return holdsMoney ? payOut(bank, deposit) : send(bank, deposit, { type: CancellationType.NONE });
  };

  // For a deposit that still waits for its signature: no fee, reason or speed is asked, and `send`
  // gets the type NONE, so success leads back to the deposits.
  const cancelUnsigned = async (bank: Bank, deposit: DepositProfile) => {
    track('Waiting for signature (Term deposit) Cancel button clicked');
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.cancelConfirmation'),
    });
    if (isConfirmed) return send(bank, deposit, { type: CancellationType.NONE });
  };

  // The fee is fetched before the dialog because its text names the amount. If that request fails,
  // no dialog opens and the failure is returned. The speed is settled already, so neither it nor a
  // reason is asked.
  const takeMoneyNow = async (bank: Bank, deposit: DepositProfile) => {
    const payout = await calculateFee(bank, deposit);
    if (!payout.ok) return payout;
    const amount = formatDecimal(decimalOf(payout.data.serviceFee));
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.cancelImmediatelyTitle'),
      details: t('deposits.createDeposit.cancelImmediatelyDetails', { amount }),
    });
    if (isConfirmed) return send(bank, deposit, { type: CancellationType.FAST });
  };

  return { terminate, cancelUnsigned, takeMoneyNow };
};
