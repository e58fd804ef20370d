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

/** `days`: it counts on the day of its confirmation, and on the one on which it leaves. */
type Payment = { account: Account; cents: number; days: string[] };

const convert = (cents: number, from: string, to: string) => Math.round(cents * exchangeRate(from, to));

export const mapLimits = <Value>(toValue: (name: keyof Limits) => Value) => ({
  adaily: toValue('adaily'),
  amonthly: toValue('amonthly'),
  aadaily: toValue('aadaily'),
  aamonthly: toValue('aamonthly'),
});

type Scope = { day: string; account?: Account };

/** The sum of the day, and of its month, from one account or from all. */
const sumsOf = (payments: Payment[], { day, account: only }: Scope) => {
  const sumWithin = (period: string) =>
    payments
      .filter(
        ({ account, days }) =>
          (!only || account === only) && days.some((counted) => counted.startsWith(period)),
      )
      .reduce((sum, { account, cents }) => sum + convert(cents, account.currency, 'EUR'), 0);
  return { daily: sumWithin(day), monthly: sumWithin(day.slice(0, 7)) };
};

/** A joint payment counts against both signatories. */
const spentBy = (world: World, { role, holder }: Authority, scope: Scope): Limits => {
  const own: Payment[] = [];
  const joint: Payment[] = [];
  const { day } = scope;
  if (day > isoDate(world.now()))
    for (const planned of paymentHooksOf(world).plannedOn(role, day)) own.push({ ...planned, days: [day] });
  for (const order of ordersOf(role.customer)) {
    const { confirmed, signers, stage, dueAt } = order;
    if (!confirmed || stage === 'failed' || isBetweenOwnAccounts(world, order)) continue;
    const { by, at, isJoint: isShared } = confirmed;
    const hasSigned = signers.some(({ personalCode }) => personalCode === holder.personalCode);
    if (by !== role && !(isShared && hasSigned)) continue;
    (isShared ? joint : own).push({
      account: order.account,
      cents: debitOf(order),
      days: [at, Math.max(at, dueAt)].map(isoDate),
    });
  }
  const [alone, together] = [sumsOf(own, scope), sumsOf(joint, scope)];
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
export const availableLimits = (
  world: World,
  authority: Authority,
  account?: Account,
  day = isoDate(world.now()),
): Limits => {
  const limits = limitsIn(authority, account);
  const spent = spentBy(world, authority, { day, account });
  return mapLimits((name) => Math.max(limits[name] - spent[name], 0));
};

/** The limits of all accounts together exist only where the default right allows payments. */
const scopesOf = ({ terms }: Authority, account: Account) =>
  allowsPayments(terms.rights.defaultAccountRights) ? [account, undefined] : [account];

// The limits of an account that may not pay keep their values, which the editor hides.
const mayPayFrom = ({ terms }: Authority, account: Account) =>
  allowsPayments(termsOnAccount(terms, account).right);

const leftUnder = (world: World, authority: Authority, account: Account, day?: string): Limits => {
  const left = scopesOf(authority, account).map((scope) => availableLimits(world, authority, scope, day));
  return mapLimits((name) =>
    convert(Math.min(...left.map((limits) => limits[name])), 'EUR', account.currency),
  );
};

/** What the role may still pay from the account on a day, today by default, in the account's currency. */
export const leftOn = (world: World, role: Role, account: Account, day?: string): Limits => {
  const authority = authorityInForce(world, role);
  return authority && mayPayFrom(authority, account) ? leftUnder(world, authority, account, day) : noLimits;
};

/** Today, and on the day on which the order's money is to leave: a refusal that comes only then comes too late. */
const leftFor = (world: World, role: Role, { account, dueAt }: Order): Limits => {
  const days = [world.now(), Math.max(world.now(), dueAt)].map(isoDate);
  const left = days.map((day) => leftOn(world, role, account, day));
  return mapLimits((name) => Math.min(...left.map((limits) => limits[name])));
};

/**
 * A payment above the person's own limits takes a second signatory, if the joint limits cover it. One that another has
 * signed is joint, unless only the person's own limits still cover it.
 */
const isJoint = (world: World, role: Role, order: Order) => {
  if (needsTwoSignatories(role.customer)) return true;
  const { adaily, amonthly, aadaily, aamonthly } = leftFor(world, role, order);
  const isOverOwn = debitOf(order) > Math.min(adaily, amonthly);
  const isWithinJoint = debitOf(order) <= Math.min(aadaily, aamonthly);
  const isSigned = order.stage === 'unconfirmed' && order.signers.length > 0;
  return isSigned ? isOverOwn || isWithinJoint : isOverOwn && isWithinJoint;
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
  if (world.ledger.isOwn(account, beneficiaryIban)) return undefined;
  requireOneSignatory(role.customer);
  if (setsOwnLimits(world, role)) return undefined;
  const authority = authorityInForce(world, role);
  const isOver = (scope?: Account) =>
    !authority || cents + centsAlongside(scope) > limitsIn(authority, scope).adaily;
  if (!authority || scopesOf(authority, account).some(isOver))
    throw new LocalizedError(refusals.agreementOverLimit);
  return role;
};

/** What the role has signed outlives its right to pay from the account, and then keeps to the limits that it had. */
const authorityOver = (world: World, role: Role, account: Account) =>
  limitingAuthority(world, role, (other) => mayPayFrom(other, account)) ?? limitingAuthority(world, role);

/** Counts an agreement's payment against its signatory's own limits. */
export const spendOwnLimit = (world: World, role: Role, order: Order) => {
  const authority = authorityOver(world, role, order.account);
  if (!authority) return;
  const { adaily, amonthly } = leftUnder(world, authority, order.account);
  if (debitOf(order) > amonthly) throw new LocalizedError(limitTexts.monthly);
  if (debitOf(order) > adaily) throw new LocalizedError(limitTexts.daily);
  order.confirmed = { by: role, at: world.now() };
};

/** Holds on the day the money moves too, so that payments dated ahead can't add up to more than the limits. */
const guardLedger = (world: World) => {
  const bookedBy = (by: Role, isJoint: boolean) =>
    by.customer.accounts.flatMap((account) =>
      account.bookings
        .filter((booking) => booking.by === by && (booking.isJoint ?? false) === isJoint)
        .filter(({ counterparty }) => !world.ledger.isOwn(account, counterparty.iban))
        .map(({ cents, time }): Payment => ({ account, cents: -cents, days: [isoDate(time)] })),
    );

  world.ledger.addGuard(({ by, isJoint = false, from, to, cents }) => {
    const authority = by && !world.ledger.isOwn(from, to.iban) && authorityOver(world, by, from);
    if (!authority) return;
    const day = isoDate(world.now());
    const payments = [...bookedBy(by, isJoint), { account: from, cents, days: [day] }];
    for (const scope of scopesOf(authority, from)) {
      const { adaily, amonthly, aadaily, aamonthly } = limitsIn(authority, scope);
      const { daily, monthly } = sumsOf(payments, { day, account: scope });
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
    const { adaily, amonthly, aadaily, aamonthly } = leftFor(world, role, order);
    return isJoint(world, role, order)
      ? { daily: aadaily, monthly: aamonthly }
      : { daily: adaily, monthly: amonthly };
  };
  guardLedger(world);
};
