/*
 * Checks which title a user without the right to update sees, for pairs of customer type and
 * authority. The same authority can lead to different titles, depending on whether the customer is
 * a company or a person.
 */
import { expect, test } from 'vitest';
import type { ProfileType } from '@/core/enumerations';
import { getTitle } from './clientDataTexts';

// The third column is the key without its common `clientDetails.` prefix, which the assertion
// adds.
test.each<['COMPANY' | 'PRIVATE_PERSON', ProfileType, string]>([
  ['COMPANY', 'AUTHORITY_TYPE_BOARDMEMBER', 'company.noRightsTitle'],
  ['COMPANY', 'AUTHORITY_TYPE_COURIER', 'company.noRightsTitle'],
  ['COMPANY', 'AUTHORITY_TYPE_BANK', 'company.noRightsTitle'],
  ['COMPANY', 'AUTHORITY_TYPE_BANKRUPT', 'company.noRightsTitle'],
  ['COMPANY', 'AUTHORITY_TYPE_REPRESENTATIVE', 'company.noRightsTitle'],
  ['PRIVATE_PERSON', 'AUTHORITY_TYPE_BANK', 'representative.title'],
  ['PRIVATE_PERSON', 'AUTHORITY_TYPE_BANKRUPT', 'representative.title'],
  ['PRIVATE_PERSON', 'AUTHORITY_TYPE_REPRESENTATIVE', 'representative.title'],
  ['PRIVATE_PERSON', 'AUTHORITY_TYPE_PARENT', 'parent.title'],
  ['PRIVATE_PERSON', 'AUTHORITY_TYPE_OWNER', 'owner.noRightsTitle'],
])('the data of a %s are out of date, and %s is told whose', (customerType, profileType, title) => {
  // READ is less than the full right, so `getTitle` takes the `forOthers` title in every row.
  const rights = { clientData: 'READ' } as const;
  expect(getTitle({ customerType, profileType, rights })).toBe(`clientDetails.${title}`);
});
