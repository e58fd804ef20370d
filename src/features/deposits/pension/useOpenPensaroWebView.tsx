// Hands the customer over to the pension partner's pages, and opens the form that they ask for.
import { useNavigation } from '@react-navigation/native';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { useAction } from '@/banking/requests/useAction';
import { useRegularPaymentAgreements } from '@/banking/standing/regularPayments';
import { UserPermission } from '@/core/enumerations';
import { failure, selectCustomerNumber } from '@/core/graphql/request';
import { systemCurrency } from '@/core/money/basics';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch, getState } from '@/core/store/store';
import { partnerHandover } from '@/features/auth/tokens/tokenExchange';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import type { WebViewMessage } from '@/ui/web/pageMessages';
import { WebViewContent } from '@/ui/web/WebViewContent';
import {
  PENSION_REGISTRAR,
  PensaroEventType,
  type PensaroPayment,
  type PensaroPillar,
  readPayment,
  toPartnerAddress,
} from './pensaro';

const trackReturn = (form: string) => {
  track(`Pensaro webview closed with an event, navigating to ${form} payment form`);
  track('Returned from Pensaro webview, redirecting to recurringPayment form');
};

/**
 * Returns an action that gets a handover address, turns it into the pillar's address and shows it
 * in a sheet. A message from the page closes the sheet and fills one of two forms: the standing
 * order travels in the navigation parameters, the single payment through the store.
 */
export const useOpenPensaroWebView = () => {
  const navigation = useNavigation();
  // While the agreements are loading or have failed to load, the list is empty. The count is then
  // 0, and `toPartnerAddress` leaves it out of the address.
  const standingOrders = useRegularPaymentAgreements().data ?? [];
  const { showSheet } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { language } = useTranslation();

  // The right is read when the message arrives, not when the sheet opens. Without the full right
  // an error is shown and no form opens.
  const openStandingOrder = ({ accountNumber, currency, ...payment }: PensaroPayment) => {
    if (getState().profile.currentProfile.rights.regularPayment !== UserPermission.FULL)
      return showErrorMessage('pension.standingOrderRightMissing');
    trackReturn('recurring');
    navigation.navigate('RecurringPaymentAgreementDetails', {
      newAgreement: true,
      beneficiaryName: payment.recipientName,
      beneficiaryAccount: { accountNumber, currency },
      description: payment.description,
      externalReference: payment.reference,
      startDate: payment.firstPaymentDate,
    });
  };

  // The form gets only its mode through navigation, so the template has to be in the store before
  // `navigate`. The currency is the system's, even if the message names another.
  const openPayment = ({ recipientName, accountNumber, description, reference }: PensaroPayment) => {
    trackReturn('new');
    const order = createEmptyOrder(getState().profile.currentAccount, '', {
      accountNumber,
      currency: systemCurrency,
    });
    dispatch(
      setPaymentTemplate({
        ...order,
        beneficiaryName: recipientName,
        description,
        beneficiaryReference: reference,
      }),
    );
    navigation.navigate('NewPaymentForm', { mode: 'pay' });
  };

  // The type comes from the page and may be anything, so it is turned into text and cut to 50
  // characters before it is tracked.
  const handleMessage = (message: WebViewMessage) => {
    if (message.type === PensaroEventType.newRecurringPayment) openStandingOrder(readPayment(message));
    else if (message.type === PensaroEventType.newPayment) openPayment(readPayment(message));
    else track(`Pensaro webview closed with an unknown event type (${String(message.type).slice(0, 50)})`);
  };

  return useAction(async (bank, pillar: PensaroPillar) => {
    const count = standingOrders.filter(
      ({ beneficiaryName }) => beneficiaryName === PENSION_REGISTRAR,
    ).length;
    // Remembered before the wait, to be compared after it: the customer may be switched while the
    // handover is on its way.
    const customerNumber = selectCustomerNumber(getState());
    // A rejected exchange becomes an empty text, which `toPartnerAddress` doesn't accept as a web
    // address, so it ends as 'refused' below.
    const handover = await bank.waitFor(() =>
      partnerHandover(getState().tokens.accessToken ?? '', language).catch(() => ''),
    );
    // Has to stand between the wait and the sheet. Otherwise pages requested for one customer
    // could open after the user has left or switched to another.
    if (bank.wait?.hasBeenLeft() || selectCustomerNumber(getState()) !== customerNumber)
      return failure('dropped');
    const uri = toPartnerAddress(handover, pillar, count);
    if (!uri) {
      track(`Pensaro ${pillar}-pillar handover failed`);
      return failure('refused');
    }
    track(`Opening Pensaro ${pillar}-pillar webview`);
    // The action waits here until the sheet's promise settles, so it counts as running while the
    // partner's pages are open.
    await showSheet(({ onClose }) => (
      <WebViewContent
        uri={uri}
        token=""
        noHeader
        handleEvent={(message) => {
          // The sheet is told to close before the form is opened, so that the form isn't left
          // behind the partner's page.
          onClose();
          handleMessage(message);
        }}
      />
    ));
    track(`Pensaro ${pillar}-pillar webview closed`);
  });
};
