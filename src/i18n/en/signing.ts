export const signing = {
  bioSigningFailedView: {
    payment: {
      title: {
        BIO: 'Confirmation of payment with biometrics failed.',
        SMARTID: 'Confirmation of payment with Smart-ID failed.',
        MOBILEID: 'Confirmation of payment with Mobile-ID failed.',
      },
      details: 'Change the payment confirmation method.',
    },
    signing: 'Change the signing method and try again.',
  },
  askForMobileNumberView: {
    title: 'Please enter your phone number.',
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
  signingErrors: {
    userCanceled: 'Signing cancelled by user.',
    wrongCode: 'You have selected the wrong verification code.',
  },
} as const;
