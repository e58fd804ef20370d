// The saving tab: the profile's deposits, the pension pillars, and the kinds of deposit on offer.
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  reloadDeposits,
  useCheckCustomerComplianceToOpenDeposit,
  useGetDepositList,
} from '@/banking/deposits/depositQueries';
import type { DepositList } from '@/banking/deposits/depositRecords';
import type { ScreenProps } from '@/banking/navigation/routes';
import { UserPermission } from '@/core/enumerations';
import { Events, useEventListener } from '@/core/events';
import { useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { Pension } from '@/features/deposits/pension/Pension';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { Sizing } from '@/ui/theme/sizing';
import { Compare } from './Compare';
import { DepositAdvertisements } from './DepositAdvertisements';
import { DepositPages } from './DepositPages';
import { DepositsSkeleton } from './DepositsSkeleton';
import { MyDeposits } from './MyDeposits';
import { getPages, type Page } from './tabRules';

type Props = ScreenProps<'moreTab'>;

/**
 * Loads what the tab needs and divides it among the views. The list query alone decides between
 * skeleton, error and content; the options and campaigns count as empty until they arrive and then
 * fill in.
 */
const Deposits = ({ route: { params }, navigation }: Props) => {
  const listQuery = useGetDepositList();
  const options = useCheckCustomerComplianceToOpenDeposit().data ?? [];
  const profileQuery = useGetAdditionalProfileData({ cache: true });
  const campaigns = profileQuery.data?.customerDepositCampaigns ?? [];
  // One element serves the skeleton, the empty tab and the header of the pages, so the skeleton
  // reserves the height of the same advertisements that follow.
  const advertisements = <DepositAdvertisements campaigns={campaigns} />;
  // Whether the profile is the user's own isn't part of the profile, so it is added here for the
  // rules on pages and kinds.
  const viewer = { ...useProfileSelector(), isOwn: useIsLoggedInUser() };
  const pages = getPages(viewer);

  const openSaverRegistration = () => navigation.navigate('RegisterDigitalSaverViewScreen');
  // The saver's registration can be asked for by an event, or by a param when the tab is opened
  // with that purpose.
  useEventListener(Events.OPEN_DIGITAL_SAVER, openSaverRegistration);
  useParamOnce(params, 'shouldOpenDigitalSaverFlow', openSaverRegistration, { opens: true });
  useParamOnce(params, 'refetch', reloadDeposits);
  // A payment or a standing order may have filled a deposit meanwhile.
  useReloadOnRefocus(listQuery.refetch);

  // Called by QueryView once there is a list to show, which may be a partial one.
  const renderList = (list: DepositList) => {
    const comparison = <Compare viewer={viewer} deposits={list.deposits} options={options} />;
    // Without deposits there is no list page to switch to, so the chips are dropped: the kinds on
    // offer and, if the profile has that page, the pension follow each other in one scroll.
    if (list.deposits.length === 0) {
      return (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scrolled}>
          {advertisements}
          <View style={styles.blocks}>
            {comparison}
            {pages.includes('pension') ? <Pension params={params} /> : null}
          </View>
        </ScrollView>
      );
    }
    const renderPage = (page: Page) => {
      // isPartial goes along so that the rows can tell an unread sum from a missing one.
      if (page === 'list')
        return <MyDeposits list={list} isPartial={listQuery.isPartial} options={options} />;
      return page === 'pension' ? <Pension params={params} /> : comparison;
    };
    return <DepositPages pages={pages} header={advertisements} renderPage={renderPage} />;
  };

  // Reloads the profile data as well, because the campaigns come from there and may have failed
  // together with the list. QueryView gets this in place of the list's own refetch.
  const retry = () => Promise.all([reloadDeposits(), profileQuery.refetch()]);

  return (
    <QueryView
      query={{ ...listQuery, refetch: retry }}
      skeleton={<DepositsSkeleton pages={pages} advertisements={advertisements} />}
      style={styles.notice}
    >
      {renderList}
    </QueryView>
  );
};

/**
 * Decides whether the tab may show anything before Deposits mounts, so none of its queries start
 * for a profile that is sent away or has no rights.
 */
export const MoreActionsView = (props: Props) => {
  const { navigation } = props;
  const { customerNumber, isFakeVarnelProfile, rights } = useProfileSelector();
  const isFocused = useIsFocused();
  const { t } = useTranslation();

  // Focus is among the dependencies because the tab can stay mounted after the redirect; a later
  // visit changes isFocused and redirects again.
  useEffect(() => {
    if (isFakeVarnelProfile && isFocused) navigation.navigate('overviewTab');
  }, [isFakeVarnelProfile, isFocused, navigation]);

  // Renders nothing while the redirect is under way. It has to come after the hooks, which must
  // run on each render.
  if (isFakeVarnelProfile) return null;
  if (rights.depositAgreement === UserPermission.NONE)
    return <NoRights title={t('noDepositRights')} style={styles.notice} />;
  // The key remounts the tab when the customer changes, so the chosen page and a closed offer
  // don't carry over to the next profile.
  return <Deposits key={customerNumber} {...props} />;
};

const styles = StyleSheet.create({
  notice: { marginHorizontal: Sizing.spacer.base },
  scrolled: { paddingBottom: Sizing.spacer.base },
  blocks: { gap: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
});
