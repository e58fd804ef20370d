// The flow that Smart-ID and Mobile-ID share: the bank sends a request to the user's phone, the user compares the
// control code and confirms, and the bank returns the outcome.
import { CONFIRMATION } from '@/core/network/endpoints';
import { postJson } from '@/core/network/restClient';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import type { Pkce } from '@/features/auth/tokens/pkce';
import {
  Backend,
  getActiveBackend,
  getAuthenticationResult,
  identificationBearer,
  Refusal,
} from '@/features/auth/tokens/tokenExchange';
import { randomUUID } from '@/platform/cryptography';
import { pollStatus, prepareStart } from './identification';
import { PIN_OR_PAN, type Purpose } from './purpose';
import { idOf, textOf } from './responseFields';

type Method = { signInAddress: string; timeoutKey: string };

type Start = {
  requestId: string;
  language: string;
  purpose: Purpose;
  /** The request fields specific to this method. */
  details: Record<string, unknown>;
};

type Target = { address: string; headers: Record<string, string> };

type Identification = {
  isCancelled: boolean;
  /** Known once the bank has accepted the start. */
  started?: Target & { pkce: Pkce; sessionId: string };
};

const startPath = (requestId: string, purpose: Purpose) => {
  if (purpose === PIN_OR_PAN.PIN) return `/start/v2/${requestId}/viewPin`;
  if (purpose === PIN_OR_PAN.PAN) return `/start/v2/${requestId}/viewPan`;
  return `/start/${requestId}/false`;
};

/** One identification per method runs at a time: a new one supersedes it. */
export const createRemoteIdentification = ({ signInAddress, timeoutKey }: Method) => {
  const XRequestID = randomUUID();
  let current: Identification = { isCancelled: false };

  const chooseTarget = (): Target =>
    getActiveBackend() === Backend.EAPI
      ? { address: CONFIRMATION, headers: { XRequestID, ...identificationBearer() } }
      : { address: signInAddress, headers: { XRequestID } };

  return {
    /** Returns the control code. */
    initiate: async ({ requestId, language, purpose, details }: Start) => {
      const identification: Identification = { isCancelled: false };
      current = identification;
      const { address, headers } = chooseTarget();
      const { pkce, request } = await prepareStart();
      const url = address + startPath(requestId, purpose);
      const body = { ...request, channel: 'MOBILE', clientId: OAUTH_CLIENT_ID, ...details };
      const response = await postJson(url, body, { ...headers, language });
      const sessionId = idOf(response, 'authenticationSessionId');
      if (!response) throw new Error('errors.noResponse');
      const errorCode = textOf(response, 'errorCode');
      if (errorCode) throw new Refusal(errorCode);
      if (!sessionId) throw new Error('errors.technical');
      identification.started = { address, headers, pkce, sessionId };
      return textOf(response, 'verificationCode');
    },

    wait: async (requestId: string) => {
      const identification = current;
      if (!identification.started) throw new Error('errors.technical');
      const { address, headers, pkce, sessionId } = identification.started;
      const status = await pollStatus({
        address: `${address}/${encodeURIComponent(sessionId)}/status/${requestId}`,
        headers,
        isCancelled: () => identification.isCancelled,
        timeoutKey,
      });
      return getAuthenticationResult(status, pkce);
    },

    /** The request on the user's phone expires by itself. */
    cancel: () => {
      current.isCancelled = true;
    },
  };
};
