// The customer with debts and other problems. Features add their own.
import { DAY } from '../server/values.ts';
import { account, addresses, individual, MONTH, person } from './customers.ts';
import { purchase, seedHousehold } from './household.ts';
import { createRandom } from './random.ts';
import { errands, groceries } from './town.ts';

/**
 * Builds a customer with one seeded account and two claims against him, so that debts of both
 * kinds can be shown. The account is opened and seeded first, then placed in the customer, and the
 * person and account are returned beside it.
 */
export const createTiit = (now: number) => {
  const cardNumber = '9042001000005538';
  const own = account('10042755', { openedAt: now - 5 * MONTH, isDefault: true });
  // The two recent purchases are booked, not reserved, so their amounts are negative. The ticket
  // costs exactly 200, the only price its shop allows.
  seedHousehold(own, {
    cardNumber,
    now,
    random: createRandom(5538),
    recent: [
      { ...purchase(cardNumber, groceries[2][0]), time: now - 1.6 * DAY, cents: -1184 },
      { ...purchase(cardNumber, errands[4][0]), time: now - 0.3 * DAY, cents: -200 },
    ],
  });

  // One claim is the bank's own and the other a third party's, so toProfile sets both debt flags.
  // toReservations shows them as 1490 and 4800 cents held, 6290 together.
  const tiit = individual({
    number: '342755',
    firstName: 'Tiit',
    lastName: 'Rebane',
    personalCode: '38002240210',
    email: 'tiit.rebane@post.example',
    phoneNumber: '+37255501006',
    address: addresses.viljandi,
    accounts: [own],
    claims: [
      {
        cents: 1490,
        heldAt: now - 6 * DAY,
        claimant: 'Ruvo Pank',
        description: 'Tasumata kaardi kuutasud',
        isThirdParty: false,
      },
      {
        cents: 4800,
        heldAt: now - 11 * DAY,
        claimant: 'Kohtutäitur Aivar Kuusik',
        description: 'Tasumata parkimistrahv, toimik 112/2026',
        isThirdParty: true,
      },
    ],
  });

  return {
    person: person(tiit, {
      about: 'has troubles: a debt, a seizure, a failed and an unconfirmed payment',
    }),
    customer: tiit,
    accounts: { own },
  };
};
