// Asks for a saver's goal, alone or together with its name.

import TargetIcon from 'lucide-react-native/icons/target';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import { formatAmountForUser } from '@/core/money/amount';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AmountField } from '@/ui/form/AmountField';
import { FormInput, type FormInputHandle } from '@/ui/form/FormInput';
import { iconHeader, useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { hasGoal, LONGEST_GOAL, limitGoalText, parseGoal } from './goalRules';

export type NameAndGoal = Pick<DepositAgreement, 'depositName' | 'depositAmount'>;

interface Props {
  agreement: DepositAgreement;
  withName: boolean;
  onSave: (changes: NameAndGoal) => void;
}

/** Lets the card start sliding in first. */
const FOCUS_DELAY = 100;

const GoalModalContent = ({ agreement, withName, onSave }: Props) => {
  const [name, setName] = useState(agreement.depositName);
  const [goalText, setGoalText] = useState(formatAmountForUser(agreement.depositAmount.value));
  const goalField = useRef<FormInputHandle>(null);
  const { t } = useTranslation();

  useEffect(() => {
    if (withName) return;
    const timer = setTimeout(() => goalField.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [withName]);

  const currency = agreement.depositCurrency;
  const goal = parseGoal(goalText);

  const confirm = () => {
    if (goal !== undefined) onSave({ depositName: name.trim(), depositAmount: { value: goal, currency } });
  };

  return (
    <View style={styles.form}>
      {withName ? (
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
        onChange={(typed) => setGoalText(limitGoalText(typed))}
        onBlur={() => goal && setGoalText(formatAmountForUser(goal))}
        onSubmit={confirm}
        maxLength={LONGEST_GOAL}
        currency={currency}
        suffixVisible
        error={goal === undefined && t('formFieldValidation.wrongFormat')}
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

  const open = (agreement: DepositAgreement, title: string, withName: boolean) =>
    choose<NameAndGoal>(
      (pick) => <GoalModalContent agreement={agreement} withName={withName} onSave={pick} />,
      {
        title,
        ...iconHeader(TargetIcon),
      },
    );

  return {
    askNameAndGoal: (agreement: DepositAgreement) =>
      open(agreement, t('digitalSaver.register.addNameAndGoal'), true),
    askGoal: (agreement: DepositAgreement) => {
      const title = hasGoal(agreement)
        ? t('digitalSaver.settings.changeGoalModalTitle')
        : t('digitalSaver.settings.addGoalModalTitle');
      return open(agreement, title, false);
    },
  };
};

const styles = StyleSheet.create({
  form: { gap: Sizing.spacer.small },
  button: { marginTop: Sizing.spacer.base },
});
