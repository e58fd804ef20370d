// The state register's consent service, on the outside origin.
import type { Person } from '../../people/types.ts';
import { type Call, HttpError, type Routes } from '../../server/http.ts';
import { html, sitePage } from '../../server/pages/html.ts';
import { defineState } from '../../server/state.ts';
import { newId, secretText } from '../../server/values.ts';
import type { World } from '../../server/world.ts';

/**
 * The ticket exists from the start and has to stay the same, since it is the address of the
 * person's page. The reference is absent until consent is given.
 */
export const consentOf = defineState((_: Person): { ticket: string; reference?: string } => ({
  ticket: secretText(),
}));

export const consentState = (world: World, person: Person) => {
  const { ticket, reference } = consentOf(person);
  // The caller gets one or the other: the address to send the person to, or, once they have
  // agreed, the reference.
  return reference ? { consentReference: reference } : { uri: `${world.outsideOrigin}/consent/${ticket}` };
};

const texts = {
  et: {
    site: 'Nõusolekuteenus',
    request: 'Ruvo Pank küsib Maksu- ja Tolliametilt sinu viimase 12 kuu tulude andmeid.',
    button: 'Luban',
    done: 'Nõusolek on antud. Jätkamiseks sulge see leht.',
  },
  en: {
    site: 'Consent service',
    request: 'Ruvo Pank asks the Tax and Customs Board for your income of the last 12 months.',
    button: 'Allow',
    done: 'The consent has been given. Close this page to continue.',
  },
  ru: {
    site: 'Служба согласий',
    request:
      'Ruvo Pank запрашивает в Налогово-таможенном департаменте данные о Ваших доходах за последние 12 месяцев.',
    button: 'Разрешить',
    done: 'Согласие дано. Чтобы продолжить, закройте эту страницу.',
  },
};

const render = (person: Person) => {
  const { site, request, button, done } = texts[person.language];
  // The form names no address, so the browser posts it back to the page's own, where the POST
  // route below takes it with the same ticket.
  const content = consentOf(person).reference
    ? html`<h1>${done}</h1>`
    : html`<h1>${person.firstName} ${person.lastName}</h1><p>${request}</p><form class="wide" method="post"><button>${button}</button></form>`;
  return sitePage(site)(person.language, site, content);
};

export const consentRoutes = (world: World): Routes => {
  const visitor = ({ param }: Call) => {
    // The ticket in the path is what tells whose page this is, as the visitor comes here without
    // signing in. One that belongs to nobody gives 404, for showing the page and for agreeing
    // alike.
    const person = world.people.find((other) => consentOf(other).ticket === param('ticket'));
    if (!person) throw new HttpError(404, 'No such request for consent');
    return person;
  };
  return {
    'GET /consent/:ticket': (call) => render(visitor(call)),
    'POST /consent/:ticket': (call) => {
      const person = visitor(call);
      // Sending the form again keeps the first reference, so one that has been handed out stays
      // valid. It must be set before the page is drawn, or the question would appear once more.
      consentOf(person).reference ??= newId();
      return render(person);
    },
  };
};
