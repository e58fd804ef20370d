// Confirms an internet bank sign-in on another device by signing with the phone's key.
import { StyleSheet, View } from 'react-native';
import { IS_LOW_DISPLAY } from '@/features/signing/authForm';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Logo } from '@/ui/icons/Logo';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { PaymentBubbleWithContent } from './PaymentBubbleWithContent';
import type { PushedRequest } from './pushedRequest';
import { RequestPanel } from './RequestPanel';
import { useSignInRequest } from './useSignInRequest';

/**
 * Needs no loading state, unlike a payment: all it shows about the sign-in is the code, which the
 * pushed request already carries.
 */
export const BiometricVerificationView = ({ request }: { request: PushedRequest }) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  // `isResolved` and `isClosing` are separate: the first means that the user can no longer decide,
  // the second that the panel is to slide out. Between them the view stays in place without
  // buttons.
  const { isResolved, isClosing, onConfirmed, onCancelled, onLeave } = useSignInRequest(request);

  // The buttons and `onLeave` exclude each other. Before the request is resolved there are buttons
  // and no `onLeave`; afterwards the buttons are gone, so a second decision cannot be pressed, and
  // `onLeave` is given instead.
  return (
    <RequestPanel
      isClosing={isClosing}
      isSmallDevice={IS_LOW_DISPLAY}
      onLeave={isResolved ? onLeave : undefined}
      buttons={
        isResolved ? undefined : (
          <>
            <PrimaryButton title={t('authentication.biometrics.continue')} handleClick={onConfirmed} />
            <TransparentButton
              title={t('authentication.biometrics.cancelButtonText')}
              handleClick={onCancelled}
            />
          </>
        )
      }
    >
      <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />
      <View>
        <Text role="heading" variant="h5" align="center">
          {t('authenticationKnownUser.greetingNoName')}
        </Text>
        <Text align="center" style={styles.subtitle}>
          {t('authentication.biometrics.loginIbank')}
        </Text>
      </View>
      <PaymentBubbleWithContent code={request.code} />
    </RequestPanel>
  );
};

const styles = StyleSheet.create({
  subtitle: { marginTop: Sizing.spacer.small },
});
