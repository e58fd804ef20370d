// E-bill agreements: a seller's bills come to the bank, and are paid by hand or automatically.

import type { AccountReference } from '@/banking/accounts/accountSelection';
import { toAccount, toAmount } from '@/banking/standing/sentValues';
import type { Readable } from '@/banking/unreadable';
import { type CalendarDay, compareDays, nowInModelFormat, toCalendarDay } from '@/core/dates';
import { type Amount, formatMoney, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { deepEqual, filterNullValues, includesText } from '@/core/values';
import type { PlainTextKey, Translate } from '@/i18n/keys';
import type {
  GetEBillAgreementsQuery,
  GetSellerContractListQuery,
  InitiateEBillAgreement,
} from './eBills.generated';

export const EBillState = {
  /** Initiated but never confirmed. */
  EBILLAGREEMENT_ENTERED: 'EBILLAGREEMENT_ENTERED',
  EBILLAGREEMENT_ACTIVE: 'EBILLAGREEMENT_ACTIVE',
} as const;

/** The bank lists agreements in these states, too. */
const endedStates = ['EBILLAGREEMENT_CANCELED', 'EBILLAGREEMENT_EXPIRED', 'EBILLAGREEMENT_REVOKED'];

export const EbillPaymentDayType = {
  EBA_PAYMENTDAY_RECEIPT: 'EBA_PAYMENTDAY_RECEIPT',
  EBA_PAYMENTDAY_SELECTED: 'EBA_PAYMENTDAY_SELECTED',
  EBA_PAYMENTDAY_DUEDATE: 'EBA_PAYMENTDAY_DUEDATE',
  EBA_PAYMENTDAY_MANUAL: 'EBA_PAYMENTDAY_MANUAL',
} as const;

const { EBA_PAYMENTDAY_RECEIPT, EBA_PAYMENTDAY_SELECTED, EBA_PAYMENTDAY_DUEDATE, EBA_PAYMENTDAY_MANUAL } =
  EbillPaymentDayType;

export type SellerContract = NonNullable<GetSellerContractListQuery['getSellerContractList']>[number];

/** Fields that the bank omits are empty strings, or 0. */
export type EBillAgreement = Readable & {
  /** The bank's version stamp, sent back with changes. */
  immutableHash: string;
  /** Empty in a new agreement, and for e-bills that are only ordered. */
  agreementId: string;
  agreementNumber: string;
  agreementName: string;
  remitterCustomerNumber: string;
  remitterName: string;
  remitterAccount: AccountReference;
  scId: number;
  /** The payer's identifier at the seller. */
  serviceId: string;
  agreementLimit: Amount;
  paymentDayType: string;
  paymentDay: number;
  startDate: CalendarDay;
  endDate: CalendarDay;
  stopStartDate: string;
  stopEndDate: string;
  state: string;
  signatureContainerId: string;
  sellerName: string;
  operatorId: string;
  sellerRegCode: string;
  sellerContractId: string;
  /** The days of the month that the seller allows as a selected payment day. */
  firstDay: number;
  lastDay: number;
  contractComment: string;
  agreementAllowedFrom: string;
  /** The seller's name for `serviceId`, and the bounds of its length. */
  sellerContract: { serviceIdTranslation: string; minLength: number; maxLength: number };
};

const emptyAgreement: EBillAgreement = {
  immutableHash: '',
  agreementId: '',
  agreementNumber: '',
  agreementName: '',
  remitterCustomerNumber: '',
  remitterName: '',
  remitterAccount: { accountNumber: '', currency: systemCurrency },
  scId: 0,
  serviceId: '',
  agreementLimit: { value: '', currency: systemCurrency },
  paymentDayType: EBA_PAYMENTDAY_MANUAL,
  paymentDay: 0,
  startDate: '',
  endDate: '',
  stopStartDate: '',
  stopEndDate: '',
  state: EBillState.EBILLAGREEMENT_ENTERED,
  signatureContainerId: '',
  sellerName: '',
  operatorId: '',
  sellerRegCode: '',
  sellerContractId: '',
  firstDay: 0,
  lastDay: 0,
  contractComment: '',
  agreementAllowedFrom: '',
  sellerContract: { serviceIdTranslation: '', minLength: 0, maxLength: 0 },
};

type EBill = Pick<EBillAgreement, 'scId' | 'serviceId'>;

/** Tells an agreement from others. Its id comes and goes with automatic payment, and it may have no number. */
export type EBillReference = EBill & Pick<EBillAgreement, 'agreementId' | 'agreementNumber'>;

export const referenceTo = ({ agreementId, agreementNumber, scId, serviceId }: EBillReference) => ({
  agreementId,
  agreementNumber,
  scId,
  serviceId,
});

/** The agreement in force for the same number at the same seller: the bank accepts no second one. */
export const findInForce = (agreements: readonly EBillAgreement[], { scId, serviceId }: EBill) =>
  agreements.find(
    (other) =>
      other.state === EBillState.EBILLAGREEMENT_ACTIVE &&
      other.scId === scId &&
      other.serviceId === serviceId,
  );

export const findAgreement = (agreements: readonly EBillAgreement[], reference: EBillReference) =>
  agreements.find((agreement) => deepEqual(referenceTo(agreement), referenceTo(reference))) ??
  findInForce(agreements, reference);

type ListedAgreement = NonNullable<GetEBillAgreementsQuery['getEBillAgreements']>[number];

export const hasEnded = ({ state }: Pick<EBillAgreement, 'state'>) => endedStates.includes(state);

const getInitialEBillAgreement = (fields: Partial<ListedAgreement>): EBillAgreement => ({
  ...emptyAgreement,
  ...filterNullValues(fields),
  agreementLimit: toAmount(fields.agreementLimit, emptyAgreement.agreementLimit),
  remitterAccount: toAccount(fields.remitterAccount, emptyAgreement.remitterAccount),
  remitterCustomerNumber: '',
  startDate: toCalendarDay(fields.startDate) ?? '',
  endDate: toCalendarDay(fields.endDate) ?? '',
  sellerContract: { ...emptyAgreement.sellerContract, ...filterNullValues(fields.sellerContract ?? {}) },
});

/** The agreements to list, newest first. */
export const selectAgreements = ({ getEBillAgreements }: Partial<GetEBillAgreementsQuery>) =>
  getEBillAgreements
    ?.filter(({ state }) => state !== EBillState.EBILLAGREEMENT_ENTERED)
    .map(getInitialEBillAgreement)
    // Beside the one in force it would say that the same e-bill is not paid automatically.
    .filter((agreement, _, all) => !hasEnded(agreement) || !findInForce(all, agreement))
    // An agreement that has ended pays nothing automatically, even if it still names a payment day.
    .map((agreement) =>
      hasEnded(agreement) ? { ...agreement, paymentDayType: EBA_PAYMENTDAY_MANUAL } : agreement,
    )
    .sort((a, b) => compareDays(b.startDate, a.startDate));

export const mapEBillSellerContractToAgreement = (contract: SellerContract, account?: AccountReference) =>
  getInitialEBillAgreement({
    scId: contract.scId,
    operatorId: contract.operatorId,
    sellerName: contract.sellerName,
    sellerRegCode: contract.sellerRegNumber,
    sellerContractId: contract.sellerContractId,
    contractComment: contract.contractComment,
    firstDay: contract.firstDay,
    lastDay: contract.lastDay,
    sellerContract: {
      serviceIdTranslation: contract.serviceIdTranslation,
      minLength: contract.minLength,
      maxLength: contract.maxLength,
    },
    remitterAccount: account && { accountNumber: account.accountNumber, currency: account.currency },
    startDate: nowInModelFormat(),
    state: EBillState.EBILLAGREEMENT_ACTIVE,
  });

/** The same e-bill, to be ordered anew: the bank changes no agreement that has ended. */
export const renewed = (ended: EBillAgreement, account?: AccountReference): EBillAgreement => ({
  ...ended,
  agreementId: '',
  agreementNumber: '',
  immutableHash: '',
  signatureContainerId: '',
  endDate: '',
  state: EBillState.EBILLAGREEMENT_ACTIVE,
  remitterAccount: account
    ? { accountNumber: account.accountNumber, currency: account.currency }
    : emptyAgreement.remitterAccount,
});

export const toInitiateEBillAgreement = (agreement: EBillAgreement): Required<InitiateEBillAgreement> => ({
  agreementName: agreement.agreementName,
  remitterCustomerNumber: agreement.remitterCustomerNumber,
  remitterAccount: agreement.remitterAccount.accountNumber,
  scId: agreement.scId,
  serviceId: agreement.serviceId,
  agreementLimit: agreement.agreementLimit,
  paymentDayType: agreement.paymentDayType,
  paymentDay: agreement.paymentDay,
  startDate: agreement.startDate,
  endDate: agreement.endDate,
  immutableHash: agreement.immutableHash,
  agreementId: agreement.agreementId,
  agreementNumber: agreement.agreementNumber,
  signatureContainerId: agreement.signatureContainerId,
  remitterName: agreement.remitterName,
});

type WithDayType = Pick<EBillAgreement, 'paymentDayType'>;

export const isManual = ({ paymentDayType }: WithDayType) => paymentDayType === EBA_PAYMENTDAY_MANUAL;

export const hasSelectedDay = ({ paymentDayType }: WithDayType) => paymentDayType === EBA_PAYMENTDAY_SELECTED;

const dayTypeTitles: Partial<Record<string, PlainTextKey>> = {
  [EBA_PAYMENTDAY_RECEIPT]: 'ebillContract.paymentDate.receiptDate',
  [EBA_PAYMENTDAY_SELECTED]: 'ebillContract.paymentDate.selectedDay',
  [EBA_PAYMENTDAY_DUEDATE]: 'ebillContract.paymentDate.dueDate',
};

export const getPaymentDayTypeTitle = (t: Translate, paymentDayType: string) => {
  const key = dayTypeTitles[paymentDayType];
  return key ? t(key) : '';
};

export const getPaymentDayText = (t: Translate, { paymentDayType, paymentDay }: EBillAgreement) => {
  if (paymentDayType === EBA_PAYMENTDAY_RECEIPT)
    return t('eBillsAndRecurringPayments.eBillPaymentDayReceipt');
  if (paymentDayType === EBA_PAYMENTDAY_DUEDATE)
    return t('eBillsAndRecurringPayments.eBillPaymentDayDueDate');
  return paymentDayType === EBA_PAYMENTDAY_SELECTED
    ? t('eBillsAndRecurringPayments.date', { date: paymentDay })
    : '';
};

/** How e-invoices are to be paid, in a line: "Sidekiir OÜ, Due date, Payment limit 60,00 EUR". */
export const getAgreementText = (t: Translate, agreement: EBillAgreement) => {
  const { sellerName, paymentDayType, paymentDay, agreementLimit } = agreement;
  return [
    sellerName,
    hasSelectedDay(agreement)
      ? t('ebillContract.occurrence', { date: paymentDay })
      : getPaymentDayTypeTitle(t, paymentDayType),
    isPositive(agreementLimit)
      ? `${t('ebillContract.paymentLimit')} ${formatMoney(agreementLimit)}`
      : t('ebillContract.noLimit'),
  ].join(', ');
};

const MOST_SELLERS = 7;

export const findSellers = (sellers: readonly SellerContract[], text: string) =>
  sellers.filter(({ sellerName }) => includesText(sellerName, text)).slice(0, MOST_SELLERS);
