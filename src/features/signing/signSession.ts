// One signature with Smart-ID or Mobile-ID: the bank starts it, the person confirms it on the phone with PIN2, and a
// container that the bank keeps proves it afterwards.
import type { ApolloClient } from '@apollo/client';
import { byteArrayToBase64Url } from '@/core/base64';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { answerOf } from '@/core/graphql/answers';
import type { SignChannel } from '@/core/signChannel';
import { getState } from '@/core/store/store';
import { getRandomBytes } from '@/platform/cryptography';
import { NETWORK_FAILED, NETWORK_TIMED_OUT } from '@/platform/http';
import { GetSignStatusDocument } from './signing.generated';

export const SignStatus = {
  SIGNING_STARTED: 'SIGNING_STARTED',
  SIGNING_IN_PROGRESS: 'SIGNING_IN_PROGRESS',
  SIGNING_COMPLETED: 'SIGNING_COMPLETED',
  SESSION_TIMEOUT: 'SESSION_TIMEOUT',
  SIGNING_SESSION_NOT_FOUND: 'SIGNING_SESSION_NOT_FOUND',
  SIGNING_USER_REFUSED: 'SIGNING_USER_REFUSED',
  AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED: 'AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED',
  SIGNING_FAILED: 'SIGNING_FAILED',
  COULD_NOT_FIND_CUSTOMER: 'COULD_NOT_FIND_CUSTOMER',
  UNKNOWN: 'UNKNOWN',
} as const;
export type SignStatus = (typeof SignStatus)[keyof typeof SignStatus];

/** Accompanies whatever is to be signed. */
export type SignRequest = {
  channel: SignChannel;
  mobileIdPhoneNumber: string;
  /** The application's own name for the signing. */
  customSessionId: string;
  fromErrorBlock: boolean;
};

/** The bank's answer to a request to sign. */
export type SignObject = {
  status: string | null;
  sessionCode: string | null;
  verificationCode: string | null;
  containerId: string | null;
};

export const createSignRequest = (channel: SignChannel): SignRequest => ({
  channel,
  mobileIdPhoneNumber: getConfiguration().lastPerson?.phoneNumber ?? '',
  customSessionId: byteArrayToBase64Url(getRandomBytes(16)),
  fromErrorBlock: false,
});

const POLL_INTERVAL = 1000;
const LONGEST_WAIT = 240_000;

/** The person has not signed. The message is the last `SignStatus`, or what went wrong on the way to the bank. */
export class SigningError extends Error {
  isTimeout: boolean;

  constructor(message: string, isTimeout = false) {
    super(message);
    this.isTimeout = isTimeout;
  }
}

const askStatus = async (client: ApolloClient, signChannel: SignChannel, sessionCode: string) => {
  const { agreements, currentProfile } = getState().profile;
  const variables = {
    username: agreements[0]?.username,
    profileCustomerNumber: currentProfile.customerNumber,
    signChannel,
    sessionCode,
  };
  const { data } = await answerOf(
    client.query({ query: GetSignStatusDocument, variables, fetchPolicy: 'network-only' }),
  );
  return data?.getSignStatus?.status ?? '';
};

/** The person may well have signed while the connection was gone. */
const orStillRunning = (error: Error) => {
  if (error.message === NETWORK_FAILED) return SignStatus.SIGNING_IN_PROGRESS;
  throw new SigningError(error.message, error.message === NETWORK_TIMED_OUT);
};

/** Done once the person has signed, or once nobody waits for it any more. Fails with a `SigningError`. */
export const waitForSignature = async (
  client: ApolloClient,
  channel: SignChannel,
  sessionCode: string,
  isOver: () => boolean,
) => {
  const startedAt = Date.now();
  while (!isOver()) {
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL));
    const status = await askStatus(client, channel, sessionCode).catch(orStillRunning);
    if (status === SignStatus.SIGNING_COMPLETED) return;
    if (status !== SignStatus.SIGNING_IN_PROGRESS) {
      throw new SigningError(status, status === SignStatus.SESSION_TIMEOUT);
    }
    if (Date.now() - startedAt > LONGEST_WAIT) throw new SigningError('', true);
  }
};
