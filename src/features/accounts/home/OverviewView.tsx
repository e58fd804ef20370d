// The home screen: accounts, notices and the latest transactions.

import { useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { Events, emit } from '@/core/events';
import { setAgreementsLoading, updateBalance } from '@/core/store/profile';
import { useContentCards, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { OptionsInfo } from '@/features/accounts/StockOptions';
import { HomeAdvertisements } from '@/features/marketing/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { requestContentCardsRefresh } from '@/platform/customerMessaging';
import { NoRights } from '@/ui/feedback/NoRights';
import { RowGuard } from '@/ui/lists/RowGuard';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { useIsAway } from '@/ui/navigation/useIsAway';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Sizing } from '@/ui/theme/sizing';
import { AccountBubbleSlider } from './AccountSlider';
import { AccountSliderPage } from './AccountSliderPage';
import { BecomeClient } from './BecomeClient';
import { GreetingsBlock } from './Greetings';
import type { HomeContent } from './homeContent';
import { LatestTransactions } from './LatestTransactions';
import { NeedsAttentionBlock } from './NeedsAttention';
import { OverviewActions } from './OverviewActions';
import { useBecomeClient } from './useBecomeClient';
import { useLatestTransactions } from './useLatestTransactions';

/**
 * Greetings and advertisements that arrive after the rest would move what the user reads or is about to press: they
 * wait for the next visit to the screen.
 */
const Announcements = () => {
  // The two hooks feed the decision below: content cards already in the store, or a screen the
  // user has left, mean that nothing visible can be pushed aside.
  const isAway = useIsAway();
  const areCardsThere = useContentCards().length > 0;
  // The initial value is read once, at mount. Cards that arrive a moment later therefore do not
  // bring the block in while the user is looking.
  const [isShown, setShown] = useState(areCardsThere || isAway);
  // State is set during rendering, which React allows as long as a condition ends it: here
  // `!isShown` lets it happen once. The value never goes back to false, so the block stays after
  // the user returns.
  if (isAway && !isShown) setShown(true);

  if (!isShown) return null;
  return (
    <>
      <GreetingsBlock />
      <LazyBoundary>
        <HomeAdvertisements />
      </LazyBoundary>
    </>
  );
};

/**
 * Two blur values run side by side: the configured one, and a temporary one that the slider pages
 * can change and that the latest transactions follow as well.
 */
const Accounts = () => {
  const { customerNumber } = useProfileSelector();
  const blurredBalance = useConfiguration('blurredBalance');
  const [temporaryBlurredBalance, setTemporaryBlurredBalance] = useState(blurredBalance);
  const latest = useLatestTransactions();

  // `useState` takes the setting only at mount, so a setting changed later has to be copied over.
  // It replaces whatever was chosen temporarily.
  useEffect(() => setTemporaryBlurredBalance(blurredBalance), [blurredBalance]);

  // Shared by refocus and pull. The balance goes through the store, while the bookings come from
  // the query held here, so each has to be asked for separately.
  const refresh = () => {
    updateBalance();
    latest.refetch();
  };
  useReloadOnRefocus(refresh);

  /** The number of cards and the offers have probably failed, too. */
  const retry = () => Promise.all([latest.refetch(), requestCardsRefresh()]);

  // A pull also asks for new content cards, which a mere return to the screen does not. If the
  // announcements are still hidden, cards fetched this way do not reveal them until the user
  // leaves.
  const onPulled = () => {
    refresh();
    requestContentCardsRefresh();
  };

  // The key remounts everything inside the scroll view for another customer, including the state
  // of Announcements, whereas the temporary blur lives outside it and is kept. `refreshing` stays
  // false and the colours are transparent, so a pull starts the requests without a lasting
  // spinner. LatestTransactions receives the query with `refetch` replaced by `retry`, so
  // reloading from there requests the cards too.
  return (
    <ScrollView
      // Another customer's home begins at its top.
      key={customerNumber}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      refreshControl={
        <RefreshControl
          refreshing={false}
          onRefresh={onPulled}
          colors={['transparent']}
          progressBackgroundColor="transparent"
          progressViewOffset={Sizing.spacer.xxlarge}
        />
      }
    >
      <AccountBubbleSlider
        accountPage={(account) => (
          <RowGuard>
            <AccountSliderPage
              account={account}
              blurredBalance={blurredBalance}
              temporaryBlurredBalance={temporaryBlurredBalance}
              setTemporaryBlurredBalance={setTemporaryBlurredBalance}
            />
          </RowGuard>
        )}
      />
      <OverviewActions />
      <View style={styles.blocks}>
        <Announcements />
        <RowGuard>
          <NeedsAttentionBlock />
        </RowGuard>
        <View style={styles.lists}>
          <LatestTransactions
            query={{ ...latest, refetch: retry }}
            temporaryBlurredBalance={temporaryBlurredBalance}
          />
          <RowGuard>
            <OptionsInfo />
          </RowGuard>
        </View>
      </View>
    </ScrollView>
  );
};

/**
 * The flag goes up before the event: a listener that ran at once and lowered it would otherwise be
 * overruled. After a failed request the raised flag also turns the home content from 'failed' to
 * 'loading'.
 */
export const refetchAgreements = () => {
  dispatch(setAgreementsLoading(true));
  emit(Events.REFETCH_AGREEMENTS);
};

interface Props {
  /**
   * The caller deals with loading and failure itself, so the switch below covers each value that
   * can arrive.
   */
  content: Exclude<HomeContent, 'loading' | 'failed'>;
  /** Called when the person has become a customer. */
  onBecameClient: () => void;
}

export const OverviewView = ({ content, onBecameClient }: Props) => {
  // Called for each kind of content, though only the invitation uses it, because hooks must run in
  // the same order when `content` changes.
  const becomeClient = useBecomeClient(onBecameClient);
  const { t } = useTranslation();

  switch (content) {
    case 'accounts':
      return <Accounts />;
    case 'invitation':
      return <BecomeClient onBecomeClient={becomeClient.run} loading={becomeClient.isRunning} />;
    case 'noRights':
      return <NoRights title={t('noAccountRights')} style={styles.alone} />;
  }
};

const styles = StyleSheet.create({
  page: { paddingTop: Sizing.spacer.base },
  blocks: { padding: Sizing.spacer.base, paddingTop: Sizing.spacer.largeBase },
  lists: { gap: Sizing.spacer.small },
  alone: { margin: Sizing.spacer.base },
});
