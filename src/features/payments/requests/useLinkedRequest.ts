import { useEffect, useEffectEvent, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import type { PaymentRequest } from '@/banking/payments/orderModel';
import { isRequestPaid } from '@/banking/payments/paidRequests';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { directBank } from '@/core/graphql/bank';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { fetchPaymentRequest, parseRequestedPayment } from './readRequest';

type Link = { id?: string; requestedPayment?: string };
type Loaded = { request?: PaymentRequest; isPaid?: boolean; hasFailed?: boolean };

/** What tells one request to pay from another. */
export const requestKeyOf = ({ id, requestedPayment }: Link) => id ?? requestedPayment;

const load = async (link: Link): Promise<Loaded> => {
  const { id, requestedPayment } = link;
  if (requestedPayment) registerMatomoEvent('Request to pay', 'User returned with request to pay deeplink');
  if (await isRequestPaid(directBank, requestKeyOf(link) ?? '')) return { isPaid: true };
  if (requestedPayment && !id) return { request: parseRequestedPayment(requestedPayment) };
  const request = await fetchPaymentRequest(id ?? '');
  return { request, hasFailed: !request };
};

/** The request to pay that a link carries or names. One that is paid already leads home instead. */
export const useLinkedRequest = ({ id, requestedPayment }: Link) => {
  const { showErrorMessage, showTechnicalError } = useErrorMessages();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  const [loaded, setLoaded] = useState<Loaded>();
  const isLink = Boolean(id || requestedPayment);

  const onLoaded = useEffectEvent((result: Loaded) => {
    if (result.isPaid) {
      leaveFinished(() => finishFlow({ name: 'overviewTab' }));
      void showToast(t('paymentForm.requestPaid'), ToastStyle.INFO);
      return;
    }
    if (result.hasFailed) showTechnicalError();
    setLoaded(result);
  });

  useEffect(() => {
    if (!isLink) return;
    let isCurrent = true;
    const stopTelling = tellWhenOverdue(showErrorMessage);
    void load({ id, requestedPayment })
      .then((result) => isCurrent && onLoaded(result))
      .finally(stopTelling);
    return () => {
      isCurrent = false;
      stopTelling();
    };
  }, [isLink, id, requestedPayment, showErrorMessage]);

  return { isLink, isLoading: isLink && !loaded, request: loaded?.request };
};
