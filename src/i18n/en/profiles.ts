/**
 * Gives the English wording for switching profiles and for reminders to update client data, split
 * by whose data it is: the user's own, a represented client's, a child's or a company's. Keys
 * ending in Prefix and Suffix are two halves of one sentence with a gap for a point in time:
 * "After " plus a date plus ", you will not be able to use…". The space before the gap and the
 * comma after it belong to the halves, so keep them. Texts without halves say "Until then" and
 * need no value. The constant has an inner group of the same name, so a message is reached as
 * profiles.profiles.notOpened.
 */
export const profiles = {
  profiles: {
    notOpened: 'The profile {{name}} was not opened: you had gone on to something else.',
    rightEnded: 'You can no longer act for {{name}}.',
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
      title: 'Your child’s data needs updating!',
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
} as const;
