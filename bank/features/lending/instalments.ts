// What is due on loans and leases leaves the customer's account each month, or once there is money.
import { balanceOf } from '../../people/bookings.ts';
import type { Customer } from '../../people/types.ts';
import { dayOfMonth } from '../../server/days.ts';
import type { BookingEvent } from '../../server/ledger.ts';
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

const contractsOf = (customer: Customer) => [...loansOf(customer), ...leasesOf(customer)];

/** Whichever account the customer wants to see first. */
const payingAccountOf = ({ accounts }: Customer) => accounts.find(({ currency }) => currency === 'EUR');

const descriptionOf = (contract: Loan | Lease) =>
  `${'name' in contract ? contract.name.et : `Liising ${contract.number}`}: kuumakse`;

/** Takes what is overdue, as far as the account has it. Whoever has none here pays from another bank. */
const collect = ({ ledger }: World, customer: Customer, contract: Loan | Lease) => {
  const { debt = 0, balance = 0 } = contract;
  const from = payingAccountOf(customer);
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
};

export const payInstalments = (world: World) => {
  if (dayOfMonth(isoDate(world.now())) !== PAYMENT_DAY) return;
  for (const customer of customersOf(world)) {
    for (const contract of contractsOf(customer)) {
      demand(contract);
      collect(world, customer, contract);
      contract.monthsPassed = (contract.monthsPassed ?? 0) + 1;
    }
  }
};

/** What the account lacked on its day is taken when money arrives. */
export const collectInstalments =
  (world: World) =>
  ({ account, booking, customer }: BookingEvent) => {
    if (!customer || booking.cents <= 0 || booking.isReservation || account !== payingAccountOf(customer))
      return;
    for (const contract of contractsOf(customer)) collect(world, customer, contract);
  };
