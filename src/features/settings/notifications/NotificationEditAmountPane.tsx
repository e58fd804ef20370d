// Sets the smallest amount, in whole units, of which the bank sends a notification.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { calculateFontSizeForLargeBubble } from '@/banking/payments/amountText';
import { systemCurrency } from '@/core/money/basics';
import { isDecimal, roundAmount } from '@/core/money/decimal';
import { toWholeAmount } from '@/core/money/typedAmount';
import { usePushNotificationSettingsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { WithFieldError } from '@/ui/form/FieldError';
import { ReplaceableInput } from '@/ui/form/ReplaceableInput';
import { useAmountText } from '@/ui/form/useAmountText';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { type MoneyDirection, type PushChange, ruleOf, withMinimum } from './pushRules';

/**
 * `change` is passed in instead of created here, so its `isRunning` also covers a change that was
 * started elsewhere with the same object.
 */
interface Props {
  direction: MoneyDirection;
  change: PushChange;
  onSuccess: () => void;
}

/**
 * The typed amount lives in this pane until it is confirmed. Only then does `confirm` pass a
 * change to `change.run`, and `onSuccess` follows only a good outcome.
 */
export const NotificationEditAmountPane = ({ direction, change, onSuccess }: Props) => {
  const settings = usePushNotificationSettingsSelector();
  const { value } = ruleOf(settings, direction).minAmount;
  // The internet bank may have set cents, which this field doesn't take.
  const saved = isDecimal(value) ? roundAmount(value, 0) : '';
  // The saved amount is only the starting value. If the store's settings change while the pane is
  // open, the typed text stays.
  const [amount, setAmount] = useState(saved);
  // The comparison is with the rounded amount. A saved 12.50 opens as 13, and leaving it at 13
  // doesn't count as an entry.
  useBackStep({ hasEntries: amount !== saved });
  const { textIconPrimary, textFormPlaceholder, errorContent, borderFormFocus } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  const title = t(`settings.notifications.editAmount.${direction}.title`);
  // `text` is what the input shows, while `amount` is the value kept in state. The hook connects
  // the two through `field.change` and `field.leave`, and `mistake` holds the error to show.
  const { text, mistake, ...field } = useAmountText({
    value: amount,
    onChange: setAmount,
    currency: systemCurrency,
    hasNoCents: true,
  });
  // Applied after `styles.field`, so the font size calculated from the text's length replaces the
  // one from the heading style.
  const look = {
    fontSize: calculateFontSizeForLargeBubble(text),
    outlineColor: borderFormFocus,
    color: mistake ? errorContent : textIconPrimary,
  };

  // The keyboard's submit key calls this too, and the button's disabled state doesn't stop that
  // key. The check for a mistake therefore has to be here as well.
  const confirm = async () => {
    if (mistake) return;
    // The change is a function of the current settings, not a finished record made from those this
    // pane rendered with. It replaces one direction's minimum and leaves the rest as `run`
    // supplies it.
    const outcome = await change.run((current) => withMinimum(current, direction, toWholeAmount(amount)));
    // After a failure the pane stays open with the typed amount, so it can be corrected or
    // confirmed again.
    if (outcome.ok) onSuccess();
  };

  return (
    <StepLayout
      title={title}
      footer={
        <PrimaryButton
          title={t('settings.confirmButton')}
          disabled={Boolean(mistake)}
          loading={change.isRunning}
          handleClick={confirm}
        />
      }
    >
      <WithFieldError error={mistake}>
        <Paper style={styles.card}>
          <ReplaceableInput
            aria-label={title}
            value={text}
            placeholder="0"
            placeholderTextColor={textFormPlaceholder}
            onChangeText={field.change}
            onBlur={field.leave}
            onSubmitEditing={confirm}
            editable={!change.isRunning}
            keyboardType="numeric"
            returnKeyType="done"
            maxFontSizeMultiplier={1}
            style={[styles.field, look]}
          />
          <Text aria-hidden variant="h4" tone="secondary" style={styles.currency}>
            €
          </Text>
        </Paper>
      </WithFieldError>
    </StepLayout>
  );
};

/**
 * The side padding of 48 keeps the centred digits clear of the currency sign, which is placed over
 * the input's right end. The sign ignores presses, so they reach the input.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'center' },
  field: {
    ...Typography.heading.h2,
    height: 112,
    paddingHorizontal: 48,
    textAlign: 'center',
    borderRadius: Sizing.borderRadius.base,
  },
  currency: { position: 'absolute', right: Sizing.spacer.largeBase, pointerEvents: 'none' },
});
