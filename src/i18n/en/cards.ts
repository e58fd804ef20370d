/*
 * Supplies the English wording for cards: the overview, ordering, activation, limits, PIN and CVC,
 * wallets, statements and consents. Two kinds of gaps are filled at different times. Names in
 * double braces stay in the text until it is looked up with its values, while the support hours
 * and document addresses are inserted once, when the module loads. The object is spread into the
 * English texts, so its outermost keys stand beside those of the other parts and must not clash
 * with them.
 */
import { addresses, documentAddress } from '@/i18n/addresses';

export const cards = {
  cardsView: {
    changeNames: {
      withdrawal: 'Cancelling the transfer of {{amount}}',
      blocking: 'Blocking {{card}}',
      opening: 'Reopening {{card}}',
      closing: 'Closing {{card}}',
      activation: 'Activating {{card}}',
      limits: 'Limits of {{card}}',
      pin: 'New PIN of {{card}}',
      repayment: 'Repayment settings of {{card}}',
      order: 'Order of a debit card',
      extraCard: 'Order of an extra card',
      loyaltyCard: 'Order of an Orvandi Pluss card',
      loyaltyContract: 'Orvandi Pluss agreement',
      consent: 'Your choice about offers',
    },
    notLoaded: {
      DEBIT: 'Your debit cards could not be loaded.',
      CREDIT: 'Your credit cards could not be loaded.',
      OV: 'Your Orvandi Pluss cards could not be loaded.',
    },
    noPermissionsAtAll: 'No rights to view cards.',
    title: 'Cards',
    extraCard: 'Extra card',
    extraCardFromAnotherPerson: 'From another person',
    availableCredit: 'Available credit',
    validity: 'Valid thru',
    offerValidity: 'Offer valid thru',
    actions: {
      credit: 'Credit',
      debt: 'Debt',
      lock: 'Block\u202f',
      block: 'Block',
      pin: 'PIN',
      transactions: 'Operations',
      settings: 'Settings',
      orderAdditional: 'Request extra card',
      limits: 'Limits',
      orderExtra: 'Request a new card',
      creditCardAgreement: 'Agreement',
      cardNumber: 'Card number',
      cardCvv: '*{{cardNumber}}/CVC',
      partners: 'Offers',
    },
    changedElsewhere: {
      active: 'This card is already active.',
      blocked: 'This card has been blocked.',
      closed: 'This card has been closed.',
      expired: 'This card has expired.',
    },
    state: {
      onItsWay: 'On its way',
      notActivated: 'Not activated',
      blocked: 'Blocked',
      expired: 'Expired',
      closed: 'Closed',
    },
    blocked: {
      title: 'Card is blocked',
      details:
        'Card transactions are temporarily suspended. You can re-open the card. If you lose your card, be sure to close it.',
      usersBlock:
        'If the card’s user has blocked it, they can re-open it too. To rule that out, close it permanently.',
      openCard: 'Open card',
      closePermanently: 'Close permanently',
    },
    creditCard: {
      noContract: {
        title: 'The agreement has not been concluded yet',
        details: 'To use your credit card, please conclude the credit card agreement.',
        signContractButton: 'Conclude the agreement',
      },
      plastic: {
        contractSigned: 'The agreement has been signed.',
        activateWhenRecieved: 'Please activate the card once it has reached you.',
        companyActivateWhenRecieved:
          'The card will reach your business address within seven days. Please activate the card once it has arrived.',
      },
      virtual: {
        contractSigned: 'The agreement has been signed.',
        activateWhenRecieved:
          'You can start using the card straight away. You can see its number and PIN under the card.',
      },
    },
    orderNew: {
      title: 'Request new card',
      details: 'Make a suitable choice',
      orderNewButton: 'Request',
    },
    unblock: {
      success: 'Now you can use the card again!',
    },
    activate: {
      title: 'Card requested',
      additionalCardTitle: 'Additional card requested',
      replacementCardTitle: 'Replacement card requested',
      arrivedWithPost: 'The card will arrive by post',
      details: 'Activate the card when you receive it.',
      orderPlaced: 'Ordered',
      arrived: 'Delivered',
      latest: '{{date}} at the latest',
      activateButton: 'Activate card',
      ready: {
        title: 'The card is ready',
        details: 'You can collect the card at: {{cardOfficeName}}',
      },
      notOwner: {
        details: 'The card can be activated by the account holder or an authorised person.',
      },
    },
    viewPin: {
      confirmation: 'Do you want to see your card PIN?',
      confirmationDetails: 'To view the PIN, please identify yourself once more.',
      title: 'PIN',
      footer: 'If needed, you can view PIN again later.',
      'details.debit': 'Ruvo debit card (*{{cardNumber}})',
      'details.credit': 'Ruvo credit card (*{{cardNumber}})',
    },
    viewCvc: {
      confirmation: 'Do you wish to view the card number and CVC code?',
      confirmationDetails: 'Please identify yourself again to view and copy the card number and CVC code.',
      cardNumberTitle: 'Copy card number',
      cardCvvTitle: 'Copy CVC',
      cardNumberCopied: 'Card number copied',
      cardCvvCopied: 'CVC copied',
      cvcTitle: 'CVC code',
      cvcCopied: 'CVC code copied',
    },
    blockCard: {
      title: 'Block card',
      details: 'Do you want to block the card or close it completely?',
      blockTemporary: {
        title: 'Block',
        details: 'You can reopen the card.',
      },
      blockPermanently: {
        title: 'Close permanently',
        details: 'Card cannot be opened.',
      },
      blockCardPermanentlySuccess: {
        title: 'Card is closed!',
        orderNew: 'Request new card',
      },
      blockPermanentlyModal: {
        title: 'Would you like to close the card permanently?',
        details: 'A closed card cannot be reopened.',
      },
      failed: `Blocking the card failed. Please try again, or call us at {{phone}} (${addresses.en.supportHours}).`,
      callUs: `If the card is lost, call us at {{phone}} (${addresses.en.supportHours}) and we will block it.`,
      closeFailed: `Closing the card failed. Please try again, or call us at {{phone}} (${addresses.en.supportHours}).`,
      unblockModal: {
        title: 'Would you like to open the card?',
      },
    },
    cardNumberModal: {
      servicingAccountLabel: 'Account linked to card ',
      copyCardNumberButton: 'Copy card number',
      copySuccessful: 'Card number copied',
      creditAccount: 'Credit account',
      servicingAccountDetails: 'Credit card repayments and fees are taken from this account.',
      contractNumber: 'Agreement no {{number}}',
    },
    ovCardBubbleModal: {
      title: 'Agreement holder',
    },
    creditActivation: {
      title: 'Activate card',
    },
    activation: {
      settingsTitle: 'Review settings',
      nextButton: 'Next',
      limits: {
        notSelectedValue: 'not selected',
        paymentDailyLimit: 'Daily payment limit (EUR)',
        paymentDailyLimitWithoutCurrency: 'Daily payment limit',
        cashDailyLimit: 'Daily cash limit (EUR)',
        monthlyLimit: 'Total monthly limit (EUR)',
        monthlyLimitTooSmall: 'Monthly limit cannot be smaller than daily limit.',
        limitOutOfRange: 'Limit must be between {{min}} and {{max}}.',
        halfLimitError: 'Maximum monthly limit of cash withdrawals is half of monthly card limit.',
        eCommerceAllowed: 'Online payments',
        contactlessPayments: 'Contactless payments',
        contactlessPaymentsWithDevices: 'Contactless payments with smart devices',
        maxContactlessLimitValue: 'The amount of one payment \nis up to {{value}}\u00a0EUR',
        cardMonthlyLimit: 'Card’s monthly limit (EUR)',
        cashMonthlyLimit: 'Cash monthly limit (EUR)',
        currentlyFree: 'Available {{amount}}\u00a0{{currency}}',
        purchaseProtection: 'Purchase insurance',
        purchaseProtectionStatus: 'Active',
        purchaseProtectionDetails:
          'Durable goods that you buy with this card are insured automatically. Keep the receipt. If something happens to your purchase, let us know.',
        activated: 'Activated',
        walletTitle: '{{platform}} Wallet',
        walletDetails: {
          added: 'Card added',
          notAdded: 'Card not added',
          waitingForVerification: 'Waiting for verification',
        },
      },
      verification: {
        title: 'Enter CVC code',
        details: 'CVC code you’ll find on the back of the card.',
        signButton: 'Conclude the agreement',
        confirmButton: 'Activate',
        invalidActivationPin:
          'Entered digits are not correct. Please check the CVC code on the back of the card.',
        tooManyTriesTitle: 'Card activation failed.',
        tooManyTriesDetails: `To activate your card, please visit <a href="${documentAddress('en', 'branches')}">the nearest branch of the bank</a>.`,
      },
      errors: {
        title: 'Card activation failed',
        details: 'Please try again in a moment.',
        closeErrorButton: 'Close',
      },
    },
    debitActivation: {
      title: 'Activate card',
      activationSuccess: {
        title: 'Card has been activated!',
        virtualTitle: 'Virtual card is ready to use.',
        showPinButton: 'View PIN',
        'details.1':
          'We will display the PIN for the next 90 seconds. To view the PIN, please identify yourself once more.',
        'details.2': 'If needed, you can view it again later.',
      },
    },
    ovActivation: {
      title: 'Card has been activated!',
      details: 'The card’s PIN will be sent to you via SMS.',
    },
    contactlessPaymentsLimit: {
      title: 'Contactless payment limit',
      subTitle: 'How large can one contactless payment be?',
      confirmButton: 'Save',
      constraintsLabel: 'The limit can be from {{minValue}} to {{maxValue}}\u00a0EUR',
      upperLimitWarning: 'The limit can be up to {{value}}\u00a0EUR.',
      lowerLimitWarning: 'The limit must be at least {{value}}\u00a0EUR.',
      inputPlaceholder: 'amount',
    },
    ordering: {
      obstacle: {
        noAccount: 'To order a card, you need an account with us.',
        noRight: 'You don’t have the right to order this card.',
        hasOffer: 'You already have a credit card application or offer.',
      },
      title: 'New card',
      success: 'Card requested',
      successDetails: 'It will appear in your card view soon.',
      creditLimitStep: 'The permitted step is {{amount}}\u00a0{{currency}}.',
      creditLimitTitle: 'How big of a credit limit would you like?',
      creditLimitBusinessNotification:
        'On the 10th of each month, the entire credit limit used in the previous month is automatically deducted from the current account linked to the card.',
      creditLimit: 'Credit limit',
      repaymentChoiceTitle: 'Select repayment method',
      cardTypeChoiceTitle: 'Select card type',
      repaymentChoice: 'Repayment method',
      repaymentChoiceBusiness: 'Repayment',
      contactDataTitle: 'My details',
      cardUsers: 'Card users',
      addNew: 'Add new',
      contactMissing: 'Add the contact person’s e-mail and phone.',
      ownContactMissing: 'Add your e-mail and phone.',
      addCardUserEmpty: 'Add at least one card user.',
      addCardUserTitle: 'Card user',
      addCardUserTitleEdit: 'Card user',
      addCardUserName: 'First name',
      addCardUserLastName: 'Last name',
      addCardUserPersonalCode: 'Personal identification code',
      addCardUserDelete: 'Remove user',
      addCardUserSubmit: 'Confirm',
      addCardUserSubmitEdit: 'Confirm',
      addCardUserBackButton: 'Cancel',
      personalData: 'Personal data',
      contactData: 'Contact info',
      contactDataBusiness: 'Company information',
      businessName: 'Company name',
      businessRegId: 'Registration code',
      contactName: "Contact person's name",
      contactAddress: 'Contact address',
      email: 'E-mail',
      contactEmail: "Contact person's e-mail",
      phone: 'Phone',
      contactPhone: "Contact person's phone",
      personalCodeNumberValidationError: 'Invalid personal identification code.',
      cardUserAlreadyListed: 'This person is already on the list.',
      nameValidationError: 'Invalid name',
      deliveryBusinessNotification:
        "The card will be posted to the address of the company's registered office. Please make sure the address is correct.",
      operationAddress: 'Address of main place of activity',
      addNewAddressTitle: 'Add new contact address',
      obligationsTitle: 'Liabilities',
      obligationsInfo: 'Please indicate only those liabilities that are not financed by Ruvo Pank.',
      financialsTitle: 'Financial reports',
      creditLiabilities: 'Monthly obligations',
      financialsAddFile: 'Attach file',
      financialsAddFileInfo: '.pdf or .asice, up to 1 MB in size.',
      addNewDocument: 'Choose file',
      loans: 'Monthly liabilities',
      loansInfo: 'The total amount of my monthly liabilities, eg home loan, small loan, lease, installment.',
      creditLimits: 'Total credit limits',
      creditLimitsInfo:
        'The total amount of credit limits issued to me under credit card or overdraft agreements.',
      zeroIfNone: 'Enter 0 if you have none.',
      submit: 'Apply',
      confirmationsTitle: 'Confirmations',
      iConfirm: 'I confirm that:',
      legalCreditCardOrderSuccess:
        'Thank you! We have received your application.\nYour account manager will be in touch with you within a couple of working days to ask a few clarifying questions.',
      taxesConsentTitle: 'Taxation data of natural person',
      offerTitle: 'Offer',
      offerInProgress: 'We are analyzing your application.',
      offerInProgressDetails:
        ' Usually it does not take longer than a few minutes. The answer will available in the Internet and mobile bank.',
      details1: 'We review your application.',
      details2: 'We make you an offer.',
      details3: 'If the offer suits you, you can conclude the agreement straight away.',
      lookOffer: 'View offer',
      offerModalTitle: 'Credit card application',
      consentsSuccess: 'Your consent has been granted.',
      toWhom: 'Who is the card for?',
      ccAgreement: 'Credit card agreement',
      ccAgreementSign: 'Sign',
      ccOfferSummary: 'Summary',
      sign: 'Sign',
      virtualCard: 'Virtual card',
      virtualCardDetails: 'By choosing a virtual card you help save the environment!',
      protection: 'Purchase insurance',
      protectionDetails: 'With our cards your purchases of durable goods are insured.',
      'cardData.title': 'For whom would you like to request the card?',
      'cardSettings.title': 'Check your settings',
      debitSuccessTitle: {
        otherAuthorisedProfile: 'Your card will be posted to account holder’s contact address.',
        other: 'The card has been ordered and will arrive at the address indicated within five days.',
        message: 'Order received.',
      },
      debitSuccessDetails: {
        default:
          'Once you have received your card, do not forget to activate it in the Internet Bank or Mobile Bank. You can view the PIN for your new card in the Internet Bank or Mobile Bank once the card has been activated.',
        stolen:
          'If possible, close your existing card so that it cannot be misused. Submit a statement to query any suspect transactions. If the card user has an active card with this account, the existing card will be closed when the new card is activated.',
        suspiciousTransaction:
          'If possible, close your existing card so that it cannot be misused. Submit a statement to query any suspect transactions. If the card user has an active card with this account, the existing card will be closed when the new card is activated.',
        other:
          'If the card user has an active card with this account, the existing card will be closed when the new card is activated.',
        message: 'If necessary, we will contact you to clarify any details.',
      },
      confirmation: {
        relatedAccount: 'Linked account',
        cardOwner: 'Card user',
        deliveryAddress: 'Where do we send it',
        pin: 'PIN',
        pinDetails:
          'You can view the PIN for your card in the Internet Bank or Mobile App once the card has been activated.',
        confirmButton: 'Request card',
        cardWillBeClosed: 'Your existing card will be closed',
        cardWillBeClosedDetails:
          'If the card user has an active card linked to this account, the existing card is closed when the new card is activated.',
        feeTitle: 'Card issuance fee {{amount}}\u00a0{{currency}}',
        feeDetails:
          'The fee for issuing a card is debited from the account linked to the card when the order for the card is placed',
        reason: 'Reason for replacement of card?',
      },
      wallet: {
        addToWalletTitle:
          'Would you like to add the card to {{type}} Wallet and start using it straight away?',
        addToWalletDescription:
          'Please activate the physical card as soon as it reaches you. That way you can make the most of all the options of the physical card like our extensive cash network.',
      },
      settings: {
        contactlessNotification:
          'With smart devices such as rings, bracelets or key rings, you can make contactless payments up to the chosen limit without a PIN. The PIN is asked after several payments in a row or when the payments exceed 150 euros in total. Payments with a phone wallet follow the payment limits of the card instead.',
        contactlessNotAvailableNotification: 'Contactless payments are not available with this card.',
      },
      address: {
        missing: 'Add the address where we can send the card.',
        title: 'To which address do we send your new card?',
        updateConsent: 'I agree that the bank may change my contact address.',
        updateConsentExtraCard:
          'I agree that the bank may change the contact address of the extra card’s user.',
        notFound: 'Address not found',
        noMatches: 'No matches found',
        enterAddressManually: 'Enter the address manually.',
        enterManuallyTitle: 'Add new contact address',
        noMatchesLink: 'Can’t find your address? ',
        noMatchesLinkClickable: 'Enter it manually.',
        continueButton: 'Next',
        confirmOrderButton: 'Confirm order',
        hasChanged: 'The contact address has changed in the meantime. Please check it.',
        changeConsentTitle: {
          own: 'Do you want to change your contact address?',
          others: 'Do you want to change the contact address of {{name}}?',
        },
        changeConsentDetails: {
          own: 'Your contact address in the bank will change when you change the address.',
          others: 'The contact address of {{name}} in the bank will change when you change the address.',
        },
        change: 'Change',
        contactAddress: 'Contact address',
        confirmButton: 'Confirm',
        backButton: 'Cancel',
        manualForm: {
          country: 'Country',
          streetHouseApartment: 'Village, street address',
          cityCounty: 'City or county',
          postalCode: 'Postal code',
          countryTitle: 'Select a country',
          notFound: 'Country not found',
        },
      },
      types: {
        DEBIT: {
          name: 'Debit card',
          selectTypeButton: 'Request card',
          sign: 'Conclude the agreement',
          slogans: [
            {
              title: 'Also your Ruvo loyalty card',
              details: 'You get loyalty discounts in Ruvo stores and earn bonus money with every purchase.',
              virtualTitle: 'Ready to use in minutes',
              virtualDetails:
                'There is no need to wait for the post. Order the card here and start paying straight away.',
            },
            {
              title: 'Purchase insurance',
              details: 'Durable goods bought with the card are insured automatically.',
              virtualTitle: 'Pay with your phone or watch',
              virtualDetails:
                'Add the card to your phone’s wallet and pay wherever contactless payments are accepted.',
            },
            {
              title: 'Cash at the store checkout too',
              details: 'Besides ATMs, you can withdraw and deposit cash at the checkouts of Ruvo stores.',
              virtualTitle: 'Kind to the environment',
              virtualDetails: 'A virtual card needs no plastic, no envelope and no delivery van.',
            },
          ],
          business: {
            slogans: [
              {
                title: 'Company expenses in one place',
                details:
                  'Card payments go straight to the company’s account statement, so you always have an overview of the expenses.',
                virtualTitle: 'Ready to use in minutes',
                virtualDetails:
                  'There is no need to wait for the post. Order the card here and start paying straight away.',
              },
              {
                title: 'Separate limits for each card',
                details: 'Decide how much can be paid or withdrawn with the card in a day and in a month.',
                virtualTitle: 'Pay with your phone or watch',
                virtualDetails:
                  'Add the card to your phone’s wallet and pay wherever contactless payments are accepted.',
              },
              {
                title: 'Cash at the store checkout too',
                details: 'Besides ATMs, you can withdraw and deposit cash at the checkouts of Ruvo stores.',
                virtualTitle: 'Handy for online payments',
                virtualDetails:
                  'Paying for subscriptions, advertising or tickets is easy: the card details are always in your mobile bank.',
              },
            ],
          },
        },
        CREDIT: {
          name: 'Credit card',
          selectTypeButton: 'Request card',
          slogans: [
            {
              title: 'Interest-free period',
              details:
                'If you repay all the used credit within the interest-free period, you pay no interest on it.',
              virtualTitle: 'Interest-free period',
              virtualDetails:
                'If you repay all the used credit within the interest-free period, you pay no interest on it.',
            },
            {
              title: 'Purchase insurance',
              details: 'Durable goods bought with the card are insured automatically.',
              virtualTitle: 'Pay with your phone or watch',
              virtualDetails:
                'Add the card to your phone’s wallet and pay wherever contactless payments are accepted.',
            },
            {
              title: 'Repay the way you like',
              details: 'Repay the credit all at once, in fixed monthly payments or whenever it suits you.',
              virtualTitle: 'Repay the way you like',
              virtualDetails:
                'Repay the credit all at once, in fixed monthly payments or whenever it suits you.',
            },
          ],
          business: {
            slogans: [
              {
                title: 'Extra funds for company expenses',
                details:
                  'Pay for company expenses with credit and keep the money in the current account for other payments.',
                virtualTitle: 'Extra funds for company expenses',
                virtualDetails:
                  'Pay for company expenses with credit and keep the money in the current account for other payments.',
              },
              {
                title: 'Cards for employees too',
                details: 'Add card users and set suitable limits for each of them.',
                virtualTitle: 'Pay with your phone or watch',
                virtualDetails:
                  'Add the card to your phone’s wallet and pay wherever contactless payments are accepted.',
              },
              {
                title: 'Automatic repayment',
                details:
                  'On the 10th of each month, we take the credit used in the previous month from the linked account.',
                virtualTitle: 'Automatic repayment',
                virtualDetails:
                  'On the 10th of each month, we take the credit used in the previous month from the linked account.',
              },
            ],
          },
          consent: {
            details: 'By requesting a credit card, you confirm that you have read ',
            detailsLink: documentAddress('en', 'credit-card-terms'),
            detailsLinkText: 'the standard terms and conditions of the credit card agreement',
          },
        },
        OV: {
          name: 'Orvandi Pluss',
          selectTypeButton: 'Request card',
          slogans: [
            {
              title: 'Loyalty card and credit in one',
              details:
                'Pay with the card in Ruvo stores and elsewhere, and repay the credit in monthly payments.',
            },
            {
              title: 'Bonus money with every purchase',
              details: 'Use the bonus money earned in Ruvo stores to pay for your next purchases.',
            },
            {
              title: 'Discounts in Ruvo stores',
              details: 'Show the card at the checkout and get the loyalty prices.',
            },
          ],
        },
      },
      repayment: {
        allTitle: 'The whole amount used in the previous month',
        allDetails1:
          'On the 10th of each month, all the credit used in the previous month is taken from your account.',
        allDetails2: 'This way you pay no interest.',
        freeTitle: 'Flexible repayments',
        freeDetails1: 'You make the repayments yourself whenever it suits you.',
        freeDetails2: 'Interest is calculated on the credit that has not been repaid.',
        specifiedTitle: 'Fixed payment',
        specifiedDetails1:
          'On the 10th of each month, the amount that you have set is taken from your account.',
        specifiedDetails2:
          'If you have used less credit, only the amount used is taken. Interest is calculated on the credit that has not been repaid.',
      },
      deliveryMethod: {
        title: 'How do you want to receive the card?',
        byPost: 'By post',
        byOffice: 'At the bank office',
        byOfficeSelectTitle: 'Choose bank office',
      },
      bankOfficeModal: {
        title: 'Choose bank office',
      },
      financialsInfo: {
        1: 'Please add your annual report, balance sheet and income statement for the current financial year, none of which should predate the application by more than three months.',
        2: 'If you have one or more accounts in banks other than Ruvo Pank, please submit a six-month statement for each of these accounts.',
        3: 'If you are self-employed, please submit your declaration of earned income for the last financial year (Form E).',
      },
      financialsErrors: {
        tooLarge: 'Files are larger than 1 MB.',
        wrongType: 'Invalid file format.',
        alreadyAdded: 'This file has already been added.',
        invalidFilename: 'Invalid file name. Please use Latin characters only.',
      },
      confirmations: {
        1: 'the information given in the application is correct and the user of the additional card has agreed to my forwarding their data to the bank;',
        2: 'I know that Ruvo Pank and its partner, the Ruvo retail chain, offer the card in co-operation and process my data for this purpose;',
        3: 'I know that the bank requests data from the Tax and Customs Board, a credit bureau and its group companies to assess my creditworthiness;',
        4: `I have read <a href="${documentAddress('en', 'client-data-principles')}">the principles of processing client data</a>;`,
        5: 'I know that the bank may make an automated decision on my application and that I have the right to contest it by writing to ',
        6: ` You can read more about automated decisions <a href="${documentAddress('en', 'automated-decisions')}">on the bank’s website</a>.`,
        business: {
          1: 'the information given in the application is correct and the users of the additional cards have agreed to my forwarding their data to the bank;',
          2: 'I know that the bank makes enquiries to third parties to assess the company’s creditworthiness;',
          3: `I have read the bank’s <a href="${documentAddress('en', 'client-data-principles')}">principles of processing client data</a>.`,
        },
      },
      'confirm.yes.business': 'Confirm',
      'confirm.yes': 'Consent',
      'confirm.no': 'Cancel',
      'consent.yes': 'Agree',
      taxesConsent: {
        1: 'In order to continue, we ask for your consent to request taxation data about your income from the Tax and Customs Board. Without this consent, we cannot analyze your request.\n',
        2: `You can find the Ruvo Pank group’s principles of processing client data <a href="${documentAddress('en', 'client-data-principles')}">on the bank’s website</a>.`,
      },
    },
    settings: {
      title: 'Settings',
      unsavedChangesConfirmation: 'Would you like to confirm the changes?',
      confirmButton: 'Confirm',
      settingsAppliedSuccessfully: 'Settings have been changed.',
      limitsWillBeChangedShortly: 'The new limits will take effect shortly.',
      digitalizedServices: {
        title: 'My digital wallet',
        view: {
          digitalizedDescription:
            'Here you can see the wallets and services to which your card has been added.',
          walletTitle: 'Wallets',
          servicesTitle: 'Services',
          noServices: 'The card has not been added to any services.',
          noWallets: 'The card has not been added to any wallets.',
          service: {
            active: 'Card {{cardNumber}} is in use',
            suspended: 'Card {{cardNumber}} is suspended',
          },
        },
      },
      availableLimits: {
        CREDIT: {
          title: 'Credit card limits',
        },
        DEBIT: {
          title: 'Debit card limits',
        },
        details: 'Available {{amount}}\u00a0{{currency}}',
        dailyPaymentLimit: 'Payments per day',
        dailyCashOut: 'Cash withdrawals per day',
        dailyCashIn: 'Cash deposits per day',
      },
      limitsDetails: {
        title: 'Limits',
        confirmButton: 'Confirm',
        saveChanges: 'Save changes',
        'details.debitCard': 'Ruvo debit card (*{{cardNumber}})',
        'details.creditCard': 'Ruvo credit card (*{{cardNumber}})',
        'details.ovCard': 'Orvandi Pluss (*{{cardNumber}})',
      },
      ruvoCashLimits: {
        title: 'Cash deposits in Ruvo stores',
        monthly: 'Monthly limit',
        monthlyAvailable: 'Available {{amount}}\u00a0{{currency}}',
        daily: 'Daily limit',
        dailyAvailable: 'Available {{amount}}\u00a0{{currency}}',
        footerLabel: '',
      },
      readOnlyLimits: {
        enabled: 'Enabled',
        disabled: 'Disabled',
        contactlessEnabled: 'Enabled up to {{amount}}\u00a0{{currency}}',
        dailyPayment: 'Daily payment limit',
        dailyCash: 'Daily cash limit',
        monthly: 'Total monthly limit',
        available: 'Available {{amount}}\u00a0{{currency}}',
        cardMonthlyLimit: 'Card’s monthly limit',
        cashMonthlyLimit: 'Cash monthly limit',
        monthlyLimitNotAssigned: 'Not set',
        inRange: 'Must be from {{min}} to {{max}} euros.',
        contactlessLimit: 'Contactless payment amount',
        setContactlessLimit: 'Set the maximum amount of one contactless payment.',
      },
    },
    wallet: {
      addToWallet: {
        title: 'Add to {{platform}} Wallet',
      },
      addToWalletModal: {
        title: 'You can now use {{platform}} Pay!',
        details:
          'Add your card to the {{platform}} Wallet and pay with your smart device quickly and conveniently at all vendors where contactless payments are allowed.',
        detailsApple:
          'Add your card to the Apple Wallet and pay with your iPhone or Apple Watch quickly and conveniently at all vendors where contactless payments are allowed.',
        add: 'Add',
        decline: 'No thanks',
      },
      addedSuccessfully: {
        title: 'Your card has been successfully added to the {{platform}} Wallet!',
        details: 'You can now use card no. {{cardNumber}} for payments with your smart device.',
        detailsApple: 'You can now use card no. {{cardNumber}} for payments with your iPhone or Apple Watch.',
      },
      verification: {
        title: 'Apple Pay',
        details: 'Complete verification',
      },
    },
  },
  mainHeader: {
    DEBIT: 'Debit card {{cardNumber}}',
    CREDIT: 'Credit card {{cardNumber}}',
    OV: 'Orvandi Pluss {{cardNumber}}',
    newCardTitle: 'Make a suitable choice',
    card: 'Card',
    creditCard: 'Credit card',
    virtualCard: 'Virtual card',
    plasticCard: 'Plastic card',
  },
  cardStatement: {
    title: 'Card transactions',
    openSearchButton: 'Search',
    noTransactions: 'No transactions',
    cardType: {
      OV: 'Orvandi Pluss ({{cardNumber}})',
      CREDIT: 'Ruvo credit card ({{cardNumber}})',
      DEBIT: 'Ruvo debit card ({{cardNumber}})',
    },
    bannerLabel: {
      OV: 'Available on Orvandi Pluss',
      CREDIT: 'Available on credit card',
    },
  },
  creditLimitIndicator: {
    totalCredit: 'Credit limit {{amount}}\u00a0{{currency}}',
    usedCredit: 'Used {{amount}}\u00a0{{currency}}',
    available: 'Available',
  },
  consents: {
    campaigns: {
      title: 'Would you like to receive information?',
      'details.prefix': 'Subscribe to ',
      'details.link1': 'discounts',
      'details.link1Url': '',
      'details.middle': ' and ',
      'details.link2': 'campaigns',
      'details.link2Url': '',
      'details.suffix': ' of Ruvo supermarkets',
      finePrint: {
        details:
          'I agree that the companies of the Ruvo group and their partners send me information about their products, services, discounts and campaigns and process my personal data for this purpose under the terms of the Ruvo customer programme. I can withdraw my consent at any time. The terms are available ',
        link: 'on the Ruvo website',
        linkUrl: documentAddress('en', 'ruvo-programme'),
      },
    },
    debitCard: {
      title: 'Terms and Conditions',
      sign: 'Conclude the agreement',
      'details.1': 'An integral part of the Ruvo debit card agreement are ',
      'details.2': 'the standard terms and conditions of the Ruvo debit card agreement, ',
      'details.2URL': documentAddress('en', 'debit-card-terms'),
      'details.3': 'the general terms and conditions of the bank, ',
      'details.3URL': documentAddress('en', 'general-terms'),
      'details.4': 'the principles on the processing of client data',
      'details.4URL': documentAddress('en', 'client-data-principles'),
      'details.5': ' set by the bank and ',
      'details.6': 'the preliminary information of agreements concluded using means of communication. ',
      'details.6URL': documentAddress('en', 'preliminary-information'),
      'details.7':
        'The agreement is also subject to the terms of the Ruvo customer programme. By signing the agreement, you accept the terms set out here and confirm that the information you have given is correct.',
    },
  },
} as const;
