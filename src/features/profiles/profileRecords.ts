// Maps profile responses, in which most fields are nullable, to the records that screens rely on.
import { ContractStatus } from '@/core/enumerations';
import { profileInitialState } from '@/core/store/profile';
import {
  type Agreement,
  type BankAccount,
  type OvContract,
  ovContract,
  type PendingBiometricService,
  type PendingMastercardPayment,
  type Profile,
} from '@/core/store/profileRecords';
import { filterNullValues } from '@/core/values';
import type { GetAppProfileQuery, ProfileFieldsFragment } from './profile.generated';

/** Defaults: no accounts and no rights. */
const blank = profileInitialState.currentProfile;

const toAccount = (account: NonNullable<ProfileFieldsFragment['accounts']>[number]): BankAccount => ({
  ...account,
  accountAgeInMonths: account.accountAgeInMonths ?? 0,
  isDefault: account.isDefault ?? false,
  rights: account.rights ?? 'NO_PERMISSION',
});

/** A requested field can be null, but never absent. Defaults must not pass for "no rights, no accounts". */
const isWellFormed = ({ customerNumber, rights, accounts }: ProfileFieldsFragment) =>
  typeof customerNumber === 'string' &&
  typeof rights === 'object' &&
  (accounts === null || Array.isArray(accounts));

/** Throws on a response of the wrong shape. */
export const toProfile = (
  answer: ProfileFieldsFragment & { isFakeVarnelProfile?: boolean | null },
): Profile => {
  if (!isWellFormed(answer)) throw new Error('Malformed profile in the response');
  return {
    ...blank,
    ...filterNullValues(answer),
    customerAddress: answer.customerAddress,
    customerPostalAddress: answer.customerPostalAddress,
    cdq: { ...blank.cdq, ...filterNullValues(answer.cdq ?? {}) },
    customerManager: { ...blank.customerManager, ...filterNullValues(answer.customerManager ?? {}) },
    debtFlags: { ...blank.debtFlags, ...filterNullValues(answer.debtFlags ?? {}) },
    accounts: answer.accounts?.map(toAccount) ?? [],
  };
};

export const searchProfiles = (profiles: Profile[], query: string) =>
  profiles.filter(({ customerName }) => customerName.toLowerCase().includes(query.toLowerCase()));

type Answer = NonNullable<GetAppProfileQuery['getAppProfile']>;

export const toContract = (answer: NonNullable<Answer['ovContract']>): OvContract => ({
  ...answer,
  status:
    Object.values(ContractStatus).find((status): status is ContractStatus => status === answer.status) ??
    ContractStatus.DRAFT,
});

type AnsweredService = NonNullable<Answer['pendingBiometricAuthentications']>[number];

const toPendingService = ({
  challenge,
  ...service
}: Omit<AnsweredService, 'challenge'> & Partial<AnsweredService>): PendingBiometricService => ({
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

export const toAppProfile = (answer: Answer | null | undefined): AppProfile => ({
  age: answer?.age ?? 0,
  isUnderage: answer?.isUnderage ?? false,
  agreements:
    answer?.agreements?.map((agreement) => ({
      ...agreement,
      profiles: agreement.profiles.map(toProfile),
    })) ?? [],
  ovContract: answer?.ovContract ? toContract(answer.ovContract) : ovContract,
  pendingMastercardPayments: answer?.pendingMastercardPayments ?? [],
  pendingBiometricPayments: answer?.pendingBiometricPayments?.map(toPendingService) ?? [],
  pendingBiometricAuthentications: answer?.pendingBiometricAuthentications?.map(toPendingService) ?? [],
  serverTime: answer?.serverTime ?? '',
});
