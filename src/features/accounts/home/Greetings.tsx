// A greeting on the home screen, or another short announcement in the same card.
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isCelebrationCard } from '@/banking/marketing/contentCardRules';
import { capitalizeName } from '@/core/names';
import { decodeClaims } from '@/core/network/tokens';
import { useAuthenticationTokenSelector, useContentCards } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import {
  type ContentCard,
  logContentCardDismissed,
  requestContentCardsRefresh,
} from '@/platform/customerMessaging';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { looping, MotionView } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * The values double as the last part of translation keys, so a new greeting needs a text under
 * overviewGreetings or a place among the exceptions in useGreetingText.
 */
export const Greeting = {
  BIRTHDAY: 'BIRTHDAY',
  NEW_YEAR: 'NEW_YEAR',
  CHRISTMAS: 'CHRISTMAS',
  VALENTINES_DAY: 'VALENTINES_DAY',
  INDEPENDENCE_DAY: 'INDEPENDENCE_DAY',
  EASTER: 'EASTER',
  /** These two have no text of their own. */
  DEPOSIT_CAMPAIGN: 'DEPOSIT_CAMPAIGN',
  BRAZE_CELEBRATION: 'BRAZE_CELEBRATION',
} as const;
/**
 * The union of the values above, under the same name, so Greeting serves both as a type and as the
 * object to pick from.
 */
export type Greeting = (typeof Greeting)[keyof typeof Greeting];

/**
 * BIRTHDAY looks up "overviewGreetings.BIRTHDAY" with the first name from the access token, or an
 * empty name if the token has none. The hooks run before the early return because their order must
 * be the same in every render.
 */
const useGreetingText = (type: Greeting) => {
  const { firstName = '' } = decodeClaims(useAuthenticationTokenSelector().accessToken);
  const { t } = useTranslation();
  if (type === Greeting.DEPOSIT_CAMPAIGN || type === Greeting.BRAZE_CELEBRATION) return '';
  return t(`overviewGreetings.${type}`, { name: capitalizeName(firstName) });
};

/**
 * The first and last frames are equal, so the loop restarts without a jump.
 */
const swaying = looping(
  {
    '0%': { transform: 'rotate(-8deg)' },
    '50%': { transform: 'rotate(8deg)' },
    '100%': { transform: 'rotate(-8deg)' },
  },
  3000,
);

/**
 * With reduced motion the style becomes false and the present stands still.
 */
const Present = () => {
  const isStill = useReducedMotion();
  const { backgroundFlamingoDark } = useTheme().colorThemeTokens;
  return (
    <MotionView style={!isStill && swaying}>
      <Icon icon={GiftIcon} size={48} color={backgroundFlamingoDark} />
    </MotionView>
  );
};

/**
 * The presence of brazeCelebration, not the type, decides between the card's image and the
 * present, and also what closing does.
 */
interface Props {
  /**
   * Chooses the fallback title and is handed back through onClose.
   */
  type: Greeting;
  /** Called when the user closes a banner other than a content card. */
  onClose?: (type: Greeting) => void;
  brazeCelebration?: ContentCard;
  /** Overrides every other title. */
  title?: string;
  description?: string;
  /**
   * In a row whose items are centred vertically, "topRight" only lifts the button to the top; it
   * is at the right end either way.
   */
  closeButtonPosition?: 'default' | 'topRight';
  style?: StyleProp<ViewStyle>;
}

/**
 * The title falls back from title to the card's description to the greeting's own text. Only null
 * or undefined falls through, so an empty title still wins, whereas an empty description is left
 * out.
 */
export const GreetingsBanner = ({
  type,
  onClose = noop,
  brazeCelebration,
  title,
  description,
  closeButtonPosition = 'default',
  style,
}: Props) => {
  // Kept here and not in the store, so a banner that is mounted anew is open again.
  const [isClosed, setClosed] = useState(false);
  const ownText = useGreetingText(type);
  const { t } = useTranslation();
  const isInCorner = closeButtonPosition === 'topRight';

  // The banner disappears at once in both cases. A content card is then reported as dismissed and
  // the cards are refreshed, without a call to onClose; other banners leave the rest to the
  // caller.
  const close = () => {
    setClosed(true);
    if (!brazeCelebration) {
      onClose(type);
      return;
    }
    logContentCardDismissed(brazeCelebration.id);
    requestContentCardsRefresh();
  };

  if (isClosed) return null;
  return (
    <Paper style={[styles.card, style]}>
      <View style={styles.texts}>
        <Text variant="P16Bold">{title ?? brazeCelebration?.cardDescription ?? ownText}</Text>
        {description ? (
          <Text variant="P14" tone="secondary">
            {description}
          </Text>
        ) : null}
      </View>
      {brazeCelebration ? (
        <Image source={{ uri: brazeCelebration.image }} style={styles.picture} alt="" />
      ) : (
        <Present />
      )}
      <IconButton
        icon={XIcon}
        label={t('info.closeButton')}
        size={18}
        onPress={close}
        style={isInCorner && styles.corner}
      />
    </Paper>
  );
};

/** A closed greeting stays closed until the service returns none. */
export const GreetingsBlock = () => {
  // The first matching card wins. The banner has no key, so its closed state passes on to a
  // replacing card and is lost only when no card is found and the banner unmounts.
  const celebration = useContentCards().find(isCelebrationCard);
  return celebration ? (
    <GreetingsBanner type={Greeting.BRAZE_CELEBRATION} brazeCelebration={celebration} style={styles.onHome} />
  ) : null;
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.base,
  },
  texts: { flex: 1, gap: Sizing.spacer.macro },
  picture: { width: fw(78), height: fw(78) },
  corner: { alignSelf: 'flex-start' },
  onHome: { marginBottom: Sizing.spacer.small },
});
