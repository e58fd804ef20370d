/*
 * Supplies the Russian wording for card screens: credit limits and repayment, ordering main and
 * additional cards, PIN change, blocking, bonus points, and transfers between card and account. It
 * is one nested constant with no logic of its own, so a text is reached by its path of keys. Two
 * kinds of variable content meet here. The support phone, support hours and branch links are
 * spliced in by template literals once, when the module loads, so they stay fixed afterwards.
 * Everything in double braces, such as {{amount}}, is still plain text at that point and has to be
 * replaced by whatever displays the string.
 */
import { addresses, documentAddress } from '@/i18n/addresses';

export const creditCards = {
  ovCard: {
    validUntil: 'Действует до',
    limits: {
      success: 'Лимиты изменены.',
    },
    creditSettings: {
      title: 'Кредит',
      payToCreditAccountButton: 'Пополнить карту',
      creditLimitButton: 'Кредитный лимит',
      monthlyRepaymentButton: 'Ежемесячное погашение',
      repaymentDateButton: 'День погашения',
      overDraft: 'Внесено собственных средств',
      finePrint:
        'Если использованный лимит или расходы превысят 3 евро, мы автоматически отправим э-счет в интернет-банк Вашего основного банка.',
    },
    repaymentDateSelector: {
      title: 'День погашения',
      heading: 'Какого числа Вы хотите погашать кредит?',
      fineprint: 'Новый день погашения начнет действовать со следующего месяца.',
      futureRepaymentDay: 'Со следующего месяца Ваш день погашения – {{date}}-е число.',
      extraInterestConfirmation: {
        title: 'День погашения: {{day}}-е число',
        details:
          'На всю сумму использованного кредита начисляются проценты с 11-го числа месяца оплаты э-счета до дня погашения.',
      },
    },
    repaymentAmount: {
      title: 'Погашение',
      heading: 'Какую сумму Вы хотите погашать каждый месяц?',
      limitHasChanged: 'Кредитный лимит изменился. Выберите погашение еще раз.',
    },
    creditAmount: {
      title: 'Кредитный лимит',
      confirmButton: 'Подтвердить',
      valueNotSelected: 'выберите сумму',
      fineprint: 'При изменении кредитного лимита изменится и ежемесячное погашение.',
      invalidValue: 'Сумма должна быть от {{min}} до {{max}}.',
      invalidStep: 'Сумму можно менять с шагом 50\u00a0{{currency}}.',
    },
    topup: {
      infoPane: {
        title: 'Чтобы пополнить счет Orvandi Pluss, сделайте перевод сюда.',
        beneficiaryLabel: 'Получатель',
        accountLabel: 'Счет получателя',
        referenceLabel: 'Номер ссылки',
        copiedSuccessfully: 'Скопировано',
      },
    },
    orderNew: {
      title: 'Заказ карты',
      extraCardTitle: 'Заказ дополнительной карты',
      receiverTitle: 'Для кого Вы хотите заказать карту?',
      receiverTitleToAnotherPerson: 'Для кого Вы хотите заказать дополнительную карту?',
      toYourself: 'Для себя',
      toSomeoneElse: 'Для другого лица',
      accountOwner: 'Для владельца счета',
      dailyPayment: 'Дневной лимит покупок (EUR)',
      dailyCashLimit: 'Дневной лимит наличных (EUR)',
      finePrint:
        'Обратите внимание! При заказе новой карты прежняя карта автоматически закроется после активации новой.',
      continueButton: 'Далее',
      agreementPreview: 'Ознакомьтесь с договором',
      sign: 'Заключить договор',
      form: {
        firstNameLabel: 'Имя',
        lastNameLabel: 'Фамилия',
        nameError: 'Используйте только буквы a–z, õ, ä, ö, ü, пробел и дефис.',
        personalCodeLabel: 'Личный код',
        personalCodeError: 'Неверный личный код.',
        ownPersonalCode:
          'Это Ваш собственный личный код. Чтобы заказать карту себе, вернитесь и выберите «Для себя».',
        'consent.title': 'Условия',
        'consent.details':
          'Я подтверждаю, что пользователь дополнительной карты согласен с тем, что Ruvo Pank проверяет, собирает и обрабатывает его данные для выпуска дополнительной карты Orvandi Pluss согласно принципам обработки данных клиентов банка, а управляющий программой лояльности Ruvo обрабатывает его данные согласно условиям программы.',
      },
      success: {
        title: 'Новая карта заказана.',
        details: 'Ваша старая карта Orvandi Pluss закроется при активации новой.',
        extraCard: 'Дополнительная карта заказана.',
      },
      forbidden: {
        title: 'К сожалению, подать Вашу заявку нельзя.',
        details:
          'При необходимости свяжитесь со службой поддержки по телефону {{phoneNumber}} (пн–пт {{openHours}})',
      },
      ria: {
        error: {
          title: 'Подать заявку не удалось',
          details: 'Пожалуйста, попробуйте еще раз чуть позже.',
        },
        forbidden: {
          title: 'Заявка не соответствует условиям',
          details:
            'К сожалению, на основании Вашей заявки мы не можем предложить Вам Orvandi Pluss. Рекомендуем заказать дебетовую карту Ruvo Pank: она же служит картой клиента Ruvo и дает те же скидки в магазинах Ruvo.',
          orderDebit: 'Заказать дебетовую карту',
          cancel: 'Не желаю',
        },
      },
    },
  },
  ovCardOverview: {
    validUntil: 'из которых {{amount}}\u00a0EUR сгорит\n{{date}}',
    bonus: 'Бонус Ruvo',
  },
  bpOverview: {
    validUntil: 'из которых {{amount}}\u00a0EUR сгорит\n{{date}}',
    bonus: 'Бонус Ruvo',
  },
  OVCardChangePin: {
    title: 'Смена PIN-кода',
    enterPinLabel: 'Введите новый PIN-код',
    confirmPinLabel: 'Введите новый PIN-код еще раз',
    continueButton: 'Далее',
    pinMismatchWarning: 'PIN-коды не совпадают.',
    confirmButton: 'Сохранить новый PIN-код',
    successLabel: 'Новый PIN-код сохранен.',
    failureLabel: 'Изменить PIN-код не удалось.',
  },
  OVBlockedCard: {
    modal: {
      title: 'Вы хотите заблокировать карту?',
      details: 'Карту можно снова открыть в течение 90 дней. Месячная плата при этом сохраняется.',
    },
    title: 'Карта заблокирована',
    details: `Операции по карте временно приостановлены. Вы можете снова открыть карту. Если Вы потеряли карту, обязательно закройте ее. Для этого позвоните в службу поддержки: ${addresses.ru.supportPhone} (${addresses.ru.supportHours}).`,
    unBlockButton: 'Открыть карту',
  },
  bonusPoints: {
    eurEqualsPoints: '1\u00a0EUR = {{points}} п.',
    amountToReachLevel:
      'Потратьте еще {{sumToNextLevel}}\u00a0{{currency}}, чтобы перейти на {{nextLevel}} уровень.',
    bonusPointsStagesTitle: 'Уровни бонусной программы',
    bonusMoney: 'Бонусные деньги',
    title: 'Бонусные деньги',
    stages: 'Уровни бонусной программы',
    stage: 'уровень',
    youAreAtStage: 'В данный момент Вы на {{stage}} уровне.',
    howToEarnTitle: 'Как накопить бонусные баллы?',
    howToUseTitle: 'Как использовать бонусные баллы?',
    howToEarn:
      'Вы копите бонусные баллы с каждой покупкой в магазинах Ruvo. Чем выше Ваш уровень, тем больше баллов Вы получаете за каждый евро. Уровень считается по месяцам: чем больше покупок за месяц, тем выше уровень.',
    howToUse:
      'Бонусными баллами можно оплачивать покупки в магазинах Ruvo. Каждые 1000 баллов уменьшают сумму покупки на 1 евро.',
    monthlyPaymentsFrom: 'Покупки за месяц от {{amount}}\u00a0EUR',
  },
  creditCard: {
    paymentCanceled: 'Платеж отменен',
    transferToCurrentAccount: {
      headerTitle: 'С карты на счет',
      availableBalance: 'Свободно {{amount}}\u00a0{{currency}}',
      descriptionLabel: 'Пояснение',
      feeLabel: 'Комиссия',
      payerNameLabel: 'Плательщик',
      valueDateLabel: 'Дата платежа',
      defaultDescriptionValue: 'Платеж с карточного счета на расчетный счет',
      finePrint:
        'NB! К платежу с карточного счета на расчетный счет добавляется комиссия согласно прейскуранту.',
      submitButton: 'Оплатить',
      confirmButton: 'Подтвердить',
      cancelButton: 'Прервать',
      'cancel.title': 'Вы уверены, что хотите прервать операцию?',
    },
    transferToCreditAccount: {
      headerTitle: 'Платеж на кредитную карту',
      descriptionValue: 'Платеж на кредитную карту',
      form: {
        descriptionLabel: 'Пояснение',
        usedCreditLabel: 'Использованный кредит',
        interestAmountLabel: 'Сумма, на которую начисляются проценты',
        availableBalance: 'Свободно {{amount}}\u00a0{{currency}}',
        submitButton: 'Оплатить',
      },
      confirmation: {
        title: 'Платеж на кредитную карту',
        payerNameLabel: 'Плательщик',
        descriptionLabel: 'Пояснение',
        dateLabel: 'Дата платежа',
        confirmButton: 'Подтвердить',
        cancelButton: 'Прервать',
      },
      cancel: {
        title: 'Вы уверены, что хотите прервать операцию?',
      },
    },
    creditSettings: {
      title: 'Кредит',
      prepaidAmount: {
        label: 'Предоплата',
        value: '{{amount}}\u00a0{{currency}}',
      },
      paymentButton: {
        fromCard: 'С карты на счет',
        toCard: 'Пополнить',
      },
      debtDetailsModal: {
        title: 'Задолженность {{amount}}\u00a0{{currency}}',
        details: 'Мы погасим задолженность, когда на связанный с картой расчетный счет поступят деньги.',
        closeButtonLabel: 'Закрыть',
      },
      repayment: {
        nextPaymentDate: 'Следующий платеж основной части {{date}}',
        nextPaymentDateDetails: ' ',
        amountLabel: 'Погашение кредита',
        accountLabel: 'Списывается\nсо счета',
        accruedInterestLabel: 'Начисленные проценты',
        bearingInterestAmountLabel: 'Сумма, на которую начисляются проценты',
        fixedPaymentFinePrint:
          'Каждый месяц я автоматически погашаю весь кредит, использованный в предыдущем месяце.',
        usedLimit: 'Всего использовано кредита',
      },
      repaymentSettings: {
        title: 'Настройки погашения',
        businessRepaymentMode: 'Вся сумма, использованная в прошлом месяце',
        repaymentMode: {
          FREE: 'Я погашаю кредит самостоятельно.',
          MONTHLYFIXED:
            'Каждый месяц я погашаю {{amount}}\u00a0EUR или всю использованную сумму, если она меньше.',
          USEDLIMIT: 'Каждый месяц я автоматически погашаю весь кредит, использованный в предыдущем месяце.',
          UNDEFINED: 'Способ погашения не выбран',
        },
      },
      repaymentSettingsChange: {
        title: 'Погашение',
        modeSelect: {
          title: 'Выберите способ ежемесячного погашения',
          confirmAmountButton: 'Сохранить',
          confirmButton: 'Подтвердить',
          FREE: 'Гибкое погашение',
          MONTHLYFIXED: 'Фиксированный платеж',
          USEDLIMIT: 'Вся сумма, использованная в прошлом месяце',
          USEDLIMIT_BUSINESS: 'Вся сумма, использованная в прошлом месяце',
        },
        monthlyAmount: {
          title: 'Сумма ежемесячного платежа',
          placeholder: 'сумма',
          constraintLabel: 'Минимальная сумма {{amount}}',
          minAmountWarning: 'Минимальная сумма – {{amount}}\u00a0EUR.',
          fineprint:
            '10-го числа каждого месяца Вы погашаете {{amount}} или весь использованный лимит, если он меньше.',
        },
      },
      interest: {
        title: 'Процентная ставка',
        details: 'на использованный кредит в год',
        interestFeePeriodLabel: 'Беспроцентный период',
        interestFeePeriodValue: 'до {{days}} дней',
      },
      monthlyCharges: {
        title: 'Месячная плата со скидкой',
        details: 'действует до {{date}}',
      },
    },
    sent: {
      title: 'Спасибо! Мы получили Вашу заявку.',
      details: 'Мы свяжемся с Вами по э-почте или телефону в течение трех рабочих дней.',
      terminated_details:
        'Мы рассмотрели предоставленные Вами данные и документы. К сожалению, сейчас Ruvo Pank не может предложить Вам желаемую кредитную карту.',
      titleCompany: 'Ваша заявка подана!',
      detailsCompany:
        'В течение нескольких рабочих дней с Вами свяжется клиентский менеджер, чтобы задать уточняющие вопросы.',
    },
  },
  additionalCreditCard: {
    title: 'Заказ дополнительной карты',
    creditCard: 'Кредитная карта',
    virtualCard: 'Виртуальная карта',
    plasticCard: 'Пластиковая карта',
    virtualCardShort: 'Виртуальная',
    plasticCardShort: 'Пластиковая',
    contaclessLimit: 'Лимит бесконтактного платежа',
    requestCard: 'Заказать карту',
    cancel: 'Прервать',
    agreementNo: 'Договор №',
    expiry: 'Основная карта действует до',
    forWhom: 'Для кого Вы хотите заказать дополнительную карту?',
    firstName: 'Имя',
    lastName: 'Фамилия',
    idCode: 'Личный код',
    userLimits: 'Лимиты пользователя',
    onlinePayments: 'Платежи в интернете',
    contactlessPayments: 'Бесконтактные платежи',
    onePaymentAmount: 'Сумма одного платежа до {{amount}}\u00a0{{currency}}',
    monthlyLimit: 'Месячный лимит карты',
    cashLimit: 'Месячный лимит наличных',
    monthlyLimitInfo: 'Лимит должен быть от {{min}} до {{max}}\u00a0{{currency}}',
    cashLimitInfo: 'Лимит должен быть от {{min}} до {{max}}\u00a0{{currency}}',
    success: 'Дополнительная карта заказана. Скоро Вы увидите ее среди своих карт.',
    failure: 'Заказать дополнительную карту не удалось.',
    benefits: {
      virtual: {
        '1.title': 'Не нужно ждать почту',
        '1.details': 'Карта появится в мобильном банке, и платить ею можно сразу после активации.',
        '2.title': 'Платите телефоном или часами',
        '2.details': 'Добавьте карту в кошелек телефона и платите в магазинах и интернете.',
        'business.2.details':
          'Добавьте карту в кошелек телефона и оплачивайте расходы предприятия в магазинах и интернете.',
        '3.title': 'Бережет природу',
        '3.details': 'Виртуальной карте не нужны ни пластик, ни конверт, ни доставка.',
      },
      plastic: {
        '1.title': 'Платите везде',
        '1.details':
          'Платите картой в магазинах, интернете и поездках, а при необходимости снимайте наличные.',
        '2.title': 'Беспроцентный период',
        '2.details':
          'Если погасить весь использованный кредит в беспроцентный период, проценты платить не придется.',
        '3.title': 'Страхование покупок',
        '3.details': 'Товары длительного пользования, купленные с помощью карты, застрахованы автоматически.',
      },
      business: {
        '1.title': 'Платите везде',
        '1.details':
          'Оплачивайте расходы предприятия в магазинах, интернете и командировках, а при необходимости снимайте наличные.',
        '2.title': 'Свои лимиты у каждого',
        '2.details': 'Сами решайте, сколько можно потратить или снять с каждой карты за месяц.',
        '3.title': 'Расходы в одном месте',
        '3.details': 'Операции по всем картам видны в мобильном банке, и расходы всегда под контролем.',
      },
    },
    info: {
      'private.1': `Личность пользователя дополнительной карты должна быть установлена в Ruvo Pank. Если этого еще не сделано, ему нужно прийти в <a href="${documentAddress('ru', 'branches')}">контору банка</a>.`,
      'private.2': 'Дополнительная карта использует кредитный лимит Вашего карточного счета.',
      'private.3': 'Для дополнительной карты можно установить отдельные лимиты.',
      'private.4': 'Срок действия дополнительной карты такой же, как у основной.',
      'private.5': 'При закрытии или блокировке основной карты дополнительная карта продолжает действовать.',
      'company.1': `Личность пользователя дополнительной карты должна быть установлена в Ruvo Pank. Если этого еще не сделано, ему нужно прийти в <a href="${documentAddress('ru', 'branches')}">контору банка</a>.`,
      'company.2': 'Дополнительная карта использует кредитный лимит карточного счета предприятия.',
      'company.3': 'Для дополнительной карты можно установить отдельные лимиты.',
    },
  },
} as const;
