// E-bill agreements, and the bills that arrive under them.
import { withReferenceDigit } from '../../people/iban.ts';
import type { Account, Customer } from '../../people/types.ts';
import { addMonths, noonOf } from '../../server/days.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { isDue } from '../payments/execution.ts';
import { nextOrderId, type Order, order, ordersAt, ordersOf } from '../payments/orders.ts';
import { type Identity, payUnder } from './agreements.ts';
import type { Seller } from './sellers.ts';

export const MANUAL = 'EBA_PAYMENTDAY_MANUAL';
export const SELECTED = 'EBA_PAYMENTDAY_SELECTED';
export const RECEIPT = 'EBA_PAYMENTDAY_RECEIPT';
export const DUE_DATE = 'EBA_PAYMENTDAY_DUEDATE';
export const dayTypes = [MANUAL, SELECTED, RECEIPT, DUE_DATE] as const;

/** What a signature covers. */
export type EBillTerms = {
  seller: Seller;
  serviceId: string;
  account: Account;
  dayType: (typeof dayTypes)[number];
  /** 0 unless the day type is SELECTED. */
  paymentDay: number;
  /** In cents. 0: no limit. */
  limit: number;
};

export type EBillAgreement = Identity & {
  terms: EBillTerms;
  name: string;
  state: `EBILLAGREEMENT_${'ENTERED' | 'ACTIVE' | 'CANCELED' | 'EXPIRED' | 'REVOKED'}`;
  startDate: string;
  endDate?: string;
  /** The day of the last change. */
  changedOn?: string;
};

export type Bill = {
  agreement: EBillAgreement;
  receivedOn: string;
  dueOn: string;
  /** Arrived through another operator, which hands over no document. */
  isForwarded?: boolean;
};

export const eBillAgreementsOf = defineState((_: Customer): EBillAgreement[] => []);

export const billsOf = defineState((_: Customer) => new Map<Order, Bill>());

export const isInForce = ({ state }: EBillAgreement) => state === 'EBILLAGREEMENT_ACTIVE';

const paysItself = ({ cents }: Order, { agreement }: Bill) =>
  isInForce(agreement) && agreement.terms.dayType !== MANUAL && cents <= (agreement.terms.limit || cents);

const paymentDayOf = ({ agreement: { terms }, receivedOn, dueOn }: Bill) => {
  if (terms.dayType === RECEIPT) return receivedOn;
  if (terms.dayType !== SELECTED) return dueOn;
  const inSameMonth = addMonths(receivedOn, 0, terms.paymentDay);
  return inSameMonth >= receivedOn ? inSameMonth : addMonths(receivedOn, 1, terms.paymentDay);
};

const applyAgreement = (payment: Order, bill: Bill) => {
  const { agreement } = bill;
  const isAutomatic = paysItself(payment, bill);
  payment.account = agreement.terms.account;
  payment.name = agreement.name || undefined;
  const day = paymentDayOf(bill);
  // A day that had passed when it was chosen would have the bill paid at once, and one after its due date too late.
  const isInTime = day >= (agreement.changedOn ?? '') && day <= bill.dueOn;
  payment.dueAt = noonOf(isAutomatic && isInTime ? day : bill.dueOn);
  payment.listing = {
    isAutomatic,
    agreementNumber: agreement.number,
    createdDate: bill.receivedOn,
    tppId: bill.isForwarded ? 'FBT' : null,
    sellerContract: agreement.terms.seller.rules,
  };
};

/** Brings the waiting bills in line with their agreements, and pays the automatic ones whose day has come. */
export const runBills = (world: World, customer: Customer) => {
  for (const payment of ordersAt(customer, 'awaiting')) {
    const bill = billsOf(customer).get(payment);
    if (!bill) continue;
    applyAgreement(payment, bill);
    if (paysItself(payment, bill) && isDue(world, payment)) payUnder(world, bill.agreement, payment);
  }
};

export const receiveBill = (
  world: World,
  customer: Customer,
  { cents, ...details }: Omit<Bill, 'receivedOn'> & { cents: number; receivedOn?: string },
) => {
  const bill = { receivedOn: isoDate(world.now()), ...details };
  const { seller, serviceId, account } = bill.agreement.terms;
  const payment = order(
    {
      id: nextOrderId(world),
      stage: 'awaiting',
      kind: 'EBILL',
      account,
      cents,
      beneficiaryName: seller.name,
      beneficiaryIban: seller.iban,
      // An identifier without a check digit can't serve as a payment's reference number.
      reference: withReferenceDigit(serviceId.slice(0, -1)) === serviceId ? serviceId : '',
      description: seller.text,
    },
    world.now(),
  );
  applyAgreement(payment, bill);
  ordersOf(customer).push(payment);
  billsOf(customer).set(payment, bill);
  return payment;
};
