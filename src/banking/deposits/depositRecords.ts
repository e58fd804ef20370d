// The codes and records of deposits, the digital saver included.
import { type Errors, isUnreadable } from '@/banking/unreadable';
import type { Amount } from '@/core/money/amount';
import { emptyAmount, systemCurrency } from '@/core/money/basics';
import type { AccountReference } from '@/core/store/profileRecords';
import { filterNullValues } from '@/core/values';
import type {
  CheckCustomerComplianceToOpenDepositQuery,
  DepositAgreementFieldsFragment,
  GetDepositListV3Query,
  GetDepositProfileQuery,
} from './deposits.generated';

type ValueOf<Table> = Table[keyof Table];

/** The bank writes a type as 4, "4" or "04": compare through `isDepositType`. */
export const DepositTypeCode = { TERM: 2, SAVINGS: 3, DIGITAL_SAVER: 4, CHILD: 98, OPERATING: 99 } as const;
export type DepositTypeCode = ValueOf<typeof DepositTypeCode>;

export const DEPOSIT_TYPE = '2';

export const DepositStateCode = {
  /** Built in the application, not yet at the bank. */
  DRAFT: 0,
  WAITING_FOR_SIGNATURE: 1,
  ACTIVE: 2,
  CANCELLED: 3,
  FINISHED: 4,
  TERMINATION_ORDERED: 5,
  IN_APPROVAL: 6,
  /** Signed, and waiting for its activation date. */
  PENDING: 7,
  CHILD_IN_APPROVAL: 51,
} as const;

export const AutomaticRenewal = { NONE: 'F', FIXED: 'T', INTEREST: 'I' } as const;
export type AutomaticRenewal = ValueOf<typeof AutomaticRenewal>;

export const InterestPaymentFrequency = { MONTHLY: 'K', IN_THE_END: 'L' } as const;
export type InterestPaymentFrequency = ValueOf<typeof InterestPaymentFrequency>;

export const CancellationType = {
  /** Nothing to pay out. */
  NONE: '0',
  FAST: '1',
  KH_SLOW: '2',
  /** A private person's term deposit, free after 14 days. */
  TH_SLOW_ERA: '6',
  /** A company's term deposit, free after 30 days. */
  TH_SLOW_JUR: '7',
  /** The digital saver, free during the next day. */
  SLOW: '9',
} as const;
export type CancellationType = ValueOf<typeof CancellationType>;

export const PAYMENT_TYPE = { FAST: 'FAST', SLOW: 'SLOW' } as const;
export type PAYMENT_TYPE = ValueOf<typeof PAYMENT_TYPE>;

export const PAYOUT_TYPE = { WITHDRAW: 'WITHDRAW', TERMINATION: 'TERMINATION' } as const;
export type PAYOUT_TYPE = ValueOf<typeof PAYOUT_TYPE>;

export const Direction = { IN: 'IN', OUT: 'OUT' } as const;
export type Direction = ValueOf<typeof Direction>;

export const DigitalSaverCollectionType = { NONE: 0, ROUNDED: 1, FIXED: 2 } as const;
export type DigitalSaverCollectionType = ValueOf<typeof DigitalSaverCollectionType>;

export const DigitalSaverContextCode = {
  DEPOSIT_PAYMENT: 'DEPOSIT_PAYMENT',
  DEPOSIT_ACCOUNT_TRANSACTION: 'DEPOSIT_ACCOUNT_TRANSACTION',
  DEPOSIT_CARD_TRANSACTION: 'DEPOSIT_CARD_TRANSACTION',
  DEPOSIT_INTEREST: 'DEPOSIT_INTEREST',
  DEPOSIT_PERMANENT_AGREEMENT: 'DEPOSIT_PERMANENT_AGREEMENT',
  TAKEN_OUT: 'TAKEN_OUT',
} as const;
export type DigitalSaverContextCode = ValueOf<typeof DigitalSaverContextCode>;

type Listed = NonNullable<NonNullable<GetDepositListV3Query['getDepositListV3']>['deposits']>;
export type DepositListEntry = Listed[number];
/** `total` is empty where it couldn't be read. */
export type DepositList = { deposits: DepositListEntry[]; total: string };

export type DepositOpeningOption = NonNullable<
  CheckCustomerComplianceToOpenDepositQuery['checkCustomerComplianceToOpenDeposit']
>[number];

type ProfileResponse = NonNullable<GetDepositProfileQuery['getDepositProfile']>;
export type DepositLinkedCard = NonNullable<ProfileResponse['cards']>[number];
export type DepositLinkedAccount = NonNullable<ProfileResponse['accounts']>[number];

/** Null where a deposit has none. All else that the bank leaves out is empty. */
type Optional =
  | 'automaticProlongation'
  | 'cancellationDate'
  | 'digitalSaverFixedAmount'
  | 'digitalSaverRuleType'
  | 'endDate';
type Fields = Omit<DepositAgreementFieldsFragment, Optional | 'depositType'>;

export type DepositAgreement = { [Name in keyof Fields]: NonNullable<Fields[Name]> } & Pick<
  DepositAgreementFieldsFragment,
  Optional
> & {
    depositType: string | number;
    /** Only a term deposit that is being created has one. */
    campaignCode?: string;
  };

export type DepositProfile = {
  depositAgreement: DepositAgreement;
  cards: DepositLinkedCard[];
  accounts: DepositLinkedAccount[];
  /** The cards and accounts that feed a saver couldn't be read. */
  lacksLinks?: boolean;
};

export const isDepositType = ({ depositType }: { depositType: string | number }, code: DepositTypeCode) =>
  Number(depositType) === code;

type WithState = { depositState: number };

export const isInApproval = ({ depositState }: WithState) =>
  depositState === DepositStateCode.IN_APPROVAL || depositState === DepositStateCode.CHILD_IN_APPROVAL;

export const isBeingTerminated = (deposit: WithState) =>
  deposit.depositState === DepositStateCode.TERMINATION_ORDERED || isInApproval(deposit);

export const isClosed = ({ depositState }: WithState) =>
  depositState === DepositStateCode.CANCELLED || depositState === DepositStateCode.FINISHED;

export const isNotStarted = ({ depositState }: WithState) =>
  depositState === DepositStateCode.WAITING_FOR_SIGNATURE || depositState === DepositStateCode.PENDING;

/** Somebody has signed the company's agreement. It may take another signatory, or the bank may have refused it since. */
export const awaitsSignatory = (
  { depositState, signatureContainerId }: Pick<DepositAgreement, 'depositState' | 'signatureContainerId'>,
  isCompany: boolean,
) => isCompany && depositState === DepositStateCode.WAITING_FOR_SIGNATURE && Boolean(signatureContainerId);

/** Ending it, or changing its renewal, takes a signature. */
export const isConcluded = ({ depositState }: WithState) =>
  depositState === DepositStateCode.ACTIVE || depositState === DepositStateCode.PENDING;

export const hasEnded = (deposit: WithState) => isClosed(deposit) || isBeingTerminated(deposit);

export const withAgreement = (
  deposit: DepositProfile,
  changes: Partial<DepositAgreement>,
): DepositProfile => ({
  ...deposit,
  depositAgreement: { ...deposit.depositAgreement, ...changes },
});

const nothing: Amount = { value: '0', currency: systemCurrency };

/** An agreement that the bank doesn't have yet. */
export const baseDepositProfile = (fields: Partial<DepositAgreement>): DepositProfile => ({
  cards: [],
  accounts: [],
  depositAgreement: {
    depositId: '',
    agreementNumber: '',
    depositType: 0,
    depositState: DepositStateCode.DRAFT,
    depositAccountNumber: '',
    principalAccountNumber: '',
    depositAmount: { value: '', currency: systemCurrency },
    depositCurrency: systemCurrency,
    depositBalanceAmount: nothing,
    accruedInterestAmount: nothing,
    calculatedInterestAmount: nothing,
    depositName: '',
    interestRate: '',
    interestPaymentFrequencyType: InterestPaymentFrequency.IN_THE_END,
    lengthenPeriod: 0,
    activationDate: '',
    endDate: null,
    automaticProlongation: null,
    signatureContainerId: '',
    immutableHash: '',
    digitalSaverRuleType: null,
    digitalSaverStatus: 0,
    digitalSaverFixedAmount: null,
    cancellationDate: null,
    cancellationReasons: [],
    isLoanSecurity: false,
    payoutAllowed: false,
    ...fields,
  },
});

const links = ['cards', 'accounts'];
const figures = ['accruedInterestAmount', 'calculatedInterestAmount'];

/** All else is signed or sent back, or would pass for none: no end date, or no savings rule. */
const dispensable = [...links, ...figures, 'agreementNumber', 'cancellationDate', 'cancellationReasons'];

/** Undefined unless the bank could read what the deposit is about. */
export const getFormattedDepositProfile = (
  response: ProfileResponse | null,
  errors: Errors = [],
): DepositProfile | undefined => {
  const isReadable = errors.every(({ path }) => path?.some((step) => dispensable.includes(String(step))));
  if (!response?.depositAgreementV2 || !isReadable) return undefined;
  const hasFailed = (part: string) => isUnreadable(errors, part);
  const { depositAgreementV2: agreement, cards, accounts } = response;
  return {
    ...baseDepositProfile({
      ...filterNullValues(agreement),
      ...Object.fromEntries(figures.filter(hasFailed).map((figure) => [figure, emptyAmount])),
    }),
    cards: cards ?? [],
    accounts: accounts ?? [],
    lacksLinks: links.some(hasFailed),
  };
};

/** A new digital saver. */
export const initialDepositProfile = (account?: AccountReference | null, name = '') => {
  const currency = account?.currency ?? systemCurrency;
  return baseDepositProfile({
    depositType: DepositTypeCode.DIGITAL_SAVER,
    depositName: name,
    principalAccountNumber: account?.accountNumber ?? '',
    depositCurrency: currency,
    depositAmount: { value: '', currency },
    interestPaymentFrequencyType: '',
  });
};
