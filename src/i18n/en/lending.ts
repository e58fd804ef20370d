/*
 * Supplies the English wording for credit card offers and for loans and leases as one nested
 * constant of strings, grouped by screen or product. There is no logic beyond a single call to
 * documentAddress, which runs once, when the module is first evaluated, and puts the address of
 * the credit card terms into the link inside businessLegalNotice. A new address therefore shows up
 * only after the module is loaded again. Varying values such as {{limit}}, {{amount}} and {{date}}
 * stay here as plain text, so whoever displays a string has to substitute them first.
 */
import { documentAddress } from '@/i18n/addresses';

export const lending = {
  creditCardOffer: {
    changeNames: {
      acceptance: 'Accepting the credit card offer',
      refusal: 'Declining the credit card offer',
    },
    overview: {
      title: 'Credit card offer',
      seeOffer: 'View offer',
    },
    title: 'Credit card offer',
    validTo: 'The offer is valid until ',
    seeTerms: 'View terms',
    linkedAccount: 'Linked account',
    creditLimit: 'Credit limit',
    signAgreement: 'Conclude the agreement',
    noRight: 'You have no right to accept this offer.',
    euroAccountNeeded: 'To accept this offer, you need a euro account that you may pay from.',
    hasEnded: 'This offer is no longer valid.',
    hasChanged:
      'The terms of the agreement have been changed in the meantime. Read the new agreement before you sign it.',
    agreementPreview: 'Preview agreement',
    terminateOffer: 'Decline offer',
    declineDetails: 'The offer will then end, and cannot be restored.',
    acceptInitialOffer: 'Accept offer',
    initialOfferTitle: 'We have an offer for you',
    initialOfferDetails: 'Credit card with a limit of {{limit}}\u00a0EUR',
    initialOfferRepaymentAmount: 'Monthly repayment',
    initialOfferBannerTitle: 'Credit card offer',
    initialOfferBannerDetails:
      'We are offering a business client credit card with a limit of {{limit}}\u00a0EUR.',
    businessLegalNotice: `By confirming the offer, you allow the bank to request data from third parties to assess the company’s creditworthiness and confirm that you have read <a href="${documentAddress('en', 'credit-card-terms')}">the standard terms and conditions of the credit card agreement</a>.`,
    manualProcessing: 'Thank you! We have received your application. We will get in touch with you shortly.',
  },
  loans: {
    title: 'Loan and leasing',
    myLoans: 'My loans and leases',
    newLoan: 'New application',
    notLoaded: {
      loans: 'Your loans could not be loaded.',
      smallLoans: 'Your small loans could not be loaded.',
      leases: 'Your leases could not be loaded.',
    },
    noLoans: 'You have no active loan and leasing agreements.',
    apply: 'Apply',
    applyApplication: 'Apply',
    financial: 'Financial lease',
    hirePurchase: 'Hire Purchase',
    smallLeasing: 'Loan agreement',
    assetName: 'Leased asset',
    agreementNumber: 'Agreement No',
    debt: 'Debt {{amount}}\u00a0{{currency}}',
    prePayment: 'Prepayment {{amount}}\u00a0{{currency}}',
    debtTitle: 'Debt',
    prePaymentTitle: 'Prepayment',
    balance: 'Loan balance',
    leasingBalance: 'Lease balance',
    nextPayment: 'Next payment {{date}}',
    loanLimit: 'Loan amount',
    leasingLimit: 'Lease amount',
    interest: 'Interest rate',
    yearly: 'per annum',
    marginal: 'Margin',
    interestChange: 'Next interest rate change',
    lastPayment: 'Term of agreement',
    loanManager: 'Your manager',
    euribor: 'Euribor',
    unusedLimit: 'Unused limit',
    facotringLimit: 'Factoring limit',
    warrantyAmount: 'Guarantee amount',
    contractEndDate: 'Term of agreement',
    amount: 'Amount',
    vat: 'VAT',
    factServiceFee: 'Service fee for handling invoice',
    maxFinancingDate: 'Latest deadline for financing of invoices (days)',
    billsFactDate: 'Deadline for submission of invoices for factoring',
    factAdvance: 'Factoring advance',
    factConditions: 'Factoring terms',
    warrantyDueDate: 'Term of guarantee',
    totalWarrantyDueDate: 'Term of total guarantee limit',
    warrantyFee: 'Guarantee fee',
    warrantyReceiver: 'Guarantee recipient',
    pending: 'Pending',
    terminated: 'Terminated',
    noRights: 'No rights to view loans.',
    privateLoans: {
      smallLoan: 'Small loan',
      leasing: 'Leasing',
      homeLoan: 'Home loan',
      mortgageLoan: 'Mortgage loan',
      refinancingLoan: 'Refinancing loan',
    },
    businessLoans: {
      businessLoan: 'Business loan',
      leasing: 'Leasing',
      apartmentLoan: 'Apartment association loan',
      warranty: 'Guarantee',
      factoring: 'Factoring',
    },
    smallLoan: {
      details:
        'A small loan helps you make bigger purchases or cover unexpected expenses. You need no collateral and can fill in the application in a few minutes.',
    },
    leasing: {
      details:
        'With leasing you can buy a new or used vehicle. You pay for it in instalments and use it right away.',
    },
    homeLoan: {
      details:
        'With a home loan you can buy, build or renovate a home. The loan is secured by real estate, and we agree on terms that fit your needs.',
    },
    mortgageLoan: {
      details:
        'You can use a mortgage loan for any purpose you need. It is secured by real estate that you own, so the interest is lower than on a loan without collateral.',
    },
    refinancingLoan: {
      details:
        'Combine your loans and instalment plans into one loan. From then on you make just one payment a month.',
    },
    businessLoan: {
      title1: 'Working capital loan',
      details1: ' helps to cover the company’s everyday expenses and seasonal fluctuations.',
      title2: 'Overdraft',
      details2: ' is there for you when the account is temporarily short of money.',
      title3: 'Investment loan',
      details3: ' is meant for buying equipment and expanding the business.',
      title4: 'real estate loan',
      details4: ' is suitable for buying, building or renovating business premises.',
      details5: 'Long-term ',
    },
    leasingBusiness: {
      details:
        'With leasing a company can acquire vehicles, machinery and equipment while keeping its working capital.',
    },
    apartmentLoan: {
      details:
        'With an apartment association loan you can renovate the building and make it more energy-efficient. The owners don’t have to mortgage their flats for it.',
    },
    warranty: {
      details:
        'A bank guarantee assures your business partner that the company will meet its obligations. If it doesn’t, the bank pays the guaranteed amount.',
    },
    factoring: {
      details:
        'With factoring you get the money for your sales invoices right away, without waiting for the due date.',
    },
    leasingSuccess: {
      title: 'Your application has been submitted.',
      details: 'We will contact you within 3 business days',
    },
    businessLoanSuccess: {
      title: 'Your application has been submitted.',
      details: 'We will contact you within 7 business days.',
    },
    businessWarrantySuccess: {
      title: 'Your application has been submitted.',
      details: 'We will contact you within 7 business days.',
    },
  },
} as const;
