import { initiateDepositActivation } from '@/banking/deposits/depositApi';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { useAccountsSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { mayAgreeTo } from '@/features/saver/rule/savingRule';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** Signs a saver that waits at the bank, and activates it. Return its outcome from a `useBankAction`. */
export const useActivation = () => {
  const { signAgreement } = useDepositSigning();
  const { showToast } = useModalProvider();
  const accounts = useAccountsSelector();
  const { t } = useTranslation();

  return async (deposit: DepositProfile) => {
    if (!mayAgreeTo(deposit, accounts)) return failure('refused', 'deposits.noRightToPay');
    const signed = await signAgreement(deposit, 'recurringPaymentAgreementDetails.agreementCreationFailed');
    trackNew(signed.ok ? 'signed successfully' : 'signed unsuccessfully');
    if (!signed.ok) return signed;
    const activated = await initiateDepositActivation(deposit.depositAgreement, signed.data);
    if (!activated.ok) return activated;
    trackNew('opened');
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.COINVALE).catch(noop);
    void showToast(t('digitalSaver.register.created'), ToastStyle.SUCCESS);
    return activated;
  };
};
