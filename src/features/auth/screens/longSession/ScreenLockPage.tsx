// The layout of the screen-lock pages: a question with two buttons.
import { StyleSheet } from 'react-native';
import { LargeBubbleWithColorfulShadows } from '@/features/auth/screens/LargeBubbleWithColorfulShadows';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { LockedPhone } from './LockedPhone';

interface Props {
  title: string;
  text: string;
  /**
   * Accept and decline are the two outcomes of this page. Leaving it by a back action also counts
   * as declining, because `onDeclined` is handed to `Screen` as `onLeave`; a caller therefore has
   * no third case to handle.
   */
  acceptTitle: string;
  onAccepted: () => void;
  declineTitle: string;
  onDeclined: () => void;
  /** The chosen action is running. */
  isBusy?: boolean;
  /**
   * Names the page as a whole. The two buttons carry fixed ids, the same on each page built with
   * this layout.
   */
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
  // While `isBusy` is true the accept button shows its loading state and the decline button is
  // disabled. Together with `backDisabled` below, this keeps a refusal from crossing an acceptance
  // that is still running.
  const buttons = (
    <>
      <PrimaryButton
        title={acceptTitle}
        handleClick={onAccepted}
        loading={isBusy}
        automationId={AutomationIds.acceptBtn}
      />
      <SecondaryButton
        title={declineTitle}
        handleClick={onDeclined}
        disabled={isBusy}
        automationId={AutomationIds.declineBtn}
      />
    </>
  );

  return (
    <Screen
      back="none"
      onLeave={onDeclined}
      backDisabled={isBusy}
      centered
      footer={buttons}
      automationId={automationId}
    >
      <LargeBubbleWithColorfulShadows>
        <LockedPhone />
      </LargeBubbleWithColorfulShadows>
      <Text role="heading" variant="P26" align="center" style={styles.title}>
        {title}
      </Text>
      <Text align="center" style={styles.text}>
        {text}
      </Text>
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: Sizing.spacer.large },
  text: { marginTop: Sizing.spacer.base },
});
