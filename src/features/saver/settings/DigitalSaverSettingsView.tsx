// A saver's name, goal, account and interest, with links to its rule and to closing it.

import { useNavigation } from '@react-navigation/native';
import CoinsIcon from 'lucide-react-native/icons/coins';
import PercentIcon from 'lucide-react-native/icons/percent';
import SproutIcon from 'lucide-react-native/icons/sprout';
import TargetIcon from 'lucide-react-native/icons/target';
import TrashIcon from 'lucide-react-native/icons/trash';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AccountWithCopy } from '@/banking/deposits/AccountWithCopy';
import { type DepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import { NameChangeModalContent, NameChangeOption } from '@/banking/deposits/NameChangeOption';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useBankAction } from '@/banking/requests/useBankAction';
import { formatAmountForUser } from '@/core/money/amount';
import { hasGoal } from '@/features/saver/goal/goalRules';
import { useGoalDialog } from '@/features/saver/goal/useGoalDialog';
import { describeRule } from '@/features/saver/rule/savingRule';
import { track } from '@/features/saver/track';
import { useSaveChange } from '@/features/saver/useSaveChange';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Sizing } from '@/ui/theme/sizing';
import { useClosing } from './useClosing';

// The rows always show the saved values: an accepted change leaves the screen.
const Settings = ({ deposit }: { deposit: DepositProfile }) => {
  const navigation = useNavigation();
  const [isEditingName, setEditingName] = useState(false);
  const canChange = useCanChangeDeposits();
  const { askGoal } = useGoalDialog();
  const saving = useBankAction(useSaveChange());
  const closing = useClosing(deposit);
  const { t } = useTranslation();

  const agreement = deposit.depositAgreement;
  const { depositName, depositAmount, interestRate, accruedInterestAmount } = agreement;
  const isBusy = saving.isRunning || closing.isRunning;
  const isGoalSet = hasGoal(agreement);
  const goalAction = t(isGoalSet ? 'digitalSaver.settings.change' : 'digitalSaver.settings.add');
  const rule = describeRule(agreement, t);
  const ruleTitle = t('digitalSaver.register.collectionType.title');

  const editName = () => {
    track('change name button clicked');
    setEditingName(true);
  };

  const saveName = (name: string) => {
    track('change name confirm button clicked');
    setEditingName(false);
    void saving.run(
      withAgreement(deposit, { depositName: name }),
      depositName ? 'digitalSaver.settings.nameChangedTitle' : 'digitalSaver.settings.nameAddedTitle',
    );
  };

  const editGoal = async () => {
    track('change goal button clicked');
    const changes = await askGoal(agreement);
    if (!changes) return;
    track('change goal confirm button clicked');
    await saving.run(
      withAgreement(deposit, changes),
      isGoalSet ? 'digitalSaver.settings.goalChangedTitle' : 'digitalSaver.settings.goalAddedTitle',
    );
  };

  const openRuleSettings = () => {
    if (rule) track('savings method button clicked');
    navigation.navigate('DigitalSaverCollectionSettingsView', { deposit });
  };

  return (
    <Screen title={t('digitalSaver.settings.title')} backDisabled={isBusy} contentStyle={styles.content}>
      <NameChangeOption
        title={t('digitalSaver.settings.name')}
        name={depositName}
        disabled={isBusy}
        onPress={editName}
      />
      <ValueRow
        icon={TargetIcon}
        label={t('digitalSaver.settings.goal')}
        value={isGoalSet ? formatAmountForUser(depositAmount) : '_'}
        right={
          canChange ? (
            <SmallSideButton
              title={goalAction}
              label={`${goalAction}: ${t('digitalSaver.settings.goal')}`}
              disabled={isBusy}
              onPress={editGoal}
            />
          ) : null
        }
      />
      <AccountWithCopy title={t('digitalSaver.settings.coinvaleAccount')} deposit={deposit} />
      <ValueRow
        icon={PercentIcon}
        label={t('digitalSaver.settings.interest')}
        value={`${formatAmountForUser(interestRate)}% ${t('digitalSaver.settings.inYear')}`}
      />
      <ValueRow
        icon={SproutIcon}
        label={t('digitalSaver.settings.calculatedInterest')}
        value={formatAmountForUser(accruedInterestAmount)}
      />
      {canChange ? (
        <>
          <ValueRow
            icon={CoinsIcon}
            label={rule && ruleTitle}
            value={rule ?? ruleTitle}
            disabled={isBusy}
            onPress={openRuleSettings}
          />
          <ValueRow
            icon={TrashIcon}
            value={t('digitalSaver.settings.closeTitle')}
            disabled={saving.isRunning}
            loading={closing.isRunning}
            onPress={() => closing.run()}
            automationId={AutomationIds.coinvale.closeCoinvale}
          />
        </>
      ) : null}
      {isEditingName ? (
        <NameChangeModalContent
          depositName={depositName}
          onSave={saveName}
          onClose={() => setEditingName(false)}
        />
      ) : null}
    </Screen>
  );
};

export const DigitalSaverSettingsView = ({ route: { params } }: ScreenProps<'DigitalSaverSettingsView'>) =>
  params?.deposit ? <Settings deposit={params.deposit} /> : <Redirect to="moreTab" />;

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
