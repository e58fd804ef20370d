// Signs the last user in again, with Smart-ID or Mobile-ID, by one press.
import UserRoundIcon from 'lucide-react-native/icons/user-round';
import { useEffect, useEffectEvent } from 'react';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { BubbleBase } from '@/features/signing/BubbleBase';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { t as translate } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Bubble } from '@/ui/shapes/Bubble';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { ChangeMethodButton } from './ChangeMethodButton';
import { KnownUserFrame } from './KnownUserFrame';

/** In points of the design. */
const decorations = [
  { diameter: 214, left: -120, top: 341 },
  { diameter: 94, left: 337, top: 122 },
  { diameter: 109, left: 32, top: 650 },
  { diameter: 262, left: 188, top: 463 },
];

const { sID, mID, bio } = AuthenticationMethods;

const logInActions = {
  [sID]: 'Known user - Smart-ID login',
  [mID]: 'Known user - Mobile-ID login',
  [bio]: 'Known user - Biometric login ',
};

/** Announces a pending card payment: the sign-in that follows also authenticates the user for it. */
const useCardPaymentNotice = () => {
  const { showToast } = useModalProvider();
  useEventListener(Events.MASTERCARD_PENDING_PAYMENTS, () => {
    emit(Events.CLOSE_MODAL);
    void showToast(translate('paymentConfirmForm.mastercardPayment.identify'), ToastStyle.INFO);
    dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: true } });
  });
};

export const AuthenticationKnownUserView = () => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const { state, resetBiometricLastPerson } = useConfiguration();
  const { startLastKnownAuthentication, cancel } = useAuthenticationApi();
  const { inProgress, cancellationFinished, verificationCode } = useAuthenticationStateSelector();
  const isDown = useSelector(({ misc }) => misc.appDownTime);
  const whenConnected = useWhenConnected();
  const method = state.lastPerson?.authenticationMethod;

  useCardPaymentNotice();

  const forgetBiometricKey = useEffectEvent(() => {
    if (method !== bio) return;
    // The phone's user is forgotten, so their biometric key has to be deleted too.
    void setItemData(SHOULD_DELETE_BIO, 'true');
    resetBiometricLastPerson();
  });
  useEffect(() => forgetBiometricKey(), []);

  const onLogIn = () =>
    whenConnected(() => {
      registerMatomoEvent('Authentication', logInActions[method ?? bio]);
      startLastKnownAuthentication();
    });

  return (
    <>
      <KnownUserFrame
        picture={
          <Bubble sizeConstant={0.4} opacity={1} color={colorThemeTokens.backgroundChamp400}>
            <Icon icon={UserRoundIcon} size={40} />
          </Bubble>
        }
        buttons={
          <>
            {!isDown && (
              <PrimaryButton
                title={t(
                  method === sID
                    ? 'authenticationKnownUser.logInWithSmartId'
                    : 'authenticationKnownUser.logInWithMobileId',
                )}
                handleClick={onLogIn}
                disabled={!cancellationFinished}
                automationId={AutomationIds.logInBtn}
              />
            )}
            <ChangeMethodButton disabled={inProgress} />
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
      {inProgress && (
        <VerificationCodeView code={verificationCode} method={method} onCancel={() => cancel()} />
      )}
    </>
  );
};
