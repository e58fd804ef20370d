// The block under a card, by its class and state.
import { StyleSheet, View } from 'react-native';
import { TileColumn } from '@/banking/cards/tiles/CardButton';
import { CardClass, CardStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { useAgreementSelector } from '@/core/store/selectors';
import { useOrderLoyaltyCard } from '@/features/card_ordering/loyalty/useOrderLoyaltyCard';
import { isBeforeActivation, stageOf } from '@/features/cards/cardStage';
import { ActiveOVCardActions } from '@/features/credit_cards/loyalty/ActiveOVCardActions';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { CanceledCardActions } from './CanceledCardActions';
import { CardActivate } from './CardActivate';
import { CreditCardButtons } from './CreditCardButtons';
import { CreditRows } from './CreditRows';
import { DebitCardButtons } from './DebitCardButtons';

const BlockedCard = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  // A loyalty card that can't be closed permanently from here gets texts of its own. `texts` is
  // the prefix of the translation keys, so the heading is either `OVBlockedCard.title` or
  // `cardsView.blocked.title`.
  const mustCall = card.cardClass === CardClass.OV && !card.permissions.canClosePermanently;
  const texts = mustCall ? 'OVBlockedCard' : 'cardsView.blocked';
  // Without a selected agreement the right side is undefined, so a card with an owner code counts
  // as used by another. The extra line also needs `canUnblock`.
  const isUsedByAnother = card.cardOwnerCode !== useAgreementSelector()?.authenticatedUserCode;
  return (
    <View style={styles.blocked} testID="blocked-card-screen">
      <Text role="heading" variant="P18Bold" align="center">
        {t(`${texts}.title`)}
      </Text>
      <Text variant="P14" tone="secondary" align="center">
        {t(`${texts}.details`)}
      </Text>
      {isUsedByAnother && card.permissions.canUnblock ? (
        <Text variant="P14" tone="secondary" align="center">
          {t('cardsView.blocked.usersBlock')}
        </Text>
      ) : null}
    </View>
  );
};

/**
 * The loyalty and credit blocks are keyed by card number, so switching to another card of the same
 * class mounts them afresh and no local state carries over from the previous card.
 */
const CardButtons = ({ card }: { card: Card }) => {
  const orderLoyaltyCard = useOrderLoyaltyCard();
  if (card.cardClass === CardClass.OV)
    return (
      <ActiveOVCardActions key={card.cardNumber} card={card} onOrderNewCard={() => orderLoyaltyCard()} />
    );
  return card.cardClass === CardClass.DEBIT ? (
    <DebitCardButtons card={card} />
  ) : (
    <CreditCardButtons key={card.cardNumber} card={card} />
  );
};

/**
 * The blocked and ended stages return first, so the checks below only see the remaining ones. A
 * card that is neither awaiting activation nor active gets nothing.
 */
export const CardsBottomContent = ({ card }: { card: Card }) => {
  const stage = stageOf(card);
  if (stage === 'blocked')
    return (
      <TileColumn>
        <BlockedCard card={card} />
        <CreditRows card={card} />
      </TileColumn>
    );
  if (stage === 'ended') return <CanceledCardActions card={card} />;

  // A loyalty card is judged by its raw state, the other classes by the shared stage rule.
  const awaitsActivation =
    card.cardClass === CardClass.OV
      ? card.cardState === CardStatus.CARD_WAITING_ACTIVATION
      : isBeforeActivation(card);
  // A card awaiting activation goes on to get the same buttons as an active one, with the notice
  // above them.
  if (!awaitsActivation && stage !== 'active') return null;
  return (
    <TileColumn>
      {awaitsActivation ? <CardActivate card={card} /> : null}
      <CardButtons card={card} />
    </TileColumn>
  );
};

const styles = StyleSheet.create({ blocked: { gap: Sizing.spacer.macro, padding: Sizing.spacer.small } });
