// Building blocks of a customer: who they are and their accounts.
import { DAY } from '../server/values.ts';
import { makeIban, OWN_BANK } from './iban.ts';
import { owner } from './roles.ts';
import type { Account, Customer, Person } from './types.ts';

/** The mean length of a month in days, to tell an account's age. */
export const MONTH = 30.4375 * DAY;

export const addresses = {
  tallinn: { place: 'Telliskivi 57-12', location: 'Tallinn', countryCode: 'EE', postalCode: '10412' },
  tartu: { place: 'Vaksali 4-8', location: 'Tartu', countryCode: 'EE', postalCode: '50410' },
  viljandi: { place: 'Posti 11', location: 'Viljandi', countryCode: 'EE', postalCode: '71004' },
};

/** Nobody gets their mail here, so it shows where the application takes one address for the other. */
const registeredAddress = { place: 'Pargi 8', location: 'Paide', countryCode: 'EE', postalCode: '72712' };

type Known = Pick<Customer, 'number' | 'name' | 'email' | 'phoneNumber' | 'address'>;

const customer = (kind: Customer['kind'], known: Known & Partial<Customer>): Customer => ({
  kind,
  firstName: '',
  lastName: '',
  personalCode: '',
  registryCode: '',
  registeredAddress: { ...registeredAddress },
  isLoyaltyOnly: false,
  accounts: [],
  claims: [],
  options: [],
  ...known,
  address: { ...known.address },
});

type Individual = Pick<Customer, 'number' | 'firstName' | 'lastName' | 'personalCode' | 'address'>;

export const individual = (known: Individual & Partial<Customer>) =>
  customer('PRIVATE_PERSON', {
    name: `${known.firstName} ${known.lastName}`,
    email: '',
    phoneNumber: '',
    ...known,
  });

type Company = Pick<Customer, 'number' | 'name' | 'accounts'>;

export const company = (known: Company & Partial<Customer>) =>
  customer('COMPANY', {
    registryCode: `14${known.number}`,
    email: `firma${known.number}@post.example`,
    phoneNumber: `+37256${known.number}`,
    address: addresses.tartu,
    ...known,
  });

/** The account's id is its number without the country, the check digits and the bank's code. */
export const account = (
  id: string,
  {
    name = '',
    currency = 'EUR',
    openedAt,
    isDefault = false,
    overdraft = 0,
  }: Partial<Account> & { openedAt: number },
): Account => ({
  id,
  name,
  iban: makeIban(OWN_BANK.code, id),
  currency,
  isDefault,
  openedAt,
  overdraft,
  bookings: [],
});

/** The person behind a private customer, who acts for nobody else unless the roles say so. */
export const person = (own: Customer, agreement: Pick<Person, 'about'> & Partial<Person>): Person => ({
  personalCode: own.personalCode,
  firstName: own.firstName,
  lastName: own.lastName,
  language: 'et',
  phoneNumber: own.phoneNumber,
  customerNumber: own.number,
  defaultCustomer: own.number,
  username: `70${own.number}`,
  roles: [owner(own)],
  ...agreement,
});
