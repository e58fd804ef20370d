// The standard sign-in methods.
import { BiometricsType } from '@/core/enumerations';
import { BIO, MOBILE_ID, SMART_ID } from '@/features/signing/authForm';
import { FaceIdLogo, MobileIdLogo, SmartIdLogo, TouchIdLogo } from '@/features/signing/methodLogos';
import { useTranslation } from '@/i18n/useTranslation';
import { AuthBubble, type AuthBubbleProps } from './AuthBubble';

/**
 * Leaves out `loading`, which is used by biometrics alone: the other methods show their progress
 * in the control code view.
 */
export type MethodBubbleProps = Pick<
  AuthBubbleProps,
  'shouldAnimate' | 'isFormOpen' | 'isBiometricSignInAllowed' | 'handleClick' | 'disabled'
>;

/**
 * The caller's props are spread last and would win over the fixed ones, but `MethodBubbleProps`
 * has no name in common with those, so the type, logo and labels stay as set here.
 */
export const MobileIdBubble = (props: MethodBubbleProps) => {
  const { t } = useTranslation();
  return (
    <AuthBubble
      type={MOBILE_ID}
      Logo={MobileIdLogo}
      shortLabel={t('authentication.mobile_id.mobileIdShort')}
      longLabel={t('authentication.mobile_id.mobileIdLong')}
      automationId="mobile-id-btn"
      {...props}
    />
  );
};

export const SmartIdBubble = (props: MethodBubbleProps) => {
  const { t } = useTranslation();
  return (
    <AuthBubble
      type={SMART_ID}
      Logo={SmartIdLogo}
      shortLabel={t('authentication.smart_id.smartIdShort')}
      longLabel={t('authentication.smart_id.smartIdLong')}
      automationId="smart-id-btn"
      {...props}
    />
  );
};

/**
 * The middle part of the translation keys: `touchID` gives
 * `authentication.biometrics.touchIDShort` and `touchIDLong`. `none` has an entry so that the
 * lookup works for each listed type, although the sign-in screen shows no bubble for it.
 */
const biometricTexts = {
  [BiometricsType.faceId]: 'faceID',
  [BiometricsType.touchId]: 'touchID',
  [BiometricsType.android]: 'bio',
  [BiometricsType.none]: 'bio',
} as const;

type BioBubbleProps = Pick<AuthBubbleProps, 'isFormOpen' | 'loading' | 'disabled'> & {
  biometricsType: BiometricsType;
  /**
   * Takes no argument. `AuthBubble` still passes its type, which is simply ignored.
   */
  handleClick: () => void;
};

/**
 * `isBiometricSignInAllowed` is fixed to true, since showing this bubble already implies it.
 * `shouldAnimate` is not accepted, so the bubble never grows: biometrics has no form to open.
 */
export const BioBubble = ({ biometricsType, ...props }: BioBubbleProps) => {
  const { t } = useTranslation();
  const texts = biometricTexts[biometricsType];
  return (
    <AuthBubble
      type={BIO}
      Logo={biometricsType === BiometricsType.faceId ? FaceIdLogo : TouchIdLogo}
      shortLabel={t(`authentication.biometrics.${texts}Short`)}
      longLabel={t(`authentication.biometrics.${texts}Long`)}
      isBiometricSignInAllowed
      automationId="bio-btn"
      {...props}
    />
  );
};
