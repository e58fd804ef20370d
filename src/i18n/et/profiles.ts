export const profiles = {
  profiles: {
    notOpened: 'Profiili {{name}} ei avatud, sest olid juba midagi muud alustanud.',
    rightEnded: 'Sa ei saa enam tegutseda kliendi {{name}} nimel.',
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
} as const;
