// The pages that offers lead to: the public website, the state's portal, and the internet bank's deposits page.

import { requireRight } from '../../server/access.ts';
import type { Routes } from '../../server/http.ts';
import { isLanguage, LocalizedError, type LocalizedText } from '../../server/language.ts';
import { amount, formatMoney, requireTypedCents } from '../../server/money.ts';
import { html, page, sitePage } from '../../server/pages/html.ts';
import type { HandoverPage, Visit } from '../../server/pages/internetBank.ts';
import { requireValid } from '../../server/refusals.ts';
import { isoDate, type JsonRecord, textOf } from '../../server/values.ts';
import { initiate } from '../deposits/agreements.ts';
import { campaignsOf } from '../deposits/interest.ts';
import { startDeposit } from '../deposits/lifecycle.ts';
import { refusals } from '../deposits/refusals.ts';
import { SMALLEST_DEPOSIT } from '../deposits/termDeposit.ts';
import { requireOneSignatory } from '../payments/orders.ts';

/**
 * Serves the public articles that offers link to, and defines the handover page that opens a
 * deposit at a campaign rate. An article is found by its name and language and needs no state. The
 * deposit page reads the typed amount through one function for the signed content, the summary and
 * the opening itself, so the three agree. It looks for a running campaign both when it is shown
 * and when it is submitted, and a successful submission uses the campaign up.
 */
type Article = { title: LocalizedText; text: LocalizedText };

/**
 * A Map, so that a name from the address such as "constructor" finds nothing, where a plain object
 * would return an inherited member. The keys are the last part of the article's path:
 * publishedCards.ts links to "saving" and "stores", so renaming those means changing the cards
 * too.
 */
const articles = new Map<string, Article>(
  Object.entries({
    payback: {
      title: { et: 'Raha tagasi', en: 'Payback', ru: 'Возврат денег' },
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
        et: 'Arvuta kuu kulud, sea eesmärk, ava hoius, tee püsikorraldus ja vaata kord aastas üle.',
        en: 'Add up a month’s costs, set a goal, open a deposit, make a standing order, and review it once a year.',
        ru: 'Подсчитайте расходы за месяц, поставьте цель, откройте вклад, оформите постоянное поручение и раз в год проверяйте его.',
      },
    },
    stores: {
      title: {
        et: 'Ruvo poodide soodusnädal',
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
    // Both parts come from the address, so either may be unknown. The check has to come before the
    // texts are picked by language.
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

const amountLabel = { et: 'Summa eurodes', en: 'Amount in euros', ru: 'Сумма в евро' };

/**
 * The limit is written out in the texts, so a change of SMALLEST_DEPOSIT means changing them too.
 */
const tooSmall = {
  et: 'Hoiusta vähemalt 100 eurot.',
  en: 'Deposit at least 100 euros.',
  ru: 'Внесите не менее 100 евро.',
};

/**
 * Gives the amount in cents and throws if it is below the smallest deposit. An amount of exactly
 * SMALLEST_DEPOSIT passes.
 */
const readDeposit = (fields: JsonRecord) => {
  const cents = requireTypedCents(textOf(fields, 'amount'));
  requireValid(cents >= SMALLEST_DEPOSIT, tooSmall);
  return cents;
};

/** A personal offer is accepted once. */
const requireCampaign = ({ world, role, customer }: Visit) => {
  // Comes first, so a role without the right is refused whether or not there is a campaign.
  requireRight(role, 'depositAgreement');
  const day = isoDate(world.now());
  // Both end days count: a campaign from the 1st to the 10th can still be used on the 10th. If
  // several are running, the first in the list is taken.
  const campaign = campaignsOf(customer).find(({ from, to }) => from <= day && day <= to);
  if (!campaign) throw new LocalizedError(refusals.notOffered);
  return campaign;
};

/** Opens a term deposit from the customer's first account, for the term of their campaign. */
export const depositsPage: HandoverPage = {
  title: { et: 'Tähtajaline hoius', en: 'Term deposit', ru: 'Срочный вклад' },
  text: {
    et: 'Ava hoius kampaaniaintressiga.',
    en: 'Open a deposit at the campaign rate.',
    ru: 'Откройте вклад по ставке кампании.',
  },
  button: { et: 'Ava hoius', en: 'Open the deposit', ru: 'Открыть вклад' },
  content: (visit, entered) => {
    // Called only for its refusals: without a right and a running campaign there is no form to
    // show.
    requireCampaign(visit);
    // The 500 is a suggestion for an empty form. Once something has been entered, the customer's
    // own text is put back as they typed it.
    const value = entered ? textOf(entered, 'amount') : '500';
    return html`<label>${amountLabel[visit.language]} <input name="amount" inputmode="decimal" autocomplete="off" value="${value}" required></label>`;
  },
  // What gets signed holds the amount in cents as it was read, not the text from the field.
  signs: (_, fields) => ({ opensDeposit: readDeposit(fields) }),
  summary: (_, fields) => html`<section>${formatMoney(readDeposit(fields))}</section>`,
  submit: (visit, fields) => {
    const { world, customer } = visit;
    requireOneSignatory(customer);
    // Looked up again, since the campaign may have ended or been used after the form was shown.
    const campaign = requireCampaign(visit);
    // The customer chooses only the amount. The term comes from the campaign, the start is today,
    // and the money comes from the first account, whose iban is undefined if the customer has
    // none.
    const deposit = initiate(visit, {
      depositType: '2',
      depositAmount: amount(readDeposit(fields)),
      principalAccount: customer.accounts[0]?.iban,
      lengthenPeriod: campaign.months,
      automaticProlongation: 'F',
      activationDate: isoDate(world.now()),
    });
    startDeposit(world, deposit);
    // Done last, so that a refusal thrown by an earlier step leaves the offer in place. The
    // campaign is the same object that requireCampaign found in this list, so indexOf finds it and
    // exactly one entry goes.
    campaignsOf(customer).splice(campaignsOf(customer).indexOf(campaign), 1);
  },
};
