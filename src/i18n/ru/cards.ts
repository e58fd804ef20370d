/*
 * Supplies the Russian texts about bank cards: ordering, activating, blocking, limits, wallets,
 * statements and consents. The nested object is merged into the Russian table, which the engine
 * flattens to dotted keys such as `cardsView.blocked.title`. Values enter at two moments. Support
 * hours and document addresses are inserted by `${...}` once, when the module loads, whereas
 * `{{...}}` stays in the text and is filled at each lookup with what the caller passes.
 */
import { addresses, documentAddress } from '@/i18n/addresses';

export const cards = {
  cardsView: {
    changeNames: {
      withdrawal: 'Отмена перевода, {{amount}}',
      blocking: '{{card}}, блокировка',
      opening: '{{card}}, разблокировка',
      closing: '{{card}}, закрытие',
      activation: '{{card}}, активация',
      limits: '{{card}}, лимиты',
      pin: '{{card}}, новый PIN-код',
      repayment: '{{card}}, настройки погашения',
      order: 'Заказ дебетовой карты',
      extraCard: 'Заказ дополнительной карты',
      loyaltyCard: 'Заказ карты Orvandi Pluss',
      loyaltyContract: 'Договор Orvandi Pluss',
      consent: 'Ваше решение о получении предложений',
    },
    notLoaded: {
      DEBIT: 'Не удалось загрузить Ваши дебетовые карты.',
      CREDIT: 'Не удалось загрузить Ваши кредитные карты.',
      OV: 'Не удалось загрузить Ваши карты Orvandi Pluss.',
    },
    noPermissionsAtAll: 'У Вас нет прав на просмотр карт.',
    title: 'Карты',
    extraCard: 'Дополнительная карта',
    extraCardFromAnotherPerson: 'От другого лица',
    availableCredit: 'Свободный кредит',
    validity: 'Действует до',
    offerValidity: 'Предложение действует до',
    actions: {
      credit: 'Кредит',
      debt: 'Задолженность',
      lock: 'Блок',
      block: 'Блок',
      pin: 'PIN-код',
      transactions: 'Операции',
      settings: 'Настройки',
      orderAdditional: 'Заказать дополнительную карту',
      limits: 'Лимиты',
      orderExtra: 'Заказать новую карту',
      creditCardAgreement: 'Договор',
      cardNumber: 'Номер карты',
      cardCvv: '*{{cardNumber}}/CVC',
      partners: 'Предложения',
    },
    changedElsewhere: {
      active: 'Эта карта уже активна.',
      blocked: 'Эта карта заблокирована.',
      closed: 'Эта карта закрыта.',
      expired: 'Срок действия этой карты истек.',
    },
    state: {
      onItsWay: 'В пути',
      notActivated: 'Не активирована',
      blocked: 'Заблокирована',
      expired: 'Срок истек',
      closed: 'Закрыта',
    },
    blocked: {
      title: 'Карта заблокирована',
      details:
        'Операции по карте временно приостановлены. Вы можете снова открыть карту. Если Вы потеряли карту, обязательно закройте ее.',
      usersBlock:
        'Если карту заблокировал ее пользователь, он тоже может снова ее открыть. Чтобы этого не произошло, закройте ее навсегда.',
      openCard: 'Открыть карту',
      closePermanently: 'Закрыть навсегда',
    },
    creditCard: {
      noContract: {
        title: 'Договор еще не заключен',
        details: 'Чтобы пользоваться кредитной картой, заключите договор кредитной карты.',
        signContractButton: 'Заключить договор',
      },
      plastic: {
        contractSigned: 'Договор подписан.',
        activateWhenRecieved: 'Когда Вы получите карту, активируйте ее.',
        companyActivateWhenRecieved:
          'Карта прибудет на адрес предприятия в течение семи дней. Когда Вы получите карту, активируйте ее.',
      },
      virtual: {
        contractSigned: 'Договор подписан.',
        activateWhenRecieved: 'Картой можно пользоваться сразу. Ее номер и PIN-код Вы найдете под картой.',
      },
    },
    orderNew: {
      title: 'Закажите новую карту',
      details: 'Сделайте свой выбор',
      orderNewButton: 'Заказать',
    },
    unblock: {
      success: 'Теперь Вы снова можете пользоваться картой!',
    },
    activate: {
      title: 'Карта заказана',
      additionalCardTitle: 'Дополнительная карта заказана',
      replacementCardTitle: 'Карта на замену заказана',
      arrivedWithPost: 'Карта придет по почте',
      details: 'Когда получите карту, активируйте ее.',
      orderPlaced: 'Заказана',
      arrived: 'Доставлена',
      latest: 'не позднее {{date}}',
      activateButton: 'Активировать карту',
      ready: {
        title: 'Карта готова',
        details: 'Карту можно получить здесь: {{cardOfficeName}}',
      },
      notOwner: {
        details: 'Активировать карту может владелец счета или уполномоченное лицо.',
      },
    },
    viewPin: {
      confirmation: 'Вы хотите посмотреть PIN-код карты?',
      confirmationDetails: 'Чтобы увидеть PIN-код, подтвердите свою личность еще раз.',
      title: 'PIN-код',
      footer: 'При необходимости PIN-код можно будет посмотреть снова.',
      'details.debit': 'Дебетовая карта Ruvo (*{{cardNumber}})',
      'details.credit': 'Кредитная карта Ruvo (*{{cardNumber}})',
    },
    viewCvc: {
      confirmation: 'Вы хотите посмотреть номер карты и CVC-код?',
      confirmationDetails:
        'Чтобы посмотреть и скопировать номер карты и CVC-код, подтвердите свою личность еще раз.',
      cardNumberTitle: 'Скопировать номер карты',
      cardCvvTitle: 'Скопировать CVC-код',
      cardNumberCopied: 'Номер карты скопирован',
      cardCvvCopied: 'CVC-код скопирован',
      cvcTitle: 'CVC-код',
      cvcCopied: 'CVC-код скопирован',
    },
    blockCard: {
      title: 'Блокировка карты',
      details: 'Вы хотите заблокировать карту или закрыть ее навсегда?',
      blockTemporary: {
        title: 'Заблокировать',
        details: 'Карту можно будет снова открыть.',
      },
      blockPermanently: {
        title: 'Закрыть навсегда',
        details: 'Открыть карту снова будет нельзя.',
      },
      blockCardPermanentlySuccess: {
        title: 'Карта закрыта!',
        orderNew: 'Заказать новую карту',
      },
      blockPermanentlyModal: {
        title: 'Вы хотите закрыть карту навсегда?',
        details: 'Закрытую карту нельзя открыть снова.',
      },
      failed: `Не удалось заблокировать карту. Пожалуйста, попробуйте еще раз или позвоните нам по номеру {{phone}} (${addresses.ru.supportHours}).`,
      callUs: `Если карта потеряна, позвоните нам по номеру {{phone}} (${addresses.ru.supportHours}), и мы ее заблокируем.`,
      closeFailed: `Не удалось закрыть карту. Пожалуйста, попробуйте еще раз или позвоните нам по номеру {{phone}} (${addresses.ru.supportHours}).`,
      unblockModal: {
        title: 'Вы хотите открыть карту?',
      },
    },
    cardNumberModal: {
      servicingAccountLabel: 'Связанный с картой счет ',
      copyCardNumberButton: 'Скопировать номер карты',
      copySuccessful: 'Номер карты скопирован',
      creditAccount: 'Кредитный счет',
      servicingAccountDetails: 'С этого счета списываются погашения и платы по кредитной карте.',
      contractNumber: 'Договор № {{number}}',
    },
    ovCardBubbleModal: {
      title: 'Владелец договора',
    },
    creditActivation: {
      title: 'Активация карты',
    },
    activation: {
      settingsTitle: 'Проверьте настройки',
      nextButton: 'Далее',
      limits: {
        notSelectedValue: 'не выбрано',
        paymentDailyLimit: 'Дневной лимит платежей (EUR)',
        paymentDailyLimitWithoutCurrency: 'Дневной лимит платежей',
        cashDailyLimit: 'Дневной лимит наличных (EUR)',
        monthlyLimit: 'Общий месячный лимит (EUR)',
        monthlyLimitTooSmall: 'Месячный лимит не может быть меньше дневного.',
        limitOutOfRange: 'Лимит должен быть от {{min}} до {{max}}.',
        halfLimitError: 'Месячный лимит наличных может составлять не более половины месячного лимита карты.',
        eCommerceAllowed: 'Платежи в интернете',
        contactlessPayments: 'Бесконтактные платежи',
        contactlessPaymentsWithDevices: 'Бесконтактные платежи с помощью смарт-устройств',
        maxContactlessLimitValue: 'Сумма одного платежа \nдо {{value}}\u00a0EUR',
        cardMonthlyLimit: 'Месячный лимит карты (EUR)',
        cashMonthlyLimit: 'Месячный лимит наличных (EUR)',
        currentlyFree: 'Свободно {{amount}}\u00a0{{currency}}',
        purchaseProtection: 'Страхование покупок',
        purchaseProtectionStatus: 'Действует',
        purchaseProtectionDetails:
          'Товары длительного пользования, купленные с помощью этой карты, застрахованы автоматически. Сохраняйте чек. Если с покупкой что-то случится, сообщите нам.',
        activated: 'Активировано',
        walletTitle: '{{platform}} Wallet',
        walletDetails: {
          added: 'Карта добавлена',
          notAdded: 'Карта не добавлена',
          waitingForVerification: 'Ожидает подтверждения',
        },
      },
      verification: {
        title: 'Введите CVC-код',
        details: 'CVC-код указан на обратной стороне карты.',
        signButton: 'Заключить договор',
        confirmButton: 'Активировать',
        invalidActivationPin: 'Введенные цифры неверны. Проверьте CVC-код на обратной стороне карты.',
        tooManyTriesTitle: 'Активировать карту не удалось.',
        tooManyTriesDetails: `Чтобы активировать карту, обратитесь в <a href="${documentAddress('ru', 'branches')}">ближайшую контору банка</a>.`,
      },
      errors: {
        title: 'Активировать карту не удалось',
        details: 'Пожалуйста, попробуйте еще раз чуть позже.',
        closeErrorButton: 'Закрыть',
      },
    },
    debitActivation: {
      title: 'Активация карты',
      activationSuccess: {
        title: 'Карта активирована!',
        virtualTitle: 'Виртуальная карта готова к использованию.',
        showPinButton: 'Посмотреть PIN-код',
        'details.1':
          'Мы покажем PIN-код в течение 90 секунд. Чтобы увидеть его, подтвердите свою личность еще раз.',
        'details.2': 'При необходимости его можно будет посмотреть снова.',
      },
    },
    ovActivation: {
      title: 'Карта активирована!',
      details: 'PIN-код карты мы отправим Вам по SMS.',
    },
    contactlessPaymentsLimit: {
      title: 'Лимит бесконтактного платежа',
      subTitle: 'Какой может быть сумма одного бесконтактного платежа?',
      confirmButton: 'Сохранить',
      constraintsLabel: 'Лимит может быть от {{minValue}} до {{maxValue}}\u00a0EUR',
      upperLimitWarning: 'Лимит может быть не больше {{value}}\u00a0EUR.',
      lowerLimitWarning: 'Лимит должен быть не меньше {{value}}\u00a0EUR.',
      inputPlaceholder: 'сумма',
    },
    ordering: {
      obstacle: {
        noAccount: 'Чтобы заказать карту, нужен счет в нашем банке.',
        noRight: 'У Вас нет права заказать эту карту.',
        hasOffer: 'У Вас уже есть заявка на кредитную карту или предложение.',
      },
      title: 'Новая карта',
      success: 'Карта заказана',
      successDetails: 'Скоро Вы увидите ее среди своих карт.',
      creditLimitStep: 'Сумму можно менять с шагом {{amount}}\u00a0{{currency}}.',
      creditLimitTitle: 'Какой кредитный лимит Вы хотите?',
      creditLimitBusinessNotification:
        '10-го числа каждого месяца со связанного с картой расчетного счета автоматически списывается весь кредит, использованный в предыдущем месяце.',
      creditLimit: 'Кредитный лимит',
      repaymentChoiceTitle: 'Выберите способ погашения',
      cardTypeChoiceTitle: 'Выберите тип карты',
      repaymentChoice: 'Способ погашения',
      repaymentChoiceBusiness: 'Погашение',
      contactDataTitle: 'Мои данные',
      cardUsers: 'Пользователи карты',
      addNew: 'Добавить',
      contactMissing: 'Добавьте э-почту и телефон контактного лица.',
      ownContactMissing: 'Добавьте свою э-почту и телефон.',
      addCardUserEmpty: 'Добавьте хотя бы одного пользователя карты.',
      addCardUserTitle: 'Пользователь карты',
      addCardUserTitleEdit: 'Пользователь карты',
      addCardUserName: 'Имя',
      addCardUserLastName: 'Фамилия',
      addCardUserPersonalCode: 'Личный код',
      addCardUserDelete: 'Удалить пользователя',
      addCardUserSubmit: 'Подтвердить',
      addCardUserSubmitEdit: 'Подтвердить',
      addCardUserBackButton: 'Прервать',
      personalData: 'Личные данные',
      contactData: 'Контактные данные',
      contactDataBusiness: 'Данные предприятия',
      businessName: 'Название предприятия',
      businessRegId: 'Регистрационный код',
      contactName: 'Имя контактного лица',
      contactAddress: 'Контактный адрес',
      email: 'Э-почта',
      contactEmail: 'Э-почта контактного лица',
      phone: 'Телефон',
      contactPhone: 'Телефон контактного лица',
      personalCodeNumberValidationError: 'Неверный личный код.',
      cardUserAlreadyListed: 'Этот человек уже в списке.',
      nameValidationError: 'Неверное имя',
      deliveryBusinessNotification:
        'Мы отправим карту по почте на юридический адрес предприятия. Пожалуйста, проверьте, верен ли адрес.',
      operationAddress: 'Адрес основного места деятельности',
      addNewAddressTitle: 'Добавьте новый контактный адрес',
      obligationsTitle: 'Обязательства',
      obligationsInfo: 'Пожалуйста, укажите только те обязательства, которые финансирует не Ruvo Pank.',
      financialsTitle: 'Финансовые отчеты',
      creditLiabilities: 'Ежемесячные обязательства',
      financialsAddFile: 'Прикрепите файл',
      financialsAddFileInfo: '.pdf или .asice, не больше 1 МБ.',
      addNewDocument: 'Выбрать файл',
      loans: 'Ежемесячные обязательства',
      loansInfo:
        'Общая сумма моих ежемесячных обязательств, например жилищный кредит, потребительский кредит, лизинг, рассрочка.',
      creditLimits: 'Сумма кредитных лимитов',
      creditLimitsInfo:
        'Общая сумма кредитных лимитов, предоставленных мне по договорам кредитной карты или овердрафта.',
      zeroIfNone: 'Если у Вас их нет, введите 0.',
      submit: 'Подать заявку',
      confirmationsTitle: 'Подтверждения',
      iConfirm: 'Подтверждаю, что:',
      legalCreditCardOrderSuccess:
        'Спасибо! Мы получили Вашу заявку.\nВ течение нескольких рабочих дней с Вами свяжется Ваш клиентский менеджер, чтобы задать уточняющие вопросы.',
      taxesConsentTitle: 'Налоговые данные физического лица',
      offerTitle: 'Предложение',
      offerInProgress: 'Мы рассматриваем Вашу заявку.',
      offerInProgressDetails:
        'Обычно это занимает не больше нескольких минут. Ответ Вы увидите в интернет-банке и мобильном банке.',
      details1: 'Мы рассмотрим Вашу заявку.',
      details2: 'Мы сделаем Вам предложение.',
      details3: 'Если предложение Вам подойдет, Вы сможете сразу заключить договор.',
      lookOffer: 'Посмотреть предложение',
      offerModalTitle: 'Заявка на кредитную карту',
      consentsSuccess: 'Ваше согласие получено.',
      toWhom: 'Для кого карта?',
      ccAgreement: 'Договор кредитной карты',
      ccAgreementSign: 'Подписать',
      ccOfferSummary: 'Обзор',
      sign: 'Подписать',
      virtualCard: 'Виртуальная карта',
      virtualCardDetails: 'Выбирая виртуальную карту, Вы помогаете беречь природу!',
      protection: 'Страхование покупок',
      protectionDetails: 'Товары длительного пользования, купленные с нашими картами, застрахованы.',
      'cardData.title': 'Для кого Вы хотите заказать карту?',
      'cardSettings.title': 'Проверьте настройки',
      debitSuccessTitle: {
        otherAuthorisedProfile: 'Карту отправят по почте на контактный адрес владельца счета.',
        other: 'Карта заказана и прибудет на указанный адрес в течение пяти дней.',
        message: 'Заказ получен.',
      },
      debitSuccessDetails: {
        default:
          'Когда получите карту, не забудьте активировать ее в интернет-банке или мобильном банке. После активации там же можно посмотреть PIN-код новой карты.',
        stolen:
          'По возможности закройте свою нынешнюю карту, чтобы ею не могли злоупотребить. Чтобы оспорить подозрительные операции, подайте заявление. Если у пользователя есть действующая карта к этому счету, она будет закрыта при активации новой карты.',
        suspiciousTransaction:
          'По возможности закройте свою нынешнюю карту, чтобы ею не могли злоупотребить. Чтобы оспорить подозрительные операции, подайте заявление. Если у пользователя есть действующая карта к этому счету, она будет закрыта при активации новой карты.',
        other:
          'Если у пользователя есть действующая карта к этому счету, она будет закрыта при активации новой карты.',
        message: 'При необходимости мы свяжемся с Вами, чтобы уточнить детали.',
      },
      confirmation: {
        relatedAccount: 'Связанный счет',
        cardOwner: 'Пользователь карты',
        deliveryAddress: 'Куда отправим карту',
        pin: 'PIN-код',
        pinDetails:
          'PIN-код карты можно посмотреть в интернет-банке или мобильном банке после активации карты.',
        confirmButton: 'Заказать карту',
        cardWillBeClosed: 'Ваша нынешняя карта будет закрыта',
        cardWillBeClosedDetails:
          'Если у пользователя есть действующая карта, связанная с этим счетом, она будет закрыта при активации новой карты.',
        feeTitle: 'Плата за выпуск карты {{amount}}\u00a0{{currency}}',
        feeDetails: 'Плата за выпуск карты списывается со связанного с картой счета при заказе карты',
        reason: 'Почему Вы хотите заменить карту?',
      },
      wallet: {
        addToWalletTitle: 'Вы хотите добавить карту в {{type}} Wallet и сразу начать ею пользоваться?',
        addToWalletDescription:
          'Пожалуйста, активируйте физическую карту сразу, как только получите ее. Так Вы сможете пользоваться всеми ее возможностями, например нашей широкой сетью выдачи наличных.',
      },
      settings: {
        contactlessNotification:
          'С помощью смарт-устройств, таких как кольцо, браслет или брелок, можно платить бесконтактно без PIN-кода в пределах выбранного лимита. PIN-код потребуется после нескольких платежей подряд или если их общая сумма превысит 150 евро. При оплате телефоном действуют лимиты платежей карты.',
        contactlessNotAvailableNotification: 'Бесконтактные платежи этой картой недоступны.',
      },
      address: {
        missing: 'Добавьте адрес, на который мы можем отправить карту.',
        title: 'На какой адрес отправить Вашу новую карту?',
        updateConsent: 'Даю согласие на изменение моего контактного адреса в банке.',
        updateConsentExtraCard:
          'Даю согласие на изменение контактного адреса пользователя дополнительной карты.',
        notFound: 'Адрес не найден',
        noMatches: 'Совпадений не найдено',
        enterAddressManually: 'Введите адрес вручную.',
        enterManuallyTitle: 'Добавьте новый контактный адрес',
        noMatchesLink: 'Не нашли свой адрес? ',
        noMatchesLinkClickable: 'Введите его вручную.',
        continueButton: 'Далее',
        confirmOrderButton: 'Подтвердить заказ',
        hasChanged: 'Контактный адрес за это время изменился. Проверьте его.',
        changeConsentTitle: {
          own: 'Вы хотите изменить свой контактный адрес?',
          others: 'Вы хотите изменить контактный адрес клиента {{name}}?',
        },
        changeConsentDetails: {
          own: 'При изменении адреса изменится и Ваш контактный адрес в банке.',
          others: 'При изменении адреса изменится контактный адрес клиента {{name}} в банке.',
        },
        change: 'Изменить',
        contactAddress: 'Контактный адрес',
        confirmButton: 'Подтвердить',
        backButton: 'Прервать',
        manualForm: {
          country: 'Страна',
          streetHouseApartment: 'Деревня, улица, дом и квартира',
          cityCounty: 'Город или уезд',
          postalCode: 'Почтовый индекс',
          countryTitle: 'Выберите страну',
          notFound: 'Страна не найдена',
        },
      },
      types: {
        DEBIT: {
          name: 'Дебетовая карта',
          selectTypeButton: 'Заказать карту',
          sign: 'Заключить договор',
          slogans: [
            {
              title: 'Заодно и карта клиента Ruvo',
              details:
                'В магазинах Ruvo Вы получаете скидки для клиентов и с каждой покупкой копите бонусные деньги.',
              virtualTitle: 'Готова за несколько минут',
              virtualDetails: 'Не нужно ждать письма с картой. Закажите ее здесь и сразу начинайте платить.',
            },
            {
              title: 'Страхование покупок',
              details:
                'Товары длительного пользования, купленные с помощью карты, застрахованы автоматически.',
              virtualTitle: 'Платите телефоном или часами',
              virtualDetails:
                'Добавьте карту в кошелек телефона и платите везде, где принимают бесконтактные платежи.',
            },
            {
              title: 'Наличные и на кассе магазина',
              details: 'Кроме банкоматов, снимать и вносить наличные можно на кассах магазинов Ruvo.',
              virtualTitle: 'Бережет природу',
              virtualDetails: 'Виртуальной карте не нужны ни пластик, ни конверт, ни доставка.',
            },
          ],
          business: {
            slogans: [
              {
                title: 'Расходы предприятия в одном месте',
                details:
                  'Платежи по карте сразу видны в выписке по счету предприятия, и расходы всегда под контролем.',
                virtualTitle: 'Готова за несколько минут',
                virtualDetails:
                  'Не нужно ждать письма с картой. Закажите ее здесь и сразу начинайте платить.',
              },
              {
                title: 'Свои лимиты у каждой карты',
                details: 'Сами решайте, сколько можно потратить или снять с карты за день и за месяц.',
                virtualTitle: 'Платите телефоном или часами',
                virtualDetails:
                  'Добавьте карту в кошелек телефона и платите везде, где принимают бесконтактные платежи.',
              },
              {
                title: 'Наличные и на кассе магазина',
                details: 'Кроме банкоматов, снимать и вносить наличные можно на кассах магазинов Ruvo.',
                virtualTitle: 'Удобна для интернета',
                virtualDetails:
                  'Данные карты всегда под рукой в мобильном банке, чтобы оплатить подписки, рекламу или билеты.',
              },
            ],
          },
        },
        CREDIT: {
          name: 'Кредитная карта',
          selectTypeButton: 'Заказать карту',
          slogans: [
            {
              title: 'Беспроцентный период',
              details:
                'Если погасить весь использованный кредит в беспроцентный период, проценты платить не придется.',
              virtualTitle: 'Беспроцентный период',
              virtualDetails:
                'Если погасить весь использованный кредит в беспроцентный период, проценты платить не придется.',
            },
            {
              title: 'Страхование покупок',
              details:
                'Товары длительного пользования, купленные с помощью карты, застрахованы автоматически.',
              virtualTitle: 'Платите телефоном или часами',
              virtualDetails:
                'Добавьте карту в кошелек телефона и платите везде, где принимают бесконтактные платежи.',
            },
            {
              title: 'Погашение на Ваш выбор',
              details: 'Погашайте кредит сразу, фиксированными платежами или тогда, когда Вам удобно.',
              virtualTitle: 'Погашение на Ваш выбор',
              virtualDetails: 'Погашайте кредит сразу, фиксированными платежами или тогда, когда Вам удобно.',
            },
          ],
          business: {
            slogans: [
              {
                title: 'Деньги на расходы предприятия',
                details:
                  'Оплачивайте расходы предприятия в кредит, а деньги на расчетном счете оставьте для других платежей.',
                virtualTitle: 'Деньги на расходы предприятия',
                virtualDetails:
                  'Оплачивайте расходы предприятия в кредит, а деньги на расчетном счете оставьте для других платежей.',
              },
              {
                title: 'Карты и для сотрудников',
                details: 'Добавьте пользователей карты и установите каждому подходящие лимиты.',
                virtualTitle: 'Платите телефоном или часами',
                virtualDetails:
                  'Добавьте карту в кошелек телефона и платите везде, где принимают бесконтактные платежи.',
              },
              {
                title: 'Автоматическое погашение',
                details:
                  '10-го числа каждого месяца со связанного счета списывается кредит, использованный в предыдущем месяце.',
                virtualTitle: 'Автоматическое погашение',
                virtualDetails:
                  '10-го числа каждого месяца со связанного счета списывается кредит, использованный в предыдущем месяце.',
              },
            ],
          },
          consent: {
            details: 'Заказывая кредитную карту, Вы подтверждаете, что ознакомились с документом ',
            detailsLink: documentAddress('ru', 'credit-card-terms'),
            detailsLinkText: '«Типовые условия договора кредитной карты»',
          },
        },
        OV: {
          name: 'Orvandi Pluss',
          selectTypeButton: 'Заказать карту',
          slogans: [
            {
              title: 'Карта клиента и кредит в одном',
              details:
                'Платите картой в магазинах Ruvo и за их пределами и погашайте кредит ежемесячными платежами.',
            },
            {
              title: 'Бонусы за каждую покупку',
              details:
                'Бонусными деньгами, накопленными в магазинах Ruvo, можно оплачивать следующие покупки.',
            },
            {
              title: 'Скидки в магазинах Ruvo',
              details: 'Покажите карту на кассе, и Вы получите товары по цене для клиентов.',
            },
          ],
        },
      },
      repayment: {
        allTitle: 'Вся сумма, использованная в прошлом месяце',
        allDetails1:
          '10-го числа каждого месяца со счета списывается весь кредит, использованный в предыдущем месяце.',
        allDetails2: 'Проценты в этом случае платить не нужно.',
        freeTitle: 'Гибкое погашение',
        freeDetails1: 'Вы погашаете кредит сами, когда Вам удобно.',
        freeDetails2: 'На непогашенный кредит начисляются проценты.',
        specifiedTitle: 'Фиксированный платеж',
        specifiedDetails1: '10-го числа каждого месяца со счета списывается установленная Вами сумма.',
        specifiedDetails2:
          'Если Вы использовали меньше, спишется только использованная сумма. На непогашенный кредит начисляются проценты.',
      },
      deliveryMethod: {
        title: 'Как Вы хотите получить карту?',
        byPost: 'По почте',
        byOffice: 'В конторе банка',
        byOfficeSelectTitle: 'Выберите контору банка',
      },
      bankOfficeModal: {
        title: 'Выберите контору банка',
      },
      financialsInfo: {
        1: 'Пожалуйста, приложите годовой отчет, а также баланс и отчет о прибыли за текущий финансовый год, составленные не более чем за три месяца до подачи заявки.',
        2: 'Если у Вас есть счета не только в Ruvo Pank, но и в других банках, приложите выписку по каждому из них за шесть месяцев.',
        3: 'Если Вы предприниматель – физическое лицо, приложите декларацию о доходах от предпринимательства за последний финансовый год (форма E).',
      },
      financialsErrors: {
        tooLarge: 'Размер файлов превышает 1 МБ.',
        wrongType: 'Неверный формат файла.',
        alreadyAdded: 'Этот файл уже добавлен.',
        invalidFilename: 'Неверное имя файла. Пожалуйста, используйте только латинские буквы.',
      },
      confirmations: {
        1: 'данные в заявке верны, а пользователь дополнительной карты согласен на передачу его данных банку;',
        2: 'мне известно, что Ruvo Pank и его партнер, торговая сеть Ruvo, предлагают карту совместно и обрабатывают для этого мои данные;',
        3: 'мне известно, что для оценки моей платежеспособности банк запрашивает данные в Налогово-таможенном департаменте, кредитном бюро и у предприятий своего концерна;',
        4: `мне известны <a href="${documentAddress('ru', 'client-data-principles')}">принципы обработки данных клиентов</a>;`,
        5: 'мне известно, что банк может принять по моей заявке автоматическое решение и что я вправе оспорить его, написав на адрес ',
        6: ` Подробнее об автоматических решениях можно прочитать <a href="${documentAddress('ru', 'automated-decisions')}">на сайте банка</a>.`,
        business: {
          1: 'данные в заявке верны, а пользователи дополнительных карт согласны на передачу их данных банку;',
          2: 'мне известно, что для оценки платежеспособности предприятия банк запрашивает данные у третьих лиц;',
          3: `мне известны <a href="${documentAddress('ru', 'client-data-principles')}">принципы обработки данных клиентов</a> банка.`,
        },
      },
      'confirm.yes.business': 'Подтвердить',
      'confirm.yes': 'Согласен',
      'confirm.no': 'Прервать',
      'consent.yes': 'Согласен',
      taxesConsent: {
        1: 'Чтобы продолжить, просим Вашего согласия на запрос налоговых данных о Ваших доходах в Налогово-таможенном департаменте. Без этого согласия мы не сможем рассмотреть Вашу заявку.\n',
        2: `С принципами обработки данных клиентов концерна Ruvo Pank можно ознакомиться <a href="${documentAddress('ru', 'client-data-principles')}">на сайте банка</a>.`,
      },
    },
    settings: {
      title: 'Настройки',
      unsavedChangesConfirmation: 'Желаете ли подтвердить изменения?',
      confirmButton: 'Подтвердить',
      settingsAppliedSuccessfully: 'Настройки изменены.',
      limitsWillBeChangedShortly: 'Новые лимиты скоро начнут действовать.',
      digitalizedServices: {
        title: 'Мой цифровой кошелек',
        view: {
          digitalizedDescription: 'Здесь видно, в какие кошельки и сервисы добавлена Ваша карта.',
          walletTitle: 'Кошельки',
          servicesTitle: 'Сервисы',
          noServices: 'Карта не добавлена ни в один сервис.',
          noWallets: 'Карта не добавлена ни в один кошелек.',
          service: {
            active: 'Карта {{cardNumber}} используется',
            suspended: 'Карта {{cardNumber}} приостановлена',
          },
        },
      },
      availableLimits: {
        CREDIT: {
          title: 'Лимиты кредитной карты',
        },
        DEBIT: {
          title: 'Лимиты дебетовой карты',
        },
        details: 'Свободно {{amount}}\u00a0{{currency}}',
        dailyPaymentLimit: 'Платежи в день',
        dailyCashOut: 'Снятие наличных в день',
        dailyCashIn: 'Внесение наличных в день',
      },
      limitsDetails: {
        title: 'Лимиты',
        confirmButton: 'Подтвердить',
        saveChanges: 'Сохранить изменения',
        'details.debitCard': 'Дебетовая карта Ruvo (*{{cardNumber}})',
        'details.creditCard': 'Кредитная карта Ruvo (*{{cardNumber}})',
        'details.ovCard': 'Orvandi Pluss (*{{cardNumber}})',
      },
      ruvoCashLimits: {
        title: 'Внесение наличных в магазинах Ruvo',
        monthly: 'Месячный лимит',
        monthlyAvailable: 'Свободно {{amount}}\u00a0{{currency}}',
        daily: 'Дневной лимит',
        dailyAvailable: 'Свободно {{amount}}\u00a0{{currency}}',
        footerLabel: '',
      },
      readOnlyLimits: {
        enabled: 'Разрешены',
        disabled: 'Запрещены',
        contactlessEnabled: 'Разрешены до {{amount}}\u00a0{{currency}}',
        dailyPayment: 'Дневной лимит платежей',
        dailyCash: 'Дневной лимит наличных',
        monthly: 'Общий месячный лимит',
        available: 'Свободно {{amount}}\u00a0{{currency}}',
        cardMonthlyLimit: 'Месячный лимит карты',
        cashMonthlyLimit: 'Месячный лимит наличных',
        monthlyLimitNotAssigned: 'Не установлен',
        inRange: 'Сумма должна быть от {{min}} до {{max}} евро.',
        contactlessLimit: 'Сумма бесконтактного платежа',
        setContactlessLimit: 'Установите максимальную сумму одного бесконтактного платежа.',
      },
    },
    wallet: {
      addToWallet: {
        title: 'Добавить в {{platform}} Wallet',
      },
      addToWalletModal: {
        title: 'Теперь Вы можете пользоваться {{platform}} Pay!',
        details:
          'Добавьте свою карту в {{platform}} Wallet и платите с помощью смарт-устройства быстро и удобно везде, где принимают бесконтактные платежи.',
        detailsApple:
          'Добавьте свою карту в Apple Wallet и платите с помощью iPhone или Apple Watch быстро и удобно везде, где принимают бесконтактные платежи.',
        add: 'Добавить',
        decline: 'Не желаю',
      },
      addedSuccessfully: {
        title: 'Ваша карта добавлена в {{platform}} Wallet!',
        details: 'Теперь картой № {{cardNumber}} можно платить с помощью смарт-устройства.',
        detailsApple: 'Теперь картой № {{cardNumber}} можно платить с помощью iPhone или Apple Watch.',
      },
      verification: {
        title: 'Apple Pay',
        details: 'Завершите подтверждение',
      },
    },
  },
  mainHeader: {
    DEBIT: 'Дебетовая карта {{cardNumber}}',
    CREDIT: 'Кредитная карта {{cardNumber}}',
    OV: 'Orvandi Pluss {{cardNumber}}',
    newCardTitle: 'Сделайте свой выбор',
    card: 'Карта',
    creditCard: 'Кредитная карта',
    virtualCard: 'Виртуальная карта',
    plasticCard: 'Пластиковая карта',
  },
  cardStatement: {
    title: 'Операции по карте',
    openSearchButton: 'Поиск',
    noTransactions: 'Операции отсутствуют',
    cardType: {
      OV: 'Orvandi Pluss ({{cardNumber}})',
      CREDIT: 'Кредитная карта Ruvo ({{cardNumber}})',
      DEBIT: 'Дебетовая карта Ruvo ({{cardNumber}})',
    },
    bannerLabel: {
      OV: 'Свободный лимит Orvandi Pluss',
      CREDIT: 'Свободный лимит кредитной карты',
    },
  },
  creditLimitIndicator: {
    totalCredit: 'Кредитный лимит {{amount}}\u00a0{{currency}}',
    usedCredit: 'Использовано {{amount}}\u00a0{{currency}}',
    available: 'Свободно',
  },
  consents: {
    campaigns: {
      title: 'Вы хотите получать информацию?',
      'details.prefix': 'Подписаться на ',
      'details.link1': 'скидки',
      'details.link1Url': '',
      'details.middle': ' и ',
      'details.link2': 'кампании супермаркетов Ruvo',
      'details.link2Url': '',
      'details.suffix': '',
      finePrint: {
        details:
          'Я даю согласие на то, чтобы предприятия концерна Ruvo и их партнеры присылали мне информацию о своих товарах, услугах, скидках и кампаниях и обрабатывали для этого мои личные данные согласно условиям программы лояльности Ruvo. Я могу в любое время отозвать свое согласие. С условиями можно ознакомиться ',
        link: 'на сайте Ruvo',
        linkUrl: documentAddress('ru', 'ruvo-programme'),
      },
    },
    debitCard: {
      title: 'Условия',
      sign: 'Заключить договор',
      'details.1': 'Неотъемлемой частью договора дебетовой карты Ruvo являются ',
      'details.2': 'типовые условия договора дебетовой карты Ruvo, ',
      'details.2URL': documentAddress('ru', 'debit-card-terms'),
      'details.3': 'общие условия банка, ',
      'details.3URL': documentAddress('ru', 'general-terms'),
      'details.4': 'принципы обработки данных клиентов',
      'details.4URL': documentAddress('ru', 'client-data-principles'),
      'details.5': ', установленные банком, и ',
      'details.6': 'предварительная информация о договорах, заключаемых с помощью средств связи. ',
      'details.6URL': documentAddress('ru', 'preliminary-information'),
      'details.7':
        'К договору применяются также условия программы лояльности Ruvo. Подписывая договор, Вы принимаете изложенные условия и подтверждаете, что предоставленные Вами данные верны.',
    },
  },
} as const;
