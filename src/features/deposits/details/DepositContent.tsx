/*
 * Lays out the body of one deposit's page: banners at the top, then the agreement's details, then
 * a row for each thing that can still be done. Which rows appear comes from `getDepositActions`,
 * while busy state and collateral only disable some of them. Renewing, renaming and terminating
 * each hand a flow to the parent's `run` with a change name, so one running flow disables the
 * others. Opening the statement only navigates, and so stays outside `run`.
 */
import { useNavigation } from '@react-navigation/native';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import RefreshCwIcon from 'lucide/dist/esm/icons/refresh-cw.mjs';
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { getProlongationDescription } from '@/banking/deposits/depositDisplay';
import {
  AutomaticRenewal,
  awaitsSignatory,
  type DepositProfile,
  InterestPaymentFrequency,
  isInApproval,
} from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { useIsCompany } from '@/core/store/selectors';
import { DepositAgreementDetails } from '@/features/deposits/agreement/DepositAgreementDetails';
import { DepositTerms } from '@/features/deposits/agreement/DepositExternalLinks';
import { DepositStateContainer } from '@/features/deposits/agreement/DepositStateContainer';
import { findRenewalCampaign } from '@/features/deposits/campaigns';
import { DepositNameRow, useRenameDeposit } from '@/features/deposits/DepositNameRow';
import { track } from '@/features/deposits/track';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { ValueRow } from '@/ui/lists/ValueRow';
import { getDepositActions } from './detailsRules';
import { RenewalCampaignBanner } from './RenewalCampaignBanner';
import type { DepositFlows } from './useDepositFlows';
import { useRenewalChange } from './useRenewalChange';
import { useTermination } from './useTermination';

interface Props {
  /**
   * Needed only to open the statement; everything else is read from `deposit`.
   */
  id: string;
  deposit: DepositProfile;
  /**
   * Created by the screen and shared with its footer, so a flow started in either place also
   * disables the buttons of the other.
   */
  flows: DepositFlows;
}

interface RenewalRowProps {
  renewal: string | null;
  /**
   * True for collateral: the row still shows the current choice, but it can't be changed.
   */
  isFixed: boolean;
  isBusy: boolean;
  onChange: () => void;
}

/**
 * `isFixed` disables the whole row, while `isBusy` disables only its button. The button's label
 * repeats the row's title, because "Change" alone wouldn't tell a screen reader user, or a test,
 * which row it belongs to.
 */
const RenewalRow = ({ renewal, isFixed, isBusy, onChange }: RenewalRowProps) => {
  const { t } = useTranslation();
  const label = t('depositDetails.automaticProlongationTitle');
  return (
    <ValueRow
      icon={RefreshCwIcon}
      label={label}
      value={t(getProlongationDescription(renewal))}
      valueVariant="P14Bold"
      disabled={isFixed}
      right={
        <SmallSideButton
          title={t('depositDetails.change')}
          label={`${t('depositDetails.change')}: ${label}`}
          disabled={isFixed || isBusy}
          onPress={onChange}
          automationId={AutomationIds.deposits.automaticExtension}
        />
      }
    />
  );
};

/** The deposit's state and agreement, and what can be changed. */
export const DepositContent = ({ id, deposit, flows: { run, isBusy, isEnding } }: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const changeRenewal = useRenewalChange();
  const rename = useRenameDeposit();
  const { terminate } = useTermination();
  // Until the profile data has loaded there are no campaigns, so the page shows without the banner
  // rather than waiting for it.
  const campaigns = useGetAdditionalProfileData().data?.customerDepositCampaigns ?? [];
  const agreement = deposit.depositAgreement;
  // Collateral keeps its page and can still be renamed, but its renewal and termination are
  // disabled and a banner tells why.
  const { automaticProlongation: renewal, depositName, isLoanSecurity } = agreement;
  const isCompany = useIsCompany();
  // The screen works out its footer from the same function and the same rights, so the rows and
  // the footer can't disagree on the deposit's state.
  const actions = getDepositActions(agreement, useCanChangeDeposits());
  const campaign = findRenewalCampaign(campaigns, agreement);
  // The campaign is offered only where it would change something: the deposit is editable, isn't
  // collateral, and has no renewal yet. A deposit that already renews shows no banner even if a
  // campaign matches.
  const offersCampaign = actions.rename && !isLoanSecurity && renewal === AutomaticRenewal.NONE;
  // The banner preselects INTEREST, except for a deposit with monthly interest, where it passes
  // the current renewal. That is NONE whenever the banner shows, so the customer then picks
  // without a suggestion.
  const isMonthly = agreement.interestPaymentFrequencyType === InterestPaymentFrequency.MONTHLY;

  // Serves both the banner and the renewal row. `choice` is only what the modal starts from, and
  // the campaign goes along from either place, so the offer isn't lost when the modal is opened
  // from the row.
  const chooseRenewal = (choice: string | null) =>
    run((bank) => changeRenewal(bank, deposit, { choice, campaign }), 'extension');

  const openStatement = () => {
    track('Term deposit Transactions button clicked');
    navigation.navigate('DepositTransactions', { id });
  };

  return (
    <>
      {campaign && offersCampaign ? (
        <RenewalCampaignBanner
          campaign={campaign}
          agreement={agreement}
          onRenew={() => chooseRenewal(isMonthly ? renewal : AutomaticRenewal.INTEREST)}
        />
      ) : null}
      <DepositStateContainer agreement={agreement} />
      {isLoanSecurity ? <InfoBanner text={t('depositDetails.collateral')} /> : null}
      {awaitsSignatory(agreement, isCompany) ? (
        <InfoBanner text={t('depositDetails.awaitsSignatory')} />
      ) : null}
      {isInApproval(agreement) ? <InfoBanner text={t('depositDetails.needConfirmInfo')} /> : null}
      <DepositAgreementDetails agreement={agreement} isOpen />
      {actions.renew ? (
        <RenewalRow
          renewal={renewal}
          isFixed={isLoanSecurity}
          isBusy={isBusy}
          onChange={() => chooseRenewal(renewal)}
        />
      ) : null}
      {actions.rename ? (
        <DepositNameRow
          name={depositName}
          subject="Term deposit"
          closeAction="Term deposit Change name Close button clicked"
          disabled={isBusy}
          onRename={(name) => run((bank) => rename(bank, deposit, name), 'renaming')}
        />
      ) : null}
      {actions.statement ? (
        <ValueRow
          icon={ReceiptTextIcon}
          value={t('digitalSaver.transactionsDetails.title')}
          onPress={openStatement}
        />
      ) : null}
      <DepositTerms depositType={agreement.depositType} />
      {actions.terminate ? (
        <ValueRow
          icon={TrashIcon}
          value={t('depositDetails.deleteTitle')}
          disabled={isLoanSecurity || isBusy}
          loading={isEnding}
          onPress={() => run((bank) => terminate(bank, deposit), 'termination')}
          automationId={AutomationIds.deposits.closeDeposit}
        />
      ) : null}
    </>
  );
};
