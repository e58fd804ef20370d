import { useEffect, useEffectEvent, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { PaymentRequest } from '@/banking/payments/orderModel';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { getItemData, REQUESTED_PAYMENT, removeItemData } from '@/core/storage';
import { onSignOut } from '@/core/store/onSignOut';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { fetchPaymentRequest, parseRequestedPayment } from './readRequest';

type Link = { id?: string; requestedPayment?: string };
type Loaded = { request?: PaymentRequest; isPaid?: boolean; hasFailed?: boolean };

onSignOut(() => void removeItemData(REQUESTED_PAYMENT));

const load = async ({ id, requestedPayment }: Link): Promise<Loaded> => {
  if (requestedPayment) {
    registerMatomoEvent('Request to pay', 'User returned with request to pay deeplink');
    const isPaid = (await getItemData(REQUESTED_PAYMENT)) === requestedPayment;
    if (isPaid || !id) return { isPaid, request: parseRequestedPayment(requestedPayment) };
  }
  const request = await fetchPaymentRequest(id ?? '');
  return { request, hasFailed: !request };
};

/** The request to pay that a link carries or names. One that was just paid leads home instead. */
export const useLinkedRequest = ({ id, requestedPayment }: Link) => {
  const { showTechnicalError } = useErrorMessages();
  const [loaded, setLoaded] = useState<Loaded>();
  const isLink = Boolean(id || requestedPayment);

  const onLoaded = useEffectEvent((result: Loaded) => {
    if (result.isPaid) return finishFlow({ name: 'overviewTab' });
    if (result.hasFailed) showTechnicalError();
    setLoaded(result);
  });

  useEffect(() => {
    if (!isLink) return;
    let isCurrent = true;
    void load({ id, requestedPayment }).then((result) => isCurrent && onLoaded(result));
    return () => {
      isCurrent = false;
    };
  }, [isLink, id, requestedPayment]);

  return { isLink, isLoading: isLink && !loaded, request: loaded?.request };
};
