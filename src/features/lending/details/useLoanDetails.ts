/*
 * Loads the details of one loan and returns them in the same query shape, whichever of three
 * sources they come from. The route's parameters choose the source: a schedule number means a
 * lease, the small loan subtype means the store, and the rest go to the loan query. Both queries
 * are called on each render, as hooks must be, and their skip flags keep the unneeded one from
 * being sent.
 */
import type { StackParams } from '@/banking/navigation/routes';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import type { LoanDetails } from '@/core/store/loans';
import { useProfileSelector, useUsernameSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { leasingCustomerId, mapLeasingDetailsToLoanDetails } from '@/features/lending/loans/loanRecords';
import { SMALL_LOAN } from '@/features/lending/loans/loanRules';
import {
  GetLeasingContractDetailDocument,
  GetLoanDetailsDocument,
} from '@/features/lending/loans/loans.generated';
import { useTranslation } from '@/i18n/useTranslation';

/** A loan or a lease is refetched. A small loan comes from the loans tab's list. */
export const useLoanDetails = ({
  loanId,
  loanSubType,
  scheduleNo,
  scheduleVersion = '',
}: StackParams['LoanDetails']): BankQuery<LoanDetails> => {
  const crmId = leasingCustomerId(useProfileSelector(), useUsernameSelector());
  const smallLoan = useSelector(({ loans }) => loans.smallLoans.find((loan) => loan.loanId === loanId));
  const { t } = useTranslation();
  // An empty string counts as a lease too: mapLeasingContractToLoan writes '' when the contract
  // has no schedule number. A truthiness check would send such a lease to the loan query.
  const isLeasing = scheduleNo !== undefined;
  const isSmallLoan = loanSubType === SMALL_LOAN;

  const loan = useBankQuery(GetLoanDetailsDocument, {
    variables: { loanId },
    select: (data) => data.getLoanDetails,
    skip: isLeasing || isSmallLoan,
  });
  const leasing = useBankQuery(GetLeasingContractDetailDocument, {
    variables: { request: { crmId, contractNo: loanId, scheduleNo, scheduleVersion } },
    select: (data) => data.getLeasingContractDetail,
    skip: !isLeasing,
  });

  // The data is mapped only once it has arrived; until then the query's own empty value passes
  // through.
  const lease = { ...leasing, data: leasing.data && mapLeasingDetailsToLoanDetails(leasing.data, t) };
  // The loan query is skipped here, and just its data is replaced. If the store's list doesn't
  // hold the id, the data is undefined.
  const otherLoan = isSmallLoan ? { ...loan, data: smallLoan } : loan;
  return isLeasing ? lease : otherLoan;
};
