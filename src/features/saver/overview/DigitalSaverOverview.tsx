// One digital saver: its goal, its progress, and what feeds it.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TileRow } from '@/banking/cards/tiles/CardButton';
import {
  CancellationType,
  type DepositProfile,
  DepositStateCode,
  isNotStarted,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { RecurringPaymentOption } from '@/features/deposits/RecurringPaymentOption';
import { useChangeDeposit } from '@/features/deposits/useChangeDeposit';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { AgreementBar } from '@/features/saver/AgreementBar';
import { type GoalChanges, GoalDialog } from '@/features/saver/goal/GoalDialog';
import { GoalTiles } from '@/features/saver/goal/GoalTiles';
import { RuleOption } from '@/features/saver/rule/RuleOption';
import { SourcesRow } from '@/features/saver/rule/SourcesRow';
import { isEdited, ruleOf, type SavingRule, withRule } from '@/features/saver/rule/savingRule';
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

/**
 * Two tiles and a list stand in for the goal tiles and the options, so the page keeps roughly its
 * shape when the data arrives.
 */
const OverviewSkeleton = () => (
  <>
    <TileRow>
      <Paper style={styles.tileSkeleton} />
      <Paper style={styles.tileSkeleton} />
    </TileRow>
    <ListSkeleton />
  </>
);

/**
 * Shows the bank's record with an unsigned rule laid over it, and sends each change back through
 * one shared action. The loaded saver is kept apart from the shown deposit: goal changes and
 * signing start from the saver, while the page and its leave question use the deposit. Hooks come
 * before the redirect, because React needs them in the same order on each render.
 */
export const DigitalSaverOverview = ({
  route: { params },
  navigation,
}: ScreenProps<'DigitalSaverOverview'>) => {
  // A missing id becomes an empty string, so the hooks below can still run before the redirect
  // takes over.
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
  // Concluding, cancelling and saving the goal share this action, so a single isRunning locks the
  // screen for all three. Each caller passes its own name and the steps to run.
  const { run, isRunning } = useAction(
    (bank, _name: string, flow: (bank: Bank) => Promise<unknown>) => flow(bank),
    { name: (name) => name },
  );

  const saver = query.data;
  const isPending = saver?.depositAgreement.depositState === DepositStateCode.PENDING;
  // The draft shows only while the saver is pending. Once the bank reports another state, the
  // bank's own rule is displayed even if the draft is still held here.
  const deposit = saver && isPending && unsignedRule ? withRule(saver, unsignedRule) : saver;

  // Sends the untouched record and the draft separately. Without a chosen rule, or once the saver
  // is no longer pending, undefined is passed instead. Before the record has loaded this does
  // nothing.
  const conclude = () =>
    saver &&
    run(t('digitalSaver.register.title'), (bank) =>
      activate(bank, saver, isPending ? unsignedRule : undefined),
    );

  // A standing order or a payment may have filled the saver meanwhile.
  useReloadOnRefocus(query.refetch);
  const hasLoaded = !query.loading && !query.error;
  // The parameter is withheld until the saver has loaded without an error. A screen opened with
  // shouldActivate thus can't start signing while there is no record to sign.
  useParamOnce(deposit && hasLoaded ? params : undefined, 'shouldActivate', () => conclude(), {
    opens: true,
  });

  // A failed load does not redirect, because hasLoaded stays false, and QueryView is left to deal
  // with the error. Only a missing id or a successful answer without a saver leads away.
  if (!id || (hasLoaded && !saver)) return <Redirect to="moreTab" />;

  /** Without a rule that waits for its signature. */
  const changeGoal = async (bank: Bank, changes: GoalChanges) =>
    saver &&
    change(bank, saver, {
      // The edit is a function of the current record, so it touches only the changed fields and
      // leaves the rest as they are.
      edit: (current) => withAgreement(current, changes),
      successText: 'digitalSaver.settings.goalOrNameChangedTitle',
    });

  const renderContent = (shown: DepositProfile) => {
    const agreement = shown.depositAgreement;
    // Wider than isPending: it decides whether payments and transactions are offered, while
    // isPending decides how a rule is changed.
    const isOpen = !isNotStarted(agreement);

    const showTransactions = () => {
      track('transactions button clicked');
      navigation.navigate('DigitalSaverTransactionsDetails', { id });
    };
    const openRuleSettings = (action: string) => {
      track(action);
      navigation.navigate('DigitalSaverCollectionSettingsView', { id });
    };
    // A pending saver keeps the new rule here until it is signed, and any other goes to the
    // settings screen. The dialog starts from the shown agreement, so a second visit begins with
    // the earlier draft. Dismissing it keeps that draft.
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
        {isOpen ? null : <SourcesRow deposit={shown} />}
        <RecurringPaymentOption deposit={shown} />
        <GoalDialog
          withName
          visible={isEditingGoal}
          agreement={agreement}
          loading={isRunning || query.loading}
          onSave={(changes) => run(t('digitalSaver.changeNames.goal'), (bank) => changeGoal(bank, changes))}
          onClose={() => setEditingGoal(false)}
        />
      </>
    );
  };

  // The leave question depends on whether the shown deposit differs from the bank's record.
  // Without a draft both are the same object, so only an unsigned rule can raise it. The bar for
  // concluding or cancelling needs both the right to change deposits and a saver that has not
  // started.
  return (
    <Screen
      title={t('digitalSaver.overview.title')}
      details={deposit && `${t('loans.agreementNumber')} ${deposit.depositAgreement.agreementNumber}`}
      onLeave={() => returnToDeposits()}
      hasEntries={saver && deposit && isEdited(saver, deposit)}
      leaveQuestion={{ title: 'leavingConfirmation', isToConfirm: true }}
      backDisabled={isRunning}
      locked={isRunning}
      contentStyle={styles.content}
      footer={
        canChange && deposit && isNotStarted(deposit.depositAgreement) ? (
          <AgreementBar
            isBusy={isRunning || query.loading}
            onConclude={conclude}
            onCancel={() =>
              run(t('digitalSaver.settings.closeTitle'), (bank) =>
                terminate(bank, deposit, { type: CancellationType.FAST }),
              )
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
