// Which requests to pay have been paid on this phone. The marks outlast a sign-out, so they are digests.
import { byteArrayToBase64Url } from '@/core/base64';
import { getItemData, setItemData } from '@/core/storage';
import { getState } from '@/core/store/store';
import { sha256 } from '@/platform/cryptography';

/** Somebody else may pay the same request on the same phone. */
const markOf = async (request: string) => {
  const payer = getState().profile.agreements[0]?.authenticatedUserCode ?? '';
  return `paid-request:${byteArrayToBase64Url(await sha256(`${payer} ${request}`))}`;
};

export const isRequestPaid = async (request: string) => (await getItemData(await markOf(request))) !== null;

export const rememberPaidRequest = async (request: string) => setItemData(await markOf(request), 'true');
