/*
 * Shows the badge that adds a card to the phone's wallet. For a signed card, a press starts the
 * run from useAddToGoogleWallet with the card's number; for an unsigned one it calls onUnsigned
 * and leaves the next step to the caller. While a run is under way the badge is disabled and
 * dimmed, so another press cannot start a second one.
 */
import { StyleSheet } from 'react-native';
import { useAddToGoogleWallet, walletPlatform } from '@/banking/cards/wallet';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { WalletMark } from './WalletMark';

interface Props {
  card: PaymentCard;
  /** The card's contract has to be signed first. */
  onUnsigned: () => void;
}

/** The add-to-wallet badge, which is black in both themes. */
export const WalletButtons = ({ card, onUnsigned }: Props) => {
  const { t } = useTranslation();
  const { run, isRunning } = useAddToGoogleWallet();
  const { textBlackToBlack, borderBlack300 } = useTheme().colorThemeTokens;
  return (
    <Pressable
      role="button"
      disabled={isRunning}
      onPress={() => (card.isSigned ? void run(card.cardNumber) : onUnsigned())}
      testID={AutomationIds.cards.addToWallet}
      style={({ pressed }) => [
        styles.badge,
        { backgroundColor: textBlackToBlack, borderColor: borderBlack300 },
        (pressed || isRunning) && styles.dimmed,
      ]}
    >
      <WalletMark width={26} />
      <Text variant="P16Bold" tone="white">
        {t('cardsView.wallet.addToWallet.title', walletPlatform)}
      </Text>
    </Pressable>
  );
};

/**
 * The minimum height keeps the badge at 48 or more and still lets it grow when the title wraps or
 * the user's text is larger.
 */
const styles = StyleSheet.create({
  badge: {
    minHeight: 48,
    paddingHorizontal: Sizing.spacer.base,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizing.spacer.medium,
    borderWidth: 1,
    borderRadius: Sizing.borderRadius.max,
  },
  dimmed: { opacity: 0.6 },
});
