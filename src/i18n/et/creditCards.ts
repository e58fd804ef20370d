import { addresses, documentAddress } from '@/i18n/addresses';

export const creditCards = {
  ovCard: {
    validUntil: 'Kehtib kuni',
    limits: {
      success: 'Limiidid on muudetud.',
    },
    creditSettings: {
      title: 'Krediit',
      payToCreditAccountButton: 'Lisan kaardile raha',
      creditLimitButton: 'Krediidilimiit',
      monthlyRepaymentButton: 'Igakuine tagasimakse',
      repaymentDateButton: 'Tagasimakse päev',
      overDraft: 'Lisatud oma raha',
      finePrint:
        'Kui kasutatud limiit või kulud on üle 3 euro, saadame e-arve automaatselt sinu kodupanga internetipanka.',
    },
    repaymentDateSelector: {
      title: 'Tagasimakse päev',
      heading: 'Mis kuupäeval soovid tagasimakset teha?',
      fineprint: 'Uus tagasimakse päev hakkab kehtima järgmisest kuust.',
      futureRepaymentDay: 'Alates järgmisest kuust on sinu tagasimakse päev {{date}}. kuupäev.',
      extraInterestConfirmation: {
        title: 'Tagasimakse päev: {{day}}. kuupäev',
        details:
          'Kogu kasutatud krediidilt arvestatakse intressi alates arve maksmise kuu 11. kuupäevast kuni tagasimakse päevani.',
      },
    },
    repaymentAmount: {
      title: 'Tagasimaksed',
      heading: 'Kui suur võiks olla sinu tavaline igakuine tagasimakse?',
      limitHasChanged: 'Krediidilimiit on vahepeal muutunud. Vali tagasimakse uuesti.',
    },
    creditAmount: {
      title: 'Krediidilimiit',
      confirmButton: 'Kinnitan',
      valueNotSelected: 'vali sobiv summa',
      fineprint: 'Krediidilimiidi muutmisel muutub ka igakuine tagasimakse.',
      invalidValue: 'Summa peab olema vahemikus {{min}} kuni {{max}}.',
      invalidStep: 'Summat saab muuta 50\u00a0{{currency}} kaupa.',
    },
    topup: {
      infoPane: {
        title: 'Orvandi Plussi kontole raha lisamiseks tee ülekanne siia.',
        beneficiaryLabel: 'Saaja',
        accountLabel: 'Saaja konto',
        referenceLabel: 'Viitenumber',
        copiedSuccessfully: 'Kopeeritud',
      },
    },
    orderNew: {
      title: 'Kaardi tellimine',
      extraCardTitle: 'Lisakaardi tellimine',
      receiverTitle: 'Kellele soovid kaarti tellida?',
      receiverTitleToAnotherPerson: 'Kellele soovid lisakaarti tellida?',
      toYourself: 'Endale',
      toSomeoneElse: 'Teisele isikule',
      accountOwner: 'Konto omanikule',
      dailyPayment: 'Ostude päevalimiit (EUR)',
      dailyCashLimit: 'Sularaha päevalimiit (EUR)',
      finePrint:
        'Pane tähele! Uue kaardi tellimisel suletakse praegune kaart automaatselt pärast uue kaardi aktiveerimist.',
      continueButton: 'Edasi',
      agreementPreview: 'Tutvu lepinguga',
      sign: 'Sõlmin lepingu',
      form: {
        firstNameLabel: 'Eesnimi',
        lastNameLabel: 'Perekonnanimi',
        nameError: 'Kasuta ainult tähti a–z, õ, ä, ö ja ü, tühikut ning sidekriipsu.',
        personalCodeLabel: 'Isikukood',
        personalCodeError: 'Vigane isikukood.',
        ownPersonalCode:
          'See on sinu enda isikukood. Endale kaardi tellimiseks mine tagasi ja vali „Endale“.',
        'consent.title': 'Tingimused',
        'consent.details':
          'Kinnitan, et lisakaardi kasutaja on nõus, et Ruvo Pank kontrollib, kogub ja töötleb tema andmeid Orvandi Plussi lisakaardi väljastamiseks panga kliendiandmete töötlemise põhimõtete järgi ning et Ruvo kliendiprogrammi haldaja töötleb tema andmeid programmi tingimuste järgi.',
      },
      success: {
        title: 'Uus kaart on tellitud.',
        details: 'Sinu vana Orvandi Pluss suletakse uue kaardi aktiveerimisel.',
        extraCard: 'Lisakaart on tellitud.',
      },
      forbidden: {
        title: 'Kahjuks ei saa sinu taotlust esitada.',
        details: 'Vajadusel võta ühendust klienditoega telefonil {{phoneNumber}} (E–R {{openHours}})',
      },
      ria: {
        error: {
          title: 'Taotluse esitamine ebaõnnestus',
          details: 'Palun proovi mõne aja pärast uuesti.',
        },
        forbidden: {
          title: 'Taotlus ei vasta tingimustele',
          details:
            'Sinu taotluse põhjal ei saa me sulle kahjuks Orvandi Plussi pakkuda. Soovitame tellida Ruvo Panga deebetkaardi – see on ühtlasi Ruvo kliendikaart ja annab Ruvo poodides samad soodustused.',
          orderDebit: 'Tellin deebetkaardi',
          cancel: 'Ei soovi',
        },
      },
    },
  },
  ovCardOverview: {
    validUntil: 'sellest {{amount}}\u00a0EUR aegub\n{{date}}',
    bonus: 'Ruvo boonus',
  },
  bpOverview: {
    validUntil: 'millest {{amount}}\u00a0EUR aegub\n{{date}}',
    bonus: 'Ruvo boonus',
  },
  OVCardChangePin: {
    title: 'PIN-koodi muutmine',
    enterPinLabel: 'Sisesta uus PIN-kood',
    confirmPinLabel: 'Sisesta uus PIN-kood veel kord',
    continueButton: 'Edasi',
    pinMismatchWarning: 'PIN-koodid ei kattu',
    confirmButton: 'Salvestan uue PIN-koodi',
    successLabel: 'Uus PIN-kood on salvestatud.',
    failureLabel: 'PIN-koodi muutmine ebaõnnestus.',
  },
  OVBlockedCard: {
    modal: {
      title: 'Kas soovid kaardi blokeerida?',
      details: 'Saad kaardi 90 päeva jooksul uuesti avada. Kuutasu tuleb edasi maksta.',
    },
    title: 'Kaart on blokeeritud',
    details: `Kaarditehingud on ajutiselt peatatud. Saad kaardi uuesti avada. Kui oled kaardi kaotanud, siis sulge see kindlasti. Selleks helista klienditoele ${addresses.et.supportPhone} (${addresses.et.supportHours}).`,
    unBlockButton: 'Avan kaardi',
  },
  bonusPoints: {
    eurEqualsPoints: '1\u00a0EUR = {{points}} punkti',
    amountToReachLevel:
      '{{nextLevel}}. tasemele jõudmiseks osta veel {{sumToNextLevel}}\u00a0{{currency}} eest.',
    bonusPointsStagesTitle: 'Boonusprogrammi tasemed',
    bonusMoney: 'Boonusraha',
    title: 'Boonusraha',
    stages: 'Boonusprogrammi tasemed',
    stage: 'tase',
    youAreAtStage: 'Oled hetkel {{stage}}. tasemel',
    howToEarnTitle: 'Kuidas boonuspunkte koguda?',
    howToUseTitle: 'Kuidas boonuspunkte kasutada?',
    howToEarn:
      'Kogud boonuspunkte iga ostuga Ruvo poodides. Mida kõrgem on sinu tase, seda rohkem punkte saad iga euro eest. Taset arvestatakse kuu kaupa: mida rohkem sa kuu jooksul ostad, seda kõrgemale tasemele jõuad.',
    howToUse:
      'Boonuspunktidega saad tasuda ostude eest Ruvo poodides. Iga 1000 punkti eest saad ostult 1 euro alla.',
    monthlyPaymentsFrom: 'Kuu ostud alates {{amount}}\u00a0EUR',
  },
  creditCard: {
    paymentCanceled: 'Makse on katkestatud',
    transferToCurrentAccount: {
      headerTitle: 'Kaardilt kontole',
      availableBalance: 'Vaba jääk {{amount}}\u00a0{{currency}}',
      descriptionLabel: 'Selgitus',
      feeLabel: 'Teenustasu',
      payerNameLabel: 'Maksja',
      valueDateLabel: 'Maksepäev',
      defaultDescriptionValue: 'Makse kaardikontolt arvelduskontole',
      finePrint: 'NB! Maksele kaardikontolt arvelduskontole lisandub teenustasu hinnakirja järgi.',
      submitButton: 'Maksan',
      confirmButton: 'Kinnitan',
      cancelButton: 'Katkestan',
      'cancel.title': 'Kas soovid tehingu kindlasti katkestada?',
    },
    transferToCreditAccount: {
      headerTitle: 'Makse krediitkaardile',
      descriptionValue: 'Makse krediitkaardile',
      form: {
        descriptionLabel: 'Selgitus',
        usedCreditLabel: 'Kasutatud krediit',
        interestAmountLabel: 'Summa, millelt arvestatakse intressi',
        availableBalance: 'Vaba jääk {{amount}}\u00a0{{currency}}',
        submitButton: 'Maksan',
      },
      confirmation: {
        title: 'Makse krediitkaardile',
        payerNameLabel: 'Maksja',
        descriptionLabel: 'Selgitus',
        dateLabel: 'Maksepäev',
        confirmButton: 'Kinnitan',
        cancelButton: 'Katkestan',
      },
      cancel: {
        title: 'Kas soovid tehingu kindlasti katkestada?',
      },
    },
    creditSettings: {
      title: 'Krediit',
      prepaidAmount: {
        label: 'Ettemaks',
        value: '{{amount}}\u00a0{{currency}}',
      },
      paymentButton: {
        fromCard: 'Kaardilt kontole',
        toCard: 'Lisan raha',
      },
      debtDetailsModal: {
        title: 'Võlgnevus {{amount}}\u00a0{{currency}}',
        details: 'Katame võlgnevuse, kui kaardiga seotud arvelduskontole laekub raha.',
        closeButtonLabel: 'Sulge',
      },
      repayment: {
        nextPaymentDate: 'Järgmine põhiosa makse {{date}}',
        nextPaymentDateDetails: ' ',
        amountLabel: 'Krediidi tagasimakse',
        accountLabel: 'Võetakse\nkontolt',
        accruedInterestLabel: 'Seni kogunenud intress',
        bearingInterestAmountLabel: 'Praegu intressi kandev summa',
        fixedPaymentFinePrint: 'Maksan iga kuu automaatselt tagasi kogu eelmisel kuul kasutatud krediidi.',
        usedLimit: 'Kasutatud krediit kokku',
      },
      repaymentSettings: {
        title: 'Tagasimakse seaded',
        businessRepaymentMode: 'Kogu eelmisel kuul kasutatud summa',
        repaymentMode: {
          FREE: 'Teen tagasimakseid ise.',
          MONTHLYFIXED:
            'Maksan iga kuu tagasi {{amount}}\u00a0EUR või kogu kasutatud summa, kui olen krediiti kasutanud vähem.',
          USEDLIMIT: 'Maksan iga kuu automaatselt tagasi kogu eelmisel kuul kasutatud krediidi.',
          UNDEFINED: 'Tagasimakse viis on määramata',
        },
      },
      repaymentSettingsChange: {
        title: 'Tagasimaksed',
        modeSelect: {
          title: 'Määra igakuise tagasimakse viis',
          confirmAmountButton: 'Salvestan',
          confirmButton: 'Kinnitan',
          FREE: 'Paindlikud tagasimaksed',
          MONTHLYFIXED: 'Kindel kuumakse',
          USEDLIMIT: 'Kogu eelmisel kuul kasutatud summa',
          USEDLIMIT_BUSINESS: 'Kogu eelmisel kuul kasutatud summa',
        },
        monthlyAmount: {
          title: 'Määran kuumakse ise',
          placeholder: 'summa',
          constraintLabel: 'Väikseim summa {{amount}}',
          minAmountWarning: 'Väikseim summa on {{amount}}\u00a0EUR.',
          fineprint:
            'Maksad iga kuu 10. kuupäeval tagasi {{amount}} või kogu kasutatud limiidi, kui oled krediiti kasutanud vähem.',
        },
      },
      interest: {
        title: 'Intressimäär',
        details: 'kasutatud krediidilt aastas',
        interestFeePeriodLabel: 'Intressivaba periood',
        interestFeePeriodValue: 'kuni {{days}} päeva',
      },
      monthlyCharges: {
        title: 'Soodustusega kuutasu',
        details: 'kehtib kuni {{date}}',
      },
    },
    sent: {
      title: 'Aitäh! Saime sinu taotluse kätte.',
      details: 'Võtame sinuga kolme tööpäeva jooksul e-posti või telefoni teel ühendust.',
      terminated_details:
        'Vaatasime sinu esitatud andmed ja dokumendid läbi. Kahjuks ei saa Ruvo Pank sulle praegu soovitud krediitkaarti pakkuda.',
      titleCompany: 'Sinu taotlus on esitatud!',
      detailsCompany:
        'Kliendihaldur võtab sinuga mõne tööpäeva jooksul ühendust, et küsida täpsustavaid küsimusi.',
    },
  },
  additionalCreditCard: {
    title: 'Lisakaardi tellimine',
    creditCard: 'Krediitkaart',
    virtualCard: 'Virtuaalkaart',
    plasticCard: 'Plastkaart',
    virtualCardShort: 'Virtuaalkaart',
    plasticCardShort: 'Plastkaart',
    contaclessLimit: 'Viipemakse limiit',
    requestCard: 'Tellin kaardi',
    cancel: 'Katkestan',
    agreementNo: 'Lepingu nr',
    expiry: 'Põhikaart kehtib kuni',
    forWhom: 'Kellele soovid lisakaarti tellida?',
    firstName: 'Eesnimi',
    lastName: 'Perekonnanimi',
    idCode: 'Isikukood',
    userLimits: 'Kasutaja limiidid',
    onlinePayments: 'Internetimaksed',
    contactlessPayments: 'Viipemaksed',
    onePaymentAmount: 'Ühe makse summa on kuni {{amount}}\u00a0{{currency}}',
    monthlyLimit: 'Kaardi kuulimiit',
    cashLimit: 'Sularaha kuulimiit',
    monthlyLimitInfo: 'Limiit peab olema vahemikus {{min}} kuni {{max}}\u00a0{{currency}}',
    cashLimitInfo: 'Limiit peab olema vahemikus {{min}} kuni {{max}}\u00a0{{currency}}',
    success: 'Lisakaart on tellitud. Näed seda peagi oma kaartide seas.',
    failure: 'Lisakaardi tellimine ebaõnnestus.',
    benefits: {
      virtual: {
        '1.title': 'Postist ei pea ootama',
        '1.details': 'Näed kaarti mobiilipangas ja saad sellega maksta kohe, kui kaart on aktiveeritud.',
        '2.title': 'Maksa telefoni või kellaga',
        '2.details': 'Lisa kaart telefoni rahakotti ning maksa nii poes kui ka internetis.',
        'business.2.details':
          'Lisa kaart telefoni rahakotti ning tasu ettevõtte kulude eest nii poes kui ka internetis.',
        '3.title': 'Hoiad loodust',
        '3.details': 'Virtuaalkaardi jaoks ei kulu plasti, ümbrikku ega postiautot.',
      },
      plastic: {
        '1.title': 'Maksa kõikjal',
        '1.details': 'Maksa kaardiga poes, internetis ja reisil ning võta vajadusel sularaha.',
        '2.title': 'Intressivaba periood',
        '2.details':
          'Kui maksad kogu kasutatud krediidi intressivabal perioodil tagasi, ei maksa sa selle eest intressi.',
        '3.title': 'Ostukindlustus',
        '3.details': 'Kaardiga ostetud kestvuskaubad on automaatselt kindlustatud.',
      },
      business: {
        '1.title': 'Maksa kõikjal',
        '1.details': 'Tasu ettevõtte kulude eest poes, internetis ja lähetuses ning võta vajadusel sularaha.',
        '2.title': 'Igale kasutajale oma limiidid',
        '2.details': 'Määra ise, kui palju saab iga kaardiga kuus maksta või sularaha võtta.',
        '3.title': 'Kulud ühes kohas',
        '3.details': 'Kõigi kaartide tehingud leiad mobiilipangast, nii on kuludest alati ülevaade.',
      },
    },
    info: {
      'private.1': `Lisakaardi kasutaja peab olema Ruvo Pangas tuvastatud. Kui seda ei ole veel tehtud, saab ta end tuvastada <a href="${documentAddress('et', 'branches')}">pangakontoris</a>.`,
      'private.2': 'Lisakaardiga kasutatakse sinu kaardikonto krediidilimiiti.',
      'private.3': 'Lisakaardile saad määrata eraldi limiidid.',
      'private.4': 'Lisakaart kehtib sama kaua kui põhikaart.',
      'private.5': 'Põhikaardi sulgemisel või blokeerimisel jääb lisakaart avatuks.',
      'company.1': `Lisakaardi kasutaja peab olema Ruvo Pangas tuvastatud. Kui seda ei ole veel tehtud, saab ta end tuvastada <a href="${documentAddress('et', 'branches')}">pangakontoris</a>.`,
      'company.2': 'Lisakaardiga kasutatakse ettevõtte kaardikonto krediidilimiiti.',
      'company.3': 'Lisakaardile saad määrata eraldi limiidid.',
    },
  },
} as const;
