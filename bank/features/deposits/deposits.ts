// Deposit agreements: what one holds, and the rules in which the kinds of deposit differ.

import { balanceOf } from '../../people/bookings.ts';
import { account } from '../../people/customers.ts';
import type { Account, Customer, Person } from '../../people/types.ts';
import type {
  DepositAgreement,
  DepositOpeningOption,
  DepositProfile,
  InputInitiateDeposit,
  InputModifyDeposit,
} from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import type { Actor, Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { changedMeanwhile, notFound, requireValid } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { isoDate, newId } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { refusals } from './refusals.ts';

export const Type = { TERM: 2, SAVINGS: 3, SAVER: 4, CHILD: 98, OPERATING: 99 } as const;

export const State = {
  UNSIGNED: 1,
  ACTIVE: 2,
  CANCELLED: 3,
  FINISHED: 4,
  TERMINATING: 5,
  IN_APPROVAL: 6,
  PENDING: 7,
  CHILD_IN_APPROVAL: 51,
} as const;

type ValueOf<Table> = Table[keyof Table];

export type Deposit = {
  id: string;
  type: ValueOf<typeof Type>;
  state: ValueOf<typeof State>;
  /** The deposit's own account. */
  account: Account;
  /** The current account that pays in and is paid out to. */
  principalAccount: Account;
  name: string;
  /** A fixed deposit's principal, or a saver's goal. */
  cents: number;
  /** In basis points a year. */
  rate: number;
  paysMonthly: boolean;
  /** 0 without a term. */
  months: number;
  startDate: string;
  endDate?: string;
  /** F: none. T: the principal. I: with interest. */
  renewal: string;
  containerId: string;
  /** Who has signed an agreement that takes two signatures. */
  signers: Person[];
  hash: string;
  /** The payout day of an ordered termination. */
  cancellationDate?: string;
  /** The last day on which a closed deposit is listed. */
  listedUntil?: string;
  isLoanSecurity: boolean;
  isSpecialOffer: boolean;
  /** How many of the current term's months have had their interest paid. */
  paidMonths: number;
  /** Ids of the bookings that paid interest. */
  interestBookings: string[];
};

export type Terms = Pick<Deposit, 'rate'> & Partial<Deposit>;

/** How a kind of deposit that the application opens differs from the others. Hooks refuse by throwing. */
export type DepositKind = {
  /** Undefined when the customer can't open one now. */
  option: (context: Actor) => DepositOpeningOption | undefined;
  readTerms: (context: Actor, input: InputInitiateDeposit, principalAccount: Account) => Terms;
  onInitiated?: (context: Actor, deposit: Deposit, input: InputInitiateDeposit) => void;
  needsSignature: (
    deposit: Deposit,
    action: 'activate' | 'terminate' | { modify: InputModifyDeposit },
  ) => boolean;
  /** Refuses a document whose terms the role may not agree to. */
  checkDocument?: (context: Context, deposit: Deposit, document: InputModifyDeposit) => void;
  /** Takes over the kind's own fields of a modification, or of the signed document on activation. */
  apply?: (context: Context, deposit: Deposit, document: InputModifyDeposit) => void;
  /** Runs on the first day in force. */
  onStart?: (world: World, deposit: Deposit) => void;
  /** In cents, for taking so much out at once. */
  payoutFee: (deposit: Deposit, cents: number) => number;
  /** In cents, where less than the balance can be paid out. */
  largestPayout?: (deposit: Deposit) => number;
  /** The cancellation type of a free payout for this customer, and its notice in days. */
  notice?: (customer: Customer) => { cancellationType: string; days: number };
  /** Without it, no payment can be made from the deposit's account. */
  allowsPayout?: (deposit: Deposit) => boolean;
  /** The kind's own fields of `getDepositProfile`. */
  profile?: (
    context: Context,
    deposit: Deposit,
  ) => Pick<DepositProfile, 'cards' | 'accounts'> & { agreement?: Partial<DepositAgreement> };
};

/** By type code. A feature adds its kind in its seed. */
export const depositKindsOf = defineState((_: World) => new Map<number, DepositKind>());

export const depositsOf = defineState((_: Customer): Deposit[] => []);

/** The right that a deposit's account or a credit line follows: the one on its agreement. */
export const rightOnProduct = (customer: Customer, product: Account) =>
  depositsOf(customer).some(({ account }) => account === product) ? 'depositAgreement' : 'loanAgreement';

const counterOf = defineState((_: World) => ({ last: 610_000 }));

export const addDeposit = (
  world: World,
  customer: Customer,
  terms: Terms & Pick<Deposit, 'type' | 'principalAccount'>,
) => {
  const id = String(++counterOf(world).last);
  const today = isoDate(world.now());
  const deposit: Deposit = {
    id,
    state: State.UNSIGNED,
    account: account(`31${id}`, { openedAt: world.now() }),
    name: '',
    cents: 0,
    paysMonthly: false,
    months: 0,
    startDate: today,
    renewal: 'F',
    containerId: '',
    signers: [],
    hash: newId(),
    isLoanSecurity: false,
    isSpecialOffer: false,
    paidMonths: 0,
    interestBookings: [],
    ...terms,
  };
  world.ledger.open(customer, deposit.account);
  depositsOf(customer).push(deposit);
  return deposit;
};

/** Every change produces a new hash. */
export const updateDeposit = (deposit: Deposit, changes: Partial<Deposit> = {}) =>
  Object.assign(deposit, changes, { hash: newId() });

export const depositBalance = (deposit: Deposit) => balanceOf(deposit.account).balance;

/** It holds one amount for a whole term, and its interest goes to the current account. The other kinds keep theirs. */
export const isFixed = ({ type }: Deposit) => type === Type.TERM || type === Type.OPERATING;

export const isClosed = ({ state }: Deposit) => state === State.CANCELLED || state === State.FINISHED;

export const requireDeposit = (
  { role, customer }: Context,
  id: string | null | undefined,
  level: 'READ' | 'WRITE' = 'WRITE',
) => {
  requireRight(role, 'depositAgreement', level);
  const deposit = depositsOf(customer).find((candidate) => candidate.id === id);
  if (!deposit) throw new LocalizedError(notFound);
  return deposit;
};

export const requireKind = (world: World, type: number) => {
  const kind = depositKindsOf(world).get(type);
  if (!kind) throw new LocalizedError(refusals.notPossible);
  return kind;
};

export const requireHash = (deposit: Deposit, hash: string | null | undefined) => {
  if (hash !== deposit.hash) throw new LocalizedError(changedMeanwhile);
};

const LONGEST_NAME = 25;

export const readName = (name: string | null | undefined) => {
  requireValid(!name || name.length <= LONGEST_NAME);
  return name?.trim() ?? '';
};
