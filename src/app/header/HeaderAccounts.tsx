// The profile's accounts as a row of chips under the main header, in sync with the home screen's account
// slider.
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { getAccountIndex, getAccountLabel } from '@/banking/accounts/accountSelection';
import { Events, useEventListener } from '@/core/events';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Chip } from '@/ui/buttons/Tab';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { AccountShareModal } from './AccountShareModal';

/** Scroll offset of the selected chip: leaves a part of its neighbour visible. */
const DISTANCE_FROM_EDGE = 74;

interface ChipProps {
  title: string;
  selected: boolean;
  onSelect: () => void;
  onAccountNumberShare: () => void;
}

/**
 * A tap on a chip that isn't selected selects it, and a tap on the selected one opens the sharing
 * dialog. A long press opens the dialog for either, so a number can be shared without switching
 * accounts.
 */
const HeaderAccountRow = ({ title, selected, onSelect, onAccountNumberShare }: ChipProps) => (
  <Pressable
    role="button"
    aria-current={selected}
    // Android knows no `aria-current`.
    accessibilityState={{ selected }}
    onPress={selected ? onAccountNumberShare : onSelect}
    onLongPress={onAccountNumberShare}
    style={styles.touchArea}
  >
    <Chip
      title={title}
      isSelected={selected}
      automationId={selected ? AutomationIds.defaultAccount.accountNumber : undefined}
      style={styles.chip}
    />
  </Pressable>
);

/**
 * The same number in two currencies makes two chips, so the number alone would give duplicate
 * keys.
 */
const keyOf = ({ accountNumber, currency }: BankAccount) => accountNumber + currency;

interface Props {
  onAccountSelect: (account: BankAccount) => void;
}

/**
 * Four things move the row: an event from elsewhere, a change of the current account, a tap, and
 * the first measurement of the selected chip. All go through `scrollTo`, which reads the chips'
 * measured positions. These are in a ref, as storing them needs no new render.
 */
export const HeaderAccounts = ({ onAccountSelect }: Props) => {
  const accounts = useAccountsSelector();
  const currentAccount = useCurrentAccountsSelector();
  const { showDialog, closeAllOpenModals } = useModalProvider();
  const { t } = useTranslation();
  const list = useRef<ScrollViewInstance>(null);
  const positions = useRef<{ [index: number]: number }>({});

  const scrollTo = (index: number, animated = true) => {
    // A negative index means the first chip, and a chip that isn't measured yet counts as lying at
    // 0.
    const position = positions.current[Math.max(index, 0)] ?? 0;
    // A chip at 200 scrolls the row to 126. One at 16 would give -58, which is raised to 0, the
    // start of the row.
    list.current?.scrollTo({ x: Math.max(position - DISTANCE_FROM_EDGE, 0), animated });
  };
  useEventListener(Events.SCROLL_TO_ACCOUNT, (index) => scrollTo(index));

  const indexOfCurrent = getAccountIndex(accounts, currentAccount);
  // The settings open over this screen, and select one, too.
  const followSelection = useEffectEvent(() => scrollTo(indexOfCurrent));
  // Depends on the index alone, so a render for another reason doesn't pull back a row that the
  // customer has scrolled by hand.
  useEffect(() => followSelection(), [indexOfCurrent]);

  const onLaidOut = (index: number, x: number) => {
    positions.current[index] = x;
    // At the first render the effect may run before the chips are measured and find no position.
    // The selected chip corrects that as soon as it reports one, without animation, so that the
    // row seems to start there.
    if (index === indexOfCurrent) scrollTo(index, false);
  };

  const onSelect = (index: number, account: BankAccount) => {
    onAccountSelect(account);
    // Scrolls even if the selection leaves the index as it was, when the effect above wouldn't
    // run.
    scrollTo(index);
  };

  const onAccountNumberShare = (account: BankAccount) =>
    showDialog(() => <AccountShareModal account={account} onClose={closeAllOpenModals} />, {
      title: account.accountName || t('settings.accountNumber'),
    });

  // A sole account is shown as selected whatever the current index is, so a tap on it shares its
  // number; its chip is centred. The list's key joins the keys of all accounts, so adding,
  // removing or reordering one mounts the row anew and measures every chip again.
  return (
    <ScrollView
      // In a browser, a chip reports its position only when it is new or changes its size.
      key={accounts.map(keyOf).join()}
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.list, accounts.length === 1 && styles.alone]}
    >
      {accounts.map((account, index) => (
        <View key={keyOf(account)} onLayout={({ nativeEvent }) => onLaidOut(index, nativeEvent.layout.x)}>
          <HeaderAccountRow
            title={getAccountLabel(accounts, account.accountNumber, account.currency)}
            selected={accounts.length === 1 || index === indexOfCurrent}
            onSelect={() => onSelect(index, account)}
            onAccountNumberShare={() => onAccountNumberShare(account)}
          />
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  alone: { flexGrow: 1, justifyContent: 'center' },
  touchArea: { minHeight: MIN_TOUCH_SIZE, justifyContent: 'center' },
  chip: {
    minWidth: 0,
    maxWidth: 264,
    paddingHorizontal: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.max,
  },
});
