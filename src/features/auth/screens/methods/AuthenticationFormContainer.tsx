// The sheet with the chosen sign-in method's form, and the control code over it.
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { SignChannel } from '@/core/signChannel';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useDelayed } from '@/core/useDelayed';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useIsCovered } from '@/features/auth/screens/useIsCovered';
import {
  ANIMATION_DURATION,
  type AuthFormType,
  getAuthFormMoveTransform,
  MAGIC,
  MOBILE_ID,
} from '@/features/signing/authForm';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { SCREEN_HEIGHT } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { formTop, sheetTop } from './bubbleLayout';
import { MagicAuthenticationForm } from './developmentSignIn';
import { MobileIdAuthenticationForm } from './MobileIdAuthenticationForm';
import { SmartIdAuthenticationForm } from './SmartIdAuthenticationForm';

interface Props {
  /**
   * Undefined until a method is first chosen. The sign-in screen keeps the last choice after
   * closing, so the right form is still shown while the sheet slides away.
   */
  formType?: AuthFormType;
  isActive: boolean;
}

/**
 * Picks the form. The development form can be absent, in which case nothing is rendered for
 * `MAGIC`. An undefined type falls through to Smart-ID.
 */
const Form = ({ formType, isActive }: Props) => {
  if (formType === MAGIC) return MagicAuthenticationForm && <MagicAuthenticationForm isActive={isActive} />;
  if (formType === MOBILE_ID) return <MobileIdAuthenticationForm isActive={isActive} />;
  return <SmartIdAuthenticationForm isActive={isActive} />;
};

export const AuthenticationFormContainer = ({ formType, isActive }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { inProgress, verificationCode } = useAuthenticationStateSelector();
  const { cancel } = useAuthenticationApi();
  const movement = useTransition(['transform'], ANIMATION_DURATION);
  // Remains true for the length of the animation after closing, so the form does not vanish from a
  // sheet that is still moving. After that the form is unmounted and what was typed is lost; the
  // next opening starts from the stored values.
  const wasActive = useDelayed(isActive, ANIMATION_DURATION);
  const isCovered = useIsCovered();
  // Used twice below, for the position of the open sheet and for the padding of its content, so
  // the two stay in step.
  const top = sheetTop(formType);

  // The sheet itself is always mounted, which gives the transition a position to start from. A
  // covered form is hidden with `display: 'none'` and not removed, so its values survive. The
  // control code comes after the sheet and outside it, so it does not move with it. Its method is
  // Smart-ID for any type other than `MOBILE_ID`.
  return (
    <>
      <MotionView
        style={[
          styles.sheet,
          movement,
          {
            backgroundColor: colorThemeTokens.backgroundWhiteDefault,
            transform: getAuthFormMoveTransform(isActive ? 1 : 0, SCREEN_HEIGHT, top),
          },
        ]}
      >
        {(isActive || wasActive) && (
          <View style={[{ paddingTop: formTop(top) }, isCovered && styles.covered]}>
            <Suspense fallback={null}>
              <Form formType={formType} isActive={isActive} />
            </Suspense>
          </View>
        )}
      </MotionView>
      {inProgress && (
        <VerificationCodeView
          code={verificationCode}
          method={formType === MOBILE_ID ? SignChannel.MOBILEID : SignChannel.SMARTID}
          onCancel={() => cancel()}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: SCREEN_HEIGHT,
    borderTopLeftRadius: 50,
    borderTopRightRadius: 50,
  },
  covered: { display: 'none' },
});
