// What can be done with an account's number: copy it or send it to somebody.
import type { NavigationProp } from '@react-navigation/native';
import { Pressable, StyleSheet, Text } from 'react-native';
import type { BankAccount } from '@/core/store/profileRecords';
import { isScreenLockEnabled } from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { FINGER } from '@/ui/theme/touchArea';
import { Typography } from '@/ui/theme/typography';

interface ActionProps {
  title: string;
  icon: IconName;
  onPress: () => void;
}

const Action = ({ title, icon, onPress }: ActionProps) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Text style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>{title}</Text>
      <Icon name={icon} />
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
      <Action title={t('accountShare.copyToClipboard')} icon="copy" onPress={copy} />
      <Action title={t('accountShare.share')} icon="share" onPress={share} />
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
  title: Typography.paragraphText.P16Bold,
});
