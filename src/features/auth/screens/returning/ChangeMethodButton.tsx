// Opens the list of sign-in methods from a returning user's screen.
import { useNavigation } from '@react-navigation/native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Typography } from '@/ui/theme/typography';

export const useChangeMethod = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return () => {
    const title = t('authenticationKnownUser.changeLogInMethod');
    registerMatomoEvent('Authentication', 'Change log in method button click', title);
    navigation.navigate('Authentication');
  };
};

export const ChangeMethodButton = ({ disabled }: { disabled?: boolean }) => {
  const { t } = useTranslation();
  return (
    <TransparentButton
      title={t('authenticationKnownUser.changeLogInMethod')}
      handleClick={useChangeMethod()}
      disabled={disabled}
      titleStyle={Typography.paragraphText.P16Bold}
      automationId={AutomationIds.switchLoginMethodBtn}
    />
  );
};
