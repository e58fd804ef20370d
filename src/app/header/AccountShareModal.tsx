// What can be done with an account's number: copy it or send it to somebody.

import type { NavigationProp } from '@react-navigation/native';
import CopyIcon from 'lucide-react-native/icons/copy';
import ShareIcon from 'lucide-react-native/icons/share-2';
import { Pressable, StyleSheet } from 'react-native';
import type { BankAccount } from '@/core/store/profileRecords';
import { isScreenLockEnabled } from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { FINGER } from '@/ui/theme/touchArea';

interface ActionProps {
  title: string;
  icon: IconSource;
  onPress: () => void;
}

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
  account: Pick<BankAccount, 'accountNumber'>;
  onClose?: () => void;
  navigation?: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;
}

export const AccountShareModal = ({ account, onClose, navigation }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();

  const copy = async () => {
    await copyText(account.accountNumber);
    showToast(t('accountShare.accountNumberCopiedSuccessfully'), ToastStyle.INFO);
  };

  const share = async () => {
    if (await isScreenLockEnabled().catch(() => false)) {
      await shareText(account.accountNumber).finally(onClose);
      return;
    }
    onClose?.();
    navigation?.navigate('ExtendedLoginNotAllowed', { hasMessageForSharing: true });
  };

  return (
    <>
      <Action title={t('accountShare.copyToClipboard')} icon={CopyIcon} onPress={copy} />
      <Action title={t('accountShare.share')} icon={ShareIcon} onPress={share} />
    </>
  );
};

const styles = StyleSheet.create({
  action: {
    minHeight: FINGER,
    paddingVertical: Sizing.spacer.medium,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pressed: { opacity: 0.5 },
});
