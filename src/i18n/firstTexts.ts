// The texts of the first screens, bundled so that nobody has to wait there for a whole language to load.
export const firstTexts = {
  et: {
    skipTour: 'Jätan tutvustuse vahele',
    next: 'Edasi',
    continue: 'Sisenen',
    authenticationKnownUser: {
      greeting: 'Tere, {{name}}',
      greetingNoName: 'Tere',
      logInWithSmartId: 'Sisenen Smart-IDga',
      logInWithMobileId: 'Sisenen Mobiil-IDga',
      loginWithFaceID: 'Sisenen Face IDga',
      loginWithTouchID: 'Sisenen Touch IDga',
      loginWithBiometrics: 'Sisenen biomeetriaga',
      changeLogInMethod: 'Muudan sisenemisviisi või kasutajat',
      biometric: {
        description: 'Mobiilipanka sisenemiseks tuvasta end.',
      },
    },
    languageSelection: {
      choose_Language: 'Vali keel',
    },
  },
  en: {
    skipTour: 'Skip intro',
    next: 'Next',
    continue: 'Log in',
    authenticationKnownUser: {
      greeting: 'Dear {{name}}',
      greetingNoName: 'Welcome',
      logInWithSmartId: 'Log in with Smart-ID',
      logInWithMobileId: 'Log in with Mobile-ID',
      loginWithFaceID: 'Log in with Face ID',
      loginWithTouchID: 'Log in with Touch ID',
      loginWithBiometrics: 'Log in with biometrics',
      changeLogInMethod: 'Change login method or user',
      biometric: {
        description: 'Confirm your identity to log in to the mobile bank.',
      },
    },
    languageSelection: {
      choose_Language: 'Choose language',
    },
  },
  ru: {
    skipTour: 'Пропускать заставку',
    next: 'Далее',
    continue: 'Вход',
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
    languageSelection: {
      choose_Language: 'Выбрать язык',
    },
  },
} as const;
