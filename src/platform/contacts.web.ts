/*
 * Gives the browser phone a fixed address book, while the permission for it lives in the phone's
 * settings and is requested in its own sheet. The list itself is returned whatever the permission,
 * so callers must check that first.
 */
import { getPermission, requestPermission } from './browserPhone/settings';
import type { Permission } from './permission';

export type PhoneContact = { name: string; phoneNumbers: string[] };

export const getContactsPermission = async (): Promise<Permission> => getPermission('contacts');

export const requestContactsPermission = (): Promise<Permission> => requestPermission('contacts');

/** Customers of the demonstration bank, in the formats that people type. */
export const getContacts = async (): Promise<PhoneContact[]> => [
  { name: 'Kadri', phoneNumbers: ['+372 5550 1001'] },
  { name: 'Rein Kaasik', phoneNumbers: ['5550 1002', '+372 680 1000'] },
  { name: 'Liis tööl', phoneNumbers: ['+372 5550 1004'] },
  { name: 'Наталья', phoneNumbers: ['+372 5550 1099'] },
];
