// Holds only the loyalty card.
import { creditLine } from './credit.ts';
import { addresses, card, customer, person } from './customers.ts';
import { owner } from './roles.ts';

export const createLiis = (now: number) => {
  const personalCode = '49507180318';
  const liis = customer('PRIVATE_PERSON', {
    number: 'VL77214',
    name: 'Liis Sepp',
    firstName: 'Liis',
    lastName: 'Sepp',
    personalCode,
    email: 'liis.sepp@post.example',
    phoneNumber: '+37255501004',
    address: addresses.tartu,
    isLoyaltyOnly: true,
    cards: [
      card(
        {
          kind: 'OV',
          number: '9080003000002290',
          holderName: 'Liis Sepp',
          holderCode: personalCode,
          credit: creditLine('80077214', '9080003000002290', 40_000, now),
        },
        now,
      ),
    ],
  });
  return person(liis, {
    username: '70377214',
    loyaltyId: '7702290',
    roles: [owner(liis)],
    about: 'holds only the loyalty card',
  });
};
