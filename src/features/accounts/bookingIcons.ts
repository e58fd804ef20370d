/*
 * Chooses the icons that stand for a booking. Card payments are told apart by their kind and
 * wallet indicator, other bookings by their statement row type. The functions are pure lookups,
 * and both end in a default, so a value that is not listed still gets an icon.
 */
import BanknoteIcon from 'lucide/dist/esm/icons/banknote.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import HandHeartIcon from 'lucide/dist/esm/icons/hand-heart.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import StoreIcon from 'lucide/dist/esm/icons/store.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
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

/**
 * Both fields are optional, so a caller can pass a record that lacks either one.
 */
type CardUse = Partial<Pick<StatementRecord, 'intRefKind' | 'walletIndicator'>>;

export const isDonation = ({ intRefKind }: CardUse) => intRefKind === ZORMELIN_TRANSACTION_TYPE;

/** The icon of the wallet that a card was used through, or of the card itself. */
export const getWalletIcon = (payment: CardUse): IconSource => {
  // This comes before the wallet lookup: a donation made through a phone wallet gets the heart and
  // not the wallet's mark.
  if (isDonation(payment)) return HandHeartIcon;
  // Turns a missing indicator into a string, which includes below requires.
  const walletIndicator = payment.walletIndicator ?? '';
  switch (walletIndicator) {
    case APPLE_PAY_WALLET_INDICATOR:
      return ApplePayMark;
    case GOOGLE_PAY_WALLET_INDICATOR:
      return GooglePayMark;
    case GARMIN_PAY_WALLET_INDICATOR:
      return GarminPayMark;
    default:
      // Indicators without a mark of their own share the plain wallet icon if they are in the
      // list; others, and payments without an indicator, count as ordinary card use.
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
