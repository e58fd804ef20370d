// Holds only the loyalty card.
import { addresses, individual, person } from './customers.ts';

/**
 * Builds a customer flagged isLoyaltyOnly and a person with a username and loyaltyId; nothing here
 * depends on the clock, so it takes no now.
 */
export const createLiis = () => {
  const liis = individual({
    number: 'VL77214',
    firstName: 'Liis',
    lastName: 'Sepp',
    personalCode: '49507180318',
    email: 'liis.sepp@post.example',
    phoneNumber: '+37255501004',
    address: addresses.tartu,
    isLoyaltyOnly: true,
  });
  return {
    person: person(liis, {
      username: '70377214',
      loyaltyId: '7702290',
      about: 'holds only the loyalty card',
    }),
    customer: liis,
  };
};
