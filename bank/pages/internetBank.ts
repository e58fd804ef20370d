// Pages of the internet bank that the application opens, already signed in, with a one-time token.
import { createExpiring } from '../expiring.ts';
import type { Language, LocalizedText } from '../graphql.ts';
import { Refusal, type Routes } from '../http.ts';
import { account } from '../people/customers.ts';
import { owner } from '../people/roles.ts';
import type { Customer, Person } from '../people/types.ts';
import { DAY, MINUTE, secretText, textOf } from '../values.ts';
import { signedIn } from '../visitor.ts';
import type { World } from '../world.ts';
import { type Html, html, page } from './html.ts';

/**
 * What a handover token, and later a form key, stands for. The page is a name to look up in the
 * pages map, not an address.
 */
type Visit = { person: Person; customer: Customer; language: Language; page: string };

/**
 * A page is a title, a text and one button. What show returns goes between the text and the
 * button, and without a report the application hears { status: 'OK' }.
 */
type Page = {
  title: LocalizedText;
  text: LocalizedText;
  button: LocalizedText;
  show?: (visit: Visit) => Html;
  /** What the button does at the bank. */
  finish: (visit: Visit, now: number) => void;
  /** What the application around the page hears then. */
  report?: object;
};

const YEAR = 365 * DAY;

/**
 * The order must match that of the values in showContacts, which pairs them by index.
 */
const contactLabels = {
  et: ['Nimi', 'E-post', 'Telefon', 'Aadress'],
  en: ['Name', 'E-mail', 'Telephone', 'Address'],
  ru: ['Имя', 'Эл. почта', 'Телефон', 'Адрес'],
};

const showContacts = ({ customer, language }: Visit) => {
  const { name, email, phoneNumber, address } = customer;
  const values = [name, email, phoneNumber, `${address.place}, ${address.postalCode} ${address.location}`];
  const rows = contactLabels[language].map(
    (label, index) => html`<dt>${label}</dt><dd>${values[index] ?? ''}</dd>`,
  );
  return html`<section><dl>${rows}</dl></section>`;
};

const clientData: Page = {
  title: { et: 'Kliendiandmed', en: 'Client data', ru: 'Данные клиента' },
  text: {
    et: 'Vaata, kas andmed on õiged.',
    en: 'Please check that these data are correct.',
    ru: 'Пожалуйста, проверьте, верны ли данные.',
  },
  button: { et: 'Andmed on õiged', en: 'The data are correct', ru: 'Данные верны' },
  show: showContacts,
  finish: ({ customer }, now) => {
    // Counted from the confirmation: the next review is asked for after 730 days and is due after
    // 760.
    customer.clientData = { reviewedAt: now, askFrom: now + 2 * YEAR, dueAt: now + 2 * YEAR + 30 * DAY };
  },
};

const onboarding: Page = {
  title: { et: 'Tule kliendiks', en: 'Become a client', ru: 'Станьте клиентом' },
  text: {
    et: 'Avame sulle arvelduskonto. See on tasuta.',
    en: 'We will open a current account for you. It is free of charge.',
    ru: 'Мы откроем Вам расчётный счёт. Это бесплатно.',
  },
  button: { et: 'Avan konto', en: 'Open an account', ru: 'Открыть счёт' },
  finish: ({ person, customer }, now) => {
    // Whoever already has an account keeps everything as it is, so finishing this page again opens
    // no second one.
    if (customer.accounts.length > 0) return;
    customer.isLoyaltyOnly = false;
    // "VL123" becomes "4123"; a number without that prefix stays as it is.
    customer.number = customer.number.replace(/^VL/, '4');
    // These copies must follow the new number. readTarget looks for a role by
    // person.customerNumber when the address names no customer, and would refuse the person if the
    // two differed.
    person.customerNumber = customer.number;
    person.defaultCustomer = customer.number;
    person.roles = [owner(customer)];
    // The account number is the username with its first character replaced by 1: "70012" gives
    // "10012".
    customer.accounts.push(account(`1${person.username.slice(1)}`, { openedAt: now, isDefault: true }));
  },
};

const foreignPayment: Page = {
  title: { et: 'Välismakse', en: 'Foreign payment', ru: 'Международный платёж' },
  text: {
    et: 'See on näidispank: raha ei liigu kuhugi.',
    en: 'This is a demonstration bank: no money moves anywhere.',
    ru: 'Это демонстрационный банк: деньги никуда не переводятся.',
  },
  button: { et: 'Maksan', en: 'Pay', ru: 'Заплатить' },
  // Nothing is booked; only the report tells the application that the payment went through.
  finish: () => {},
  report: { message: 'pmtSuccess' },
};

/**
 * Stands in for each page name that the map below doesn't know, so an unknown address still opens
 * and can be finished.
 */
const anyPage: Page = {
  title: { et: 'Internetipank', en: 'Internet bank', ru: 'Интернет-банк' },
  text: {
    et: 'See on näidispank. Päris pangas avaneb siin internetipanga leht.',
    en: 'This is a demonstration bank. In a real one, a page of the internet bank opens here.',
    ru: 'Это демонстрационный банк. В настоящем банке здесь открывается страница интернет-банка.',
  },
  button: { et: 'Valmis', en: 'Done', ru: 'Готово' },
  finish: () => {},
};

const pages = new Map([
  ['contactupd', clientData],
  ['contactbusupd', clientData],
  ['authentication', onboarding],
  ['start', onboarding],
  ['foreignpmt', foreignPayment],
]);

const done: LocalizedText = { et: 'Aitäh, tehtud!', en: 'Thank you, all done!', ru: 'Спасибо, готово!' };

/**
 * Covers the three-letter endings of addresses and the two-letter codes of the query. Estonian has
 * no entry, because readTarget falls back to it.
 */
const languages: Record<string, Language> = { eng: 'en', rus: 'ru', en: 'en', ru: 'ru' };

/** An address ends in the page's name, then "-" and the language, or names the language in its query. */
const readTarget = (target: string, person: Person): Visit => {
  // The base lets a target without a host be parsed, and the host itself is ignored. A target that
  // can't be parsed gives null, and with it an empty page name.
  const address = URL.parse(target, 'http://internet.bank');
  // "/private/contactupd-rus" gives the name "contactupd" and the suffix "rus", so the page is in
  // Russian.
  const [name = '', suffix = ''] = address?.pathname.split('/').at(-1)?.split('-') ?? [];
  const number = address?.searchParams.get('ProfileID') ?? person.customerNumber;
  // The customer number comes from the address, so it counts only if the person has a role with
  // that customer.
  const role = person.roles.find(({ customer }) => customer.number === number);
  if (!role) throw new Refusal(403, 'Another customer');
  // A lang in the query goes before the suffix, even when it is unknown: the result is then
  // Estonian.
  const language = languages[address?.searchParams.get('lang') ?? suffix] ?? 'et';
  return { person, customer: role.customer, language, page: name };
};

/** Tells the application around the page that the person has finished. */
const tell = (report: object) => html`<script data-report="${JSON.stringify(report)}">
  const application = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') };
  application.postMessage(document.currentScript.dataset.report);
</script>`;

export const createInternetBank = (world: World): Routes => {
  // A token has to be opened within a minute, but the person may then spend half an hour on the
  // page.
  const handovers = createExpiring<Visit>(world.now, MINUTE);
  const visits = createExpiring<Visit>(world.now, 30 * MINUTE);

  return {
    'POST /eapi/handover/token': async (call) => {
      const { person } = signedIn(world, call);
      const handoverToken = secretText();
      // The target is resolved while the signed-in person is known. If it is refused, no token is
      // stored or returned.
      handovers.set(handoverToken, readTarget(textOf(await call.body(), 'targetUrl'), person));
      return { handoverToken };
    },

    /** The pension partner's site, which the demonstration doesn't have. */
    'GET /ib/secure/rest/handover-token/v2/PENSARO': (call) => {
      signedIn(world, call);
      return new Response(`${call.url.origin}/documents/${call.header('language') || 'et'}/pensaro-privacy`);
    },

    'GET /handover/': ({ url }) => {
      const visit = handovers.take(url.searchParams.get('token') ?? '');
      // Without a visit the language isn't known either, so the notice is in Estonian.
      if (!visit) return page('et', 'Internetipank', html`<h1>See link on aegunud.</h1>`, 403);
      const { title, text, button, show } = pages.get(visit.page) ?? anyPage;
      // The form gets a key of its own, since the handover token has been spent on opening the
      // page.
      const key = secretText();
      visits.set(key, visit);
      return page(
        visit.language,
        title[visit.language],
        html`<h1>${title[visit.language]}</h1><p>${text[visit.language]}</p>${show?.(visit) ?? ''}
<form class="wide" method="post" action="/handover/done"><input type="hidden" name="visit" value="${key}"><button>${button[visit.language]}</button></form>`,
      );
    },

    'POST /handover/done': async (call) => {
      // The key alone stands for the person here: the form is sent without the application's
      // sign-in.
      const visit = visits.take(textOf(await call.body(), 'visit'));
      if (!visit) throw new Refusal(403, 'This page has expired');
      const { finish, report = { status: 'OK' } } = pages.get(visit.page) ?? anyPage;
      // This comes before the answer, so if it throws, the application isn't told that the person
      // has finished.
      finish(visit, world.now());
      return page(
        visit.language,
        done[visit.language],
        html`<h1>${done[visit.language]}</h1>${tell(report)}`,
      );
    },
  };
};
