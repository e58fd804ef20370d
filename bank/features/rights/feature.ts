// Authorised persons, their rights and their limits.

import { addPerson } from '../../people/addPerson.ts';
import type { Person } from '../../people/types.ts';
import type { AccountSource, Context } from '../../server/context.ts';
import type { Feature } from '../../server/feature.ts';
import { amount, formatMoney } from '../../server/money.ts';
import { findPerson, type World } from '../../server/world.ts';
import { accept, isAdmin, pendingAuthorities, startAndExpireAuthorities } from './authorities.ts';
import { changeResolvers } from './changes.ts';
import { enforceLimits, leftOn } from './limits.ts';
import { MAX_LIMIT } from './records.ts';
import { seedAuthorities } from './seed.ts';

/**
 * Serves both BankAccount and AccountBalance. leftOn has already converted the sum to the
 * account's currency, so it is only labelled here.
 */
const availableLimits = ({ role, account }: AccountSource, _: unknown, { world }: Context) => ({
  adaily: amount(leftOn(world, role, account).adaily, account.currency),
});

/**
 * The approver must be an administrator of the same customer and not the one who signed alone, so
 * one person can't give both signatures. Where nobody signed alone, any of its administrators
 * fits.
 */
const pendingFor = (person: Person, world: World) =>
  pendingAuthorities(world).filter(
    ({ role: { customer }, signedAloneBy }) =>
      signedAloneBy !== person && person.roles.some((role) => role.customer === customer && isAdmin(role)),
  );

export const rights: Feature = {
  seed: (world) => {
    enforceLimits(world);
    seedAuthorities(world);
  },

  catchUp: startAndExpireAuthorities,

  resolvers: [changeResolvers, { BankAccount: { availableLimits }, AccountBalance: { availableLimits } }],

  events: {
    'authorities-approved': {
      label: 'gets the pending rights approved, and their holders identified',
      isFor: (person, world) => pendingFor(person, world).length > 0,
      run: ({ world, person }) => {
        // The list is taken before anything is accepted, so the count in the answer still holds
        // after the loop.
        const pending = pendingFor(person, world);
        for (const authority of pending) {
          const { firstName, lastName, personalCode } = authority.holder;
          // Looked up anew for each authority, so a holder with pending authorities from two
          // customers isn't added twice. Identification comes before accept, which then deals with
          // a known person.
          if (!findPerson(world, personalCode)) {
            // Numbers follow the size of the list: with 12 people the next is 420112. They stay
            // distinct only while people are added and not removed.
            const number = String(420_100 + world.people.length);
            addPerson(world, {
              firstName,
              lastName,
              personalCode,
              number,
              about: 'was identified at a branch',
              cents: 0,
            });
          }
          accept(world, authority);
        }
        return `Authorities approved: ${pending.length}.`;
      },
    },
  },

  notes: [
    `Limits and rights: a person who isn't listed here must first be identified at a branch, and a monthly limit above ${formatMoney(MAX_LIMIT)} waits for the bank's approval.`,
  ],
};
