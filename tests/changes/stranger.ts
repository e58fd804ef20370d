// Somebody who knows all that a request contains, and may not make the change.
import { withCheckDigit } from '@bank/identity/personalCode';
import { addPerson } from '@bank/people/addPerson';
import type { Customer, Role } from '@bank/people/types';
import { customersOf } from '@bank/server/world';
import type { App } from './change';

/** As if the caller had signed whatever is asked for, so that nothing but the right can be missing. */
const assumeSignatures = async ({ bank }: App, send: () => Promise<unknown>) => {
  const { signatures } = bank.world;
  const { require, redeem } = signatures;
  Object.assign(signatures, { require: () => {}, redeem: () => true });
  await send();
  Object.assign(signatures, { require, redeem });
};

type Attempt = {
  operation: string;
  effects: () => number;
  /** The roles in which the stranger tries it for the customer that the request is about. */
  roles: ((customer: Customer) => Role)[];
};

/**
 * Sends the next such request first for a stranger's own customer, and then for the one it is about, in each role.
 * Returns the effects of each.
 */
export const sendAsStranger = (app: App, { operation, effects, roles }: Attempt) => {
  const { bank } = app;
  const { person, customer } = addPerson(bank.world, {
    ...{ firstName: 'Vello', lastName: 'Võõras', personalCode: withCheckDigit('3880101977') },
    ...{ number: '999123', about: 'is a stranger' },
  });
  const seen: number[] = [];

  const sendFor = async (request: Request, { number }: Customer) => {
    const { variables, ...operationOf } = await request.json();
    const identity = Object.entries({ username: person.username, profileCustomerNumber: number });
    const own = Object.fromEntries(identity.filter(([name]) => name in variables));
    const headers = {
      authorization: `Bearer ${bank.signIn(person.personalCode).accessToken}`,
      ProfileCustomerNumber: number,
    };
    const body = JSON.stringify({ ...operationOf, variables: { ...variables, ...own } });
    const before = effects();
    await assumeSignatures(app, () =>
      bank.fetch(new Request(request.url, { method: 'POST', headers, body })),
    );
    seen.push(effects() - before);
  };

  const handle = async (request: Request, ask: (request: Request) => Promise<Response>) => {
    await sendFor(request.clone(), customer);
    const number = request.headers.get('ProfileCustomerNumber');
    const theirs = customersOf(bank.world).find((other) => other.number === number);
    for (const role of theirs ? roles.map((toRole) => toRole(theirs)) : []) {
      person.roles.push(role);
      await sendFor(request.clone(), role.customer);
      person.roles.pop();
    }
    return ask(request);
  };
  bank.on(operation, handle, { once: true });
  return seen;
};
