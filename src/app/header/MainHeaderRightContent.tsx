// The main header's messages button, with a dot while there are unread messages.
import MessageSquareTextIcon from 'lucide/dist/esm/icons/message-square-text.mjs';
import { StyleSheet, View } from 'react-native';
import {
  useAgreementRequestFailed,
  useAgreementsLoadingSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Pressable } from '@/ui/buttons/Pressable';
import { NotificationDot } from '@/ui/feedback/Badge';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * Renders the messages button or, while the agreements load or when there are no accounts to view,
 * an empty box of the same size. The profile decides about the unread dot and two flags from the
 * store about whether the button can be pressed. What a press does is up to the parent.
 */
export const MainHeaderRightContent = ({ onMessageIconPress }: { onMessageIconPress: () => void }) => {
  const { rights, accounts, hasMessages } = useProfileSelector();
  const isLoading = useAgreementsLoadingSelector();
  const hasFailed = useAgreementRequestFailed();
  // The same flag makes `TabFrame` show the customer-data reminder instead of the tab's content,
  // so messages wait until it is settled.
  const awaitsClientData = useSelector(({ profile }) => profile.showClientDetailsUpdate);
  const { colorThemeTokens } = useTheme();
  const spoken = useSpokenText();

  // A spacer keeps the title centred.
  if (isLoading || !rights.canViewAccounts || accounts.length === 0) return <View style={styles.button} />;
  // Both conditions disable the button, but only the awaited customer data dims it. The dot can't
  // be heard, so the spoken label changes with it.
  return (
    <Pressable
      role="button"
      aria-label={spoken(hasMessages ? 'unreadMessages' : 'messages')}
      disabled={awaitsClientData || hasFailed}
      onPress={onMessageIconPress}
      style={({ pressed }) => [
        styles.button,
        pressed && styles.pressed,
        awaitsClientData && styles.unavailable,
      ]}
    >
      <Icon icon={MessageSquareTextIcon} />
      {hasMessages ? (
        <NotificationDot color={colorThemeTokens.backgroundFlamingoDark} style={styles.dot} />
      ) : null}
    </Pressable>
  );
};

/**
 * The icon is aligned to the right edge, and the dot reaches 2 beyond it.
 */
const styles = StyleSheet.create({
  button: { width: MIN_TOUCH_SIZE, height: MIN_TOUCH_SIZE, alignItems: 'flex-end', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  unavailable: { opacity: 0.4 },
  dot: { position: 'absolute', top: 8, right: -2 },
});
