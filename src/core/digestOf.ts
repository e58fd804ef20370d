import { sha256 } from '@/platform/cryptography';
import { byteArrayToBase64Url } from './base64';
import { getConfiguration } from './configuration/configurationRecord';
import { getState } from './store/store';

/** Who is signed in, or else the last person: before a sign-in, they can confirm a payment from another device. */
export const currentPerson = () =>
  getState().profile.agreements[0]?.authenticatedUserCode ?? getConfiguration().lastPerson?.personalCode;

/** For what stays on the phone after a sign-out: nobody can read from it the text, or whose it is. */
export const digestOf = async (text: string) =>
  byteArrayToBase64Url(await sha256(`${currentPerson()} ${text}`));
