/*
 * Supplies the Russian wording for two areas: the settings screens, from biometrics and
 * notifications to user limits and rights, and the correspondence with the bank. Both sit side by
 * side in one nested constant that contains text and no behaviour. The single computed entry is
 * the link to the internet bank terms, which is resolved once while the module loads and kept
 * apart from the words it belongs to. Some entries are whole sentences with {{...}} placeholders,
 * while others are sentence fragments that make sense only when joined around a name or a link.
 */
import { documentAddress } from '@/i18n/addresses';

/**
 * Spaces at the edges of fragments are significant: a client name, withdrawNewPrefix, a user name
 * and withdrawNewSuffix join into "A отзывает неподтвержденные права пользователя B в договоре
 * интернет-банка.", and trimming would run the words together. Likewise
 * confirmationDetails2prefix, confirmationDetails2 and confirmationDetails2suffix read as one
 * sentence in that order. Key case differs by branch: biometrics.enable uses faceId and touchId,
 * but verification.invalidkeys and tooManyAttempts use faceID and touchID, so one spelling cannot
 * index both. Android has its own on and off texts because "биометрия" is feminine: "Включена",
 * not "Включен". The 100 euro limit is written out in three enable texts, which must change
 * together.
 */
export const settings = {
  settings: {
    changeNames: {
      rights: '{{name}}, права',
      message: 'Ваше сообщение банку',
      feedback: 'Ваш отзыв',
    },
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
        cancelled: 'Вход отменен.',
        failure: {
          noLongerWaits: 'Этот вход больше не ожидает подтверждения.',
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
      noEndDate: 'Бессрочно',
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
      withdrawConfirmation: 'Вы хотите отозвать изменение?',
      withdrawSuccess: 'Изменение отозвано.',
      withdrawFailure: 'Не удалось отозвать изменение.',
      withdrawNewPrefix: ' отзывает неподтвержденные права пользователя ',
      withdrawNewSuffix: ' в договоре интернет-банка.',
      withdrawDetailsPrefix: ' отзывает неподтвержденное изменение прав пользователя ',
      withdrawDetailsSuffix: ' в договоре интернет-банка. Действующие права не меняются.',
      revokeConfirmation: 'Вы хотите удалить пользователя из договора интернет-банка?',
      revokeSuccess: 'Пользователь удален из договора интернет-банка.',
      revokeFailure: 'Не удалось удалить пользователя из договора интернет-банка.',
      revokeConfirmationDetailsPrefix: ' прекращает в договоре интернет-банка права пользователя ',
      revokeConfirmationDetailsSuffix: '.',
      durationError: 'Этот день не может быть раньше даты «Действует с».',
      revokeChildConfirmation: ' прекращает свои права пользователя в договоре интернет-банка.',
      defaultAccountLimitsError: 'Проверьте права по счетам.',
      maxLimit: 'Максимальный лимит – {{limit}}\u00a0EUR.',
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
} as const;
