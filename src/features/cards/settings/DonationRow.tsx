/*
 * Shows in the card settings whether the customer has joined the donation programme, and opens
 * either its details or the way to join. The conditions and the agreements come from the store.
 * The row stays away until the agreements have loaded; from then on, whether there are any decides
 * both the status and what a press does.
 */
import { useNavigation } from '@react-navigation/native';
import HeartIcon from 'lucide/dist/esm/icons/heart-handshake.mjs';
import { formatDay } from '@/core/dates';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useShowInfoModal } from '@/features/marketing/donation/joiningModals';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';

/** The donation programme, for an adult in their own profile whose money is not seized. */
export const DonationRow = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showInfoModal, isJoining } = useShowInfoModal();
  const isOwnProfile = useIsLoggedInUser();
  const { isUnderage } = useProfileSelector();
  // One reservation by a third party is enough. Without a list of reservations this is undefined
  // and does not hide the row.
  const isSeized = useSelector(({ reservations }) =>
    reservations.all?.some(({ isThirdParty }) => isThirdParty),
  );
  const { agreements, agreementsLoaded, agreementsLoading } = useSelector(({ donation }) => donation);
  // Has to follow the hooks above, which must run on every render.
  if (!agreementsLoaded || !isOwnProfile || isUnderage || isSeized) return null;

  const hasJoined = agreements.length > 0;
  // The first end date found takes precedence: the status then says until when the donation is
  // active, not just that it is.
  const endDate = agreements.find((agreement) => agreement.endDate)?.endDate;
  const status = endDate
    ? t('charity.charityView.APM01.activeUntil', { date: formatDay(endDate) })
    : t(`charity.charityView.APM01.${hasJoined ? 'active' : 'inactive'}`);

  const open = () => {
    if (hasJoined) {
      registerMatomoEvent('Kilvaru', 'Donation for Kilvaru button clicked (goToDetails) from card settings');
      navigation.navigate('CharityDetails');
    } else {
      registerMatomoEvent('Kilvaru', 'Kilvaru start joining from card settings');
      showInfoModal();
    }
  };

  return (
    <SettingsRow
      title="charity.charityView.APM01.title"
      details={agreementsLoading ? undefined : status}
      icon={<Icon icon={HeartIcon} />}
      loading={agreementsLoading || isJoining}
      onPress={open}
    />
  );
};
