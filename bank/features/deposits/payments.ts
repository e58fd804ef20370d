// Which payments a deposit's account takes and makes.
import type { Account } from '../../people/types.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import type { World } from '../../server/world.ts';
import { debitOf } from '../payments/orderRules.ts';
import { paymentHooksOf } from '../payments/orders.ts';
import { depositKindsOf, depositsOf, isClosed, State, Type } from './deposits.ts';
import { refusals } from './refusals.ts';

export const depositWithAccount = ({ ledger }: World, account: Account | undefined) => {
  const owner = account && ledger.ownerOf(account);
  return owner && depositsOf(owner).find((deposit) => deposit.account === account);
};

export const guardDepositAccounts = (world: World) => {
  paymentHooksOf(world).rules.push((order, { role }) => {
    const payee = world.ledger.findAccount(order.beneficiaryIban);
    const target = depositWithAccount(world, payee);
    if (target && (target.type === Type.TERM || target.state !== State.ACTIVE))
      throw new LocalizedError(refusals.notPossible);

    const source = depositWithAccount(world, order.account);
    if (!source) return;
    requireRight(role, 'depositAgreement');
    const kind = depositKindsOf(world).get(source.type);
    const isToOwnAccount = payee !== undefined && role.customer.accounts.includes(payee);
    if (source.state !== State.ACTIVE || !kind?.allowsPayout?.(source) || !isToOwnAccount)
      throw new LocalizedError(refusals.notPossible);
    const cents = debitOf(order);
    if (cents > (kind.largestPayout?.(source) ?? cents)) throw new LocalizedError(refusals.startingCapital);
  });

  // The rules see an order once. A standing order or a later payment may outlive the deposit that it pays into.
  world.ledger.addGuard(({ to }) => {
    const target = depositWithAccount(world, 'bookings' in to ? to : world.ledger.findAccount(to.iban));
    const isUnconcluded = target?.type === Type.CHILD && target.state === State.UNSIGNED;
    if (target && (isClosed(target) || isUnconcluded)) throw new LocalizedError(refusals.notPossible);
  });
};
