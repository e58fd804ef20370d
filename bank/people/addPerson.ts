import { isPersonalCode } from '../identity/personalCode.ts';
import { DAY } from '../server/values.ts';
import type { World } from '../server/world.ts';
import { appendBooking } from './bookings.ts';
import { account, addresses, individual, MONTH, person } from './customers.ts';
import { employer } from './town.ts';

type NewPerson = {
  firstName: string;
  lastName: string;
  /** `withCheckDigit` completes one. */
  personalCode: string;
  /** Six digits. The username, phone number and account number are derived from it. */
  number: string;
  /** Completes "<first name> …" on /demo. */
  about: string;
  /** The account's balance. */
  cents?: number;
};

/** Adds a private customer with one account, who can sign in and is listed on /demo. */
export const addPerson = (world: World, { about, cents = 150_000, ...identity }: NewPerson) => {
  const { personalCode, number } = identity;
  if (!isPersonalCode(personalCode)) throw new Error(`${personalCode} has a wrong check digit`);

  const now = world.now();
  const current = account(`11${number}`, {
    name: 'Arvelduskonto',
    openedAt: now - 12 * MONTH,
    isDefault: true,
  });
  if (cents > 0) {
    appendBooking(current, {
      time: now - 3 * DAY,
      cents,
      operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
      counterparty: employer,
      description: 'Töötasu',
    });
  }
  const own = individual({
    ...identity,
    email: `klient${number}@post.example`,
    phoneNumber: `+37256${number}`,
    address: addresses.tallinn,
    accounts: [current],
  });
  const added = person(own, { about });
  world.people.push(added);
  return { person: added, customer: own, account: current };
};
