// Greets the last user, who signs in again with Smart-ID or Mobile-ID by one press.
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods } from '@/core/enumerations';
import { BubbleBase } from '@/features/signing/BubbleBase';
import { useTranslation } from '@/i18n/useTranslation';
import { Path, Svg } from '@/platform/svg';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { circle } from '@/ui/icons/pen';
import { Bubble } from '@/ui/shapes/Bubble';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { ChangeMethodButton } from './ChangeMethodButton';
import type { KnownUserPress } from './earlyPresses';
import { KnownUserFrame } from './KnownUserFrame';

/** In points of the design. */
const decorations = [
  { diameter: 214, left: -120, top: 341 },
  { diameter: 94, left: 337, top: 122 },
  { diameter: 109, left: 32, top: 650 },
  { diameter: 262, left: 188, top: 463 },
];

/** The icon set's own, which would bring all that draws the set. */
const Person = ({ color }: { color: string }) => (
  <Svg width={40} height={40} viewBox="0 0 24 24" fill="none" aria-hidden>
    <Path
      d={`${circle(12, 8, 5)}M20 21a8 8 0 0 0-16 0`}
      stroke={color}
      strokeWidth={1.75}
      strokeLinecap="round"
    />
  </Svg>
);

interface Props {
  /**
   * One handler gets the name of the press instead of three callbacks. That lets WelcomeBack
   * forward the name before the code that acts on it has loaded.
   */
  onPress: (press: KnownUserPress) => void;
  /**
   * False removes the button altogether instead of disabling it; the change of method stays
   * available.
   */
  canLogIn?: boolean;
  /** A cancelled sign-in has not ended yet. */
  isCancelling?: boolean;
  /**
   * Disables only the change of method, so that it can't be switched under a running sign-in.
   */
  isLoggingIn?: boolean;
  isCovered?: boolean;
  /** The rest of the application, which is to log in, is still loading. */
  isWaiting?: boolean;
}

/**
 * The defaults describe an idle screen that is ready to log in. WelcomeBack relies on them, as it
 * passes only onPress and isWaiting.
 */
export const KnownUserScreen = ({
  onPress,
  canLogIn = true,
  isCancelling = false,
  isLoggingIn = false,
  isCovered = false,
  isWaiting = false,
}: Props) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  // Any other method, or a missing record, gets the Mobile-ID title.
  const usesSmartId = useConfiguration('lastPerson')?.authenticationMethod === AuthenticationMethods.sID;
  // The three flags act on different controls: isCancelling disables the login button, isWaiting
  // turns it to loading, and isLoggingIn disables the button below it. The decorations are passed
  // as children, which the frame draws behind its content. They use their diameter as the key, so
  // the four values have to stay distinct: a second bubble of 94 would clash with the first.
  return (
    <KnownUserFrame
      isCovered={isCovered}
      onChooseLanguage={() => onPress('chooseLanguage')}
      picture={
        <Bubble sizeConstant={0.4} opacity={1} color={colorThemeTokens.backgroundChamp400}>
          <Person color={colorThemeTokens.textIconPrimary} />
        </Bubble>
      }
      buttons={
        <>
          {canLogIn && (
            <PrimaryButton
              title={t(
                usesSmartId
                  ? 'authenticationKnownUser.logInWithSmartId'
                  : 'authenticationKnownUser.logInWithMobileId',
              )}
              handleClick={() => onPress('logIn')}
              disabled={isCancelling}
              loading={isWaiting}
              automationId="log-in-btn"
            />
          )}
          <ChangeMethodButton disabled={isLoggingIn} onPress={() => onPress('changeMethod')} />
        </>
      }
    >
      {decorations.map(({ diameter, left, top }) => (
        <BubbleBase
          key={diameter}
          diameter={diameter}
          fillColor={colorThemeTokens.backgroundChampTransparent}
          bubbleStyles={{ position: 'absolute', left: fw(left), top: fh(top) }}
        />
      ))}
    </KnownUserFrame>
  );
};
