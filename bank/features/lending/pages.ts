// The internet bank's application pages.
import type { LocalizedText } from '../../server/language.ts';
import { html } from '../../server/pages/html.ts';
import type { HandoverPage } from '../../server/pages/internetBank.ts';

const applicant = { et: 'Esitaja', en: 'Submitted by', ru: 'Заявитель' };

/**
 * The pages share their text and button, and differ in the title and in the message that goes back
 * once the application is sent.
 */
const applicationPage = (title: LocalizedText, message: object): HandoverPage => ({
  title,
  text: {
    et: 'Saada taotlus ja haldur võtab sinuga ühendust, et tingimused läbi rääkida.',
    en: 'Send the application, and a manager will contact you to discuss the terms.',
    ru: 'Отправьте заявку, и менеджер свяжется с Вами, чтобы обсудить условия.',
  },
  button: { et: 'Saadan taotluse', en: 'Send the application', ru: 'Отправить заявку' },
  // The name comes from the signed-in person and isn't a field to fill in, so nothing has to be
  // checked on sending.
  content: ({ person, language }) =>
    html`<section><dl><dt>${applicant[language]}</dt><dd>${person.firstName} ${person.lastName}</dd></dl></section>`,
  message,
});

/**
 * The form name becomes part of the text, as in "Garantii Submitted", so whoever reads the message
 * can tell the forms apart by it.
 */
const submitted = (form: string) => ({ status: 'OK', data: { msg: `${form} Submitted` } });

const leasing = { et: 'Liisingu taotlus', en: 'Leasing application', ru: 'Заявка на лизинг' };
const loan = { et: 'Laenutaotlus', en: 'Loan application', ru: 'Заявка на кредит' };
const guarantee = { et: 'Garantii taotlus', en: 'Guarantee application', ru: 'Заявка на гарантию' };
const creditCard = {
  et: 'Krediitkaardi taotlus',
  en: 'Credit card application',
  ru: 'Заявка на кредитную карту',
};

/**
 * The keys name the pages, and several share a title, so only the form name in the message
 * separates them. The exception is ccappl, whose message has a shape of its own: it carries a case
 * status, with the same value that saving a high limit sets in offers.ts.
 */
export const applicationPages = {
  vaikelaen: applicationPage(loan, submitted('PangalaenEra')),
  liisingtaotlusII: applicationPage(leasing, submitted('LiisingEra')),
  liisingtaotlus: applicationPage(leasing, submitted('LiisingJur')),
  laenutaotlusII: applicationPage(loan, submitted('KodulaenEra')),
  laenutaotlus: applicationPage(loan, submitted('PangalaenJur')),
  laen_korteriyhistu: applicationPage(loan, submitted('KorteriyhistuLaen')),
  garantiitaotlus: applicationPage(guarantee, submitted('Garantii')),
  ccappl: applicationPage(creditCard, {
    kestroResponse: { applicationResponse: { caseStatus: 'MANUAL_PROCESSING' } },
  }),
  krediitkaart_jur: applicationPage(creditCard, submitted('KrediitkaartJur')),
};
