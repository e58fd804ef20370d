// Texts that many screens share, and those of signing in and of the application's shell.
import { addresses, documentAddress } from '../addresses';
import { bulletPoint } from '../bulletPoint';

export const shared = {
  bulletPoint,
  ready: 'Valmis',
  ibankLangSuffix: '',
  emptyTranslation: '',
  'requestError.title': 'Ilmnes probleem!',
  'requestError.details': `Palun proovi mõne aja pärast uuesti või helista klienditoele ${addresses.et.supportPhone} (${addresses.et.supportHours}).`,
  tryAgain: 'Proovin uuesti',
  noAccounts: 'Sul ei ole veel Ruvo Pangas kontot!',
  openAccount: 'Ava konto vaid paari minutiga.',
  openAccountCampaign:
    'Ava konto vaid paari minutiga ja suuna oma sissetulek Ruvo Panka.\nNii osaled panga suurimas loosimises, kus jagame välja kokku 50\u00a0000\u00a0eurot.',
  openAccountUnderAge:
    'Sinu vanemad saavad sulle konto avada Ruvo Panga kodulehel, valides „Tulen kliendiks“, või pangakontoris.',
  noAccountsUnderAgeDisclaimer: '',
  becomeUnderAgeClient: 'Avan lapsele konto',
  noAccountsDisclaimer: `Olen teadlik, et kliendisuhte loomiseks teeb pank minu kohta <a href="${documentAddress('et', 'official-enquiries')}">päringuid</a> ametlikesse andmekogudesse.`,
  becomeClient: 'Tulen kliendiks',
  noAccountRights: 'Sul puudub õigus kontosid näha.',
  noDepositRights: 'Puudub õigus hoiuste nägemiseks.',
  openAccountUnderageLink: documentAddress('et', 'branches'),
  openAccountUnderagePrefix: 'Lapsele saad konto avada ',
  openAccountUnderageOffice: 'pangakontoris.',
  noAccountRightsDisclaimer: 'Võta ühendust klienditoega: ',
  or: ' või ',
  newExpoUpdateTitle: 'Mobiilipank on uuenenud.',
  newExpoUpdateRestart: 'Muudatuste nägemiseks taaskäivita äpp.',
  restart: 'Taaskäivita',
  newExpoUpdateNewFeatures: 'Nüüd saad:',
  newExpoUpdateFeature1: '',
  newExpoUpdateFeature2: '',
  newExpoUpdateFeature3: '',
  newExpoUpdateFeature4: '',
  onboardingPage: '/liitu/authentication?lang=et',
  businessOnboardingPage: '/start?lang=et',
  leavingConfirmation: 'Kas soovid muudatusi kinnitada?',
  decline: 'Ei soovi',
  declineLong: 'Hetkel ei soovi',
  account: 'Arvelduskonto',
  total: 'Kokku',
  emailValidationError: 'Vigane e-posti aadress',
  phoneValidationError: 'Vigane telefoninumber',
  bioSensorError: 'Näotuvastuse katsete lähtestamiseks lukusta telefon ja ava see uuesti.',
  'info.closeButton': 'Sulge',
  ruvoBankShort: 'Ruvo Pank',
  unsavedMessageChangesConfirmation: 'Kas soovid teate saatmise katkestada?',
  rootedDeviceWarningMessage:
    'Turvahoiatus!\n\nKui sinu seadme operatsioonisüsteemi kaitse on eemaldatud (root või jailbreak), kasutad äppi omal vastutusel.',
  webViewNotAvailableMessage:
    'Sinu seadmes puudub veebivaate kuvamiseks vajalik tarkvara. Palun kontrolli telefoni seadetest, kas Androidi rakendus WebView on lubatud. Kui sul seda rakendust ei ole, paigalda see rakenduste poest.',

  emergencyState: {
    notificationDetails:
      'Praegu saad mobiilipangas teha ainult makseid. Muud teenused on ajutiselt piiratud.',
    notificationButton: 'Sain aru',
    loginDisabledTitle: 'Mobiilipanka ei saa praegu siseneda.',
    loginDisabledDetails: 'Makseid saad teha ainult arvutis, sisenedes internetipanka ID-kaardiga.',
  },
  nativeUpdateBanner: {
    title: 'Uus äpi versioon on saadaval.',
    buttonText: 'Uuendan',
  },
  authentication: {
    start: {
      failed: 'Sisenemine ebaõnnestus. Palun proovi uuesti.',
    },
    mobile_id: {
      mobileIdShort: 'Mobiil-ID',
      mobileIdLong: 'Sisenen Mobiil-IDga',
      timeout: 'PINi sisestamise aeg sai läbi!',
      timeout_secondaryLabel: 'Palun proovi uuesti.',
      user_not_found: 'Sellise isikukoodi ja telefoninumbriga Mobiil-ID kasutajat ei leitud.',
      user_not_found_secondaryLabel: 'Kontrolli andmeid ja veendu, et sinu Mobiil-ID on aktiveeritud.',
      invalid_personal_code: 'Vigane isikukood.',
      invalid_personal_code_secondaryLabel: 'Kontrolli isikukoodi ja proovi uuesti.',
      user_cancelled: 'Katkestasid Mobiil-IDga sisenemise.',
      delivery_error: 'Mobiil-ID päring ei jõudnud sinu telefoni.',
      delivery_error_secondaryLabel: 'Kontrolli, kas telefonil on levi, ja proovi uuesti.',
      unexpected: 'Mobiil-ID teenuses ilmnes ootamatu viga.',
      unexpected_secondaryLabel: `Palun proovi mõne aja pärast uuesti või helista klienditoele ${addresses.et.supportPhone}.`,
      signature_hash_mismatch: 'Mobiil-ID allkirja ei õnnestunud kontrollida.',
      signature_hash_mismatch_secondaryLabel:
        'Palun proovi uuesti. Kui viga kordub, võta ühendust oma mobiilioperaatoriga.',
      phone_absent: 'Sinu telefon on välja lülitatud või levist väljas.',
      phone_absent_secondaryLabel: 'Kontrolli telefoni ja proovi uuesti.',
      sim_error: 'Sinu SIM-kaardiga tekkis tõrge.',
      sim_error_secondaryLabel:
        'Taaskäivita telefon ja proovi uuesti. Kui viga kordub, võta ühendust oma mobiilioperaatoriga.',
      continue: 'Sisenen',
      certExpiredTitle: 'Sinu Mobiil-ID on aegunud.',
      certExpiresSoonTitle: 'Sinu Mobiil-ID kehtib kuni {{expiryDate}}.',
      certExpiryDetails: 'Palun uuenda oma Mobiil-ID ja sisene seejärel sellega mobiilipanka.',
    },
    smart_id: {
      smartIdShort: 'Smart-ID',
      smartIdLong: 'Sisenen Smart-IDga',
      user_not_found: 'Sellise isikukoodiga Smart-ID kasutajat ei leitud.',
      user_not_found_secondaryLabel: 'Kontrolli isikukoodi ja veendu, et sul on Smart-ID konto.',
      invalid_personal_code: 'Vigane isikukood.',
      invalid_personal_code_secondaryLabel: 'Kontrolli isikukoodi ja proovi uuesti.',
      user_cancelled: 'Katkestasid Smart-IDga sisenemise.',
      timeout: 'PINi sisestamise aeg sai läbi!',
      timeout_secondaryLabel: 'Palun proovi uuesti.',
      unexpected: 'Smart-ID teenuses ilmnes ootamatu viga.',
      unexpected_secondaryLabel: `Palun proovi mõne aja pärast uuesti või helista klienditoele ${addresses.et.supportPhone}.`,
      signature_hash_mismatch: 'Smart-ID allkirja ei õnnestunud kontrollida.',
      signature_hash_mismatch_secondaryLabel:
        'Palun proovi uuesti. Kui viga kordub, võta ühendust Smart-ID klienditoega.',
      document_unusable: 'Sinu Smart-ID kontot ei saa praegu kasutada.',
      document_unusable_secondaryLabel: 'Kontrolli Smart-ID äpist oma konto seisu.',
      continue: 'Sisenen',
      certExpiredTitle: 'Sinu Smart-ID konto on aegunud.',
      certExpiresSoonTitle: 'Sinu Smart-ID konto kehtib kuni {{expiryDate}}.',
      certExpiryDetails: 'Palun uuenda oma Smart-ID konto ja sisene seejärel sellega mobiilipanka.',
    },
    biometrics: {
      bioShort: 'Biomeetria',
      bioLong: 'Sisenen biomeetriaga',
      faceIDShort: 'Face ID',
      faceIDLong: 'Sisenen Face IDga',
      touchIDShort: 'Touch ID',
      touchIDLong: 'Sisenen Touch IDga',
      loginPrompt: 'Sisene mobiilipanka',
      cancelButtonText: 'Katkestan',
      loginIbank: 'Sisene Ruvo Panga internetipanka',
      continue: 'Sisenen',
      timeout: 'Sinu tuvastamise aeg sai läbi.',
      userNotFound: {
        android:
          'Biomeetriaga sisenemine ei ole sul seadistatud. Sisene Smart-ID või Mobiil-IDga ja lülita biomeetria seadetes sisse.',
        faceID:
          'Face IDga sisenemine ei ole sul seadistatud. Sisene Smart-ID või Mobiil-IDga ja lülita Face ID seadetes sisse.',
        touchID:
          'Touch IDga sisenemine ei ole sul seadistatud. Sisene Smart-ID või Mobiil-IDga ja lülita Touch ID seadetes sisse.',
      },
    },
    loginText: 'Pole veel klient? ',
    becomeClient: 'Tulen kliendiks',
    onboardingLink: documentAddress('et', 'become-client'),
    privacyPolicy: 'Privaatsuspoliitika',
    privacyPolicyLink: documentAddress('et', 'privacy-policy'),
    idOrUsername: 'Isikukood või kasutajatunnus',
    phoneNumber: 'Telefoninumber',
    logout: 'Väljun',
  },
  authenticationKnownUser: {
    greeting: 'Tere, {{name}}',
    greetingNoName: 'Tere',
    logInWithSmartId: 'Sisenen Smart-IDga',
    logInWithMobileId: 'Sisenen Mobiil-IDga',
    loginWithFaceID: 'Sisenen Face IDga',
    loginWithTouchID: 'Sisenen Touch IDga',
    loginWithBiometrics: 'Sisenen biomeetriaga',
    changeLogInMethod: 'Muudan sisenemisviisi või kasutajat',
    biometric: {
      description: 'Mobiilipanka sisenemiseks tuvasta end.',
    },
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
  extendedlogin: {
    '1': 'Kas soovid selles seadmes sisselogituks jääda?',
    '2': 'Nii pääsed järgmisel korral mobiilipanka kohe, ilma end uuesti tuvastamata. Sinu kontot kaitseb telefoni ekraanilukk.',
    yes: 'Soovin',
    notNow: 'Hetkel ei soovi',
    notAllowed: {
      title: 'Ekraanilukk',
      description: 'Selles seadmes sisselogituks jäämiseks pead telefonil määrama ekraaniluku.',
      addScreenLock: 'Määran ekraaniluku',
      notNow: 'Hetkel ei soovi',
      next: 'Edasi',
      screenLockForSharing: 'Jagamiseks pead telefonil määrama ekraaniluku.',
    },
  },
  askEnableBiometrics: {
    fingerprintTitle: 'Kas soovid siseneda sõrmejäljega?',
    faceIdTitle: 'Kas soovid siseneda näotuvastusega?',
    details: 'Biomeetriaga sisened mobiilipanka ja kinnitad makseid kiiresti ning turvaliselt.',
    yes: 'Aktiveerin',
    notNow: 'Ei soovi',
  },
  lockPhoneScreen: {
    '1': 'Määra telefonile ekraanilukk',
    '2': 'Sisselogituks saad jääda ainult ekraanilukuga kaitstud telefonis.',
    yes: 'Määran ekraaniluku',
    notNow: 'Hetkel ei soovi',
  },
  bioAuthFailedForm: {
    'SMARTID.title': 'Smart-IDga tuvastamine ebaõnnestus.',
    'MOBILEID.title': 'Mobiil-IDga tuvastamine ebaõnnestus.',
    'BIO.title': 'Biomeetriaga tuvastamine ebaõnnestus.',
    details: 'Vali teine tuvastamisviis ja proovi uuesti.',
  },
  languageSelection: {
    choose_Language: 'Vali keel',
  },
  tabNavigation: {
    overview: 'Avaleht',
    payments: 'Maksed',
    statement: 'Väljavõte',
    cards: 'Kaardid',
    more: 'Veel',
    deposits: 'Kogumine',
    loans: 'Laenud',
  },
  errors: {
    technical: 'Tehniline viga',
    noConnection: 'Internetiühendus puudub',
  },
  button: {
    ok: 'Ok',
    cancel: 'Katkestan',
  },
  confirmation: {
    'yesno.yes': 'Jah',
    'yesno.no': 'Ei',
    'agree.yes': 'Nõustun',
    'agree.no': 'Ei nõustu',
    'confirm.yes': 'Kinnitan',
    'confirm.no': 'Tühistan',
  },
  prompt: {
    confirm: 'Kinnitan',
    cancel: 'Katkestan',
  },
  date: {
    today: 'täna',
    tomorrow: 'homme',
    yesterday: 'eile',
    futurePrefix: '',
    presentPrefix: '',
    pastPrefix: '',
  },
  calendar: {
    daysShort: {
      sunday: 'P',
      monday: 'E',
      tuesday: 'T',
      wednesday: 'K',
      thursday: 'N',
      friday: 'R',
      saturday: 'L',
    },
    months: {
      january: 'Jaanuar',
      february: 'Veebruar',
      march: 'Märts',
      april: 'Aprill',
      may: 'Mai',
      june: 'Juuni',
      july: 'Juuli',
      august: 'August',
      september: 'September',
      october: 'Oktoober',
      november: 'November',
      december: 'Detsember',
    },
  },
  currencies: {
    EUR: 'Euro (EUR)',
    SEK: 'Rootsi kroon (SEK)',
    DKK: 'Taani kroon (DKK)',
    NOK: 'Norra kroon (NOK)',
    USD: 'USA dollar (USD)',
  },
  country: {
    estonia: 'Eesti',
    latvia: 'Läti',
    lithunia: 'Leedu',
  },
  session: {
    timeoutMessagePrefix: 'Sinu mobiilipanga sessioon lõppeb ',
    timeoutMessageSufix: ' sekundi pärast. Kas soovid jätkata?',
  },
  signingErrors: {
    userCanceled: 'Katkestasid allkirjastamise.',
    wrongCode: 'Valisid vale kontrollkoodi.',
  },
  service: {
    noInternet: {
      title: 'Viga',
      details: 'Sinu seadmes puudub internetiühendus.',
      tryAgain: 'Proovin uuesti',
    },
  },
  update: {
    title: 'Sinu äpi versioon on aegunud.',
    titleNotAllowed: 'Sinu äpi versioon on aegunud.',
    updateAllowedDetails: 'Jätkamiseks uuenda äppi. Seni saad pangateenuseid kasutada internetipangas.',
    updateNotAllowedDetails:
      'Sinu seadme tarkvara on uuenduse jaoks liiga vana. Pangateenuseid saad edasi kasutada internetipangas.',
    updateButton: 'Uuendan',
    openInBrowserButton: 'Internetipanka',
  },
  appVersionDialog: {
    prefix: 'Sinu äpi versiooni tugi lõppeb ',
    suffix: ' päeva pärast. Pangateenuste kasutamise jätkamiseks uuenda äppi.',
    sdkPrefix: 'Äpi tugi sinu seadmes lõppeb ',
    sdkSuffix: ' päeva pärast. Sinu seade on uue äpi jaoks liiga vana. Pangateenuseid saad edasi kasutada ',
    sdkSuffixBrowser: 'internetipangas',
    sdkSuffixUrl: addresses.et.internetBank,
    yes: 'Uuendan',
    no: 'Ei soovi',
  },
  clientDetails: {
    hasRightsUpdateButton: 'Uuendan andmeid',
    noRightsUpdateButton: 'Sain aru',
    remindMeLaterButton: 'Tuleta meelde järgmine kord',
    owner: {
      hasRightsTitle: 'Palun uuenda oma andmeid!',
      noRightsTitle: 'Sinu andmed vajavad uuendamist!',
      preventiveDetails: 'Õiged andmed aitavad meil sind hästi teenindada.',
      preventiveNoRightsDetailsPrefix:
        'Sinu andmeid saab uuendada sinu seaduslik esindaja oma internetipangas või pangakontoris. Pärast ',
      preventiveNoRightsDetailsSuffix:
        ' ei saa sa interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
      noRightsDetails:
        'Sinu andmeid saab uuendada sinu seaduslik esindaja oma internetipangas või pangakontoris. Seni ei saa sa interneti- ja mobiilipanka kasutada.',
      preventiveUnderageDetailsPrefix:
        'Sinu andmeid saavad uuendada sinu vanemad oma internetipangas või pangakontoris. Pärast ',
      preventiveUnderageDetailsSuffix:
        ' ei saa sa interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
      underageDetails:
        'Sinu andmeid saavad uuendada sinu vanemad oma internetipangas või pangakontoris. Seni ei saa sa interneti- ja mobiilipanka kasutada.',
      bottomDetailsPrefix: 'Pärast ',
      bottomDetailsSuffix: ' ei saa sa interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
    },
    representative: {
      title: 'Kliendi andmed vajavad uuendamist!',
      preventiveDetailsPrefix:
        'Andmeid saab uuendada klient ise või tema esindaja oma internetipangas või pangakontoris. Pärast ',
      preventiveDetailsSuffix:
        ' ei saa kliendi interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
      noRightsDetails:
        'Andmeid saab uuendada klient ise või tema esindaja oma internetipangas või pangakontoris. Seni ei saa kliendi interneti- ja mobiilipanka kasutada.',
    },
    parent: {
      title: 'Sinu lapse andmed vajavad uuendamist!',
      preventiveDetailsPrefix:
        'Lapse andmeid saavad uuendada tema vanemad oma internetipangas või pangakontoris. Pärast ',
      preventiveDetailsSuffix:
        ' ei saa lapse interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
      details:
        'Lapse andmeid saavad uuendada tema vanemad oma internetipangas või pangakontoris. Seni ei saa lapse interneti- ja mobiilipanka kasutada.',
    },
    company: {
      hasRightsTitle: 'Palun uuenda ettevõtte andmeid',
      noRightsTitle: 'Ettevõtte andmed vajavad uuendamist',
      preventiveNoRightsDetailsPrefix:
        'Ettevõtte andmeid saab uuendada juhatuse liige või esindaja oma internetipangas või pangakontoris. Pärast ',
      preventiveNoRightsDetailsSuffix:
        ' ei saa ettevõtte interneti- ja mobiilipanka kasutada enne, kui andmed on uuendatud.',
      noRightsDetails:
        'Ettevõtte andmeid saab uuendada juhatuse liige või esindaja oma internetipangas või pangakontoris. Seni ei saa ettevõtte interneti- ja mobiilipanka kasutada.',
    },
    details: {
      card: 'Pangakaart jõuab õigele aadressile.',
      services: 'Oled kursis oluliste muudatustega pangateenustes.',
      prizes: 'Osaled loosimistes ja auhinnamängudes.',
      law: 'Pank täidab seaduse nõudeid.',
      business: 'Saad eripakkumisi oma ettevõtte arendamiseks.',
    },
  },
  more: {
    title: 'Pole veel saadaval',
    details: 'Selles mobiilipanga versioonis seda teenust veel ei ole.',
  },
  main: {
    overview: 'Tehingud',
    payment: 'Makse',
    noTransactionsTitle: 'Tehingud puuduvad',
    noTransactionsDetails: 'Sinu konto tehingud ilmuvad siia kohe, kui neid tekib.',
  },
  noActivity: {
    noTransactions: 'Sul puuduvad tehingud.',
    noAwaitingPayments: 'Sul puuduvad ootel maksed.',
    noSavedPayments: 'Sul puuduvad salvestatud maksed.',
    noEBills: 'Sul puuduvad e-arved',
    noRecurringPayments: 'Sul puuduvad püsikorraldused.',
    noReceivedMessages: 'Sul puuduvad saabunud teated.',
    noSentMessages: 'Sul puuduvad saadetud teated.',
  },
} as const;
