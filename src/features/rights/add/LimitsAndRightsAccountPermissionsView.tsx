/*
 * Shows the last step of adding a person, the rights to agreements, and submits the authority.
 * Edits go to the store through `editNewAuthority` and come back through `useNewAuthority`, so
 * continuing submits what all the steps have entered.
 */
import { Redirect } from '@/banking/navigation/Redirect';
import { AgreementsInfoContainer } from '@/features/rights/AgreementsInfoContainer';
import { useAddAuthority } from '@/features/rights/change/useAddAuthority';
import { Section } from '@/features/rights/Section';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AddStep } from './AddStep';
import { editNewAuthority, useNewAuthority } from './newAuthority';

export const LimitsAndRightsAccountPermissionsView = () => {
  const { t } = useTranslation();
  const authority = useNewAuthority();
  const { run: add, isRunning } = useAddAuthority();

  // Nobody has been identified, for example after `forgetNewAuthority`. The check follows the
  // hooks, which have to run on every render.
  if (!authority) return <Redirect to="LimitsAndRightsOverview" />;

  const onNext = () => {
    track('Agreement rights Confirm button clicked');
    void add(authority);
  };

  return (
    <AddStep step="agreements" name={authority.authorized.name} onContinue={onNext} isRunning={isRunning}>
      <Section title={t('settings.limitsAndRights.agreementRights')}>
        <AgreementsInfoContainer authority={authority} onEdit={editNewAuthority} />
      </Section>
    </AddStep>
  );
};
