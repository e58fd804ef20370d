/*
 * Provides the English wording for the settings screens, covering biometrics, notifications,
 * limits and user rights and payments to a phone number, and for messages exchanged with the bank.
 * It is data read by key, apart from one documentAddress call that runs at load. Its result is
 * stored by itself in confirmationDetails2Link, not inside an anchor, so the caller has to attach
 * it to the words in confirmationDetails2. Many sentences about rights come in pieces that the
 * caller joins around a name, and their leading and trailing spaces are what separates the words.
 */
import { documentAddress } from '@/i18n/addresses';

/**
 * Key spelling varies by branch and must be matched exactly: biometrics uses faceId and touchId
 * under enable, delete, failure and notset, but faceID and touchID under invalidkeys and
 * tooManyAttempts. Names such as 'moneyIn.title' and 'label.granted' are single keys containing a
 * dot, so they need bracket access; a lookup that splits paths at dots would search for a nested
 * object. confirmationDetails1Prefix reads after the name: " designates for an individual ", the
 * name, then " user rights, incl. limits…". The 100 euro ceiling is fixed text in the three enable
 * confirmations, so change them together.
 */
export const settings = {
  settings: {
    changeNames: {
      rights: 'Rights of {{name}}',
      message: 'Your message to the bank',
      feedback: 'Your feedback',
    },
    title: 'Settings',
    confirmButton: 'Confirm',
    changeProfile: 'Change role',
    subSettings: 'Settings',
    notificationsSettings: 'Notifications',
    signInSettings: 'Logging in settings',
    limitsAndRightsSettings: 'Limits and rights',
    namePaymentSettings: 'Payments to phone number',
    eBillSettings: 'E-invoices',
    languageSettings: 'Language',
    logOutButton: 'Log out',
    defaultProfile: 'Default profile',
    selectProfile: 'Select a profile',
    notFound: 'No profile was found.',
    notFoundDetails: 'The "{{searchTerm}}" search produced no results.',
    userSettings: 'User settings',
    appSettings: 'App settings',
    accounts: 'Current accounts',
    accountSettings: 'Current account settings',
    accountNumber: 'Account number',
    defaultAccount: 'Default account',
    defaultAccountDetails: 'Display this account first when making transactions.',
    currency: 'Currency',
    theme: {
      title: 'App theme',
      automatic: 'Automatic',
      light: 'Light mode',
      dark: 'Dark mode',
      automaticInfo: 'Same theme as on the device.',
    },
    longSession: {
      title: 'Logging in settings',
      toggleTitle: 'Keep me logged in',
      toggleDetails: 'Do not request PIN when using this device to log in.',
    },
    privacy: {
      toggleTitle: 'Blur account balance',
      toggleDetails: 'Double tap on account balance reveals amounts.',
    },
    biometrics: {
      toggleTitle: {
        faceId: 'Face ID',
        touchId: 'Touch ID',
        android: 'Biometrics',
      },
      toggleDetails: {
        on: 'Enabled',
        off: 'Disabled',
        androidOn: 'Enabled',
        androidOff: 'Disabled',
      },
      enable: {
        confirmation: {
          faceId: {
            title: 'Would you like to enable Face ID?',
            details:
              'When Face ID is enabled, anyone who has access to a device with Face ID can log in to the app or the Internet Bank and confirm payments of up to 100 euros, view the card’s PIN and confirm transactions using Face ID when paying with card online.',
          },
          touchId: {
            title: 'Would you like to enable Touch ID?',
            details:
              'When Touch ID is enabled, anyone who has access to a device with Touch ID can log in to the app or the Internet Bank and confirm payments of up to 100 euros, view the card’s PIN and confirm transactions using Touch ID when paying with card online.',
          },
          android: {
            title: 'Would you like to enable biometrics?',
            details:
              'When biometrics are enabled, anyone who has access to a device with biometric features can log in to the app or the Internet Bank and confirm payments of up to 100 euros, view the card’s PIN and confirm transactions using biometrics when paying with card online.',
          },
          extraDetails: 'You can disable biometrics in the settings at any time.',
        },
      },
      delete: {
        confirmation: {
          faceId: {
            title: 'Would you like to disable Face ID?',
            details:
              'If you disable Face ID, your banking session will be terminated. To regain access, you will need to identify yourself using Mobile-ID or Smart-ID.',
          },
          touchId: {
            title: 'Would you like to disable Touch ID?',
            details:
              'If you disable Touch ID, your banking session will be terminated. To regain access, you will need to identify yourself using Mobile-ID or Smart-ID.',
          },
          android: {
            title: 'Would you like to disable biometrics?',
            details:
              'If you disable biometrics, your banking session will be terminated. To regain access, you will need to identify yourself using Mobile-ID or Smart-ID.',
          },
        },
      },
      failure: {
        faceId: {
          title: 'Failed to enable Face ID.',
        },
        touchId: {
          title: 'Failed to enable Touch ID.',
        },
        android: {
          title: 'Failed to register the fingerprint.',
        },
        title: 'Failed to enable biometrics.',
      },
      notifications: {
        notAllowed:
          'To use biometrics, allow the app to send you notifications. Would you like to open the phone settings?',
      },
      verification: {
        success: {
          title: 'Confirmed successfully.',
        },
        cancelled: 'The login has been cancelled.',
        failure: {
          noLongerWaits: 'This login no longer waits for a confirmation.',
          title: 'Confirmation failed.',
          timeout: 'Time for confirming expired.',
        },
        invalidkeys: {
          android: {
            title: 'Your biometric signature has changed. Please re-register your fingerprint.',
          },
          faceID: {
            title: 'Your biometric signature has changed. Please re-register your Face ID.',
          },
          touchID: {
            title: 'Your biometric signature has changed. Please re-register your Touch ID.',
          },
        },
        tooManyAttempts: {
          android: {
            longText:
              'Your fingerprint was not recognised and you have no attempts left. Lock your phone, unlock it with the PIN or pattern and try again.',
            title: 'Too many attempts',
            details: 'Lock your phone, unlock it with the PIN or pattern and try again.',
          },
          faceID: {
            longText:
              'Face ID did not recognise you and you have no attempts left. Lock your phone, unlock it with the passcode and try again.',
            title: 'Too many attempts',
            details: 'To use Face ID, lock your phone, unlock it with the passcode and try again.',
          },
          touchID: {
            longText:
              'Touch ID did not recognise you and you have no attempts left. Lock your phone, unlock it with the passcode and try again.',
            title: 'Too many attempts',
            details: 'To use Touch ID, lock your phone, unlock it with the passcode and try again.',
          },
        },
      },
      notset: {
        android: {
          title: 'You have not added your fingerprint on your phone.',
          details:
            'To activate biometrics in the Ruvo Pank app you must first add your fingerprint on your phone. Would you like to do this now?',
        },
        touchId: {
          title: 'You have not allowed the Ruvo Pank app to use Face ID or Touch ID.',
          details:
            'To activate Face ID/Touch ID you must first allow Ruvo Pank app to use Face ID/Touch ID on your phone settings. Would you like to do this now?',
        },
        faceId: {
          title: 'You have not allowed the Ruvo Pank app to use Face ID or Touch ID.',
          details:
            'To activate Face ID/Touch ID you must first allow Ruvo Pank app to use Face ID/Touch ID on your phone settings. Would you like to do this now?',
        },
      },
      createkey: {
        error: {
          title: {
            android: 'Biometrics could not be enabled',
            ios: 'Face ID or Touch ID could not be enabled',
          },
          details: {
            android: 'Check that your phone has a screen lock and a fingerprint added, and try again.',
            ios: 'Check in the phone settings that the passcode and Face ID or Touch ID are in use, and try again.',
          },
        },
      },
      signaturePromptBiometrics: 'Identify yourself using your fingerprint',
      signaturePromptFaceID: 'Identify yourself using your Face ID',
      signaturePromptTouchID: 'Identify yourself using your Touch ID',
      cancelButtonText: 'Later',
      identify: 'Identify yourself',
    },
    language: {
      title: 'Language',
    },
    notifications: {
      title: 'Notifications settings',
      transactions: 'Transactions',
      moneyIn: {
        toggleTitle: 'Incomings',
        toggleDetails: 'from amount {{amount}}\u00a0{{currency}}',
      },
      moneyOut: {
        toggleTitle: 'Outgoings',
        toggleDetails: 'from amount {{amount}}\u00a0{{currency}}',
      },
      editAmount: {
        header: {
          'moneyIn.title': 'Incomings',
          'moneyOut.title': 'Outgoings',
        },
        'moneyIn.title': 'Amount, from which we’ll send you a notification',
        'moneyOut.title': 'Amount, from which we’ll send you a notification',
      },
      waitingConfirmation: {
        title: 'Unconfirmed payments',
      },
    },
    accountDetails: {
      title: 'Account details',
      defaultAccount: 'Default account',
    },
    limitsAndRights: {
      title: 'Limits and rights',
      addNew: 'Add new {{step}}',
      user: 'User',
      revoke: 'Cancel',
      edit: 'Modify',
      editLimitsAndRights: 'Modify limits and rights',
      firstName: 'First name',
      lastName: 'Last name',
      userRole: 'User role',
      idCode: 'Personal identification code',
      validFrom: 'Valid from',
      validThru: 'Valid thru',
      noEndDate: 'No end date',
      status: 'Status',
      active: 'Valid',
      needConfirm: 'Waiting for the bank’s approval',
      need2identify: 'Identification at a branch needed',
      revoked: 'Terminated',
      wait: 'Pending',
      limitsAndUsageRights: 'Account limits and usage rights',
      limitsAndUsageRightsMoreInfo:
        'The default rights and limits apply to all accounts, including those added later, except for accounts that have rights of their own. The levels of rights are as follows:',
      limitsAndUsageRightsMoreInfo1Title: 'No rights - ',
      limitsAndUsageRightsMoreInfo1: 'the user cannot see the account or make payments from it.',
      limitsAndUsageRightsMoreInfo2Title: 'Viewing transactions - ',
      limitsAndUsageRightsMoreInfo2:
        'the user can see the account balance and statement but cannot make payments.',
      limitsAndUsageRightsMoreInfo3Title: 'Editing transactions - ',
      limitsAndUsageRightsMoreInfo3:
        'the user can see the account data and create and confirm payments within the limits.',
      limitsAndUsageRightsMoreInfo4Title: 'Editing transactions (incl consolidated payments) - ',
      limitsAndUsageRightsMoreInfo4:
        'in addition to the above, the user can create and confirm consolidated payments, such as salaries, whose single amounts are not shown on the statement.',
      limitsAndUsageRightsMoreInfoNoRightsTitle: 'No rights - ',
      limitsAndUsageRightsMoreInfoNoRightsDetails: 'the user cannot see the agreements.',
      limitsAndUsageRightsMoreInfoReadRightsTitle: 'View - ',
      limitsAndUsageRightsMoreInfoReadRightsDetails:
        'the user can see the agreements but cannot change them.',
      limitsAndUsageRightsMoreInfoWriteRightsTitle: 'Modify - ',
      limitsAndUsageRightsMoreInfoWriteRightsDetails:
        'the user can conclude, change and terminate agreements.',
      moreInfo: 'See more',
      allAccounts: 'All accounts',
      agreementRights: 'Agreement rights',
      agreementRightsMoreInfo1Title: 'Client data - ',
      agreementRightsMoreInfo1:
        'the client’s contact details and other data that the bank keeps about the client.',
      agreementRightsMoreInfo2Title: 'E-invoice standing order agreements - ',
      agreementRightsMoreInfo2: 'agreements under which the bank pays incoming e-invoices automatically.',
      agreementRightsMoreInfo3Title: 'Credit agreements - ',
      agreementRightsMoreInfo3: 'loan, lease and credit card agreements.',
      agreementRightsMoreInfo4Title: 'Standing order agreements - ',
      agreementRightsMoreInfo4: 'agreements under which the bank makes regular payments of a fixed amount.',
      agreementRightsMoreInfo5Title: 'Deposit agreements - ',
      agreementRightsMoreInfo5: 'agreements of term deposits and savings deposits.',
      agreementRightsMoreInfo6Title: 'Debit card agreements - ',
      agreementRightsMoreInfo6: 'ordering and closing debit cards and changing their limits and settings.',
      clientData: 'Client data',
      statement: 'Account statement from the office',
      cash: 'Cash deposit at the office',
      ebillAgreements: 'E-invoice standing order agreements',
      creditAgreements: 'Credit agreements',
      recurringAgreements: 'Standing order agreements',
      depositAgreements: 'Deposit agreements',
      debitCards: 'Debit card agreements',
      rights: 'Rights',
      dailyLimitTotal: 'Total daily limit',
      monthlyLimitTotal: 'Total monthly limit',
      dailyAALimitTotal: 'Total daily limit for two together\n(A+A)',
      monthlyAALimitTotal: 'Total monthly limit for two together\n(A+A)',
      dailyLimit: 'Daily limit',
      monthlyLimit: 'Monthly limit',
      dailyAALimit: 'Daily limit for two together\n(A+A)',
      monthlyAALimit: 'Monthly limit for two together\n(A+A)',
      editTransactionRights: 'Editing transactions',
      viewTransactionRights: 'Viewing transactions',
      noTransactionRights: 'No rights',
      editTransactionPlus: 'Editing transactions (incl consolidated payments)',
      noRights: 'No rights',
      viewRights: 'View',
      editRights: 'Modify',
      notSpecified: 'Not specified',
      jointPaymentsRights: 'Editing transactions (incl consolidated payments)',
      available: 'Available {{amount}}\u00a0{{currency}}',
      administrator: 'Administrator',
      continue: 'Next',
      cancel: 'Cancel',
      cancelConfirmation: 'Do you want to discard making changes?',
      confirmationTitle: 'Internet bank agreement',
      sign: 'Confirm',
      cancelSign: 'Cancel',
      dailyLimitError: 'Daily limit cannot be bigger than monthly limit.',
      limitExceedsTotalError: 'The limit exceeds the limit of all accounts.',
      activeRightsAndLimits: 'Currently valid',
      waitingRightsAndLimits: 'Pending',
      changeSuccessTitle: 'Limits and rights have been changed.',
      confirmationDetails1: ' designates for an individual ',
      confirmationDetails1Prefix:
        ' user rights, incl. limits, in accordance with that set out in the Internet bank agreement.',
      confirmationDetails1yourself:
        ' designates user rights to themself, incl. limits, in accordance with that set out in the Internet bank agreement.',
      confirmationDetails2prefix:
        'The client confirms that it has read and accepts the terms of the agreement, incl. the rights designated, and the standard terms of the ',
      confirmationDetails2: 'Internet bank agreement',
      confirmationDetails2Link: documentAddress('en', 'internet-bank-terms'),
      confirmationDetails2suffix: ' established by the bank.',
      acknowledge: 'I understand',
      levelOfRights: 'Levels of rights',
      contractSigned: 'Agreement has been changed.',
      contractAdded: 'The new user has been added to the internet bank agreement.',
      cancelAddNewAuthority: 'Do you want to cancel adding a new user?',
      authorityType: 'User role',
      limits: 'Account limits and usage rights',
      withdrawConfirmation: 'Do you want to withdraw this change?',
      withdrawSuccess: 'The change has been withdrawn.',
      withdrawFailure: 'Failed to withdraw the change.',
      withdrawNewPrefix: ' withdraws the unconfirmed rights of ',
      withdrawNewSuffix: ' in the internet bank agreement.',
      withdrawDetailsPrefix: ' withdraws the unconfirmed change of the rights of ',
      withdrawDetailsSuffix: ' in the internet bank agreement. The rights in force stay as they are.',
      revokeConfirmation: 'Do you want to remove the user from the internet bank agreement?',
      revokeSuccess: 'The user has been removed from the internet bank agreement.',
      revokeFailure: 'Failed to remove the user from the internet bank agreement.',
      revokeConfirmationDetailsPrefix: ' terminates the ',
      revokeConfirmationDetailsSuffix: " user's rights in the internet bank agreement.",
      durationError: 'The day cannot be earlier than “Valid from”.',
      revokeChildConfirmation: " terminates his/her user's rights in the internet bank agreement.",
      defaultAccountLimitsError: 'Review the permissions of  accounts.',
      maxLimit: 'The maximum limit is {{limit}}\u00a0EUR.',
    },
    namePayment: {
      title: 'Payments to phone number',
      signupButton: {
        label: 'Payments to phone number',
        details: 'Link your phone number to your Ruvo Pank account.',
      },
      'reassignButton.label': 'Linked account',
      contactsPermissionButton: {
        'label.granted': 'Access to contacts',
        'label.notGranted': 'Access to contacts denied',
        'details.notGranted': 'Allow the mobile bank to access the contact list on your phone.',
        'details.granted': 'Granted',
      },
    },
  },
  communicationWithBank: {
    title: 'Contact the bank',
    receivedMessages: 'Received messages',
    sentMessages: 'Sent messages',
    feedbackButton: 'Feedback on the app',
    sendNew: 'New message',
    reply: 'Send a reply',
    sendMessageButton: 'New message',
    send: 'Send',
    messageSent: 'Your message has been sent successfully. We will reply to you within 2 working days.',
    cancel: 'Cancel',
    contacts: {
      title: 'Contacts',
      support: 'Client support',
      details: 'Mo-Fr {{time}}',
      callButton: 'Call',
    },
    companyContacts: {
      manager: 'Your account manager',
      details: 'Mo-Fr {{time}}',
    },
    messageDetails: {
      receivedMessage: 'Received message',
      sentMessage: 'Sent message',
      sendResponse: 'Send a reply',
      sender: 'Sent by',
    },
    newMessage: {
      subject: 'Subject',
      details: 'Message',
      answer: 'Answer:',
    },
    feedback: {
      title: 'Feedback',
      details: 'Please describe the problems occurred and share your observations.',
      notification:
        'Where possible, send a screenshot or a video (provided that it does not contain any sensitive information you do not want to share) to ',
      success: 'Thank You! Your feedback has been sent successfully.',
      cancelConfirmation: 'Do you want to cancel sending the feedback?',
    },
  },
} as const;
