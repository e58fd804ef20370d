import { allowsPayments } from '@/banking/accounts/accountSelection';
import { type CustomerType, ProfileType } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import type { Authority, AuthorityAccount, AuthorityLimits } from '@/core/store/limitsAndRights';
import { isCompany } from '@/core/store/profileRecords';
import { deepEqual } from '@/core/values';

export const limitTypes = ['adaily', 'amonthly', 'aadaily', 'aamonthly'] as const;
export type LimitType = (typeof limitTypes)[number];

/** Without a limit, banks write neither a value nor a currency. An empty value alone is a mistyped one. */
export const isLimit = (amount: Amount | null): amount is Amount => Boolean(amount?.currency);

/** The limits that can be set. Only a company has the joint ones. */
export const limitsToEdit = (limits: AuthorityLimits, isCompany: boolean) =>
  limitTypes.slice(0, isCompany ? 4 : 2).flatMap((type) => {
    const amount = limits[type];
    return amount ? { type, amount } : [];
  });

/** Who may not pay has no limits to see. */
export const limitsToShow = (
  { rights, limits }: Pick<AuthorityAccount, 'rights' | 'limits'>,
  isCompany: boolean,
) => (allowsPayments(rights) ? limitsToEdit(limits, isCompany).filter(({ amount }) => isLimit(amount)) : []);

export const isCurrent = ({ state }: Pick<Authority, 'state'>) =>
  state === 'AUTHORITY_ACTIVE' || state === 'AUTHORITY_WAIT';

export const isPending = ({ state }: Pick<Authority, 'state'>) =>
  state === 'AUTHORITY_NEEDCONFIRM' || state === 'AUTHORITY_NEEDF2FIDENTIFY';

/** The same rights as they are now: a change gives them another id, but neither another holder nor another start. */
export const findLatest = (authorities: readonly Authority[], shown: Authority) =>
  authorities.find(({ authorityId }) => authorityId === shown.authorityId) ??
  authorities.find(
    (other) =>
      other.authorized.code === shown.authorized.code &&
      other.dateOfStart === shown.dateOfStart &&
      isPending(other) === isPending(shown),
  );

export const isOwner = ({ profileType }: Authority) => profileType === ProfileType.AUTHORITY_TYPE_OWNER;

const byName = ({ authorized: a }: Authority, { authorized: b }: Authority) =>
  Number(a.name > b.name) - Number(a.name < b.name);

const startedFirst = (authorities: Authority[]) => [
  ...authorities.filter(({ state }) => state !== 'AUTHORITY_WAIT'),
  ...authorities.filter(({ state }) => state === 'AUTHORITY_WAIT'),
];

/** A private customer's owner or a company's administrators first; the rest in the bank's order. */
export const reOrderAuthoritiesArray = (authorities: readonly Authority[], customerType: CustomerType) => {
  const first = isCompany({ customerType })
    ? authorities.filter(({ isAdmin }) => isAdmin).sort(byName)
    : authorities.filter(isOwner);
  return [first, authorities.filter((authority) => !first.includes(authority))].flatMap(startedFirst);
};

/** Where the bank can't say what is left of them, the limits alone tell. */
const checkIfLimitsAreDifferent = (account: AuthorityAccount, { limits, availableLimits }: Authority) =>
  availableLimits
    ? !deepEqual(account.limits, limits) && !deepEqual(account.availableLimits, availableLimits)
    : limitTypes.some((type) => !deepEqual(account.limits[type], limits[type]));

/** The accounts that the details list after "All accounts". */
export const accountsWithOwnSettings = (authority: Authority) =>
  authority.accounts.filter(
    (account) =>
      account.rights !== authority.rights.defaultAccountRights ||
      checkIfLimitsAreDifferent(account, authority),
  );

export const getChangeReason = (authority: Authority, language: string) =>
  ({ et: authority.changeReasonET, en: authority.changeReasonEN, ru: authority.changeReasonRU })[language] ??
  null;
