/*
 * Reads the phone's contacts, and the permission for them, through expo-contacts, reducing each
 * contact to a name and its numbers.
 */
import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import type { Permission } from './permission';

export type PhoneContact = { name: string; phoneNumbers: string[] };

export const getContactsPermission = (): Promise<Permission> => getPermissionsAsync();

export const requestContactsPermission = (): Promise<Permission> => requestPermissionsAsync();

export const getContacts = async (): Promise<PhoneContact[]> => {
  const contacts = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
  // A missing name becomes empty, and flatMap drops phones without a number.
  return contacts.map(({ fullName, phones }) => ({
    name: fullName ?? '',
    phoneNumbers: (phones ?? []).flatMap(({ number }) => number ?? []),
  }));
};
