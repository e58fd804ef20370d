import { documentAddress } from '@/i18n/addresses';

export const marketing = {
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
    changeNames: {
      joining: '{{partner}} programmiga liitumine',
      withdrawal: '{{partner}} programmist lahkumine',
    },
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
  contentCards: { interestNoted: 'Aitäh huvi eest!' },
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
    adultsOnly: 'Annetusprogrammiga saad liituda, kui oled vähemalt 18-aastane.',
    ownNameOnly: 'Annetusprogrammiga saad liituda ainult enda nimel.',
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
        myDonatedAmount: 'Sh minu panus {{amount}}\u00a0{{currency}},',
        othersDonatedAmount: 'Ruvo Panga panus {{amount}}\u00a0{{currency}}.',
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
    noRight: 'Sul ei ole õigust seda avaldust esitada.',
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
