// The children's deposit: it lasts until the child comes of age, and the bank adds a starting capital.
import { ADULT_AGE, ageOf, birthdayOf } from '../../identity/personalCode.ts';
import { bank } from '../../people/town.ts';
import type { Customer } from '../../people/types.ts';
import { addMonths } from '../../server/days.ts';
import { amount } from '../../server/money.ts';
import {
  type Deposit,
  type DepositKind,
  depositBalance,
  depositsOf,
  isClosed,
  State,
  Type,
} from './deposits.ts';
import { formatRate } from './interest.ts';
import { depositBooking } from './lifecycle.ts';

export const STARTING_CAPITAL = 25_00;
export const CHILD_RATE = 300;

const OLDEST_AGE = 14;
const MONTHS_TO_ADULTHOOD = ADULT_AGE * 12;

const CAPITAL = 'Stardikapital';

/** What the bank has added to the deposit, and takes back unless it lasts until the child comes of age. */
const capitalOf = ({ account }: Deposit) =>
  account.bookings.some(
    ({ description, counterparty }) => description === CAPITAL && counterparty.name === bank.name,
  )
    ? STARTING_CAPITAL
    : 0;

/** A child gets one starting capital, however many deposits follow each other. */
const capitalFor = (customer: Customer) =>
  depositsOf(customer).some((deposit) => capitalOf(deposit) > 0) ? 0 : STARTING_CAPITAL;

export const comingOfAge = ({ personalCode }: Customer) =>
  addMonths(birthdayOf(personalCode), MONTHS_TO_ADULTHOOD);

export const childDeposit: DepositKind = {
  option: ({ world, customer }) => {
    const isChild =
      customer.kind === 'PRIVATE_PERSON' && ageOf(customer.personalCode, world.now()) <= OLDEST_AGE;
    const hasOne = depositsOf(customer).some(
      (deposit) => deposit.type === Type.CHILD && deposit.state !== State.UNSIGNED && !isClosed(deposit),
    );
    if (!isChild || hasOne) return undefined;
    return {
      depositType: '98',
      childDepositBonus: amount(capitalFor(customer)),
      depositParameters: {
        interestPaymentFrequency: [2],
        lengthenPeriod: [MONTHS_TO_ADULTHOOD],
        interestRates: [{ rateValue: formatRate(CHILD_RATE) }],
      },
    };
  },

  readTerms: ({ customer }) => ({ rate: CHILD_RATE, endDate: comingOfAge(customer) }),

  // An earlier agreement that never came into force gives way to the new one.
  onInitiated: ({ customer }, created) => {
    for (const deposit of depositsOf(customer)) {
      if (deposit !== created && deposit.type === Type.CHILD && deposit.state === State.UNSIGNED)
        Object.assign(deposit, { state: State.CANCELLED, listedUntil: '' });
    }
  },

  needsSignature: (_, action) => action === 'terminate',

  onStart: ({ ledger }, { account }) => {
    const owner = ledger.ownerOf(account);
    const cents = owner ? capitalFor(owner) : 0;
    if (cents > 0)
      ledger.receive({ to: account, from: bank, cents, description: CAPITAL, ...depositBooking });
  },

  payoutFee: () => 0,

  largestPayout: (deposit) => Math.max(depositBalance(deposit) - capitalOf(deposit), 0),

  allowsPayout: (deposit) => depositBalance(deposit) > capitalOf(deposit),
};
