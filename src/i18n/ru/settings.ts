// Texts of the settings, messages to and from the bank, and the marketing offers and programmes.
import { documentAddress } from '../addresses';

export const settings = {
  settings: {
    title: 'Настройки',
    confirmButton: 'Подтвердить',
    changeProfile: 'Сменить роль',
    subSettings: 'Настройки',
    notificationsSettings: 'Уведомления',
    signInSettings: 'Настройки входа',
    limitsAndRightsSettings: 'Лимиты и права',
    namePaymentSettings: 'Платежи по номеру телефона',
    eBillSettings: 'Э-счета',
    languageSettings: 'Язык',
    logOutButton: 'Выйти',
    defaultProfile: 'Профиль по умолчанию',
    selectProfile: 'Выберите профиль',
    notFound: 'Профиль не найден.',
    notFoundDetails: 'Поиск «{{searchTerm}}» не дал результатов.',
    userSettings: 'Настройки пользователя',
    appSettings: 'Настройки приложения',
    accounts: 'Расчетные счета',
    accountSettings: 'Настройки расчетного счета',
    accountNumber: 'Номер счета',
    defaultAccount: 'Счет по умолчанию',
    defaultAccountDetails: 'Показывать этот счет первым при совершении операций.',
    currency: 'Валюта',
    theme: {
      title: 'Тема приложения',
      automatic: 'Автоматическая настройка',
      light: 'Светлый',
      dark: 'Темный',
      automaticInfo: 'Та же тема, что и на устройстве.',
    },
    longSession: {
      title: 'Настройки входа',
      toggleTitle: 'Не выходить из системы',
      toggleDetails: 'Не запрашивать PIN-код при входе с этого устройства.',
    },
    privacy: {
      toggleTitle: 'Размывать остаток на счете',
      toggleDetails: 'Чтобы увидеть суммы, дважды коснитесь остатка на счете.',
    },
    biometrics: {
      toggleTitle: {
        faceId: 'Face ID',
        touchId: 'Touch ID',
        android: 'Биометрия',
      },
      toggleDetails: {
        on: 'Включен',
        off: 'Выключен',
        androidOn: 'Включена',
        androidOff: 'Выключена',
      },
      enable: {
        confirmation: {
          faceId: {
            title: 'Вы хотите включить Face ID?',
            details:
              'Если Face ID включен, каждый, кто имеет доступ к Вашему устройству с помощью Face ID, сможет войти в приложение или интернет-банк, подтверждать платежи до 100 евро, смотреть PIN-код карты и подтверждать платежи картой в интернете.',
          },
          touchId: {
            title: 'Вы хотите включить Touch ID?',
            details:
              'Если Touch ID включен, каждый, кто имеет доступ к Вашему устройству с помощью Touch ID, сможет войти в приложение или интернет-банк, подтверждать платежи до 100 евро, смотреть PIN-код карты и подтверждать платежи картой в интернете.',
          },
          android: {
            title: 'Вы хотите включить биометрию?',
            details:
              'Если биометрия включена, каждый, кто имеет доступ к Вашему устройству с помощью биометрии, сможет войти в приложение или интернет-банк, подтверждать платежи до 100 евро, смотреть PIN-код карты и подтверждать платежи картой в интернете.',
          },
          extraDetails: 'Биометрию можно в любое время выключить в настройках.',
        },
      },
      delete: {
        confirmation: {
          faceId: {
            title: 'Вы хотите выключить Face ID?',
            details:
              'Если Вы выключите Face ID, банковская сессия завершится. Чтобы войти снова, подтвердите личность с помощью Mobiil-ID или Smart-ID.',
          },
          touchId: {
            title: 'Вы хотите выключить Touch ID?',
            details:
              'Если Вы выключите Touch ID, банковская сессия завершится. Чтобы войти снова, подтвердите личность с помощью Mobiil-ID или Smart-ID.',
          },
          android: {
            title: 'Вы хотите выключить биометрию?',
            details:
              'Если Вы выключите биометрию, банковская сессия завершится. Чтобы войти снова, подтвердите личность с помощью Mobiil-ID или Smart-ID.',
          },
        },
      },
      failure: {
        faceId: {
          title: 'Не удалось включить Face ID.',
        },
        touchId: {
          title: 'Не удалось включить Touch ID.',
        },
        android: {
          title: 'Не удалось зарегистрировать отпечаток пальца.',
        },
        title: 'Не удалось включить биометрию.',
      },
      notifications: {
        notAllowed:
          'Чтобы пользоваться биометрией, разрешите приложению отправлять Вам уведомления. Вы хотите открыть настройки телефона?',
      },
      verification: {
        success: {
          title: 'Подтверждение прошло успешно.',
        },
        failure: {
          title: 'Подтверждение не удалось.',
          timeout: 'Время подтверждения истекло.',
        },
        invalidkeys: {
          android: {
            title:
              'Ваша биометрическая подпись изменилась. Пожалуйста, зарегистрируйте отпечаток пальца заново.',
          },
          faceID: {
            title: 'Ваша биометрическая подпись изменилась. Пожалуйста, зарегистрируйте Face ID заново.',
          },
          touchID: {
            title: 'Ваша биометрическая подпись изменилась. Пожалуйста, зарегистрируйте Touch ID заново.',
          },
        },
        tooManyAttempts: {
          android: {
            longText:
              'Отпечаток пальца не распознан, попытки закончились. Заблокируйте телефон, разблокируйте его PIN-кодом или графическим ключом и попробуйте снова.',
            title: 'Слишком много попыток',
            details:
              'Заблокируйте телефон, разблокируйте его PIN-кодом или графическим ключом и попробуйте снова.',
          },
          faceID: {
            longText:
              'Face ID не распознал Вас, попытки закончились. Заблокируйте телефон, разблокируйте его код-паролем и попробуйте снова.',
            title: 'Слишком много попыток',
            details:
              'Чтобы воспользоваться Face ID, заблокируйте телефон, разблокируйте его код-паролем и попробуйте снова.',
          },
          touchID: {
            longText:
              'Touch ID не распознал Вас, попытки закончились. Заблокируйте телефон, разблокируйте его код-паролем и попробуйте снова.',
            title: 'Слишком много попыток',
            details:
              'Чтобы воспользоваться Touch ID, заблокируйте телефон, разблокируйте его код-паролем и попробуйте снова.',
          },
        },
      },
      notset: {
        android: {
          title: 'Вы не добавили в телефон отпечаток пальца.',
          details:
            'Чтобы включить биометрию в приложении Ruvo Pank, сначала добавьте в телефон свой отпечаток пальца. Вы хотите сделать это сейчас?',
        },
        touchId: {
          title: 'Вы не разрешили приложению Ruvo Pank использовать Face ID или Touch ID.',
          details:
            'Чтобы включить Face ID / Touch ID, сначала разрешите приложению Ruvo Pank использовать их в настройках телефона. Вы хотите сделать это сейчас?',
        },
        faceId: {
          title: 'Вы не разрешили приложению Ruvo Pank использовать Face ID или Touch ID.',
          details:
            'Чтобы включить Face ID / Touch ID, сначала разрешите приложению Ruvo Pank использовать их в настройках телефона. Вы хотите сделать это сейчас?',
        },
      },
      createkey: {
        error: {
          title: {
            android: 'Не удалось включить биометрию',
            ios: 'Не удалось включить Face ID или Touch ID',
          },
          details: {
            android:
              'Проверьте, включена ли на телефоне блокировка экрана и добавлен ли отпечаток пальца, и попробуйте снова.',
            ios: 'Проверьте в настройках телефона, включены ли код-пароль и Face ID или Touch ID, и попробуйте снова.',
          },
        },
      },
      signaturePromptBiometrics: 'Подтвердите личность отпечатком пальца',
      signaturePromptFaceID: 'Подтвердите личность с помощью Face ID',
      signaturePromptTouchID: 'Подтвердите личность с помощью Touch ID',
      cancelButtonText: 'Позже',
      identify: 'Подтвердите личность',
    },
    language: {
      title: 'Язык',
    },
    notifications: {
      title: 'Настройки уведомлений',
      transactions: 'Операции',
      moneyIn: {
        toggleTitle: 'Поступления',
        toggleDetails: 'от суммы {{amount}}\u00a0{{currency}}',
      },
      moneyOut: {
        toggleTitle: 'Списания',
        toggleDetails: 'от суммы {{amount}}\u00a0{{currency}}',
      },
      editAmount: {
        header: {
          'moneyIn.title': 'Поступления',
          'moneyOut.title': 'Списания',
        },
        'moneyIn.title': 'Сумма, начиная с которой мы отправим Вам уведомление',
        'moneyOut.title': 'Сумма, начиная с которой мы отправим Вам уведомление',
      },
      waitingConfirmation: {
        title: 'Неподтвержденные платежи',
      },
    },
    accountDetails: {
      title: 'Данные счета',
      defaultAccount: 'Счет по умолчанию',
    },
    limitsAndRights: {
      title: 'Лимиты и права',
      addNew: 'Добавить {{step}}',
      user: 'Пользователь',
      revoke: 'Отменить',
      edit: 'Изменить',
      editLimitsAndRights: 'Изменить лимиты и права',
      firstName: 'Имя',
      lastName: 'Фамилия',
      userRole: 'Роль пользователя',
      idCode: 'Личный код',
      validFrom: 'Действует с',
      validThru: 'Действует до',
      status: 'Статус',
      active: 'Действует',
      needConfirm: 'Ожидает подтверждения банка',
      need2identify: 'Нужна идентификация в конторе',
      revoked: 'Прекращено',
      wait: 'В ожидании',
      limitsAndUsageRights: 'Лимиты и права пользования счетами',
      limitsAndUsageRightsMoreInfo:
        'Права и лимиты по умолчанию действуют для всех счетов, в том числе для добавленных позже. Исключение – счета, для которых назначены отдельные права. Уровни прав следующие:',
      limitsAndUsageRightsMoreInfo1Title: 'Права отсутствуют – ',
      limitsAndUsageRightsMoreInfo1: 'пользователь не видит счет и не может совершать с него платежи.',
      limitsAndUsageRightsMoreInfo2Title: 'Просмотр операций – ',
      limitsAndUsageRightsMoreInfo2:
        'пользователь видит остаток на счете и выписку, но не может совершать платежи.',
      limitsAndUsageRightsMoreInfo3Title: 'Редактирование операций – ',
      limitsAndUsageRightsMoreInfo3:
        'пользователь видит данные счета, может составлять и подтверждать платежи в пределах лимитов.',
      limitsAndUsageRightsMoreInfo4Title: 'Редактирование операций (в т.ч. сводные платежи) – ',
      limitsAndUsageRightsMoreInfo4:
        'кроме того, пользователь может составлять и подтверждать сводные платежи, например зарплатные, отдельные суммы которых не видны в выписке.',
      limitsAndUsageRightsMoreInfoNoRightsTitle: 'Права отсутствуют – ',
      limitsAndUsageRightsMoreInfoNoRightsDetails: 'пользователь не видит договоры.',
      limitsAndUsageRightsMoreInfoReadRightsTitle: 'Просмотр – ',
      limitsAndUsageRightsMoreInfoReadRightsDetails: 'пользователь видит договоры, но не может их менять.',
      limitsAndUsageRightsMoreInfoWriteRightsTitle: 'Изменение – ',
      limitsAndUsageRightsMoreInfoWriteRightsDetails:
        'пользователь может заключать, менять и расторгать договоры.',
      moreInfo: 'Подробнее',
      allAccounts: 'Все счета',
      agreementRights: 'Права по договорам',
      agreementRightsMoreInfo1Title: 'Данные клиента – ',
      agreementRightsMoreInfo1: 'контактные и другие данные клиента, которые хранит банк.',
      agreementRightsMoreInfo2Title: 'Договоры автоматической оплаты э-счетов – ',
      agreementRightsMoreInfo2: 'договоры, по которым банк автоматически оплачивает поступившие э-счета.',
      agreementRightsMoreInfo3Title: 'Кредитные договоры – ',
      agreementRightsMoreInfo3: 'договоры кредита, лизинга и кредитной карты.',
      agreementRightsMoreInfo4Title: 'Договоры постоянных поручений – ',
      agreementRightsMoreInfo4:
        'договоры, по которым банк совершает регулярные платежи на определенную сумму.',
      agreementRightsMoreInfo5Title: 'Договоры вклада – ',
      agreementRightsMoreInfo5: 'договоры срочных и накопительных вкладов.',
      agreementRightsMoreInfo6Title: 'Договоры дебетовых карт – ',
      agreementRightsMoreInfo6: 'заказ и закрытие дебетовых карт, изменение их лимитов и настроек.',
      clientData: 'Данные клиента',
      statement: 'Выписка по счету в конторе',
      cash: 'Внесение наличных в конторе',
      ebillAgreements: 'Договоры автоматической оплаты э-счетов',
      creditAgreements: 'Кредитные договоры',
      recurringAgreements: 'Договоры постоянных поручений',
      depositAgreements: 'Договоры вклада',
      debitCards: 'Договоры дебетовых карт',
      rights: 'Права',
      dailyLimitTotal: 'Общий дневной лимит',
      monthlyLimitTotal: 'Общий месячный лимит',
      dailyAALimitTotal: 'Общий дневной лимит на двоих\n(A+A)',
      monthlyAALimitTotal: 'Общий месячный лимит на двоих\n(A+A)',
      dailyLimit: 'Дневной лимит',
      monthlyLimit: 'Месячный лимит',
      dailyAALimit: 'Дневной лимит на двоих\n(A+A)',
      monthlyAALimit: 'Месячный лимит на двоих\n(A+A)',
      editTransactionRights: 'Редактирование операций',
      viewTransactionRights: 'Просмотр операций',
      noTransactionRights: 'Права отсутствуют',
      editTransactionPlus: 'Редактирование операций (в т.ч. сводные платежи)',
      noRights: 'Права отсутствуют',
      viewRights: 'Просмотр',
      editRights: 'Изменение',
      notSpecified: 'Не указано',
      jointPaymentsRights: 'Редактирование операций (в т.ч. сводные платежи)',
      available: 'Свободно {{amount}}\u00a0{{currency}}',
      administrator: 'Администратор',
      continue: 'Далее',
      cancel: 'Прервать',
      cancelConfirmation: 'Вы хотите отказаться от изменений?',
      confirmationTitle: 'Договор интернет-банка',
      sign: 'Подтвердить',
      cancelSign: 'Прервать',
      dailyLimitError: 'Дневной лимит не может превышать месячный.',
      limitExceedsTotalError: 'Лимит превышает лимит всех счетов.',
      activeRightsAndLimits: 'Действуют сейчас',
      waitingRightsAndLimits: 'В ожидании',
      changeSuccessTitle: 'Лимиты и права изменены.',
      confirmationDetails1: ' назначает частному лицу ',
      confirmationDetails1Prefix:
        ' права пользователя, в т.ч. лимиты, в соответствии с договором интернет-банка.',
      confirmationDetails1yourself:
        ' назначает себе права пользователя, в т.ч. лимиты, в соответствии с договором интернет-банка.',
      confirmationDetails2prefix:
        'Клиент подтверждает, что прочитал и принимает условия договора, в т.ч. назначенные права, а также типовые условия ',
      confirmationDetails2: 'договора интернет-банка',
      confirmationDetails2Link: documentAddress('ru', 'internet-bank-terms'),
      confirmationDetails2suffix: ', установленные банком.',
      acknowledge: 'Понятно',
      levelOfRights: 'Уровни прав',
      contractSigned: 'Договор изменен.',
      contractAdded: 'Новый пользователь добавлен в договор интернет-банка.',
      cancelAddNewAuthority: 'Вы хотите прервать добавление нового пользователя?',
      authorityType: 'Роль пользователя',
      limits: 'Лимиты и права пользования счетами',
      revokeConfirmation: 'Вы хотите удалить пользователя из договора интернет-банка?',
      revokeSuccess: 'Пользователь удален из договора интернет-банка.',
      revokeFailure: 'Не удалось удалить пользователя из договора интернет-банка.',
      revokeConfirmationDetailsPrefix: ' прекращает в договоре интернет-банка права пользователя ',
      revokeConfirmationDetailsSuffix: '.',
      durationError: 'Этот день не может быть раньше даты «Действует с».',
      revokeChildConfirmation: ' прекращает свои права пользователя в договоре интернет-банка.',
      defaultAccountLimitsError: 'Проверьте права по счетам.',
      maxLimit: 'Максимальный лимит – {{limit}} EUR.',
    },
    namePayment: {
      title: 'Платежи по номеру телефона',
      signupButton: {
        label: 'Платежи по номеру телефона',
        details: 'Свяжите свой номер телефона со счетом в Ruvo Pank.',
      },
      'reassignButton.label': 'Связанный счет',
      contactsPermissionButton: {
        'label.granted': 'Доступ к контактам',
        'label.notGranted': 'Нет доступа к контактам',
        'details.notGranted': 'Разрешите мобильному банку доступ к контактам телефона.',
        'details.granted': 'Разрешен',
      },
    },
  },
  communicationWithBank: {
    title: 'Связаться с банком',
    receivedMessages: 'Полученные сообщения',
    sentMessages: 'Отправленные сообщения',
    feedbackButton: 'Отзыв о приложении',
    sendNew: 'Новое сообщение',
    reply: 'Ответить',
    sendMessageButton: 'Новое сообщение',
    send: 'Отправить',
    messageSent: 'Ваше сообщение отправлено. Мы ответим Вам в течение 2 рабочих дней.',
    cancel: 'Прервать',
    contacts: {
      title: 'Контакты',
      support: 'Служба поддержки',
      details: 'Пн–пт {{time}}',
      callButton: 'Позвонить',
    },
    companyContacts: {
      manager: 'Ваш клиентский менеджер',
      details: 'Пн–пт {{time}}',
    },
    messageDetails: {
      receivedMessage: 'Полученное сообщение',
      sentMessage: 'Отправленное сообщение',
      sendResponse: 'Ответить',
      sender: 'Отправитель',
    },
    newMessage: {
      subject: 'Тема',
      details: 'Сообщение',
      answer: 'Ответ:',
    },
    feedback: {
      title: 'Отзыв',
      details: 'Пожалуйста, опишите возникшие проблемы и поделитесь своими наблюдениями.',
      notification:
        'По возможности отправьте снимок экрана или видео (если в них нет личной информации, которой Вы не хотите делиться) на адрес ',
      success: 'Спасибо! Ваш отзыв отправлен.',
      cancelConfirmation: 'Вы хотите прервать отправку отзыва?',
    },
  },
  advertisements: {
    payback: {
      headerTitle: 'Возврат денег',
      title: 'Верните расходы за месяц!',
      details: 'Совершите за месяц 5 операций по карте и Вы автоматически участвуете в розыгрыше.',
      acceptButton: 'Подробнее!',
      declineButton: 'Не желаю',
    },
  },
  partners: {
    banner: {
      title: 'Посмотрите, что мы предлагаем',
      details: 'Свяжите банковскую карту с программами наших партнеров и получайте скидки.',
      button: 'Посмотреть',
    },
    title: 'Предложения',
    new: 'Новое!',
    noCards: 'Ой, у Вас еще нет карты Ruvo Pank!',
    noCardsInfo: 'Закажите нашу банковскую карту и пользуйтесь скидками партнеров.',
    noCardsButton: 'Заказать карту',
    ourPartners: 'Наши партнеры',
    consentedPartnersDivider: 'Мои скидки',
    readMore: 'Подробнее',
    giveConsent: 'Вступить',
    error: 'Не удалось отправить данные. Пожалуйста, попробуйте позже.',
    noData: 'У Вас нет действующих предложений.',
    kutrela: {
      shortInfo: 'Топливо и энергия по выгодной цене. Ваша банковская карта служит и картой клиента Kutrela.',
      success:
        'Вы присоединились к Kutrela! Ваша банковская карта начнет действовать как карта клиента Kutrela в течение 1 дня. Приятных скидок!',
      readMore: {
        title: 'Программа лояльности Kutrela',
        description: `Вступите в программу лояльности Kutrela и получайте скидку на заправках Kutrela, расплачиваясь картой Ruvo Pank. Отдельная карта клиента не нужна.\n\nРазмер скидок и условия указаны в <a href="${documentAddress('ru', 'kutrela-programme')}">условиях программы лояльности Kutrela</a>.`,
        buttonText: 'Вступить в программу',
      },
      giveConsent: {
        title: 'Вступление в программу лояльности',
        buttonText: 'Вступить в программу',
      },
    },
    ruvo: {
      shortInfo: 'Ваша банковская карта служит и картой клиента магазинов Ruvo.',
      success: '',
      readMore: {
        title: 'Программа лояльности Ruvo',
        description:
          'Все карты Ruvo Pank входят в программу лояльности магазинов Ruvo. Расплачивайтесь в магазине банковской картой, и скидки будут действовать автоматически.',
        buttonText: 'Вступить в программу',
      },
      giveConsent: {
        title: 'Вступление в программу лояльности',
        buttonText: 'Вступить в программу',
      },
    },
    ruvoCompany: {
      balanceOffer: {
        title: 'Вы работаете днем, а Ваши деньги – и ночью.',
        details:
          'Получайте повышенный процент на деньги, которые лежат на расчетном счете предприятия. Предложение ограничено по времени.',
        buttonText: 'Подробнее',
      },
      makselo: {
        title: 'Бонус для торговцев',
        details:
          'Принимайте платежи в своем интернет-магазине просто и выгодно с платежным решением Makselo.',
        buttonText: 'Подробнее',
      },
    },
    depositCampaign: {
      title: 'Срочный вклад с повышенным процентом',
      details: 'Откройте вклад по ставке кампании не позднее {{date}}.',
      buttonText: 'Воспользоваться',
    },
  },
  payback: {
    banner: {
      title: 'Возврат денег',
      details: 'Совершите 5 операций по карте и получите шанс вернуть все свои расходы!',
      detailsCompleted: 'Вы участвуете в розыгрыше и можете вернуть все расходы за этот месяц!',
      progress: 'Совершенные операции',
      button: 'Подробнее',
    },
  },
  charity: {
    title: 'Мой вклад',
    noCards: 'Ой, у Вас еще нет карты Ruvo Pank!',
    noCardsInfo: 'Закажите нашу банковскую карту, чтобы вносить вклад с каждого платежа картой.',
    noCardsButton: 'Заказать карту',
    charityView: {
      activated: 'Активировано',
      inactive: 'Не активировано',
      APM01: {
        title: 'Программа «Kilvaru»',
        active: 'Активирована',
        activeUntil: 'Активна до {{date}}',
        inactive: 'Не активирована',
        readMore: 'Подробнее',
        readMoreModal: {
          title: 'Программа «Kilvaru»',
          description:
            'С каждым платежом картой Вы жертвуете 1 цент, и мы добавляем еще 1 цент от себя.\n\nЕсли за месяц Вы совершаете 30 платежей картой, Вы жертвуете 30 центов, а вместе с вкладом банка фонд получает 60 центов.',
        },
      },
    },
    charityDetails: {
      APM01: {
        details: 'С каждым платежом картой Вы вносите вклад в оборону Эстонии и поддерживаете работу фонда.',
        donatedAmountTitle: 'Общий вклад',
        myDonatedAmount: 'в т.ч. Мой вклад {{amount}} {{currency}},',
        othersDonatedAmount: 'Вклад Ruvo Pank {{amount}} {{currency}}.',
        charitableAmountTitle: 'Размер вклада',
        charitableAmountDescription: '0,01 € с каждого платежа картой.',
        charitableAmountDescriptionInfo: 'Вклад поступает в фонд на следующий день.',
        relatedCards: 'Связанные карты',
        unsubscribe: {
          button: 'Выход из программы',
          title: 'Вы уверены, что хотите выйти из программы?',
          content: 'После выхода из программы пожертвования с платежей картой прекратятся.',
          success: 'Спасибо за Ваш вклад в оборону Эстонии и поддержку фонда!',
          successDetails: 'Договор заканчивается сегодня.',
        },
      },
    },
    zormelin: {
      agreementSuccess: 'Вы присоединились к программе «Kilvaru».',
      agreementFailure: 'Не удалось присоединиться к программе «Kilvaru».',
      banner: {
        title: 'Программа «Kilvaru»',
        details: 'Поддержите оборону страны каждым платежом картой.',
        seeButton: 'Подробнее',
      },
      infoModal: {
        title: 'Программа «Kilvaru»',
        details1: 'Поддержите фонд в помощь обороне страны каждым платежом картой!',
        details2: 'К программе можно присоединиться со всеми своими банковскими картами.',
        details3: 'С каждым платежом картой Вы жертвуете 1 цент, и мы добавляем еще 1 цент от себя.',
        details4: 'Выйти из программы можно в любое время.',
        submit: 'Далее',
        decline: 'Прервать',
      },
      relatedCards: {
        title: 'Связанные карты',
        details: 'При оплате этими картами Ваш вклад перечисляется в фонд.',
        confirm: 'Далее',
      },
      conditions: {
        title: 'Данные договора',
        details: `К договору применяются <a href="${documentAddress('ru', 'kilvaru-terms')}">условия программы</a>, <a href="${documentAddress('ru', 'general-terms')}">общие условия банка</a>, <a href="${documentAddress('ru', 'client-data-principles')}">принципы обработки данных клиентов</a> и <a href="${documentAddress('ru', 'preliminary-information')}">предварительная информация о договорах, заключаемых с помощью средств связи</a>. Подробнее о программе читайте <a href="${documentAddress('ru', 'kilvaru')}">на сайте банка</a>.`,
        donationAmount:
          'С каждым платежом картой Вы жертвуете {{amount}} евро, кроме внесения наличных в магазине.',
        donationReceiver:
          'Эта сумма переводится на счет фонда {{receiver}} ({{iban}}) раз в день, на следующий день после операции.',
        duration: 'Договор вступает в силу на следующий день после подписания и действует бессрочно.',
      },
    },
  },
  depositCampaign: {
    banner: {
      title: 'Получайте больше по вкладу!',
      details: 'Откройте срочный вклад по ставке кампании не позднее {{dateTo}}.',
      button: 'Открыть вклад',
    },
    menuBanner: {
      title: 'Получайте больше по вкладу!',
      details: 'Вас ждет повышенный процент.',
    },
  },
  incomeOvertake: {
    modal: {
      title: 'Перенаправление дохода',
      info: 'Получайте зарплату, пособие или пенсию в Ruvo Pank.',
      details1: 'Если Вы выиграете в кампании «Возврат денег», мы удвоим выигрыш!',
      details2: 'Теперь Ваши повседневные банковские дела – быстро, удобно и безопасно у нас!',
      continue: 'Заполнить заявление',
      cancel: 'Прервать',
    },
    sheet: {
      tabs: {
        income: 'Зарплата',
        pension: 'Пособие, пенсия',
      },
      application: {
        title: 'Заявление о перенаправлении дохода',
        changeButton: 'Изменить',
        previewTitle: 'Заявление',
        previewText:
          'Прошу с <b>{{date}}</b> переводить мой доход на указанный ниже расчетный счет в Ruvo Pank.\n\nПолучатель: <b>{{name}}</b>\nIBAN: <b>{{iban}}</b>\n\nЭ-почта: {{email}}\nТелефон: {{phone}}\n\nС уважением\n{{name}}',
        editTitle: 'Изменить данные',
        receiverTitle: 'Получатель заявления',
        continue: 'Далее',
        confirm: 'Подтвердить',
        sign: 'Подписать',
        cancel: 'Прервать',
        back: 'Назад',
        edit: {
          ibanInput: 'Расчетный счет',
          dateInput: 'Дата начала',
          emailInput: 'Э-почта',
          phoneInput: 'Телефон',
        },
        receiver: {
          textTitle: 'Введите адрес э-почты получателя.',
          text: 'Адрес э-почты работодателя, которому нужно переслать заявление (Ваш непосредственный руководитель, бухгалтер или менеджер по персоналу).',
          emailInput: 'Э-почта',
          notification: 'Копию заявления о перенаправлении дохода мы отправим и на Вашу э-почту.',
        },
        signing: {
          successful: 'Заявление о перенаправлении дохода подано.',
          signingFailed: 'Не удалось подписать заявление о перенаправлении дохода',
          sendingFailed: 'Не удалось подать заявление о перенаправлении дохода.',
        },
      },
      pension: {
        socialTitle: 'Департамент социального страхования',
        socialDetails:
          'Измените номер счета на портале самообслуживания Департамента социального страхования:<li>откройте «Мои контактные данные»;</li><li>введите номер своего расчетного счета в Ruvo Pank;</li><li>сохраните изменения.</li>',
        socialButton: 'Войти',
        officeTitle: 'Контора Ruvo Pank',
        officeDetails: 'Приходите в нашу контору, и мы поможем Вам заполнить заявление.',
        officeButton: 'Конторы',
      },
    },
  },
} as const;
