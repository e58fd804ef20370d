// One pending payment. A press opens its actions.

import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { avatarCorner } from '@/banking/statements/DirectionMark';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { formatDecimal } from '@/core/money/amount';
import { toOneLine } from '@/core/oneLine';
import { useAuthenticatedNameSelector } from '@/core/store/selectors';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorBadge } from '@/ui/icons/badges';
import { Text } from '@/ui/text/Text';
import { PayeeAvatar } from './PayeeAvatar';
import type { ListedPayment, Status } from './paymentLists';
import { getRowLines, isAwaitingConfirmation } from './paymentRowTexts';
import { useOpenPayment } from './useOpenPayment';

/**
 * `isPart` decides whether the row can be pressed, and `status` both words its lines and chooses
 * where a press leads.
 */
interface Props {
  payment: ListedPayment;
  /** The row's group. */
  status: Status;
  /** A part of a consolidated payment. It can be opened only if it has failed, to be paid again. */
  isPart?: boolean;
}

export const PaymentRow = ({ payment, status, isPart = false }: Props) => {
  const navigation = useNavigation();
  const openPayment = useOpenPayment(status);
  const { t } = useTranslation();
  const userName = useAuthenticatedNameSelector();
  const { beneficiaryName, amount, clazz } = payment;
  // Read from the payment itself, not from its group. It turns on the badge and the red amount,
  // and makes a part pressable.
  const isFailed = Boolean(payment.failureMessage);
  const lines = getRowLines(payment, { group: status, today: useToday(), userName, t });
  // A joint payment without a name gets a general title. Another payment without one keeps an
  // empty title, so the row still has its place for it.
  const title =
    toOneLine(beneficiaryName) ||
    (clazz === PaymentClass.JOINT ? t('paymentsView.bulkConfirmation.jointPayments') : '');

  // Chooses the screen by class, failure and group. A part that hasn't failed never gets here, as
  // its row has no press handler.
  const open = () => {
    const awaitsConfirmation = isAwaitingConfirmation(status);
    // An e-invoice's payment has a screen of its own unless it has failed or awaits confirmation.
    // In those two cases it is opened like an ordinary payment.
    if (clazz === PaymentClass.EBILL && !isFailed && !awaitsConfirmation) {
      navigation.navigate('EBillPaymentDetails', { id: payment.id });
    } else if (clazz === PaymentClass.JOINT && awaitsConfirmation) {
      // No id is passed, just the group and the kind, so the screen isn't told which joint payment
      // was pressed.
      navigation.navigate('PaymentsBulkConfirmation', { status, isJoint: true });
    } else {
      // Failure is passed along because the group alone doesn't tell it.
      openPayment(payment, { isFailed });
    }
  };

  return (
    <MoneyRow
      icon={
        <>
          <PayeeAvatar name={beneficiaryName} />
          {isFailed ? (
            <View style={avatarCorner}>
              <ErrorBadge />
            </View>
          ) : null}
        </>
      }
      amount={
        <RowAmount
          text={formatDecimal(amount.value)}
          currency={amount.currency}
          tone={isFailed ? 'error' : 'primary'}
        />
      }
      onPress={isPart && !isFailed ? undefined : open}
    >
      <Text variant="P14">{title}</Text>
      {lines.map(({ text, isOverdue }) => (
        <Text key={text} variant="L12Tight" tone={isOverdue ? 'error' : 'secondary'}>
          {text}
        </Text>
      ))}
    </MoneyRow>
  );
};
