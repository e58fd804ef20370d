// The standing orders that pay into a deposit, or an invitation to set one up.
import { useNavigation } from '@react-navigation/native';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import { StyleSheet } from 'react-native';
import { getDepositTypeForMatomo } from '@/banking/deposits/depositDisplay';
import {
  type DepositProfile,
  DepositTypeCode,
  isDepositType,
  isNotStarted,
} from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import {
  getFrequencyText,
  type RegularPaymentAgreement,
  useRegularPaymentAgreements,
} from '@/banking/standing/regularPayments';
import { compareDays } from '@/core/dates';
import { UserPermission } from '@/core/enumerations';
import { formatMoney, moneyValues } from '@/core/money/amount';
import { toOneLine } from '@/core/oneLine';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useProfileSelector } from '@/core/store/selectors';
import { getAmountType } from '@/features/standing/orders/standingOrderForm';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { BannerNotification } from '@/ui/feedback/BannerNotification';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Sizing } from '@/ui/theme/sizing';

/** Newest first. */
const ordersInto = (accountNumber: string, orders: RegularPaymentAgreement[]) =>
  orders
    .filter(({ beneficiaryAccount }) => beneficiaryAccount.accountNumber === accountNumber)
    .sort((a, b) => compareDays(a.startDate, b.startDate))
    .reverse();

/** In the words of the list of standing orders. */
const getAmountText = (order: RegularPaymentAgreement, t: Translate) => {
  // All three texts are built, though the order's amount type then picks just one, so each must be
  // able to cope with any order.
  const texts = {
    fixedAmount: formatMoney(order.amount),
    allBalance: t('recurringPaymentAgreementDetails.allBalanceShort'),
    sumOverBalance: t('recurringPaymentAgreementDetails.overAmount', moneyValues(order.amount)),
  };
  return toOneLine(texts[getAmountType(order)]);
};

/** Renders its rows side by side with its siblings: the parent spaces them. */
export const RecurringPaymentOption = ({ deposit: { depositAgreement } }: { deposit: DepositProfile }) => {
  // The hooks run before the check for a deposit that hasn't started, since React doesn't allow
  // them after a conditional return.
  const navigation = useNavigation();
  const query = useRegularPaymentAgreements();
  const { customerName, rights } = useProfileSelector();
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();

  // Nothing is shown until the deposit has started, neither orders nor invitation.
  if (isNotStarted(depositAgreement)) return null;
  const { depositType, depositAccountNumber, depositCurrency } = depositAgreement;

  // Child deposits are reported under 'Deposits' and the others under 'Savings'. Opening an order
  // and creating one send the same event, so the analytics can't tell them apart.
  const track = () =>
    registerMatomoEvent(
      isDepositType(depositAgreement, DepositTypeCode.CHILD) ? 'Deposits' : 'Savings',
      `${getDepositTypeForMatomo(depositType)} standing order button clicked`,
    );

  const openOrder = (agreementId: string) => {
    track();
    navigation.navigate('RecurringPaymentAgreementDetails', { agreementId, navigateBack: true });
  };

  // Opens the same screen as an existing order does, but with `newAgreement` in place of an id.
  // The customer is the beneficiary, and the deposit's own account and currency are filled in, so
  // the new order pays into this deposit.
  const createOrder = () => {
    track();
    navigation.navigate('RecurringPaymentAgreementDetails', {
      newAgreement: true,
      beneficiaryName: customerName,
      beneficiaryAccount: { accountNumber: depositAccountNumber, currency: depositCurrency },
      description: t('digitalSaver.payment.moneyInDescription'),
      navigateBack: true,
    });
  };

  // Gets only the orders that pay into this deposit. One or more become rows; none leads to the
  // invitation, provided that it is of use to the customer.
  const renderOrders = (orders: RegularPaymentAgreement[]) => {
    if (orders.length > 0) {
      // An array without a wrapper, so the parent's spacing applies to each row. A customer who
      // can't change deposits still sees the orders, but the rows can't be pressed.
      return orders.map((order) => (
        <ValueRow
          key={order.agreementId}
          icon={RepeatIcon}
          label={t('digitalSaver.register.recurringPaymentTitle')}
          value={`${getAmountText(order, t)} / ${getFrequencyText(t, order.paymentFrequency)}`}
          onPress={canChange ? () => openOrder(order.agreementId) : undefined}
        />
      ));
    }
    // After an error or a partial response an empty list doesn't prove that there is no order, and
    // the invitation could lead to a second one. It also takes both the ability to change deposits
    // and the full right to regular payments, as the button would otherwise open a form that the
    // customer may not use.
    if (query.error || query.isPartial || !canChange || rights.regularPayment !== UserPermission.FULL)
      return null;
    return (
      <BannerNotification
        title={t('digitalSaver.register.recurringPaymentTitle')}
        details={t('digitalSaver.register.recurringPaymentDetails')}
        buttonText={t('digitalSaver.register.recurringPaymentButtonText')}
        buttonAction={createOrder}
      />
    );
  };

  return (
    <QueryView
      query={query}
      skeleton={
        <Paper style={styles.skeleton}>
          <BulletListLoader />
        </Paper>
      }
    >
      {(orders) => renderOrders(ordersInto(depositAccountNumber, orders))}
    </QueryView>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.mediumBase } });
