// A payment that the bank will make by itself: paid now instead, or cancelled.
import { useNavigation } from '@react-navigation/native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { FailureButton } from '@/banking/payments/FailureButton';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { PaymentConfirmationPane } from '@/banking/payments/PaymentConfirmationPane';
import { type ListedPayment, offers } from '@/banking/payments/paymentLists';
import { isAutomated, PaymentActions } from '@/banking/payments/paymentRecords';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Screen } from '@/ui/layout/Screen';
import { useAwaitingPayment } from './awaitingPayments';
import { ConsolidatedPayment } from './ConsolidatedPayment';
import { RlpPaymentCancelButton } from './RlpPaymentCancelButton';
import { usePayNow } from './usePayNow';

/**
 * Where `isAutomated` holds, the footer offers to pay at once through `usePayNow` or to cancel the
 * coming payment. Any other payment goes as it is to the confirmation screen.
 */
const AutomatedPayment = ({ payment }: { payment: ListedPayment }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const pay = usePayNow();

  const isByItself = isAutomated(payment);
  // Approving and cancelling are offered separately, so an automated payment may show both
  // buttons, one or none.
  const mayApprove = offers(payment, PaymentActions.APPROVE);
  // Serves as the title only when the payment isn't automated; a user who may approve such a
  // payment gets no title.
  const waitingTitle = mayApprove ? undefined : t('automatedPayments.title.waitsForSecondApproval');

  // The order is put in the store before the navigation, so that it is already there when the
  // confirmation screen opens.
  const confirm = () => {
    dispatch(setPaymentOrder(payment));
    navigation.navigate('PaymentConfirmation', { id: payment.id });
  };

  // While `pay` runs, the cancel button is disabled, so that a payment can't be cancelled from
  // here in the middle of being paid.
  return (
    <Screen
      title={isByItself ? payment.name : waitingTitle}
      right={
        payment.failureMessage ? (
          <FailureButton message={t('automatedPayments.failureDetails.details')} />
        ) : null
      }
      footer={
        isByItself ? (
          <>
            {mayApprove ? (
              <PrimaryButton
                title={t('automatedPayments.payRightNow')}
                handleClick={() => pay.run(payment)}
                loading={pay.isRunning}
              />
            ) : null}
            {offers(payment, PaymentActions.CANCEL) ? (
              <RlpPaymentCancelButton payment={payment} disabled={pay.isRunning} />
            ) : null}
          </>
        ) : (
          <>
            <PrimaryButton
              title={t('paymentConfirmForm.confirm')}
              handleClick={confirm}
              automationId={AutomationIds.confirmBtn}
            />
            <PaymentCancelButton payment={payment} secondaryButton />
          </>
        )
      }
    >
      <PaymentConfirmationPane payment={payment} shouldShowConfirmationNotAllowedPanel={false} />
    </Screen>
  );
};

/**
 * The record's `clazz` picks the view once it has loaded: a `JOINT` payment has parts to list, and
 * everything else gets the plain screen.
 */
const LoadedPayment = ({ id }: { id: string }) => (
  <WithRecord query={useAwaitingPayment(id)} title="" start="paymentsTab">
    {(payment) =>
      payment.clazz === PaymentClass.JOINT ? (
        <ConsolidatedPayment payment={payment} />
      ) : (
        <AutomatedPayment payment={payment} />
      )
    }
  </WithRecord>
);

/**
 * Without parameters there is no id to look up. The check stays outside `LoadedPayment` because a
 * hook can't be called conditionally, and that one needs an id.
 */
export const AutomatedPaymentDetailsView = ({ route: { params } }: ScreenProps<'AutomatedPaymentDetails'>) =>
  params ? <LoadedPayment id={params.id} /> : <Redirect to="paymentsTab" />;
