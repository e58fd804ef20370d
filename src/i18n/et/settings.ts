import { documentAddress } from '@/i18n/addresses';

export const settings = {
  settings: {
    changeNames: {
      rights: '{{name}}, õigused',
      message: 'Sinu sõnum pangale',
      feedback: 'Sinu tagasiside',
    },
    title: 'Seaded',
    confirmButton: 'Kinnitan',
    changeProfile: 'Vahetan rolli',
    subSettings: 'Seaded',
    notificationsSettings: 'Teavitused',
    signInSettings: 'Sisenemise seaded',
    limitsAndRightsSettings: 'Limiidid ja õigused',
    namePaymentSettings: 'Maksed telefoninumbrile',
    eBillSettings: 'E-arved',
    languageSettings: 'Keel',
    logOutButton: 'Väljun',
    defaultProfile: 'Vaikimisi profiil',
    selectProfile: 'Vali profiil',
    notFound: 'Profiili ei leitud.',
    notFoundDetails: 'Otsing „{{searchTerm}}“ ei andnud tulemusi.',
    userSettings: 'Kasutaja seaded',
    appSettings: 'Äpi seaded',
    accounts: 'Arvelduskontod',
    accountSettings: 'Arvelduskonto seaded',
    accountNumber: 'Kontonumber',
    defaultAccount: 'Vaikimisi konto',
    defaultAccountDetails: 'Näita tehingute tegemisel esimesena seda kontot.',
    currency: 'Valuuta',
    theme: {
      title: 'Äpi teema',
      automatic: 'Automaatne',
      light: 'Hele',
      dark: 'Tume',
      automaticInfo: 'Sama teema mis seadmel.',
    },
    longSession: {
      title: 'Sisenemise seaded',
      toggleTitle: 'Hoia mind sisselogituna',
      toggleDetails: 'Ära küsi selles seadmes sisenemisel PIN-koodi.',
    },
    privacy: {
      toggleTitle: 'Hägusta kontojääk',
      toggleDetails: 'Summade nägemiseks puuduta kontojääki kaks korda.',
    },
    biometrics: {
      toggleTitle: {
        faceId: 'Face ID',
        touchId: 'Touch ID',
        android: 'Biomeetria',
      },
      toggleDetails: {
        on: 'Sisse lülitatud',
        off: 'Välja lülitatud',
        androidOn: 'Sisse lülitatud',
        androidOff: 'Välja lülitatud',
      },
      enable: {
        confirmation: {
          faceId: {
            title: 'Kas soovid Face ID sisse lülitada?',
            details:
              'Kui Face ID on sisse lülitatud, saavad kõik, kellel on Face IDga ligipääs sinu seadmele, siseneda äppi või internetipanka, kinnitada kuni 100-euroseid makseid, vaadata kaardi PIN-koodi ja kinnitada kaardimakseid internetis.',
          },
          touchId: {
            title: 'Kas soovid Touch ID sisse lülitada?',
            details:
              'Kui Touch ID on sisse lülitatud, saavad kõik, kellel on Touch IDga ligipääs sinu seadmele, siseneda äppi või internetipanka, kinnitada kuni 100-euroseid makseid, vaadata kaardi PIN-koodi ja kinnitada kaardimakseid internetis.',
          },
          android: {
            title: 'Kas soovid biomeetria sisse lülitada?',
            details:
              'Kui biomeetria on sisse lülitatud, saavad kõik, kellel on biomeetriaga ligipääs sinu seadmele, siseneda äppi või internetipanka, kinnitada kuni 100-euroseid makseid, vaadata kaardi PIN-koodi ja kinnitada kaardimakseid internetis.',
          },
          extraDetails: 'Biomeetria saad igal ajal seadetes välja lülitada.',
        },
      },
      delete: {
        confirmation: {
          faceId: {
            title: 'Kas soovid Face ID välja lülitada?',
            details:
              'Kui lülitad Face ID välja, lõpetame sinu pangasessiooni. Uuesti sisenemiseks tuvasta end Mobiil-ID või Smart-IDga.',
          },
          touchId: {
            title: 'Kas soovid Touch ID välja lülitada?',
            details:
              'Kui lülitad Touch ID välja, lõpetame sinu pangasessiooni. Uuesti sisenemiseks tuvasta end Mobiil-ID või Smart-IDga.',
          },
          android: {
            title: 'Kas soovid biomeetria välja lülitada?',
            details:
              'Kui lülitad biomeetria välja, lõpetame sinu pangasessiooni. Uuesti sisenemiseks tuvasta end Mobiil-ID või Smart-IDga.',
          },
        },
      },
      failure: {
        faceId: {
          title: 'Face ID sisselülitamine ebaõnnestus.',
        },
        touchId: {
          title: 'Touch ID sisselülitamine ebaõnnestus.',
        },
        android: {
          title: 'Sõrmejälje registreerimine ebaõnnestus.',
        },
        title: 'Biomeetria sisselülitamine ebaõnnestus.',
      },
      notifications: {
        notAllowed:
          'Biomeetria kasutamiseks luba äpil saata sulle teavitusi. Kas soovid avada telefoni seaded?',
      },
      verification: {
        success: {
          title: 'Kinnitamine õnnestus.',
        },
        cancelled: 'Sisselogimine on tühistatud.',
        failure: {
          noLongerWaits: 'See sisselogimine ei oota enam kinnitamist.',
          title: 'Kinnitamine ebaõnnestus.',
          timeout: 'Kinnitamise aeg sai läbi.',
        },
        invalidkeys: {
          android: {
            title: 'Sinu biomeetriline allkiri on muutunud. Palun registreeri sõrmejälg uuesti.',
          },
          faceID: {
            title: 'Sinu biomeetriline allkiri on muutunud. Palun registreeri Face ID uuesti.',
          },
          touchID: {
            title: 'Sinu biomeetriline allkiri on muutunud. Palun registreeri Touch ID uuesti.',
          },
        },
        tooManyAttempts: {
          android: {
            longText:
              'Sõrmejälge ei tuvastatud ja katsed said otsa. Lukusta telefon, ava see PIN-koodi või mustriga ja proovi uuesti.',
            title: 'Liiga palju katseid',
            details: 'Lukusta telefon, ava see PIN-koodi või mustriga ja proovi uuesti.',
          },
          faceID: {
            longText:
              'Face ID ei tuvastanud sind ja katsed said otsa. Lukusta telefon, ava see pääsukoodiga ja proovi uuesti.',
            title: 'Liiga palju katseid',
            details: 'Face ID kasutamiseks lukusta telefon, ava see pääsukoodiga ja proovi uuesti.',
          },
          touchID: {
            longText:
              'Touch ID ei tuvastanud sind ja katsed said otsa. Lukusta telefon, ava see pääsukoodiga ja proovi uuesti.',
            title: 'Liiga palju katseid',
            details: 'Touch ID kasutamiseks lukusta telefon, ava see pääsukoodiga ja proovi uuesti.',
          },
        },
      },
      notset: {
        android: {
          title: 'Sa ei ole telefoni sõrmejälge lisanud.',
          details:
            'Biomeetria kasutamiseks Ruvo Panga äpis lisa esmalt telefoni oma sõrmejälg. Kas soovid seda kohe teha?',
        },
        touchId: {
          title: 'Sa ei ole lubanud Ruvo Panga äpil Face IDd või Touch IDd kasutada.',
          details:
            'Face ID / Touch ID sisselülitamiseks luba esmalt telefoni seadetes Ruvo Panga äpil seda kasutada. Kas soovid seda kohe teha?',
        },
        faceId: {
          title: 'Sa ei ole lubanud Ruvo Panga äpil Face IDd või Touch IDd kasutada.',
          details:
            'Face ID / Touch ID sisselülitamiseks luba esmalt telefoni seadetes Ruvo Panga äpil seda kasutada. Kas soovid seda kohe teha?',
        },
      },
      createkey: {
        error: {
          title: {
            android: 'Biomeetriat ei õnnestunud sisse lülitada',
            ios: 'Face IDd või Touch IDd ei õnnestunud sisse lülitada',
          },
          details: {
            android: 'Kontrolli, kas telefonil on ekraanilukk ja sõrmejälg on lisatud, ning proovi uuesti.',
            ios: 'Kontrolli telefoni seadetest, kas pääsukood ja Face ID või Touch ID on kasutusel, ning proovi uuesti.',
          },
        },
      },
      signaturePromptBiometrics: 'Tuvasta end sõrmejäljega',
      signaturePromptFaceID: 'Tuvasta end Face IDga',
      signaturePromptTouchID: 'Tuvasta end Touch IDga',
      cancelButtonText: 'Hiljem',
      identify: 'Tuvasta end',
    },
    language: {
      title: 'Keel',
    },
    notifications: {
      title: 'Teavituste seaded',
      transactions: 'Tehingud',
      moneyIn: {
        toggleTitle: 'Laekumised',
        toggleDetails: 'alates summast {{amount}}\u00a0{{currency}}',
      },
      moneyOut: {
        toggleTitle: 'Väljaminekud',
        toggleDetails: 'alates summast {{amount}}\u00a0{{currency}}',
      },
      editAmount: {
        header: {
          'moneyIn.title': 'Laekumised',
          'moneyOut.title': 'Väljaminekud',
        },
        'moneyIn.title': 'Summa, millest alates saadame sulle teavituse',
        'moneyOut.title': 'Summa, millest alates saadame sulle teavituse',
      },
      waitingConfirmation: {
        title: 'Kinnitamata maksed',
      },
    },
    accountDetails: {
      title: 'Konto andmed',
      defaultAccount: 'Vaikimisi konto',
    },
    limitsAndRights: {
      title: 'Limiidid ja õigused',
      addNew: 'Lisan uue {{step}}',
      user: 'Kasutaja',
      revoke: 'Tühistan',
      edit: 'Muudan',
      editLimitsAndRights: 'Muudan limiite ja õigusi',
      firstName: 'Eesnimi',
      lastName: 'Perekonnanimi',
      userRole: 'Kasutaja roll',
      idCode: 'Isikukood',
      validFrom: 'Kehtib alates',
      validThru: 'Kehtib kuni',
      noEndDate: 'Tähtajatu',
      status: 'Olek',
      active: 'Kehtiv',
      needConfirm: 'Ootab panga kinnitust',
      need2identify: 'Vajab tuvastamist kontoris',
      revoked: 'Lõpetatud',
      wait: 'Ootel',
      limitsAndUsageRights: 'Kontode limiidid ja kasutusõigused',
      limitsAndUsageRightsMoreInfo:
        'Vaikimisi õigused ja limiidid kehtivad kõigile kontodele, ka neile, mis lisanduvad hiljem. Erand on kontod, millele on määratud eraldi õigused. Õigustel on järgmised tasemed:',
      limitsAndUsageRightsMoreInfo1Title: 'Õigused puuduvad – ',
      limitsAndUsageRightsMoreInfo1: 'kasutaja ei näe kontot ega saa sellelt makseid teha.',
      limitsAndUsageRightsMoreInfo2Title: 'Tehingute vaatamine – ',
      limitsAndUsageRightsMoreInfo2: 'kasutaja näeb konto jääki ja väljavõtet, kuid ei saa makseid teha.',
      limitsAndUsageRightsMoreInfo3Title: 'Tehingute muutmine – ',
      limitsAndUsageRightsMoreInfo3:
        'kasutaja näeb konto andmeid ning saab limiitide piires makseid koostada ja kinnitada.',
      limitsAndUsageRightsMoreInfo4Title: 'Tehingute muutmine (sh koondmaksed) – ',
      limitsAndUsageRightsMoreInfo4:
        'lisaks eelmisele saab kasutaja koostada ja kinnitada koondmakseid, näiteks palgamakseid, mille üksikuid summasid väljavõttel ei näidata.',
      limitsAndUsageRightsMoreInfoNoRightsTitle: 'Õigused puuduvad – ',
      limitsAndUsageRightsMoreInfoNoRightsDetails: 'kasutaja ei näe lepinguid.',
      limitsAndUsageRightsMoreInfoReadRightsTitle: 'Vaatamine – ',
      limitsAndUsageRightsMoreInfoReadRightsDetails: 'kasutaja näeb lepinguid, kuid ei saa neid muuta.',
      limitsAndUsageRightsMoreInfoWriteRightsTitle: 'Muutmine – ',
      limitsAndUsageRightsMoreInfoWriteRightsDetails: 'kasutaja saab lepinguid sõlmida, muuta ja lõpetada.',
      moreInfo: 'Vaatan lähemalt',
      allAccounts: 'Kõik kontod',
      agreementRights: 'Lepingute õigused',
      agreementRightsMoreInfo1Title: 'Kliendi andmed – ',
      agreementRightsMoreInfo1: 'kliendi kontaktandmed ja muud andmed, mida pank kliendi kohta hoiab.',
      agreementRightsMoreInfo2Title: 'E-arve püsimaksete lepingud – ',
      agreementRightsMoreInfo2: 'lepingud, mille alusel tasub pank saabunud e-arved automaatselt.',
      agreementRightsMoreInfo3Title: 'Krediidilepingud – ',
      agreementRightsMoreInfo3: 'laenu-, liisingu- ja krediitkaardilepingud.',
      agreementRightsMoreInfo4Title: 'Püsikorralduste lepingud – ',
      agreementRightsMoreInfo4: 'lepingud, mille alusel teeb pank regulaarseid makseid kindlas summas.',
      agreementRightsMoreInfo5Title: 'Hoiulepingud – ',
      agreementRightsMoreInfo5: 'tähtajaliste ja kogumishoiuste lepingud.',
      agreementRightsMoreInfo6Title: 'Deebetkaardilepingud – ',
      agreementRightsMoreInfo6:
        'deebetkaartide tellimine, sulgemine ning nende limiitide ja seadete muutmine.',
      clientData: 'Kliendi andmed',
      statement: 'Konto väljavõte kontorist',
      cash: 'Sularaha sissemakse kontoris',
      ebillAgreements: 'E-arve püsimaksete lepingud',
      creditAgreements: 'Krediidilepingud',
      recurringAgreements: 'Püsikorralduste lepingud',
      depositAgreements: 'Hoiulepingud',
      debitCards: 'Deebetkaardilepingud',
      rights: 'Õigused',
      dailyLimitTotal: 'Päevalimiit kokku',
      monthlyLimitTotal: 'Kuulimiit kokku',
      dailyAALimitTotal: 'Päevalimiit kahepeale kokku\n(A+A)',
      monthlyAALimitTotal: 'Kuulimiit kahepeale kokku\n(A+A)',
      dailyLimit: 'Päevalimiit',
      monthlyLimit: 'Kuulimiit',
      dailyAALimit: 'Päevalimiit kahepeale\n(A+A)',
      monthlyAALimit: 'Kuulimiit kahepeale\n(A+A)',
      editTransactionRights: 'Tehingute muutmine',
      viewTransactionRights: 'Tehingute vaatamine',
      noTransactionRights: 'Õigused puuduvad',
      editTransactionPlus: 'Tehingute muutmine (sh koondmaksed)',
      noRights: 'Õigused puuduvad',
      viewRights: 'Vaatamine',
      editRights: 'Muutmine',
      notSpecified: 'Määramata',
      jointPaymentsRights: 'Tehingute muutmine (sh koondmaksed)',
      available: 'Vaba {{amount}}\u00a0{{currency}}',
      administrator: 'Administraator',
      continue: 'Edasi',
      cancel: 'Katkestan',
      cancelConfirmation: 'Kas soovid muudatustest loobuda?',
      confirmationTitle: 'Internetipanga leping',
      sign: 'Kinnitan',
      cancelSign: 'Katkestan',
      dailyLimitError: 'Päevalimiit ei saa olla kuulimiidist suurem.',
      limitExceedsTotalError: 'Limiit ületab kõigi kontode limiiti.',
      activeRightsAndLimits: 'Praegu kehtivad',
      waitingRightsAndLimits: 'Ootel',
      changeSuccessTitle: 'Limiidid ja õigused on muudetud.',
      confirmationDetails1: ' määrab eraisikule ',
      confirmationDetails1Prefix:
        ' kasutajaõigused, sh limiidid, vastavalt internetipanga lepingus sätestatule.',
      confirmationDetails1yourself:
        ' määrab endale kasutajaõigused, sh limiidid, vastavalt internetipanga lepingus sätestatule.',
      confirmationDetails2prefix:
        'Klient kinnitab, et on lugenud lepingu tingimusi, sh määratud õigusi, ja nõustub nendega ning panga kehtestatud ',
      confirmationDetails2: 'internetipanga lepingu',
      confirmationDetails2Link: documentAddress('et', 'internet-bank-terms'),
      confirmationDetails2suffix: ' tüüptingimustega.',
      acknowledge: 'Sain aru',
      levelOfRights: 'Õiguste tasemed',
      contractSigned: 'Leping on muudetud.',
      contractAdded: 'Uus kasutaja on internetipanga lepingusse lisatud.',
      cancelAddNewAuthority: 'Kas soovid uue kasutaja lisamise katkestada?',
      authorityType: 'Kasutaja roll',
      limits: 'Kontode limiidid ja kasutusõigused',
      withdrawConfirmation: 'Kas soovid muudatuse tagasi võtta?',
      withdrawSuccess: 'Muudatus on tagasi võetud.',
      withdrawFailure: 'Muudatuse tagasivõtmine ebaõnnestus.',
      withdrawNewPrefix: ' võtab tagasi kasutaja ',
      withdrawNewSuffix: ' kinnitamata õigused internetipanga lepingus.',
      withdrawDetailsPrefix: ' võtab tagasi kasutaja ',
      withdrawDetailsSuffix:
        ' õiguste kinnitamata muudatuse internetipanga lepingus. Kehtivad õigused ei muutu.',
      revokeConfirmation: 'Kas soovid kasutaja internetipanga lepingust eemaldada?',
      revokeSuccess: 'Kasutaja on internetipanga lepingust eemaldatud.',
      revokeFailure: 'Kasutaja eemaldamine internetipanga lepingust ebaõnnestus.',
      revokeConfirmationDetailsPrefix: ' lõpetab internetipanga lepingus kasutaja ',
      revokeConfirmationDetailsSuffix: ' õigused.',
      durationError: 'See päev ei saa olla varasem kui „Kehtib alates“.',
      revokeChildConfirmation: ' lõpetab oma kasutajaõigused internetipanga lepingus.',
      defaultAccountLimitsError: 'Vaata kontode õigused üle.',
      maxLimit: 'Suurim lubatud limiit on {{limit}}\u00a0EUR.',
    },
    namePayment: {
      title: 'Maksed telefoninumbrile',
      signupButton: {
        label: 'Maksed telefoninumbrile',
        details: 'Seo oma telefoninumber Ruvo Panga kontoga.',
      },
      'reassignButton.label': 'Seotud konto',
      contactsPermissionButton: {
        'label.granted': 'Juurdepääs kontaktidele',
        'label.notGranted': 'Juurdepääs kontaktidele puudub',
        'details.notGranted': 'Luba mobiilipangal kasutada telefoni kontakte.',
        'details.granted': 'Lubatud',
      },
    },
  },
  communicationWithBank: {
    title: 'Võta pangaga ühendust',
    receivedMessages: 'Saabunud teated',
    sentMessages: 'Saadetud teated',
    feedbackButton: 'Tagasiside äpile',
    sendNew: 'Uus teade',
    reply: 'Vastan teatele',
    sendMessageButton: 'Uus teade',
    send: 'Saadan',
    messageSent: 'Sinu teade on saadetud. Vastame sulle 2 tööpäeva jooksul.',
    cancel: 'Katkestan',
    contacts: {
      title: 'Kontaktid',
      support: 'Klienditugi',
      details: 'E–R {{time}}',
      callButton: 'Helistan',
    },
    companyContacts: {
      manager: 'Sinu kliendihaldur',
      details: 'E–R {{time}}',
    },
    messageDetails: {
      receivedMessage: 'Saabunud teade',
      sentMessage: 'Saadetud teade',
      sendResponse: 'Vastan teatele',
      sender: 'Saatja',
    },
    newMessage: {
      subject: 'Teema',
      details: 'Teade',
      answer: 'Vastus:',
    },
    feedback: {
      title: 'Tagasiside',
      details: 'Palun kirjelda tekkinud probleeme ja jaga oma tähelepanekuid.',
      notification:
        'Võimaluse korral saada ekraanipilt või video (kui selles ei ole tundlikke andmeid, mida sa jagada ei soovi) aadressile ',
      success: 'Aitäh! Sinu tagasiside on saadetud.',
      cancelConfirmation: 'Kas soovid tagasiside saatmise katkestada?',
    },
  },
} as const;
