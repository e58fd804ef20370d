// Holds only the loyalty card.
import { addresses, customer, person } from './customers.ts';
import { owner } from './roles.ts';

export const createLiis = () => {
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
  });
  return {
    person: person(liis, {
      username: '70377214',
      loyaltyId: '7702290',
      roles: [owner(liis)],
      about: 'holds only the loyalty card',
    }),
    customer: liis,
  };
};
