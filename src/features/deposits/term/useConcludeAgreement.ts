// Concludes a term deposit: consent, creation, signing and activation under one busy state.
import {
  initiateDepositActivation,
  initiateDepositV2,
  readDepositProfile,
  reloadDeposits,
} from '@/banking/deposits/depositApi';
import { toInputInitiateDeposit } from '@/banking/deposits/depositInputs';
import {
  awaitsSignatory,
  type DepositAgreement,
  type DepositProfile,
  DepositStateCode,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import type { CalendarDay } from '@/core/dates';
import { CustomerType, DepositType } from '@/core/enumerations';
import { type Failure, failure } from '@/core/graphql/request';
import { useResend } from '@/core/graphql/useResend';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { formatMoney, formatRate } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useTermsConsent } from '@/features/deposits/agreement/useTermsConsent';
import { getChangeName } from '@/features/deposits/changeName';
import { track } from '@/features/deposits/track';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

const FAILED = 'deposits.createDeposit.contractFailure';

const termsHaveChanged = failure('refused', 'deposits.createDeposit.termsHaveChanged');

/** The bank sets the rate when it creates the agreement: a campaign may have ended since the summary was read. */
const hasSameRate = (shown: DepositAgreement, created: DepositAgreement) =>
  formatRate(shown.interestRate) === formatRate(created.interestRate);

export const useConcludeAgreement = (deposit: DepositProfile, account: BankAccount) => {
  const returnToDeposits = useReturnToDeposits();
  const creation = useResend(initiateDepositV2);
  const isCompany = useProfileSelector().customerType === CustomerType.COMPANY;
  const askConsent = useTermsConsent();
  const { signAgreement } = useDepositSigning();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  const showDetails = (agreementId: string) =>
    returnToDeposits({ name: 'DepositDetailsView', params: { agreementId } });

  /** The details show what has become of the agreement, and can conclude it. The error follows them. */
  const leaveForDetails = (agreementId: string, failure: Failure) => {
    if (failure.error.kind === 'dropped') return;
    showDetails(agreementId);
    return failure;
  };

  /** A company's agreement may wait for another signatory: only its record says so. */
  const showConcluded = async (agreementId: string) => {
    const record = isCompany ? await readDepositProfile(agreementId) : undefined;
    const isWaiting = record?.ok && awaitsSignatory(record.data.depositAgreement);
    showDetails(agreementId);
    if (record && !record.ok) return;
    void showToast(
      t(`deposits.createDeposit.contract${isWaiting ? 'Signed' : 'Success'}`),
      ToastStyle.SUCCESS,
    );
  };

  const concludeNew = async (activationDate: CalendarDay) => {
    const created = await creation.send(
      toInputInitiateDeposit(account, withAgreement(deposit, { activationDate })),
    );
    if (!created.ok) {
      track('New Term deposit agreement failed');
      return created;
    }
    const { depositId } = created.data;
    const record = await readDepositProfile(depositId);
    if (!record.ok) return leaveForDetails(depositId, record);
    if (!hasSameRate(deposit.depositAgreement, record.data.depositAgreement))
      return leaveForDetails(depositId, termsHaveChanged);
    const signed = await signAgreement(withAgreement(deposit, { depositId }), FAILED, activationDate);
    if (!signed.ok) return leaveForDetails(depositId, signed);

    const activated = await initiateDepositActivation(created.data, signed.data, { activationDate });
    track(`New Term deposit agreement ${activated.ok ? 'opened' : 'failed'}`);
    if (!activated.ok) return leaveForDetails(depositId, activated);
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.TERM_DEPOSIT).catch(noop);
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.MORE, DepositType.TERM_DEPOSIT).catch(noop);
    await showConcluded(depositId);
  };

  const concludeExisting = async (activationDate: CalendarDay) => {
    const signed = await signAgreement(deposit, 'depositDetails.termDepoChangeFailed', activationDate);
    if (!signed.ok) return signed;
    const agreement = deposit.depositAgreement;
    const activated = await initiateDepositActivation(agreement, signed.data, { activationDate });
    if (activated.ok) return showConcluded(agreement.depositId);
    return activated.error.isOutcomeUnknown ? leaveForDetails(agreement.depositId, activated) : activated;
  };

  const conclude = async (activationDate: CalendarDay) => {
    track('New Term deposit Conclude agreement button clicked');
    if (!(await askConsent())) return;
    return deposit.depositAgreement.depositId
      ? concludeExisting(activationDate)
      : concludeNew(activationDate);
  };

  const agreement = deposit.depositAgreement;
  return {
    ...useBankAction(conclude, {
      name:
        agreement.depositState === DepositStateCode.TERMINATION_ORDERED
          ? getChangeName('resumption', agreement, t)
          : {
              amount: formatMoney(agreement.depositAmount),
              to: agreement.depositName || t('deposits.termDeposit.title'),
            },
      fallbackMessage: FAILED,
      reload: () => reloadDeposits(account.accountNumber),
    }),
    mayExist: creation.isOutcomeUnknown,
  };
};
