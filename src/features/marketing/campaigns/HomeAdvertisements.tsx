// The home screen's carousel: its content cards and the payback banner.
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { Events, emit } from '@/core/events';
import { useIsCompany, useIsLoggedInUser, useProfileSelector, useServerTime } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { AdvertisementsCarousel } from './AdvertisementsCarousel';
import { isPaybackVisible } from './campaignRules';
import { PayBackBanner } from './PayBackBanner';

/**
 * Gives the payment count when the banner should show, and undefined otherwise.
 */
const useGetPaybackBannerStatus = () => {
  const { customerNumber } = useProfileSelector();
  const isCompany = useIsCompany();
  const takesPart = useIsLoggedInUser() && !isCompany;
  const serverTime = useServerTime();
  const payBackHideUntilDate = useConfiguration('payBackHideUntilDate');
  const payBackPermanentlyHiddenMonth = useConfiguration('payBackPermanentlyHiddenMonth');
  const count = useSelector(({ misc }) => misc.currentMonthTransactionsCount);
  // ProfileAdditionalDataLoader listens for this event and refetches. The new count reaches the
  // store, and the selector above picks it up.
  useReloadOnRefocus(() => emit(Events.RELOAD_PAYBACK_COUNT));

  // The count is compared with undefined because a month without payments, 0, may still show the
  // banner.
  if (!takesPart || !serverTime || count === undefined) return undefined;
  const hiding = {
    hideUntil: payBackHideUntilDate[customerNumber],
    hiddenMonth: payBackPermanentlyHiddenMonth[customerNumber],
  };
  // The count is wrapped in an object so that 0 survives the check in HomeAdvertisements: { count:
  // 0 } is truthy and draws the banner, while a bare 0 would not.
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
