// Handles for whoever shows or tests the application: things that happen to a customer from outside, and how their
// phone answers.
import type { CardPayments } from './cardPayments.ts';
import type { LocalizedText } from './graphql.ts';
import { type Call, Refusal, type Routes } from './http.ts';
import type { Identifications } from './identification.ts';
import { html, page } from './pages/html.ts';
import { book } from './people/bookings.ts';
import { makeIban } from './people/iban.ts';
import { refusals } from './people/refusals.ts';
import type { Person } from './people/types.ts';
import { isPhoneAnswer, PhoneAnswers } from './phones.ts';
import type { PushedPayments } from './pushedPayments.ts';
import { amount, textOf } from './values.ts';
import { findPerson, type World } from './world.ts';

/**
 * `satisfies` makes the compiler check each entry against `LocalizedText`, while the keys stay
 * known by name. `tell` picks the title by the person's language.
 */
const texts = {
  signIn: { et: 'Kinnita sisselogimine', en: 'Confirm your sign-in', ru: 'Подтвердите вход' },
  payment: { et: 'Kinnita makse', en: 'Confirm a payment', ru: 'Подтвердите платёж' },
  cardPayment: { et: 'Kinnita kaardimakse', en: 'Confirm a card payment', ru: 'Подтвердите платёж картой' },
  incoming: { et: 'Raha laekus', en: 'Money has arrived', ru: 'Поступили деньги' },
  unconfirmed: {
    et: 'Sul on kinnitamata makseid',
    en: 'You have unconfirmed payments',
    ru: 'У Вас есть неподтверждённые платежи',
  },
} as const satisfies Record<string, LocalizedText>;

const friend = { name: 'Triinu Ojaveer', iban: makeIban('92', 10290418) };

/**
 * `happen` returns what sending the push message gave, and a program that posts the event receives
 * that as its answer. Events that involve no money leave `cents` out.
 */
type Event = { label: string; happen: (person: Person, cents: number) => { devices: number } };

export const createDemonstration = (
  world: World,
  identifications: Identifications,
  pushedPayments: PushedPayments,
  cardPayments: CardPayments,
): Routes => {
  // Only the title is translated; the body goes out as given. Entries that are null are dropped,
  // since the data of a message holds strings alone: `{ type: 'A', id: null }` is sent as `{ type:
  // 'A' }`.
  const tell = (person: Person, title: LocalizedText, body: string, data: Record<string, string | null>) => {
    const told = Object.entries(data).filter((entry): entry is [string, string] => entry[1] !== null);
    return world.push.sendTo(person.personalCode, {
      notification: { title: title[person.language], body },
      data: Object.fromEntries(told),
    });
  };
  // Takes the first role whose customer has an account, which needn't be the person's first role.
  // The customer is returned too, because messages name it by its number next to the account.
  const firstAccount = ({ roles }: Person) => {
    const role = roles.find(({ customer }) => customer.accounts.length > 0);
    const account = role?.customer.accounts[0];
    if (!role || !account) throw new Refusal(409, 'This person has no account');
    return { account, customer: role.customer };
  };

  // The keys are part of the address: the page builds a form for each one, and the POST route
  // looks the event up by it. Renaming a key changes the address that programs must call.
  const events: Record<string, Event> = {
    'sign-in': {
      label: 'Signs in to the internet bank elsewhere',
      // The sign-in is started while the arguments are evaluated, so it already exists when the
      // message about it goes out, and the message carries the data it returned.
      happen: (person) =>
        tell(person, texts.signIn, 'Ruvo Pank', identifications.startElsewhere(person.personalCode)),
    },
    payment: {
      label: 'Pays in a web shop from the account',
      happen: (person, cents) => {
        // The payment has to be started first, because its result is the data of the message.
        // Without one, the refusal comes before anything is sent.
        const asked = pushedPayments.start(person.personalCode, cents);
        if (!asked) throw new Refusal(409, 'This person has no account');
        return tell(person, texts.payment, amount(cents).value, asked);
      },
    },
    'card-payment': {
      label: 'Pays in a web shop with a card',
      happen: (person, cents) => {
        // Unlike the account payment, the message carries only a type and no session. The details
        // wait in `cardPayments`, where `getPendingMastercardPayments` finds them by the person's
        // code.
        const pending = cardPayments.start(person.personalCode, 'Raamatupood Lehekülg', cents);
        if (!pending) throw new Refusal(409, 'This person has no card');
        return tell(person, texts.cardPayment, `${pending.merchantName}, ${amount(cents).value}`, {
          type: 'MASTERCARD_AUTH',
        });
      },
    },
    'incoming-payment': {
      label: 'Gets money from a friend',
      happen: (person, cents) => {
        // This throws for a person without an account, so nothing is booked or sent for them. The
        // booking then comes before the message, so the money is in the account by the time the
        // person reads that it arrived.
        const { account, customer } = firstAccount(person);
        book(account, {
          time: world.now(),
          cents,
          operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
          counterparty: friend,
          description: 'Aitäh!',
          isInstant: true,
        });
        return tell(person, texts.incoming, `${friend.name}, +${amount(cents).value} ${account.currency}`, {
          personid: customer.number,
          iban: account.iban,
          currency: account.currency,
          page: 'home',
        });
      },
    },
    'unconfirmed-payments': {
      label: 'Is reminded of unconfirmed payments',
      // Creates no payments; it only sends the reminder. The customer number is looked up before
      // `tell` runs, so a person without an account gets a refusal and no message.
      happen: (person) =>
        tell(person, texts.unconfirmed, 'Ruvo Pank', {
          personid: firstAccount(person).customer.number,
          group: 'unconfirmed_payments',
          page: 'payments',
        }),
    },
  };

  /** Programs get the result; people who pressed a button get the page back. */
  const answerTo = ({ header, url }: Call, result: object) =>
    header('content-type').includes('form') ? Response.redirect(`${url.origin}/demo`, 303) : result;

  return {
    'POST /demo/events/:name': async (call) => {
      const fields = await call.body();
      const person = findPerson(world, textOf(fields, 'personalCode'));
      // A plain lookup would also find what objects inherit, such as `constructor`. `hasOwn`
      // limits names to the events above, and any other name gives false and ends in the 404
      // below.
      const event = Object.hasOwn(events, call.param('name')) && events[call.param('name')];
      if (!person || !event) throw new Refusal(404, 'Who, and what?');
      // The amount comes in whole units with decimals, and the buttons on the page send none, so
      // they use 24.9, which becomes 2490 cents. Rounding is needed because such products can be
      // inexact: 1.1 * 100 gives 110.00000000000001.
      const cents = Math.round(Number(fields.amount ?? 24.9) * 100);
      // Written as "not above zero" so that text that isn't a number is refused as well: NaN fails
      // every comparison, and `cents <= 0` would let it through. An amount of 0.004 rounds to 0
      // and is refused too.
      if (!(cents > 0)) throw new Refusal(400, 'How much?');
      return answerTo(call, event.happen(person, cents));
    },

    'POST /demo/phone': async (call) => {
      const fields = await call.body();
      const answer = textOf(fields, 'answer');
      // The list that names the choices in this refusal also fills the select on the page, so a
      // new answer appears in both.
      if (!isPhoneAnswer(answer)) throw new Refusal(400, `One of ${PhoneAnswers.join(', ')}`);
      world.phones.setAnswer(textOf(fields, 'personalCode'), answer);
      return answerTo(call, { answer });
    },

    'GET /demo': () =>
      page(
        'en',
        'Behind the scenes',
        html`<h1>Behind the scenes</h1>
<p>Sign in as one of these people with Smart-ID (personal code) or Mobile-ID (phone number and personal code). The phone confirms by itself.</p>
${world.people.map(
  ({ personalCode, phoneNumber, firstName, lastName, about }) => html`<section>
<h2>${firstName} ${lastName}</h2>
<p>${personalCode} · ${phoneNumber}<br><small>${firstName} ${about}.</small></p>
${Object.entries(events).map(
  ([name, { label }]) =>
    html`<form method="post" action="/demo/events/${name}"><input type="hidden" name="personalCode" value="${personalCode}"><button class="small">${label}</button></form>`,
)}
<form method="post" action="/demo/phone"><input type="hidden" name="personalCode" value="${personalCode}">
<label>The phone answers <select name="answer">${PhoneAnswers.map((answer) => html`<option>${answer}</option>`)}</select></label> <button class="small">Set</button></form>
</section>`,
)}
<h2>People whose sign-in fails</h2>
<table>${refusals.map(
          ({ personalCode, phoneNumber, about }) =>
            html`<tr><td>${personalCode}</td><td>${phoneNumber}</td><td>${about}</td></tr>`,
        )}
<tr><td>39001010044</td><td></td><td>is not known to the bank</td></tr></table>`,
      ),
  };
};
