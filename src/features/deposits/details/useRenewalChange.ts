/*
 * Takes a renewal change from the modal through the consent that the agreement's state calls for
 * to the bank. Each step may end the flow quietly, and nothing is sent before the last one.
 */
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { getProlongationDescription } from '@/banking/deposits/depositDisplay';
import {
  type DepositProfile,
  DepositStateCode,
  isConcluded,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import type { Bank } from '@/core/graphql/bank';
import { useOpenRenewalModal } from '@/features/deposits/agreement/useOpenRenewalModal';
import { useTermsConsent } from '@/features/deposits/agreement/useTermsConsent';
import type { DepositCampaign } from '@/features/deposits/campaigns';
import { useChangeDeposit } from '@/features/deposits/useChangeDeposit';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** The flow from the renewal choice to the changed agreement, for a `useAction`. */
export const useRenewalChange = () => {
  const change = useChangeDeposit();
  const openRenewalModal = useOpenRenewalModal();
  const askConsent = useTermsConsent();
  const { signAgreement } = useDepositSigning();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  // Used for an agreement that is neither unsigned nor concluded; the customer accepts the
  // conditions without a signing.
  const confirmConditions = () =>
    confirm({
      icon: FileTextIcon,
      title: t('deposits.createDeposit.conditions'),
      details: t('deposits.createDeposit.contractConditions'),
      confirmTitle: t('deposits.createDeposit.confirm'),
      declineTitle: t('deposits.createDeposit.dismiss'),
    });

  return async (
    bank: Bank,
    deposit: DepositProfile,
    { choice, campaign }: { choice: string | null; campaign?: DepositCampaign },
  ) => {
    const agreement = deposit.depositAgreement;
    const { lengthenPeriod: period, endDate, interestPaymentFrequencyType: frequency } = agreement;
    // Without a campaign this is undefined, and the modal opens with no offer.
    const offer = campaign && { percentage: campaign.percentage, period, endDate };
    const automaticProlongation = await openRenewalModal({ choice, frequency, offer });
    // Closing the modal and choosing the present value again both end here, so neither asks for
    // consent or reaches the bank.
    if (!automaticProlongation || automaticProlongation === agreement.automaticProlongation) return;

    const isUnsigned = agreement.depositState === DepositStateCode.WAITING_FOR_SIGNATURE;
    const isSigned = isConcluded(agreement);
    const chosen = `${t('depositDetails.automaticProlongationTitle')}: ${t(getProlongationDescription(automaticProlongation))}`;
    // An unsigned agreement skips this step. A concluded one asks for consent that names the new
    // choice, and the rest confirm the conditions. Declining either leaves the deposit as it was.
    if (!isUnsigned && !(await (isSigned ? askConsent(chosen) : confirmConditions()))) return;
    // Only a concluded agreement gets a `sign` step, and it signs the edited agreement, not the
    // one that was on the screen.
    return change(bank, deposit, {
      // Applied to the agreement passed in, and touches only the renewal, so its other values are
      // kept.
      edit: (current) => withAgreement(current, { automaticProlongation }),
      sign: isSigned
        ? (edited) => signAgreement(bank, edited, { failureText: 'depositDetails.termDepoChangeFailed' })
        : undefined,
      successText: 'depositDetails.termDepoHasBeenChanged',
    });
  };
};
