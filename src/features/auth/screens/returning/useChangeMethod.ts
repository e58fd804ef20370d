import { useNavigation } from '@react-navigation/native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';

/** Opens the list of sign-in methods from a returning user's screen. */
export const useChangeMethod = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return () => {
    const title = t('authenticationKnownUser.changeLogInMethod');
    registerMatomoEvent('Authentication', 'Change log in method button click', title);
    navigation.navigate('Authentication');
  };
};
