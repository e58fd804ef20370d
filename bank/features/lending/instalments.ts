// What is due on loans and leases leaves the customer's account each month.
import type { Customer } from '../../people/types.ts';
import { dayOfMonth } from '../../server/days.ts';
import { LocalizedError } from '../../server/language.ts';
import { isoDate } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import { type Contract, interestOf, leasesOf, loansOf, PAYMENT_DAY } from './loans.ts';

const pay = ({ ledger }: World, customer: Customer, contract: Contract, description: string) => {
  const { monthlyPayment: cents = 0, balance = 0 } = contract;
  const from = customer.accounts.find(({ isDefault }) => isDefault);
  if (!from || cents === 0 || balance <= 0) return;
  const due = Math.min(cents, balance + interestOf(contract));
  try {
    ledger.charge({ from, cents: due, contextCode: 'LOAN', description });
    contract.balance = balance + interestOf(contract) - due;
  } catch (error) {
    if (!(error instanceof LocalizedError)) throw error;
    contract.debt = (contract.debt ?? 0) + due;
  }
};

export const payInstalments = (world: World) => {
  if (dayOfMonth(isoDate(world.now())) !== PAYMENT_DAY) return;
  for (const customer of customersOf(world)) {
    for (const loan of loansOf(customer)) pay(world, customer, loan, `${loan.name.et}: kuumakse`);
    for (const lease of leasesOf(customer)) pay(world, customer, lease, `Liising ${lease.number}: kuumakse`);
    for (const contract of [...loansOf(customer), ...leasesOf(customer)])
      contract.monthsPassed = (contract.monthsPassed ?? 0) + 1;
  }
};
