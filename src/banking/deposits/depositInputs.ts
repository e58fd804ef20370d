// Maps deposit records to the inputs of the bank's mutations.
import { minTwoDigits, nowInModelFormat } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import { isDecimal, roundAmount } from '@/core/money/decimal';
import type { AccountReference } from '@/core/store/profileRecords';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { deepEqual, type EveryField } from '@/core/values';
import {
  type CancellationType,
  type DepositOpeningOption,
  type DepositProfile,
  DepositTypeCode,
  InterestPaymentFrequency,
} from './depositRecords';
import type { InputInitiateDeposit, InputModifyDeposit, InputTerminateDeposit } from './deposits.generated';

/**
 * Stands in when the agreement has no period, and also when the period is 0.
 */
const DEFAULT_PERIOD = 12;

/**
 * Without an account, the agreement's own account number and the system's currency are used.
 * `isDraftOf` relies on this to turn a record that was read from the bank back into an input, with
 * the same defaults as the input that was sent.
 */
export const toInputInitiateDeposit = (
  account: AccountReference | null | undefined,
  { depositAgreement: agreement }: DepositProfile,
): EveryField<InputInitiateDeposit> => {
  const currency = account?.currency ?? systemCurrency;
  // A missing frequency counts as MONTHLY, which is sent as 1; any other is sent as 2.
  const frequency = agreement.interestPaymentFrequencyType || InterestPaymentFrequency.MONTHLY;
  const fixedAmount = agreement.digitalSaverFixedAmount?.value;
  return {
    depositType: agreement.depositType || '04',
    depositAmount: { value: agreement.depositAmount.value, currency },
    depositCurrency: agreement.depositCurrency,
    principalAccount: account?.accountNumber ?? agreement.principalAccountNumber,
    depositName: agreement.depositName,
    interestPaymentFrequencyType: frequency === InterestPaymentFrequency.MONTHLY ? 1 : 2,
    lengthenPeriod: agreement.lengthenPeriod || DEFAULT_PERIOD,
    digitalSaverRuleType: agreement.digitalSaverRuleType,
    digitalSaverFixedAmount: fixedAmount ? { value: fixedAmount, currency } : null,
    digitalSaverCards: [],
    digitalSaverAccounts: [],
    activationDate: agreement.activationDate || nowInModelFormat(),
    automaticProlongation: agreement.automaticProlongation || undefined,
    campaignCode: agreement.campaignCode,
  };
};

/**
 * Makes amounts comparable: '1000' and '1000.00' give the same value. A missing or unreadable
 * amount counts as 0, so null and zero are equal as well.
 */
const toValue = (amount: InputInitiateDeposit['depositAmount']) =>
  roundAmount(isDecimal(amount?.value) ? amount.value : 0);

/**
 * Lists what makes two agreements the same, in forms that don't depend on how they are written:
 * type '04' equals 4, and no rule equals rule 0. For kinds other than TERM the last item is
 * `false` on both sides, so their dates and periods don't matter. A field that isn't listed, such
 * as the campaign code, can differ without making `isDraftOf` fail.
 */
const termsOf = (deposit: InputInitiateDeposit) => [
  Number(deposit.depositType),
  deposit.principalAccount,
  deposit.depositName,
  toValue(deposit.depositAmount),
  deposit.digitalSaverRuleType || 0,
  toValue(deposit.digitalSaverFixedAmount),
  // The others begin when they are signed, and go on until they are ended.
  Number(deposit.depositType) === DepositTypeCode.TERM && [
    deposit.activationDate,
    deposit.lengthenPeriod,
    deposit.interestPaymentFrequencyType,
    deposit.automaticProlongation,
  ],
];

/** Whether an agreement that isn't in force yet has the terms that were sent. */
export const isDraftOf = (sent: InputInitiateDeposit, draft: DepositProfile) =>
  deepEqual(termsOf(sent), termsOf(toInputInitiateDeposit(undefined, draft)));

/**
 * Builds the input from the bank's offer, as there is no agreement to take it from yet. The first
 * frequency and the first period that the offer lists are used; if it lists none, they stay
 * undefined. No amount is sent.
 */
export const toInputInitiateChildDeposit = (
  depositName: string,
  account: AccountReference,
  { depositType, depositParameters }: DepositOpeningOption,
): EveryField<InputInitiateDeposit> => ({
  depositType,
  depositAmount: null,
  depositCurrency: systemCurrency,
  principalAccount: account.accountNumber,
  depositName,
  interestPaymentFrequencyType: depositParameters?.interestPaymentFrequency?.[0],
  lengthenPeriod: depositParameters?.lengthenPeriod?.[0],
  digitalSaverRuleType: null,
  digitalSaverFixedAmount: null,
  digitalSaverCards: [],
  digitalSaverAccounts: [],
  activationDate: nowInModelFormat(),
  automaticProlongation: null,
  campaignCode: null,
});

/** Also the document that is signed for a new or changed agreement. */
export const toInputModifyDeposit = ({
  depositAgreement: agreement,
  cards,
  accounts,
}: DepositProfile): EveryField<InputModifyDeposit> => {
  // Without a rule nothing feeds the saver, so both lists are sent empty, even if the record still
  // holds cards or accounts.
  const hasRule = Boolean(agreement.digitalSaverRuleType);
  // The same record has to be given for signing and for sending, since a difference between the
  // two would leave the signature on other content. The type is padded to two digits, so 4 becomes
  // '04', and a missing rule or status is sent as 0.
  return {
    depositId: agreement.depositId,
    depositType: minTwoDigits(Number(agreement.depositType)),
    depositName: removeSpecialCharacters(agreement.depositName),
    depositAmount: agreement.depositAmount,
    digitalSaverRuleType: agreement.digitalSaverRuleType ?? 0,
    digitalSaverFixedAmount: agreement.digitalSaverFixedAmount,
    digitalSaverStatus: agreement.digitalSaverStatus ?? 0,
    immutableHash: agreement.immutableHash,
    signatureContainerId: agreement.signatureContainerId,
    digitalSaverCards: (hasRule ? cards : []).map(
      ({ cardNumber, valid, immutableHash, cardHolderName, accountNumber }) => ({
        cardNumber,
        valid,
        immutableHash,
        cardHolderName,
        accountNumber,
      }),
    ),
    digitalSaverAccounts: (hasRule ? accounts : []).map(({ accountNumber, valid, immutableHash }) => ({
      accountNumber,
      valid,
      immutableHash,
    })),
    activationDate: nowInModelFormat(),
    automaticProlongation: agreement.automaticProlongation,
  };
};

/**
 * The amounts are taken out and put back as rounded values, so '50' and '50.00' don't count as a
 * change. The hash and the signature container stay in the comparison. `hasSameSettings` therefore
 * suits two forms of one record, as when `changeDeposit` compares a fresh record with its own
 * edit.
 */
const settingsOf = (deposit: DepositProfile) => {
  const { depositAmount, digitalSaverFixedAmount, ...settings } = toInputModifyDeposit(deposit);
  return { ...settings, goal: toValue(depositAmount), fixedAmount: toValue(digitalSaverFixedAmount) };
};

/** Whether the bank would be sent the same for both, however it writes amounts. */
export const hasSameSettings = (one: DepositProfile, other: DepositProfile) =>
  deepEqual(settingsOf(one), settingsOf(other));

export interface Termination {
  /**
   * `endDeposit` also uses it to recognise an end whose answer was lost: a termination ordered for
   * later doesn't prove a FAST one.
   */
  type: CancellationType;
  /** Why a company ends it. */
  reasonCode?: string;
  /**
   * With it, `endDeposit` waits for the user's earlier changes and uses the latest record; without
   * it, the shown record is ended at once.
   */
  signatureContainerId?: string;
}

/**
 * The agreement's own container is used when the termination names none. The hash comes from the
 * record that is passed in, so after an earlier change this has to be the latest one.
 */
export const toInputTerminateDeposit = (
  { depositAgreement: agreement }: DepositProfile,
  { type, reasonCode, signatureContainerId = agreement.signatureContainerId }: Termination,
): EveryField<InputTerminateDeposit> => ({
  depositId: agreement.depositId,
  cancellationType: type,
  signatureContainerId,
  immutableHash: agreement.immutableHash,
  cancellationReasonType: reasonCode,
});
