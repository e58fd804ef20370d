// Pages of the internet bank, which the application opens already signed in with a one-time handover token.

import { authenticate } from '../../identity/caller.ts';
import type { Subject } from '../../identity/signatures.ts';
import type { Customer, Person, Role } from '../../people/types.ts';
import { createExpiring } from '../expiring.ts';
import { HttpError, type Routes } from '../http.ts';
import type { Language, LocalizedText } from '../language.ts';
import { attempt, transact } from '../transaction.ts';
import { type JsonRecord, MINUTE, secretText, textOf } from '../values.ts';
import type { World } from '../world.ts';
import { type Html, html, page, postMessage } from './html.ts';

export type Visit = {
  world: World;
  person: Person;
  role: Role;
  customer: Customer;
  language: Language;
  /** The address that the application asked for. */
  target: URL;
  page: string;
};

/** A form with one button. */
export type HandoverPage = {
  title: LocalizedText;
  text: LocalizedText;
  button: LocalizedText;
  /** Rendered inside the form: its inputs reach `submit` as `fields`, and come back as `entered` after a refusal. */
  content?: (visit: Visit, entered?: JsonRecord) => Html;
  /** What the person must sign before `submit`, if anything. */
  signs?: (visit: Visit, fields: JsonRecord) => Subject | undefined;
  /** That, in the person's words: shown with the code. */
  summary?: (visit: Visit, fields: JsonRecord) => Html;
  /** A `LocalizedError` shows the form again, under its text. */
  submit?: (visit: Visit, fields: JsonRecord) => void;
  /**
   * Posted to the application after `submit`; `{ status: 'OK' }` by default. A function builds it from the
   * visit.
   */
  message?: object | ((visit: Visit, fields: JsonRecord) => object);
};

const fallbackPage: HandoverPage = {
  title: { et: 'Internetipank', en: 'Internet bank', ru: 'Интернет-банк' },
  text: {
    et: 'See on näidispank. Päris pangas avaneb siin internetipanga leht.',
    en: 'This is a demonstration bank. In a real one, a page of the internet bank opens here.',
    ru: 'Это демонстрационный банк. В настоящем банке здесь открывается страница интернет-банка.',
  },
  button: { et: 'Valmis', en: 'Done', ru: 'Готово' },
};

const done: LocalizedText = { et: 'Aitäh, tehtud!', en: 'Thank you, all done!', ru: 'Спасибо, готово!' };
const languages = new Map<string, Language>([
  ['eng', 'en'],
  ['rus', 'ru'],
  ['en', 'en'],
  ['ru', 'ru'],
]);

const confirmOnPhone: LocalizedText = {
  et: 'Veendu, et sinu telefonis on sama kontrollkood, ja sisesta PIN2.',
  en: 'Make sure that your phone shows the same verification code, and enter PIN2.',
  ru: 'Убедитесь, что на Вашем телефоне тот же контрольный код, и введите PIN2.',
};

/** A submitted form that waits for its signature. */
type Signing = { fields: JsonRecord; containerId: string; sessionCode: string; verificationCode: string };

type Refusal = { texts: LocalizedText; fields: JsonRecord };

/** In all languages: it no longer knows whose link it was. */
const expiredPage = () =>
  page(
    'et',
    'Internetipank',
    html`<h1>See link on aegunud.</h1><p lang="en">This link has expired.</p><p lang="ru">Срок действия ссылки истек.</p>`,
    403,
  );

/** An address ends in the page's name, then "-" and the language, or names the language in its query. */
const readTarget = (world: World, person: Person, address: string): Visit => {
  const target = URL.parse(address, 'http://internet.bank');
  if (!target) throw new HttpError(400, 'The target is not an address');
  const [name = '', ...suffixes] = target.pathname.split('/').findLast(Boolean)?.split('-') ?? [];
  const locale = /[?&]locale=(\w+)/.exec(target.hash)?.[1];
  const number = target.searchParams.get('ProfileID') ?? person.customerNumber;
  const role = person.roles.find(({ customer }) => customer.number === number);
  if (!role) throw new HttpError(403, 'Another customer');
  const language = languages.get(target.searchParams.get('lang') ?? locale ?? suffixes.at(-1) ?? '') ?? 'et';
  return { world, person, role, customer: role.customer, language, target, page: name };
};

/** Undefined once the person may no longer act for the customer. */
const renew = (visit: Visit | undefined): Visit | undefined => {
  const role = visit?.person.roles.find(({ customer }) => customer === visit.customer);
  if (!visit || !role) return undefined;
  const { world, person, customer, language, target, page: name } = visit;
  return { world, person, role, customer, language, target, page: name };
};

export const internetBankRoutes = (world: World, pages: Map<string, HandoverPage>): Routes => {
  const handovers = createExpiring<Visit>(world.now, MINUTE);
  const visits = createExpiring<Visit & { signing?: Signing }>(world.now, 30 * MINUTE);
  /** By the form that was sent. Whoever presses its button twice gets the first press's answer. */
  const answers = createExpiring<Response>(world.now, 30 * MINUTE);

  const showForm = (visit: Visit, refusal?: Refusal) => {
    const { language } = visit;
    const { title, text, button, content } = pages.get(visit.page) ?? fallbackPage;
    const key = secretText();
    visits.set(key, visit);
    const intro = refusal
      ? html`<p role="alert">${refusal.texts[language]}</p>`
      : html`<p>${text[language]}</p>`;
    return page(
      language,
      title[language],
      html`<h1>${title[language]}</h1>${intro}
<form class="wide" method="post" action="/handover/done"><input type="hidden" name="visit" value="${key}">${content?.(visit, refusal?.fields) ?? ''}<button>${button[language]}</button></form>`,
    );
  };

  /** Asks again by itself until the phone has answered. */
  const showSigning = (visit: Visit, signing: Signing) => {
    const key = secretText();
    visits.set(key, { ...visit, signing });
    const { title: titles, summary } = pages.get(visit.page) ?? fallbackPage;
    const title = titles[visit.language];
    return page(
      visit.language,
      title,
      html`<h1>${title}</h1><section role="status"><h2 class="control-code">${signing.verificationCode}</h2><p>${confirmOnPhone[visit.language]}</p></section>${summary?.(visit, signing.fields) ?? ''}
<form method="post" action="/handover/done"><input type="hidden" name="visit" value="${key}"></form>
<script>setTimeout(() => document.forms[0].submit(), 1000)</script>`,
    );
  };

  /** The page to show until the person has signed what the form asks for. Throws if they refuse. */
  const awaitSignature = (visit: Visit, fields: JsonRecord, signing?: Signing) => {
    const { world, person } = visit;
    const subject = pages.get(visit.page)?.signs?.(visit, fields);
    if (!subject) return undefined;
    if (!signing) return showSigning(visit, { ...world.signatures.start(person, subject), fields });
    if (world.signatures.status(signing.sessionCode, person) === 'SIGNING_IN_PROGRESS')
      return showSigning(visit, signing);
    world.signatures.require(signing.containerId, person, subject);
    return undefined;
  };

  /** Renders a refusal to open the page, such as a missing right. */
  const openForm = (visit: Visit, refusal?: Refusal) => {
    const { result: form, refusal: closed } = attempt(() => showForm(visit, refusal));
    const text = closed?.[visit.language] ?? '';
    return form ?? page(visit.language, text, html`<h1>${text}</h1>`);
  };

  const process = (waiting: Visit & { signing?: Signing }, entered: JsonRecord) => {
    const visit = renew(waiting);
    if (!visit) return expiredPage();
    const fields = waiting.signing?.fields ?? entered;
    const { submit, message = { status: 'OK' } } = pages.get(visit.page) ?? fallbackPage;
    const submitSigned = () => awaitSignature(visit, fields, waiting.signing) ?? submit?.(visit, fields);
    const { result: signingPage, refusal: texts } = attempt(() => transact(world, submitSigned));
    if (texts) return openForm(visit, { texts, fields });
    if (signingPage) return signingPage;
    const title = done[visit.language];
    return page(
      visit.language,
      title,
      html`<h1>${title}</h1>${postMessage(typeof message === 'function' ? message(visit, fields) : message)}`,
    );
  };

  return {
    'POST /eapi/handover/token': (call) => {
      const { person } = authenticate(world, call);
      const handoverToken = secretText();
      handovers.set(handoverToken, readTarget(world, person, textOf(call.body(), 'targetUrl')));
      return { handoverToken };
    },

    'GET /handover/': ({ url }) => {
      const visit = renew(handovers.take(url.searchParams.get('token') ?? ''));
      if (!visit) return expiredPage();
      return openForm(visit);
    },

    'POST /handover/done': (call) => {
      const entered = call.body();
      const key = textOf(entered, 'visit');
      const waiting = visits.take(key);
      if (waiting) answers.set(key, process(waiting, entered));
      return answers.get(key)?.clone() ?? expiredPage();
    },
  };
};
