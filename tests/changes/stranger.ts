// Somebody who knows all that a request contains, and may not make the change.
import { withCheckDigit } from '@bank/identity/personalCode';
import { addPerson } from '@bank/people/addPerson';
import { outsider } from '@bank/people/roles';
import type { Customer } from '@bank/people/types';
import { customersOf } from '@bank/server/world';
import type { App } from './change';

/**
 * Sends the next such request first for a stranger's own customer, and then for the one it is about, for whom they act
 * without any right. Returns the effects of each.
 */
export const sendAsStranger = ({ bank }: App, operation: string, effects: () => number) => {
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
    await bank.fetch(new Request(request.url, { method: 'POST', headers, body }));
    seen.push(effects() - before);
  };

  const handle = async (request: Request, ask: (request: Request) => Promise<Response>) => {
    await sendFor(request.clone(), customer);
    const number = request.headers.get('ProfileCustomerNumber');
    const theirs = customersOf(bank.world).find((other) => other.number === number);
    if (theirs) {
      person.roles.push(outsider(theirs));
      await sendFor(request.clone(), theirs);
    }
    return ask(request);
  };
  bank.on(operation, handle, { once: true });
  return seen;
};
