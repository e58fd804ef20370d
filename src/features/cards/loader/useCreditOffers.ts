// Keeps the credit-card offers in the store, and confirms a signed one.

import { useEffect } from 'react';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { loadCreditCardOffer, loadInitialOffer } from '@/banking/offers/offerQueries';
import { CreditCardType } from '@/banking/offers/offerRecords';
import type { CustomerType } from '@/core/enumerations';
import { Events, emit, useEventListener } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { isCompany } from '@/core/store/profileRecords';
import { useTimeout } from '@/core/useTimeout';
import { wait } from '@/core/wait';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/** The bank needs so long, in milliseconds, to show a changed offer. */
const RELOAD_DELAY = 200;

/**
 * Both loaders take no arguments, so they can be handed to a timer as they are.
 */
const loadOffer = () => loadCreditCardOffer(directBank);
const loadInitial = () => loadInitialOffer(directBank);

/**
 * Gives the keys of the title and the details, in that order. Whether the customer is a company
 * matters only for a plastic card.
 */
const signedTexts = (customerType: CustomerType, cardType: string) => {
  if (cardType === CreditCardType.VIRTUAL_CREDIT_CARD)
    return [
      'cardsView.creditCard.virtual.contractSigned',
      'cardsView.creditCard.virtual.activateWhenRecieved',
    ] as const;
  return [
    'cardsView.creditCard.plastic.contractSigned',
    isCompany({ customerType })
      ? 'cardsView.creditCard.plastic.companyActivateWhenRecieved'
      : 'cardsView.creditCard.plastic.activateWhenRecieved',
  ] as const;
};

export const useCreditOffers = () => {
  const { t } = useTranslation();
  const { showResult } = useDialogs();
  const initialOfferTimeout = useTimeout();
  const offerTimeout = useTimeout();

  useEffect(() => {
    void loadOffer();
    void loadInitial();
  }, []);

  // Each query has a timer of its own, so starting one doesn't take the place of the other.
  useEventListener(Events.RELOAD_CC_OFFER, () => {
    initialOfferTimeout.start(loadInitial, RELOAD_DELAY);
    offerTimeout.start(loadOffer, RELOAD_DELAY);
  });

  // Waits within the listener instead of using the timers, so its promise ends only when both
  // offers have been loaded.
  useEventListener(Events.OFFER_TOUCHED, async () => {
    await wait(RELOAD_DELAY);
    await Promise.all([loadOffer(), loadInitial()]);
  });

  useEventListener(Events.CC_OFFER_SIGNED, async (customerType, cardType) => {
    // Started before the dialog, so the offer is read anew while the customer still has the result
    // open.
    offerTimeout.start(loadOffer, RELOAD_DELAY);
    const [title, details] = signedTexts(customerType, cardType);
    // Holds back the refresh and the scrolling until the dialog's promise resolves.
    await showResult({ status: 'success', title: t(title), markup: t(details) });
    // Some banks are slower to show the signature, and the offer could be signed again.
    await Promise.all([requestCardsRefresh(), loadOffer()]);
    // Comes after the refresh, as the new card has to be in the list to be scrolled to. If either
    // request above rejects, the event isn't sent.
    emit(Events.SCROLL_TO_NEW_CREDIT_CARD);
  });
};
