/*
 * A transparent button that offers another sign-in method; both returning-user screens use it, and
 * the caller decides what a press does and when it is disabled.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Typography } from '@/ui/theme/typography';

interface Props {
  disabled?: boolean;
  onPress: () => void;
}

export const ChangeMethodButton = ({ disabled, onPress }: Props) => {
  const { t } = useTranslation();
  return (
    <TransparentButton
      title={t('authenticationKnownUser.changeLogInMethod')}
      handleClick={onPress}
      disabled={disabled}
      titleStyle={Typography.paragraphText.P16Bold}
      automationId="switch-login-method-btn"
    />
  );
};
