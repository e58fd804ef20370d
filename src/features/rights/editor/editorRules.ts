// Edits of an authority's account rights and limits. Each returns a new record and shares no change with the old.

import { allowsPayments } from '@/banking/accounts/accountSelection';
import type { UserPermission } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { compareAmounts, isDecimal } from '@/core/money/decimal';
import { toSentAmount } from '@/core/money/typedAmount';
import type { Authority, AuthorityAccount, AuthorityLimits } from '@/core/store/limitsAndRights';
import { deepEqual } from '@/core/values';
import { isLimit, type LimitType, limitsToEdit, limitTypes } from '@/features/rights/authorityRules';

/** Kept as a function, so that it can be made again to a reloaded record. */
export type AuthorityEdit = (authority: Authority) => Authority;

const ZERO = '0.00';

type Limit = Amount | null;
type Block = Pick<AuthorityAccount, 'rights' | 'limits'>;

/** False when either amount is unset. */
const exceeds = (a: Limit, b: Limit) =>
  isDecimal(a?.value) && isDecimal(b?.value) && compareAmounts(a.value, b.value) > 0;

const isSameAmount = (a: Limit, b: Limit) =>
  isDecimal(a?.value) && isDecimal(b?.value) ? compareAmounts(a.value, b.value) === 0 : a?.value === b?.value;

const isSameBlock = (a: Block, b: Block) =>
  a.rights === b.rights && limitTypes.every((type) => isSameAmount(a.limits[type], b.limits[type]));

const mapLimits = (toAmount: (type: LimitType) => Limit): AuthorityLimits => ({
  adaily: toAmount('adaily'),
  amonthly: toAmount('amonthly'),
  aadaily: toAmount('aadaily'),
  aamonthly: toAmount('aamonthly'),
});

export const defaultsOf = ({ rights, limits }: Authority): Block => ({
  rights: rights.defaultAccountRights,
  limits: mapLimits((type) => limits[type]),
});

/** Who may not pay has no limits to change. */
export const meansSame = (a: Block, b: Block) =>
  a.rights === b.rights && (!allowsPayments(a.rights) || isSameBlock(a, b));

/**
 * Accounts without a mark follow the defaults. The edited account is marked once it differs from them, and its mark
 * is cleared when they agree again, but not mid-typing: "10" on the way to "100" must not clear it. Defaults that
 * happen to meet an account's own settings leave its mark: the next defaults would reveal a hidden account.
 */
const checkForAccountSpecialRights = (
  authority: Authority,
  editedId: string | undefined,
  isTyping = false,
): Authority => {
  const defaults = defaultsOf(authority);
  const accounts = authority.accounts.map((account) => {
    const isEdited = account.id === editedId;
    if (isEdited && !meansSame(account, defaults)) return { ...account, hasSpecialRights: true };
    const follows = isEdited ? !isTyping : editedId === undefined && !account.hasSpecialRights;
    return follows ? { ...account, ...defaults, hasSpecialRights: false } : account;
  });
  return { ...authority, accounts };
};

const withAccount = (
  authority: Authority,
  id: string,
  change: (account: AuthorityAccount) => Partial<AuthorityAccount>,
) => ({
  ...authority,
  accounts: authority.accounts.map((account) =>
    account.id === id ? { ...account, ...change(account) } : account,
  ),
});

const isMistypedLimit = (limit: Limit) => isLimit(limit) && limit.value === '';

const clearLimits = (limits: AuthorityLimits, isCleared: (limit: Limit) => boolean) => ({
  ...limits,
  ...mapLimits((type) => {
    const limit = limits[type];
    return limit && isCleared(limit) ? { ...limit, value: ZERO } : limit;
  }),
});

/** The limits of an account that can't pay are zero. Once it can, its own come back, or it gets those of all accounts. */
const withAccountRight = (account: AuthorityAccount, right: UserPermission, defaults: Block) => {
  const entered = meansSame(account, defaults) ? undefined : account.limits;
  const ownLimits = allowsPayments(account.rights) ? entered : account.ownLimits;
  return allowsPayments(right)
    ? { rights: right, limits: ownLimits ?? defaults.limits }
    : { rights: right, limits: clearLimits(account.limits, isLimit), ownLimits };
};

/**
 * Sets an account's right, or without an id the default one. The default limits stay, but for a mistyped one, whose
 * field is no longer there to correct it.
 */
export const withRight = (authority: Authority, accountId: string | undefined, right: UserPermission) => {
  const defaults = defaultsOf(authority);
  const present = authority.accounts.find(({ id }) => id === accountId) ?? defaults;
  // Confirming what is chosen already must not make an account follow the defaults that it meets.
  if (present.rights === right) return authority;
  const changed =
    accountId === undefined
      ? {
          ...authority,
          rights: { ...authority.rights, defaultAccountRights: right },
          limits: allowsPayments(right) ? authority.limits : clearLimits(authority.limits, isMistypedLimit),
        }
      : withAccount(authority, accountId, (account) => withAccountRight(account, right, defaults));
  return checkForAccountSpecialRights(changed, accountId);
};

export type LimitChange = { type: LimitType; value: string; isTyping: boolean };

export const withLimit = (
  authority: Authority,
  accountId: string | undefined,
  { type, value, isTyping }: LimitChange,
) => {
  const change = ({ limits }: Pick<Block, 'limits'>) => ({
    limits: { ...limits, [type]: { value, currency: limits[type]?.currency || systemCurrency } },
  });
  const changed =
    accountId === undefined
      ? { ...authority, ...change(authority) }
      : withAccount(authority, accountId, change);
  return checkForAccountSpecialRights(changed, accountId, isTyping);
};

/** What a limit field's text means. An emptied field is a limit of zero, and a text that isn't an amount is "". */
export const readTypedLimit = (text: string) => (text.trim() === '' ? ZERO : toSentAmount(text));

const monthlyOf: Partial<Record<LimitType, LimitType>> = { adaily: 'amonthly', aadaily: 'aamonthly' };

/** `totals` are the limits of all accounts, given for an account's own limit. */
export const limitError = (type: LimitType, limits: AuthorityLimits, totals?: AuthorityLimits) => {
  const monthly = monthlyOf[type];
  if (monthly && exceeds(limits[type], limits[monthly])) return 'dailyLimitError';
  return totals && exceeds(limits[type], totals[type]) ? 'limitExceedsTotalError' : undefined;
};

/** Names the field of an account's limit or, without an id, of the default one. */
export const limitField = (type: LimitType, accountId = '') => `${type}${accountId}`;

type EditableLimit = { field: string; type: LimitType; limits: AuthorityLimits };

/** Every limit that has a field, in the order of the fields. */
export const editableLimits = (authority: Authority, isCompany: boolean): EditableLimit[] =>
  [{ ...defaultsOf(authority), id: undefined }, ...authority.accounts]
    .filter(({ rights }) => allowsPayments(rights))
    .flatMap(({ id, limits }) =>
      limitsToEdit(limits, isCompany).map(({ type }) => ({ field: limitField(type, id), type, limits })),
    );

export const isMistyped = ({ type, limits }: EditableLimit) => isMistypedLimit(limits[type]);

export const isOverMonthly = ({ type, limits }: EditableLimit) => limitError(type, limits) !== undefined;

export const isUnchanged = (original: Authority, edited: Authority) =>
  deepEqual(original.rights, edited.rights) &&
  meansSame(defaultsOf(original), defaultsOf(edited)) &&
  edited.accounts.every((account) =>
    original.accounts.some((other) => other.id === account.id && meansSame(other, account)),
  );
