/*
 * Shows the person whom the bank has identified and sets the period of the authority. The dates
 * have no local copy: `setPeriod` writes them to the store, and the changed authority comes back
 * through `useNewAuthority`. A period that ends before it starts gives a mistake, which is shown
 * below the dates and handed to the guard of the next step.
 */
import { View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import type { Authority } from '@/core/store/limitsAndRights';
import { Section } from '@/features/rights/Section';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { DateInput } from '@/ui/calendar/DateInput';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { LabelValue } from '@/ui/lists/LabelValue';
import { AddStep } from './AddStep';
import { editNewAuthority, useNewAuthority } from './newAuthority';

/**
 * About 273 years. Both inputs use it, so changing it moves the latest start as well as the latest
 * end.
 */
const MAX_DAYS_AHEAD = 99_999;

export const LimitsAndRightsPersonDetailsView = ({
  navigation,
}: ScreenProps<'LimitsAndRightsPersonDetails'>) => {
  const { t } = useTranslation();
  const authority = useNewAuthority();
  // The dates are compared as strings, which works only while their format sorts by time, as year,
  // month and day do. A start of '2027-03-10' with an end of '2027-03-09' is a mistake; equal
  // values pass. Without an end or an authority the result is false.
  const endsTooSoon = Boolean(authority?.dateOfExpiry && authority.dateOfExpiry < authority.dateOfStart);
  const mistake = endsTooSoon && t('settings.limitsAndRights.durationError');
  const missing = useMissing({ period: mistake });

  if (!authority) return <Redirect to="LimitsAndRightsOverview" />;
  const { authorized, profileTypeTranslation, dateOfStart, dateOfExpiry } = authority;

  // Merges the change into the authority that the store holds at that moment, not into the one of
  // this render, so setting one date can't bring back an old value of the other.
  const setPeriod = (change: Partial<Pick<Authority, 'dateOfStart' | 'dateOfExpiry'>>) =>
    editNewAuthority((current) => ({ ...current, ...change }));

  const onNext = missing.guard(() => {
    track('Authority valid from Next button clicked');
    navigation.navigate('LimitsAndRightsLimits');
  });

  return (
    <AddStep
      step="period"
      onContinue={onNext}
      isIncomplete={missing.isIncomplete}
      fields={
        <>
          <DateInput
            label={t('settings.limitsAndRights.validFrom')}
            value={dateOfStart}
            maxDaysInFuture={MAX_DAYS_AHEAD}
            onChange={(day) => setPeriod({ dateOfStart: day })}
          />
          <DateInput
            label={t('settings.limitsAndRights.validThru')}
            value={dateOfExpiry ?? undefined}
            maxDaysInFuture={MAX_DAYS_AHEAD}
            onChange={(day) => setPeriod({ dateOfExpiry: day })}
            none={{
              title: t('settings.limitsAndRights.noEndDate'),
              // `null` means no end and is what the request later sends. The input gets
              // `undefined` for it, and `endsTooSoon` is false.
              onPress: () => setPeriod({ dateOfExpiry: null }),
            }}
          />
          <FieldError {...missing.at('period')} error={mistake} />
        </>
      }
    >
      <Section title={t('settings.limitsAndRights.user')}>
        <View>
          <LabelValue label={t('settings.limitsAndRights.firstName')} value={authorized.firstName || '-'} />
          <LabelValue label={t('settings.limitsAndRights.lastName')} value={authorized.lastName || '-'} />
          <LabelValue label={t('settings.limitsAndRights.idCode')} value={authorized.code} />
          <LabelValue
            label={t('settings.limitsAndRights.authorityType')}
            value={profileTypeTranslation}
            valueAutomationId={AutomationIds.limitsAndRights.authorityType}
          />
        </View>
      </Section>
    </AddStep>
  );
};
