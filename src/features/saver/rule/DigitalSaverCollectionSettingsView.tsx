// Changes a saver's rule, and the accounts and cards that feed it. Nothing is sent before Confirm.
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { allowsPayments, getAccountLabel } from '@/banking/accounts/accountSelection';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useAccountsSelector } from '@/core/store/selectors';
import { track } from '@/features/saver/track';
import { useSaver } from '@/features/saver/useSaver';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { LinkedAccountsDialog, LinkedCardsDialog, linkedCardTitle } from './LinkedDialog';
import {
  canSave,
  describeRule,
  hasRule,
  isEdited,
  NO_RULE,
  type RuleEdits,
  ruleOf,
  type SavingRule,
  withEdits,
} from './savingRule';
import { useRuleDialog } from './useRuleDialog';
import { useSaveRule } from './useSaveRule';

/**
 * Names the one dialog that is open, and also goes into the tracked events.
 */
type Links = 'accounts' | 'cards';

/**
 * Keeps the user's changes apart from `saved` and lays them over it on each render. Everything
 * shown comes from `edited`, while saving passes on only `edits`.
 */
const CollectionSettings = ({ saved }: { saved: DepositProfile }) => {
  const [edits, setEdits] = useState<RuleEdits>({ links: {} });
  const edited = withEdits(saved, edits);
  const [openDialog, setOpenDialog] = useState<Links>();
  const canChange = useCanChangeDeposits();
  const own = useAccountsSelector();
  // One account with payment rights is enough to start choosing a rule. Whether the linked
  // accounts have them is not decided here.
  const mayPay = own.some(({ rights }) => allowsPayments(rights));
  const { showErrorMessage } = useErrorMessages();
  const askRule = useRuleDialog();
  const { whenClosed } = useModalProvider();
  const { run: save, isRunning } = useSaveRule(saved);
  const { t } = useTranslation();

  const isOn = hasRule(edited.depositAgreement);
  // Compares the results, not whether `edits` holds anything. Unticking a card and ticking it
  // again leaves nothing to save, and neither do changed links count while both versions are
  // without a rule.
  const isDirty = isEdited(saved, edited);
  const isEditable = canChange && !isRunning;
  const hasCards = saved.cards.length > 0;

  const accountNames = edited.accounts
    .filter(({ valid }) => valid)
    .map(({ accountNumber, accountCurrency }) => getAccountLabel(own, accountNumber, accountCurrency));
  const cardNames = edited.cards.filter(({ valid }) => valid).map((card) => linkedCardTitle(card, t));

  // The updater form matters: `chooseRule` gets here after waiting for a dialog, when the `edits`
  // of its own render may be out of date.
  const setRule = (rule: SavingRule) => setEdits((last) => ({ ...last, rule }));

  // Leads through the dialogs in turn: the rule, then the accounts, and from there `closeLinks`
  // goes on to the cards. A dialog that ends without a rule stops the sequence and leaves the
  // edits alone. The next dialog waits for `whenClosed`, so that it does not open over the one
  // before.
  const chooseRule = async (initialRule: SavingRule) => {
    if (!mayPay) return showErrorMessage('deposits.noRightToPay');
    const rule = await askRule(initialRule);
    if (!rule) return;
    setRule(rule);
    if (await whenClosed()) setOpenDialog('accounts');
  };

  const switchRule = (turnsOn: boolean) => {
    if (!isEditable) return;
    track(`savings method toggle ${turnsOn ? 'on' : 'off'}`);
    // Turning the rule back on starts from the saved one: a saved "25" that was switched off
    // returns as "25", even if the dialog is then dismissed. If none was saved this is `NO_RULE`,
    // and the toggle stays off until the dialog yields a rule.
    const rule = turnsOn ? ruleOf(saved.depositAgreement) : NO_RULE;
    setRule(rule);
    if (turnsOn) void chooseRule(rule);
  };

  const openLinks = (links: Links) => {
    track(`linked ${links}`);
    setOpenDialog(links);
  };

  // Runs both after saving and after dismissing, so closing the accounts leads on to the cards
  // either way, and closing the cards ends the sequence. `openDialog` still holds the value of
  // this render after it has been reset, which is why the check on the next line works.
  const closeLinks = async () => {
    setOpenDialog(undefined);
    if (openDialog === 'accounts' && hasCards && (await whenClosed())) setOpenDialog('cards');
  };

  const saveLinks = (links: RuleEdits['links']) => {
    if (!openDialog) return;
    track(`linked ${openDialog} confirm`);
    // Accounts and cards share one record, keyed by their numbers. New ticks are merged in, so
    // saving the cards keeps what was chosen for the accounts, and a later tick for the same
    // number wins.
    setEdits({ ...edits, links: { ...edits.links, ...links } });
    void closeLinks();
  };

  return (
    <Screen
      title={t('digitalSaver.collectionSettings.title')}
      hasEntries={isDirty}
      leaveQuestion={{ title: 'leavingConfirmation', isToConfirm: true }}
      backDisabled={isRunning}
      contentStyle={styles.content}
      footer={
        <PrimaryButton
          title={t('digitalSaver.register.confirm')}
          disabled={!canChange || !isDirty || !canSave(edited)}
          loading={isRunning}
          handleClick={() => save(edits)}
        />
      }
    >
      <DecoratedToggle
        title="digitalSaver.collectionSettings.collectTypeTitle"
        image={<Icon icon={CoinsIcon} size={20} />}
        bubbleDiameter={40}
        details={describeRule(edited.depositAgreement, t)}
        clickableDetails={isOn && canChange}
        onOptionDetailPress={() => isEditable && chooseRule(ruleOf(edited.depositAgreement))}
        value={isOn}
        onUpdate={switchRule}
      />
      {isOn ? (
        <ValueRow
          icon={WalletIcon}
          value={t('digitalSaver.collectionSettings.linkedAccountsTitle')}
          hint={accountNames.join(', ')}
          disabled={isRunning}
          onPress={() => openLinks('accounts')}
        />
      ) : null}
      {isOn && hasCards ? (
        <ValueRow
          icon={CreditCardIcon}
          value={t('digitalSaver.collectionSettings.linkedCardsTitle')}
          hint={cardNames.join(', ')}
          disabled={isRunning}
          onPress={() => openLinks('cards')}
        />
      ) : null}
      <LinkedAccountsDialog
        visible={openDialog === 'accounts'}
        accounts={edited.accounts}
        onSave={saveLinks}
        onClose={closeLinks}
      />
      <LinkedCardsDialog
        visible={openDialog === 'cards'}
        cards={edited.cards}
        onSave={saveLinks}
        onClose={closeLinks}
      />
    </Screen>
  );
};

export const DigitalSaverCollectionSettingsView = ({
  route: { params },
}: ScreenProps<'DigitalSaverCollectionSettingsView'>) => {
  const saver = useSaver(params?.id);
  // A saver that lacks its links is passed on as if it had no data. `CollectionSettings` therefore
  // never starts from incomplete lists of accounts and cards.
  const query = saver.data?.lacksLinks ? { ...saver, data: undefined, isPartial: true } : saver;
  const { t } = useTranslation();
  // Stands below the hooks because they must run in the same order on every render. `useSaver` is
  // therefore also called with an undefined id.
  if (!params) return <Redirect to="moreTab" />;
  return (
    <WithRecord query={query} title={t('digitalSaver.collectionSettings.title')} start="moreTab">
      {(saved) => <CollectionSettings saved={saved} />}
    </WithRecord>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
