/*
 * Runs up to three bank queries side by side, turns leases into the shape of loans and folds the
 * results and states into one answer for the screen. Small loans also go to the store, which
 * serves as the memory of the last answer when a later one is incomplete.
 */
import { UserPermission } from '@/core/enumerations';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import type { Loan, LoanDetails } from '@/core/store/loans';
import { setSmallLoans } from '@/core/store/loans';
import { useProfileSelector, useUsernameSelector } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { checkIdentityCode } from '@/core/validation/personalCode';
import { useTranslation } from '@/i18n/useTranslation';
import { filterLeasingsByType, leasingCustomerId, mapLeasingContractToLoan } from './loanRecords';
import { sortLoansByState } from './loanRules';
import {
  GetActiveSmallLoanContractsDocument,
  GetLeasingContractListDocument,
  GetLoanListDocument,
} from './loans.generated';

/** One that can't be read again stays: it may be open. */
const withUnread = (contracts: LoanDetails[]) => [
  ...contracts,
  ...getState().loans.smallLoans.filter((last) => !contracts.some(({ loanId }) => loanId === last.loanId)),
];

/** Loans, small loans and leases as one query. A list that fails doesn't hide the other two. */
export const useLoanList = (): BankQuery<Loan[]> => {
  const profile = useProfileSelector();
  const username = useUsernameSelector();
  const { t } = useTranslation();
  const { customerNumber, isFakeVarnelProfile, rights } = profile;
  const mayViewLeasings =
    isFakeVarnelProfile ||
    rights.loanAgreement === UserPermission.VIEW ||
    rights.loanAgreement === UserPermission.FULL;

  const loans = useBankQuery(GetLoanListDocument, {
    select: (data) => data.getLoanList,
    // Such a number belongs to somebody who is no customer of the bank.
    skip: customerNumber === username || checkIdentityCode(customerNumber),
  });
  const smallLoans = useBankQuery(GetActiveSmallLoanContractsDocument, {
    // With errors, the contracts that came are completed from the store; when none came, the null
    // is passed on. Without errors the answer stands alone, so a loan that has ended drops out.
    select: ({ getActiveSmallLoanContracts: contracts }, errors) =>
      errors ? contracts && withUnread(contracts) : contracts,
    onData: (contracts) => dispatch(setSmallLoans(contracts)),
  });
  const leasings = useBankQuery(GetLeasingContractListDocument, {
    variables: { id: leasingCustomerId(profile, username) },
    select: (data) => data.getLeasingContractList,
    skip: !mayViewLeasings,
  });

  const queries = [loans, smallLoans, leasings];
  // Counts only a query that has nothing yet, so reading again in the background doesn't blank the
  // list.
  const isAwaited = queries.some(({ data, loading }) => loading && !data);
  const error = queries.find((query) => query.error)?.error;
  const missing = [
    loans.error && t('loans.notLoaded.loans'),
    smallLoans.error && t('loans.notLoaded.smallLoans'),
    leasings.error && t('loans.notLoaded.leases'),
  ];
  // Sorting keeps the given order within each group: loans, small loans, then leases.
  const list = sortLoansByState([
    ...(loans.data ?? []),
    ...(smallLoans.data ?? []),
    ...filterLeasingsByType(leasings.data ?? []).map((leasing) => mapLeasingContractToLoan(leasing, t)),
  ]);
  // While a list is still awaited, an empty result is undefined rather than [], so that nobody is
  // told too early that they have no loans.
  return {
    data: list.length === 0 && isAwaited ? undefined : list,
    // What has come is there, so the notice above it names the rest.
    error: error && list.length > 0 ? { ...error, message: missing.filter(Boolean).join('\n') } : error,
    loading: !error && queries.some(({ loading }) => loading),
    isPartial: queries.some(({ isPartial }) => isPartial),
    // Repeats only what failed, is loading or came in part. If just the leases were refused, one
    // request goes out.
    refetch: () =>
      Promise.all(
        queries
          .filter(({ error, loading, isPartial }) => error || loading || isPartial)
          .map(({ refetch }) => refetch()),
      ),
  };
};
