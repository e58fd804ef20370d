/*
 * Shows the step that sets the limits of the person being added. Each edit goes to the store, and
 * `useWrongLimits` judges the authority that comes back from there. Its result serves both the
 * content, which receives it as `wrong`, and the guard around the move to the agreements.
 */
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { AccountDetailsContent } from '@/features/rights/editor/AccountDetailsContent';
import { useWrongLimits } from '@/features/rights/editor/useWrongLimits';
import { Section } from '@/features/rights/Section';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AddStep } from './AddStep';
import { editNewAuthority, useNewAuthority } from './newAuthority';

export const LimitsAndRightsLimitsView = ({ navigation }: ScreenProps<'LimitsAndRightsLimits'>) => {
  const { t } = useTranslation();
  const authority = useNewAuthority();
  // Stands before the redirect because hooks may not be skipped, so it must also cope with an
  // undefined authority.
  const wrong = useWrongLimits(authority);

  if (!authority) return <Redirect to="LimitsAndRightsOverview" />;

  // The route carries no data; the next step reads the same authority from the store.
  const onNext = wrong.guard(() => {
    track('Add account rights Next button clicked');
    navigation.navigate('LimitsAndRightsAccountPermissions');
  });

  return (
    <AddStep
      step="limits"
      name={authority.authorized.name}
      onContinue={onNext}
      isIncomplete={wrong.isIncomplete}
    >
      <Section title={t('settings.limitsAndRights.limits')}>
        <AccountDetailsContent authority={authority} onEdit={editNewAuthority} wrong={wrong} />
      </Section>
    </AddStep>
  );
};
