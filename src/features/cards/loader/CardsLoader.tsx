// Keeps the selected profile's cards, offers, donation agreements and bonus in the store.
import { useEffect } from 'react';
import { Events, useEventListener } from '@/core/events';
import {
  setCharityAgreements,
  setCharityAgreementsLoaded,
  setCharityAgreementsLoading,
} from '@/core/store/donation';
import { profileInitialState, setOvBonusPoints } from '@/core/store/profile';
import { useCardsSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { filterNullValues } from '@/core/values';
import { CardsOverviewView } from '@/features/cards/overview/lazyOverview';
import { useCardSecrets } from '@/features/cards/secrets/useCardSecrets';
import { useWalletOffer } from '@/features/cards/wallet/useWalletOffer';
import { isBankProfile } from '@/features/profiles/currentCustomer';
import {
  useBonusPoints,
  useBonusPointsForNonUser,
  useGetAdditionalProfileData,
} from '@/features/profiles/reservations';
import { useCardList } from './useCardList';
import { useCreditOffers } from './useCreditOffers';

const useStoredBonus = ({ data, refetch }: ReturnType<typeof useBonusPoints>) => {
  useEventListener(Events.RELOAD_CARDS, refetch);
  useEffect(() => {
    if (data) dispatch(setOvBonusPoints({ ...profileInitialState.ovBonusPoints, ...filterNullValues(data) }));
  }, [data]);
};

const useDonationAgreements = () => {
  const { data, loading, refetch } = useGetAdditionalProfileData();
  useEventListener(Events.RELOAD_CHARITY_AGREEMENTS, refetch);
  useEventListener(Events.RELOAD_CARDS, refetch);

  useEffect(() => {
    dispatch(setCharityAgreementsLoading(loading));
  }, [loading]);

  // Null is a part that failed, not "no agreements".
  const agreements = data?.charityAgreements;
  useEffect(() => {
    if (!agreements) return;
    dispatch(setCharityAgreements(agreements));
    dispatch(setCharityAgreementsLoaded());
  }, [agreements]);
};

const BankProfileLoader = () => {
  const { customerType, personalCode } = useProfileSelector();
  const { showPin } = useCardSecrets();
  useCreditOffers();
  useDonationAgreements();
  useStoredBonus(useBonusPoints(customerType, personalCode));
  useWalletOffer();
  useEventListener(Events.SHOW_CARD_PIN, showPin);
  return null;
};

const LoyaltyProfileLoader = () => {
  useStoredBonus(useBonusPointsForNonUser());
  return null;
};

export const CardsLoader = () => {
  const profile = useProfileSelector();
  const hasCards = useCardsSelector().length > 0;
  useCardList();
  useEffect(() => {
    if (hasCards) void CardsOverviewView.prefetch();
  }, [hasCards]);

  if (isBankProfile(profile)) return <BankProfileLoader />;
  return profile.isFakeVarnelProfile ? <LoyaltyProfileLoader /> : null;
};
