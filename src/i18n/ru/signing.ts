/**
 * Holds the Russian texts for confirming a payment or signing with a code or biometrics, and for
 * when that fails. The failure titles of a payment are keyed by method (BIO, SMARTID, MOBILEID),
 * while one details text serves all three. The groups verification and signingErrors repeat those
 * of shared.ts word for word, so a change of wording in one copy leaves the other as it was.
 */
export const signing = {
  bioSigningFailedView: {
    payment: {
      title: {
        BIO: 'Не удалось подтвердить платеж с помощью биометрии.',
        SMARTID: 'Не удалось подтвердить платеж по Smart-ID.',
        MOBILEID: 'Не удалось подтвердить платеж по Mobiil-ID.',
      },
      details: 'Выберите другой способ подтверждения платежа.',
    },
    signing: 'Выберите другой способ подписания и попробуйте снова.',
  },
  askForMobileNumberView: {
    title: 'Пожалуйста, введите свой номер телефона.',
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
  signingErrors: {
    userCanceled: 'Вы прервали подписание.',
    wrongCode: 'Вы выбрали неверный контрольный код.',
  },
} as const;
