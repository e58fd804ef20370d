// The tiles under a loyalty card. All are locked until the card is active.
import { useNavigation } from '@react-navigation/native';
import CopyPlusIcon from 'lucide/dist/esm/icons/copy-plus.mjs';
import KeyRoundIcon from 'lucide/dist/esm/icons/key-round.mjs';
import LockKeyholeIcon from 'lucide/dist/esm/icons/lock-keyhole.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import RotateCwIcon from 'lucide/dist/esm/icons/rotate-cw.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings-2.mjs';
import { StyleSheet, View } from 'react-native';
import { CurrentCard } from '@/banking/cards/CurrentCard';
import { isOnAnothersAgreement } from '@/banking/cards/cardRules';
import { CardButton, TILE_GAP, TileColumn, TileRow } from '@/banking/cards/tiles/CardButton';
import { CreditStatusButton } from '@/banking/cards/tiles/CreditStatusButton';
import { useCardQuestion } from '@/banking/cards/useCardQuestion';
import { useCardStateChange } from '@/banking/cards/useCardStateChange';
import { CardStatus } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Orvandi } from '@/core/store/cardRecords';
import { usePersonalCodeSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { CardLimitsDetailsModalContent, CardLimitsReadonlyDetailsModalContent } from './limitSheets';
import { useGetOVContract } from './loyaltyApi';

/**
 * Files each event of this file under the one category 'Cards'. The name is optional; callers that
 * give one pass a translated tile label.
 */
const track = (action: string, name?: string) => registerMatomoEvent('Cards', action, name);

/**
 * Shows the card's credit in one of two forms: a retry tile when the contract could not be had,
 * otherwise the status tile. The debt comes from the card record and the limit from the contract,
 * so the tile can be drawn before the contract has loaded.
 */
const OVCardStatusButton = ({ card, disabled }: { card: Orvandi; disabled: boolean }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { data: contract, error, refetch } = useGetOVContract();
  const label = t('cardsView.actions.credit');

  // Just the card number goes along; the settings screen finds the card again by that number
  // through WithCard.
  const onStatusButtonPressed = () => {
    track('OV+ credit button click');
    navigation.navigate('OVCardCreditSettings', { cardNumber: card.cardNumber });
  };

  // An error alone is not enough for the retry tile. If a later fetch fails while an earlier
  // contract is still held, the status tile stays with the limit it has.
  if (error && !contract)
    return (
      <CardButton
        tallButton
        label={label}
        details={t('errors.technical')}
        icon={RotateCwIcon}
        onPress={refetch}
      />
    );
  // The test is for strict null. While the contract loads, `contract?.creditLimit` is undefined
  // and does not lock the tile; a loaded contract whose creditLimit is null does. A looser check
  // such as `== null` would lock the tile during loading as well.
  return (
    <CreditStatusButton
      label={label}
      card={card}
      debt={{ ...card.loanDebt, currency: systemCurrency }}
      ovMonthlyLimit={contract?.creditLimit?.value}
      disabled={disabled || contract?.creditLimit === null}
      onPress={onStatusButtonPressed}
    />
  );
};

/**
 * Returns the press handler of the block tile: it asks first, then changes the state. A hook is
 * needed because the question, the change and the translations are themselves hooks, which React
 * allows only at the top level of a component or another hook.
 */
const useBlockLoyaltyCard = (card: Orvandi) => {
  const { t } = useTranslation();
  const ask = useCardQuestion();
  const { run: changeState } = useCardStateChange();

  return async () => {
    track('OV+ block card button click', t('cardsView.actions.block'));
    const isConfirmed = await ask(card, {
      title: t('OVBlockedCard.modal.title'),
      details: t('OVBlockedCard.modal.details'),
      status: 'failure',
    });
    // A declined question ends here, with no request sent and no further event.
    if (!isConfirmed) return;

    track('OV+ block card confirmation click');
    // The failure text is handed over before the request is made, so this handler shows no message
    // of its own and uses the outcome just for reporting.
    const outcome = await changeState({
      card,
      cardState: CardStatus.CARD_BLOCKED,
      failureText: t('cardsView.blockCard.failed', { phone: CUSTOMER_SUPPORT_NUMBER }),
    });
    // This event marks a change that did not succeed. A customer who says no to the question never
    // gets here, whatever the event's name suggests.
    if (!outcome.ok) track('OV+ block card decline click');
  };
};

/**
 * Three tall tiles come first, then a second row that depends on whose agreement the card is on.
 * With isReadOnly set, that row holds the limits tile alone; otherwise it also offers an extra
 * card and the credit tile, so the contract is not requested from here for a read-only card.
 */
export const ActiveOVCardActions = ({
  card,
  onOrderNewCard,
}: {
  card: Orvandi;
  onOrderNewCard: () => void;
}) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showSheet } = useModalProvider();
  const onBlockCard = useBlockLoyaltyCard(card);
  const personalCode = usePersonalCodeSelector();
  // Separate from the PIN tile's test below, which compares cardOwnerCode with the personal code.
  // One decides which tiles and which limits sheet appear, the other who may change the PIN.
  const isReadOnly = isOnAnothersAgreement(card, personalCode);
  // Any state but CARD_ACTIVE locks, so a state added to the enumeration later starts out locked.
  const disabled = card.cardState !== CardStatus.CARD_ACTIVE;

  const changePin = () => {
    track('OV+ change pin button click', t('cardsView.actions.pin'));
    navigation.navigate('OvCardChangePin', { cardNumber: card.cardNumber });
  };
  const onTransactionsPressed = () => {
    track('OV+ transactions button click', t('cardsView.actions.transactions'));
    navigation.navigate('Statement', { isAccountStatement: false, cardNumber: card.cardNumber });
  };
  const openLimits = () => {
    track('OV+ limits button click', t('cardsView.actions.limits'));
    // The capital letter matters: JSX takes a lower-case tag as a built-in element and would not
    // render the chosen component.
    const Limits = isReadOnly ? CardLimitsReadonlyDetailsModalContent : CardLimitsDetailsModalContent;
    // The sheet draws `current`, handed to it by CurrentCard, and not the `card` this function
    // closed over when the tile was pressed.
    void showSheet(({ onClose }) => (
      <CurrentCard of={card} onClose={onClose}>
        {(current) => <Limits card={current} onClose={onClose} />}
      </CurrentCard>
    ));
  };

  // Fits a tile with no condition beyond the card's state. The PIN and block tiles add their own
  // conditions to `disabled`, so they don't spread this.
  const tall = { tallButton: true, disabled };
  // Built once because both forms of the second row use it.
  const limitsTile = (
    <CardButton
      label={t('cardsView.actions.limits')}
      icon={SettingsIcon}
      disabled={disabled}
      onPress={openLimits}
      automationId="ov-limits-btn"
    />
  );

  return (
    <TileColumn>
      <TileRow>
        <CardButton
          tallButton
          disabled={disabled || card.cardOwnerCode !== personalCode}
          label={t('cardsView.actions.pin')}
          icon={KeyRoundIcon}
          onPress={changePin}
        />
        <CardButton
          tallButton
          // Not every bank says of a loyalty card that it can.
          disabled={disabled || card.permissions.canBlock === false}
          label={t('cardsView.actions.block')}
          icon={LockKeyholeIcon}
          onPress={onBlockCard}
        />
        <CardButton
          {...tall}
          label={t('cardsView.actions.transactions')}
          icon={ReceiptTextIcon}
          onPress={onTransactionsPressed}
        />
      </TileRow>
      {isReadOnly ? (
        <TileRow>{limitsTile}</TileRow>
      ) : (
        <TileRow>
          <View style={styles.besideRing}>
            {limitsTile}
            <CardButton
              label={t('cardsView.actions.orderExtra')}
              icon={CopyPlusIcon}
              disabled={disabled}
              onPress={onOrderNewCard}
            />
          </View>
          <OVCardStatusButton card={card} disabled={disabled} />
        </TileRow>
      )}
    </TileColumn>
  );
};

/**
 * Two low tiles are stacked in one flexible column next to the credit tile, with the same gap as
 * between other tiles.
 */
const styles = StyleSheet.create({ besideRing: { flex: 1, gap: TILE_GAP } });
