// A customer without an account.
import { addresses, individual, person } from './customers.ts';

/**
 * Builds a customer and the person who signs in as him, passing neither accounts nor a loyalty id,
 * so it needs no clock.
 */
export const createMarko = () => {
  const marko = individual({
    number: '388011',
    firstName: 'Marko',
    lastName: 'Tamm',
    personalCode: '39101301120',
    email: 'marko.tamm@post.example',
    phoneNumber: '+37255501005',
    address: addresses.viljandi,
  });
  return {
    person: person(marko, {
      about: 'has no account yet',
    }),
    customer: marko,
  };
};
