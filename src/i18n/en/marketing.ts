/*
 * Holds the English wording for campaigns, partner discounts, the donation programme, deposit
 * offers and the redirection of income, again as nested strings. Two of them are template literals
 * that call documentAddress: the Kutrela description has one link and the donation agreement
 * details have five, all resolved while the module loads. Several strings carry markup, namely a,
 * b and li elements, and others use \n for line breaks, so the place that shows them must render
 * both. Shown as plain text, the tags would appear to the reader.
 */
import { documentAddress } from '@/i18n/addresses';

/**
 * Some figures are written into several sentences and must change together. The 5 card
 * transactions of the payback lottery appear under both advertisements and payback. The donation
 * of 1 cent appears in the APM01 description, in charitableAmountDescription as €0.01 and in
 * details3, while donationAmount takes {{amount}} from its caller. The APM01 example follows from
 * that cent: 30 payments give 30 cents, the bank adds 30, and the fund gets 60. In previewText
 * {{name}} occurs twice, as beneficiary and as signature, so substitution has to replace each
 * occurrence and not just the first.
 */
export const marketing = {
  advertisements: {
    payback: {
      headerTitle: 'Payback',
      title: 'Win back your month’s expenses!',
      details:
        'Make 5 card transactions during the month and you will automatically take part in the lottery.',
      acceptButton: 'Read more!',
      declineButton: 'No thanks',
    },
  },
  partners: {
    changeNames: {
      joining: 'Joining the {{partner}} programme',
      withdrawal: 'Withdrawing from the {{partner}} programme',
    },
    banner: {
      title: 'See what we have to offer',
      details: 'Link your bank card to our partners’ customer programmes and get discounts.',
      button: 'See offers',
    },
    title: 'Offers',
    new: 'New!',
    noCards: "Oops, you don't have a Ruvo Pank card yet!",
    noCardsInfo: 'Order our bank card and enjoy our partners’ discounts.',
    noCardsButton: 'Request card',
    ourPartners: 'Our partners',
    consentedPartnersDivider: 'My discounts',
    readMore: 'Read more',
    giveConsent: 'Join',
    error: 'Failed to send data. Please try again later.',
    noData: 'You have no active offers.',
    kutrela: {
      shortInfo: 'Get fuel and energy for less. Your bank card also works as a Kutrela customer card.',
      success:
        'You have joined Kutrela! Your bank card will become valid as a Kutrela customer card within 1 day. Enjoy the discounts!',
      readMore: {
        title: 'Kutrela customer programme',
        description: `Join the Kutrela customer programme and get a discount at Kutrela filling stations when you pay with your Ruvo Pank card. You don’t need a separate customer card.\n\nYou will find the discounts and conditions in the <a href="${documentAddress('en', 'kutrela-programme')}">terms of the Kutrela customer programme</a>.`,
        buttonText: 'Join the programme',
      },
      giveConsent: {
        title: 'Joining the loyalty programme',
        buttonText: 'Join the programme',
      },
    },
    ruvo: {
      shortInfo: 'Your bank card is also the customer card of Ruvo stores.',
      success: '',
      readMore: {
        title: 'Ruvo customer programme',
        description:
          'All Ruvo Pank cards belong to the customer programme of Ruvo stores. Pay with your bank card in the store and the discounts apply automatically.',
        buttonText: 'Join the programme',
      },
      giveConsent: {
        title: 'Joining the loyalty programme',
        buttonText: 'Join the programme',
      },
    },
    ruvoCompany: {
      balanceOffer: {
        title: 'You work days, your money also works nights.',
        details:
          'Earn higher interest than usual on the money in your company’s current account. The offer is valid for a limited time.',
        buttonText: 'Read more',
      },
      makselo: {
        title: 'A bonus for merchants',
        details:
          'Accept payments in your online store easily and affordably with the Makselo payment solution.',
        buttonText: 'Read more',
      },
    },
    depositCampaign: {
      title: 'Term deposit with higher interest',
      details: 'Open a deposit at the campaign rate by {{date}}.',
      buttonText: 'Use the offer',
    },
  },
  contentCards: { interestNoted: 'Thank you for your interest!' },
  payback: {
    banner: {
      title: 'Payback',
      details: 'Make 5 card transactions and you may win back all your expenses!',
      detailsCompleted: 'You participate in the lottery and can win back all the expenses of this month!',
      progress: 'Completed transactions',
      button: 'Read more',
    },
  },
  charity: {
    title: 'My contribution',
    adultsOnly: 'You can join the donation programme from the age of 18.',
    ownNameOnly: 'You can join the donation programme only in your own name.',
    noCards: "Oops, you don't have a Ruvo Pank card yet!",
    noCardsInfo: 'Order our bank card so that you can activate your contribution from card payments.',
    noCardsButton: 'Request card',
    charityView: {
      activated: 'Activated',
      inactive: 'Not activated',
      APM01: {
        title: '‘Kilvaru’ programme',
        active: 'Activated',
        activeUntil: 'Active until {{date}}',
        inactive: 'Not activated',
        readMore: 'Read more',
        readMoreModal: {
          title: '‘Kilvaru’ programme',
          description:
            'You donate 1 cent every time you make a card payment, and we add 1 cent of our own.\n\nIf you make 30 card payments a month, you donate 30 cents, and together with the bank’s contribution the fund receives 60 cents.',
        },
      },
    },
    charityDetails: {
      APM01: {
        details:
          'With every card payment you contribute to Estonia’s national defence and support the work of the fund.',
        donatedAmountTitle: 'Total contribution',
        myDonatedAmount: 'incl My contribution {{amount}}\u00a0{{currency}},',
        othersDonatedAmount: 'Ruvo Pank’s contribution {{amount}}\u00a0{{currency}}.',
        charitableAmountTitle: 'Contribution amount',
        charitableAmountDescription: '€0.01 per card payment.',
        charitableAmountDescriptionInfo: 'The contribution reaches the fund the next day.',
        relatedCards: 'Linked cards',
        unsubscribe: {
          button: 'Withdrawing from the programme',
          title: 'Are you sure you want to withdraw from the programme?',
          content: 'Donations from card payments will be terminated when the program is withdrawn.',
          success: 'Thank you for contributing to Estonia’s national defence and supporting the fund!',
          successDetails: 'The contract ends today.',
        },
      },
    },
    zormelin: {
      agreementSuccess: 'You have signed up to ‘Kilvaru’ programme.',
      agreementFailure: 'Failed to join the ‘Kilvaru’ programme.',
      banner: {
        title: '‘Kilvaru’ programme',
        details: 'Support national defence with every card payment.',
        seeButton: 'See more',
      },
      infoModal: {
        title: '‘Kilvaru’ programme',
        details1: 'Support the national defence fund with every card payment!',
        details2: 'You can sign up to the programme with all of your bank cards.',
        details3:
          'You donate 1 cent every time you make a card payment, to which we then add 1 cent of our own.',
        details4: 'You can withdraw from the programme at any time.',
        submit: 'Next',
        decline: 'Cancel',
      },
      relatedCards: {
        title: 'Linked cards',
        details: 'When you pay with these cards, your contribution is transferred to the fund.',
        confirm: 'Next',
      },
      conditions: {
        title: 'Agreement details',
        details: `The agreement is subject to the <a href="${documentAddress('en', 'kilvaru-terms')}">terms of the programme</a>, the <a href="${documentAddress('en', 'general-terms')}">bank’s general terms</a>, the <a href="${documentAddress('en', 'client-data-principles')}">principles of processing client data</a> and the <a href="${documentAddress('en', 'preliminary-information')}">preliminary information on agreements concluded by means of communication</a>. Read more about the programme on <a href="${documentAddress('en', 'kilvaru')}">the bank’s website</a>.`,
        donationAmount:
          'You donate {{amount}} euros with every card payment, except for cash deposits made in stores.',
        donationReceiver:
          'This amount is transferred to the account of {{receiver}} ({{iban}}) once a day on the day following a transaction.',
        duration:
          'The agreement comes into effect the day after it is signed and remains valid indefinitely.',
      },
    },
  },
  depositCampaign: {
    banner: {
      title: 'Earn more on your deposit!',
      details: 'Open a term deposit at the campaign rate by {{dateTo}}.',
      button: 'Open deposit',
    },
    menuBanner: {
      title: 'Earn more on your deposit!',
      details: 'A higher interest rate awaits you.',
    },
  },
  incomeOvertake: {
    noRight: 'You have no right to submit this application.',
    modal: {
      title: 'Redirection of income',
      info: 'Have your salary, benefit or pension paid to Ruvo Pank.',
      details1: 'We will double the prize money if you win the payback campaign!',
      details2: 'You’ll now be doing your everyday banking quickly, easily and securely with us!',
      continue: 'Fill in application',
      cancel: 'Cancel',
    },
    sheet: {
      tabs: {
        income: 'Salary',
        pension: 'Benefit or pension',
      },
      application: {
        title: 'Application to have income redirected',
        changeButton: 'Change',
        previewTitle: 'Application',
        previewText:
          'Please transfer my income to the Ruvo Pank current account below as of <b>{{date}}</b>.\n\nBeneficiary: <b>{{name}}</b>\nIBAN: <b>{{iban}}</b>\n\nE-mail: {{email}}\nPhone: {{phone}}\n\nKind regards\n{{name}}',
        editTitle: 'Amend data',
        receiverTitle: 'Beneficiary of application',
        continue: 'Next',
        confirm: 'Confirm',
        sign: 'Sign',
        cancel: 'Cancel',
        back: 'Back',
        edit: {
          ibanInput: 'Settlement account',
          dateInput: 'Start date',
          emailInput: 'E-mail',
          phoneInput: 'Phone',
        },
        receiver: {
          textTitle: 'Enter e-mail address of beneficiary.',
          text: 'E-mail address of employer to whom application should be forwarded (your line manager/accountant/HR manager).',
          emailInput: 'E-mail',
          notification: 'We’ll e-mail you a copy of the application to have income redirected.',
        },
        signing: {
          successful: 'An application to have income redirected has been submitted.',
          signingFailed: 'Signing of application for income redirection failed',
          sendingFailed: 'Submission of application for income redirection unsuccessful.',
        },
      },
      pension: {
        socialTitle: 'Social Insurance Board',
        socialDetails:
          'Change your account number in the self-service portal of the Social Insurance Board:<li>open “My contact details”;</li><li>enter your Ruvo Pank current account number;</li><li>save the changes.</li>',
        socialButton: 'Enter',
        officeTitle: 'Ruvo Pank office',
        officeDetails: 'Come to one of our offices and we will help you fill in the application.',
        officeButton: 'Offices',
      },
    },
  },
} as const;
