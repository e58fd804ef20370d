// Asks for a saver's goal, alone or together with its name.

import TargetIcon from 'lucide/dist/esm/icons/target.mjs';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AmountField } from '@/ui/form/AmountField';
import { FormInput } from '@/ui/form/FormInput';
import { useEdits } from '@/ui/form/useEdits';
import { useMissing } from '@/ui/form/useMissing';
import { closeWhenDone } from '@/ui/modal/closeWhenDone';
import { Dialog } from '@/ui/modal/Dialog';
import { Sizing } from '@/ui/theme/sizing';
import { hasGoal, parseGoal } from './goalRules';

/**
 * A missing key means "unchanged", so the receiver must not read it as an emptied value.
 */
export type GoalChanges = Partial<Pick<DepositAgreement, 'depositName' | 'depositAmount'>>;

interface FormProps {
  /** The agreement is asked for its name too. */
  withName?: boolean;
  agreement: DepositAgreement;
  /** Receives only what the user has changed, and returns what `useAction` does: after a failure the dialog stays. */
  onSave: (changes: GoalChanges) => unknown;
  /** The changes are being saved. */
  loading?: boolean;
  onClose: () => void;
}

/** Lets the card start sliding in first. */
const FOCUS_DELAY = 100;

/**
 * Holds what is typed until it is confirmed. The goal stays text in the form and is parsed on each
 * render; the parsed value decides both whether the form is complete and what gets saved.
 */
const GoalForm = ({ withName = false, agreement, onSave, loading = false, onClose }: FormProps) => {
  const { depositName, depositAmount, depositCurrency: currency } = agreement;
  // Banks write "no goal" as 0.00, too, which would have to be deleted before anything could be typed.
  const savedGoal = hasGoal(agreement) ? depositAmount.value : '';
  const [form, edit] = useEdits({ name: depositName, goal: savedGoal });
  const { t } = useTranslation();
  const goal = parseGoal(form.goal);
  // Only a goal that can't be parsed counts as missing; `undefined` is the sign for that.
  const missing = useMissing({ goal: goal === undefined });

  // An effect event sees the latest `missing` without being a dependency. As a dependency it could
  // restart the timer on later renders and pull the focus back to the goal.
  const focusGoal = useEffectEvent(() => missing.focus('goal'));
  useEffect(() => {
    // With a name field above it, the goal isn't focused. Otherwise the cleanup cancels the timer,
    // so a dialog closed within the delay doesn't focus a field that is gone.
    if (withName) return;
    const timer = setTimeout(focusGoal, FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [withName]);

  const confirm = missing.guard(() => {
    // The check for `undefined` also narrows the type for the request. The check for `loading`
    // stops a second submission, which can come from the fields as well as from the button.
    if (goal === undefined || loading) return;
    // A condition that is false spreads to nothing, so unchanged values leave no key, and an
    // untouched form sends an empty object. The saved goal goes through the same parser as the
    // typed one, because its stored text may be written differently.
    const answer = onSave({
      ...(form.name !== depositName && { depositName: form.name.trim() }),
      ...(goal !== parseGoal(savedGoal) && { depositAmount: { value: goal, currency } }),
    });
    // Hands over the answer, finished or not, so that closing depends on how the saving ends;
    // `void` marks the promise as deliberately not awaited.
    void closeWhenDone(answer, onClose);
  });

  return (
    <View style={styles.form}>
      {withName ? (
        <FormInput
          label={t('digitalSaver.register.addNamePlaceholder')}
          value={form.name}
          tidy={removeSpecialCharacters}
          onChange={(name) => edit({ name })}
          onSubmit={confirm}
          maxLength={LONGEST_DEPOSIT_NAME}
          onDarkBackground={false}
        />
      ) : null}
      <AmountField
        {...missing.at('goal')}
        label={t('digitalSaver.register.goalPlaceholder')}
        value={form.goal}
        onChange={(typed) => edit({ goal: typed })}
        onSubmit={confirm}
        currency={currency}
        suffixVisible
        onDarkBackground={false}
      />
      <PrimaryButton
        title={t('digitalSaver.register.confirm')}
        incomplete={missing.isIncomplete}
        loading={loading}
        handleClick={confirm}
        style={styles.button}
      />
    </View>
  );
};

/**
 * Only the dialog needs `visible`; the rest goes to the form unchanged. The title for name and
 * goal together takes precedence; otherwise it depends on whether there is a goal to change or one
 * to add.
 */
export const GoalDialog = ({ visible, ...form }: FormProps & { visible: boolean }) => {
  const { t } = useTranslation();
  const goalTitle = hasGoal(form.agreement)
    ? 'digitalSaver.settings.changeGoalModalTitle'
    : 'digitalSaver.settings.addGoalModalTitle';
  return (
    <Dialog
      visible={visible}
      onClose={form.onClose}
      title={t(form.withName ? 'digitalSaver.register.addNameAndGoal' : goalTitle)}
      icon={TargetIcon}
    >
      <GoalForm {...form} />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  form: { gap: Sizing.spacer.small },
  button: { marginTop: Sizing.spacer.base },
});
