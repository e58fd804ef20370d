import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useIsCompany } from '@/core/store/selectors';
import { AccountDetailsContent } from '@/features/rights/editor/AccountDetailsContent';
import { hasDailyOverMonthly, hasMistypedLimit } from '@/features/rights/editor/editorRules';
import { Section } from '@/features/rights/Section';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AddStep } from './AddStep';
import { editNewAuthority, useNewAuthority } from './newAuthority';

export const LimitsAndRightsLimitsView = ({ navigation }: ScreenProps<'LimitsAndRightsLimits'>) => {
  const { t } = useTranslation();
  const authority = useNewAuthority();
  const isCompany = useIsCompany();

  if (!authority) return <Redirect to="LimitsAndRightsOverview" />;

  const onNext = () => {
    track('Add account rights Next button clicked');
    navigation.navigate('LimitsAndRightsAccountPermissions');
  };

  return (
    <AddStep
      step="limits"
      name={authority.authorized.name}
      onContinue={onNext}
      continueDisabled={hasDailyOverMonthly(authority, isCompany) || hasMistypedLimit(authority, isCompany)}
    >
      <Section title={t('settings.limitsAndRights.limits')}>
        <AccountDetailsContent authority={authority} onEdit={editNewAuthority} />
      </Section>
    </AddStep>
  );
};
