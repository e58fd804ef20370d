import type { Authority } from '@/core/store/limitsAndRights';
import { t } from '@/i18n/i18n';

/** What a change of a person's rights is called once its user has gone on to something else. */
export const nameOfRights = ({ authorized }: Authority) =>
  t('settings.changeNames.rights', { name: authorized.name });
