import { getPermission, requestPermission } from './browserPhone/settings';
import type { Permission } from './permission';

export type PhoneContact = { name: string; phoneNumbers: string[] };

export const getContactsPermission = async (): Promise<Permission> => getPermission('contacts');

export const requestContactsPermission = (): Promise<Permission> => requestPermission('contacts');

export const getContacts = async (): Promise<PhoneContact[]> => [
  { name: 'Ema', phoneNumbers: ['+372 5550 1001'] },
  { name: 'Kaarel Mets', phoneNumbers: ['5550 1002', '+372 680 1000'] },
  { name: 'Liis Tamm', phoneNumbers: ['+372 5550 1003'] },
  { name: 'Наталья', phoneNumbers: ['+372 5550 1004'] },
];
