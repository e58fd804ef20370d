// Asks for a saver's goal, alone or together with its name.

import TargetIcon from 'lucide-react-native/icons/target';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import type { Amount } from '@/core/money/amount';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AmountField } from '@/ui/form/AmountField';
import { FormInput, type FormInputHandle } from '@/ui/form/FormInput';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { hasGoal, parseGoal } from './goalRules';

/**
 * These field names match the bank record, so the changes can be laid over an agreement without
 * being renamed.
 */
type NameAndGoal = Pick<DepositAgreement, 'depositName' | 'depositAmount'>;

interface Props {
  /** Without it, the dialog asks for the goal alone. */
  name?: string;
  goal: Amount;
  /** Receives only what the user has changed. */
  onSave: (changes: Partial<NameAndGoal>) => void;
}

/** Lets the card start sliding in first. */
const FOCUS_DELAY = 100;

/**
 * Name and goal are drafts that take their starting values from the props at mount. A record
 * reloaded under the open dialog does not overwrite what is being typed.
 */
const GoalModalContent = ({ name: oldName, goal: { value: oldGoal, currency }, onSave }: Props) => {
  const [name, setName] = useState(oldName);
  const [goalText, setGoalText] = useState(oldGoal);
  const goalField = useRef<FormInputHandle>(null);
  // Decided by the name passed in, not by the draft. A saver with an empty name still gets its
  // field, because '' is not undefined.
  const asksName = oldName !== undefined;
  const { t } = useTranslation();

  // Only the dialog with the goal alone focuses its field by itself. The cleanup cancels the
  // timer, so a dialog closed within the delay does not ask for focus afterwards.
  useEffect(() => {
    if (asksName) return;
    const timer = setTimeout(() => goalField.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [asksName]);

  // Parsed again on each render, with three outcomes: an amount, '' for no goal, and undefined,
  // which blocks confirming.
  const goal = parseGoal(goalText);

  // Submitting from the keyboard calls this too and bypasses the disabled button, so the check is
  // repeated here.
  const confirm = () => {
    if (goal === undefined) return;
    // Both goals pass through parseGoal, so another spelling that parses to the same text is no
    // change. A cleared goal is sent as an empty value, and if nothing changed the object is
    // empty.
    onSave({
      ...(name !== oldName && { depositName: name?.trim() }),
      ...(goal !== parseGoal(oldGoal) && { depositAmount: { value: goal, currency } }),
    });
  };

  return (
    <View style={styles.form}>
      {name !== undefined ? (
        <FormInput
          label={t('digitalSaver.register.addNamePlaceholder')}
          value={name}
          onChange={(typed) => setName(removeSpecialCharacters(typed))}
          onSubmit={confirm}
          maxLength={LONGEST_DEPOSIT_NAME}
          onDarkBackground={false}
        />
      ) : null}
      <AmountField
        ref={goalField}
        label={t('digitalSaver.register.goalPlaceholder')}
        value={goalText}
        onChange={setGoalText}
        onSubmit={confirm}
        currency={currency}
        suffixVisible
        onDarkBackground={false}
      />
      <PrimaryButton
        title={t('digitalSaver.register.confirm')}
        disabled={goal === undefined}
        handleClick={confirm}
        style={styles.button}
      />
    </View>
  );
};

/** Both dialogs resolve with undefined when they are dismissed. */
export const useGoalDialog = () => {
  const { choose } = useDialogs();
  const { t } = useTranslation();

  // Leaving out the name is what selects the dialog with the goal alone. The currency comes from
  // the agreement's own field, not from its goal amount.
  const open = (title: string, { depositAmount, depositCurrency }: DepositAgreement, name?: string) => {
    const goal = { value: depositAmount.value, currency: depositCurrency };
    return choose<Partial<NameAndGoal>>(
      (pick) => <GoalModalContent name={name} goal={goal} onSave={pick} />,
      { title, icon: TargetIcon },
    );
  };

  return {
    askNameAndGoal: (agreement: DepositAgreement) =>
      open(t('digitalSaver.register.addNameAndGoal'), agreement, agreement.depositName),
    askGoal: (agreement: DepositAgreement) => {
      const title = hasGoal(agreement)
        ? t('digitalSaver.settings.changeGoalModalTitle')
        : t('digitalSaver.settings.addGoalModalTitle');
      return open(title, agreement);
    },
  };
};

const styles = StyleSheet.create({
  form: { gap: Sizing.spacer.small },
  button: { marginTop: Sizing.spacer.base },
});
