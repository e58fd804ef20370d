import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { isUndecided } from '@/banking/offers/offerRecords';
import { Events, emit } from '@/core/events';
import { useCCOfferSelector, useProfileSelector } from '@/core/store/selectors';

const INTERVAL = 5000;

/** Reloads the offers whenever the screen comes into view and, while the bank decides on an application, in view. */
export const useOfferWatch = () => {
  const isInView = useIsFocused();
  const isAwaited = isUndecided(useCCOfferSelector().ccOffer);
  const { customerType } = useProfileSelector();
  const reload = useEffectEvent(() => emit(Events.RELOAD_CC_OFFER, customerType));

  useEffect(() => {
    if (isInView) reload();
  }, [isInView]);

  useEffect(() => {
    if (!isInView || !isAwaited) return;
    const timer = setInterval(() => reload(), INTERVAL);
    return () => clearInterval(timer);
  }, [isInView, isAwaited]);
};
