// The documents that the application's texts link to.

import type { Routes } from '../http.ts';
import { isLanguage, type Language, type LocalizedText } from '../language.ts';
import { html, page } from './html.ts';

/**
 * Answers a document address with a short HTML page: a title in the requested language above one
 * fixed text that doesn't depend on the name. The route takes the language and the name from the
 * path, settles on Estonian if the language is not accepted, and looks the name up among these
 * keys. The result goes through `page`, which escapes the title and adds the shared frame. A key
 * is the last segment of a document's address, so renaming one leaves links to the old name with
 * the general title.
 */
const titles: Record<string, LocalizedText> = {
  'automated-decisions': {
    et: 'Automatiseeritud otsused',
    en: 'Automated decisions',
    ru: 'Автоматизированные решения',
  },
  'become-client': { et: 'Kliendiks tulemine', en: 'Becoming a client', ru: 'Как стать клиентом' },
  branches: { et: 'Pangakontorid', en: 'Bank offices', ru: 'Конторы банка' },
  'child-deposit-terms': {
    et: 'Lastehoiuse tingimused',
    en: 'Terms of children’s deposits',
    ru: 'Условия детского вклада',
  },
  'client-data-principles': {
    et: 'Kliendiandmete töötlemise põhimõtted',
    en: 'Principles of processing client data',
    ru: 'Принципы обработки данных клиентов',
  },
  'coinvale-terms': { et: 'Coinvale’i tingimused', en: 'Terms of Coinvale', ru: 'Условия Coinvale' },
  'credit-card-terms': {
    et: 'Krediitkaardi tingimused',
    en: 'Terms of credit cards',
    ru: 'Условия кредитной карты',
  },
  'debit-card-terms': {
    et: 'Deebetkaardi tingimused',
    en: 'Terms of debit cards',
    ru: 'Условия дебетовой карты',
  },
  'depositor-information': {
    et: 'Hoiustaja teabeleht',
    en: 'Depositor information sheet',
    ru: 'Информационный лист вкладчика',
  },
  'e-invoice-standing-order-terms': {
    et: 'E-arve püsimakse tingimused',
    en: 'Terms of e-invoice standing orders',
    ru: 'Условия автоматической оплаты э-счета',
  },
  'general-terms': { et: 'Üldtingimused', en: 'General terms', ru: 'Общие условия' },
  'internet-bank-terms': {
    et: 'Internetipanga tingimused',
    en: 'Terms of the internet bank',
    ru: 'Условия интернет-банка',
  },
  kilvaru: {
    et: 'Annetusprogramm Kilvaru',
    en: 'The donation programme Kilvaru',
    ru: 'Программа пожертвований Kilvaru',
  },
  'kilvaru-terms': {
    et: 'Programmi Kilvaru tingimused',
    en: 'Terms of the programme Kilvaru',
    ru: 'Условия программы Kilvaru',
  },
  'kutrela-programme': {
    et: 'Kutrela kliendiprogrammi tingimused',
    en: 'Terms of the Kutrela customer programme',
    ru: 'Условия программы лояльности Kutrela',
  },
  'official-enquiries': {
    et: 'Päringud ametlikesse andmekogudesse',
    en: 'Enquiries in official databases',
    ru: 'Запросы в официальные базы данных',
  },
  'pensaro-fund-prospectus': {
    et: 'Pensaro pensionifondi prospekt',
    en: 'Prospectus of the Pensaro pension fund',
    ru: 'Проспект пенсионного фонда Pensaro',
  },
  'pensaro-privacy': {
    et: 'Pensaro privaatsuspõhimõtted',
    en: 'Privacy policy of Pensaro',
    ru: 'Принципы конфиденциальности Pensaro',
  },
  'phone-number-payments': {
    et: 'Maksed telefoninumbrile',
    en: 'Payments to a phone number',
    ru: 'Платежи по номеру телефона',
  },
  'preliminary-information': {
    et: 'Sidevahendi abil sõlmitava lepingu eelteave',
    en: 'Preliminary information on agreements concluded by means of communication',
    ru: 'Предварительная информация о договорах, заключаемых с помощью средств связи',
  },
  'price-list-cards': { et: 'Kaartide hinnakiri', en: 'Price list of cards', ru: 'Прейскурант карт' },
  'price-list-deposits': {
    et: 'Hoiuste hinnakiri',
    en: 'Price list of deposits',
    ru: 'Прейскурант вкладов',
  },
  'privacy-policy': {
    et: 'Privaatsuspõhimõtted',
    en: 'Privacy policy',
    ru: 'Принципы конфиденциальности',
  },
  'ruvo-programme': {
    et: 'Ruvo kliendiprogramm',
    en: 'The Ruvo customer programme',
    ru: 'Программа лояльности Ruvo',
  },
  'savings-deposit-terms': {
    et: 'Kogumishoiuse tingimused',
    en: 'Terms of savings deposits',
    ru: 'Условия накопительного вклада',
  },
  'standing-order-terms': {
    et: 'Püsikorralduse tingimused',
    en: 'Terms of standing orders',
    ru: 'Условия постоянных поручений',
  },
  'term-deposit-terms': {
    et: 'Tähtajalise hoiuse tingimused',
    en: 'Terms of term deposits',
    ru: 'Условия срочного вклада',
  },
};

/**
 * Stands under the title whether or not the name has an entry, so an unknown name still gives a
 * complete page.
 */
const explanation: LocalizedText = {
  et: 'See on näidispank. Päris pangas seisab siin dokumendi täistekst.',
  en: 'This is a demonstration bank. In a real one, the full text of the document stands here.',
  ru: 'Это демонстрационный банк. В настоящем банке здесь находится полный текст документа.',
};

/**
 * The title for a name without an entry of its own. As `titleOf` asks `Object.hasOwn`, that
 * includes names such as `toString`, which a plain lookup would find on the object's prototype.
 */
const unknown: LocalizedText = { et: 'Dokument', en: 'Document', ru: 'Документ' };

/** Never the address's own words: anybody may send a link to this page, and it bears the bank's name. */
const titleOf = (name: string, language: Language) =>
  (Object.hasOwn(titles, name) ? titles[name] : undefined)?.[language] ?? unknown[language];

/**
 * For `/documents/en/price-list-cards` the heading is “Price list of cards”, and `sitePage` makes
 * the browser title “Price list of cards – Ruvo Pank”.
 */
export const documentRoutes: Routes = {
  'GET /documents/:language/:name': (call) => {
    const wanted = call.param('language');
    // The title and the explanation are looked up by this value without a further check, and it
    // becomes the page's `lang` attribute. Whatever `isLanguage` rejects is therefore replaced
    // before anything uses it.
    const language = isLanguage(wanted) ? wanted : 'et';
    const title = titleOf(call.param('name'), language);
    // No status is passed, so an unknown name is answered with 200, like a known one. The title is
    // handed over twice, as plain text for the browser title and inside the markup, and is escaped
    // in both places.
    return page(language, title, html`<h1>${title}</h1><section><p>${explanation[language]}</p></section>`);
  },
};
