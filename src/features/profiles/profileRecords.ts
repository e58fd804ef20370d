// Maps profile responses, in which most fields are nullable, to the records that screens rely on.
import type { GraphQLFormattedError } from 'graphql';
import { getAccount, getAccountIndex } from '@/banking/accounts/accountSelection';
import { isUnreadable } from '@/banking/unreadable';
import { ContractStatus, UserPermission } from '@/core/enumerations';
import { emptyAmount } from '@/core/money/basics';
import { profileInitialState } from '@/core/store/profile';
import {
  type Agreement,
  type BankAccount,
  defaultFirst,
  type OvContract,
  ovContract,
  type PendingBiometricService,
  type PendingMastercardPayment,
  type Profile,
} from '@/core/store/profileRecords';
import { filterNullValues, includesText } from '@/core/values';
import type { GetAppProfileQuery, ProfileFieldsFragment } from './profile.generated';

/** Defaults: no accounts and no rights. */
const blank = profileInitialState.currentProfile;

const blankAccount = {
  balance: emptyAmount,
  usable: emptyAmount,
  reserved: emptyAmount,
  overdraft: emptyAmount,
  // Unknown: its statement may go back as far as the user asks.
  accountAgeInMonths: Number.POSITIVE_INFINITY,
  isDefault: false,
  rights: UserPermission.NONE,
};

type AccountFields = NonNullable<ProfileFieldsFragment['accounts']>[number];

/** In the order in which they are shown. */
const toAccounts = (response: readonly AccountFields[], known: readonly BankAccount[]): BankAccount[] => {
  const accounts = response.map((account) => ({
    ...account,
    ...blankAccount,
    ...getAccount(known, account, undefined),
    ...filterNullValues(account),
  }));
  const added = accounts.filter((account) => getAccountIndex(known, account) < 0);
  return defaultFirst([...known.map((account) => getAccount(accounts, account, account)), ...added]);
};

/** A requested field can be null, but never absent. Defaults must not pass for "no rights, no accounts". */
const isWellFormed = ({ customerNumber, rights, accounts }: ProfileFieldsFragment) =>
  customerNumber !== undefined &&
  typeof rights === 'object' &&
  (accounts === null || Array.isArray(accounts));

/** Throws on a response of the wrong shape. `known`: what a partial response lacks stays as it is there. */
export const toProfile = (
  response: ProfileFieldsFragment & { isFakeVarnelProfile?: boolean | null },
  known = blank,
): Profile => {
  if (!isWellFormed(response)) throw new Error('Malformed profile in the response');
  const mayViewAccounts = response.rights?.canViewAccounts !== false;
  return {
    ...known,
    ...filterNullValues(response),
    cdq: { ...known.cdq, ...filterNullValues(response.cdq ?? {}) },
    customerManager: { ...known.customerManager, ...filterNullValues(response.customerManager ?? {}) },
    debtFlags: { ...known.debtFlags, ...filterNullValues(response.debtFlags ?? {}) },
    rights: { ...known.rights, ...filterNullValues(response.rights ?? {}) },
    accounts: toAccounts(response.accounts ?? [], mayViewAccounts ? known.accounts : []),
  };
};

/** Accounts or rights that the bank could not read are not an empty list, or none. */
export const isUnread = (
  { accounts, rights }: Pick<ProfileFieldsFragment, 'accounts' | 'rights'>,
  errors?: readonly GraphQLFormattedError[],
) =>
  (accounts === null && rights?.canViewAccounts !== false && isUnreadable(errors, 'accounts')) ||
  (rights === null && isUnreadable(errors, 'rights'));

export const searchProfiles = (profiles: Profile[], query: string) =>
  profiles.filter(({ customerName }) => includesText(customerName, query));

type AppProfileResponse = NonNullable<GetAppProfileQuery['getAppProfile']>;

/** The profile with which the person begins. */
export const preferredOf = <Listed extends { isDefault: boolean | null }>(
  profiles: readonly Listed[] | null | undefined,
) => profiles?.find(({ isDefault }) => isDefault) ?? profiles?.[0];

export const toContract = (response: NonNullable<AppProfileResponse['ovContract']>): OvContract => ({
  ...response,
  status:
    Object.values(ContractStatus).find((status): status is ContractStatus => status === response.status) ??
    ContractStatus.DRAFT,
});

type PendingServiceResponse = NonNullable<AppProfileResponse['pendingBiometricAuthentications']>[number];

const toPendingService = ({
  challenge,
  ...service
}: Omit<PendingServiceResponse, 'challenge'> & Partial<PendingServiceResponse>): PendingBiometricService => ({
  ...service,
  ...(challenge && { challenge }),
});

/** The signed-in person's agreements and pending requests. */
export type AppProfile = {
  age: number;
  isUnderage: boolean;
  agreements: Agreement[];
  ovContract: OvContract;
  pendingMastercardPayments: PendingMastercardPayment[];
  pendingBiometricPayments: PendingBiometricService[];
  pendingBiometricAuthentications: PendingBiometricService[];
  serverTime: string;
};

const blankAgreement: Agreement = {
  username: '',
  authenticatedUserCode: '',
  firstName: '',
  lastName: '',
  agreementId: '',
  customerNumber: '',
  profiles: [],
};

export const toAppProfile = (response: AppProfileResponse | null | undefined): AppProfile => ({
  age: response?.age ?? 0,
  isUnderage: response?.isUnderage ?? false,
  agreements:
    response?.agreements?.map((agreement) => ({
      ...blankAgreement,
      ...filterNullValues(agreement),
      profiles: agreement.profiles?.map((profile) => toProfile(profile)) ?? [],
    })) ?? [],
  ovContract: response?.ovContract ? toContract(response.ovContract) : ovContract,
  pendingMastercardPayments: response?.pendingMastercardPayments ?? [],
  pendingBiometricPayments: response?.pendingBiometricPayments?.map(toPendingService) ?? [],
  pendingBiometricAuthentications: response?.pendingBiometricAuthentications?.map(toPendingService) ?? [],
  serverTime: response?.serverTime ?? '',
});
