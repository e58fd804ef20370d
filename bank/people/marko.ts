// A customer without an account.
import { addresses, customer, person } from './customers.ts';
import { owner } from './roles.ts';

export const createMarko = () => {
  const marko = customer('PRIVATE_PERSON', {
    number: '388011',
    name: 'Marko Tamm',
    firstName: 'Marko',
    lastName: 'Tamm',
    personalCode: '39101301120',
    email: 'marko.tamm@post.example',
    phoneNumber: '+37255501005',
    address: addresses.viljandi,
  });
  return {
    person: person(marko, {
      username: '70388011',
      roles: [owner(marko)],
      about: 'has no account yet',
    }),
    customer: marko,
  };
};
