// The three ways to end a deposit. Each is one flow, for a `useBankAction`, and keeps nothing for the next.
import { calculateDepositPayoutAmount, terminateDeposit } from '@/banking/deposits/depositApi';
import {
  CancellationType,
  type DepositProfile,
  DepositStateCode,
  PAYMENT_TYPE,
  PAYOUT_TYPE,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import { getPayoutOptions } from '@/banking/deposits/payoutRules';
import { usePayoutPrompt } from '@/banking/deposits/usePayoutPrompt';
import { withFallback } from '@/banking/requests/unlessUnknown';
import { formatDay } from '@/core/dates';
import { CustomerType } from '@/core/enumerations';
import { failure } from '@/core/graphql/request';
import { decimalOf, formatDecimal, isPositiveAmount } from '@/core/money/amount';
import { useProfileSelector } from '@/core/store/selectors';
import { track } from '@/features/deposits/track';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { needsSignature, toCancellationType } from './detailsRules';
import { useTerminationReason } from './useTerminationReason';

const calculateFee = ({ depositAgreement: { depositId, depositAmount } }: DepositProfile) =>
  calculateDepositPayoutAmount(depositId, depositAmount, PAYMENT_TYPE.FAST);

export const useTermination = () => {
  const returnToDeposits = useReturnToDeposits();
  const { customerType } = useProfileSelector();
  const { signTermination } = useDepositSigning();
  const { confirm } = useDialogs();
  const askReason = useTerminationReason();
  const askPayoutSpeed = usePayoutPrompt();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  const send = async (deposit: DepositProfile, type: CancellationType, reasonCode?: string) => {
    const agreement = deposit.depositAgreement;
    const signed = needsSignature(agreement) ? await signTermination(agreement.depositId, type) : undefined;
    if (signed && !signed.ok) return signed;
    const signatureContainerId = signed?.data ?? '';
    const outcome = await terminateDeposit(
      withAgreement(deposit, { signatureContainerId }),
      type,
      reasonCode,
    );
    if (!outcome.ok) return withFallback(outcome, 'depositDetails.termination.failure');
    if (type === CancellationType.FAST || type === CancellationType.NONE) returnToDeposits();
    void showToast(t('depositDetails.termination.success'), ToastStyle.SUCCESS);
  };

  const payOut = async (deposit: DepositProfile) => {
    const agreement = deposit.depositAgreement;
    const isCompany = customerType === CustomerType.COMPANY;
    const reason = isCompany ? await askReason(agreement.cancellationReasons) : undefined;
    if (isCompany && !reason) return;
    const payout = await calculateFee(deposit);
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
    return send(deposit, toCancellationType(speed, customerType), reason?.code);
  };

  const terminate = async (deposit: DepositProfile) => {
    const agreement = deposit.depositAgreement;
    const { depositState, depositBalanceAmount, endDate } = agreement;
    const isPending = depositState === DepositStateCode.PENDING;
    const holdsMoney = !isPending && isPositiveAmount(depositBalanceAmount.value);
    track('Term deposit Terminate button clicked');
    // An operating deposit isn't paid out at once, and its last month is shorter than the notice.
    const { offersFast, offersSlow } = getPayoutOptions(
      { agreement, amount: depositBalanceAmount },
      customerType,
    );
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
    return holdsMoney ? payOut(deposit) : send(deposit, CancellationType.NONE);
  };

  const cancelUnsigned = async (deposit: DepositProfile) => {
    track('Waiting for signature (Term deposit) Cancel button clicked');
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.cancelConfirmation'),
    });
    if (isConfirmed) return send(deposit, CancellationType.NONE);
  };

  const takeMoneyNow = async (deposit: DepositProfile) => {
    const payout = await calculateFee(deposit);
    if (!payout.ok) return payout;
    const amount = formatDecimal(decimalOf(payout.data.serviceFee));
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.cancelImmediatelyTitle'),
      details: t('deposits.createDeposit.cancelImmediatelyDetails', { amount }),
    });
    if (isConfirmed) return send(deposit, CancellationType.FAST);
  };

  return { terminate, cancelUnsigned, takeMoneyNow };
};
