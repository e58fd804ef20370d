// The focused entry's name, which opens the list of cards, with its holder and validity.
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardTags } from '@/banking/cards/CardTags';
import { cardTitle } from '@/banking/cards/cardTexts';
import { formatDate } from '@/core/dates';
import { CardClass, CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import { isCompany } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { ColorfulLabel, LabelSize } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import type { CarouselEntry } from './carouselEntries';

/**
 * Gives the name as the card bears it. A company card gets its company on a second line, as in
 * "HOLDER \nFIRM"; if the company's name is missing or empty, the holder stands alone.
 */
const printedNameOf = (card: Card) => {
  // This class takes cardOwnerName, not cardOwnerNameOnCard, and puts it in capitals here.
  if (card.cardClass === CardClass.OV) return card.cardOwnerName.toUpperCase();
  // A credit card belongs to a loan and any other to an account, so the company's name sits in a
  // different field for each.
  const company =
    card.cardClass === CardClass.CREDIT ? card.loanOwnerNameOnCard : card.cardAccountOwnerNameOnCard;
  return card.isCompanyCard && company
    ? `${card.cardOwnerNameOnCard} \n${company}`
    : card.cardOwnerNameOnCard;
};

/**
 * One value with an optional label above it. The last fact is aligned to the right and has no test
 * id, so the title id occurs once in a summary: every branch of Facts renders a single fact that
 * is not last.
 */
const Fact = ({ label, value, isLast = false }: { label?: string; value: string; isLast?: boolean }) => {
  const align = isLast ? 'right' : 'left';
  return (
    <View style={isLast ? styles.last : styles.fact}>
      {label ? (
        <Text variant="P12" tone="secondary" align={align}>
          {label}
        </Text>
      ) : null}
      <Text variant="P14Bold" align={align} testID={isLast ? undefined : AutomationIds.cards.title}>
        {value}
      </Text>
    </View>
  );
};

/**
 * Returns loose children, not a box, because EntrySummary lays them out in its own wrapping row.
 * The checks on kind come in turn, and what passes both is a card.
 */
const Facts = ({ entry }: { entry: CarouselEntry }): ReactNode => {
  const { t } = useTranslation();

  // The button emits an event instead of calling a prop, so the summary needs no ordering callback
  // from its parent.
  if (entry.kind === 'placeholder')
    return (
      <>
        <Fact label={t('cardsView.orderNew.details')} value={t('cardsView.orderNew.title')} />
        <SmallSideButton
          title={t('cardsView.orderNew.orderNewButton')}
          onPress={() => emit(Events.ORDER_CARD_CLICKED)}
          automationId={AutomationIds.cards.requestCard}
        />
      </>
    );

  // An offer without an end date shows the first text alone.
  if (entry.kind === 'offer')
    return (
      <>
        <Fact value={t('cardsView.offerValidity')} />
        {entry.offer.offerValidTo ? <Fact value={formatDate(entry.offer.offerValidTo)} isLast /> : null}
      </>
    );

  const { card } = entry;
  // A canceled card shows its name without a label and leaves out the expiry date.
  if (card.cardState === CardStatus.CARD_CANCELED) return <Fact value={printedNameOf(card)} />;
  return (
    <>
      <Fact label={t('cardsView.ordering.confirmation.cardOwner')} value={printedNameOf(card)} />
      <Fact label={t('cardsView.validity')} value={formatDate(card.cardExpiryDate)} isLast />
    </>
  );
};

/**
 * Adds a label that tells whether an extra card was given by this customer or to them. With the
 * customer's code 1, a card held by 2 is given away, even if the payer is unknown. A card held by
 * 1 and paid by 3 comes from another person, and so does one held by 1 whose payer is missing,
 * because a missing code does not equal 1.
 */
const Tags = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const profile = useProfileSelector();
  const { backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  // A company's profile never gets the label, whatever the card says.
  const isExtra = card.isAdditionalCard && !isCompany(profile);
  // The payer is the loan's owner for a credit card and the account's owner for any other class.
  const payerCode = card.cardClass === CardClass.CREDIT ? card.loanOwnerCode : card.cardAccountOwnerCode;
  // Not every bank says who pays.
  const isGivenAway = card.cardOwnerCode !== profile.personalCode || payerCode === profile.personalCode;
  return (
    <>
      <CardTags card={card} />
      {isExtra ? (
        <View>
          <ColorfulLabel
            title={t(isGivenAway ? 'cardsView.extraCard' : 'cardsView.extraCardFromAnotherPerson')}
            size={LabelSize.SMALL}
            color={backgroundInteractiveBlue}
          />
        </View>
      ) : null}
    </>
  );
};

/**
 * The whole header is the button that opens the list, for an offer and the placeholder too, so the
 * list can be reached from each entry. Tags are rendered for cards alone, as they read card
 * fields.
 */
export const EntrySummary = ({ entry, onOpenList }: { entry: CarouselEntry; onOpenList: () => void }) => {
  const { t } = useTranslation();
  const borderColor = useTheme().colorThemeTokens.borderChamp400;
  // Used when the entry is not a card: an offer is named as a credit card, the placeholder as a
  // card in general.
  const otherTitle = entry.kind === 'offer' ? 'mainHeader.creditCard' : 'mainHeader.card';
  return (
    <Paper style={styles.summary}>
      <Pressable
        role="button"
        onPress={onOpenList}
        style={({ pressed }) => [styles.row, styles.header, { borderColor }, pressed && styles.pressed]}
      >
        <View style={[styles.wide, styles.title]}>
          <Text variant="P16Bold" testID={AutomationIds.cards.selectedCard}>
            {entry.kind === 'card' ? cardTitle(entry.card, t) : t(otherTitle)}
          </Text>
          {entry.kind === 'card' ? <Tags card={entry.card} /> : null}
        </View>
        <Icon icon={ChevronDownIcon} size={20} />
      </Pressable>
      <View style={[styles.row, styles.wrapping, entry.kind === 'card' && styles.facts]}>
        <Facts entry={entry} />
      </View>
    </Paper>
  );
};

/**
 * The row of facts is centred by default. For a card it is aligned to the top, since a company's
 * name makes the first fact a line taller and would pull the two labels apart. The automatic left
 * margin of the last fact keeps it at the right edge, even when it wraps to a line of its own.
 */
const styles = StyleSheet.create({
  summary: { paddingHorizontal: Sizing.spacer.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium, paddingVertical: 10 },
  // In a zoomed page what stands beside the first fact goes below it.
  fact: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  last: { marginLeft: 'auto' },
  facts: { alignItems: 'flex-start' },
  wrapping: { flexWrap: 'wrap' },
  header: { borderBottomWidth: 1 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Sizing.spacer.small },
  wide: { flex: 1 },
  pressed: { opacity: 0.5 },
});
