import { StyleSheet } from 'react-native';
import type { BankAccount } from '@/core/store/profileRecords';
import { useCardsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Sizing } from '@/ui/theme/sizing';
import { CardRow } from './CardRow';
import { getRelatedCards } from './relatedCards';

/** The debit cards that pay from an account, under a heading. Renders nothing without any. */
export const AccountDetailsCards = ({ account }: { account: BankAccount }) => {
  const cards = getRelatedCards(account, useCardsSelector());
  const { t } = useTranslation();
  if (cards.length === 0) return null;
  return (
    <>
      <SectionTitle>{t('accountDetailsView.linkedCards')}</SectionTitle>
      <Paper style={styles.cards} automationId="linked-cards">
        {cards.map((card) => (
          <CardRow key={card.cardNumber} card={card} />
        ))}
      </Paper>
    </>
  );
};

const styles = StyleSheet.create({ cards: { gap: Sizing.spacer.base, padding: Sizing.spacer.base } });
