import { documentAddress } from '@/i18n/addresses';

export const lending = {
  creditCardOffer: {
    changeNames: {
      acceptance: 'Krediitkaardi pakkumise vastuvõtmine',
      refusal: 'Krediitkaardi pakkumisest loobumine',
    },
    overview: {
      title: 'Krediitkaardi pakkumine',
      seeOffer: 'Vaatan pakkumist',
    },
    title: 'Krediitkaardi pakkumine',
    validTo: 'Pakkumine kehtib kuni ',
    seeTerms: 'Vaatan tingimusi',
    linkedAccount: 'Seotud konto',
    creditLimit: 'Krediidilimiit',
    signAgreement: 'Sõlmin lepingu',
    hasChanged: 'Lepingu tingimusi on vahepeal muudetud. Loe uus leping läbi, enne kui allkirjastad.',
    agreementPreview: 'Tutvu lepinguga',
    terminateOffer: 'Loobun pakkumisest',
    declineDetails: 'Pakkumine lõpeb siis ja seda ei saa taastada.',
    acceptInitialOffer: 'Võtan pakkumise vastu',
    initialOfferTitle: 'Meil on sulle pakkumine',
    initialOfferDetails: 'Krediitkaart limiidiga {{limit}}\u00a0EUR',
    initialOfferRepaymentAmount: 'Igakuine tagasimakse',
    initialOfferBannerTitle: 'Krediitkaardi pakkumine',
    initialOfferBannerDetails: 'Pakume sinu ettevõttele krediitkaarti limiidiga {{limit}}\u00a0EUR.',
    businessLegalNotice: `Pakkumist kinnitades annad pangale õiguse küsida ettevõtte maksevõime hindamiseks andmeid kolmandatelt isikutelt ja kinnitad, et oled tutvunud <a href="${documentAddress('et', 'credit-card-terms')}">krediitkaardilepingu tüüptingimustega</a>.`,
    manualProcessing: 'Aitäh! Saime sinu taotluse kätte. Võtame sinuga peagi ühendust.',
  },
  loans: {
    title: 'Laen ja liising',
    myLoans: 'Minu laenud ja liisingud',
    newLoan: 'Uus taotlus',
    noLoans: 'Sul puuduvad kehtivad laenu- ja liisingulepingud.',
    apply: 'Taotlen',
    applyApplication: 'Taotlen',
    financial: 'Kapitalirent',
    hirePurchase: 'Järelmaks',
    smallLeasing: 'Laenuleping',
    assetName: 'Liisitav vara',
    agreementNumber: 'Lepingu nr',
    debt: 'Võlgnevus {{amount}}\u00a0{{currency}}',
    prePayment: 'Ettemaks {{amount}}\u00a0{{currency}}',
    debtTitle: 'Võlgnevus',
    prePaymentTitle: 'Ettemaks',
    balance: 'Laenujääk',
    leasingBalance: 'Liisingujääk',
    nextPayment: 'Järgmine makse {{date}}',
    loanLimit: 'Laenusumma',
    leasingLimit: 'Liisingusumma',
    interest: 'Intressimäär',
    yearly: 'aastas',
    marginal: 'Marginaal',
    interestChange: 'Järgmine intressimuutus',
    lastPayment: 'Lepingu tähtaeg',
    loanManager: 'Sinu kliendihaldur',
    euribor: 'Euribor',
    unusedLimit: 'Kasutamata limiit',
    facotringLimit: 'Faktooringulimiit',
    warrantyAmount: 'Garantiisumma',
    contractEndDate: 'Lepingu tähtaeg',
    amount: 'Summa',
    vat: 'Käibemaks',
    factServiceFee: 'Arve käsitlemise tasu',
    maxFinancingDate: 'Arvete finantseerimise pikim tähtaeg (päevades)',
    billsFactDate: 'Arvete faktooringusse esitamise tähtaeg',
    factAdvance: 'Faktooringu ettemaks',
    factConditions: 'Faktooringu tingimused',
    warrantyDueDate: 'Garantii tähtaeg',
    totalWarrantyDueDate: 'Garantii üldlimiidi tähtaeg',
    warrantyFee: 'Garantiitasu',
    warrantyReceiver: 'Garantii saaja',
    pending: 'Ootel',
    terminated: 'Lõpetatud',
    noRights: 'Puudub õigus laenude nägemiseks.',
    privateLoans: {
      smallLoan: 'Väikelaen',
      leasing: 'Liising',
      homeLoan: 'Kodulaen',
      mortgageLoan: 'Hüpoteeklaen',
      refinancingLoan: 'Refinantseerimislaen',
    },
    businessLoans: {
      businessLoan: 'Ärilaen',
      leasing: 'Liising',
      apartmentLoan: 'Korteriühistu laen',
      warranty: 'Garantii',
      factoring: 'Faktooring',
    },
    smallLoan: {
      details:
        'Väikelaen aitab sul teha suuremaid oste või katta ootamatuid kulusid. Tagatist ei ole vaja ja taotluse täidad mõne minutiga.',
    },
    leasing: {
      details: 'Liisinguga saad osta uue või kasutatud sõiduki. Maksad osade kaupa ja kasutad sõidukit kohe.',
    },
    homeLoan: {
      details:
        'Kodulaenuga saad osta, ehitada või renoveerida kodu. Laenu tagatiseks on kinnisvara ning tingimused lepime kokku just sinu vajaduste järgi.',
    },
    mortgageLoan: {
      details:
        'Hüpoteeklaenu saad kasutada endale vajalikul otstarbel. Laenu tagatiseks on sulle kuuluv kinnisvara, seetõttu on intress soodsam kui tagatiseta laenul.',
    },
    refinancingLoan: {
      details: 'Koonda oma laenud ja järelmaksud üheks laenuks. Edaspidi teed kuus vaid ühe makse.',
    },
    businessLoan: {
      title1: 'Käibelaen',
      details1: ' aitab katta ettevõtte igapäevaseid kulusid ja hooajalisi kõikumisi.',
      title2: 'Arvelduskrediit',
      details2: ' on varuks siis, kui kontol on ajutiselt raha puudu.',
      title3: 'Investeerimislaen',
      details3: ' on mõeldud seadmete ostmiseks ja tegevuse laiendamiseks.',
      title4: 'Pikaajaline kinnisvaralaen',
      details4: ' sobib äripinna ostmiseks, ehitamiseks või renoveerimiseks.',
      details5: '',
    },
    leasingBusiness: {
      details:
        'Liisinguga saab ettevõte soetada sõidukeid, masinaid ja seadmeid nii, et käibevahendid jäävad alles.',
    },
    apartmentLoan: {
      details:
        'Korteriühistu laenuga saab maja renoveerida ja energiasäästlikumaks muuta. Korterite omanikud oma kodu selleks pantima ei pea.',
    },
    warranty: {
      details:
        'Pangagarantii annab sinu äripartnerile kindluse, et ettevõte täidab oma kohustused. Kui seda ei juhtu, tasub garantiisumma pank.',
    },
    factoring: {
      details: 'Faktooringuga saad müügiarvete eest raha kätte kohe, ilma maksetähtaega ootamata.',
    },
    leasingSuccess: {
      title: 'Sinu taotlus on esitatud.',
      details: 'Võtame sinuga ühendust 3 tööpäeva jooksul.',
    },
    businessLoanSuccess: {
      title: 'Sinu taotlus on esitatud.',
      details: 'Võtame sinuga ühendust 7 tööpäeva jooksul.',
    },
    businessWarrantySuccess: {
      title: 'Sinu taotlus on esitatud.',
      details: 'Võtame sinuga ühendust 7 tööpäeva jooksul.',
    },
  },
} as const;
