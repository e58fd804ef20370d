// Payment limits. They cover what is paid to others, and are counted in euro cents.
import { isAdult } from '../../identity/personalCode.ts';
import type { Account, Role } from '../../people/types.ts';
import { LocalizedError } from '../../server/language.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { limitTexts } from '../payments/execution.ts';
import { debitOf, exchangeRate, isBetweenOwnAccounts } from '../payments/orderRules.ts';
import {
  needsTwoSignatories,
  type Order,
  ordersOf,
  paymentHooksOf,
  paymentTermsOf,
  requireOneSignatory,
} from '../payments/orders.ts';
import {
  type Authority,
  allowsPayments,
  authorityInForce,
  isAdmin,
  type Limits,
  limitingAuthority,
  noLimits,
  termsOnAccount,
} from './authorities.ts';
import { refusals } from './texts.ts';

type Payment = { account: Account; cents: number; at: number };

const convert = (cents: number, from: string, to: string) => Math.round(cents * exchangeRate(from, to));

export const mapLimits = <Value>(toValue: (name: keyof Limits) => Value) => ({
  adaily: toValue('adaily'),
  amonthly: toValue('amonthly'),
  aadaily: toValue('aadaily'),
  aamonthly: toValue('aamonthly'),
});

/** Today's and this month's sum, from one account or from all. */
const sumsOf = (world: World, payments: Payment[], only?: Account) => {
  const sumWithin = (period: string) =>
    payments
      .filter(({ account, at }) => (!only || account === only) && isoDate(at).startsWith(period))
      .reduce((sum, { account, cents }) => sum + convert(cents, account.currency, 'EUR'), 0);
  const today = isoDate(world.now());
  return { daily: sumWithin(today), monthly: sumWithin(today.slice(0, 7)) };
};

/** A payment counts on the day of its confirmation, and a joint one against both signatories. */
const spentBy = (world: World, { role, holder }: Authority, account?: Account): Limits => {
  const own: Payment[] = [];
  const joint: Payment[] = [];
  for (const order of ordersOf(role.customer)) {
    const { confirmed, signers, stage } = order;
    const hasSigned =
      confirmed?.by === role || signers.some(({ personalCode }) => personalCode === holder.personalCode);
    if (!confirmed || !hasSigned || stage === 'failed' || isBetweenOwnAccounts(world, order)) continue;
    (signers.length > 1 ? joint : own).push({
      account: order.account,
      cents: debitOf(order),
      at: confirmed.at,
    });
  }
  const [alone, together] = [sumsOf(world, own, account), sumsOf(world, joint, account)];
  return {
    adaily: alone.daily,
    amonthly: alone.monthly,
    aadaily: together.daily,
    aamonthly: together.monthly,
  };
};

const limitsIn = ({ terms }: Authority, account?: Account) =>
  (account ? termsOnAccount(terms, account) : terms).limits;

/** What is left of an account's own limits, or without one, of the limits of all accounts together. */
export const availableLimits = (world: World, authority: Authority, account?: Account): Limits => {
  const limits = limitsIn(authority, account);
  const spent = spentBy(world, authority, account);
  return mapLimits((name) => Math.max(limits[name] - spent[name], 0));
};

/** The limits of all accounts together exist only where the default right allows payments. */
const scopesOf = ({ terms }: Authority, account: Account) =>
  allowsPayments(terms.rights.defaultAccountRights) ? [account, undefined] : [account];

// The limits of an account that may not pay keep their values, which the editor hides.
const mayPayFrom = ({ terms }: Authority, account: Account) =>
  allowsPayments(termsOnAccount(terms, account).right);

const leftUnder = (world: World, authority: Authority, account: Account): Limits => {
  const left = scopesOf(authority, account).map((scope) => availableLimits(world, authority, scope));
  return mapLimits((name) =>
    convert(Math.min(...left.map((limits) => limits[name])), 'EUR', account.currency),
  );
};

/** What the role may still pay from the account, in its currency. */
export const leftOn = (world: World, role: Role, account: Account): Limits => {
  const authority = authorityInForce(world, role);
  return authority && mayPayFrom(authority, account) ? leftUnder(world, authority, account) : noLimits;
};

/** A payment above the person's own limits takes a second signatory, if the joint limits cover it. */
const isJoint = (world: World, role: Role, order: Order) => {
  if (needsTwoSignatories(role.customer)) return true;
  if (order.stage === 'unconfirmed' && order.signers.length > 0) return true;
  const { adaily, amonthly, aadaily, aamonthly } = leftOn(world, role, order.account);
  return debitOf(order) > Math.min(adaily, amonthly) && debitOf(order) <= Math.min(aadaily, aamonthly);
};

const isOwnAccount = ({ ledger }: World, { customer }: Role, iban?: string | null) => {
  const target = ledger.findAccount(iban);
  return target !== undefined && ledger.ownerOf(target) === customer;
};

type AutomaticPayments = {
  account: Account;
  beneficiaryIban: string;
  /** The maximum of one payment, if there is one. */
  cents?: number;
  /** What the signatory's other agreements pay on the same day, at most: from the account, or from all. */
  centsAlongside?: (account?: Account) => number;
};

/** A child's limits are set by the parents. */
const setsOwnLimits = (world: World, role: Role) =>
  isAdmin(role) && (role.type !== 'AUTHORITY_TYPE_OWNER' || isAdult(role.customer.personalCode, world.now()));

/**
 * Agreements that pay by themselves must not pay more than their signatory could alone. Returns the role whose limits
 * their payments count against: not one that sets the limits.
 */
export const requireMayAutomate = (world: World, role: Role, payments: AutomaticPayments) => {
  const { account, beneficiaryIban, cents = Number.POSITIVE_INFINITY, centsAlongside = () => 0 } = payments;
  if (isOwnAccount(world, role, beneficiaryIban)) return undefined;
  requireOneSignatory(role.customer);
  if (setsOwnLimits(world, role)) return undefined;
  const authority = authorityInForce(world, role);
  const isOver = (scope?: Account) =>
    !authority || cents + centsAlongside(scope) > limitsIn(authority, scope).adaily;
  if (!authority || scopesOf(authority, account).some(isOver))
    throw new LocalizedError(refusals.agreementOverLimit);
  return role;
};

/** Counts an agreement's payment against its signatory's own limits. The agreement outlives their right to pay. */
export const spendOwnLimit = (world: World, role: Role, order: Order) => {
  const authority = limitingAuthority(world, role, (other) => mayPayFrom(other, order.account));
  if (!authority) return;
  const { adaily, amonthly } = leftUnder(world, authority, order.account);
  if (debitOf(order) > amonthly) throw new LocalizedError(limitTexts.monthly);
  if (debitOf(order) > adaily) throw new LocalizedError(limitTexts.daily);
  order.confirmed = { by: role, at: world.now() };
};

/** Holds on the day the money moves too, so that payments dated ahead can't add up to more than the limits. */
const guardLedger = (world: World) => {
  const { ledger } = world;
  const booked: (Payment & { by: Role; isJoint: boolean })[] = [];

  ledger.onBooking(({ booking: { cents, time, counterparty }, account, by, isJoint = false }) => {
    if (by && !isOwnAccount(world, by, counterparty.iban))
      booked.push({ by, isJoint, account, cents: -cents, at: time });
  });

  ledger.addGuard(({ by, isJoint = false, from, to, cents }) => {
    const authority = by && !isOwnAccount(world, by, to.iban) && limitingAuthority(world, by);
    if (!authority) return;
    const payments = [
      ...booked.filter((payment) => payment.by === by && payment.isJoint === isJoint),
      { account: from, cents, at: world.now() },
    ];
    for (const scope of scopesOf(authority, from)) {
      const { adaily, amonthly, aadaily, aamonthly } = limitsIn(authority, scope);
      const { daily, monthly } = sumsOf(world, payments, scope);
      if (monthly > (isJoint ? aamonthly : amonthly)) throw new LocalizedError(limitTexts.monthly);
      if (daily > (isJoint ? aadaily : adaily)) throw new LocalizedError(limitTexts.daily);
    }
  });
};

export const enforceLimits = (world: World) => {
  const hooks = paymentHooksOf(world);
  hooks.signaturesNeeded = (role, order) =>
    Math.max(paymentTermsOf(role.customer).signaturesNeeded, isJoint(world, role, order) ? 2 : 1);
  hooks.limitsFor = (role, order) => {
    const { adaily, amonthly, aadaily, aamonthly } = leftOn(world, role, order.account);
    return isJoint(world, role, order)
      ? { daily: aadaily, monthly: aamonthly }
      : { daily: adaily, monthly: amonthly };
  };
  guardLedger(world);
};
