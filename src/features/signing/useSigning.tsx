// The one way to have something signed:
//
//   const { sign } = useSigning();
//   const outcome = await sign({
//     start: (signRequest) => bank.change(signX, { variables: { signRequest }, select: (data) => data.signX }),
//   });
//   if (outcome.status === 'signed') await confirm(outcome.containerId);
import { NavigationContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { useAftermath } from '@/banking/requests/useAftermath';
import { findActionUnderway } from '@/core/changes/waits';
import { backgroundBank } from '@/core/graphql/bank';
import { SignChannel } from '@/core/signChannel';
import { useAuthenticationMethodSelector, useSigningMethodSelector } from '@/core/store/selectors';
import { t, translateMessage } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/keys';
import { AskForMobileNumberView } from './AskForMobileNumberView';
import { BioSigningFailedView, type OtherMethod } from './BioSigningFailedView';
import { useSigningDialog } from './SigningProvider';
import { SignVerificationCodeView } from './SignVerificationCodeView';
import { GetSignStatusDocument } from './signing.generated';
import type {
  FailureReason,
  PollSigning,
  SessionOptions,
  SigningFailure,
  SigningOutcome,
  SignObject,
  StartSigning,
} from './signSession';

export const signingFailureMessages = {
  refused: 'signingErrors.userCanceled',
  wrongCode: 'signingErrors.wrongCode',
  timeout: 'paymentConfirmForm.sign.timeout',
  noResponse: 'errors.noResponse',
  unknownOutcome: 'errors.outcomeUnknown',
  changed: 'errors.technical',
  unknownCustomer: 'paymentsView.bulkConfirmation.couldNotFindCustomer',
  notStarted: 'errors.technical',
  other: 'errors.technical',
} as const satisfies Record<FailureReason, TextKey>;

/** Why a signature has failed, in the user's language. Undefined where nobody knows. */
export const reasonOf = ({ reason, message = signingFailureMessages[reason] }: SigningFailure) =>
  message === 'errors.technical' ? undefined : translateMessage(message);

/**
 * Signing again can't help somebody the bank doesn't recognise, may repeat what the bank has done, and would be for
 * terms that nobody has read.
 */
const unrepeatable: readonly FailureReason[] = ['unknownCustomer', 'unknownOutcome', 'changed'];

export type MethodOffer = { title?: string; details?: string };

export interface SignOptions<Started> {
  /** Sends the feature's sign mutation once and resolves with its `SignObject`, plus anything else to keep. */
  start: StartSigning<Started>;
  /** The text or text key to show for a failure: `undefined` keeps the default, `null` shows nothing. */
  failureMessage?: (failure: SigningFailure) => string | null | undefined;
  /**
   * After a biometric sign-in, a failure offers Smart-ID and Mobile-ID in place of the message, and `start`
   * runs again with the chosen one. A function returns the offer's texts for the method that failed.
   */
  fallback?: boolean | ((failedChannel: SignChannel) => MethodOffer);
  /** Called for every failed attempt, also one that the fallback follows: for analytics and error reports. */
  onFailure?: (failure: SigningFailure) => void;
  checkTerms?: SessionOptions<Started>['checkTerms'];
  /** The status poll also carries the request's `customSessionId`. */
  withCustomSessionId?: boolean;
  /** For a signing that the bank acts on itself. No container is required then. */
  atBank?: {
    /** What the bank does with the signature. */
    operation: string;
    /** Replaces the status request. */
    poll: PollSigning;
  };
}

const pollSignStatus =
  (withCustomSessionId = false): PollSigning =>
  ({ signRequest: { channel, customSessionId }, sessionCode, signal }) =>
    backgroundBank.query(GetSignStatusDocument, {
      variables: { signChannel: channel, sessionCode, ...(withCustomSessionId && { customSessionId }) },
      select: (data) => data.getSignStatus?.status,
      signal,
    });

const createSession = <Started,>(
  { start, withCustomSessionId, atBank, checkTerms }: SignOptions<Started>,
  channel: SignChannel,
): SessionOptions<Started> => ({
  start,
  checkTerms,
  channel,
  poll: atBank?.poll ?? pollSignStatus(withCustomSessionId),
  operationAtBank: atBank?.operation,
});

/** What the user is offered in place of the method that has failed. */
const offerAfter = (
  failure: SigningFailure,
  channel: SignChannel,
  fallback: SignOptions<unknown>['fallback'],
): MethodOffer | undefined => {
  if (!fallback || unrepeatable.includes(failure.reason)) return undefined;
  const offer = fallback === true ? {} : fallback(channel);
  return { ...offer, details: reasonOf(failure) ?? offer.details };
};

export const useSigning = () => {
  // A sheet has none, and is in front of every screen.
  const navigation = use(NavigationContext);
  const showDialog = useSigningDialog();
  const { showFailure } = useAftermath();
  const signingMethod = useSigningMethodSelector();
  const isBiometricSession = useAuthenticationMethodSelector() === SignChannel.BIO;
  const chosenMethod = useRef<OtherMethod>(undefined);

  /**
   * Resolves with undefined when the user closes the offer. The choice holds for every later `sign` of this
   * screen.
   */
  const chooseOtherMethod = async (offer: MethodOffer = {}): Promise<OtherMethod | undefined> => {
    const { title = t('bioSigningFailedView.signing'), details } = offer;
    const method = await showDialog<OtherMethod>((controls) => (
      <BioSigningFailedView {...controls} title={title} details={details} />
    ));
    if (method === SignChannel.MOBILEID) {
      const result = await showDialog<'stored' | 'back'>((controls) => (
        <AskForMobileNumberView {...controls} />
      ));
      if (!result) return undefined;
      if (result === 'back') return chooseOtherMethod(offer);
    }
    if (method) chosenMethod.current = method;
    return method;
  };

  const explain = (failure: SigningFailure, failureMessage?: SignOptions<unknown>['failureMessage']) => {
    const { reason, message = signingFailureMessages[reason] } = failure;
    const shown = failureMessage?.(failure);
    if (shown === null) return;
    const kind = reason === 'unknownOutcome' ? 'unknown' : 'refused';
    showFailure(findActionUnderway(), { kind, message: shown ?? message });
  };

  /**
   * Never rejects. Resolves once the overlay is gone, and the user has been told of a failure. A form that the user
   * has left, or that a card payment covers, asks for no signature: its control code would be taken for another's.
   */
  const sign = async <Started extends SignObject>(
    options: SignOptions<Started>,
  ): Promise<SigningOutcome<Started>> => {
    if (navigation && !navigation.isFocused()) return { status: 'cancelled' };
    const channel = chosenMethod.current ?? signingMethod;
    const session = createSession(options, channel);
    const outcome = await showDialog<SigningOutcome<Started>>((controls) => (
      <SignVerificationCodeView {...controls} session={session} />
    ));
    if (!outcome) return { status: 'cancelled' };
    if (outcome.status !== 'failed') return outcome;

    options.onFailure?.(outcome);
    const offer = isBiometricSession && offerAfter(outcome, channel, options.fallback);
    if (offer) return (await chooseOtherMethod(offer)) ? sign(options) : outcome;
    explain(outcome, options.failureMessage);
    return outcome;
  };

  return { sign, chooseOtherMethod };
};
