// Loans, small loans and leases come from three systems. The screens see them in one shape.
import type { Loan, LoanDetails } from '@/core/store/loans';
import { isCompany, type Profile } from '@/core/store/profileRecords';
import type { PlainTextKey, Translate } from '@/i18n/keys';
import type { GetLeasingContractDetailQuery, GetLeasingContractListQuery } from './loans.generated';

/**
 * Derived from the generated queries, so a changed field in the schema shows up as a type error in
 * the mappings below.
 */
type Leasing = NonNullable<GetLeasingContractListQuery['getLeasingContractList']>[number];
type LeasingDetails = NonNullable<GetLeasingContractDetailQuery['getLeasingContractDetail']>;

export const LeasingContractType = {
  FINANCIAL: 'Financial Lease',
  HIRE_PURCHASE: 'Hire Purchase',
  SMALL: 'Small Loan',
  LOAN: 'Loan',
} as const;

/**
 * Serves two purposes: it gives a contract its title, and its keys decide which contracts
 * filterLeasingsByType keeps. A type added here therefore also starts to appear in the list. Null
 * is allowed as a lookup key because a contract's type may be missing.
 */
const leasingTitles = new Map<string | null, PlainTextKey>([
  [LeasingContractType.FINANCIAL, 'loans.financial'],
  [LeasingContractType.HIRE_PURCHASE, 'loans.hirePurchase'],
  [LeasingContractType.SMALL, 'loans.smallLeasing'],
  [LeasingContractType.LOAN, 'loans.smallLeasing'],
]);

/** The id by which the leasing system knows the profile's customer. */
export const leasingCustomerId = (profile: Profile, username: string) => {
  // Checked before the flag below, so a company is known by its registration number in either
  // case.
  if (isCompany(profile)) return profile.regNumber;
  return profile.isFakeVarnelProfile ? username : profile.personalCode;
};

/**
 * Contracts without a type or with an unlisted one are dropped, as they would have no title.
 */
export const filterLeasingsByType = (leasings: Leasing[]) =>
  leasings.filter(({ contractType }) => leasingTitles.has(contractType));

/**
 * The fields that the list and the details have in common, so a lease looks the same in both.
 * State and subtype are filled with 0 because the shared shape requires them; isLeasing and
 * contractType tell what the record is. The contract number serves as both the id and the
 * agreement number.
 */
const leasingBasics = (leasing: Leasing | LeasingDetails, t: Translate) => {
  const title = leasingTitles.get(leasing.contractType);
  return {
    isLeasing: true,
    contractType: leasing.contractType,
    loanId: leasing.contractNo,
    loanAgreementNumber: leasing.contractNo,
    loanState: { value: 0 },
    loanSubType: { value: 0 },
    loanSubTypeTranslation: title ? t(title) : '',
    loanLimit: leasing.netCapitalAmountWithVAT,
    loanBalance: leasing.outstandingValue,
    loanDebt: leasing.totalOverdue,
  };
};

/**
 * The schedule number must not be undefined here. The card passes it to the details screen, where
 * an undefined one would make the lease be requested as a loan.
 */
export const mapLeasingContractToLoan = (leasing: Leasing, t: Translate): Loan => ({
  ...leasingBasics(leasing, t),
  scheduleNo: leasing.scheduleNo ?? '',
  scheduleVersion: leasing.scheduleVersion ?? '',
});

/**
 * The asset joins its name and registration number with a space, and the filter drops a missing
 * part, so there is no stray space. Only the code "EUR6" makes the rate floating, which decides
 * whether InterestPane unfolds. The next payment is wrapped in a schedule to match the path that
 * NextPaymentPane reads.
 */
export const mapLeasingDetailsToLoanDetails = (leasing: LeasingDetails, t: Translate): LoanDetails => ({
  ...leasingBasics(leasing, t),
  asset: [leasing.assetName, leasing.assetRegistrationNo].filter(Boolean).join(' '),
  loanEndDate: leasing.lastPaymentDate,
  isFloating: leasing.variableInterestCode === 'EUR6',
  loanInterest: leasing.currentInterestRatePrc,
  loanInterestBase: leasing.variableInterestPrc,
  loanInterestMargin: leasing.fixedInterestPrc,
  nextInterestChange: leasing.varInterestNexChDate,
  schedule: { nextPayment: { paymentDate: leasing.nextPaymentDate, totalAmount: leasing.nextPaymentAmount } },
  loanManager: leasing.salesPersonName,
  loanManagerPhone: leasing.salesPersonPhone,
  loanManagerEmail: leasing.salesPersonEmail,
});
