// Texts that many screens share, and those of signing in and of the application's shell.
import { addresses, documentAddress } from '../addresses';

/**
 * Holds Russian texts as one nested constant, where the path of groups down to a text is its key.
 * Phone numbers, opening hours and document links are filled in from the address module once, when
 * this module loads, while marks such as {{name}} and {{expiryDate}} stay in the text until it is
 * shown. The form of a text is bound to the Estonian one: dropping a mark or a tag, or filling an
 * empty text, fails tables.test.ts unless the key is an exception there. Prefixes and suffixes
 * carry their own spaces, so a value set between them reads «через 30 секунд».
 */
export const shared = {
  ready: 'Готово',
  ibankLangSuffix: '-rus',
  emptyTranslation: '',
  'requestError.title': 'Возникла проблема!',
  'requestError.details': `Пожалуйста, попробуйте еще раз чуть позже или позвоните в службу поддержки: ${addresses.ru.supportPhone} (${addresses.ru.supportHours}).`,
  tryAgain: 'Попробуйте снова',
  noAccounts: 'У тебя еще нет счета в Ruvo Pank!',
  openAccount: 'Откройте счет всего за пару минут.',
  openAccountCampaign:
    'Откройте счет всего за пару минут и направьте свой доход в Ruvo Pank.\nТак Вы примете участие в самом крупном розыгрыше банка с общим призовым фондом 50\u00a0000\u00a0евро.',
  openAccountUnderAge:
    'Ваши родители могут открыть Вам счет на сайте Ruvo Pank, выбрав «Станьте клиентом», или в конторе банка.',
  noAccountsUnderAgeDisclaimer: '',
  becomeUnderAgeClient: 'Открыть счет для ребенка',
  noAccountsDisclaimer: `Мне известно, что для установления клиентских отношений банк делает <a href="${documentAddress('ru', 'official-enquiries')}">запросы</a> обо мне в официальные базы данных.`,
  becomeClient: 'Станьте клиентом',
  noAccountRights: 'У Вас нет права на просмотр счетов.',
  noDepositRights: 'Отсутствует право на просмотр вкладов.',
  openAccountUnderageLink: documentAddress('ru', 'branches'),
  openAccountUnderagePrefix: 'Счет для ребенка можно открыть в ',
  openAccountUnderageOffice: 'конторе Ruvo Pank.',
  noAccountRightsDisclaimer: 'Обратитесь в службу поддержки: ',
  or: ' или ',
  newExpoUpdateTitle: 'Мобильное приложение обновилось.',
  newExpoUpdateRestart: 'Чтобы увидеть изменения, перезапустите приложение.',
  restart: 'Перезапустите',
  newExpoUpdateNewFeatures: 'Теперь Вы сможете:',
  newExpoUpdateFeature1: '',
  newExpoUpdateFeature2: '',
  newExpoUpdateFeature3: '',
  newExpoUpdateFeature4: '',
  onboardingPage: '/liitu/authentication?lang=ru',
  businessOnboardingPage: '/start?lang=ru',
  leavingConfirmation: 'Желаете ли подтвердить изменения?',
  decline: 'Не желаю',
  declineLong: 'В данный момент не желаю',
  account: 'Расчетный счет',
  total: 'Итого',
  emailValidationError: 'Неверный адрес э-почты',
  phoneValidationError: 'Неверный номер телефона',
  bioSensorError:
    'Чтобы сбросить попытки распознавания лица, заблокируйте телефон и снова разблокируйте его.',
  'info.closeButton': 'Закрыть',
  ruvoBankShort: 'Ruvo Pank',
  unsavedMessageChangesConfirmation: 'Вы хотите прервать отправку сообщения?',
  rootedDeviceWarningMessage:
    'Предупреждение безопасности!\n\nЕсли на Вашем устройстве снята защита операционной системы (root или jailbreak), Вы пользуетесь приложением под свою ответственность.',
  webViewNotAvailableMessage:
    'На Вашем устройстве нет программы, необходимой для показа веб-страниц. Пожалуйста, проверьте в настройках телефона, включено ли приложение Android WebView. Если его нет, установите его из магазина приложений.',

  emergencyState: {
    notificationDetails:
      'В настоящее время в мобильном банке можно только совершать платежи. Остальные услуги временно ограничены.',
    notificationButton: 'OK, понятно',
    loginDisabledTitle: 'В настоящее время войти в мобильный банк невозможно.',
    loginDisabledDetails:
      'Платежи можно совершать только на компьютере, войдя в интернет-банк с помощью ID-карты.',
  },
  nativeUpdateBanner: {
    title: 'Доступна новая версия приложения.',
    buttonText: 'Обновить',
  },
  authentication: {
    start: {
      failed: 'Войти не удалось. Пожалуйста, попробуйте снова.',
    },
    mobile_id: {
      mobileIdShort: 'Mobiil-ID',
      mobileIdLong: 'Войти по Mobiil-ID',
      timeout: 'Время ввода PIN-кода закончилось!',
      timeout_secondaryLabel: 'Пожалуйста, попробуйте снова.',
      user_not_found: 'Пользователь Mobiil-ID с таким личным кодом и номером телефона не найден.',
      user_not_found_secondaryLabel: 'Проверьте данные и убедитесь, что Ваш Mobiil-ID активирован.',
      invalid_personal_code: 'Неверный личный код.',
      invalid_personal_code_secondaryLabel: 'Проверьте личный код и попробуйте снова.',
      user_cancelled: 'Вы прервали вход по Mobiil-ID.',
      delivery_error: 'Запрос Mobiil-ID не дошел до Вашего телефона.',
      delivery_error_secondaryLabel: 'Проверьте, есть ли у телефона связь, и попробуйте снова.',
      unexpected: 'В работе Mobiil-ID возникла непредвиденная ошибка.',
      unexpected_secondaryLabel: `Пожалуйста, попробуйте еще раз чуть позже или позвоните в службу поддержки: ${addresses.ru.supportPhone}.`,
      signature_hash_mismatch: 'Не удалось проверить подпись Mobiil-ID.',
      signature_hash_mismatch_secondaryLabel:
        'Пожалуйста, попробуйте снова. Если ошибка повторится, обратитесь к своему мобильному оператору.',
      phone_absent: 'Ваш телефон выключен или находится вне зоны действия сети.',
      phone_absent_secondaryLabel: 'Проверьте телефон и попробуйте снова.',
      sim_error: 'Возникла проблема с Вашей SIM-картой.',
      sim_error_secondaryLabel:
        'Перезагрузите телефон и попробуйте снова. Если ошибка повторится, обратитесь к своему мобильному оператору.',
      continue: 'Войти',
      certExpiredTitle: 'Срок действия Вашего Mobiil-ID истек.',
      certExpiresSoonTitle: 'Ваш Mobiil-ID действителен до {{expiryDate}}.',
      certExpiryDetails: 'Пожалуйста, обновите свой Mobiil-ID и войдите с его помощью в мобильный банк.',
    },
    smart_id: {
      smartIdShort: 'Smart-ID',
      smartIdLong: 'Войти по Smart-ID',
      user_not_found: 'Пользователь Smart-ID с таким личным кодом не найден.',
      user_not_found_secondaryLabel:
        'Проверьте личный код и убедитесь, что у Вас есть учетная запись Smart-ID.',
      invalid_personal_code: 'Неверный личный код.',
      invalid_personal_code_secondaryLabel: 'Проверьте личный код и попробуйте снова.',
      user_cancelled: 'Вы прервали вход по Smart-ID.',
      timeout: 'Время ввода PIN-кода закончилось!',
      timeout_secondaryLabel: 'Пожалуйста, попробуйте снова.',
      unexpected: 'В работе Smart-ID возникла непредвиденная ошибка.',
      unexpected_secondaryLabel: `Пожалуйста, попробуйте еще раз чуть позже или позвоните в службу поддержки: ${addresses.ru.supportPhone}.`,
      signature_hash_mismatch: 'Не удалось проверить подпись Smart-ID.',
      signature_hash_mismatch_secondaryLabel:
        'Пожалуйста, попробуйте снова. Если ошибка повторится, обратитесь в службу поддержки Smart-ID.',
      document_unusable: 'Вашу учетную запись Smart-ID сейчас использовать нельзя.',
      document_unusable_secondaryLabel: 'Проверьте состояние учетной записи в приложении Smart-ID.',
      continue: 'Войти',
      certExpiredTitle: 'Срок действия Вашей учетной записи Smart-ID истек.',
      certExpiresSoonTitle: 'Ваша учетная запись Smart-ID действительна до {{expiryDate}}.',
      certExpiryDetails:
        'Пожалуйста, обновите свою учетную запись Smart-ID и войдите с ее помощью в мобильный банк.',
    },
    biometrics: {
      bioShort: 'Биометрия',
      bioLong: 'Войти по биометрии',
      faceIDShort: 'Face ID',
      faceIDLong: 'Войти по Face ID',
      touchIDShort: 'Touch ID',
      touchIDLong: 'Войти по Touch ID',
      loginPrompt: 'Войдите в мобильный банк',
      cancelButtonText: 'Прервать',
      loginIbank: 'Войдите в интернет-банк Ruvo Pank',
      continue: 'Войти',
      timeout: 'Время для подтверждения личности истекло.',
      userNotFound: {
        android:
          'Вход по биометрии у Вас не настроен. Войдите по Smart-ID или Mobiil-ID и включите биометрию в настройках.',
        faceID:
          'Вход по Face ID у Вас не настроен. Войдите по Smart-ID или Mobiil-ID и включите Face ID в настройках.',
        touchID:
          'Вход по Touch ID у Вас не настроен. Войдите по Smart-ID или Mobiil-ID и включите Touch ID в настройках.',
      },
    },
    loginText: 'Еще не клиент? ',
    becomeClient: 'Станьте клиентом',
    onboardingLink: documentAddress('ru', 'become-client'),
    privacyPolicy: 'Политика конфиденциальности',
    privacyPolicyLink: documentAddress('ru', 'privacy-policy'),
    idOrUsername: 'Личный код или имя пользователя',
    phoneNumber: 'Номер телефона',
    logout: 'Выйти',
  },
  authenticationKnownUser: {
    greeting: 'Здравствуйте, {{name}}',
    greetingNoName: 'Здравствуйте',
    logInWithSmartId: 'Войти по Smart-ID',
    logInWithMobileId: 'Войти по Mobiil-ID',
    loginWithFaceID: 'Войти по Face ID',
    loginWithTouchID: 'Войти по Touch ID',
    loginWithBiometrics: 'Войти по биометрии',
    changeLogInMethod: 'Сменить способ или пользователя',
    biometric: {
      description: 'Чтобы войти в мобильный банк, подтвердите свою личность.',
    },
  },
  verification: {
    code: 'Контрольный код',
    pin1: {
      description: 'Убедитесь, что на Вашем устройстве тот же контрольный код, и введите PIN1.',
    },
    pin2: {
      description: 'Убедитесь, что на Вашем устройстве тот же контрольный код, и введите PIN2.',
    },
    biometrics: {
      description: 'Подтвердите свою личность с помощью биометрии.',
      authenticate: 'Подтвердить',
      cancel: 'Прервать',
      authenticationPrompt: 'Вход',
      promptClose: 'Прервать',
    },
  },
  extendedlogin: {
    '1': 'Желаете ли Вы оставаться в системе на этом устройстве?',
    '2': 'В следующий раз Вы сразу попадете в мобильный банк, и входить заново не придется. Ваш счет защищает блокировка экрана телефона.',
    yes: 'Желаю',
    notNow: 'В данный момент не желаю',
    notAllowed: {
      title: 'Блокировка экрана',
      description: 'Чтобы оставаться в системе на этом устройстве, установите на телефоне блокировку экрана.',
      addScreenLock: 'Установить блокировку',
      notNow: 'В данный момент не желаю',
      next: 'Далее',
      screenLockForSharing: 'Чтобы поделиться, установите на телефоне блокировку экрана.',
    },
  },
  askEnableBiometrics: {
    fingerprintTitle: 'Вы хотите входить по отпечатку пальца?',
    faceIdTitle: 'Вы хотите входить с помощью распознавания лица?',
    details: 'С биометрией Вы сможете быстро и безопасно входить в мобильный банк и подтверждать платежи.',
    yes: 'Активировать',
    notNow: 'Не желаю',
  },
  lockPhoneScreen: {
    '1': 'Установите на телефоне блокировку экрана',
    '2': 'Оставаться в системе можно только на телефоне, защищенном блокировкой экрана.',
    yes: 'Установить блокировку',
    notNow: 'В данный момент не желаю',
  },
  bioAuthFailedForm: {
    'SMARTID.title': 'Не удалось подтвердить личность по Smart-ID.',
    'MOBILEID.title': 'Не удалось подтвердить личность по Mobiil-ID.',
    'BIO.title': 'Не удалось подтвердить личность по биометрии.',
    details: 'Выберите другой способ и попробуйте снова.',
  },
  languageSelection: {
    choose_Language: 'Выбрать язык',
  },
  tabNavigation: {
    overview: 'На главную',
    payments: 'Платежи',
    statement: 'Выписка',
    cards: 'Карты',
    more: 'Еще',
    deposits: 'Накопление',
    loans: 'Кредиты',
  },
  errors: {
    technical: 'Техническая ошибка',
    noConnection: 'Нет соединения с интернетом',
  },
  button: {
    ok: 'Ok',
    cancel: 'Прервать',
  },
  confirmation: {
    'yesno.yes': 'Да',
    'yesno.no': 'Нет',
    'agree.yes': 'Согласен',
    'agree.no': 'Не согласен',
    'confirm.yes': 'Подтвердить',
    'confirm.no': 'Отменить',
  },
  prompt: {
    confirm: 'Подтвердить',
    cancel: 'Прервать',
  },
  date: {
    today: 'сегодня',
    tomorrow: 'завтра',
    yesterday: 'вчера',
    futurePrefix: '',
    presentPrefix: '',
    pastPrefix: '',
  },
  calendar: {
    daysShort: {
      sunday: 'Вс',
      monday: 'Пн',
      tuesday: 'Вт',
      wednesday: 'Ср',
      thursday: 'Чт',
      friday: 'Пт',
      saturday: 'Сб',
    },
    months: {
      january: 'Январь',
      february: 'Февраль',
      march: 'Март',
      april: 'Апрель',
      may: 'Май',
      june: 'Июнь',
      july: 'Июль',
      august: 'Август',
      september: 'Сентябрь',
      october: 'Октябрь',
      november: 'Ноябрь',
      december: 'Декабрь',
    },
  },
  currencies: {
    EUR: 'Евро (EUR)',
    SEK: 'Шведская крона (SEK)',
    DKK: 'Датская крона (DKK)',
    NOK: 'Норвежская крона (NOK)',
    USD: 'Доллар США (USD)',
  },
  country: {
    estonia: 'Эстония',
    latvia: 'Латвия',
    lithunia: 'Литва',
  },
  session: {
    timeoutMessagePrefix: 'Ваша сессия в мобильном-банке завершится через ',
    timeoutMessageSufix: ' секунд. Вы желаете продолжить?',
  },
  signingErrors: {
    userCanceled: 'Вы прервали подписание.',
    wrongCode: 'Вы выбрали неверный контрольный код.',
  },
  service: {
    noInternet: {
      title: 'Ошибка',
      details: 'На Вашем устройстве нет соединения с интернетом.',
      tryAgain: 'Начать снова',
    },
  },
  update: {
    title: 'Версия приложения устарела. Обновите приложение!',
    titleNotAllowed: 'Версия приложения больше не поддерживается.',
    updateAllowedDetails:
      'Чтобы продолжить, обновите приложение. До этого услугами банка можно пользоваться в интернет-банке.',
    updateNotAllowedDetails:
      'Программное обеспечение Вашего устройства слишком старое для обновления. Услугами банка по-прежнему можно пользоваться в интернет-банке.',
    updateButton: 'Обновить',
    openInBrowserButton: 'Интернет-банк',
  },
  appVersionDialog: {
    prefix: 'Поддержка Вашей версии приложения закончится через ',
    suffix: ' день/дня/дней. Чтобы и дальше пользоваться услугами банка, обновите приложение.',
    sdkPrefix: 'Поддержка приложения на Вашем устройстве закончится через ',
    sdkSuffix:
      ' день/дня/дней. Ваше устройство слишком старое для нового приложения. Услугами банка по-прежнему можно пользоваться в ',
    sdkSuffixBrowser: 'интернет-банке',
    sdkSuffixUrl: addresses.ru.internetBank,
    yes: 'Обновить',
    no: 'Не желаю',
  },
  clientDetails: {
    hasRightsUpdateButton: 'Обновить данные',
    noRightsUpdateButton: 'OK, понятно',
    remindMeLaterButton: 'Напомнить в следующий раз',
    owner: {
      hasRightsTitle: 'Пожалуйста, обновите свои данные!',
      noRightsTitle: 'Ваши данные нужно обновить!',
      preventiveDetails: 'Верные данные помогают нам хорошо Вас обслуживать.',
      preventiveNoRightsDetailsPrefix:
        'Ваши данные может обновить Ваш законный представитель в своем интернет-банке или в конторе банка. После ',
      preventiveNoRightsDetailsSuffix:
        ' Вы не сможете пользоваться интернет-банком и мобильным банком, пока данные не будут обновлены.',
      noRightsDetails:
        'Ваши данные может обновить Ваш законный представитель в своем интернет-банке или в конторе банка. До этого Вы не сможете пользоваться интернет-банком и мобильным банком.',
      preventiveUnderageDetailsPrefix:
        'Ваши данные могут обновить Ваши родители в своем интернет-банке или в конторе банка. После ',
      preventiveUnderageDetailsSuffix:
        ' Вы не сможете пользоваться интернет-банком и мобильным банком, пока данные не будут обновлены.',
      underageDetails:
        'Ваши данные могут обновить Ваши родители в своем интернет-банке или в конторе банка. До этого Вы не сможете пользоваться интернет-банком и мобильным банком.',
      bottomDetailsPrefix: 'После ',
      bottomDetailsSuffix:
        ' Вы не сможете пользоваться интернет-банком и мобильным банком, пока данные не будут обновлены.',
    },
    representative: {
      title: 'Данные клиента нужно обновить!',
      preventiveDetailsPrefix:
        'Данные может обновить сам клиент или его представитель в своем интернет-банке или в конторе банка. После ',
      preventiveDetailsSuffix:
        ' пользоваться интернет-банком и мобильным банком клиента будет нельзя, пока данные не будут обновлены.',
      noRightsDetails:
        'Данные может обновить сам клиент или его представитель в своем интернет-банке или в конторе банка. До этого пользоваться интернет-банком и мобильным банком клиента нельзя.',
    },
    parent: {
      title: 'Данные Вашего ребенка нужно обновить!',
      preventiveDetailsPrefix:
        'Данные ребенка могут обновить его родители в своем интернет-банке или в конторе банка. После ',
      preventiveDetailsSuffix:
        ' пользоваться интернет-банком и мобильным банком ребенка будет нельзя, пока данные не будут обновлены.',
      details:
        'Данные ребенка могут обновить его родители в своем интернет-банке или в конторе банка. До этого пользоваться интернет-банком и мобильным банком ребенка нельзя.',
    },
    company: {
      hasRightsTitle: 'Пожалуйста, обновите данные предприятия',
      noRightsTitle: 'Данные предприятия нужно обновить',
      preventiveNoRightsDetailsPrefix:
        'Данные предприятия может обновить член правления или представитель в своем интернет-банке или в конторе банка. После ',
      preventiveNoRightsDetailsSuffix:
        ' пользоваться интернет-банком и мобильным банком предприятия будет нельзя, пока данные не будут обновлены.',
      noRightsDetails:
        'Данные предприятия может обновить член правления или представитель в своем интернет-банке или в конторе банка. До этого пользоваться интернет-банком и мобильным банком предприятия нельзя.',
    },
    details: {
      card: 'Банковская карта придет по верному адресу.',
      services: 'Вы в курсе важных изменений в услугах банка.',
      prizes: 'Вы участвуете в розыгрышах и призовых играх.',
      law: 'Банк выполняет требования закона.',
      business: 'Вы получаете специальные предложения для развития бизнеса.',
    },
  },
  more: {
    title: 'Пока недоступно',
    details: 'В этой версии мобильного банка этой услуги пока нет.',
  },
  main: {
    overview: 'Операции',
    payment: 'Платеж',
    noTransactionsTitle: 'Операции отсутствуют',
    noTransactionsDetails: 'Операции по счету появятся здесь сразу, как только Вы их совершите.',
  },
  noActivity: {
    noTransactions: 'У вас пока нет никаких сделок.',
    noAwaitingPayments: 'У Вас нет платежей в режиме ожидания.',
    noSavedPayments: 'У Вас нет сохраненных платежей.',
    noEBills: 'У Вас нет э-счетов',
    noRecurringPayments: 'У Вас нет постоянных поручений.',
    noReceivedMessages: 'У Вас нет полученных сообщений.',
    noSentMessages: 'У Вас нет отправленных сообщений.',
  },
} as const;
