// The products that can be applied for, and their pages in the internet bank.
import { IBANK_ROOT, ibankUri } from '@/core/network/endpoints';
import type { PlainTextKey } from '@/i18n/keys';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { resultCodeOf } from '@/ui/web/bankPage';
import type { WebViewMessage } from '@/ui/web/pageMessages';

/**
 * The order here is the order of the rows on the screen. These tuples are also the source of the
 * LoanProduct type, so a product added here must get its title and icon before the code compiles.
 */
export const PrivateLoans = ['SMALL_LOAN', 'LEASING', 'HOME_LOAN', 'MORTGAGE_LOAN'] as const;
export const BusinessLoans = ['BUSINESS_LOAN', 'LEASING', 'APARTMENT_LOAN', 'WARRANTY'] as const;
export type LoanProduct = (typeof PrivateLoans | typeof BusinessLoans)[number];

const ids = AutomationIds.loansAndLeases;

export const loanProducts: Record<LoanProduct, { title: PlainTextKey; automationId: string }> = {
  SMALL_LOAN: { title: 'loans.privateLoans.smallLoan', automationId: ids.smallLoan },
  LEASING: { title: 'loans.privateLoans.leasing', automationId: ids.leasing },
  HOME_LOAN: { title: 'loans.privateLoans.homeLoan', automationId: ids.homeLoan },
  MORTGAGE_LOAN: { title: 'loans.privateLoans.mortgageLoan', automationId: ids.mortageLoan },
  BUSINESS_LOAN: { title: 'loans.businessLoans.businessLoan', automationId: ids.businessLoan },
  APARTMENT_LOAN: { title: 'loans.businessLoans.apartmentLoan', automationId: ids.apartmentLoan },
  WARRANTY: { title: 'loans.businessLoans.warranty', automationId: ids.warranty },
};

/**
 * BUSINESS_LOAN is left out on purpose of the type: NewApplications builds its description from
 * paragraphs instead of one key.
 */
const descriptions = {
  SMALL_LOAN: 'loans.smallLoan.details',
  LEASING: 'loans.leasing.details',
  HOME_LOAN: 'loans.homeLoan.details',
  MORTGAGE_LOAN: 'loans.mortgageLoan.details',
  APARTMENT_LOAN: 'loans.apartmentLoan.details',
  WARRANTY: 'loans.warranty.details',
} as const;

/**
 * Leasing is the one product here that both customer kinds can see, and a company gets its own
 * text.
 */
export const getLoanDetailsString = (isCompany: boolean, product: keyof typeof descriptions) =>
  isCompany && product === 'LEASING' ? 'loans.leasingBusiness.details' : descriptions[product];

/**
 * Products other than leasing and the warranty share the business loan's text, private ones
 * included.
 */
export const successTextsOf = (product: LoanProduct) => {
  if (product === 'LEASING') return 'loans.leasingSuccess';
  return product === 'WARRANTY' ? 'loans.businessWarrantySuccess' : 'loans.businessLoanSuccess';
};

/**
 * SMALL_LOAN has no page here, since getLoanLink returns its address before it reads this table.
 * The names are the Estonian pages; a language suffix is added to them later.
 */
const pages = {
  LEASING: 'liisingtaotlusII',
  HOME_LOAN: 'laenutaotlusII',
  MORTGAGE_LOAN: 'laenutaotlusII',
  APARTMENT_LOAN: 'laen_korteriyhistu',
  BUSINESS_LOAN: 'laenutaotlus-jurisik',
  WARRANTY: 'garantiitaotlus',
} as const;

/**
 * For these an English-speaking customer gets the page without a suffix. Russian has no such
 * exceptions.
 */
const withoutEnglishPage: readonly LoanProduct[] = ['LEASING', 'APARTMENT_LOAN'];

type Applicant = { isCompany: boolean; language: string; hasSmallLoans: boolean };

export const getLoanLink = (product: LoanProduct, { isCompany, language, hasSmallLoans }: Applicant) => {
  // The small loan takes its language as a parameter instead of a suffix. A customer who already
  // has small loans lands on their overview, others on a new application.
  if (product === 'SMALL_LOAN') {
    const route = hasSmallLoans ? 'overview' : 'application/11111111-2222-4333-8444-555555555555/1';
    return `${ibankUri}/vaikelaen/#/${route}?locale=${language}`;
  }
  // A company's leasing has a page of its own, so it must be chosen before the suffix is added. In
  // Russian this gives "liisingtaotlus-jurisik-rus".
  const address = `${IBANK_ROOT}/${isCompany && product === 'LEASING' ? 'liisingtaotlus-jurisik' : pages[product]}`;
  if (language === 'ru') return `${address}-rus`;
  // In English, HOME_LOAN gives "laenutaotlusII-eng" and LEASING plain "liisingtaotlusII". Any
  // language other than Russian and English also gets the plain address.
  return language === 'en' && !withoutEnglishPage.includes(product) ? `${address}-eng` : address;
};

const formLabels = [
  'KorteriyhistuLaen',
  'LiisingEra',
  'LiisingJur',
  'PangalaenEra',
  'PangalaenJur',
  'KodulaenJur',
  'KodulaenEra',
];

/** The analytics action for the message that ended an application page. */
export const resultAction = (message: WebViewMessage) => {
  // The result code is preferred. An empty one falls through to the message text, and a message
  // that isn't text counts as empty.
  const formId = resultCodeOf(message) || (typeof message.message === 'string' ? message.message : '');
  // The match is exact: "LiisingEra Submitted" becomes "LiisingEra", while any other text is kept
  // after "UNKNOWN - ", so that new forms can be noticed in the reports.
  const label = formLabels.find((name) => formId === `${name} Submitted`) ?? `UNKNOWN - ${formId}`;
  // A status other than "OK", or none at all, is reported as a cancel.
  return `Returned from webview with ${message.status === 'OK' ? 'success' : 'cancel'} (${label})`;
};
