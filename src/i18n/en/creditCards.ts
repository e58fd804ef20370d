/*
 * Supplies the English wording for the card screens as one nested constant object, grouped by
 * screen and then by element. Most texts are plain literals, and those with double-brace
 * placeholders keep them as they are, for the code that displays the text to fill in. The support
 * phone number, opening hours and branch link come from the shared addresses module instead. Those
 * are built into their strings once, when this module loads, so the addresses must be ready by
 * then and a later change to them does not reach the finished texts.
 */
import { addresses, documentAddress } from '@/i18n/addresses';

export const creditCards = {
  ovCard: {
    validUntil: 'Valid until',
    limits: {
      success: 'Limits have been changed.',
    },
    creditSettings: {
      title: 'Credit',
      payToCreditAccountButton: 'Add money to your card',
      creditLimitButton: 'Credit limit',
      monthlyRepaymentButton: 'Monthly repayment',
      repaymentDateButton: 'Repayment day',
      overDraft: 'Own money added',
      finePrint:
        'We send an e-invoice automatically to the Internet Bank of your home bank when used limit or costs exceed 3€.',
    },
    repaymentDateSelector: {
      title: 'Repayment day',
      heading: 'On what date should the payment be made?',
      fineprint: 'The new repayment day will apply from the next month.',
      futureRepaymentDay: 'Starting from next month, your repayment date will be the {{date}}th.',
      extraInterestConfirmation: {
        title: 'Repayment day {{day}}.',
        details:
          'Interest is calculated on the entire amount of credit used from the 11th day of the invoice payment month up to the repayment date.',
      },
    },
    repaymentAmount: {
      title: 'Repayments',
      heading: 'How big should be your default monthly repayment?',
      limitHasChanged: 'The credit limit has changed in the meantime. Choose the repayment again.',
    },
    creditAmount: {
      title: 'Credit limit',
      confirmButton: 'Confirm',
      valueNotSelected: 'select suitable value',
      fineprint: 'The monthly repayment will change when the credit limit changes.',
      invalidValue: 'Amount must be between {{min}} and {{max}}.',
      invalidStep: 'The permitted step is 50\u00a0{{currency}}.',
    },
    topup: {
      infoPane: {
        title: 'Make a transfer here to pay money into your Orvandi Pluss account.',
        beneficiaryLabel: 'Beneficiary',
        accountLabel: 'Beneficiary’s account',
        referenceLabel: 'Reference number',
        copiedSuccessfully: 'Copied',
      },
    },
    orderNew: {
      title: 'Request card',
      extraCardTitle: 'Request extra card',
      receiverTitle: 'For whom would you like to request the card?',
      receiverTitleToAnotherPerson: 'For whom would you like to request the extra card?',
      toYourself: 'For myself',
      toSomeoneElse: 'For other person',
      accountOwner: 'For account holder',
      dailyPayment: 'Daily purchase limit (EUR)',
      dailyCashLimit: 'Daily cash limit (EUR)',
      finePrint:
        'Please note! When a new card is requested, the existing card will be closed automatically after the new card is activated.',
      continueButton: 'Next',
      agreementPreview: 'Preview agreement',
      sign: 'Conclude the agreement',
      form: {
        firstNameLabel: 'First name',
        lastNameLabel: 'Last name',
        nameError: 'Use only the letters a–z, õ, ä, ö and ü, spaces and hyphens.',
        personalCodeLabel: 'Personal identification code',
        personalCodeError: 'Invalid personal identification code.',
        ownPersonalCode:
          'This is your own code. To order a card for yourself, go back and choose “For myself”.',
        'consent.title': 'Terms and Conditions',
        'consent.details':
          'I confirm that the user of the extra card has agreed that Ruvo Pank checks, collects and processes their data for issuing an Orvandi Pluss extra card under the bank’s principles of processing client data, and that the operator of the Ruvo customer programme processes their data under the terms of the programme.',
      },
      success: {
        title: 'New card requested.',
        details: 'Your old Orvandi Pluss will be closed upon activation of your new card.',
        extraCard: 'Extra card requested.',
      },
      forbidden: {
        title: 'Sorry, your application cannot be submitted.',
        details: 'If necessary, contact customer support on  {{phoneNumber}} (Mo-Fr {{openHours}})',
      },
      ria: {
        error: {
          title: 'Submission of application failed',
          details: 'Please try again in a moment.',
        },
        forbidden: {
          title: 'Application does not fulfil conditions',
          details:
            'Unfortunately, we cannot offer you Orvandi Pluss on the basis of your application. We recommend the Ruvo Pank debit card: it is also a Ruvo loyalty card and gives you the same discounts in Ruvo stores.',
          orderDebit: 'Request debit card',
          cancel: 'No thanks',
        },
      },
    },
  },
  ovCardOverview: {
    validUntil: 'of which {{amount}}\u00a0EUR expires\u00a0on\n{{date}}',
    bonus: 'Ruvo bonus',
  },
  bpOverview: {
    validUntil: 'of which {{amount}}\u00a0EUR expires\u00a0on\n{{date}}',
    bonus: 'Ruvo bonus',
  },
  OVCardChangePin: {
    title: 'Change PIN',
    enterPinLabel: 'Enter new PIN',
    confirmPinLabel: 'Re-enter new PIN',
    continueButton: 'Next',
    pinMismatchWarning: 'PIN codes do not match.',
    confirmButton: 'Save new PIN',
    successLabel: 'New PIN has been saved successfully.',
    failureLabel: 'PIN code change failed.',
  },
  OVBlockedCard: {
    modal: {
      title: 'Would you like to block the card?',
      details: 'You can re-open the card within 90 days. You keep paying the monthly fee.',
    },
    title: 'Card is blocked',
    details: `Card transactions are temporarily suspended. You can re-open the card. If you lose your card, be sure to close it. To do that, call customer support on ${addresses.en.supportPhone} (${addresses.en.supportHours}).`,
    unBlockButton: 'Open card',
  },
  bonusPoints: {
    eurEqualsPoints: '1\u00a0EUR = {{points}} points',
    amountToReachLevel: 'Spend another {{sumToNextLevel}}\u00a0{{currency}} to get to level {{nextLevel}}.',
    bonusPointsStagesTitle: 'Bonus programme levels',
    bonusMoney: 'Bonus money',
    title: 'Bonus money',
    stages: 'Bonus programme levels',
    stage: 'level',
    youAreAtStage: 'Your level at present is {{stage}}.',
    howToEarnTitle: 'How can I earn bonus points?',
    howToUseTitle: 'How can I use my bonus points?',
    howToEarn:
      'You earn bonus points on every purchase in Ruvo stores. The higher your level, the more points you get for each euro. Levels are counted by the month: the more you buy during the month, the higher the level you reach.',
    howToUse:
      'You can pay for purchases in Ruvo stores with your bonus points. Every 1000 points take 1 euro off a purchase.',
    monthlyPaymentsFrom: 'Monthly purchases {{amount}}\u00a0EUR',
  },
  creditCard: {
    paymentCanceled: 'Payment cancelled',
    transferToCurrentAccount: {
      headerTitle: 'From card to account',
      availableBalance: 'Available funds {{amount}}\u00a0{{currency}}',
      descriptionLabel: 'Description',
      feeLabel: 'Charges',
      payerNameLabel: 'Payer',
      valueDateLabel: 'Payment date',
      defaultDescriptionValue: 'Payment from the card account to settlement account',
      finePrint:
        'NB! Payment from the card account to your settlement account, the service fee according to the price list is added.',
      submitButton: 'Pay',
      confirmButton: 'Confirm',
      cancelButton: 'Cancel',
      'cancel.title': 'Are you sure you want to terminate the transaction?',
    },
    transferToCreditAccount: {
      headerTitle: 'Payment to credit card',
      descriptionValue: 'Payment to credit card',
      form: {
        descriptionLabel: 'Description',
        usedCreditLabel: 'Used credit',
        interestAmountLabel: 'Interest calculated on this amount',
        availableBalance: 'Available funds {{amount}}\u00a0{{currency}}',
        submitButton: 'Pay',
      },
      confirmation: {
        title: 'Payment to credit card',
        payerNameLabel: 'Payer',
        descriptionLabel: 'Description',
        dateLabel: 'Payment date',
        confirmButton: 'Confirm',
        cancelButton: 'Cancel',
      },
      cancel: {
        title: 'Are you sure you want to terminate the transaction?',
      },
    },
    creditSettings: {
      title: 'Credit',
      prepaidAmount: {
        label: 'Prepayment',
        value: '{{amount}}\u00a0{{currency}}',
      },
      paymentButton: {
        fromCard: 'From card to account',
        toCard: 'Add money',
      },
      debtDetailsModal: {
        title: 'Debt {{amount}}\u00a0{{currency}}',
        details: 'We will cover the debt when money is received in the current account linked to the card.',
        closeButtonLabel: 'Close',
      },
      repayment: {
        nextPaymentDate: 'Next principal payment {{date}}',
        nextPaymentDateDetails: ' ',
        amountLabel: 'Credit repayment',
        accountLabel: 'Taken from\naccount',
        accruedInterestLabel: 'Interest accrued to date',
        bearingInterestAmountLabel: 'Interest-accruing amount to date',
        fixedPaymentFinePrint: 'Each month, I automatically repay all the credit used in the previous month.',
        usedLimit: 'Total credit used',
      },
      repaymentSettings: {
        title: 'Repayment settings',
        businessRepaymentMode: 'The whole amount used in the previous month',
        repaymentMode: {
          FREE: 'I will make repayments myself.',
          MONTHLYFIXED:
            'Each month I repay {{amount}}\u00a0EUR or, if I used less credit, the full amount used.',
          USEDLIMIT: 'Each month, I automatically repay all the credit used in the previous month.',
          UNDEFINED: 'Repayment method undefined',
        },
      },
      repaymentSettingsChange: {
        title: 'Repayments',
        modeSelect: {
          title: 'Set monthly repayment method',
          confirmAmountButton: 'Save',
          confirmButton: 'Confirm',
          FREE: 'Flexible repayments',
          MONTHLYFIXED: 'Fixed payment',
          USEDLIMIT: 'The whole amount used in the previous month',
          USEDLIMIT_BUSINESS: 'The whole amount used in the previous month',
        },
        monthlyAmount: {
          title: 'I determine the monthly instalment',
          placeholder: 'amount',
          constraintLabel: 'Minimum amount {{amount}}',
          minAmountWarning: 'Minimum amount is {{amount}}\u00a0EUR.',
          fineprint:
            'On the 10th day of the month, you will repay {{amount}} or the entire used limit if you’ve used less credit.',
        },
      },
      interest: {
        title: 'Interest rate',
        details: 'on used credit per year',
        interestFeePeriodLabel: 'Interest-free period',
        interestFeePeriodValue: 'up to {{days}} days',
      },
      monthlyCharges: {
        title: 'Discounted monthly fee',
        details: 'valid until {{date}}',
      },
    },
    sent: {
      title: 'Thank you! We have received your application.',
      details: 'We will contact you by e-mail or telephone within 3 working days.',
      terminated_details:
        'Having reviewed the data and documents you submitted, we must unfortunately inform you that Ruvo Pank is unable to offer you the requested credit card at the moment.',
      titleCompany: 'Your application has been submitted!',
      detailsCompany:
        'An account manager will contact you in a few working days to ask you some clarifying questions.',
    },
  },
  additionalCreditCard: {
    title: 'Requesting an extra card',
    creditCard: 'Credit card',
    virtualCard: 'Virtual card',
    plasticCard: 'Plastic card',
    virtualCardShort: 'Virtual card',
    plasticCardShort: 'Plastic card',
    contaclessLimit: 'Contactless payment limit',
    requestCard: 'Request card',
    cancel: 'Cancel',
    agreementNo: 'Agreement no',
    expiry: 'Expiry date of main card',
    forWhom: 'For whom would you like to request the extra card?',
    firstName: 'First name',
    lastName: 'Last name',
    idCode: 'Personal identification code',
    userLimits: 'User limits',
    onlinePayments: 'Online payments',
    contactlessPayments: 'Contactless payments',
    onePaymentAmount: 'The amount of one payment is up to {{amount}}\u00a0{{currency}}',
    monthlyLimit: 'Card’s monthly limit',
    cashLimit: 'Cash monthly limit',
    monthlyLimitInfo: 'Limit must be between {{min}} and {{max}}\u00a0{{currency}}',
    cashLimitInfo: 'Limit must be between {{min}} and {{max}}\u00a0{{currency}}',
    success: 'Extra card requested. It will appear in your card view soon.',
    failure: 'Ordering the extra card failed.',
    benefits: {
      virtual: {
        '1.title': 'No waiting for the post',
        '1.details':
          'You see the card in your mobile bank and can pay with it as soon as it has been activated.',
        '2.title': 'Pay with your phone or watch',
        '2.details': 'Add the card to your phone’s wallet and pay both in stores and online.',
        'business.2.details':
          'Add the card to your phone’s wallet and pay for company expenses both in stores and online.',
        '3.title': 'Kind to the environment',
        '3.details': 'A virtual card needs no plastic, no envelope and no delivery van.',
      },
      plastic: {
        '1.title': 'Pay everywhere',
        '1.details':
          'Pay with the card in stores, online and when travelling, and withdraw cash when you need it.',
        '2.title': 'Interest-free period',
        '2.details':
          'If you repay all the used credit within the interest-free period, you pay no interest on it.',
        '3.title': 'Purchase insurance',
        '3.details': 'Durable goods bought with the card are insured automatically.',
      },
      business: {
        '1.title': 'Pay everywhere',
        '1.details':
          'Pay for company expenses in stores, online and on business trips, and withdraw cash when you need it.',
        '2.title': 'Separate limits for each user',
        '2.details': 'Decide how much can be paid or withdrawn with each card in a month.',
        '3.title': 'Expenses in one place',
        '3.details':
          'You find the transactions of all cards in your mobile bank, so you always have an overview of the expenses.',
      },
    },
    info: {
      'private.1': `The user of the extra card must have been identified at Ruvo Pank. If this has not been done yet, they can do it at <a href="${documentAddress('en', 'branches')}">a bank branch</a>.`,
      'private.2': 'The extra card uses the credit limit of your card account.',
      'private.3': 'You can set separate limits for the extra card.',
      'private.4': 'The extra card has the same expiry date as the main card.',
      'private.5': 'The extra card is not closed or blocked together with the main card.',
      'company.1': `The user of the extra card must have been identified at Ruvo Pank. If this has not been done yet, they can do it at <a href="${documentAddress('en', 'branches')}">a bank branch</a>.`,
      'company.2': 'The extra card uses the credit limit of the company’s card account.',
      'company.3': 'You can set separate limits for the extra card.',
    },
  },
} as const;
