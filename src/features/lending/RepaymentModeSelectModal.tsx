import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { Bullet } from '@/ui/text/Bullet';
import { Sizing } from '@/ui/theme/sizing';
import { trackOrder } from './analytics';
import { ChoiceDialog } from './ChoiceDialog';
import { isMonthlyPayment, isRepaymentComplete, MIN_MONTHLY_PAYMENT, toWholeEuros } from './creditTerms';
import { EuroField } from './fields';

interface Props {
  isModalVisible: boolean;
  selected: KestroRepaymentMethod;
  repaymentAmount: string;
  setModalVisible: (isVisible: boolean) => void;
  onSelect: (method: KestroRepaymentMethod) => void;
  /** Receives every change in whole euros, confirmed or not. */
  onAmountChange: (amount: string) => void;
}

const options = [
  [KestroRepaymentMethod.FULL_REPAYMENT, 'all'],
  [KestroRepaymentMethod.MANUAL_PAYMENT, 'free'],
  [KestroRepaymentMethod.FIXED_MONTHLY_PAYMENTS, 'specified'],
] as const;

const MonthlyAmount = ({
  repaymentAmount,
  onAmountChange,
}: Pick<Props, 'repaymentAmount' | 'onAmountChange'>) => {
  // Shown as typed until the field is left: rounding at every key would turn 12,5 into 125.
  const [typed, setTyped] = useState<string>();
  const { t } = useTranslation();
  const text = typed ?? repaymentAmount;
  const isTooSmall = (typed !== undefined || text !== '') && !isMonthlyPayment(text);

  const change = (value: string) => {
    setTyped(value);
    onAmountChange(toWholeEuros(value));
  };

  return (
    <View style={styles.amount}>
      <EuroField
        label={t('paymentForm.paymentAmount')}
        value={text}
        onChange={change}
        onBlur={() => setTyped(undefined)}
        onDarkBackground={false}
        error={
          isTooSmall &&
          t('creditCard.creditSettings.repaymentSettingsChange.monthlyAmount.minAmountWarning', {
            amount: MIN_MONTHLY_PAYMENT,
          })
        }
      />
    </View>
  );
};

export const RepaymentModeSelectModal = ({
  isModalVisible,
  selected,
  setModalVisible,
  onSelect,
  ...amount
}: Props) => {
  const { t } = useTranslation();

  const confirm = (method: KestroRepaymentMethod) => {
    trackOrder('Confirm repayment type button clicked');
    setModalVisible(false);
    onSelect(method);
  };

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
