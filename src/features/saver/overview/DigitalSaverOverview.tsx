// One digital saver: its goal, its progress, and what feeds it.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TileRow } from '@/banking/cards/tiles/CardButton';
import { reloadDeposits } from '@/banking/deposits/depositApi';
import {
  CancellationType,
  type DepositProfile,
  DepositStateCode,
  isNotStarted,
} from '@/banking/deposits/depositRecords';
import { RecurringPaymentOption } from '@/banking/deposits/RecurringPaymentOption';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useBankAction } from '@/banking/requests/useBankAction';
import { useChangeDeposit } from '@/features/deposits/useChangeDeposit';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { AgreementBar } from '@/features/saver/AgreementBar';
import { type GoalChanges, GoalDialog } from '@/features/saver/goal/GoalDialog';
import { GoalTiles } from '@/features/saver/goal/GoalTiles';
import { RuleOption } from '@/features/saver/rule/RuleOption';
import { ruleOf, type SavingRule, withRule } from '@/features/saver/rule/savingRule';
import { useRuleDialog } from '@/features/saver/rule/useRuleDialog';
import { track } from '@/features/saver/track';
import { useSaver } from '@/features/saver/useSaver';
import { useTermination } from '@/features/saver/useTermination';
import { useTranslation } from '@/i18n/useTranslation';
import { ListSkeleton, QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { fw, Sizing } from '@/ui/theme/sizing';
import { SettingsBlock } from './SettingsBlock';
import { useActivation } from './useActivation';

const OverviewSkeleton = () => (
  <>
    <TileRow>
      <Paper style={styles.tileSkeleton} />
      <Paper style={styles.tileSkeleton} />
    </TileRow>
    <ListSkeleton />
  </>
);

export const DigitalSaverOverview = ({
  route: { params },
  navigation,
}: ScreenProps<'DigitalSaverOverview'>) => {
  const id = params?.agreementId ?? '';
  const query = useSaver(id);
  // Chosen for a saver that waits for its start day. It reaches the bank with the next signature.
  const [unsignedRule, setUnsignedRule] = useState<SavingRule>();
  const [isEditingGoal, setEditingGoal] = useState(false);
  const askRule = useRuleDialog();
  const change = useChangeDeposit();
  const activate = useActivation();
  const terminate = useTermination();
  const returnToDeposits = useReturnToDeposits();
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // One lock for all changes: each of them sends the agreement's current hash.
  const { run, isRunning } = useBankAction((_name: string, flow: () => Promise<unknown>) => flow(), {
    name: (name) => name,
    reload: () => reloadDeposits(query.data?.depositAgreement.principalAccountNumber),
  });

  const saver = query.data;
  const isPending = saver?.depositAgreement.depositState === DepositStateCode.PENDING;
  const deposit = saver && isPending && unsignedRule ? withRule(saver, unsignedRule) : saver;

  // A standing order or a payment may have filled the saver meanwhile.
  useReloadOnRefocus(query.refetch);
  const hasLoaded = !query.loading && !query.error;
  useParamOnce(
    deposit && hasLoaded ? params : undefined,
    'shouldActivate',
    () => deposit && run(t('digitalSaver.register.title'), () => activate(deposit)),
    { opens: true },
  );

  if (!id || (hasLoaded && !saver)) return <Redirect to="moreTab" />;

  /** Without a rule that waits for its signature. */
  const changeGoal = async (changes: GoalChanges) =>
    saver && change(saver, changes, 'digitalSaver.settings.goalOrNameChangedTitle');

  const renderContent = (shown: DepositProfile) => {
    const agreement = shown.depositAgreement;
    const isOpen = !isNotStarted(agreement);

    const showTransactions = () => {
      track('transactions button clicked');
      navigation.navigate('DigitalSaverTransactionsDetails', { id });
    };
    const openRuleSettings = (action: string) => {
      track(action);
      navigation.navigate('DigitalSaverCollectionSettingsView', { id });
    };
    const changeRule = async () => {
      if (!isPending) return openRuleSettings('savings method button clicked');
      const rule = await askRule(ruleOf(agreement));
      if (rule) setUnsignedRule(rule);
    };

    return (
      <>
        <GoalTiles
          agreement={agreement}
          onEdit={() => setEditingGoal(true)}
          disabled={query.loading}
          onShowTransactions={isOpen ? showTransactions : undefined}
        />
        {isOpen ? <SettingsBlock deposit={shown} /> : null}
        <RuleOption
          agreement={agreement}
          onChange={changeRule}
          onSet={() => openRuleSettings('set savings method button clicked')}
        />
        <RecurringPaymentOption deposit={shown} />
        <GoalDialog
          withName
          visible={isEditingGoal}
          agreement={agreement}
          loading={isRunning || query.loading}
          onSave={(changes) => run(t('digitalSaver.changeNames.goal'), () => changeGoal(changes))}
          onClose={() => setEditingGoal(false)}
        />
      </>
    );
  };

  return (
    <Screen
      title={t('digitalSaver.overview.title')}
      details={deposit && `${t('loans.agreementNumber')} ${deposit.depositAgreement.agreementNumber}`}
      onBack={() => returnToDeposits()}
      hasEntries={isPending && unsignedRule !== undefined}
      leaveQuestion={{ title: 'leavingConfirmation', isToConfirm: true }}
      backDisabled={isRunning}
      locked={isRunning}
      contentStyle={styles.content}
      footer={
        canChange && deposit && isNotStarted(deposit.depositAgreement) ? (
          <AgreementBar
            isBusy={isRunning || query.loading}
            onConclude={() => run(t('digitalSaver.register.title'), () => activate(deposit))}
            onCancel={() =>
              run(t('digitalSaver.settings.closeTitle'), () => terminate(deposit, CancellationType.FAST))
            }
          />
        ) : null
      }
    >
      <QueryView query={{ ...query, data: deposit }} skeleton={<OverviewSkeleton />}>
        {renderContent}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  tileSkeleton: { flex: 1, height: fw(196) },
});
