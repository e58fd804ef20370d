// Which payments a deposit's account takes and makes.
import type { Account } from '../../people/types.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import type { World } from '../../server/world.ts';
import { debitOf } from '../payments/orderRules.ts';
import { paymentHooksOf } from '../payments/orders.ts';
import { type Deposit, depositKindsOf, depositsOf, isClosed, isFixed, State, Type } from './deposits.ts';
import { refusals } from './refusals.ts';

/**
 * Matches the account by object identity rather than by IBAN, so the caller has to pass the
 * ledger's own account. An undefined account gives undefined instead of an error, which lets the
 * callers below hand over the result of `findAccount` without a check.
 */
export const depositWithAccount = ({ ledger }: World, account: Account | undefined) => {
  const owner = account && ledger.ownerOf(account);
  return owner && depositsOf(owner).find((deposit) => deposit.account === account);
};

/**
 * Shared by the order rule and the ledger guard, so both apply the same conditions to a payout.
 */
const requirePayout = (world: World, deposit: Deposit, cents: number) => {
  const kind = depositKindsOf(world).get(deposit.type);
  if (deposit.state !== State.ACTIVE || !kind?.allowsPayout?.(deposit))
    throw new LocalizedError(refusals.notPossible);
  // A kind without `largestPayout` has no cap, since the fallback compares `cents` with itself.
  // With a cap of 120_00, a payout of 120_00 passes and one of 120_01 is refused.
  if (cents > (kind.largestPayout?.(deposit) ?? cents)) throw new LocalizedError(refusals.startingCapital);
};

/** A fixed deposit holds its one amount until it ends. */
export const requireTakesMore = (world: World, iban: string) => {
  const target = depositWithAccount(world, world.ledger.findAccount(iban));
  if (target && isFixed(target)) throw new LocalizedError(refusals.notPossible);
};

export const guardDepositAccounts = (world: World) => {
  paymentHooksOf(world).rules.push((order, { role }) => {
    requireTakesMore(world, order.beneficiaryIban);
    const payee = world.ledger.findAccount(order.beneficiaryIban);
    const target = depositWithAccount(world, payee);
    if (target && target.state !== State.ACTIVE) throw new LocalizedError(refusals.notPossible);

    // From here on the rule concerns orders that take money out of a deposit. An order from an
    // ordinary account has passed the payee checks above and stops here.
    const source = depositWithAccount(world, order.account);
    if (!source) return;
    requireRight(role, 'depositAgreement');
    // A deposit pays out only to one of the same customer's accounts. An IBAN that the ledger
    // can't find is refused too.
    if (!payee || !role.customer.accounts.includes(payee)) throw new LocalizedError(refusals.notPossible);
    requirePayout(world, source, debitOf(order));
  });

  // The rules see an order once. Until its money moves, another may have emptied the deposit, or the deposit ended.
  world.ledger.addGuard(({ from, to, cents, by }) => {
    // A movement without `by` skips the payout check, but its target is still checked below.
    const source = by && depositWithAccount(world, from);
    if (source) requirePayout(world, source, cents);
    // `to` is either an account, recognised by its `bookings`, or a party known by IBAN that must
    // be looked up first.
    const target = depositWithAccount(world, 'bookings' in to ? to : world.ledger.findAccount(to.iban));
    const isUnconcluded = target?.type === Type.CHILD && target.state === State.UNSIGNED;
    if (target && (isClosed(target) || isUnconcluded)) throw new LocalizedError(refusals.notPossible);
  });
};
