// What is due on loans and leases leaves the customer's account each month, or once there is money.
import { balanceOf } from '../../people/bookings.ts';
import type { Account, Customer } from '../../people/types.ts';
import { dayOfMonth } from '../../server/days.ts';
import type { Movement } from '../../server/ledger.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import {
  type Contract,
  instalmentOf,
  interestOf,
  type Lease,
  type Loan,
  leasesOf,
  loansOf,
  PAYMENT_DAY,
} from './loans.ts';

/** Whichever account the customer wants to see first. */
const payingAccountOf = ({ accounts }: Customer) => accounts.find(({ currency }) => currency === 'EUR');

const descriptionOf = (contract: Loan | Lease) =>
  `${'name' in contract ? contract.name.et : `Liising ${contract.number}`}: kuumakse`;

/** Takes what is overdue, as far as the account has it. Whoever has none here pays from another bank. */
const collect = ({ ledger }: World, from: Account | undefined, contract: Loan | Lease) => {
  const { debt = 0, balance = 0 } = contract;
  const cents = Math.min(debt, from ? balanceOf(from).usable : debt);
  if (cents <= 0) return;
  Object.assign(contract, { debt: debt - cents, balance: balance - cents } satisfies Partial<Contract>);
  if (from) ledger.charge({ from, cents, contextCode: 'LOAN', description: descriptionOf(contract) });
};

const demand = (contract: Contract) => {
  const due = instalmentOf(contract);
  const { debt = 0, balance = 0 } = contract;
  // What has been paid ahead covers it first.
  const prepaid = Math.min(Math.max(-debt, 0), due);
  if (due > 0)
    Object.assign(contract, { debt: debt + due, balance: balance + interestOf(contract) - prepaid });
  contract.monthsPassed = (contract.monthsPassed ?? 0) + 1;
};

/** On their day and, as far as the account lacked it then, once money arrives. */
export const takeInstalments = (world: World, arrivals: Movement[], isNewDay: boolean) => {
  const isPaymentDay = isNewDay && dayOfMonth(isoDate(world.now())) === PAYMENT_DAY;
  for (const customer of customersOf(world)) {
    const from = payingAccountOf(customer);
    if (!isPaymentDay && !arrivals.some(({ account }) => account === from)) continue;
    for (const contract of [...loansOf(customer), ...leasesOf(customer)]) {
      if (isPaymentDay) demand(contract);
      collect(world, from, contract);
    }
  }
};
