// The home screen's carousel: its content cards and the payback banner.
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { CustomerType } from '@/core/enumerations';
import { useIsLoggedInUser, useProfileSelector, useServerTime } from '@/core/store/selectors';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useOnRefocus } from '@/ui/navigation/useOnRefocus';
import { AdvertisementsCarousel } from './AdvertisementsCarousel';
import { isPaybackVisible } from './campaignRules';
import { PayBackBanner } from './PayBackBanner';

const useGetPaybackBannerStatus = () => {
  const { customerNumber, customerType } = useProfileSelector();
  const takesPart = useIsLoggedInUser() && customerType === CustomerType.PRIVATE_PERSON;
  const serverTime = useServerTime();
  const { payBackHideUntilDate, payBackPermanentlyHiddenMonth } = useConfiguration().state;
  const { data, refetch } = useGetAdditionalProfileData();
  useOnRefocus(refetch);

  const count = data?.currentMonthTransactionsCount;
  if (!takesPart || !serverTime || typeof count !== 'number') return undefined;
  const hiding = {
    hideUntil: payBackHideUntilDate[customerNumber],
    hiddenMonth: payBackPermanentlyHiddenMonth[customerNumber],
  };
  return isPaybackVisible(count, serverTime, hiding) ? { count } : undefined;
};

export const HomeAdvertisements = () => {
  const payback = useGetPaybackBannerStatus();
  return (
    <AdvertisementsCarousel
      contentCardPlacing={ContentCardPlacings.OVERVIEW}
      banner={payback && <PayBackBanner count={payback.count} />}
    />
  );
};
