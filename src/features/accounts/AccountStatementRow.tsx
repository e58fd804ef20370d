// One booking of a statement. A press opens its details.

import { useNavigation } from '@react-navigation/native';
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { DirectionMark } from '@/banking/statements/DirectionMark';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { systemCurrency } from '@/core/money/basics';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Text } from '@/ui/text/Text';
import { AvatarWithIcon } from './AvatarWithIcon';
import { HiddenAmount } from './HiddenAmount';
import { getAmountText, getDateLine, getDirection, getRowTitle } from './rowTexts';
import { type StatementRecord, statementType } from './statement/statementRows';

/**
 * `payment` and `account` are enough for a plain row; the optional fields adapt it to the list it
 * stands in.
 */
interface Props {
  payment: StatementRecord;
  account: AccountReference;
  /** Set in a card's statement. */
  cardAccountNumber?: string;
  /**
   * Has no effect on the row itself; it is passed on to the details screen.
   */
  disableStartNewPayment?: boolean;
  /**
   * Leaves the row without a press handler. A booking without an id gets none either, as the
   * details are opened by that id.
   */
  disableDetailsView?: boolean;
  useDescriptionAsLabel?: boolean;
  /** The booking belongs to the loyalty card. */
  isOv?: boolean;
  /** Amounts are currently hidden. */
  temporaryBlurredBalance?: boolean;
  automationId?: string;
}

export const AccountStatementRow = ({
  payment,
  account,
  cardAccountNumber,
  disableStartNewPayment,
  disableDetailsView = false,
  useDescriptionAsLabel = false,
  isOv,
  temporaryBlurredBalance = false,
  automationId,
}: Props) => {
  const navigation = useNavigation();
  const blurredBalance = useConfiguration('blurredBalance');
  const { t } = useTranslation();
  // Takes both the list's current state and the `blurredBalance` setting. Only the amount is
  // replaced: the title and the date line stay readable.
  const isHidden = temporaryBlurredBalance && blurredBalance;

  const openDetails = () => {
    // In a card's statement the card account and the system currency win, even over the booking's
    // own currency. Elsewhere a booking in USD opens with USD, and one with an empty currency
    // falls back to the account's, which is why this is `||` and not `??`. Missing card numbers
    // and reference kinds become an empty string and 0.
    const common = {
      transactionId: payment.id,
      accountNumber: cardAccountNumber || account.accountNumber,
      currency: cardAccountNumber ? systemCurrency : payment.amount.currency || account.currency,
      disableStartNewPayment,
      cardNumber: payment.cardNumber ?? '',
      intRefKind: payment.intRefKind ?? 0,
    };
    // A reservation takes the row's own data along as parameters, with absent texts as empty
    // strings. For other bookings the value is falsy, and spreading that below adds nothing, so
    // the details screen gets the common fields alone.
    const reservation = payment.isReservation && {
      isReservation: true,
      amount: payment.amount.value,
      beneficiaryName: payment.beneficiaryName ?? '',
      valueDate: payment.valueDate ?? '',
      description: payment.description ?? '',
      operationClass: payment.operationClass ?? '',
      beneficiaryAccountNumber: payment.beneficiaryAccount?.accountNumber ?? '',
      terminalLocation: payment.terminalLocation ?? '',
    };
    // The reservation is spread last, but shares no field name with `common`, so it only adds to
    // it.
    navigation.navigate('AccountStatementDetails', { ...common, ...reservation });
  };

  return (
    <MoneyRow
      icon={
        <>
          <AvatarWithIcon type={statementType(payment)} payment={payment} isOv={isOv} />
          <DirectionMark direction={getDirection(payment)} />
        </>
      }
      amount={
        isHidden ? (
          <HiddenAmount width={75} height={50} />
        ) : (
          <RowAmount
            text={getAmountText(payment)}
            currency={payment.amount.currency}
            tone={payment.isReservation ? 'secondary' : 'primary'}
          />
        )
      }
      onPress={disableDetailsView || !payment.id ? undefined : openDetails}
      pressedOpacity={isHidden ? 0.9 : undefined}
      automationId={automationId}
    >
      <Text variant="P14" {...testID(AutomationIds.recurringPayment.name)}>
        {getRowTitle(payment, useDescriptionAsLabel, t)}
      </Text>
      <Text
        variant="L12Tight"
        tone={payment.returnTransaction ? 'error' : 'secondary'}
        {...testID(AutomationIds.recurringPayment.paymentDate)}
      >
        {getDateLine(payment, t)}
      </Text>
    </MoneyRow>
  );
};
