// Demo and test controls: external events, and how each person's phone responds.

import { isPhoneAnswer, PhoneAnswers } from '../identity/phones.ts';
import { type Feature, mergeUnique } from './feature.ts';
import { HttpError, type Routes } from './http.ts';
import { parseCents } from './money.ts';
import { demoPage } from './pages/demoPage.ts';
import { transact } from './transaction.ts';
import { type JsonRecord, textOf } from './values.ts';
import { findPerson, type World } from './world.ts';

const DEFAULT_AMOUNT = '24.90';

export const demoRoutes = (world: World, features: Feature[]): Routes => {
  // Merged once, when the routes are created, so two features with an event of the same name fail
  // at start and not at a request.
  const events = mergeUnique(
    'event',
    features.map(({ events }) => events),
  );
  const notes = features.flatMap(({ notes = [] }) => notes);

  const personIn = (fields: JsonRecord) => {
    const person = findPerson(world, textOf(fields, 'personalCode'));
    if (!person) throw new HttpError(404, 'Nobody has this personal code.');
    return person;
  };

  return {
    'GET /demo': () => demoPage(world, events, notes),

    'POST /demo/events/:name': (call) => {
      // Everything is checked before the event runs: first its name, then the person, then the
      // amount. A refused request therefore changes no account.
      const fields = call.body();
      const event = events.get(call.param('name'));
      if (!event) throw new HttpError(404, 'There is no such event.');
      const person = personIn(fields);
      // A missing or null amount becomes the default, but an empty text doesn't. The check below
      // refuses zero together with whatever can't be parsed.
      const cents = parseCents(fields.amount ?? DEFAULT_AMOUNT);
      if (!cents) throw new HttpError(400, 'The amount must be a positive number such as 24.90.');
      const message = transact(world, () => event.run({ world, person, cents }));
      // Counted after the event, so the number includes any change that the event itself made to
      // the person's devices.
      return { message, devices: world.push.devicesOf(person.personalCode).length };
    },

    'POST /demo/phone': (call) => {
      const fields = call.body();
      const answer = textOf(fields, 'answer');
      // Checked before anything is stored: an unknown answer leaves the phone's earlier setting in
      // place.
      if (!isPhoneAnswer(answer)) throw new HttpError(400, `One of ${PhoneAnswers.join(', ')}`);
      world.phones.setAnswer(textOf(fields, 'personalCode'), answer);
      return { answer };
    },
  };
};
