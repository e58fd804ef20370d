// A saver's name, goal, account and interest, with links to its rule and to closing it.

import { useNavigation } from '@react-navigation/native';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import SproutIcon from 'lucide/dist/esm/icons/sprout.mjs';
import TargetIcon from 'lucide/dist/esm/icons/target.mjs';
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AccountWithCopy } from '@/banking/deposits/AccountWithCopy';
import { type DepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import { DepositNamePrompt, NameChangeOption } from '@/banking/deposits/NameChangeOption';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useAction } from '@/banking/requests/useAction';
import { formatMoney, formatRate } from '@/core/money/amount';
import { type GoalChanges, GoalDialog } from '@/features/saver/goal/GoalDialog';
import { hasGoal } from '@/features/saver/goal/goalRules';
import { describeRule } from '@/features/saver/rule/savingRule';
import { track } from '@/features/saver/track';
import { useSaveChange } from '@/features/saver/useSaveChange';
import { useSaver } from '@/features/saver/useSaver';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Sizing } from '@/ui/theme/sizing';
import { useClosing } from './useClosing';

/**
 * Shows one loaded saver and owns its edits. A button opens a dialog through the edited state, the
 * dialog hands its result to saveName or saveGoal, and both run the same saving action. The rule
 * is edited on its own screen, and closing runs straight from its row.
 */
const Settings = ({ deposit }: { deposit: DepositProfile }) => {
  const navigation = useNavigation();
  // One state for both dialogs, so they can never be open together; undefined means neither is.
  const [edited, setEdited] = useState<'name' | 'goal'>();
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // Serves the name and the goal alike, so its isRunning covers both changes.
  const saving = useAction(useSaveChange(), { name: t('digitalSaver.changeNames.goal') });
  // The row calls run through an arrow function, which keeps the press event from being passed on
  // as an argument.
  const closing = useClosing(deposit);

  const agreement = deposit.depositAgreement;
  const { depositName, depositAmount, interestRate, accruedInterestAmount } = agreement;
  // While a change or the closing is under way, the back button, the name row, the goal button and
  // the rule and closing rows are all disabled and both dialogs show loading. That keeps a second
  // operation on the same saver from being started here before the first has ended.
  const isRunning = saving.isRunning || closing.isRunning;
  const isGoalSet = hasGoal(agreement);
  // The goal button shows this word alone, but its label adds the goal's name after a colon,
  // because the bare word would not tell a screen reader user what is being changed.
  const goalAction = t(isGoalSet ? 'digitalSaver.settings.change' : 'digitalSaver.settings.add');
  // Can be missing. The row then has no label and shows the title in the place of the value, so it
  // reads as a plain link to the rule settings.
  const rule = describeRule(agreement, t);
  const ruleTitle = t('digitalSaver.register.collectionType.title');

  const editName = () => {
    track('change name button clicked');
    setEdited('name');
  };

  // The edit is applied to the record the save passes in, not to the deposit on screen, so it
  // replaces the name and leaves that record's other fields to withAgreement. The success text
  // depends on the name before the change: a saver without one is told that a name was added,
  // others that it was changed.
  const saveName = (name: string) => {
    track('change name confirm button clicked');
    return saving.run(deposit, {
      edit: (current) => withAgreement(current, { depositName: name }),
      successText: depositName
        ? 'digitalSaver.settings.nameChangedTitle'
        : 'digitalSaver.settings.nameAddedTitle',
    });
  };

  const editGoal = () => {
    track('change goal button clicked');
    setEdited('goal');
  };

  // Works like saveName, with every field the dialog returns merged into the agreement. Whether
  // the goal counts as added or changed is decided by isGoalSet from the render that started the
  // save, thus by the old goal.
  const saveGoal = (changes: GoalChanges) => {
    track('change goal confirm button clicked');
    return saving.run(deposit, {
      edit: (current) => withAgreement(current, changes),
      successText: isGoalSet
        ? 'digitalSaver.settings.goalChangedTitle'
        : 'digitalSaver.settings.goalAddedTitle',
    });
  };

  // Only an existing rule is reported as opened. The next screen is given the id alone and has to
  // find the saver itself.
  const openRuleSettings = () => {
    if (rule) track('savings method button clicked');
    navigation.navigate('DigitalSaverCollectionSettingsView', { id: agreement.depositId });
  };

  // Without the right to change deposits, the goal button and the rows for the rule and for
  // closing are left out, while the values stay readable. The accrued interest falls back to a
  // dash with || and not ??, since an empty string from formatMoney must be replaced too.
  return (
    <Screen title={t('digitalSaver.settings.title')} backDisabled={isRunning} contentStyle={styles.content}>
      <NameChangeOption
        title={t('digitalSaver.settings.name')}
        name={depositName}
        disabled={isRunning}
        onPress={editName}
      />
      <ValueRow
        icon={TargetIcon}
        label={t('digitalSaver.settings.goal')}
        value={isGoalSet ? formatMoney(depositAmount) : '_'}
        right={
          canChange ? (
            <SmallSideButton
              title={goalAction}
              label={`${goalAction}: ${t('digitalSaver.settings.goal')}`}
              disabled={isRunning}
              onPress={editGoal}
            />
          ) : null
        }
      />
      <AccountWithCopy title={t('digitalSaver.settings.linkedAccount')} deposit={deposit} />
      <ValueRow
        icon={PercentIcon}
        label={t('digitalSaver.settings.interest')}
        value={`${formatRate(interestRate)} ${t('digitalSaver.settings.inYear')}`}
      />
      <ValueRow
        icon={SproutIcon}
        label={t('digitalSaver.settings.calculatedInterest')}
        value={formatMoney(accruedInterestAmount) || '–'}
      />
      {canChange ? (
        <>
          <ValueRow
            icon={CoinsIcon}
            label={rule && ruleTitle}
            value={rule ?? ruleTitle}
            disabled={isRunning}
            onPress={openRuleSettings}
          />
          <ValueRow
            icon={TrashIcon}
            value={t('digitalSaver.settings.closeTitle')}
            disabled={isRunning}
            loading={closing.isRunning}
            onPress={() => closing.run()}
            automationId={AutomationIds.coinvale.closeCoinvale}
          />
        </>
      ) : null}
      <DepositNamePrompt
        visible={edited === 'name'}
        depositName={depositName}
        loading={isRunning}
        onConfirm={saveName}
        onClose={() => setEdited(undefined)}
      />
      <GoalDialog
        visible={edited === 'goal'}
        agreement={agreement}
        loading={isRunning}
        onSave={saveGoal}
        onClose={() => setEdited(undefined)}
      />
    </Screen>
  );
};

/**
 * The route can be opened without params, in which case there is no saver to show and the customer
 * is sent to moreTab. The hooks have to run before that return, because React needs them in the
 * same order on each render; hence the optional id.
 */
export const DigitalSaverSettingsView = ({ route: { params } }: ScreenProps<'DigitalSaverSettingsView'>) => {
  const query = useSaver(params?.id);
  const { t } = useTranslation();
  if (!params) return <Redirect to="moreTab" />;
  // Settings needs a real deposit, so it is created inside the callback, which is where the record
  // is available.
  return (
    <WithRecord query={query} title={t('digitalSaver.settings.title')} start="moreTab">
      {(saver) => <Settings deposit={saver} />}
    </WithRecord>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
