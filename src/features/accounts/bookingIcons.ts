import BanknoteIcon from 'lucide-react-native/icons/banknote';
import CreditCardIcon from 'lucide-react-native/icons/credit-card';
import HandCoinsIcon from 'lucide-react-native/icons/hand-coins';
import HandHeartIcon from 'lucide-react-native/icons/hand-heart';
import LandmarkIcon from 'lucide-react-native/icons/landmark';
import StoreIcon from 'lucide-react-native/icons/store';
import WalletIcon from 'lucide-react-native/icons/wallet';
import type { IconSource } from '@/ui/icons/Icon';
import { ApplePayMark, GarminPayMark, GooglePayMark } from '@/ui/icons/walletMarks';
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

/** The icon of the wallet that a card was used through, or of the card itself. */
export const getWalletIcon = (payment: CardUse): IconSource => {
  if (isDonation(payment)) return HandHeartIcon;
  const walletIndicator = payment.walletIndicator ?? '';
  switch (walletIndicator) {
    case APPLE_PAY_WALLET_INDICATOR:
      return ApplePayMark;
    case GOOGLE_PAY_WALLET_INDICATOR:
      return GooglePayMark;
    case GARMIN_PAY_WALLET_INDICATOR:
      return GarminPayMark;
    default:
      return UNIVERSAL_PAY_WALLET_INDICATOR_ARRAY.includes(walletIndicator) ? WalletIcon : CreditCardIcon;
  }
};

/** None for a payment, which shows the other party's initials. */
export const getAvatarIcon = (type: StatementRowType): IconSource | undefined => {
  switch (type) {
    case StatementRowType.Payment:
    case StatementRowType.CardPayment:
      return undefined;
    case StatementRowType.CashDepositInStore:
      return StoreIcon;
    case StatementRowType.CashWithdrawalFromRuvoStore:
      return HandCoinsIcon;
    case StatementRowType.CashWithdrawalFromAtm:
      return BanknoteIcon;
    default:
      return LandmarkIcon;
  }
};
