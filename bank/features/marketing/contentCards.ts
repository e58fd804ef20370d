// The customer-messaging service of the browser build: serves the content cards and takes the reports about them.

import type { Customer, Role } from '../../people/types.ts';
import type { DemoEvent } from '../../server/feature.ts';
import { HttpError, type Routes } from '../../server/http.ts';
import { defineState } from '../../server/state.ts';
import { newId, textOf } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { pictureResponse } from './pictures.ts';
import { type PublishedCard, publishedCards, type Sites } from './publishedCards.ts';

/**
 * Matches the user id in a request to a role, then serves that customer the published cards that
 * fit them, or records what they did with a card. Both card routes go through the same lookup, and
 * an unknown id on its own gets an empty answer instead of an error. A dismissal is kept per
 * customer in a set of card ids, which the card list filters on until the demo event clears it.
 * The pictures need no user.
 */
const REPORT_KINDS = ['impression', 'click', 'dismissal', 'event'];
const KEPT_REPORTS = 200;

/**
 * The customer-messaging service knows somebody who acts for a customer by this name alone, so nobody else may find it
 * out.
 */
export const messagingOf = defineState((_: Role) => ({ id: `ruvo-${newId()}` }));

/** The latest reports, oldest first: "click new-card". */
export const reportsOf = defineState((_: Customer): string[] => []);
const dismissedOf = defineState((_: Customer) => new Set<string>());

/**
 * Settles everything that depends on the reader: texts are taken in their language, with a string
 * even where the card has none, and a url given as a function is called with the sites.
 */
const toContentCard = (card: PublishedCard, sites: Sites, origin: string) => ({
  id: card.id,
  type: card.type,
  isControl: false,
  extras: { channel: 'app', ...card.extras },
  pinned: false,
  dismissible: true,
  title: card.title?.[sites.language] ?? '',
  cardDescription: card.text?.[sites.language] ?? '',
  image: `${origin}/demo/pictures/${card.picture}.svg`,
  url: typeof card.url === 'string' ? card.url : card.url(sites),
  openURLInWebView: card.inWebView ?? false,
  domain: card.button?.[sites.language] ?? '',
});

/**
 * The id belongs to a role and not to a customer, so every role of every person is searched. Two
 * roles for the same customer have different ids but share its reports and dismissals.
 */
const findUser = ({ people }: World, url: URL) =>
  people
    .flatMap((person) => person.roles.map((role) => ({ role, customer: role.customer, person })))
    .find(({ role }) => messagingOf(role).id === url.searchParams.get('user'));

export const contentCardRoutes = (world: World): Routes => ({
  'GET /demo/content-cards': ({ url }) => {
    const user = findUser(world, url);
    if (!user) return [];
    const { customer, person } = user;
    const sites = {
      internetBank: `${url.origin}/master`,
      outside: world.outsideOrigin,
      language: person.language,
    };
    return publishedCards
      .filter(({ id, isFor }) => isFor(customer, world.now()) && !dismissedOf(customer).has(id))
      .map((card) => toContentCard(card, sites, url.origin));
  },

  'POST /demo/marketing-reports': (call) => {
    const body = call.body();
    const [kind, subject] = [textOf(body, 'kind'), textOf(body, 'subject')];
    // Checked before the user is looked up, so a malformed report gets a 400 even from an unknown
    // user.
    if (!REPORT_KINDS.includes(kind) || !subject) throw new HttpError(400, 'Not a report');
    const customer = findUser(world, call.url)?.customer;
    if (!customer) return {};
    const reports = reportsOf(customer);
    // push returns the new length: the 201st report drops the oldest one, and 200 remain.
    if (reports.push(`${kind} ${subject}`) > KEPT_REPORTS) reports.shift();
    // Only ids of published cards get in, so made-up subjects can't make the set grow.
    if (kind === 'dismissal' && publishedCards.some(({ id }) => id === subject))
      dismissedOf(customer).add(subject);
    return {};
  },

  'GET /demo/pictures/:file': (call) => pictureResponse(call.param('file').replace(/\.svg$/, '')),
});

export const republishEvent: DemoEvent = {
  label: 'is sent the dismissed offers again',
  isFor: ({ roles }) => roles.some(({ customer }) => dismissedOf(customer).size > 0),
  run: ({ person }) => {
    // Dismissals belong to the customer, so the cards also come back for others who act for the
    // same one.
    for (const { customer } of person.roles) dismissedOf(customer).clear();
    return `${person.firstName} sees every content card again at the next refresh.`;
  },
};
