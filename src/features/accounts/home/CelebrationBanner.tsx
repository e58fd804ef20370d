// A greeting on the home screen, which comes as a content card.
import XIcon from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { isCelebrationCard } from '@/banking/marketing/contentCardRules';
import { useContentCards } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import {
  type ContentCard,
  logContentCardDismissed,
  requestContentCardsRefresh,
} from '@/platform/customerMessaging';
import { IconButton } from '@/ui/buttons/IconButton';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';

/**
 * Shows one content card and remembers for itself whether it was closed. That memory lasts as long
 * as this component stays mounted.
 */
const Banner = ({ card }: { card: ContentCard }) => {
  const [isClosed, setClosed] = useState(false);
  const { t } = useTranslation();

  // Hides the banner first, so the user needn't wait for the service, then reports the dismissal
  // before asking for fresh cards.
  const close = () => {
    setClosed(true);
    logContentCardDismissed(card.id);
    requestContentCardsRefresh();
  };

  if (isClosed) return null;
  return (
    <Paper style={styles.card}>
      <Text variant="P16Bold" style={styles.text}>
        {card.cardDescription}
      </Text>
      <Image source={{ uri: card.image }} style={styles.picture} alt="" />
      <IconButton icon={XIcon} label={t('info.closeButton')} size={18} onPress={close} />
    </Paper>
  );
};

/** Once closed, it stays closed until the service returns no greeting. */
export const CelebrationBanner = () => {
  // Only the first matching card is used; further greetings in the list are not shown.
  const card = useContentCards().find(isCelebrationCard);
  // Banner has no key, so a different card arriving in its place keeps the closed state. Only a
  // render without a card unmounts it and lets a later greeting appear.
  return card ? <Banner card={card} /> : null;
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.base,
    marginBottom: Sizing.spacer.small,
  },
  text: { flex: 1 },
  picture: { width: fw(78), height: fw(78) },
});
