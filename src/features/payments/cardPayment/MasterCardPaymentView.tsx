// A card payment on the web that waits for its cardholder's approval.

import { useNavigation } from '@react-navigation/native';
import { Fragment, useEffect, useEffectEvent, useLayoutEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { bankTime } from '@/core/clock';
import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { PendingMastercardPayment } from '@/core/store/profileRecords';
import { useAuthenticationStateSelector, usePendingMastercardPayments } from '@/core/store/selectors';
import { noop } from '@/core/values';
import {
  endSignInIdentification,
  forgetCardPayment,
  storePendingCardPayments,
} from '@/features/signing/pendingCardPayments';
import { GetPendingMastercardPaymentsDocument } from '@/features/signing/pendingCardPayments.generated';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { useTranslation } from '@/i18n/useTranslation';
import * as appState from '@/platform/appState';
import { dismissNotifications } from '@/platform/notifications';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useUnaskedScreen } from '@/ui/navigation/unasked';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { followCardPayment } from './shownCardPayment';
import { track, useCardPaymentDecision } from './useCardPaymentDecision';

const TEXTS = 'paymentConfirmForm.mastercardPayment';
const SECOND = 1000;

/**
 * Whole seconds from now until the end, cut and not rounded: with 4,600 ms left it gives 4. Past
 * the end it stays at 0, and a date that cannot be parsed gives NaN, which the fallback also turns
 * into 0.
 */
const secondsUntil = (validTo: string, now: number) =>
  Math.max(0, Math.trunc((Date.parse(validTo) - now) / SECOND) || 0);

/** How many seconds before its end the bank is asked whether the payment still waits. */
const LAST_MOMENTS = 5;
/** How many milliseconds after its end the bank is still asked. */
const LONGEST_CHECK = 15 * SECOND;

/**
 * The keys are the values that the reducer's ending can take, since the ending picks its text here
 * when the screen closes.
 */
const endings = {
  expired: `${TEXTS}.timeout`,
  decidedElsewhere: 'paymentConfirmForm.noLongerWaits',
} as const;

interface CountdownProps {
  validTo: string;
  /** Called every second from the last moments on. */
  onLastMoment: () => void;
}

/**
 * Holds the ticking time in its own state, so a tick by itself renders this part again and not the
 * whole screen.
 */
const Countdown = ({ validTo, onLastMoment }: CountdownProps) => {
  const { t } = useTranslation();
  const [now, setNow] = useState(bankTime);

  // An effect event reads the newest props, so the one interval set up on mount goes on correctly
  // when another payment brings a new end and a new callback.
  const onTick = useEffectEvent(() => {
    setNow(bankTime());
    // The time is read anew, as the state still holds that of the last render. Seconds are cut, so
    // 5.9 s counts as 5 and the calls begin just under six seconds before the end. They go on
    // after it, where the result is 0.
    if (secondsUntil(validTo, bankTime()) <= LAST_MOMENTS) onLastMoment();
  });
  useEffect(() => {
    const timer = setInterval(() => onTick(), SECOND);
    return () => clearInterval(timer);
  }, []);

  // The trim removes the space that is left over when the text for the unit is empty.
  return (
    <View role="timer">
      <Text variant="L13" tone="secondary" align="center">
        {t(`${TEXTS}.timeLeft`)}
      </Text>
      <Text variant="P24" align="center">
        {`${secondsUntil(validTo, now)} ${t(`${TEXTS}.seconds`)}`.trim()}
      </Text>
    </View>
  );
};

const Purchase = ({ payment }: { payment: PendingMastercardPayment }) => {
  const { t } = useTranslation();
  const { merchantName, purchaseAmount, cardLastDigits } = payment;
  return (
    <>
      <View>
        <Text variant="L13" tone="secondary" align="center">
          {t(`${TEXTS}.beneficiary`)}
        </Text>
        <Text variant="P20" align="center">
          {merchantName}
        </Text>
      </View>
      <View style={styles.bubble}>
        <PaymentBubble name={merchantName}>
          <Text variant="L13" tone="secondary" align="center">
            {t('paymentForm.paymentAmount')}
          </Text>
          <PaymentAmount amount={purchaseAmount.value} />
          <Text variant="L13" align="center">
            {purchaseAmount.currency}
          </Text>
          <Text variant="L13" tone="secondary" align="center">
            {t(`${TEXTS}.card`, { lastDigits: cardLastDigits })}
          </Text>
        </PaymentBubble>
      </View>
    </>
  );
};

/**
 * The bank's answers are stored and also handed to the reducer, which gets the stored list as
 * well. It keeps the one payment on the screen and, once that is gone, the reason. The user's
 * decision and the question of the last moments are reported to it too, because they change what a
 * disappearance means. With nothing left to show, the screen closes itself.
 */
export const MasterCardPaymentView = ({ route: { params } }: ScreenProps<'MasterCardPaymentView'>) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { verificationCode } = useAuthenticationStateSelector();
  const pending = usePendingMastercardPayments();
  // An announced payment may be gone before it could be shown. The ending set from the start then
  // gives the user a reason when the screen closes.
  const [{ payment, ending }, follow] = useReducer(followCardPayment, {
    payment: pending[0],
    ending: params?.isAnnounced ? 'decidedElsewhere' : undefined,
  });
  const query = useBankQuery(GetPendingMastercardPaymentsDocument, {
    select: (data) => data.getPendingMastercardPayments,
    allowPartial: false,
    reloadOn: [Events.MASTERCARD_PENDING_PAYMENTS],
    // The answer itself goes to the reducer besides the list, as it proves what the bank still
    // listed at that time. That is how an expiry is told from a decision made elsewhere.
    onData: (waiting) => {
      storePendingCardPayments(waiting);
      follow({ type: 'answered', waiting });
    },
  });
  const { confirm, decline, identifyingWith, cancelIdentification } = useCardPaymentDecision();
  const isBusy = confirm.isRunning || decline.isRunning;
  useUnaskedScreen(payment?.sessionId);

  // While the user confirms or declines a payment, it stays on the screen, whatever else arrives.
  useLayoutEffect(() => {
    // Because isBusy is a dependency, a list that was held back is followed as soon as the action
    // ends, even if the list has not changed since.
    if (!isBusy) follow({ type: 'listed', waiting: pending, now: bankTime() });
  }, [pending, isBusy]);

  const reload = useEffectEvent(query.refetch);
  useEffect(() => {
    track('Modal opened');
    // After a return to the foreground the bank is asked again, so that a payment which came or
    // went meanwhile is noticed.
    const foreground = appState.addListener((state) => state === 'active' && reload());
    return () => {
      foreground.remove();
      track('Modal closed');
      endSignInIdentification();
      // The message that wakes the application leaves a notification without a body behind.
      dismissNotifications(({ title, body }) => Boolean(title) && !body).catch(noop);
    };
  }, []);

  // An empty list is not enough: until the bank has answered, the data is undefined and the screen
  // stays open to show loading or a failure.
  const isNothingLeft = !payment && pending.length === 0 && query.data !== undefined;
  // As an effect event it reads the current ending without making it a dependency, so a change of
  // the ending alone cannot navigate back a second time.
  const leave = useEffectEvent(() => {
    leaveFinished(() => navigation.goBack(), { keepsOrigin: true });
    if (ending) void showToast(t(endings[ending]), ToastStyle.INFO);
  });
  useEffect(() => {
    if (isNothingLeft) leave();
  }, [isNothingLeft]);

  const onDecide = (action: typeof confirm) => () => {
    if (!payment) return;
    // Reported before the action starts, so that the payment's disappearance is not explained as
    // an expiry or as a decision made elsewhere.
    follow({ type: 'decided' });
    void action.run(payment);
  };

  const onLastMoment = () => {
    // A running confirmation or cancellation settles the payment itself, so the end of its time
    // must not take it off the screen meanwhile.
    if (isBusy || !payment) return;
    // The payment has ended, and the line is too slow for the bank to say so: close it without an answer.
    if (bankTime() - Date.parse(payment.validTo) > LONGEST_CHECK) return forgetCardPayment(payment);
    // The ticks come every second, and a slow answer must not pile up further requests.
    if (query.loading) return;
    // Marks the moment from which an answer counts as proof that the payment waited until its end.
    // It comes before the request, so older answers are left out.
    follow({ type: 'asked' });
    void query.refetch();
  };

  // Has to stay below all the hooks, whose order may not change between renders. The countdown is
  // unmounted while the code is shown, so no last moments are reported then.
  if (identifyingWith)
    return (
      <VerificationCodeView
        code={verificationCode}
        method={identifyingWith}
        onCancel={cancelIdentification}
      />
    );

  // The query lends its loading and error state, while its data is replaced by the reducer's
  // payment. A new answer therefore does not swap the purchase under the user's finger.
  return (
    <Screen
      back="close"
      title={t(`${TEXTS}.confirmPayment`)}
      centered
      contentStyle={styles.page}
      footer={
        payment && (
          // A press that began on one payment's button must not end on the next one's.
          <Fragment key={payment.sessionId}>
            <PrimaryButton
              title={t(`${TEXTS}.confirm`)}
              handleClick={onDecide(confirm)}
              loading={confirm.isRunning}
              disabled={decline.isRunning}
            />
            <TransparentButton
              title={t('paymentConfirmForm.cancel')}
              handleClick={onDecide(decline)}
              disabled={isBusy}
            />
          </Fragment>
        )
      }
    >
      <QueryView query={{ ...query, data: payment }} skeleton={<FullScreenLoader />}>
        {(shown) => (
          <>
            <Purchase payment={shown} />
            <Countdown validTo={shown.validTo} onLastMoment={onLastMoment} />
          </>
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { gap: Sizing.spacer.large },
  bubble: { alignItems: 'center' },
});
