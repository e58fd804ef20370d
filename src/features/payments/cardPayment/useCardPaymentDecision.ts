// Approves or declines one card payment: the one that was shown when the button was pressed.

import { useEffect, useRef, useState } from 'react';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useBankAction } from '@/banking/requests/useBankAction';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { type Failure, failure, mutateBank } from '@/core/graphql/request';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { SignChannel } from '@/core/signChannel';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { useAgreementSelector, useAuthenticationMethodSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { OUTCOME_UNKNOWN } from '@/features/payments/confirmation/confirmationOutcome';
import {
  endSignInIdentification,
  forgetCardPayment,
  loadPendingCardPayments,
} from '@/features/signing/pendingCardPayments';
import { useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { AuthorizeMastercardPaymentDocument, CancelMastercardPaymentDocument } from './cardPayment.generated';
import { identify } from './identification';

/** True also when the bank doesn't say. */
const isPending = async ({ sessionId }: PendingMastercardPayment) => {
  const pending = await loadPendingCardPayments();
  return !pending.ok || pending.data.some((payment) => payment.sessionId === sessionId);
};

export const track = (action: string) => registerMatomoEvent('MasterCard payment', action);

/** On a slow line, the screen doesn't wait for this. */
const reload = async () => void loadPendingCardPayments({ inBackground: true });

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

  /** Another purchase to decide on waits for the notice. */
  const succeed = async (text: string, { merchantName, purchaseAmount }: PendingMastercardPayment) => {
    const message = `${text}\n${merchantName}, ${formatMoney(purchaseAmount)}`;
    const notice = showToast(message, ToastStyle.SUCCESS);
    if (getState().profile.pendingMastercardPayments.length > 0) await notice;
  };

  const fail = async ({ error }: Failure, payment: PendingMastercardPayment, text: string) => {
    if (error.kind === 'dropped') return;
    const isUnexplained = error.kind === 'refused' && !error.message;
    // Decided on another phone: this one can't know which way.
    if (isUnexplained && !(await isPending(payment)))
      void showToast(t('paymentConfirmForm.noLongerWaits'), ToastStyle.INFO, { autoClose: false });
    else void showToast(error.message ?? text, ToastStyle.ERROR, { autoClose: false });
  };

  /** The outcome's data is the method that identified the cardholder. */
  const identifyCardholder = async (payment: PendingMastercardPayment) => {
    if (getState().authentication.masterCardAuth) return { ok: true, data: signInMethod } as const;
    if (!(await isPending(payment))) return failure('refused');

    const lastMethod = getConfiguration().lastPerson?.authenticationMethod;
    const usesBiometrics = lastMethod === AuthenticationMethods.bio;
    const needsOtherMethod = usesBiometrics && !payment.bioConfirmEnabled;
    const method = needsOtherMethod ? await chooseOtherMethod() : undefined;
    if (needsOtherMethod && !method) return failure('dropped');

    identification.current = new AbortController();
    setIdentifyingWith(method ?? (usesBiometrics ? undefined : lastMethod));
    const outcome = await identify(method, identification.current.signal);
    setIdentifyingWith(undefined);
    if (outcome === 'confirmed') return { ok: true, data: method ?? signInMethod } as const;
    return failure(outcome === 'cancelled' ? 'dropped' : 'refused');
  };

  const confirm = useBankAction(
    async (payment: PendingMastercardPayment) => {
      track('Payment confirm clicked');
      const identified = await identifyCardholder(payment);
      const outcome = identified.ok
        ? await mutateBank(AuthorizeMastercardPaymentDocument, {
            variables: { sessionId: payment.sessionId, identityCode, authenticationMethod: identified.data },
            select: (data) => data.authorizeMastercardPayment,
          })
        : identified;
      endSignInIdentification();
      if (outcome.ok) forgetCardPayment(payment);
      if (!outcome.ok && identified.ok && outcome.error.isOutcomeUnknown) {
        emit(Events.RETURNED);
        return fail(outcome, payment, t(OUTCOME_UNKNOWN));
      }
      if (!outcome.ok)
        return fail(outcome, payment, t('paymentConfirmForm.mastercardPayment.confirmationFailed'));
      track('Payment confirm finished');
      emit(Events.RETURNED);
      await succeed(t('paymentConfirmForm.mastercardPayment.confirmed'), payment);
    },
    {
      name: ({ purchaseAmount, merchantName }) => ({ amount: formatMoney(purchaseAmount), to: merchantName }),
      reload,
    },
  );

  const decline = useBankAction(
    async (payment: PendingMastercardPayment) => {
      track('Payment cancel clicked');
      const outcome = await mutateBank(CancelMastercardPaymentDocument, {
        variables: { sessionId: payment.sessionId, identityCode },
        select: (data) => data.cancelMastercardPayment,
      });
      if (outcome.ok) forgetCardPayment(payment);
      if (!outcome.ok)
        return fail(
          outcome,
          payment,
          unlessUnknown(outcome.error, t('paymentsView.bulkConfirmation.cancelFailure')),
        );
      track('Payment cancel successful');
      await succeed(t('paymentConfirmForm.mastercardPayment.cancelled'), payment);
    },
    {
      name: ({ merchantName }) => t('paymentsView.changeNames.cancellation', { name: merchantName }),
      reload,
    },
  );

  return { confirm, decline, identifyingWith, cancelIdentification };
};
