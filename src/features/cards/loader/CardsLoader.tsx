// Keeps the selected profile's cards, offers and bonus in the store.
import { useEffect } from 'react';
import { Events, useEventListener } from '@/core/events';
import { profileInitialState, setOvBonusPoints } from '@/core/store/profile';
import { useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { filterNullValues } from '@/core/values';
import { useCardSecrets } from '@/features/cards/secrets/useCardSecrets';
import { useWalletOffer } from '@/features/cards/wallet/useWalletOffer';
import { isBankProfile } from '@/features/profiles/currentCustomer';
import { useBonusPoints, useBonusPointsForNonUser } from '@/features/profiles/reservations';
import { useCardList } from './useCardList';
import { useCreditOffers } from './useCreditOffers';

/**
 * Takes the result of a query instead of making it, so both kinds of profile share the storing and
 * the reload with the cards.
 */
const useStoredBonus = ({ data, refetch }: ReturnType<typeof useBonusPoints>) => {
  useEventListener(Events.RELOAD_CARDS, refetch);
  useEffect(() => {
    // Nulls are dropped before the spread, so a missing value falls back to its initial one
    // instead of overwriting it.
    if (data) dispatch(setOvBonusPoints({ ...profileInitialState.ovBonusPoints, ...filterNullValues(data) }));
  }, [data]);
};

/**
 * Shows nothing: it exists for its hooks, which run only while a bank profile is selected.
 */
const BankProfileLoader = () => {
  const { customerType, personalCode } = useProfileSelector();
  const { showPin } = useCardSecrets();
  useCreditOffers();
  useStoredBonus(useBonusPoints(customerType, personalCode));
  useWalletOffer();
  useEventListener(Events.SHOW_CARD_PIN, showPin);
  return null;
};

const LoyaltyProfileLoader = () => {
  useStoredBonus(useBonusPointsForNonUser());
  return null;
};

/**
 * The card list is kept for every profile. The rest depends on the kind of profile, and is split
 * into components because hooks can't be called conditionally.
 */
export const CardsLoader = () => {
  const profile = useProfileSelector();
  useCardList();

  if (isBankProfile(profile)) return <BankProfileLoader />;
  return profile.isFakeVarnelProfile ? <LoyaltyProfileLoader /> : null;
};
