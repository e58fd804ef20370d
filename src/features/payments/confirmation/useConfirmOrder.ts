// Gets an order confirmed: without a signature, with the biometric key, or with Smart-ID or Mobile-ID.
import { useNavigation } from '@react-navigation/native';
import { explainRefusal } from '@/banking/payments/checkUnchanged';
import { countAsPaid, isPaidByAnother, rememberDays } from '@/banking/payments/paidRequests';
import { confirmPayment } from '@/banking/payments/paymentApi';
import { rememberSent } from '@/banking/payments/sentPayments';
import { useAftermath } from '@/banking/requests/useAftermath';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { aftermathOf, type Bank } from '@/core/graphql/bank';
import { noteConcluded } from '@/core/graphql/doubts';
import type { BankError, Outcome } from '@/core/graphql/request';
import { isPaidSince } from '@/core/graphql/unanswered';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SignChannel } from '@/core/signChannel';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { useProfileSelector } from '@/core/store/selectors';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import type { SigningFailure } from '@/features/signing/signSession';
import { useSigning } from '@/features/signing/useSigning';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { createBankSideSigning } from './bankSideSigning';
import { confirmBiometricPayment, createPaymentJws, signBiometricPayment } from './biometricPayment';
import { signPayment } from './confirmation.changes';
import { explainSigningFailure, paymentMethodOffer } from './confirmationOutcome';

/**
 * `stopped`: nothing was paid, and the user has been told why. `unknown`: the payment may have been made.
 * `repeatable`: that too, and the same order may be confirmed again, since a repeat can't take effect twice.
 * `unanswered`: that too, but the user has left.
 */
export type Confirmation =
  'completed' | 'awaitsSignatory' | 'unknown' | 'repeatable' | 'unanswered' | 'stopped';

const unheard: readonly Confirmation[] = ['unknown', 'repeatable', 'unanswered'];

const confirmationOf = (isCompleted: boolean) => (isCompleted ? 'completed' : 'awaitsSignatory');

const recordFailure = () => registerMatomoEvent('Payments', 'Payment failed');

const signingOptions = {
  fallback: paymentMethodOffer,
  // The result says so, once the user is back home.
  failureMessage: (failure: SigningFailure) =>
    failure.reason === 'unknownOutcome' ? null : explainSigningFailure(failure),
  onFailure: ({ reason, detail }: SigningFailure) => {
    if (reason !== 'unknownOutcome') recordFailure();
    if (detail) captureMessage(detail, 'info');
  },
};

const lacksBiometricKey = ({ graphQLErrors }: BankError) =>
  graphQLErrors?.[0]?.extensions?.errorCode === 'NO_BIO_REGISTRATION';

export const useConfirmOrder = () => {
  const navigation = useNavigation();
  const { sign, chooseOtherMethod } = useSigning();
  const { showErrorMessage } = useErrorMessages();
  const { showFailure } = useAftermath();
  const { checkBioPublicKey } = useAuthenticationApi();
  const { backendPaymentConfirmEnabled } = useProfileSelector();

  const fail = ({ wait }: Bank, error: BankError): Confirmation => {
    if (error.kind === 'dropped') return 'unanswered';
    recordFailure();
    if (wait?.hasBeenLeft())
      wait.aftermath = isPaidSince(wait) ? undefined : aftermathOf({ ok: false, error });
    else showFailure(wait, error, 'paymentConfirmForm.sign.failed');
    return 'stopped';
  };

  const conclude = (bank: Bank, outcome: Outcome<{ isCompleted: boolean }>): Confirmation => {
    if (outcome.ok) return confirmationOf(outcome.data.isCompleted);
    return outcome.error.kind === 'unknown' ? 'repeatable' : fail(bank, outcome.error);
  };

  const signAtBank = async (bank: Bank, order: InitiatedOrder): Promise<Confirmation> => {
    const { isCompleted, ...atBank } = createBankSideSigning(bank, order);
    const signing = await sign({ ...signingOptions, ...atBank });
    if (signing.status === 'signed') {
      noteConcluded(`payment ${order.id}`);
      return confirmationOf(isCompleted());
    }
    // The bank still pays if the user enters the PIN all the same.
    if (signing.status === 'cancelled') return 'unanswered';
    return signing.status === 'failed' && signing.reason === 'unknownOutcome' ? 'unknown' : 'stopped';
  };

  const signAndConfirm = async (bank: Bank, order: InitiatedOrder) => {
    if (backendPaymentConfirmEnabled) return signAtBank(bank, order);
    const signing = await sign({
      ...signingOptions,
      start: async (signRequest) => {
        const started = await bank.change(signPayment, {
          variables: { signRequest, id: order.id },
          select: (data) => data.signPayment,
        });
        return explainRefusal(bank, [order], started);
      },
    });
    if (signing.status !== 'signed') return 'stopped';
    return conclude(
      bank,
      await confirmPayment(bank, { ...order, containerId: signing.containerId, signType: signing.channel }),
    );
  };

  const confirmWithBiometrics = async (bank: Bank, order: InitiatedOrder) => {
    if (!navigation.isFocused()) return 'stopped';
    const jws = await createPaymentJws(order);
    if (!jws)
      return (await chooseOtherMethod(paymentMethodOffer(SignChannel.BIO)))
        ? signAndConfirm(bank, order)
        : 'stopped';

    const container = await explainRefusal(bank, [order], await signBiometricPayment(bank, order.id, jws));
    if (!container.ok) return fail(bank, container.error);
    const outcome = await explainRefusal(
      bank,
      [order],
      await confirmBiometricPayment(bank, order, container.data),
    );
    if (outcome.ok || !lacksBiometricKey(outcome.error)) return conclude(bank, outcome);
    recordFailure();
    checkBioPublicKey();
    return 'stopped';
  };

  const confirm = async (bank: Bank, order: InitiatedOrder): Promise<Confirmation> => {
    if (order.state?.PIN2Required === false)
      return conclude(bank, await confirmPayment(bank, { ...order, containerId: undefined, signType: null }));

    const usesBiometrics = getConfiguration().lastPerson?.authenticationMethod === AuthenticationMethods.bio;
    if (usesBiometrics && order.state?.bioSignatureAllowed) {
      registerMatomoEvent('Payment confirmation', 'Confirming payment with biometrics');
      return confirmWithBiometrics(bank, order);
    }
    registerMatomoEvent('Payment confirmation', 'Confirming payment with strong authentication method');
    return signAndConfirm(bank, order);
  };

  return async (bank: Bank, order: InitiatedOrder) => {
    if (await isPaidByAnother(bank, order)) {
      showErrorMessage('paymentForm.requestPaid');
      return 'stopped';
    }
    const takeBack = await countAsPaid([order]);
    const forgetSent = await rememberSent([order]);
    const confirmation = await confirm(bank, order);
    const isRefused = confirmation === 'stopped';
    if (!unheard.includes(confirmation)) await forgetSent({ isRefused });
    if (isRefused) await takeBack();
    if (confirmation === 'completed') await rememberDays([order]);
    return confirmation;
  };
};
