/*
 * Gives the settings screens of a card their common frame. The card is looked up by number, named
 * in the header and handed to a render function that supplies the rows. Until there is a suitable
 * card, the screen shows its title alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { headerDetails } from '@/banking/cards/cardTexts';
import { useCard } from '@/banking/cards/useCard';
import { CardClass } from '@/core/enumerations';
import type { PaymentCard } from '@/core/store/cardRecords';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

/** The debit or credit card of a settings screen; see `useCard`. */
export const usePaymentCard = (cardNumber: string | undefined) => {
  const card = useCard(cardNumber);
  // An unknown card passes through as undefined, and a card of class `OV` is treated the same way,
  // which narrows the type to `PaymentCard`.
  return card?.cardClass === CardClass.OV ? undefined : card;
};

interface Props {
  title: PlainTextKey;
  cardNumber: string | undefined;
  automationId?: string;
  /**
   * Called only with a card that was found, so the rows need no check of their own.
   */
  children: (card: PaymentCard) => ReactNode;
}

/** A screen of rows about one card, which is named under the title. */
export const CardScreen = ({ title, cardNumber, automationId, children }: Props) => {
  const { t } = useTranslation();
  const card = usePaymentCard(cardNumber);
  return (
    <Screen
      title={t(title)}
      details={card && headerDetails(card, t)}
      contentStyle={styles.rows}
      automationId={automationId}
    >
      {card ? children(card) : null}
    </Screen>
  );
};

const styles = StyleSheet.create({ rows: { gap: Sizing.spacer.small } });
