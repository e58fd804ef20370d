// Texts of the settings, messages to and from the bank, and the marketing offers and programmes.
import { documentAddress } from '../addresses';

export const settings = {
  settings: {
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
        failure: {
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
      revokeConfirmation: 'Kas soovid kasutaja internetipanga lepingust eemaldada?',
      revokeSuccess: 'Kasutaja on internetipanga lepingust eemaldatud.',
      revokeFailure: 'Kasutaja eemaldamine internetipanga lepingust ebaõnnestus.',
      revokeConfirmationDetailsPrefix: ' lõpetab internetipanga lepingus kasutaja ',
      revokeConfirmationDetailsSuffix: ' õigused.',
      durationError: 'See päev ei saa olla varasem kui „Kehtib alates“.',
      revokeChildConfirmation: ' lõpetab oma kasutajaõigused internetipanga lepingus.',
      defaultAccountLimitsError: 'Vaata kontode õigused üle.',
      maxLimit: 'Suurim lubatud limiit on {{limit}} EUR.',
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
  advertisements: {
    payback: {
      headerTitle: 'Raha tagasi',
      title: 'Võida kuu kulud tagasi!',
      details: 'Tee kuu jooksul 5 kaarditehingut ja osaled automaatselt loosimisel.',
      acceptButton: 'Loen lähemalt!',
      declineButton: 'Ei soovi',
    },
  },
  partners: {
    banner: {
      title: 'Vaata, mida sulle pakume',
      details: 'Seo pangakaart meie partnerite kliendiprogrammidega ja saa soodustusi.',
      button: 'Vaatan pakkumisi',
    },
    title: 'Pakkumised',
    new: 'Uus!',
    noCards: 'Ups, sul ei ole veel Ruvo Panga kaarti!',
    noCardsInfo: 'Telli meie pangakaart ja saa osa partnerite soodustustest.',
    noCardsButton: 'Tellin kaardi',
    ourPartners: 'Meie partnerid',
    consentedPartnersDivider: 'Minu soodustused',
    readMore: 'Loen lähemalt',
    giveConsent: 'Liitun',
    error: 'Andmete saatmine ebaõnnestus. Palun proovi hiljem uuesti.',
    noData: 'Sul puuduvad kehtivad pakkumised.',
    kutrela: {
      shortInfo: 'Tangi ja osta energiat soodsamalt. Sinu pangakaart on ühtlasi Kutrela kliendikaart.',
      success:
        'Oled Kutrela klient! Sinu pangakaart hakkab Kutrela kliendikaardina kehtima 1 päeva jooksul. Head soodustuste kasutamist!',
      readMore: {
        title: 'Kutrela kliendiprogramm',
        description: `Liitu Kutrela kliendiprogrammiga ja saad Kutrela tanklates soodustust, kui maksad Ruvo Panga kaardiga. Eraldi kliendikaarti ei ole vaja.\n\nSoodustuste suuruse ja tingimused leiad <a href="${documentAddress('et', 'kutrela-programme')}">Kutrela kliendiprogrammi tingimustest</a>.`,
        buttonText: 'Liitun programmiga',
      },
      giveConsent: {
        title: 'Kliendiprogrammiga liitumine',
        buttonText: 'Liitun programmiga',
      },
    },
    ruvo: {
      shortInfo: 'Sinu pangakaart on ühtlasi Ruvo poodide kliendikaart.',
      success: '',
      readMore: {
        title: 'Ruvo kliendiprogramm',
        description:
          'Kõik Ruvo Panga kaardid kuuluvad Ruvo poodide kliendiprogrammi. Maksa poes pangakaardiga ja soodustused kehtivad sulle automaatselt.',
        buttonText: 'Liitun programmiga',
      },
      giveConsent: {
        title: 'Kliendiprogrammiga liitumine',
        buttonText: 'Liitun programmiga',
      },
    },
    ruvoCompany: {
      balanceOffer: {
        title: 'Sina töötad päeval, sinu raha ka öösel.',
        details:
          'Teeni ettevõtte arvelduskontol olevalt rahalt tavapärasest kõrgemat intressi. Pakkumine on tähtajaline.',
        buttonText: 'Loen lähemalt',
      },
      makselo: {
        title: 'Boonus kaupmeestele',
        details: 'Võta Makselo makselahendusega oma e-poes makseid vastu lihtsalt ja soodsalt.',
        buttonText: 'Loen lähemalt',
      },
    },
    depositCampaign: {
      title: 'Tähtajaline hoius kõrgema intressiga',
      details: 'Ava hoius kampaania intressiga hiljemalt {{date}}.',
      buttonText: 'Kasutan pakkumist',
    },
  },
  payback: {
    banner: {
      title: 'Raha tagasi',
      details: 'Tee 5 kaarditehingut ja võid kõik oma kulud tagasi võita!',
      detailsCompleted: 'Osaled loosimisel ja võid kõik selle kuu kulud tagasi võita!',
      progress: 'Tehtud tehingud',
      button: 'Loen lähemalt',
    },
  },
  charity: {
    title: 'Minu panus',
    noCards: 'Ups, sul ei ole veel Ruvo Panga kaarti!',
    noCardsInfo: 'Telli meie pangakaart, et saaksid kaardimaksetest panustama hakata.',
    noCardsButton: 'Tellin kaardi',
    charityView: {
      activated: 'Aktiveeritud',
      inactive: 'Aktiveerimata',
      APM01: {
        title: 'Programm „Kilvaru“',
        active: 'Aktiveeritud',
        activeUntil: 'Aktiivne kuni {{date}}',
        inactive: 'Aktiveerimata',
        readMore: 'Loen lähemalt',
        readMoreModal: {
          title: 'Programm „Kilvaru“',
          description:
            'Annetad iga kaardimaksega 1 sendi ja meie lisame omalt poolt veel 1 sendi.\n\nKui teed kuus 30 kaardimakset, annetad 30 senti ja koos panga panusega saab fond 60 senti.',
        },
      },
    },
    charityDetails: {
      APM01: {
        details: 'Iga kaardimaksega panustad Eesti riigikaitsesse ja toetad fondi tegevust.',
        donatedAmountTitle: 'Panus kokku',
        myDonatedAmount: 'Sh minu panus {{amount}} {{currency}},',
        othersDonatedAmount: 'Ruvo Panga panus {{amount}} {{currency}}.',
        charitableAmountTitle: 'Panuse suurus',
        charitableAmountDescription: '0,01 € iga kaardimakse kohta.',
        charitableAmountDescriptionInfo: 'Panus laekub fondile järgmisel päeval.',
        relatedCards: 'Seotud kaardid',
        unsubscribe: {
          button: 'Programmist lahkumine',
          title: 'Kas soovid kindlasti programmist lahkuda?',
          content: 'Programmist lahkumisel lõpevad kaardimaksetest tehtavad annetused.',
          success: 'Aitäh, et panustasid Eesti riigikaitsesse ja toetasid fondi!',
          successDetails: 'Leping lõpeb täna.',
        },
      },
    },
    zormelin: {
      agreementSuccess: 'Oled liitunud programmiga „Kilvaru“.',
      agreementFailure: 'Programmiga „Kilvaru“ liitumine ebaõnnestus.',
      banner: {
        title: 'Programm „Kilvaru“',
        details: 'Toeta riigikaitset iga kaardimaksega.',
        seeButton: 'Vaatan lähemalt',
      },
      infoModal: {
        title: 'Programm „Kilvaru“',
        details1: 'Toeta riigikaitse heaks loodud fondi iga kaardimaksega!',
        details2: 'Programmiga saad liituda kõigi oma pangakaartidega.',
        details3: 'Annetad iga kaardimaksega 1 sendi ja meie lisame omalt poolt veel 1 sendi.',
        details4: 'Programmist saad lahkuda igal ajal.',
        submit: 'Edasi',
        decline: 'Katkestan',
      },
      relatedCards: {
        title: 'Seotud kaardid',
        details: 'Nende kaartidega makstes kanname sinu panuse fondile.',
        confirm: 'Edasi',
      },
      conditions: {
        title: 'Lepingu andmed',
        details: `Lepingule kehtivad <a href="${documentAddress('et', 'kilvaru-terms')}">programmi tingimused</a>, <a href="${documentAddress('et', 'general-terms')}">panga üldtingimused</a>, <a href="${documentAddress('et', 'client-data-principles')}">kliendiandmete töötlemise põhimõtted</a> ja <a href="${documentAddress('et', 'preliminary-information')}">sidevahendi abil sõlmitava lepingu eelteave</a>. Programmist loe lähemalt <a href="${documentAddress('et', 'kilvaru')}">panga kodulehelt</a>.`,
        donationAmount:
          'Annetad iga kaardimaksega {{amount}} eurot, välja arvatud sularaha sissemaksed poes.',
        donationReceiver:
          'Kanname selle summa kord päevas, tehingule järgneval päeval, fondi {{receiver}} kontole ({{iban}}).',
        duration: 'Leping jõustub allkirjastamisele järgneval päeval ja kehtib tähtajatult.',
      },
    },
  },
  depositCampaign: {
    banner: {
      title: 'Teeni hoiuselt rohkem!',
      details: 'Ava tähtajaline hoius kampaania intressiga hiljemalt {{dateTo}}.',
      button: 'Avan hoiuse',
    },
    menuBanner: {
      title: 'Teeni hoiuselt rohkem!',
      details: 'Sind ootab kõrgem intress.',
    },
  },
  incomeOvertake: {
    modal: {
      title: 'Sissetuleku suunamine',
      info: 'Suuna oma palk, toetus või pension Ruvo Panka.',
      details1: 'Kui võidad „Raha tagasi“ kampaanias, kahekordistame sinu võidusumma!',
      details2: 'Edaspidi ajad oma igapäevaseid pangaasju kiiresti, mugavalt ja turvaliselt meie juures!',
      continue: 'Täidan avalduse',
      cancel: 'Katkestan',
    },
    sheet: {
      tabs: {
        income: 'Palk',
        pension: 'Toetus või pension',
      },
      application: {
        title: 'Sissetuleku suunamise avaldus',
        changeButton: 'Muudan',
        previewTitle: 'Avaldus',
        previewText:
          'Palun kanda minu sissetulek alates <b>{{date}}</b> järgmisele Ruvo Panga arvelduskontole.\n\nSaaja: <b>{{name}}</b>\nIBAN: <b>{{iban}}</b>\n\nE-post: {{email}}\nTelefon: {{phone}}\n\nLugupidamisega\n{{name}}',
        editTitle: 'Muudan andmeid',
        receiverTitle: 'Avalduse saaja',
        continue: 'Edasi',
        confirm: 'Kinnitan',
        sign: 'Allkirjastan',
        cancel: 'Katkestan',
        back: 'Tagasi',
        edit: {
          ibanInput: 'Arvelduskonto',
          dateInput: 'Alguskuupäev',
          emailInput: 'E-post',
          phoneInput: 'Telefon',
        },
        receiver: {
          textTitle: 'Sisesta saaja e-posti aadress.',
          text: 'Tööandja e-posti aadress, kuhu avaldus edastada (sinu otsene juht, raamatupidaja või personalijuht).',
          emailInput: 'E-post',
          notification: 'Saadame sissetuleku suunamise avalduse koopia ka sinu e-postile.',
        },
        signing: {
          successful: 'Sissetuleku suunamise avaldus on esitatud.',
          signingFailed: 'Sissetuleku suunamise avalduse allkirjastamine ebaõnnestus',
          sendingFailed: 'Sissetuleku suunamise avalduse esitamine ebaõnnestus.',
        },
      },
      pension: {
        socialTitle: 'Sotsiaalkindlustusamet',
        socialDetails:
          'Muuda oma kontonumbrit Sotsiaalkindlustusameti iseteeninduses:<li>ava „Minu kontaktandmed“;</li><li>sisesta oma Ruvo Panga arvelduskonto number;</li><li>salvesta muudatused.</li>',
        socialButton: 'Sisenen',
        officeTitle: 'Ruvo Panga kontor',
        officeDetails: 'Tule meie kontorisse ja aitame sul avalduse täita.',
        officeButton: 'Kontorid',
      },
    },
  },
} as const;
