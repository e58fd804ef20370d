import { sha256 } from '@/platform/cryptography';
import { byteArrayToBase64Url } from './base64';
import { getConfiguration } from './configuration/configurationRecord';
import { getState } from './store/store';

/** A payment from another device may be confirmed before the phone's owner signs in. */
export const currentPerson = () =>
  getState().profile.agreements[0]?.authenticatedUserCode ?? getConfiguration().lastPerson?.personalCode;

/** For what stays on the phone after a sign-out: it tells neither the text nor whose it is, and differs for each person. */
export const digestOf = async (text: string) =>
  byteArrayToBase64Url(await sha256(`${currentPerson()} ${text}`));
