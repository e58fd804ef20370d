/**
 * Holds the Estonian wording for confirming a payment or signature and for the ways that can fail.
 * A failed payment gets a title by signing method plus shared advice, while a failed signature has
 * one text for all methods. The object is plain nested data, and `as const` keeps the texts as
 * literal types, from which key types can be derived.
 */
export const signing = {
  bioSigningFailedView: {
    payment: {
      title: {
        BIO: 'Makse kinnitamine biomeetriaga ebaõnnestus.',
        SMARTID: 'Makse kinnitamine Smart-IDga ebaõnnestus.',
        MOBILEID: 'Makse kinnitamine Mobiil-IDga ebaõnnestus.',
      },
      details: 'Vali makse kinnitamiseks teine viis.',
    },
    signing: 'Vali teine allkirjastamise viis ja proovi uuesti.',
  },
  askForMobileNumberView: {
    title: 'Palun sisesta oma telefoninumber.',
  },
  verification: {
    code: 'Kontrollkood',
    pin1: {
      description: 'Veendu, et sinu seadmes on sama kontrollkood, ja sisesta PIN1.',
    },
    pin2: {
      description: 'Veendu, et sinu seadmes on sama kontrollkood, ja sisesta PIN2.',
    },
    biometrics: {
      description: 'Tuvasta end biomeetriaga.',
      authenticate: 'Kinnitan',
      cancel: 'Katkestan',
      authenticationPrompt: 'Sisenen',
      promptClose: 'Katkestan',
    },
  },
  signingErrors: {
    userCanceled: 'Katkestasid allkirjastamise.',
    wrongCode: 'Valisid vale kontrollkoodi.',
  },
} as const;
