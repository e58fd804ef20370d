// The pages that offers lead to: the public website, the state's portal, and the internet bank's deposits page.

import { bank } from '../../people/town.ts';
import { requireRight } from '../../server/access.ts';
import { addMonths } from '../../server/days.ts';
import type { Routes } from '../../server/http.ts';
import { isLanguage, LocalizedError, type LocalizedText } from '../../server/language.ts';
import { requireCents } from '../../server/money.ts';
import { html, page, sitePage } from '../../server/pages/html.ts';
import type { HandoverPage } from '../../server/pages/internetBank.ts';
import { isoDate, textOf } from '../../server/values.ts';
import { addDeposit, Type } from '../deposits/deposits.ts';
import { campaignsOf, quoteRate } from '../deposits/interest.ts';
import { depositBooking, startDeposit } from '../deposits/lifecycle.ts';
import { refusals } from '../deposits/refusals.ts';

type Article = { title: LocalizedText; text: LocalizedText };

const articles = new Map<string, Article>(
  Object.entries({
    payback: {
      title: { et: 'Payback', en: 'Payback', ru: 'Payback' },
      text: {
        et: 'Tee kuu jooksul viis kaardimakset ja osaled loosis. Võitjale maksame tagasi kogu kuu kulud.',
        en: 'Make five card payments in a month and you are in the draw. We pay the winner back the whole month’s expenses.',
        ru: 'Совершите пять платежей картой за месяц и участвуйте в розыгрыше. Победителю мы вернем расходы за весь месяц.',
      },
    },
    saving: {
      title: {
        et: 'Viis sammu meelerahufondini',
        en: 'Five steps to a rainy-day fund',
        ru: 'Пять шагов к финансовой подушке',
      },
      text: {
        et: 'Arvuta kuu kulud, sea eesmärk, ava hoius, tee püsimakse ja vaata kord aastas üle.',
        en: 'Add up a month’s costs, set a goal, open a deposit, make a standing order, and review it once a year.',
        ru: 'Подсчитайте расходы за месяц, поставьте цель, откройте вклад, оформите постоянный платеж и раз в год проверяйте его.',
      },
    },
    stores: {
      title: {
        et: 'Ruvo poodide sooduspäevad',
        en: 'Discount week in Ruvo stores',
        ru: 'Неделя скидок в магазинах Ruvo',
      },
      text: {
        et: 'Maksa Ruvo Panga kaardiga ja saad viiendiku soodsamalt.',
        en: 'Pay with a Ruvo Pank card and get a fifth off.',
        ru: 'Платите картой Ruvo Pank и получайте скидку 20%.',
      },
    },
    offices: {
      title: { et: 'Pangakontorid', en: 'Our offices', ru: 'Конторы банка' },
      text: {
        et: 'Meie kontorid on avatud tööpäeviti Tallinnas, Tartus ja Pärnus.',
        en: 'Our offices in Tallinn, Tartu and Pärnu are open on weekdays.',
        ru: 'Наши конторы в Таллинне, Тарту и Пярну открыты по будням.',
      },
    },
    'business-interest': {
      title: { et: 'Intress ärikontole', en: 'Interest on business accounts', ru: 'Проценты на бизнес-счет' },
      text: {
        et: 'Ettevõtte arvelduskonto jääk teenib intressi iga päev.',
        en: 'The balance of your company’s current account earns interest every day.',
        ru: 'Остаток на расчетном счете компании приносит проценты каждый день.',
      },
    },
    makselo: {
      title: {
        et: 'Makselo makselahendus',
        en: 'The Makselo payment solution',
        ru: 'Платежное решение Makselo',
      },
      text: {
        et: 'Võta oma e-poes vastu panga- ja kaardimakseid.',
        en: 'Accept bank and card payments in your online store.',
        ru: 'Принимайте банковские и карточные платежи в своем интернет-магазине.',
      },
    },
  }),
);

export const outsideRoutes: Routes = {
  'GET /site/:language/:name': (call) => {
    const language = call.param('language');
    const article = articles.get(call.param('name'));
    if (!article || !isLanguage(language)) return new Response(null, { status: 404 });
    const [title, text] = [article.title[language], article.text[language]];
    return page(language, title, html`<h1>${title}</h1><section><p>${text}</p></section>`);
  },

  'GET /social-insurance': () =>
    sitePage('Sotsiaalkindlustus')(
      'et',
      'Iseteenindus',
      html`<h1>Iseteenindus</h1><section><p>See on näidisleht. Päris iseteeninduses saab siin muuta kontot, kuhu makstakse hüvitis või pension.</p></section>`,
    ),
};

const SMALLEST_DEPOSIT = 100_00;
const DEFAULT_TERM = 12;
const amountLabel = { et: 'Summa eurodes', en: 'Amount in euros', ru: 'Сумма в евро' };

/** Opens a term deposit from the customer's first account, for the term of their campaign. */
export const depositsPage: HandoverPage = {
  title: { et: 'Tähtajaline hoius', en: 'Term deposit', ru: 'Срочный вклад' },
  text: {
    et: 'Ava hoius kampaaniaintressiga.',
    en: 'Open a deposit at the campaign rate.',
    ru: 'Откройте вклад по ставке кампании.',
  },
  button: { et: 'Ava hoius', en: 'Open the deposit', ru: 'Открыть вклад' },
  content: ({ language }) =>
    html`<label>${amountLabel[language]} <input name="amount" type="number" min="100" value="500" required></label>`,
  submit: ({ world, role, customer }, fields) => {
    requireRight(role, 'depositAgreement');
    const cents = requireCents(textOf(fields, 'amount'));
    const [principalAccount] = customer.accounts;
    if (!principalAccount || cents < SMALLEST_DEPOSIT) throw new LocalizedError(refusals.invalidTerms);
    const day = isoDate(world.now());
    const { months = DEFAULT_TERM, code } = campaignsOf(customer).find(({ to }) => to >= day) ?? {};
    const { rate } = quoteRate(customer, { months, paysMonthly: false, code, day });
    const terms = { cents, months, rate, startDate: day, endDate: addMonths(day, months) };
    const payment = {
      from: principalAccount,
      cents,
      description: 'Tähtajalise hoiuse avamine',
      ...depositBooking,
    };
    world.ledger.check({ ...payment, to: bank });
    const deposit = addDeposit(world, customer, { type: Type.TERM, principalAccount, ...terms });
    world.ledger.transfer({ ...payment, to: deposit.account });
    startDeposit(world, deposit);
  },
};
