// Approves or declines one card payment: the one that was shown when the button was pressed.

import { useEffect, useRef, useState } from 'react';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import { noteRefused, type PaymentName } from '@/core/changes/doubts';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { type Failure, failure, type Outcome } from '@/core/graphql/request';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SignChannel } from '@/core/signChannel';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { useAgreementSelector, useAuthenticationMethodSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { OUTCOME_UNKNOWN, paymentMethodOffer } from '@/features/payments/confirmation/confirmationOutcome';
import type { OtherMethod } from '@/features/signing/BioSigningFailedView';
import {
  endSignInIdentification,
  forgetCardPayment,
  loadPendingCardPayments,
} from '@/features/signing/pendingCardPayments';
import { useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { authorizeCardPayment, cancelCardPayment } from './cardPayment.changes';
import { identify } from './identification';

/** Whether the payment still waits. Without an answer from the bank, it may. */
const mayStillWait = (
  pending: Outcome<PendingMastercardPayment[]>,
  { sessionId }: PendingMastercardPayment,
) => !pending.ok || pending.data.some((payment) => payment.sessionId === sessionId);

const nameOf = ({ purchaseAmount, merchantName }: PendingMastercardPayment): Required<PaymentName> => {
  const amount = formatMoney(purchaseAmount);
  return { amount, to: merchantName, transfer: `card ${amount} ${merchantName}` };
};

const withName = (text: string, { merchantName, purchaseAmount }: PendingMastercardPayment) =>
  `${text}\n${merchantName}, ${formatMoney(purchaseAmount)}`;

export const track = (action: string) => registerMatomoEvent('MasterCard payment', action);

/** A payment that still waits hasn't been approved, so it can be confirmed again without a question. */
const reloadPending = async () => {
  const pending = await loadPendingCardPayments(backgroundBank);
  if (pending.ok) for (const { sessionId } of pending.data) noteRefused(`card payment ${sessionId}`);
};

/** On a slow line, the screen doesn't wait for this. */
const onReloaded = () => void reloadPending();

export const useCardPaymentDecision = () => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { chooseOtherMethod } = useSigning();
  const signInMethod = useAuthenticationMethodSelector();
  const identityCode = useAgreementSelector()?.authenticatedUserCode ?? '';
  /** Set while a control code is to be shown. */
  const [identifyingWith, setIdentifyingWith] = useState<SignChannel | AuthenticationMethods>();
  const identification = useRef<AbortController>(undefined);

  const cancelIdentification = () => identification.current?.abort();
  useEffect(() => () => identification.current?.abort(), []);

  /** If another purchase waits for a decision, it is shown only after the notice. */
  const succeed = async (text: string, payment: PendingMastercardPayment) => {
    const notice = showToast(withName(text, payment), ToastStyle.SUCCESS);
    if (getState().profile.pendingMastercardPayments.length > 0) await notice;
  };

  const fail = async (
    bank: Bank,
    outcome: Failure,
    { payment, text }: { payment: PendingMastercardPayment; text: string },
  ) => {
    const { error } = outcome;
    // The user has left: `useAction` tells them that it wasn't made.
    if (error.kind === 'dropped') return outcome;
    const isUnexplained = error.kind === 'refused' && !error.message;
    // Decided on another phone: this one can't know which way.
    if (isUnexplained && !mayStillWait(await loadPendingCardPayments(bank), payment))
      void showToast(t('paymentConfirmForm.noLongerWaits'), ToastStyle.INFO, { autoClose: false });
    else {
      const style = error.kind === 'unknown' ? ToastStyle.WARNING : ToastStyle.ERROR;
      void showToast(error.message ?? text, style, { autoClose: false });
    }
  };

  /** The outcome's data is the method that identified the cardholder. After a failed finger, they may use another. */
  const identifyWith = async (
    method: OtherMethod | undefined,
    lastMethod: AuthenticationMethods | undefined,
  ): Promise<Outcome<SignChannel>> => {
    const usesBiometrics = lastMethod === AuthenticationMethods.bio;
    identification.current = new AbortController();
    setIdentifyingWith(method ?? (usesBiometrics ? undefined : lastMethod));
    const identity = await identify(method, identification.current.signal);
    setIdentifyingWith(undefined);
    if (identity === 'confirmed') return { ok: true, data: method ?? signInMethod };
    if (identity === 'cancelled') return failure('dropped');
    if (!usesBiometrics) return failure('refused', identity.reason);
    const offer = paymentMethodOffer(method ?? SignChannel.BIO, identity.reason);
    const nextMethod = await chooseOtherMethod(offer);
    return nextMethod ? identifyWith(nextMethod, lastMethod) : failure('dropped');
  };

  const identifyCardholder = async (
    bank: Bank,
    payment: PendingMastercardPayment,
  ): Promise<Outcome<SignChannel>> => {
    if (getState().authentication.masterCardAuth) return { ok: true, data: signInMethod };
    const pending = await loadPendingCardPayments(bank);
    // The user has left: ask for no signature.
    if (!pending.ok && pending.error.kind === 'dropped') return pending;
    if (!mayStillWait(pending, payment)) return failure('refused');

    const lastMethod = getConfiguration().lastPerson?.authenticationMethod;
    const needsOtherMethod = lastMethod === AuthenticationMethods.bio && !payment.bioConfirmEnabled;
    const method = needsOtherMethod ? await chooseOtherMethod() : undefined;
    return needsOtherMethod && !method ? failure('dropped') : identifyWith(method, lastMethod);
  };

  const confirm = useAction(
    async (bank, payment: PendingMastercardPayment) => {
      track('Payment confirm clicked');
      const identified = await identifyCardholder(bank, payment);
      const outcome = identified.ok
        ? await bank.change(authorizeCardPayment, {
            variables: { sessionId: payment.sessionId, identityCode, authenticationMethod: identified.data },
            select: (data) => data.authorizeMastercardPayment,
            pays: [nameOf(payment)],
          })
        : identified;
      endSignInIdentification();
      if (!outcome.ok) {
        const isUnknown = outcome.error.kind === 'unknown';
        const text = isUnknown
          ? withName(t(OUTCOME_UNKNOWN), payment)
          : t('paymentConfirmForm.mastercardPayment.confirmationFailed');
        return fail(bank, outcome, { payment, text });
      }
      forgetCardPayment(payment);
      track('Payment confirm finished');
      await succeed(t('paymentConfirmForm.mastercardPayment.confirmed'), payment);
    },
    {
      name: nameOf,
      onReloaded,
    },
  );

  const decline = useAction(
    async (bank, payment: PendingMastercardPayment) => {
      track('Payment cancel clicked');
      const outcome = await bank.change(cancelCardPayment, {
        variables: { sessionId: payment.sessionId, identityCode },
        select: (data) => data.cancelMastercardPayment,
      });
      if (!outcome.ok)
        return fail(bank, outcome, {
          payment,
          text: unlessUnknown(outcome.error, t('paymentsView.bulkConfirmation.cancelFailure')),
        });
      forgetCardPayment(payment);
      track('Payment cancel successful');
      await succeed(t('paymentConfirmForm.mastercardPayment.cancelled'), payment);
    },
    {
      name: ({ merchantName }) => t('paymentsView.changeNames.cancellation', { name: merchantName }),
      onReloaded,
    },
  );

  return { confirm, decline, identifyingWith, cancelIdentification };
};
