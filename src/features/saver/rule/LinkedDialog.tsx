// Chooses the accounts, or the cards, whose payments feed the saver.
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLastFourCardNumbers, isVirtualCard } from '@/banking/cards/cardRules';
import { CardBaseImage } from '@/banking/cards/face/CardBaseImage';
import type { DepositLinkedAccount, DepositLinkedCard } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { useCardsSelector, useTheAccountSelector } from '@/core/store/selectors';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Checkbox } from '@/ui/form/Checkbox';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import type { IconSource } from '@/ui/icons/Icon';
import { Dialog } from '@/ui/modal/Dialog';
import { ColorfulLabel, LabelSize } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const CARD_WIDTH = 42;
const DEBIT_CARD = 1;

const Detail = ({ children }: { children: string }) => (
  <Text variant="P12" tone="secondary">
    {children}
  </Text>
);

const LinkedAccountRow = ({
  account: { accountNumber, accountCurrency },
}: {
  account: DepositLinkedAccount;
}) => {
  // If the account is not found or has no name, its number moves up to the main line and the
  // detail below is left out, so that it does not appear twice.
  const name = useTheAccountSelector(accountNumber, accountCurrency)?.accountName;
  return (
    <View style={styles.texts}>
      <Text>{name || accountNumber}</Text>
      {name ? <Detail>{accountNumber}</Detail> : null}
    </View>
  );
};

/**
 * `Number` lets a card type given as text match too: "1" becomes 1 and gives the debit title.
 * Whatever does not equal 1 gets the credit title.
 */
export const linkedCardTitle = ({ cardType, cardNumber }: DepositLinkedCard, t: Translate) =>
  t(`mainHeader.${Number(cardType) === DEBIT_CARD ? 'DEBIT' : 'CREDIT'}`, {
    cardNumber: `*${getLastFourCardNumbers(cardNumber)}`,
  });

const LinkedCardRow = ({ card }: { card: DepositLinkedCard }) => {
  // A linked card need not be among the cards in the store. Only its picture and the virtual label
  // depend on finding it; the title, the holder and the account number come from the link itself.
  const known = useCardsSelector().find(({ cardNumber }) => cardNumber === card.cardNumber);
  const { t } = useTranslation();
  return (
    <>
      <CardBaseImage id={known?.cardLayoutType ?? ''} cardDesign={known?.cardDesign} width={CARD_WIDTH} />
      <View style={styles.texts}>
        <Text>{linkedCardTitle(card, t)}</Text>
        {known && isVirtualCard(known) ? (
          <View>
            <ColorfulLabel title={t('mainHeader.virtualCard')} size={LabelSize.SMALL} />
          </View>
        ) : null}
        <Detail>{card.cardHolderName}</Detail>
        <Detail>{card.accountNumber}</Detail>
      </View>
    </>
  );
};

interface DialogProps {
  visible: boolean;
  /** Receives the entries that the user has ticked or unticked, by key. */
  onSave: (links: Record<string, boolean>) => void;
  onClose: () => void;
}

/**
 * What differs between accounts and cards. `keyOf` has to be unique among the entries, as it
 * serves both as the React key and as the key under which a tick is recorded.
 */
interface Props<Entry> extends DialogProps {
  icon: IconSource;
  title: string;
  details: string;
  entries: Entry[];
  keyOf: (entry: Entry) => string;
  renderEntry: (entry: Entry) => ReactNode;
}

/**
 * Shared by both kinds of link; all it needs to know of an entry is `valid`. It never changes the
 * entries: ticks gather here, and leave through `onSave` only when the button is pressed.
 */
const LinkedDialog = <Entry extends { valid: boolean }>({
  details,
  entries,
  keyOf,
  renderEntry,
  onSave,
  ...dialog
}: Props<Entry>) => {
  // Holds only what was touched since the dialog opened, not a copy of all entries. An untouched
  // entry keeps following its `valid`, and pressing the button without a change passes on an empty
  // record, which alters nothing when merged.
  const [links, setLinks] = useState<Record<string, boolean>>({});
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();

  // It has to be `??`: an entry that was linked and is now unticked is recorded as false, and `||`
  // would fall through to its `valid` and show it ticked again.
  const isLinked = (entry: Entry) => links[keyOf(entry)] ?? entry.valid;
  const toggle = (entry: Entry) => {
    const key = keyOf(entry);
    // A second tap writes the opposite value and does not remove the key. An entry with `valid`
    // true goes to false and then to true, which equals where it started.
    setLinks({ ...links, [key]: !isLinked(entry) });
  };

  // The button only reports the ticks; closing is up to the parent, through `visible`. The ticks
  // are cleared once the dialog is hidden, so dismissed ones do not return and the next opening
  // starts from the entries as the parent then has them.
  return (
    <Dialog
      {...dialog}
      onHidden={() => setLinks({})}
      footer={
        <PrimaryButton
          title={t('digitalSaver.collectionSettings.ready')}
          leadsOn
          disabled={!canChange}
          handleClick={() => onSave(links)}
          style={styles.button}
        />
      }
    >
      <View style={styles.list}>
        <Text variant="P14" tone="secondary">
          {details}
        </Text>
        {entries.map((entry) => (
          <ChoiceRow
            key={keyOf(entry)}
            role="checkbox"
            isSelected={isLinked(entry)}
            onPress={() => toggle(entry)}
            style={styles.row}
          >
            {renderEntry(entry)}
            <Checkbox
              isPartOfRow
              seablue
              onWhiteBackground
              theme="circle"
              checked={isLinked(entry)}
              onToggle={() => toggle(entry)}
            />
          </ChoiceRow>
        ))}
      </View>
    </Dialog>
  );
};

/**
 * Keyed by account number, the same key by which `withEdits` looks up an account's link.
 */
export const LinkedAccountsDialog = ({
  accounts,
  ...dialog
}: DialogProps & { accounts: DepositLinkedAccount[] }) => {
  const { t } = useTranslation();
  return (
    <LinkedDialog
      {...dialog}
      icon={WalletIcon}
      title={t('digitalSaver.collectionSettings.linkedAccountsTitle')}
      details={t('digitalSaver.collectionSettings.linkedAccountsDetails')}
      entries={accounts}
      keyOf={({ accountNumber }) => accountNumber}
      renderEntry={(account) => <LinkedAccountRow account={account} />}
    />
  );
};

/**
 * Keyed by the card's own number and not by its account, so two cards of one account can be ticked
 * separately.
 */
export const LinkedCardsDialog = ({ cards, ...dialog }: DialogProps & { cards: DepositLinkedCard[] }) => {
  const { t } = useTranslation();
  return (
    <LinkedDialog
      {...dialog}
      icon={CreditCardIcon}
      title={t('digitalSaver.collectionSettings.linkedCardsTitle')}
      details={t('digitalSaver.collectionSettings.linkedCardsDetails')}
      entries={cards}
      keyOf={({ cardNumber }) => cardNumber}
      renderEntry={(card) => <LinkedCardRow card={card} />}
    />
  );
};

/**
 * `texts` takes up the free width of a row, which keeps the checkbox at its far end.
 */
const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  texts: { flex: 1, alignItems: 'flex-start' },
  button: { marginTop: Sizing.spacer.base },
});
