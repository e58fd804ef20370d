/*
 * Lets the user choose how a credit is repaid, in a dialog whose visibility, method and amount all
 * belong to the parent. The pending method lives in `ChoiceDialog` and reaches `onSelect` only on
 * confirmation, while a typed amount goes to the parent at once. That amount comes back as a prop
 * and decides whether the choice is complete enough to confirm.
 */
import { StyleSheet, View } from 'react-native';
import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { formatDecimal } from '@/core/money/amount';
import { useTranslation } from '@/i18n/useTranslation';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { Bullet } from '@/ui/text/Bullet';
import { Sizing } from '@/ui/theme/sizing';
import { trackOrder } from './analytics';
import { ChoiceDialog } from './ChoiceDialog';
import { isMonthlyPayment, isRepaymentComplete, MIN_MONTHLY_PAYMENT } from './creditTerms';
import { EuroField } from './fields';

interface Props {
  isModalVisible: boolean;
  selected: KestroRepaymentMethod;
  repaymentAmount: string;
  setModalVisible: (isVisible: boolean) => void;
  onSelect: (method: KestroRepaymentMethod) => void;
  /** Receives every change as typed, confirmed or not. */
  onAmountChange: (amount: string) => void;
}

/**
 * Listed in the order shown. The second item is part of the translation keys: 'free' leads to
 * 'cardsView.ordering.repayment.freeTitle', 'freeDetails1' and 'freeDetails2'.
 */
const options = [
  [KestroRepaymentMethod.FULL_REPAYMENT, 'all'],
  [KestroRepaymentMethod.MANUAL_PAYMENT, 'free'],
  [KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS, 'specified'],
] as const;

const MonthlyAmount = ({
  repaymentAmount,
  onAmountChange,
}: Pick<Props, 'repaymentAmount' | 'onAmountChange'>) => {
  const { t } = useTranslation();
  // An empty field gives no warning, so the minimum isn't complained about before anything is
  // typed.
  const isTooSmall = repaymentAmount !== '' && !isMonthlyPayment(repaymentAmount);

  return (
    <View style={styles.amount}>
      <EuroField
        label={t('paymentForm.paymentAmount')}
        value={repaymentAmount}
        onChange={onAmountChange}
        isWhole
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

/**
 * The rest props, `repaymentAmount` and `onAmountChange`, are kept together as `amount`: the
 * completeness check reads the first, and `MonthlyAmount` takes both.
 */
export const RepaymentModeSelectModal = ({
  isModalVisible,
  selected,
  setModalVisible,
  onSelect,
  ...amount
}: Props) => {
  const { t } = useTranslation();

  // Closing is up to this function, because `ChoiceDialog` doesn't hide itself after a
  // confirmation.
  const confirm = (method: KestroRepaymentMethod) => {
    trackOrder('Confirm repayment type button clicked');
    setModalVisible(false);
    onSelect(method);
  };

  // The method stays as it was, but an amount typed before dismissing has already reached the
  // parent and isn't taken back.
  const dismiss = () => {
    trackOrder('Close repayment type modal clicked');
    setModalVisible(false);
  };

  return (
    <ChoiceDialog
      visible={isModalVisible}
      title={t('cardsView.ordering.repaymentChoiceTitle')}
      selected={selected}
      isComplete={(method) => isRepaymentComplete(method, amount.repaymentAmount)}
      onConfirm={confirm}
      onDismiss={dismiss}
    >
      {(choice, choose) => (
        <>
          {options.map(([method, name]) => (
            <SelectableListItemRow
              key={method}
              id={method}
              title={t(`cardsView.ordering.repayment.${name}Title`)}
              isSelected={method === choice}
              onSelected={choose}
              detailsVisible={method === choice}
              details={
                <View style={styles.details}>
                  <Bullet>{t(`cardsView.ordering.repayment.${name}Details1`)}</Bullet>
                  <Bullet>{t(`cardsView.ordering.repayment.${name}Details2`)}</Bullet>
                </View>
              }
            />
          ))}
          {choice === KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS ? <MonthlyAmount {...amount} /> : null}
        </>
      )}
    </ChoiceDialog>
  );
};

const styles = StyleSheet.create({
  details: { gap: Sizing.spacer.macro, marginTop: Sizing.spacer.small },
  amount: { marginHorizontal: -Sizing.spacer.medium, marginTop: Sizing.spacer.macro },
});
