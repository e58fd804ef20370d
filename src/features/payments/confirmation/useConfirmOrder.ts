// Gets an order confirmed: without a signature, with the biometric key, or with Smart-ID or Mobile-ID.
import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { explainPaymentRefusal } from '@/banking/payments/checkUnchanged';
import { confirmPayment } from '@/banking/payments/paymentApi';
import { useAftermath } from '@/banking/requests/useAftermath';
import { endDoubts } from '@/core/changes/doubts';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { BankError, Outcome } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SignChannel } from '@/core/signChannel';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { useProfileSelector } from '@/core/store/selectors';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import type { SigningFailure } from '@/features/signing/signSession';
import { useSigning } from '@/features/signing/useSigning';
import { captureMessage } from '@/platform/errorReports';
import { createBankSideSigning } from './bankSideSigning';
import { confirmBiometricPayment, createPaymentJws, signBiometricPayment } from './biometricPayment';
import { signPayment } from './confirmation.changes';
import { explainSigningFailure, OUTCOME_UNKNOWN, paymentMethodOffer } from './confirmationOutcome';

/** Undefined when there is nothing more to show: the user has cancelled, or knows already what went wrong. */
type Confirmation = Outcome<{ isCompleted: boolean }> | undefined;

const recordFailure = () => registerMatomoEvent('Payments', 'Payment failed');

/**
 * Shared by both ways of signing, each of which adds its own part after these options.
 */
const signingOptions = {
  fallback: paymentMethodOffer,
  // `signForBankToConfirm` tells of an unknown outcome, once it has led the user home.
  failureMessage: (failure: SigningFailure) =>
    failure.reason === 'unknownOutcome' ? null : explainSigningFailure(failure),
  // An unknown outcome is not counted as a failure, since the payment may have been made. The
  // detail, if any, is reported whatever the reason.
  onFailure: ({ reason, detail }: SigningFailure) => {
    if (reason !== 'unknownOutcome') recordFailure();
    if (detail) captureMessage(detail, 'info');
  },
};

/**
 * Looks at the first error only. An error without `graphQLErrors`, such as one with no answer to
 * read, gives false.
 */
const lacksBiometricKey = ({ graphQLErrors }: BankError) =>
  graphQLErrors?.[0]?.extensions?.errorCode === 'NO_BIO_REGISTRATION';

export const useConfirmOrder = () => {
  const navigation = useNavigation();
  const { sign, chooseOtherMethod } = useSigning();
  const { showFailure } = useAftermath();
  const { checkBioPublicKey } = useAuthenticationApi();
  const { backendPaymentConfirmEnabled } = useProfileSelector();

  // Here signing also confirms: no `confirmPayment` follows, and `isCompleted` is asked only once
  // the signing has succeeded.
  const signForBankToConfirm = async (bank: Bank, order: InitiatedOrder): Promise<Confirmation> => {
    const { isCompleted, ...bankSide } = createBankSideSigning(bank, order);
    const signing = await sign({ ...signingOptions, ...bankSide });
    if (signing.status === 'signed') {
      // Awaited, so that the doubts kept under this payment's key are ended before the caller
      // hears of success.
      await endDoubts([`payment ${order.id}`]);
      return { ok: true, data: { isCompleted: isCompleted() } };
    }
    // `failureMessage` gives null for this reason, so the customer is told here. The undefined
    // returned below keeps the caller from treating it as a failure of its own.
    if (signing.status === 'failed' && signing.reason === 'unknownOutcome') {
      finishFlow({ name: 'overviewTab' });
      showFailure(bank.wait, { kind: 'unknown', message: OUTCOME_UNKNOWN });
    }
    return undefined;
  };

  // Either the bank confirms as part of the signing, or the signed container's id and the channel
  // used are sent in a separate `confirmPayment`.
  const confirmWithSignature = async (bank: Bank, order: InitiatedOrder) => {
    if (backendPaymentConfirmEnabled) return signForBankToConfirm(bank, order);
    const signing = await sign({
      ...signingOptions,
      start: async (signRequest) => {
        const started = await bank.change(signPayment, {
          variables: { signRequest, id: order.id },
          select: (data) => data.signPayment,
        });
        return explainPaymentRefusal(bank, [order], started);
      },
    });
    if (signing.status !== 'signed') return undefined;
    return confirmPayment(bank, { ...order, containerId: signing.containerId, signType: signing.channel });
  };

  // Goes from the JWS to a signed container and then to the confirmation. A step that fails keeps
  // the later ones from running.
  const confirmWithBiometrics = async (bank: Bank, order: InitiatedOrder): Promise<Confirmation> => {
    // A card payment may have opened over this one: the prompt would seem to ask about that.
    if (!navigation.isFocused()) return undefined;
    // Without a JWS nothing has been sent for signing yet, so another method can be offered, with
    // the reason if there is one. Whoever declines gets undefined.
    const { jws, reason } = await createPaymentJws(order);
    if (!jws)
      return (await chooseOtherMethod(paymentMethodOffer(SignChannel.BIO, reason)))
        ? confirmWithSignature(bank, order)
        : undefined;

    const container = await signBiometricPayment(bank, order.id, jws);
    // A container that failed is passed on as the outcome, so refusals of either step are
    // explained in one place below.
    const confirmed = container.ok ? await confirmBiometricPayment(bank, order, container.data) : container;
    const outcome = await explainPaymentRefusal(bank, [order], confirmed);
    // Any outcome but a missing biometric key goes to the caller as it is. For a missing key the
    // failure is recorded here, because the caller gets undefined and would not count it.
    if (outcome.ok || !lacksBiometricKey(outcome.error)) return outcome;
    recordFailure();
    checkBioPublicKey();
    return undefined;
  };

  const confirm = async (bank: Bank, order: InitiatedOrder): Promise<Confirmation> => {
    // Only an explicit false skips the signature: an order with no `state`, or with the field
    // unset, still has to be signed.
    if (order.state?.PIN2Required === false)
      return confirmPayment(bank, { ...order, containerId: undefined, signType: null });

    const usesBiometrics = getConfiguration().lastPerson?.authenticationMethod === AuthenticationMethods.bio;
    // Both the person's method and this order must allow biometrics. Someone who logs in with them
    // still signs by other means when `bioSignatureAllowed` is not set.
    if (usesBiometrics && order.state?.bioSignatureAllowed) {
      registerMatomoEvent('Payment confirmation', 'Confirming payment with biometrics');
      return confirmWithBiometrics(bank, order);
    }
    registerMatomoEvent('Payment confirmation', 'Confirming payment with strong authentication method');
    return confirmWithSignature(bank, order);
  };

  // Picks the way to confirm and counts refusals and network failures. Other kinds of error are
  // returned uncounted, and an undefined confirmation adds nothing, as failed signings and a
  // missing key are recorded where they occur.
  return async (bank: Bank, order: InitiatedOrder) => {
    const confirmation = await confirm(bank, order);
    const error = confirmation?.ok === false ? confirmation.error.kind : undefined;
    if (error === 'refused' || error === 'network') recordFailure();
    return confirmation;
  };
};
