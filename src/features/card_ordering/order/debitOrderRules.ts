// A debit card order: its requests and its result texts.
import { toPostalAddress } from '@/banking/address/addressRules';
import { type CardHolder, emptyHolder } from '@/banking/cards/cardHolder';
import { CardType, DebitOrderReasons } from '@/banking/cards/cardVocabulary';
import { isPositiveAmount } from '@/core/money/amount';
import type { BankAccount, ProfileAddress } from '@/core/store/profileRecords';
import { accountHolder, canChooseReceiver, type Orderer } from '@/features/card_ordering/orderer';
import type { CheckAddDebitCardQuery } from './order.generated';

export type OrderCheck = NonNullable<CheckAddDebitCardQuery['checkAddDebitCard']>;
export type OrderReason = NonNullable<OrderCheck['reasons']>[number];

/** Whom the card is for, and which account it draws on. */
export interface CardData {
  /**
   * Decides in `holderOf` between `other` and the signed-in person. While it is false, `other`
   * keeps its content but has no effect on the order.
   */
  isForOther: boolean;
  /** The account's holder where somebody else acts for them, else as typed. */
  other: CardHolder;
  /**
   * Undefined when the orderer has no account in euros.
   */
  account: BankAccount | undefined;
}

/**
 * A represented customer starts as the receiver if old enough. For a child of five `isForOther` is
 * false, though `other` already has the child's data. The account is the one currently shown; if
 * that isn't among the euro accounts, the first of them is taken.
 */
export const initialCardData = (orderer: Orderer, currentAccountNumber?: string): CardData => {
  const { kind, eurAccounts } = orderer;
  const isRepresented = kind === 'represented';
  return {
    isForOther: isRepresented && canChooseReceiver(orderer),
    other: isRepresented ? accountHolder(orderer) : emptyHolder,
    account:
      eurAccounts.find(({ accountNumber }) => accountNumber === currentAccountNumber) ?? eurAccounts[0],
  };
};

/**
 * Takes the data before the orderer, so the signed-in person is read afresh and never copied into
 * `CardData`.
 */
export const holderOf = ({ isForOther, other }: CardData, { user }: Orderer) => (isForOther ? other : user);

export interface DebitOrder {
  form: CardType;
  /** Absent when the customer has no account in euros; the bank's check then decides. */
  account: BankAccount | undefined;
  holder: CardHolder;
  address: ProfileAddress;
}

/**
 * The check and the order itself both build on this, so the bank gets the same fields in both.
 * Names are trimmed here, which leaves the typed text untouched. A missing account goes out as two
 * empty strings.
 */
export const createCheckAddDebitCard = ({ form, account, holder, address }: DebitOrder) => ({
  accountNumber: account?.accountNumber ?? '',
  currency: account?.currency ?? '',
  cardHolder: {
    firstName: holder.firstName.trim(),
    lastName: holder.lastName.trim(),
    personalId: holder.identityCode,
    personalIdCountryCode: 'EE',
  },
  postalAddress: toPostalAddress(address),
  isVirtual: form === CardType.VIRTUAL,
});

/** The office that stands for delivery by post. */
const POST_OFFICE_ID = 999;

/**
 * Sends back the status that the bank gave in the check. Of the reason, just the code is sent, or
 * null when there is none.
 */
export const createAddDebitCard = (
  order: DebitOrder,
  { status }: OrderCheck,
  reason: OrderReason | undefined,
) => ({
  ...createCheckAddDebitCard(order),
  status,
  officeId: POST_OFFICE_ID,
  reason: reason?.code ? { code: reason.code } : null,
});

/** A single reason is taken without asking. */
export const reasonOf = ({ reasons }: OrderCheck, chosenCode: string | undefined) =>
  reasons?.length === 1 ? reasons[0] : reasons?.find(({ code }) => code === chosenCode);

/**
 * A missing value is treated as an empty text, which isn't a positive amount. So "0.50" gives the
 * charges, while "0.00" and "" give undefined and no fee is shown.
 */
export const feeOf = (reason: OrderReason | undefined) =>
  reason?.charges && isPositiveAmount(reason.charges.value ?? '') ? reason.charges : undefined;

/**
 * A message has one title for every kind of orderer, so it is tested first. `as const` keeps the
 * key a literal type instead of widening it to a string.
 */
export const getDoneTitle = (status: OrderCheck['status'], { kind }: Orderer) => {
  if (status === 'MESSAGE') return 'cardsView.ordering.debitSuccessTitle.message';
  return `cardsView.ordering.debitSuccessTitle.${kind === 'represented' ? 'otherAuthorisedProfile' : 'other'}` as const;
};

/**
 * The order of the tests matters, as a message must win over any reason. The first two reasons
 * count with every other status, the third just with `REPLACEMENT`.
 */
const doneDetails = (status: OrderCheck['status'], reasonCode: string | undefined) => {
  if (status === 'MESSAGE') return 'message';
  if (reasonCode === DebitOrderReasons.STOLEN) return 'stolen';
  if (reasonCode === DebitOrderReasons.SUSPICIOUS_TRANSACTION) return 'suspiciousTransaction';
  return reasonCode === DebitOrderReasons.OTHER && status === 'REPLACEMENT' ? 'other' : 'default';
};

export const getDoneDetails = (status: OrderCheck['status'], reasonCode?: string) =>
  `cardsView.ordering.debitSuccessDetails.${doneDetails(status, reasonCode)}` as const;
