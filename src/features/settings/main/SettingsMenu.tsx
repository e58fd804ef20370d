/*
 * Renders the settings menu, whose rows appear or stay hidden according to the current profile,
 * its accounts and its reservations. Each press first reports an analytics event and then takes
 * one of two ways. General settings and notifications hand a step to the parent through
 * `onButtonPress`. Offers, donations and limits go to a screen of the root navigation and close
 * the menu. The menu keeps no state of its own, so a change in the store is enough to add or
 * remove a row.
 */
import BellIcon from 'lucide/dist/esm/icons/bell.mjs';
import HandHeartIcon from 'lucide/dist/esm/icons/hand-heart.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings.mjs';
import TagIcon from 'lucide/dist/esm/icons/tag.mjs';
import UserKeyIcon from 'lucide/dist/esm/icons/user-round-key.mjs';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany, useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { DepositCampaignBanner } from '@/features/marketing/campaigns/DepositCampaign';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';

interface Props {
  onButtonPress: (step: SettingsSteps) => void;
  onClose: () => void;
}

export const SettingsMenu = ({ onButtonPress, onClose }: Props) => {
  const { accounts } = useProfileSelector();
  const isCompany = useIsCompany();
  // Decides two rows together with `isCompany`. When this is false and `isCompany` is true, offers
  // show but donations don't; when both are false, neither row shows.
  const isOwnProfile = useIsLoggedInUser();
  const isUnderage = useSelector(({ profile }) => profile.isUnderage);
  // One third-party reservation is enough to hide donations. When `reservations.all` is missing
  // the result is undefined, which the condition below treats the same as no seizure.
  const hasSeizure = useSelector(({ reservations }) =>
    reservations.all?.some(({ isThirdParty }) => isThirdParty),
  );
  const { t } = useTranslation();

  const hasAccounts = accounts.length > 0;

  // The shared way out for rows that lead to a screen of their own. A new row of that kind should
  // come through here too, otherwise the menu stays open and the screen doesn't get
  // `fromSettingsPane`.
  const leaveFor = (screen: 'Partners' | 'Charity' | 'LimitsAndRightsOverview') => {
    rootNavigation.navigate(screen, { fromSettingsPane: true });
    onClose();
  };

  const openSettings = () => {
    registerMatomoEvent('Settings', 'All settings button click', t('settings.subSettings'));
    onButtonPress(SettingsSteps.SUB_SETTINGS);
  };
  const openNotifications = () => {
    registerMatomoEvent(
      'Settings',
      'Notification settings button click',
      t('settings.notificationsSettings'),
    );
    onButtonPress(SettingsSteps.NOTIFICATIONS_SETTINGS);
  };
  // Only the event name depends on the kind of customer; the destination is the same for both.
  const openOffers = () => {
    // The spelling and the double space are deliberate: analytics reports know the events by these names.
    registerMatomoEvent(
      'Partner settings',
      isCompany ? 'Offers (bussiness) button click' : 'Partners  button click',
    );
    leaveFor('Partners');
  };
  const openDonations = () => {
    registerMatomoEvent('Kilvaru', 'Donation button click');
    leaveFor('Charity');
  };
  const openLimitsAndRights = () => {
    registerMatomoEvent('Limits and rights', 'Limits and rights button click');
    leaveFor('LimitsAndRightsOverview');
  };

  return (
    <>
      <DepositCampaignBanner />
      <SettingsRow
        title="settings.subSettings"
        icon={<Icon icon={SettingsIcon} />}
        onPress={openSettings}
        automationId="settings"
      />
      {hasAccounts ? (
        <SettingsRow
          title="settings.notificationsSettings"
          icon={<Icon icon={BellIcon} />}
          onPress={openNotifications}
          automationId="notifications"
        />
      ) : null}
      {isOwnProfile || isCompany ? (
        <SettingsRow
          title="partners.title"
          icon={<Icon icon={TagIcon} />}
          onPress={openOffers}
          automationId="partners"
        />
      ) : null}
      {isOwnProfile && !isUnderage && !hasSeizure ? (
        <SettingsRow
          title="charity.title"
          icon={<Icon icon={HandHeartIcon} />}
          isNew
          onPress={openDonations}
          automationId="donations"
        />
      ) : null}
      {hasAccounts ? (
        <SettingsRow
          title="settings.limitsAndRightsSettings"
          icon={<Icon icon={UserKeyIcon} />}
          onPress={openLimitsAndRights}
          automationId="limits-and-rights"
        />
      ) : null}
    </>
  );
};
