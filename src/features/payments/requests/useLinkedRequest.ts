/*
 * Turns a link into a request to pay, either by parsing the text the link carries or by fetching
 * it by id. An effect runs `load`, which asks about an earlier payment, then fills `loaded` or
 * leaves for the overview. The returned loading flag, request and retry are all derived from
 * `loaded`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { findEntryDay } from '@/banking/payments/enteredRequests';
import type { PaymentRequest } from '@/banking/payments/orderModel';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { formatDay } from '@/core/dates';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { fetchPaymentRequest, parseRequestedPayment } from './readRequest';

type Link = { id?: string; requestedPayment?: string };

/** What tells one request to pay from another. */
export const requestKeyOf = ({ id, requestedPayment }: Link) => id ?? requestedPayment;

/** The request to pay that a link carries or names. Whoever has entered a payment for it before is asked first. */
export const useLinkedRequest = (link: Link) => {
  const { id, requestedPayment } = link;
  const { showErrorMessage } = useErrorMessages();
  const { confirm, inform } = useDialogs();
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  const [loaded, setLoaded] = useState<{ request?: PaymentRequest; hasFailed?: boolean }>();
  const [retries, setRetries] = useState(0);
  const isLink = Boolean(id || requestedPayment);

  const isWanted = async () => {
    const day = await findEntryDay(requestKeyOf(link) ?? '');
    if (!day) return true;
    const title = t('paymentForm.requestEntered.title', { date: formatDay(day) });
    return confirm({ title, details: t('paymentForm.requestEntered.details'), status: 'warning' });
  };

  // An effect event reads the latest link and `retries` without making them dependencies of the
  // effect. Each await can outlast the run that started it, so `isCurrent` is checked again before
  // anything is shown or left.
  const load = useEffectEvent(async (isCurrent: () => boolean) => {
    if (requestedPayment) registerMatomoEvent('Request to pay', 'User returned with request to pay deeplink');
    // A retry skips the question, as it was answered before the first fetch.
    const isOpened = retries > 0 || (await isWanted());
    if (!isCurrent()) return;
    const goHome = () => leaveFinished(() => finishFlow({ name: 'overviewTab' }));
    if (!isOpened) return goHome();
    if (!id) return setLoaded({ request: parseRequestedPayment(requestedPayment ?? '') });
    const request = await fetchPaymentRequest(id);
    if (!isCurrent()) return;
    // Three outcomes: a request is shown, `undefined` counts as a failure and offers `retry`, and
    // `null` means the request is gone, so the user is taken home and told.
    if (request !== null) return setLoaded({ request, hasFailed: !request });
    if (goHome())
      inform({ title: t('paymentForm.requestGone.title'), body: t('paymentForm.requestGone.details') });
  });

  const retry = () => {
    // Clearing `loaded` brings back the loading state, and the new count, such as 0 to 1, reruns
    // the effect.
    setLoaded(undefined);
    setRetries(retries + 1);
  };

  useEffect(() => {
    if (!isLink) return;
    let isCurrent = true;
    const stopTelling = tellWhenOverdue(showErrorMessage);
    void load(() => isCurrent).finally(stopTelling);
    return () => {
      // Ends this run only: the next one has its own flag.
      isCurrent = false;
      stopTelling();
    };
  }, [isLink, retries, showErrorMessage]);

  return {
    isLink,
    isLoading: isLink && !loaded,
    request: loaded?.request,
    /** Given if the request couldn't be loaded. */
    retry: loaded?.hasFailed ? retry : undefined,
  };
};
