/*
 * Tests how authorities are ordered, how a shown one is found again under a new id, and which
 * accounts count as having settings of their own. Records start from `emptyAuthority` and replace
 * only the fields that a test is about.
 */
import { expect, test } from 'vitest';
import { type Authority, emptyAuthority } from '@/core/store/limitsAndRights';
import { accountsWithOwnSettings, findLatest, reOrderAuthoritiesArray } from './authorityRules';

/**
 * `fields` comes last, so an `authorized` given there replaces the whole person, including `name`.
 */
const named = (name: string, fields: Partial<Authority> = {}): Authority => ({
  ...emptyAuthority,
  authorized: { ...emptyAuthority.authorized, name },
  ...fields,
});

const listed = [
  named('Waiting', { state: 'AUTHORITY_WAIT' }),
  named('Zed'),
  named('alpha', { isAdmin: true }),
  named('Owner', { profileType: 'AUTHORITY_TYPE_OWNER' }),
  named('Admin to be', { isAdmin: true, state: 'AUTHORITY_WAIT' }),
  named('Beta', { isAdmin: true }),
];

// For a company, the administrators sort as 'Admin to be', 'Beta', 'alpha', because capitals come
// before small letters. The waiting one then moves to the end of its group. The rest keep the
// order of the list, again with 'Waiting' last.
test.each([
  ['PRIVATE_PERSON', ['Owner', 'Zed', 'alpha', 'Beta', 'Waiting', 'Admin to be']],
  ['COMPANY', ['Beta', 'alpha', 'Admin to be', 'Zed', 'Owner', 'Waiting']],
] as const)('the order of the authorities of a %s', (customerType, names) => {
  // Frozen, so sorting the given list in place would throw.
  const ordered = reOrderAuthoritiesArray(Object.freeze(listed), customerType);
  expect(ordered.map(({ authorized }) => authorized.name)).toEqual(names);
});

test.each([
  ['AUTHORITY_ACTIVE', 'AUTHORITY_ACTIVE'],
  ['AUTHORITY_NEEDCONFIRM', 'AUTHORITY_NEEDCONFIRM'],
  ['AUTHORITY_NEEDF2FIDENTIFY', 'AUTHORITY_NEEDCONFIRM'],
] as const)(
  'rights in the state %s, which have another id by now, are not taken for any others',
  (state, latest) => {
    const person = { ...emptyAuthority.authorized, code: '48002290000' };
    const listed = (['AUTHORITY_NEEDCONFIRM', 'AUTHORITY_ACTIVE'] as const).flatMap((other) => [
      named('Triin', { state: other, authorized: person }),
      named('Triinu', { state: other, dateOfStart: '2027-01-01' }),
      named('Triinu', { state: other }),
    ]);
    // The ids run from 2 to 7, so none matches the shown id 1 and the other criteria must decide.
    // The expected records are 4 for the pending states and 7 for the active one.
    const numbered = listed.map((authority, index) => ({ ...authority, authorityId: index + 2 }));
    const found = findLatest(numbered, named('Triinu', { authorityId: 1, state }));
    expect(found).toEqual(numbered.findLast((authority) => authority.state === latest));
  },
);

test('an account with limits of its own is listed also while nobody knows what is left of them', () => {
  const daily = (value: string) => ({ ...emptyAuthority.limits, adaily: { value, currency: 'EUR' } });
  // Both accounts hold the very object that is the authority's default, since rights are compared
  // by reference. Only the limits can then get an account listed.
  const accounts = ['100.00', '7.00'].map((limit) => ({
    id: limit,
    accountNumber: '',
    accountName: '',
    hasSpecialRights: false,
    rights: emptyAuthority.rights.defaultAccountRights,
    limits: daily(limit),
    availableLimits: null,
  }));
  // `maxLimit` is set on the authority alone, so comparing the limits as a whole would list both
  // accounts. Compared by type, '100.00' equals the authority's daily limit and only '7.00'
  // differs.
  const limits = { ...daily('100.00'), maxLimit: { value: '900.00', currency: 'EUR' } };
  const authority = { ...emptyAuthority, limits, availableLimits: null, accounts };
  expect(accountsWithOwnSettings(authority).map(({ id }) => id)).toEqual(['7.00']);
});
