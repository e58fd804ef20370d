// Asks for the saving rule: rounding up, or a fixed amount.

import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { DigitalSaverCollectionType } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { isPositiveAmount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { track, trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AmountField } from '@/ui/form/AmountField';
import { useMissing } from '@/ui/form/useMissing';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { ModalScroll } from '@/ui/modal/ModalScroll';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { type SavingRule, toSavingRule } from './savingRule';

const { ROUNDED, FIXED } = DigitalSaverCollectionType;

/**
 * The id does double duty: it is the type stored in the rule and the part of the translation key
 * that finds the row's title and details. NONE has no row, so a saver whose rule is NONE opens the
 * dialog with neither row selected and must pick one before a rule exists.
 */
const choices = [
  { id: ROUNDED, newAction: 'set rounding up selected', action: 'Coinvale savings method roundig up' },
  { id: FIXED, newAction: 'set fixed amount selected', action: 'Coinvale savings method fixed amount' },
] as const;

interface Props {
  initialRule: SavingRule;
  /** The saver is being registered. It changes only the analytics events. */
  register: boolean;
  /**
   * Receives a complete rule only; an unfinished choice stops in confirm and never gets here.
   */
  onSave: (rule: SavingRule) => void;
}

const CollectionTypeModalContent = ({ initialRule, register, onSave }: Props) => {
  const [type, setType] = useState(initialRule.type);
  // A rounding rule carries the amount '0'. Starting from an empty text instead keeps the field
  // from opening with the too-small error when the customer switches to a fixed amount.
  const [amountText, setAmountText] = useState(
    isPositiveAmount(initialRule.amount) ? initialRule.amount : '',
  );
  const body = useRef<ScrollViewInstance>(null);
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();

  // Worked out afresh on each render, so it always matches the inputs. A fixed '5,50' gives the
  // amount '5.5', a fixed '0,00' gives no rule, and rounding gives '0' whatever text is left over.
  // Without the right to change deposits there is no rule at all.
  const rule = canChange ? toSavingRule(type, amountText) : undefined;
  // An empty field is not called too small; it counts as missing instead, and its error then comes
  // from useMissing.
  const isTooSmall = amountText !== '' && !isPositiveAmount(amountText);

  // Leaves amountText alone, so an amount typed earlier is still there after a detour to rounding
  // up.
  const select = ({ id, newAction, action }: (typeof choices)[number]) => {
    if (register) trackNew(newAction);
    else registerMatomoEvent('Coinvale', action);
    setType(id);
  };

  // Only the fixed type can lack an amount. With no type chosen nothing is reported as incomplete,
  // and the button is plainly disabled because there is no rule.
  const missing = useMissing({ amount: type === FIXED && !rule });

  // The check for a rule inside the guard is still needed: rounding up without the right to change
  // deposits, or no type chosen, has no missing amount and yet no rule. It also narrows the type
  // for onSave.
  const confirm = missing.guard(() => {
    if (!rule) return;
    if (register) trackNew('method ready button clicked');
    else track('savings method ready button clicked');
    onSave(rule);
  });

  // The amount is the last row, which a small screen leaves out of sight.
  const revealAmount = () => {
    // Runs when the content changes size, not when the row is pressed, because the field adds to
    // the height only once it has been laid out.
    if (type === FIXED) body.current?.scrollToEnd();
  };

  return (
    <>
      <ModalScroll ref={body} onContentSizeChange={revealAmount}>
        <View style={styles.form}>
          <View role="radiogroup" aria-label={t('digitalSaver.register.collectionType.title')}>
            {choices.map((choice) => (
              <SelectableListItem
                key={choice.id}
                id={choice}
                title={t(`digitalSaver.register.collectionType.${choice.id}.title`)}
                details={t(`digitalSaver.register.collectionType.${choice.id}.details`)}
                isSelected={type === choice.id}
                onSelected={select}
              />
            ))}
          </View>
          {type === FIXED ? (
            <AmountField
              {...missing.at('amount')}
              label={t('paymentForm.paymentAmount')}
              value={amountText}
              onChange={setAmountText}
              onSubmit={confirm}
              currency={systemCurrency}
              suffixVisible
              waitsWithError
              error={isTooSmall ? t('digitalSaver.collectionSettings.minAmount') : missing.at('amount').error}
              onDarkBackground={false}
            />
          ) : null}
        </View>
      </ModalScroll>
      <PrimaryButton
        title={t('digitalSaver.collectionSettings.ready')}
        leadsOn
        disabled={!rule && !missing.isIncomplete}
        incomplete={missing.isIncomplete}
        handleClick={confirm}
        style={styles.button}
      />
    </>
  );
};

/** Resolves with undefined when it is dismissed. */
export const useRuleDialog = ({ register = false } = {}) => {
  const { choose } = useDialogs();
  const { t } = useTranslation();
  // The current rule is given when the dialog is opened, not when the hook is called, so one hook
  // can serve a rule that changes in between. The pick callback doubles as onSave and supplies the
  // result.
  return (initialRule: SavingRule) =>
    choose<SavingRule>(
      (pick) => <CollectionTypeModalContent initialRule={initialRule} register={register} onSave={pick} />,
      {
        title: t('digitalSaver.register.collectionType.title'),
        hasOwnScroll: true,
        icon: CoinsIcon,
      },
    );
};

const styles = StyleSheet.create({
  form: { gap: Sizing.spacer.small },
  button: { marginTop: Sizing.spacer.largeBase },
});
