// The tiles that debit and credit cards have in common.
import { useNavigation } from '@react-navigation/native';
import BadgePercentIcon from 'lucide/dist/esm/icons/badge-percent.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import KeyRoundIcon from 'lucide/dist/esm/icons/key-round.mjs';
import LockKeyholeIcon from 'lucide/dist/esm/icons/lock-keyhole.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings-2.mjs';
import { CurrentCard } from '@/banking/cards/CurrentCard';
import { getLastFourCardNumbers } from '@/banking/cards/cardRules';
import { CardButton, TileRow } from '@/banking/cards/tiles/CardButton';
import { useCardQuestion } from '@/banking/cards/useCardQuestion';
import { CardClass, CardStatus } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useCustomerNumberSelector, useIsLoggedInUser } from '@/core/store/selectors';
import { BlockCardModalContent } from '@/features/cards/blocking/BlockCardModalContent';
import { useCardSecrets } from '@/features/cards/secrets/useCardSecrets';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/**
 * `tallButton` is left to the caller, because the height has to match the other tiles in the row.
 */
interface TileProps {
  card: PaymentCard;
  tallButton?: boolean;
}

const kindOf = ({ cardClass }: PaymentCard) => (cardClass === CardClass.DEBIT ? 'Debit' : 'Credit');

/**
 * A debit card belongs to the owner of its account, a credit card to the owner of its loan. That
 * owner has to be the current customer, and `useIsLoggedInUser` has to hold too.
 */
export const useIsMyOwnCard = (card: PaymentCard) => {
  const customerNumber = useCustomerNumberSelector();
  const owner = card.cardClass === CardClass.DEBIT ? card.cardAccountOwner : card.loanOwner;
  // The hook must stay on the left of `&&`. On the right it would be skipped whenever the owner
  // differs, and the order of hooks would change between renders.
  return useIsLoggedInUser() && owner === customerNumber;
};

/** The urgent actions: the number and CVC, the PIN, and blocking. */
export const SecurityTiles = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  const ask = useCardQuestion();
  const { showPin, showCvc } = useCardSecrets();
  const { showDialog } = useModalProvider();
  const { canViewPAN, canViewPIN, canBlock, canClosePermanently } = card.permissions;

  // The keys `cvc` and `pin` go into the analytics events, and `texts` into the translation keys:
  // `viewCvc` gives `cardsView.viewCvc.confirmation`. With `as const` these stay literal types, so
  // the composed keys can be checked.
  const secrets = {
    cvc: {
      label: t('cardsView.actions.cardCvv', { cardNumber: getLastFourCardNumbers(card.cardNumber) }),
      texts: 'viewCvc',
      show: showCvc,
    },
    pin: { label: t('cardsView.actions.pin'), texts: 'viewPin', show: showPin },
  } as const;

  // Nothing secret is requested before the customer has confirmed. The press and the answer are
  // reported separately, so a declined question is recorded as well: 'Show pin decline click', for
  // example.
  const showWithConfirmation = async (name: keyof typeof secrets) => {
    const { label, texts, show } = secrets[name];
    registerMatomoEvent('Cards', `Show ${name} button click`, label);
    const isConfirmed = await ask(card, {
      title: t(`cardsView.${texts}.confirmation`),
      details: t(`cardsView.${texts}.confirmationDetails`),
      status: 'warning',
    });
    registerMatomoEvent('Cards', `Show ${name} ${isConfirmed ? 'confirmation' : 'decline'} click`);
    // Not awaited: the handler is done once the showing has started.
    if (isConfirmed) void show(card);
  };

  // The dialog covers both blocking and permanent closing, and which of them is offered depends on
  // the permissions of the `current` card.
  const openBlocking = () => {
    registerMatomoEvent('Cards', 'Block card button click', t('cardsView.actions.lock'));
    void showDialog(
      ({ onClose }) => (
        <CurrentCard of={card} onClose={onClose}>
          {(current) => <BlockCardModalContent card={current} onClose={onClose} />}
        </CurrentCard>
      ),
      { title: t('cardsView.blockCard.details') },
    );
  };

  // Tiles without permission are disabled and not removed, so the row always has three. The last
  // one stays pressable if either blocking or closing is allowed: with `canBlock` false and
  // `canClosePermanently` true it works, but its icon has the secondary tone.
  return (
    <TileRow>
      <CardButton
        tallButton
        label={secrets.cvc.label}
        icon={CreditCardIcon}
        disabled={!canViewPAN}
        onPress={() => showWithConfirmation('cvc')}
        automationId={AutomationIds.cards.cardNumberBtn}
      />
      <CardButton
        tallButton
        label={secrets.pin.label}
        icon={KeyRoundIcon}
        disabled={!canViewPIN}
        onPress={() => showWithConfirmation('pin')}
        automationId={AutomationIds.cards.cardPinBtn}
      />
      <CardButton
        tallButton
        label={t('cardsView.actions.lock')}
        icon={LockKeyholeIcon}
        iconTone={canBlock ? 'primary' : 'secondary'}
        disabled={!canBlock && !canClosePermanently}
        onPress={openBlocking}
        automationId={AutomationIds.cards.cardBlockBtn}
      />
    </TileRow>
  );
};

/**
 * Ownership is worked out here and travels as a route param along with the card number.
 */
export const SettingsTile = ({ card, tallButton }: TileProps) => {
  const navigation = useNavigation();
  const label = useTranslation().t('cardsView.actions.settings');
  const isMyOwnCard = useIsMyOwnCard(card);
  const open = () => {
    registerMatomoEvent('Cards', 'Settings button click', label);
    navigation.navigate('CardSettings', { cardNumber: card.cardNumber, isMyOwnCard });
  };
  return (
    <CardButton
      label={label}
      icon={SettingsIcon}
      tallButton={tallButton}
      disabled={!card.permissions.canViewSettings}
      onPress={open}
      automationId={AutomationIds.cards.cardSettingsBtn}
    />
  );
};

/**
 * The event names the class, as in 'Debit card transactions button click'.
 */
export const TransactionsTile = ({ card, tallButton }: TileProps) => {
  const navigation = useNavigation();
  const label = useTranslation().t('cardsView.actions.transactions');
  const open = () => {
    registerMatomoEvent('Cards', `${kindOf(card)} card transactions button click`, label);
    // The statement screen also serves accounts, so the flag and the card number together ask for
    // the transactions of this card.
    navigation.navigate('Statement', { isAccountStatement: false, cardNumber: card.cardNumber });
  };
  return (
    <CardButton
      label={label}
      icon={ReceiptTextIcon}
      tallButton={tallButton}
      disabled={!card.permissions.canViewTransactions}
      onPress={open}
      automationId={AutomationIds.cards.cardTransactionsBtn}
    />
  );
};

/**
 * Depends on the card's state and not on a permission: until the card is active, the tile is
 * visible but disabled. The callers decide whether it's shown at all.
 */
export const PartnersTile = ({ card, tallButton }: TileProps) => {
  const navigation = useNavigation();
  const label = useTranslation().t('cardsView.actions.partners');
  const open = () => {
    registerMatomoEvent('Cards', `${kindOf(card)} card partners button click`, label);
    navigation.navigate('Partners', { fromSettingsPane: false });
  };
  return (
    <CardButton
      label={label}
      icon={BadgePercentIcon}
      tallButton={tallButton}
      disabled={card.cardState !== CardStatus.CARD_ACTIVE}
      onPress={open}
      automationId={AutomationIds.cards.cardPartnersBtn}
    />
  );
};
