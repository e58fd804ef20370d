// Decides what the form starts from: nothing, the store's template, or a link's request to pay.
import { useEffect, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { recallUrgency } from '@/banking/payments/urgentPayments';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { useCustomerNumberSelector, useProfileLoadedSelector } from '@/core/store/selectors';
import { dispatch, getState, useSelector } from '@/core/store/store';
import { PaymentConfirmationView } from '@/features/payments/confirmation/lazyConfirmation';
import type { Template } from '@/features/payments/recipients/useRecipientActions';
import { MoneyRequestView } from '@/features/payments/requests/MoneyRequestView';
import { useLinkedRequest } from '@/features/payments/requests/useLinkedRequest';
import type { PaymentFormParams } from '@/features/payments/routes';
import { useSavedPayments } from '@/features/payments/saved/savedPaymentsApi';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { Screen } from '@/ui/layout/Screen';
import { FailedPayment } from './FailedPayment';
import { PaymentForm } from './PaymentForm';
import { SavedPaymentForm } from './SavedPaymentForm';

/**
 * Finds the saved payment by its id in the loaded list. Until the list has come, or when no entry
 * has that id, saved is undefined, and WithRecord gets the query with that in place of the list.
 */
const OpenedSavedPayment = ({ params }: { params: PaymentFormParams }) => {
  const query = useSavedPayments();
  const saved = query.data?.find(({ id }) => id === params.savedPaymentId);
  return (
    <WithRecord query={{ ...query, data: saved }} title="" start="paymentsTab">
      {(saved) => <SavedPaymentForm saved={saved} />}
    </WithRecord>
  );
};

const Loading = () => (
  <Screen>
    <CustomLoader />
  </Screen>
);

/** Follows the waiting payment in the store: another phone may change it while the form is open. */
const WaitingPaymentForm = ({ params, opened }: { params: PaymentFormParams; opened: Template | null }) => {
  const id = opened?.id ?? '';
  const current = useSelector(({ paymentOrder }) => paymentOrder[id]);
  // Undefined means that the answer is still awaited. It is wrapped in an object because the
  // remembered urgency can itself be undefined, which must not look like waiting.
  const [remembered, setRemembered] = useState<{ isUrgent?: boolean }>();
  useEffect(() => {
    void recallUrgency(id).then((isUrgent) => setRemembered({ isUrgent }));
  }, [id]);
  if (!remembered) return <Loading />;
  // The store's payment wins, so a change made meanwhile reaches the form. When the store has none
  // under this id, the one the form was opened with is used.
  return <PaymentForm params={params} template={current ?? opened} isUrgent={remembered.isUrgent} />;
};

/**
 * The order of the checks matters: loading and retrying come before the modes, and the change of
 * customer comes before the modes that read the template.
 */
const OpenedForm = ({ params }: { params: PaymentFormParams }) => {
  const { isLink, isLoading, request, retry } = useLinkedRequest(params);
  const isProfileLoaded = useProfileLoadedSelector();
  const customerNumber = useCustomerNumberSelector();
  // Taken once, when the form opens. Later changes to the store's template don't reach it, and the
  // customer number kept beside it shows whether the template still fits the current customer.
  const [opened] = useState(() => ({ customerNumber, template: getState().selectedPayment.paymentOrder }));

  if (isLoading || !isProfileLoaded) return <Loading />;
  if (retry) {
    return (
      <Screen>
        <LoadingFailed onRetry={retry} />
      </Screen>
    );
  }
  // The key makes a change of customer start with empty fields.
  if (params.mode === 'askForMoney') return <MoneyRequestView key={customerNumber} {...params} />;
  // The template, and what the form was opened to do with it, belong to the previous customer.
  if (!isLink && opened.customerNumber !== customerNumber)
    return <PaymentForm key={customerNumber} params={{}} />;
  if (params.mode === 'changeSaved') return <OpenedSavedPayment params={params} />;
  const { template } = opened;
  if (params.mode === 'change') return <WaitingPaymentForm params={params} opened={template} />;
  // Checking for dueDate narrows the template to an order, which has the actions to look at. When
  // approval is not offered, the payment is shown without a form. A template of another shape goes
  // on to the form below.
  if (params.mode === 'payAgain' && template && 'dueDate' in template)
    if (!offers(template, PaymentActions.APPROVE)) return <FailedPayment payment={template} />;
  // Without a loaded request, the id and the requested payment are removed from the parameters, so
  // the form does not treat an ordinary payment as a requested one.
  return (
    <PaymentForm
      key={customerNumber}
      params={request ? params : { ...params, id: undefined, requestedPayment: undefined }}
      template={isLink || params.mode === 'payNewRecipient' ? null : template}
      request={request}
    />
  );
};

/**
 * Remounts the form for new parameters and leads away while the customer is blocked. An empty list
 * of accounts blocks once the profile has loaded, unless the form was opened for a child's
 * deposit.
 */
export const NewPaymentFormView = ({ route: { params } }: ScreenProps<'NewPaymentForm'>) => {
  // Home, where this leads, says what has to be done before the customer can pay.
  const isBlocked = useSelector(
    ({ profile }) =>
      !profile.agreementsLoading &&
      (profile.currentProfile.isFakeVarnelProfile ||
        profile.showClientDetailsUpdate ||
        (profile.profileLoaded && profile.currentProfile.accounts.length === 0 && !params.childDeposit)),
  );
  // Navigating to the open form, by a link for instance, only changes its parameters: it has to start over.
  const [opening, setOpening] = useState({ params, count: 0 });
  // Set while rendering, so React starts again before the old form is shown with new parameters.
  // The count, say from 0 to 1, is the key below and gives a fresh form with a fresh snapshot of
  // the template.
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });

  useEffect(() => {
    // Runs also when the customer becomes blocked while the form is already open.
    if (isBlocked) finishFlow({ name: 'overviewTab' });
  }, [isBlocked]);
  useEffect(() => void PaymentConfirmationView.prefetch(), []);
  // The inner function is the cleanup: the template is cleared on leaving, so that the next form
  // does not start from it.
  useEffect(() => () => void dispatch(setPaymentTemplate(null)), []);

  return <OpenedForm key={opening.count} params={opening.params} />;
};
