import type { HandoverPage } from '../../server/pages/internetBank.ts';

export const foreignPayment: HandoverPage = {
  title: { et: 'Välismakse', en: 'Foreign payment', ru: 'Международный платёж' },
  text: {
    et: 'See on näidispank: raha ei liigu kuhugi.',
    en: 'This is a demonstration bank: no money moves anywhere.',
    ru: 'Это демонстрационный банк: деньги никуда не переводятся.',
  },
  button: { et: 'Maksan', en: 'Pay', ru: 'Заплатить' },
  message: { message: 'pmtSuccess' },
};
