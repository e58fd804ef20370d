/*
 * Draws one recurring payment in the list: names and frequency beside the avatar, the amount on
 * the right. A press records the event and opens the details by `agreementId` alone, so that
 * screen finds the order again in its own query. The row keeps no state and takes its texts from
 * the agreement it is given.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { getFrequencyText, type RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { formatDecimal } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import { AvatarRow } from '@/features/standing/AvatarRow';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Text } from '@/ui/text/Text';
import { getAmountType } from './standingOrderForm';

/**
 * Splits the amount over one or two lines. A fixed amount stands in bold with its currency below,
 * while the other types have just the caption.
 */
const RowAmount = ({ agreement }: { agreement: RegularPaymentAgreement }) => {
  const { t } = useTranslation();
  const { currency } = agreement.amount;
  const amount = formatDecimal(agreement.amount.value);
  // Keyed by the values of `getAmountType`, so a new amount type needs a caption here too. Only
  // `sumOverBalance` puts the figure into the caption itself, as it gets no bold line.
  const captions = {
    fixedAmount: currency,
    allBalance: t('recurringPaymentAgreementDetails.allBalanceShort'),
    sumOverBalance: t('recurringPaymentAgreementDetails.overAmount', { amount, currency }),
  };
  const type = getAmountType(agreement);
  const caption = amount ? captions[type] : t('statementView.noAmount');

  return (
    <View>
      {type === 'fixedAmount' && amount ? (
        <Text variant="P16Bold" align="right">
          {amount}
        </Text>
      ) : null}
      <Text variant="P12" tone="secondary" align="right">
        {caption}
      </Text>
    </View>
  );
};

export const RegularAgreementRow = ({ agreement }: { agreement: RegularPaymentAgreement }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The short name is optional: with one, the beneficiary moves to a second line; without one, the
  // beneficiary is the title and isn't repeated.
  const { agreementId, regularPaymentName, beneficiaryName } = agreement;

  const open = () => {
    registerMatomoEvent('E-bills and recurring payments', 'Recurring payment row click');
    navigation.navigate('RecurringPaymentAgreementDetails', { agreementId });
  };

  return (
    <AvatarRow name={beneficiaryName} right={<RowAmount agreement={agreement} />} onPress={open}>
      <Text variant="P14" {...testID(AutomationIds.recurringPayment.paymentTitle)}>
        {regularPaymentName || beneficiaryName}
      </Text>
      {regularPaymentName ? (
        <Text variant="P12" tone="secondary" numberOfLines={1}>
          {beneficiaryName}
        </Text>
      ) : null}
      <Text variant="P12" tone="secondary">
        {getFrequencyText(t, agreement.paymentFrequency)}
      </Text>
    </AvatarRow>
  );
};
