import { expect, test } from 'vitest';
import { type Authority, emptyAuthority } from '@/core/store/limitsAndRights';
import { findLatest, reOrderAuthoritiesArray } from './authorityRules';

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

test.each([
  ['PRIVATE_PERSON', ['Owner', 'Zed', 'alpha', 'Beta', 'Waiting', 'Admin to be']],
  ['COMPANY', ['Beta', 'alpha', 'Admin to be', 'Zed', 'Owner', 'Waiting']],
] as const)('the order of the authorities of a %s', (customerType, names) => {
  const ordered = reOrderAuthoritiesArray(Object.freeze(listed), customerType);
  expect(ordered.map(({ authorized }) => authorized.name)).toEqual(names);
});

test.each(['AUTHORITY_ACTIVE', 'AUTHORITY_NEEDCONFIRM'] as const)(
  'rights in the state %s, which have another id by now, are not taken for others of the same person',
  (state) => {
    const both = (['AUTHORITY_NEEDCONFIRM', 'AUTHORITY_ACTIVE'] as const).map((other, index) =>
      named('Triinu', { authorityId: index + 2, state: other }),
    );
    expect(findLatest(both, named('Triinu', { authorityId: 1, state }))?.state).toBe(state);
  },
);
