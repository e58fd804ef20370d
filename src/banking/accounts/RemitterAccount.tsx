// The customer's own account in a screen's title. A press opens the others to choose from.

import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { StyleSheet } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { type AccountReference, getAccountLabel } from './accountSelection';
import { announceAccount } from './announceAccount';
import { useOpenAccountSelect } from './useOpenAccountSelect';

interface Props {
  /** Without one, it asks for a choice. */
  account: AccountReference | undefined;
  onSelect: (account: BankAccount) => void;
  /** Replaces opening the list. */
  onPress?: () => void;
  eurAccountsOnly?: boolean;
  /** Not for a form, which the details button would leave. */
  showActiveButtons?: boolean;
}

/**
 * The choice isn't kept here. It is reported through onSelect, and the title changes when the
 * caller passes the new account back in.
 */
export const RemitterAccount = ({
  account,
  onSelect,
  onPress,
  eurAccountsOnly = false,
  showActiveButtons,
}: Props) => {
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  // With an account shown, there must be another to switch to. Without one, a single account is
  // already a choice. So for a customer with one account, 1 > 1 leaves the title as plain text,
  // while 1 > 0 lets it be pressed.
  const hasChoice = accounts.length > (account ? 1 : 0);
  const label = account
    ? getAccountLabel(accounts, account.accountNumber, account.currency)
    : t('overview.accountSelect');
  // In full-size digits, the number would break.
  const numberVariant = IS_NARROW ? 'P12Bold' : 'P14Bold';
  // getAccountLabel falls back to the number for an account without a name, and this comparison
  // notices it. The text that asks for a choice is compared with undefined and so gets the larger
  // variant.
  const variant = label === account?.accountNumber ? numberVariant : 'P16Bold';

  // Wraps the caller's handler, so that a choice from the list is also announced, and before the
  // caller acts on it.
  const choose = (chosen: BankAccount) => {
    announceAccount(chosen);
    onSelect(chosen);
  };
  // This only prepares the opening. The list appears when openList calls the function.
  const openAccountSelect = useOpenAccountSelect({
    selected: account,
    onSelect: choose,
    eurAccountsOnly,
    showActiveButtons,
  });

  // The click is recorded whichever way it goes on. With onPress given, the list stays closed, and
  // choose isn't called from here.
  const openList = () => {
    registerMatomoEvent('Payments/Transactions', 'Account select click');
    if (onPress) return onPress();
    openAccountSelect();
  };

  // Without a choice the role is dropped along with the press, so a screen reader doesn't speak of
  // a button that does nothing.
  return (
    <Pressable
      role={hasChoice ? 'button' : undefined}
      disabled={!hasChoice}
      onPress={openList}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      {...testID(AutomationIds.accountId)}
    >
      <Text variant={variant} tone="interactive" align="center" style={styles.label}>
        {label}
      </Text>
      {account ? (
        <Text variant={variant} tone="interactive" style={styles.currency}>{` (${account.currency})`}</Text>
      ) : null}
      {hasChoice ? <Icon icon={ChevronDownIcon} size={20} tone="interactive" /> : null}
    </Pressable>
  );
};

/**
 * In a tight row only the label may shrink. The currency keeps its width and stays readable after
 * a long name.
 */
const styles = StyleSheet.create({
  row: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 1,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: IS_NARROW ? 0 : Sizing.spacer.small,
  },
  label: { flexShrink: 1 },
  currency: { flexShrink: 0 },
  pressed: { opacity: 0.5 },
});
