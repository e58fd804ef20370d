// A page about staying signed in on a phone that its screen lock protects: one question, two answers.
import { ScrollView, StyleSheet, View } from 'react-native';
import { LargeBubbleWithColorfulShadows } from '@/features/auth/screens/LargeBubbleWithColorfulShadows';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { CustomSafeArea } from '@/ui/layout/safeArea';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { LockedPhone } from './LockedPhone';

interface Props {
  title: string;
  text: string;
  acceptTitle: string;
  onAccepted: () => void;
  declineTitle: string;
  onDeclined: () => void;
  /** An answer is being carried out. */
  isBusy?: boolean;
  automationId: string;
}

export const ScreenLockPage = ({
  title,
  text,
  acceptTitle,
  onAccepted,
  declineTitle,
  onDeclined,
  isBusy = false,
  automationId,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <CustomSafeArea
      style={[styles.page, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}
      automationId={automationId}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <LargeBubbleWithColorfulShadows>
          <LockedPhone />
        </LargeBubbleWithColorfulShadows>
        <Text role="heading" variant="P26" align="center" style={styles.title}>
          {title}
        </Text>
        <Text align="center" style={styles.text}>
          {text}
        </Text>
      </ScrollView>
      <View style={styles.buttons}>
        <PrimaryButton
          title={acceptTitle}
          handleClick={onAccepted}
          loading={isBusy}
          disabled={isBusy}
          automationId={AutomationIds.acceptBtn}
        />
        <SecondaryButton
          title={declineTitle}
          handleClick={onDeclined}
          disabled={isBusy}
          automationId={AutomationIds.declineBtn}
        />
      </View>
    </CustomSafeArea>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center' },
  title: { marginTop: Sizing.spacer.large },
  text: { marginTop: Sizing.spacer.base },
  buttons: { gap: Sizing.spacer.small, paddingTop: Sizing.spacer.base },
});
