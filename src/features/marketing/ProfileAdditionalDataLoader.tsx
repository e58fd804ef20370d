// Keeps the selected customer's donation agreements and content cards up to date.
import { useEffect, useEffectEvent, useRef } from 'react';
import { Events, useEventListener } from '@/core/events';
import {
  setCharityAgreements,
  setCharityAgreementsLoaded,
  setCharityAgreementsLoading,
} from '@/core/store/donation';
import { useLanguageSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { isBankProfile } from '@/features/profiles/currentCustomer';
import { requestContentCardsRefresh } from '@/platform/customerMessaging';
import { useCharityAgreements } from './donation/useCharityAgreements';
import { useIncomeOvertakeAdvertisement } from './income/useIncomeOvertakeAdvertisement';

const BankProfileLoader = () => {
  const { data: agreements, loading, refetch } = useCharityAgreements();
  const language = useLanguageSelector();
  const loadedLanguage = useRef(language);
  const { showIncomeOvertake } = useIncomeOvertakeAdvertisement();

  useEventListener(Events.RELOAD_CARDS, refetch);
  useEventListener(Events.SHOW_INCOME_OVERTAKE, showIncomeOvertake);

  // The request tells the bank the new language, in which the content cards then come.
  const reload = useEffectEvent(refetch);
  useEffect(() => {
    if (loadedLanguage.current !== language) reload();
    loadedLanguage.current = language;
  }, [language]);

  useEffect(() => {
    dispatch(setCharityAgreementsLoading(loading));
    if (!loading) requestContentCardsRefresh();
  }, [loading]);

  useEffect(() => {
    if (!agreements) return;
    dispatch(setCharityAgreements(agreements));
    dispatch(setCharityAgreementsLoaded());
  }, [agreements]);

  return null;
};

export const ProfileAdditionalDataLoader = () =>
  isBankProfile(useProfileSelector()) ? <BankProfileLoader /> : null;
