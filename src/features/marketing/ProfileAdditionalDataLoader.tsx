// Keeps the selected customer's donation agreements, card payment count and content cards up to date.
import { useEffect, useEffectEvent, useRef } from 'react';
import { Events, useEventListener } from '@/core/events';
import { setCharityAgreementsLoading } from '@/core/store/donation';
import { setCurrentMonthTransactionsCount } from '@/core/store/misc';
import { useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { isBankProfile } from '@/features/profiles/currentCustomer';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { requestContentCardsRefresh } from '@/platform/customerMessaging';
import { useCharityAgreements } from './donation/useCharityAgreements';
import { useIncomeOvertakeAdvertisement } from './income/useIncomeOvertakeAdvertisement';

/**
 * Draws nothing; it is mounted for its query, listeners and effects.
 */
const BankProfileLoader = () => {
  const query = useGetAdditionalProfileData({ cache: true });
  const { loading, refetch } = useCharityAgreements(query);
  const count = query.data?.currentMonthTransactionsCount;
  const { language } = useTranslation();
  // Starts with the language at mount, so the first run of the language effect returns without a
  // second request.
  const loadedLanguage = useRef(language);
  // Raised by a change of language and lowered when the reload it caused has ended. A ref is
  // enough, as nothing drawn depends on it.
  const areCardsStale = useRef(false);
  const { showIncomeOvertake } = useIncomeOvertakeAdvertisement();

  useEventListener(Events.RELOAD_CARDS, refetch);
  useEventListener(Events.RELOAD_PAYBACK_COUNT, refetch);
  useEventListener(Events.SHOW_INCOME_OVERTAKE, showIncomeOvertake);

  // The request tells the bank the new language, in which the content cards then come.
  const reload = useEffectEvent(refetch);
  useEffect(() => {
    if (loadedLanguage.current === language) return;
    loadedLanguage.current = language;
    areCardsStale.current = true;
    reload();
  }, [language]);

  // A change of language sets the flag and refetches. When loading turns true, this only updates
  // the store; when it turns false, the cards are refreshed once. Other reloads find the flag down
  // and leave the cards alone.
  useEffect(() => {
    dispatch(setCharityAgreementsLoading(loading));
    if (loading || !areCardsStale.current) return;
    areCardsStale.current = false;
    requestContentCardsRefresh();
  }, [loading]);

  useEffect(() => {
    // Tests the type because 0 is a real count; before data arrives the store keeps its value.
    if (typeof count === 'number') dispatch(setCurrentMonthTransactionsCount(count));
  }, [count]);

  return null;
};

/**
 * Two components, since hooks cannot be called conditionally: other profiles never mount the
 * query.
 */
export const ProfileAdditionalDataLoader = () =>
  isBankProfile(useProfileSelector()) ? <BankProfileLoader /> : null;
