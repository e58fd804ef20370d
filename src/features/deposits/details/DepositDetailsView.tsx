// One deposit agreement, and everything that can be done with it.
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import RefreshCwIcon from 'lucide-react-native/icons/refresh-cw';
import TrashIcon from 'lucide-react-native/icons/trash';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { reloadDeposits, useGetDepositProfile } from '@/banking/deposits/depositApi';
import { getDepositTitle, getProlongationDescription } from '@/banking/deposits/depositDisplay';
import {
  AutomaticRenewal,
  type DepositProfile,
  DepositTypeCode,
  InterestPaymentFrequency,
  isDepositType,
  isInApproval,
} from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useBankAction } from '@/banking/requests/useBankAction';
import { failure } from '@/core/graphql/request';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { DepositAgreementDetails } from '@/features/deposits/agreement/DepositAgreementDetails';
import { DepositTerms } from '@/features/deposits/agreement/DepositExternalLinks';
import { DepositStateContainer } from '@/features/deposits/agreement/DepositStateContainer';
import { findRenewalCampaign } from '@/features/deposits/campaigns';
import { DepositNameRow, useRenameDeposit } from '@/features/deposits/DepositNameRow';
import { track } from '@/features/deposits/track';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { getDepositActions } from './detailsRules';
import { RenewalCampaignBanner } from './RenewalCampaignBanner';
import { useRenewalChange } from './useRenewalChange';
import { useTermination } from './useTermination';

export const DepositDetailsView = ({ route, navigation }: ScreenProps<'DepositDetailsView'>) => {
  const { agreementId = '' } = route.params ?? {};
  const query = useGetDepositProfile(agreementId);
  const current = query.data?.depositAgreement;
  const campaigns = useGetAdditionalProfileData().data?.customerDepositCampaigns ?? [];
  const euroAccounts = useAccountsEurSelector();
  const hasFullRights = useCanChangeDeposits();
  const changeRenewal = useRenewalChange();
  const rename = useRenameDeposit();
  const { terminate, cancelUnsigned, takeMoneyNow } = useTermination();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const [lastFlow, setLastFlow] = useState<'terminate' | 'end' | 'other'>();
  // One lock for all flows: each of them sends the agreement's current hash.
  const { run, isRunning } = useBankAction(
    (flow: () => Promise<unknown>, name: typeof lastFlow = 'other') => {
      setLastFlow(name);
      return flow();
    },
    { reload: () => reloadDeposits(current?.principalAccountNumber) },
  );
  const isBusy = isRunning || query.loading;

  if (!agreementId) return <Redirect to="moreTab" />;

  const conclude = async ({ depositAgreement }: DepositProfile) => {
    track('Waiting for signature (Term deposit) Conclude agreement button clicked');
    const { principalAccountNumber } = depositAgreement;
    if (!euroAccounts.some(({ accountNumber }) => accountNumber === principalAccountNumber))
      return failure('refused', 'deposits.euroAccountNeeded');
    navigation.navigate('CreateDepositInfo', { agreementId });
  };

  const resume = async (deposit: DepositProfile) => {
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.continueWitoutCancellingTitle'),
      details: t('deposits.createDeposit.continueWitoutCancellingDetails'),
    });
    if (isConfirmed) return conclude(deposit);
  };

  const renderFooter = (deposit: DepositProfile) => {
    const actions = getDepositActions(deposit.depositAgreement, hasFullRights);
    if (!actions.conclude && !actions.resume) return null;
    const [proceed, end] = actions.conclude ? [conclude, cancelUnsigned] : [resume, takeMoneyNow];
    return (
      <>
        <PrimaryButton
          title={t(`deposits.createDeposit.${actions.conclude ? 'submit' : 'continueWitoutCancelling'}`)}
          disabled={isBusy}
          handleClick={() => run(() => proceed(deposit))}
        />
        <TransparentButton
          title={t(`deposits.createDeposit.${actions.conclude ? 'cancel' : 'cancelImmediately'}`)}
          disabled={isBusy}
          loading={isRunning && lastFlow === 'end'}
          handleClick={() => run(() => end(deposit), 'end')}
        />
      </>
    );
  };

  const renderContent = (deposit: DepositProfile) => {
    const agreement = deposit.depositAgreement;
    const { automaticProlongation: renewal, depositName, isLoanSecurity } = agreement;
    const actions = getDepositActions(agreement, hasFullRights);
    const campaign = findRenewalCampaign(campaigns, agreement);
    const offersCampaign = actions.rename && !isLoanSecurity && renewal === AutomaticRenewal.NONE;
    const isMonthly = agreement.interestPaymentFrequencyType === InterestPaymentFrequency.MONTHLY;
    const isTerminating = isRunning && lastFlow === 'terminate';

    const chooseRenewal = (choice: string) => run(() => changeRenewal(deposit, choice, campaign));
    const openStatement = () => {
      track('Term deposit Transactions button clicked');
      navigation.navigate('DepositTransactions', { id: agreementId });
    };

    return (
      <>
        {campaign && offersCampaign ? (
          <RenewalCampaignBanner
            campaign={campaign}
            onRenew={() => chooseRenewal(isMonthly ? renewal : AutomaticRenewal.INTEREST)}
          />
        ) : null}
        <DepositStateContainer agreement={agreement} />
        {isLoanSecurity ? <InfoBanner text={t('depositDetails.collateral')} /> : null}
        {isInApproval(agreement) ? <InfoBanner text={t('depositDetails.needConfirmInfo')} /> : null}
        <DepositAgreementDetails agreement={agreement} isOpen />
        {actions.renew ? (
          <ValueRow
            icon={RefreshCwIcon}
            label={t('depositDetails.automaticProlongationTitle')}
            value={t(getProlongationDescription(renewal))}
            valueVariant="P14Bold"
            disabled={isLoanSecurity}
            right={
              <SmallSideButton
                title={t('depositDetails.change')}
                label={`${t('depositDetails.change')}: ${t('depositDetails.automaticProlongationTitle')}`}
                disabled={isLoanSecurity || isBusy}
                onPress={() => chooseRenewal(renewal)}
                automationId={AutomationIds.deposits.automaticExtension}
              />
            }
          />
        ) : null}
        {actions.rename ? (
          <DepositNameRow
            name={depositName}
            subject="Term deposit"
            closeAction="Term deposit Change name Close button clicked"
            disabled={isBusy}
            onRename={(name) => run(() => rename(deposit, name))}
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
            loading={isTerminating}
            onPress={() => run(() => terminate(deposit), 'terminate')}
            automationId={AutomationIds.deposits.closeDeposit}
          />
        ) : null}
      </>
    );
  };

  const hasNumber = current && !isDepositType(current, DepositTypeCode.CHILD);
  return (
    <Screen
      title={t((current && getDepositTitle(current.depositType)) ?? 'depositDetails.title')}
      details={hasNumber ? `${t('depositDetails.agreementNumber')} ${current.agreementNumber}` : undefined}
      backDisabled={isRunning}
      footer={query.data && renderFooter(query.data)}
      contentStyle={styles.content}
    >
      <QueryView query={query}>{renderContent}</QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
