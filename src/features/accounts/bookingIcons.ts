// The icons that stand for what a booking was.
import type { IconName } from '@/ui/icons/Icon';
import {
  APPLE_PAY_WALLET_INDICATOR,
  GARMIN_PAY_WALLET_INDICATOR,
  GOOGLE_PAY_WALLET_INDICATOR,
  type StatementRecord,
  StatementRowType,
  UNIVERSAL_PAY_WALLET_INDICATOR_ARRAY,
  ZORMELIN_TRANSACTION_TYPE,
} from './statement/statementRows';

type CardUse = Partial<Pick<StatementRecord, 'intRefKind' | 'walletIndicator'>>;

export const isDonation = ({ intRefKind }: CardUse) => intRefKind === ZORMELIN_TRANSACTION_TYPE;

/** With what a card was used: a phone's wallet, or itself. */
export const getWalletIcon = (payment: CardUse): IconName => {
  if (isDonation(payment)) return 'donation';
  const walletIndicator = payment.walletIndicator ?? '';
  switch (walletIndicator) {
    case APPLE_PAY_WALLET_INDICATOR:
      return 'applePay';
    case GOOGLE_PAY_WALLET_INDICATOR:
      return 'googlePay';
    case GARMIN_PAY_WALLET_INDICATOR:
      return 'garminPay';
    default:
      return UNIVERSAL_PAY_WALLET_INDICATOR_ARRAY.includes(walletIndicator) ? 'wallet' : 'card';
  }
};

/** None for a payment: there the other party's initials stand. */
export const getAvatarIcon = (type: StatementRowType): IconName | undefined => {
  switch (type) {
    case StatementRowType.Payment:
    case StatementRowType.CardPayment:
      return undefined;
    case StatementRowType.CashDepositInStore:
      return 'shop';
    case StatementRowType.CashWithdrawalFromRuvoStore:
      return 'shopCash';
    case StatementRowType.CashWithdrawalFromAtm:
      return 'cash';
    default:
      return 'bank';
  }
};
