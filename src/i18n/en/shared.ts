// Texts that many screens share, and those of signing in and of the application's shell.
import { addresses, documentAddress } from '../addresses';

export const shared = {
  ready: 'Done',
  ibankLangSuffix: '-eng',
  emptyTranslation: '',
  'requestError.title': 'A problem occurred!',
  'requestError.details': `Please try again in a moment or call customer support on ${addresses.en.supportPhone} (${addresses.en.supportHours}).`,
  tryAgain: 'Try again',
  noAccounts: "You don't yet have a Ruvo Pank account.",
  openAccount: 'Open an account in just a couple of minutes.',
  openAccountCampaign:
    'Open an account in just a couple of minutes and redirect your income to Ruvo Pank.\nYou’ll be entered in the bank’s largest prize draw, with 50,000\u00a0euros to be won in all.',
  openAccountUnderAge:
    'Your parents can open an account for you on the Ruvo Pank website, by choosing “Become a client”, or at a Ruvo Pank branch.',
  noAccountsUnderAgeDisclaimer: '',
  becomeUnderAgeClient: 'Open account for child',
  noAccountsDisclaimer: `I am aware that the bank will make <a href="${documentAddress('en', 'official-enquiries')}">enquiries</a> about me in official databases in order to establish a client relationship.`,
  becomeClient: 'Become a client',
  noAccountRights: 'You do not have rights to view accounts.',
  noDepositRights: 'No rights to view deposits.',
  openAccountUnderageLink: documentAddress('en', 'branches'),
  openAccountUnderagePrefix: 'You can open an account for your child at a ',
  openAccountUnderageOffice: 'Ruvo Pank branch.',
  noAccountRightsDisclaimer: 'Contact customer support on ',
  or: ' or ',
  newExpoUpdateTitle: 'The mobile app has been updated.',
  newExpoUpdateRestart: 'Restart the app to see the changes.',
  restart: 'Restart',
  newExpoUpdateNewFeatures: 'Now you can:',
  newExpoUpdateFeature1: '',
  newExpoUpdateFeature2: '',
  newExpoUpdateFeature3: '',
  newExpoUpdateFeature4: '',
  onboardingPage: '/liitu/?lang=et',
  businessOnboardingPage: '/start?lang=en',
  leavingConfirmation: 'Confirm changes?',
  decline: 'No thanks',
  declineLong: 'Not now',
  account: 'Current account',
  total: 'Total',
  emailValidationError: 'Invalid e-mail address',
  phoneValidationError: 'Invalid phone number',
  bioSensorError: 'To reset the face recognition attempts, lock your phone and unlock it again.',
  'info.closeButton': 'Close',
  ruvoBankShort: 'Ruvo Pank',
  unsavedMessageChangesConfirmation: 'Cancel sending of notification?',
  rootedDeviceWarningMessage:
    'Security warning!\n\nIf you use the app on a rooted or jailbroken operating system, you do so at your own risk.',
  webViewNotAvailableMessage:
    "Your device lacks the software needed to display the web view. Please check in your phone's settings whether you have enabled the WebView app in Android. If you don't have the app, install it from the store.",

  emergencyState: {
    notificationDetails:
      'At present you can only make payments in the mobile bank. Other services are temporarily restricted.',
    notificationButton: 'OK, understood',
    loginDisabledTitle: 'The mobile bank is unable to be accessed at present.',
    loginDisabledDetails:
      'Payments can only be made on a computer by logging in to the Internet bank with your ID card.',
  },
  nativeUpdateBanner: {
    title: 'A new version of the app is available.',
    buttonText: 'Update',
  },
  authentication: {
    start: {
      failed: 'Login failed. Please try again.',
    },
    mobile_id: {
      mobileIdShort: 'Mobile-ID',
      mobileIdLong: 'Log in with Mobile-ID',
      timeout: 'Time for entering PIN expired!',
      timeout_secondaryLabel: 'Please try again.',
      user_not_found: 'No Mobile-ID user was found with this personal code and phone number.',
      user_not_found_secondaryLabel: 'Check the details and make sure that your Mobile-ID is activated.',
      invalid_personal_code: 'Invalid personal code.',
      invalid_personal_code_secondaryLabel: 'Check the personal code and try again.',
      user_cancelled: 'You cancelled logging in with Mobile-ID.',
      delivery_error: 'The Mobile-ID request didn’t reach your phone.',
      delivery_error_secondaryLabel: 'Check that your phone has a signal and try again.',
      unexpected: 'An unexpected error occurred in the Mobile-ID service.',
      unexpected_secondaryLabel: `Please try again in a moment or call customer support on ${addresses.en.supportPhone}.`,
      signature_hash_mismatch: 'Your Mobile-ID signature couldn’t be verified.',
      signature_hash_mismatch_secondaryLabel:
        'Please try again. If the error persists, contact your mobile operator.',
      phone_absent: 'Your phone is switched off or out of range.',
      phone_absent_secondaryLabel: 'Check your phone and try again.',
      sim_error: 'There is a problem with your SIM card.',
      sim_error_secondaryLabel:
        'Restart your phone and try again. If the error persists, contact your mobile operator.',
      continue: 'Log in',
      certExpiredTitle: 'Your Mobile-ID has expired.',
      certExpiresSoonTitle: 'Your Mobile-ID is active until {{expiryDate}}.',
      certExpiryDetails: 'Please renew your Mobile-ID and then use it to log in to the mobile bank.',
    },
    smart_id: {
      smartIdShort: 'Smart-ID',
      smartIdLong: 'Log in with Smart-ID',
      user_not_found: 'No Smart-ID user was found with this personal code.',
      user_not_found_secondaryLabel:
        'Check the personal code and make sure that you have a Smart-ID account.',
      invalid_personal_code: 'Invalid personal code.',
      invalid_personal_code_secondaryLabel: 'Check the personal code and try again.',
      user_cancelled: 'You cancelled logging in with Smart-ID.',
      timeout: 'Time for entering PIN expired!',
      timeout_secondaryLabel: 'Please try again.',
      unexpected: 'An unexpected error occurred in the Smart-ID service.',
      unexpected_secondaryLabel: `Please try again in a moment or call customer support on ${addresses.en.supportPhone}.`,
      signature_hash_mismatch: 'Your Smart-ID signature couldn’t be verified.',
      signature_hash_mismatch_secondaryLabel:
        'Please try again. If the error persists, contact Smart-ID customer support.',
      document_unusable: 'Your Smart-ID account can’t be used at present.',
      document_unusable_secondaryLabel: 'Check the state of your account in the Smart-ID app.',
      continue: 'Log in',
      certExpiredTitle: 'Your Smart-ID account has expired.',
      certExpiresSoonTitle: 'Your Smart-ID account is active until {{expiryDate}}.',
      certExpiryDetails: 'Please renew your Smart-ID account and then use it to log in to the mobile bank.',
    },
    biometrics: {
      bioShort: 'Biometrics',
      bioLong: 'Log in with biometrics',
      faceIDShort: 'Face ID',
      faceIDLong: 'Log in with Face ID',
      touchIDShort: 'Touch ID',
      touchIDLong: 'Log in with Touch ID',
      loginPrompt: 'Log in to the mobile bank',
      cancelButtonText: 'Cancel',
      loginIbank: 'Log in to the Ruvo Pank Internet Bank',
      continue: 'Log in',
      timeout: 'Your authentication session has expired.',
      userNotFound: {
        android:
          'You haven’t set up logging in with biometrics. Log in with Smart-ID or Mobile-ID and switch biometrics on in the settings.',
        faceID:
          'You haven’t set up logging in with Face ID. Log in with Smart-ID or Mobile-ID and switch Face ID on in the settings.',
        touchID:
          'You haven’t set up logging in with Touch ID. Log in with Smart-ID or Mobile-ID and switch Touch ID on in the settings.',
      },
    },
    loginText: 'Not a client yet? ',
    becomeClient: 'Become a client',
    onboardingLink: documentAddress('en', 'become-client'),
    privacyPolicy: 'Privacy policy',
    privacyPolicyLink: documentAddress('en', 'privacy-policy'),
    idOrUsername: 'Personal code or username',
    phoneNumber: 'Phone number',
    logout: 'Log out',
  },
  authenticationKnownUser: {
    greeting: 'Dear {{name}}',
    greetingNoName: 'Welcome',
    logInWithSmartId: 'Log in with Smart-ID',
    logInWithMobileId: 'Log in with Mobile-ID',
    loginWithFaceID: 'Log in with Face ID',
    loginWithTouchID: 'Log in with Touch ID',
    loginWithBiometrics: 'Log in with biometrics',
    changeLogInMethod: 'Change login method or user',
    biometric: {
      description: 'Confirm your identity to log in to the mobile bank.',
    },
  },
  verification: {
    code: 'Verification code',
    pin1: {
      description: 'Make sure that your device shows the same verification code and enter PIN1.',
    },
    pin2: {
      description: 'Make sure that your device shows the same verification code and enter PIN2.',
    },
    biometrics: {
      description: 'Confirm your identity with biometrics.',
      authenticate: 'Confirm',
      cancel: 'Cancel',
      authenticationPrompt: 'Log in',
      promptClose: 'Cancel',
    },
  },
  extendedlogin: {
    '1': 'Would you like to remain logged in on this device?',
    '2': 'Next time you’ll get into the mobile bank straight away, without logging in again. Your phone’s screen lock protects your account.',
    yes: 'Yes',
    notNow: 'Not now',
    notAllowed: {
      title: 'Lock screen',
      description: 'You must set the screen lock on your phone in order to remain logged in on this device.',
      addScreenLock: 'Set screen lock',
      notNow: 'Not now',
      next: 'Next',
      screenLockForSharing: 'You must set the screen lock on your phone in order to share.',
    },
  },
  askEnableBiometrics: {
    fingerprintTitle: 'Would you like to log in with your fingerprint?',
    faceIdTitle: 'Would you like to log in with face recognition?',
    details: 'With biometrics you can log in to the mobile bank and confirm payments quickly and securely.',
    yes: 'Activate',
    notNow: 'No thanks',
  },
  lockPhoneScreen: {
    '1': 'Set a screen lock on your phone',
    '2': 'You can only remain logged in on a phone that is protected by a screen lock.',
    yes: 'Set screen lock',
    notNow: 'Not now',
  },
  bioAuthFailedForm: {
    'SMARTID.title': 'Smart-ID authentication was unsuccessful.',
    'MOBILEID.title': 'Mobile-ID authentication was unsuccessful.',
    'BIO.title': 'Biometric authentication was unsuccessful.',
    details: 'Change your authentication method and try again.',
  },
  languageSelection: {
    choose_Language: 'Choose language',
  },
  tabNavigation: {
    overview: 'Home',
    payments: 'Payments',
    statement: 'Statement',
    cards: 'Cards',
    more: 'More',
    deposits: 'Saving',
    loans: 'Loans',
  },
  errors: {
    technical: 'Technical error',
    noConnection: 'No Internet connection',
  },
  button: {
    ok: 'Ok',
    cancel: 'Cancel',
  },
  confirmation: {
    'yesno.yes': 'Yes',
    'yesno.no': 'No',
    'agree.yes': 'Agree',
    'agree.no': 'Disagree',
    'confirm.yes': 'Confirm',
    'confirm.no': 'Cancel',
  },
  prompt: {
    confirm: 'Confirm',
    cancel: 'Cancel',
  },
  date: {
    today: 'today',
    tomorrow: 'tomorrow',
    yesterday: 'yesterday',
    futurePrefix: '',
    presentPrefix: '',
    pastPrefix: '',
  },
  calendar: {
    daysShort: {
      sunday: 'Sun',
      monday: 'Mon',
      tuesday: 'Tue',
      wednesday: 'Wed',
      thursday: 'Thu',
      friday: 'Fri',
      saturday: 'Sat',
    },
    months: {
      january: 'January',
      february: 'February',
      march: 'March',
      april: 'April',
      may: 'May',
      june: 'June',
      july: 'July',
      august: 'August',
      september: 'September',
      october: 'October',
      november: 'November',
      december: 'December',
    },
  },
  currencies: {
    EUR: 'Euro (EUR)',
    SEK: 'Swedish Krona (SEK)',
    DKK: 'Danish Krone (DKK)',
    NOK: 'Norwegian Krone (NOK)',
    USD: 'US Dollar (USD)',
  },
  country: {
    estonia: 'Estonia',
    latvia: 'Latvia',
    lithunia: 'Lithuania',
  },
  session: {
    timeoutMessagePrefix: 'Your mobile banking session will end in ',
    timeoutMessageSufix: ' seconds. Do you wish to continue?',
  },
  signingErrors: {
    userCanceled: 'Signing cancelled by user.',
    wrongCode: 'You have selected the wrong verification code.',
  },
  service: {
    noInternet: {
      title: 'Error',
      details: 'There is no Internet connection on your device.',
      tryAgain: 'Start again',
    },
  },
  update: {
    title: 'Your version of the app has expired.',
    titleNotAllowed: 'Your version of the app has expired.',
    updateAllowedDetails:
      'Update the app to continue. Until then, you can use the bank’s services in the Internet Bank.',
    updateNotAllowedDetails:
      'Your device’s software is too old for the update. You can still use the bank’s services in the Internet Bank.',
    updateButton: 'Update',
    openInBrowserButton: 'Log in to Internet Bank',
  },
  appVersionDialog: {
    prefix: 'Support for your version of the app ends in ',
    suffix: ' day(s). Update the app to keep using the bank’s services.',
    sdkPrefix: 'Support for the app on your device ends in ',
    sdkSuffix:
      ' day(s). Your device is too old for the new app. You can still use the bank’s services in the ',
    sdkSuffixBrowser: 'Internet Bank',
    sdkSuffixUrl: addresses.en.internetBank,
    yes: 'Update',
    no: 'Not now',
  },
  clientDetails: {
    hasRightsUpdateButton: 'Update the data',
    noRightsUpdateButton: 'OK, understood',
    remindMeLaterButton: 'Remind me next time',
    owner: {
      hasRightsTitle: 'Please update your data!',
      noRightsTitle: 'Your data needs updating!',
      preventiveDetails: 'Correct data helps us to serve you well.',
      preventiveNoRightsDetailsPrefix:
        'Your data can be updated by your legal representative in their Internet Bank or at a bank branch. After ',
      preventiveNoRightsDetailsSuffix:
        ', you will not be able to use the internet and mobile bank before updating the data.',
      noRightsDetails:
        'Your data can be updated by your legal representative in their Internet Bank or at a bank branch. Until then, you cannot use the internet and mobile bank.',
      preventiveUnderageDetailsPrefix:
        'Your data can be updated by your parents in their Internet Bank or at a bank branch. After ',
      preventiveUnderageDetailsSuffix:
        ', you will not be able to use the internet and mobile bank before updating the data.',
      underageDetails:
        'Your data can be updated by your parents in their Internet Bank or at a bank branch. Until then, you cannot use the internet and mobile bank.',
      bottomDetailsPrefix: 'After ',
      bottomDetailsSuffix:
        ', you will not be able to use the internet and mobile bank before updating the data.',
    },
    representative: {
      title: 'Client data needs updating!',
      preventiveDetailsPrefix:
        'The data can be updated by the client or their representative in their own Internet Bank or at a bank branch. After ',
      preventiveDetailsSuffix:
        ', the client’s internet and mobile bank cannot be used before updating the data.',
      noRightsDetails:
        'The data can be updated by the client or their representative in their own Internet Bank or at a bank branch. Until then, the client’s internet and mobile bank cannot be used.',
    },
    parent: {
      title: 'Your child´s data needs updating!',
      preventiveDetailsPrefix:
        'Your child’s data can be updated by the parents in their own Internet Bank or at a bank branch. After ',
      preventiveDetailsSuffix:
        ', your child’s internet and mobile bank cannot be used before updating the data.',
      details:
        'Your child’s data can be updated by the parents in their own Internet Bank or at a bank branch. Until then, your child’s internet and mobile bank cannot be used.',
    },
    company: {
      hasRightsTitle: "Please update company's data",
      noRightsTitle: 'The company’s data needs updating',
      preventiveNoRightsDetailsPrefix:
        'The company’s data can be updated by a board member or representative in their own Internet Bank or at a bank branch. After ',
      preventiveNoRightsDetailsSuffix:
        ', the company’s internet and mobile bank cannot be used before updating the data.',
      noRightsDetails:
        'The company’s data can be updated by a board member or representative in their own Internet Bank or at a bank branch. Until then, the company’s internet and mobile bank cannot be used.',
    },
    details: {
      card: 'Bank card reaches the right address.',
      services: 'You are familiar with significant changes in banking services.',
      prizes: 'You participate in different draws and prize games.',
      law: 'The bank complies with legal requirements.',
      business: 'Special offers to develop your business.',
    },
  },
  more: {
    title: 'Not available yet',
    details: 'This service isn’t available in this version of the mobile bank.',
  },
  main: {
    overview: 'Transactions',
    payment: 'Payment',
    noTransactionsTitle: 'No transactions',
    noTransactionsDetails: 'Your transactions will appear here as soon as you have some.',
  },
  noActivity: {
    noTransactions: 'You have no transactions.',
    noAwaitingPayments: 'You have no pending payments.',
    noSavedPayments: 'You have no saved payments.',
    noEBills: 'You have no e-invoices',
    noRecurringPayments: 'You have no standing orders.',
    noReceivedMessages: 'You have no received messages.',
    noSentMessages: 'You have no sent messages.',
  },
} as const;
