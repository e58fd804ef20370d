// Maps deposit records to the inputs of the bank's mutations.
import { minTwoDigits, nowInModelFormat } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import type { AccountReference } from '@/core/store/paymentOrder';
import { removeSpecialCharacters } from '@/core/validation/validation';
import {
  type CancellationType,
  type DepositOpeningOption,
  type DepositProfile,
  InterestPaymentFrequency,
} from './depositRecords';
import type { InputInitiateDeposit, InputModifyDeposit, InputTerminateDeposit } from './deposits.generated';

const DEFAULT_PERIOD = 12;

export const toInputInitiateDeposit = (
  account: AccountReference | null | undefined,
  { depositAgreement: agreement }: DepositProfile,
): InputInitiateDeposit => {
  const currency = account?.currency ?? systemCurrency;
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

export const toInputInitiateChildDeposit = (
  depositName: string,
  account: AccountReference,
  { depositType, depositParameters }: DepositOpeningOption,
): InputInitiateDeposit => ({
  depositType,
  depositAmount: null,
  depositCurrency: systemCurrency,
  principalAccount: account.accountNumber,
  depositName,
  interestPaymentFrequencyType: depositParameters.interestPaymentFrequency[0],
  lengthenPeriod: depositParameters.lengthenPeriod[0],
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
}: DepositProfile): InputModifyDeposit => {
  const hasRule = Boolean(agreement.digitalSaverRuleType);
  return {
    depositId: agreement.depositId,
    depositType: minTwoDigits(agreement.depositType),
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

export const toInputTerminateDeposit = (
  { depositAgreement: { depositId, signatureContainerId, immutableHash } }: DepositProfile,
  cancellationType: CancellationType,
  cancellationReasonType?: string,
): InputTerminateDeposit => ({
  depositId,
  cancellationType,
  signatureContainerId,
  immutableHash,
  cancellationReasonType,
});
