/*
 * Gets a waiting saver signed and then activated at the bank, in that order. The function that
 * `useActivation` returns works on the deposit supplied by `withLatestDeposit`, lays the chosen
 * rule over it if there is one, and takes it through a check of rights, the signing and the
 * activation. A refusal or a failed signing is returned as the outcome of the whole. The toast and
 * the deep link event follow only when that outcome is ok.
 */
import { activateDeposit, withLatestDeposit } from '@/banking/deposits/depositActions';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { useAccountsSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { mayAgreeTo, type SavingRule, withRule } from '@/features/saver/rule/savingRule';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** What follows once a new saver is open. */
const useReportOpened = () => {
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return () => {
    trackNew('opened');
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.COINVALE).catch(noop);
    void showToast(t('digitalSaver.register.created'), ToastStyle.SUCCESS);
  };
};

/** Signs a saver that waits at the bank, and activates it. `rule`: chosen since, and not at the bank yet. Return its outcome from a `useAction`. */
export const useActivation = () => {
  const { signAgreement } = useDepositSigning();
  const reportOpened = useReportOpened();
  const accounts = useAccountsSelector();

  const signAndActivate = async (bank: Bank, deposit: DepositProfile) => {
    // Checked before the user is asked to sign. A saver without a rule passes; one with a rule
    // needs payment rights on every own account that feeds it.
    if (!mayAgreeTo(deposit, accounts)) return failure('refused', 'deposits.noRightToPay');
    const failureText = 'recurringPaymentAgreementDetails.agreementCreationFailed';
    const signed = await signAgreement(bank, deposit, { failureText });
    trackNew(signed.ok ? 'signed successfully' : 'signed unsuccessfully');
    return signed.ok ? activateDeposit(bank, deposit.depositAgreement, signed.data) : signed;
  };

  return async (bank: Bank, saver: DepositProfile, rule?: SavingRule) => {
    // The rule goes onto `latest`, not onto `saver`, so the rights are checked and the signing is
    // done on the same deposit.
    const activated = await withLatestDeposit(bank, saver, (latest) =>
      signAndActivate(bank, rule ? withRule(latest, rule) : latest),
    );
    if (activated.ok) reportOpened();
    return activated;
  };
};
