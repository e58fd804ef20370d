/*
 * Shows the chosen repayment method as a form row, and opens a dialog to change it. Method and
 * amount belong to the parent; while the dialog is open, the pending method is held by
 * `ChoiceDialog` and the pending amount by `RepaymentPicker`. Opening copies the parent's amount
 * into the pending one, and confirming hands both back in a single `onChange`. Dismissing
 * therefore leaves the parent's values untouched.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { formatDecimal, formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { useTranslation } from '@/i18n/useTranslation';
import { PickerRow } from '@/ui/form/PickerRow';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { Bullet } from '@/ui/text/Bullet';
import { Sizing } from '@/ui/theme/sizing';
import { trackOrder } from './analytics';
import { ChoiceDialog } from './ChoiceDialog';
import { isMonthlyPayment, isRepaymentComplete, MIN_MONTHLY_PAYMENT, repaymentTitle } from './creditTerms';
import { EuroField } from './fields';

/**
 * The picked props, `ref` included, go to the row unchanged through the rest props.
 */
interface Props extends Pick<ComponentProps<typeof PickerRow>, 'label' | 'error' | 'ref'> {
  method: KestroRepaymentMethod;
  /** The monthly payment, as typed. */
  amount: string;
  onOpen?: () => void;
  /** Receives the method, and the amount of a fixed payment, once they are confirmed. */
  onChange: (method: KestroRepaymentMethod, amount: string) => void;
}

/**
 * Listed in the order shown. The second item completes the translation keys: 'all' leads to
 * 'cardsView.ordering.repayment.allTitle' and its two details.
 */
const options = [
  [KestroRepaymentMethod.FULL_REPAYMENT, 'all'],
  [KestroRepaymentMethod.MANUAL_PAYMENT, 'free'],
  [KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS, 'specified'],
] as const;

const MonthlyAmount = ({ amount, onChange }: { amount: string; onChange: (amount: string) => void }) => {
  const { t } = useTranslation();
  // An empty field is not reported as too small; the warning waits for a typed amount.
  const isTooSmall = amount !== '' && !isMonthlyPayment(amount);

  return (
    <View style={styles.amount}>
      <EuroField
        label={t('paymentForm.paymentAmount')}
        value={amount}
        onChange={onChange}
        hasNoCents
        onDarkBackground={false}
        error={
          isTooSmall &&
          t('creditCard.creditSettings.repaymentSettingsChange.monthlyAmount.minAmountWarning', {
            amount: formatDecimal(MIN_MONTHLY_PAYMENT),
          })
        }
      />
    </View>
  );
};

/** How the credit will be repaid: a row that opens the choice. */
export const RepaymentPicker = ({ method, amount, onOpen, onChange, ...row }: Props) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The amount as typed in the dialog. Its starting value isn't seen, because `open` replaces it
  // before the dialog shows.
  const [typed, setTyped] = useState('');
  const isFixed = method === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS;

  const open = () => {
    onOpen?.();
    // Starts from the confirmed amount each time. If 50 was confirmed and 80 typed but dismissed,
    // the next opening shows 50 again.
    setTyped(amount);
    setOpen(true);
  };

  const confirm = (choice: KestroRepaymentMethod) => {
    trackOrder('Confirm repayment type button clicked');
    setOpen(false);
    // An amount typed for fixed payments is discarded when another method is confirmed. Typing 80
    // and then confirming full repayment reports an empty amount, so no stale 80 stays with the
    // parent.
    onChange(choice, choice === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS ? typed : '');
  };

  // Only hides the dialog. `typed` may keep an abandoned amount until `open` overwrites it.
  const dismiss = () => {
    trackOrder('Close repayment type modal clicked');
    setOpen(false);
  };

  return (
    <>
      <PickerRow
        {...row}
        value={t(repaymentTitle(method))}
        details={
          isFixed ? formatMoney({ value: toWholeAmount(amount), currency: systemCurrency }) : undefined
        }
        onPress={open}
      />
      <ChoiceDialog
        visible={isOpen}
        title={t('cardsView.ordering.repaymentChoiceTitle')}
        selected={method}
        isComplete={(choice) => isRepaymentComplete(choice, typed)}
        onConfirm={confirm}
        onDismiss={dismiss}
      >
        {(choice, choose) => (
          <>
            {options.map(([option, name]) => (
              <SelectableListItemRow
                key={option}
                id={option}
                title={t(`cardsView.ordering.repayment.${name}Title`)}
                isSelected={option === choice}
                onSelected={choose}
                detailsVisible={option === choice}
                details={
                  <View style={styles.details}>
                    <Bullet>{t(`cardsView.ordering.repayment.${name}Details1`)}</Bullet>
                    <Bullet>{t(`cardsView.ordering.repayment.${name}Details2`)}</Bullet>
                  </View>
                }
              />
            ))}
            {choice === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS ? (
              <MonthlyAmount amount={typed} onChange={setTyped} />
            ) : null}
          </>
        )}
      </ChoiceDialog>
    </>
  );
};

const styles = StyleSheet.create({
  details: { gap: Sizing.spacer.macro, marginTop: Sizing.spacer.small },
  amount: { marginHorizontal: -Sizing.spacer.medium, marginTop: Sizing.spacer.macro },
});
