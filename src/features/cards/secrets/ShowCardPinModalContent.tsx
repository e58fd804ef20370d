/*
 * Fetches a card's PIN and shows it in a frame that closes by itself. The request carries the
 * authentication code from the store and the code verifier, both read at the moment it is sent, so
 * the modal must be opened after an identification. One box holds the dots, the PIN or the
 * problem, depending on what useSecret returns.
 */
import { StyleSheet, View } from 'react-native';
import { getLastFourCardNumbers } from '@/banking/cards/cardRules';
import { CardClass } from '@/core/enumerations';
import { directBank } from '@/core/graphql/bank';
import type { Card } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { getCodeVerifier } from '@/features/auth/tokens/tokenExchange';
import { GetCardPinDocument } from '@/features/cards/cardActions.generated';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { SecretFrame } from './SecretFrame';
import { useSecret } from './useSecret';

/**
 * Starts to run once the PIN has loaded, so a slow answer does not shorten the time to read it:
 * the ring is half full with 45 seconds left.
 */
const PIN_SECONDS = 90;

/** Redeems the one-time code of the identification that has just ended. */
const getPin = (cardNumber: string, signal: AbortSignal) =>
  directBank.query(GetCardPinDocument, {
    variables: {
      cardNumber,
      confirmationCode: getState().authentication.authenticationCode,
      codeVerifier: getCodeVerifier(),
    },
    // An empty PIN becomes undefined, and the box then keeps its dots or shows a problem.
    select: (data) => data.getCardPin || undefined,
    signal,
  });

export const ShowCardPinModalContent = ({ card, onClose }: { card: Card; onClose: () => void }) => {
  const { t } = useTranslation();
  const backgroundColor = useTheme().colorThemeTokens.backgroundChampDefault;
  // The signal is passed on to the query, so that useSecret can abort the request.
  const pin = useSecret(card, (signal) => getPin(card.cardNumber, signal));

  // Picks the text by class: anything but a credit card, OV included, gets the debit wording.
  const kind = card.cardClass === CardClass.CREDIT ? 'credit' : 'debit';
  return (
    <SecretFrame seconds={PIN_SECONDS} isLoading={pin.isLoading} onClose={onClose}>
      <View>
        <Text role="heading" variant="P22Bold" align="center" testID="modal-title">
          {t('cardsView.viewPin.title')}
        </Text>
        <Text variant="P14" tone="secondary" align="center" testID="modal-desc">
          {t(`cardsView.viewPin.details.${kind}`, { cardNumber: getLastFourCardNumbers(card.cardNumber) })}
        </Text>
      </View>
      <View aria-live="polite" style={[styles.value, { backgroundColor }]}>
        {pin.problem ? (
          <Text tone="error" align="center">
            {pin.problem}
          </Text>
        ) : (
          <Text variant="h2" style={styles.pin} testID="card-pin-code">
            {pin.value ?? '....'}
          </Text>
        )}
      </View>
      <Text variant="P14" tone="secondary" align="center">
        {t('cardsView.viewPin.footer')}
      </Text>
    </SecretFrame>
  );
};

/**
 * Letter spacing is added after each digit, the last one too, which would push the PIN to the left
 * of the centre. The same amount as left padding evens it out: 14 on each side, or 6 on a tiny
 * screen.
 */
const DIGIT_SPACING = IS_TINY ? 6 : 14;

/**
 * The minimum height keeps the box at 96 or more, so it does not shrink around a short line of
 * text.
 */
const styles = StyleSheet.create({
  value: {
    minHeight: 96,
    padding: Sizing.spacer.base,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizing.borderRadius.base,
  },
  pin: { fontSize: IS_TINY ? 28 : 48, letterSpacing: DIGIT_SPACING, paddingLeft: DIGIT_SPACING },
});
