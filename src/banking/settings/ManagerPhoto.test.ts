/*
 * Checks that a slash or question mark in a name is escaped and stays within the file name.
 */
import { expect, test } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { managerPhotoAddress } from './ManagerPhoto';

test("a manager's name can't change the photo's path", () => {
  expect(managerPhotoAddress('Ann', '../x?y')).toBe(`${IBANK_ROOT}/lib/manager_photos/ann_..%2Fx%3Fy.png`);
});
