// One account in the slider: its cards, what can be spent, and in which currency.

import { useNavigation } from '@react-navigation/native';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import { StyleSheet, View } from 'react-native';
import { fundsOf } from '@/banking/accounts/accountSelection';
import { getRelatedCards } from '@/banking/cards/relatedCards';
import { CardClass } from '@/core/enumerations';
import type { BankAccount } from '@/core/store/profileRecords';
import { useCardsSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { testID } from '@/core/testID';
import { useDelayed } from '@/core/useDelayed';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon } from '@/ui/icons/Icon';
import { fadeIn } from '@/ui/motion/fading';
import { MotionView } from '@/ui/motion/motion';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { BalanceText } from './BalanceText';

/**
 * An absent count and a count of 0 are different states: absent means not known yet and keeps the
 * button usable, while 0 means there are surely no cards and disables it.
 */
interface CardsIndicatorProps {
  /** Absent while the cards are loading. */
  cardsCount?: number;
  onPress: () => void;
}

/**
 * Turns the count into one of three looks. With 3 it shows "3x", reads the label as "…: 3x" and
 * can be pressed; with 0 it drops the text, greys the icon and is disabled; with undefined it
 * keeps an empty text box, so that the icon doesn't move when the number arrives, and reads the
 * bare label.
 */
export const CardsIndicator = ({ cardsCount, onPress }: CardsIndicatorProps) => {
  const { textIconPrimary, textIconDisabled } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  const label = t('accountDetailsView.linkedCards');
  return (
    <Pressable
      role="button"
      aria-label={cardsCount === undefined ? label : `${label}: ${cardsCount}x`}
      disabled={cardsCount === 0}
      onPress={onPress}
      style={({ pressed }) => [styles.cards, pressed && styles.pressed]}
    >
      {cardsCount === 0 ? null : (
        <Text variant="L12Bold" align="right" style={styles.count}>
          {cardsCount === undefined ? '' : `${cardsCount}x`}
        </Text>
      )}
      <Icon icon={CreditCardIcon} size={20} color={cardsCount === 0 ? textIconDisabled : textIconPrimary} />
    </Pressable>
  );
};

/** In milliseconds: a quick refresh shows no loader. */
const LOADER_DELAY = 700;

interface Props {
  account: BankAccount;
  blurredBalance: boolean;
  temporaryBlurredBalance: boolean;
  setTemporaryBlurredBalance: (isHidden: boolean) => void;
}

/**
 * The three balance props are gathered in veil and spread onto BalanceText, so their names must
 * match its props, and anything added to Props but not picked out here ends up there too.
 */
export const AccountSliderPage = ({ account, ...veil }: Props) => {
  const navigation = useNavigation();
  const cards = useCardsSelector();
  const cardsCount = getRelatedCards(account, cards).length;
  // True while a count of 0 can't be relied on: the debit cards failed to load, or the first load
  // is still running with nothing stored. It only matters for 0, which then becomes undefined
  // below; 2 known cards still show as "2x" after a failure.
  const isCountOpen = useSelector(
    ({ cards }) =>
      cards.failedKinds.includes(CardClass.DEBIT) || (cards.loading && cards.allCards.length === 0),
  );
  const { t } = useTranslation();
  const isUpdating = useSelector(({ misc }) => misc.balanceUpdating);
  // The second check takes the loader away in the same render in which updating ends, whatever the
  // delayed value still is.
  const isSlow = useDelayed(isUpdating, LOADER_DELAY) && isUpdating;
  return (
    <View style={styles.page}>
      <CardsIndicator
        cardsCount={isCountOpen && cardsCount === 0 ? undefined : cardsCount}
        onPress={() => navigation.navigate('AccountDetails')}
      />
      <BalanceText balance={fundsOf(account).value} {...veil} />
      <Text variant="L14" tone="secondary" {...testID(AutomationIds.defaultAccount.accountCurrency)}>
        {account.currency}
      </Text>
      <Text variant="P12" tone="secondary">
        {t(account.usable.value ? 'balances.usable' : 'balances.booked')}
      </Text>
      <View style={styles.progress}>
        {isSlow ? (
          <MotionView style={fadeIn}>
            <CustomLoader style={styles.progress} />
          </MotionView>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The progress style sizes both the loader and the box around it, so the page keeps its height
 * when the loader comes and goes.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  cards: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
  },
  /** Keeps its place until the number is known. */
  count: { minWidth: 16 },
  pressed: { opacity: 0.5 },
  progress: { width: 28, height: 28 },
});
