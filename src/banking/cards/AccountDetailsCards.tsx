/*
 * Lists the debit cards related to one account. The stored cards reach the render function through
 * the query view, and `getRelatedCards` then narrows them to the account. With a null skeleton, no
 * placeholder takes up space on the account's page during loading.
 */
import { StyleSheet } from 'react-native';
import { CardClass } from '@/core/enumerations';
import type { BankAccount } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Sizing } from '@/ui/theme/sizing';
import { CardRow } from './CardRow';
import { getRelatedCards } from './relatedCards';
import { useStoredCards } from './useStoredCards';

/** The debit cards that pay from an account, under a heading. Renders nothing without any. */
export const AccountDetailsCards = ({ account }: { account: BankAccount }) => {
  const { t } = useTranslation();
  return (
    <QueryView query={useStoredCards({ only: CardClass.DEBIT })} skeleton={null}>
      {(stored) => {
        // The query is limited by card class only, so the choice by account has to be made here.
        const cards = getRelatedCards(account, stored);
        // Returning before the fragment keeps the heading and the paper from appearing with
        // nothing in them.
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
      }}
    </QueryView>
  );
};

const styles = StyleSheet.create({ cards: { gap: Sizing.spacer.base, padding: Sizing.spacer.base } });
