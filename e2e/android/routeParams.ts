// The routes themselves are read from the navigators. One that isn't listed here is opened without parameters.
import { depositsOf } from '@bank/features/deposits/deposits';
import { ordersAt } from '@bank/features/payments/orders';
import { saverOf } from '@bank/features/saver/savers';
import { addSaver } from '@bank/features/saver/seed';
import { eBillAgreementsOf } from '@bank/features/standing/eBills';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import type { Routes } from '@/banking/navigation/routes';
import type { Android } from './simulator';

export const KADRI = '48704152716';

const loyaltyCard = { cardNumber: '9080003000007703' };

export const routeParams = ({ bank }: Android): Partial<Routes> => {
  const [account] = bank.world.cast.kadri.customer.accounts;
  const booking = account?.bookings.at(-1);
  if (!account || !booking) throw new Error('Kadri has no bookings');
  const cardNumber = '9042001000004417';
  const { customer } = bank.world.cast.kadri;
  const saver = saverOf(customer) ?? addSaver(bank.world, customer, { principalAccount: account });
  const [[deposit], [awaiting], [standingOrder], [eBill]] = [
    depositsOf(customer),
    ordersAt(customer, 'awaiting'),
    standingOrdersOf(customer),
    eBillAgreementsOf(customer),
  ];
  if (!deposit || !awaiting || !standingOrder || !eBill) throw new Error('Kadri lacks an agreement');
  return {
    DigitalSaverOverview: { agreementId: saver.id },
    DigitalSaverTransactionsDetails: { id: saver.id },
    DigitalSaverSettingsView: { id: saver.id },
    DigitalSaverCollectionSettingsView: { id: saver.id },
    DigitalSaverPaymentForm: { id: saver.id, type: 'IN' },
    DepositDetailsView: { agreementId: deposit.id },
    DepositTransactions: { id: deposit.id },
    LimitsAndRightsEdit: { personalCode: KADRI },
    CardSettings: { cardNumber, isMyOwnCard: true },
    CardLimits: { cardNumber },
    CardLimitsReadonly: { cardNumber },
    DigitalizedServices: { cardNumber },
    RecurringPaymentAgreementDetails: { agreementId: standingOrder.id },
    EBillPaymentDetails: { id: awaiting.id },
    AutomatedPaymentDetails: { id: awaiting.id },
    EBillContract: { agreementNumber: eBill.number },
    EBillAgreementDetails: { agreementNumber: eBill.number },
    CreditCardCreditSettings: { cardNumber: '9043002000001954' },
    OvCardChangePin: loyaltyCard,
    OVCardCreditSettings: loyaltyCard,
    OVCardCreditRepaymentDateSelector: loyaltyCard,
    Statement: { isAccountStatement: true },
    AccountStatementDetails: {
      transactionId: booking.id,
      accountNumber: account.iban,
      currency: account.currency,
    },
  };
};
