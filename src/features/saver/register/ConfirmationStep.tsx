// The saver as it will be. Its goal and rule are set here, and nothing is sent before the consent.
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useState } from 'react';
import { formatAccountString } from '@/banking/deposits/depositDisplay';
import { type DepositProfile, initialDepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import type { Amount } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { AgreementBar } from '@/features/saver/AgreementBar';
import { type GoalChanges, GoalDialog } from '@/features/saver/goal/GoalDialog';
import { GoalTiles } from '@/features/saver/goal/GoalTiles';
import { RuleOption } from '@/features/saver/rule/RuleOption';
import { ruleOf, type SavingRule, withRule } from '@/features/saver/rule/savingRule';
import { useRuleDialog } from '@/features/saver/rule/useRuleDialog';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { SloganRow } from '@/ui/lists/SloganRow';

/** What the user has chosen here. The parent keeps it while they go back a step. */
export type Choices = { amount?: Amount; rule?: SavingRule };

interface Props {
  name: string;
  setName: (name: string) => void;
  choices: Choices;
  /**
   * Replaces the whole object, so a caller that changes one choice must spread the others.
   */
  setChoices: (choices: Choices) => void;
  /** Absent for a profile without a euro account. */
  account?: BankAccount;
  isCreating: boolean;
  /**
   * Receives the deposit as composed here, with the goal and the rule already in it.
   */
  onConclude: (deposit: DepositProfile) => void;
}

export const ConfirmationStep = ({
  name,
  setName,
  choices,
  setChoices,
  account,
  isCreating,
  onConclude,
}: Props) => {
  const [isEditingGoal, setEditingGoal] = useState(false);
  const askRule = useRuleDialog({ register: true });
  const { t } = useTranslation();

  const { amount, rule: chosenRule } = choices;
  // The deposit is derived anew on each render and never stored, so the tiles, the dialog and the
  // consent all work from the same values. Each choice is laid over the initial profile only once
  // it is made: a fixed rule of "25" ends up as the rule type plus an amount of "25" in the
  // agreement's currency.
  const initial = initialDepositProfile(account, name);
  const withGoal = amount ? withAgreement(initial, { depositAmount: amount }) : initial;
  const deposit = chosenRule ? withRule(withGoal, chosenRule) : withGoal;
  const agreement = deposit.depositAgreement;

  // A field missing from the changes keeps its present value: saving only the name "Bike" sets the
  // name and writes the current `amount` back.
  const changeGoal = ({ depositName, depositAmount }: GoalChanges) => {
    setName(depositName ?? name);
    setChoices({ ...choices, amount: depositAmount ?? amount });
  };

  // While the saver is being created no dialog opens, because the deposit has already been handed
  // over. A dialog that ends without a rule leaves the choices alone.
  const changeRule = async () => {
    const rule = isCreating ? undefined : await askRule(ruleOf(agreement));
    if (rule) setChoices({ ...choices, rule });
  };

  // Tracks the tap on the invitation, then takes the same path as a later change. With no rule
  // set, `ruleOf` makes the dialog start from `NO_RULE`.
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
