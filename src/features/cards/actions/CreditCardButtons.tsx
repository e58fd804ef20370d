/*
 * Lays out the tiles of a credit card and hides those that its permissions rule out. The security
 * tiles come first, then settings and transactions, beside the credit tile if the loan settings
 * may be seen, and last the transfer, partner and additional card tiles. The credit tile fetches
 * the debt itself, so the rest of the layout doesn't wait for it. The transfer opens in a sheet,
 * while the credit tile navigates to a screen.
 */
import { useNavigation } from '@react-navigation/native';
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import CopyPlusIcon from 'lucide/dist/esm/icons/copy-plus.mjs';
import { StyleSheet, View } from 'react-native';
import { CurrentCard } from '@/banking/cards/CurrentCard';
import { useCreditCardDetails } from '@/banking/cards/cardApi';
import { CardButton, TILE_GAP, TileColumn, TileRow } from '@/banking/cards/tiles/CardButton';
import { CreditStatusButton } from '@/banking/cards/tiles/CreditStatusButton';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { CreditCard } from '@/core/store/cardRecords';
import { useOrderAdditionalCreditCard } from '@/features/card_ordering/additional/useOrderAdditionalCreditCard';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { PartnersTile, SecurityTiles, SettingsTile, TransactionsTile, useIsMyOwnCard } from './commonTiles';

const CreditToCurrentTransferModalContent = lazyScreen(
  async () =>
    (await import('@/features/credit_cards/transfers/CreditToCurrentTransferModalContent'))
      .CreditToCurrentTransferModalContent,
);

/**
 * A component of its own, so the details are requested only where the tile is shown. Even then the
 * request is skipped without the permission to view the debt.
 */
const CreditTile = ({ card }: { card: CreditCard }) => {
  const navigation = useNavigation();
  const { cardNumber, permissions } = card;
  // The card list lacks the debt. The screen behind the tile opens with the same cached record.
  const details = useCreditCardDetails(cardNumber, { skip: !permissions.canViewDebt, cache: true });

  const openCredit = () => {
    registerMatomoEvent('Cards', 'Credit card credit button click');
    navigation.navigate('CreditCardCreditSettings', { cardNumber });
  };
  // A null debt becomes undefined, as does one that hasn't loaded. A debt of 0 is kept, since `??`
  // replaces only null and undefined.
  return <CreditStatusButton card={card} debt={details.data?.loanDebt ?? undefined} onPress={openCredit} />;
};

export const CreditCardButtons = ({ card }: { card: CreditCard }) => {
  const { t } = useTranslation();
  const isMyOwnCard = useIsMyOwnCard(card);
  const { orderAdditionalCreditCard } = useOrderAdditionalCreditCard();
  const { showSheet } = useModalProvider();

  const { canViewLoanSettings, canMakePayment, canOrderAdditionalCard } = card.permissions;
  // Company cards get no transfer tile, even when the permission to make payments is there.
  const hasTransfer = canMakePayment && !card.isCompanyCard;
  const transferLabel = t('creditCard.creditSettings.paymentButton.fromCard');
  const additionalLabel = t('cardsView.actions.orderAdditional');

  // `card` is the record as it was when the tile was pressed. The content is therefore given the
  // `current` card that `CurrentCard` hands to its child function.
  const openTransfer = () => {
    registerMatomoEvent('Cards', 'Credit card from card to account button click', transferLabel);
    void showSheet(({ onClose }) => (
      <LazyBoundary>
        <CurrentCard of={card} onClose={onClose}>
          {(current) => <CreditToCurrentTransferModalContent card={current} onClose={onClose} />}
        </CurrentCard>
      </LazyBoundary>
    ));
  };
  const orderAdditional = () => {
    registerMatomoEvent('Cards', 'Order additional credit card button click', additionalLabel);
    orderAdditionalCreditCard(card);
  };

  // One pair of tiles for two layouts: stacked in a column next to the credit tile, or side by
  // side in a row of their own.
  const settingsAndTransactions = (
    <>
      <SettingsTile card={card} />
      <TransactionsTile card={card} />
    </>
  );

  // The transfer and partner row is left out when both tiles are, so that no empty row takes up
  // space. For the customer's own company card `hasTransfer` is false and `isMyOwnCard` true, so
  // the partner tile stands there alone.
  return (
    <TileColumn>
      <SecurityTiles card={card} />
      {canViewLoanSettings ? (
        <TileRow>
          <View style={styles.besideRing}>{settingsAndTransactions}</View>
          <CreditTile card={card} />
        </TileRow>
      ) : (
        <TileRow>{settingsAndTransactions}</TileRow>
      )}
      {hasTransfer || isMyOwnCard ? (
        <TileRow>
          {hasTransfer ? (
            <CardButton label={transferLabel} icon={ArrowRightLeftIcon} onPress={openTransfer} />
          ) : null}
          {isMyOwnCard ? <PartnersTile card={card} /> : null}
        </TileRow>
      ) : null}
      {canOrderAdditionalCard ? (
        <TileRow>
          <CardButton label={additionalLabel} icon={CopyPlusIcon} onPress={orderAdditional} />
        </TileRow>
      ) : null}
    </TileColumn>
  );
};

/**
 * `flex: 1` gives the stacked pair the width that the credit tile leaves, and the gap matches the
 * one between tiles elsewhere.
 */
const styles = StyleSheet.create({ besideRing: { flex: 1, gap: TILE_GAP } });
