// The development sign-in, which takes an identity without proof. Only a development back end accepts it.
import { MAGIC_AUTHORIZATION } from '@/core/network/endpoints';
import { postJson } from '@/core/network/restClient';
import { noop } from '@/core/values';
import { textOf } from '@/features/auth/identification/responseFields';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import { storeClientIdToStorage } from '@/features/auth/tokens/clientId';
import { endLongSessionOfOthers } from '@/features/auth/tokens/longSession';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { randomUUID } from '@/platform/cryptography';

const DEV_OAUTH_CLIENT_ID = process.env.EXPO_PUBLIC_DEV_OAUTH_CLIENT_ID ?? 'ruvo-phone-bank-development';

export const readIdentity = (json: string): object => Object(JSON.parse(json || '{}'));

/** The unique key of a saved identity. */
const codeOf = (json: string) => {
  const identity = readIdentity(json);
  return textOf(identity, 'idCode') || textOf(identity, 'personalId');
};

/** Adds an identity to the saved ones, unless it is among them. */
export const withIdentity = (saved: string[], json: string) =>
  saved.some((other) => codeOf(other) === codeOf(json)) ? saved : [...saved, json];

/** Rejects when the text isn't JSON or the bank returns no tokens. */
export const magicLogin = async (json: string) => {
  activateBackend(Backend.OAUTH2);
  const identity = readIdentity(json);
  const response = await postJson(
    `${MAGIC_AUTHORIZATION}?client_id=${encodeURIComponent(DEV_OAUTH_CLIENT_ID)}`,
    {
      ...identity,
      personalId: textOf(identity, 'personalId') || textOf(identity, 'idCode'),
      personalIdCountryCode:
        textOf(identity, 'personalIdCountryCode') || textOf(identity, 'idCountry') || 'EE',
    },
    { XRequestID: randomUUID(), client_id: DEV_OAUTH_CLIENT_ID },
  );
  const tokens = {
    accessToken: textOf(response, 'accessToken'),
    refreshToken: textOf(response, 'refreshToken'),
  };
  if (!tokens.accessToken) throw new Error('errors.technical');
  await keepTokens(tokens, () => false);
  // The bank names none here, and the stored one is the last person's.
  const clientId = codeOf(json);
  void storeClientIdToStorage(clientId);
  openSession(tokens);
  endLongSessionOfOthers(clientId).catch(noop);
};
