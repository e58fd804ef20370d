// Copies or shares an account number.

import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import ShareIcon from 'lucide/dist/esm/icons/share-2.mjs';
import { StyleSheet } from 'react-native';
import { useAccountNumberActions } from '@/banking/accounts/useAccountNumberActions';
import type { BankAccount } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * Shows the account number with two rows below it, one to copy it and one to share it. Both rows
 * are an `Action`, and both pass the number to a function from `useAccountNumberActions`. The
 * component keeps no state of its own.
 */
interface ActionProps {
  title: string;
  icon: IconSource;
  onPress: () => void;
}

/**
 * The whole row takes the press, not just its icon, and fades to half opacity while held.
 */
const Action = ({ title, icon, onPress }: ActionProps) => {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Text variant="P16Bold">{title}</Text>
      <Icon icon={icon} />
    </Pressable>
  );
};

interface Props {
  /**
   * Only the number is needed, so a caller can pass any object that has one.
   */
  account: Pick<BankAccount, 'accountNumber'>;
  onClose?: () => void;
}

export const AccountShareModal = ({ account: { accountNumber }, onClose }: Props) => {
  const { t } = useTranslation();
  // The hook receives `onClose` as it is, possibly undefined; nothing else here calls it.
  const { copy, share } = useAccountNumberActions(onClose);

  return (
    <>
      <Text>{accountNumber}</Text>
      <Action title={t('accountShare.copyToClipboard')} icon={CopyIcon} onPress={() => copy(accountNumber)} />
      <Action title={t('accountShare.share')} icon={ShareIcon} onPress={() => share(accountNumber)} />
    </>
  );
};

const styles = StyleSheet.create({
  action: {
    minHeight: MIN_TOUCH_SIZE,
    paddingVertical: Sizing.spacer.medium,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pressed: { opacity: 0.5 },
});
