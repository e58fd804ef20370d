/*
 * Shows a customer's cards as a carousel with the details and actions of the entry in focus. The
 * stored cards, the credit offer and the loan right become entries, and useCardFocus picks one by
 * its key. A swipe, a choice in the list and a card number in the route params go through focusOn,
 * and the summary, banner and buttons follow the index that comes out. CardsOverviewView wraps all
 * this and holds what must outlast a change of customer.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { trackCardSelection } from '@/banking/cards/cardTexts';
import { useStoredCards } from '@/banking/cards/useStoredCards';
import type { ScreenProps } from '@/banking/navigation/routes';
import { Events, emit } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import {
  useBiometricCheckLoading,
  useCardBlockingActive,
  useCCOfferSelector,
  useCustomerNumberSelector,
  useIsLoggedInUser,
  useOvContractSelector,
  usePermissionsSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { useCardOrdering } from '@/features/card_ordering/useCardOrdering';
import { CardsBottomContent } from '@/features/cards/actions/CardsBottomContent';
import { MainButtons, SeeOfferButton } from '@/features/cards/actions/MainButtons';
import { hasNoCardRights } from '@/features/cards/cardRights';
import { CardSettingsView } from '@/features/cards/settings/lazySettings';
import { useWalletEvents } from '@/features/cards/wallet/useWalletEvents';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { RowGuard } from '@/ui/lists/RowGuard';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useIsLow } from '@/ui/theme/useIsLow';
import { CardsCarousel, faceSize } from './CardsCarousel';
import { carouselEntriesOf, placeholderEntry } from './carouselEntries';
import { EntrySummary } from './EntrySummary';
import { InitialOfferBanner } from './InitialOfferBanner';
import { useCardFocus } from './useCardFocus';
import { useCardsList } from './useCardsList';
import { useOfferWatch } from './useOfferWatch';

type Props = ScreenProps<'cardsTab'>;

/** One's own loyalty cards are shown without any right, as is the contract for one. */
const useIsForbidden = (cards: readonly Card[] | undefined) => {
  // All hooks run before the first return, so their order stays the same while the cards load.
  const { rights, isFakeVarnelProfile } = useProfileSelector();
  const isOwnProfile = useIsLoggedInUser() || isFakeVarnelProfile;
  const { hasContract } = useOvContractSelector();
  // Without cards yet there is nothing to judge, so the notice stays away while they load.
  if (!cards || !hasNoCardRights(rights, cards)) return false;
  // Another person's profile without rights is refused whatever it holds. One's own is refused
  // when there is nothing to show: with 2 cards, or 0 cards and a contract, the screen opens; with
  // 0 cards and no contract, it does not.
  return !isOwnProfile || (cards.length === 0 && !hasContract);
};

/**
 * Borrows faceSize from the carousel, so the grey block takes the size of a card's face.
 */
const Skeleton = () => {
  const backgroundColor = useTheme().colorThemeTokens.backgroundChamp400;
  return (
    <View style={styles.details}>
      <View style={[styles.skeletonFace, { backgroundColor }]} />
      <Paper style={styles.skeletonRows}>
        <BulletListLoader />
        <BulletListLoader />
      </Paper>
    </View>
  );
};

const CardsOverview = ({ route: { params } }: Props) => {
  const { t } = useTranslation();
  const { loanAgreement } = usePermissionsSelector();
  const { ccOffer } = useCCOfferSelector();
  const isBlocking = useCardBlockingActive();
  const isCheckingBiometrics = useBiometricCheckLoading();
  const query = useStoredCards();
  const isForbidden = useIsForbidden(query.data);
  // Before there is data this is made from an empty list, so the placeholder entry is there from
  // the first render.
  const entries = carouselEntriesOf(query.data ?? [], ccOffer, loanAgreement);
  const { index, isAtStart, focusOn } = useCardFocus(entries);
  const [isMoving, setMoving] = useState(false);
  const isLow = useIsLow();
  const openList = useCardsList(focusOn);

  // The params are held back until loading ends, so neither a request to order nor a card number
  // reaches the hooks below before that.
  const settledParams = query.loading ? undefined : params;
  const { orderCreditCard } = useCardOrdering(settledParams);
  useParamOnce(settledParams, 'cardNumber', focusOn);
  useWalletEvents();

  // The list ends with the placeholder and the index is at least 0, so the fallback is there for
  // the type checker.
  const entry = entries[index] ?? placeholderEntry;
  // Undefined for the offer and the placeholder; the code below tests this to leave out what needs
  // a card.
  const card = entry.kind === 'card' ? entry.card : undefined;
  // During a swipe, a press would hit what belongs to the next card.
  const resting = isMoving && styles.resting;
  // Built once and placed in one of two spots: at the end of the scrolled content on a low screen,
  // fixed below it otherwise. The placeholder has none, as its summary brings its own button. The
  // key remounts the guard for each entry, so the state of one card's buttons does not pass to the
  // next.
  const buttons =
    entry.kind === 'placeholder' ? null : (
      <View style={resting}>
        <RowGuard key={entry.key}>{card ? <MainButtons card={card} /> : <SeeOfferButton />}</RowGuard>
      </View>
    );
  // An effect event reads the latest card without making it a dependency. A reload that brings a
  // new object with the same number is therefore not tracked again, while going to the offer and
  // back to the card is.
  const trackSelection = useEffectEvent(() => card && trackCardSelection(card));
  useEffect(() => trackSelection(), [card?.cardNumber]);

  // Stands below every hook, since an earlier return would change their number between renders.
  if (isForbidden) return <NoRights title={t('cardsView.noPermissionsAtAll')} style={styles.notice} />;
  return (
    <View style={globalStyles.flex}>
      <QueryView query={query} skeleton={<Skeleton />} style={styles.notice}>
        {() => (
          <>
            <ScrollView showsVerticalScrollIndicator={false} testID="cards-screen">
              <CardsCarousel
                entries={entries}
                index={index}
                onIndexChange={(position) => focusOn(entries[position]?.key)}
                onMoving={setMoving}
              />
              <View style={[styles.details, resting]} testID="card-buttons-container">
                <RowGuard key={entry.key}>
                  <EntrySummary entry={entry} onOpenList={() => openList(card)} />
                </RowGuard>
                {isAtStart ? <InitialOfferBanner onPress={orderCreditCard} /> : null}
                {card ? (
                  <RowGuard key={`actions of ${card.cardNumber}`}>
                    <CardsBottomContent card={card} />
                  </RowGuard>
                ) : null}
              </View>
              {isLow ? buttons : null}
            </ScrollView>
            {isLow ? null : buttons}
          </>
        )}
      </QueryView>
      {isBlocking || isCheckingBiometrics ? <FullScreenLoader /> : null}
    </View>
  );
};

export const CardsOverviewView = (props: Props) => {
  const customerNumber = useCustomerNumberSelector();

  // Uses the params at once, unlike the overview, because the profile sheet does not depend on the
  // cards.
  useParamOnce(props.route.params, 'shouldOpenProfileSheet', () => emit(Events.OPEN_PROFILE_SETTINGS_SHEET));

  useOfferWatch();
  // The void keeps the result of prefetch from React, which would take a returned value for a
  // cleanup function.
  useEffect(() => void CardSettingsView.prefetch(), []);

  // Another customer number remounts the overview, which drops the focus and the swipe state of
  // the previous customer. The hooks above stay mounted through it.
  return <CardsOverview key={customerNumber} {...props} />;
};

const styles = StyleSheet.create({
  details: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingTop: Sizing.spacer.macro,
    paddingBottom: Sizing.spacer.base,
  },
  resting: { pointerEvents: 'none' },
  notice: { marginHorizontal: Sizing.spacer.base, marginBottom: Sizing.spacer.small },
  skeletonFace: { ...faceSize, alignSelf: 'center', marginBottom: 38 },
  skeletonRows: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
