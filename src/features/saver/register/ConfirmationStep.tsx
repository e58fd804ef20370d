// The saver as it will be. Its goal and rule are set here, and nothing is sent before the consent.
import WalletIcon from 'lucide-react-native/icons/wallet';
import { useState } from 'react';
import { formatAccountString } from '@/banking/deposits/depositDisplay';
import { type DepositProfile, initialDepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import type { BankAccount } from '@/core/store/profileRecords';
import { AgreementBar } from '@/features/saver/AgreementBar';
import { type GoalChanges, GoalDialog } from '@/features/saver/goal/GoalDialog';
import { GoalTiles } from '@/features/saver/goal/GoalTiles';
import { RuleOption } from '@/features/saver/rule/RuleOption';
import { ruleOf, withRule } from '@/features/saver/rule/savingRule';
import { useRuleDialog } from '@/features/saver/rule/useRuleDialog';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { SloganRow } from '@/ui/lists/SloganRow';

interface Props {
  name: string;
  /** Absent for a profile without a euro account. */
  account?: BankAccount;
  isCreating: boolean;
  onConclude: (deposit: DepositProfile) => void;
}

export const ConfirmationStep = ({ name, account, isCreating, onConclude }: Props) => {
  const [deposit, setDeposit] = useState(() => initialDepositProfile(account, name));
  const [isEditingGoal, setEditingGoal] = useState(false);
  const askRule = useRuleDialog({ register: true });
  const { t } = useTranslation();

  const agreement = deposit.depositAgreement;

  const changeGoal = (changes: GoalChanges) => {
    const changed = { ...agreement, ...changes };
    setDeposit(withAgreement(deposit, { ...changed, depositName: changed.depositName || name }));
  };

  const changeRule = async () => {
    const rule = isCreating ? undefined : await askRule(ruleOf(agreement));
    if (rule) setDeposit(withRule(deposit, rule));
  };

  const setFirstRule = () => {
    trackNew('set savings method button clicked');
    void changeRule();
  };

  return (
    <StepLayout footer={<AgreementBar isBusy={isCreating} onConclude={() => onConclude(deposit)} />}>
      <GoalTiles agreement={agreement} onEdit={() => setEditingGoal(!isCreating)} />
      <RuleOption agreement={agreement} onChange={changeRule} onSet={setFirstRule} />
      <SloganRow
        icon={WalletIcon}
        title={t('digitalSaver.register.linkedAccount')}
        subTitle={account && formatAccountString(account)}
        details={t('digitalSaver.register.linkedAccountDetails')}
        onClick={() => trackNew('linked account button clicked')}
      />
      <GoalDialog
        withName
        visible={isEditingGoal}
        agreement={agreement}
        onSave={changeGoal}
        onClose={() => setEditingGoal(false)}
      />
    </StepLayout>
  );
};
