import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useTranslation } from '@/i18n/useTranslation';

/** Greets the person who signed in last by their first name. */
export const useGreeting = () => {
  const { t } = useTranslation();
  const lastPerson = useConfiguration('lastPerson');
  const [name] = (lastPerson?.name ?? '').trim().split(/\s/);
  return name ? t('authenticationKnownUser.greeting', { name }) : t('authenticationKnownUser.greetingNoName');
};
