/*
 * The screen on which a person's rights are edited and sent for signing. The outer component finds
 * the record and follows it when its id changes, and `Editor` keeps the list of edits made to it.
 * What is shown is worked out at each render by applying those edits to the loaded record. The
 * same function goes to `useModifyAuthority`, which applies it to the latest record, so the screen
 * and the saved change come from the same edits.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import type { Authority } from '@/core/store/limitsAndRights';
import { noop } from '@/core/values';
import { AgreementsInfoContainer } from '@/features/rights/AgreementsInfoContainer';
import { useAuthorities } from '@/features/rights/authorityApi';
import { findLatest } from '@/features/rights/authorityRules';
import { ContinueButton } from '@/features/rights/ContinueButton';
import { useModifyAuthority } from '@/features/rights/change/useModifyAuthority';
import { DetailsBasicInfo } from '@/features/rights/DetailsBasicInfo';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { AccountDetailsContent } from './AccountDetailsContent';
import { type AuthorityEdit, isUnchanged } from './editorRules';
import { useWrongLimits } from './useWrongLimits';

/**
 * The name goes into the log when a section is opened or closed.
 */
const sectionProps = (name: string) => ({
  showLeftIcon: false,
  openEvent: () => track(`${name} info opened`),
  closeEvent: () => track(`${name} info closed`),
});

const Editor = ({ record, isReloading }: { record: Authority; isReloading: boolean }) => {
  const { t } = useTranslation();
  // Edits, not an edited copy: after a reload, a copy would undo what has changed at the bank.
  const [edits, setEdits] = useState<AuthorityEdit[]>([]);
  // Applies the edits in the order they were made: for edits a and b, the result is b(a(latest)).
  // A later edit of the same field therefore wins, and with no edits the record comes back as it
  // is.
  const applyTo = (latest: Authority) => edits.reduce((edited, edit) => edit(edited), latest);
  const authority = applyTo(record);
  // Judged by comparing the two records, not by counting edits.
  const isChanged = !isUnchanged(record, authority);
  const wrong = useWrongLimits(authority);
  const { run: modify, isRunning } = useModifyAuthority();

  // What is being signed must stay as it is. After that, the action still runs while the record reloads.
  const isSigning = isRunning && !isReloading;
  // During signing, edits are dropped silently. Otherwise each is added to the last list, so
  // several in a row are all kept even before the next render.
  const onEdit = isSigning ? noop : (edit: AuthorityEdit) => setEdits((last) => [...last, edit]);

  // `modify` gets the loaded record and `applyTo`, not the edited `authority`, because the edits
  // have to be applied to the latest record. `applyTo` holds the edits of the render in which the
  // button was pressed, and none can be added while signing.
  const onNext = wrong.guard(() => {
    track('Modify authority Next button clicked');
    void modify(record, applyTo);
  });

  // Leaving and editing are blocked while signing and open up again once the record reloads,
  // whereas the button shows the action as running until it ends. Unsaved entries make the screen
  // ask before it is left.
  return (
    <Screen
      title={t('settings.limitsAndRights.editLimitsAndRights')}
      details={authority.authorized.name}
      hasEntries={isChanged}
      leaveQuestion={{
        title: 'settings.limitsAndRights.cancelConfirmation',
        details: 'leaveQuestion.details',
      }}
      backDisabled={isSigning}
      locked={isSigning}
      footer={
        <ContinueButton
          onContinue={onNext}
          continueDisabled={!isChanged}
          isIncomplete={wrong.isIncomplete}
          isRunning={isRunning}
        />
      }
    >
      <View style={styles.sections}>
        <AccordionButton
          {...sectionProps('User')}
          title="settings.limitsAndRights.user"
          details={<DetailsBasicInfo editFlow authority={authority} />}
        />
        <AccordionButton
          {...sectionProps('Account limits and rights')}
          title="settings.limitsAndRights.limitsAndUsageRights"
          titleAutomationId={AutomationIds.limitsAndRights.limitsAndRights}
          staysOpen={wrong.isIncomplete}
          details={<AccountDetailsContent authority={authority} onEdit={onEdit} wrong={wrong} />}
        />
        <AccordionButton
          {...sectionProps('Agreement rights')}
          title="settings.limitsAndRights.agreementRights"
          details={
            <View style={styles.sections}>
              <AgreementsInfoContainer authority={authority} onEdit={onEdit} />
            </View>
          }
        />
      </View>
    </Screen>
  );
};

/**
 * Until a record has been found, it is looked up by the id in the route. From then on the last one
 * found leads to its successor through `findLatest`, so the editor and its edits can outlive a
 * change of id.
 */
export const LimitsAndRightsEditView = ({ route: { params } }: ScreenProps<'LimitsAndRightsEdit'>) => {
  const { t } = useTranslation();
  const query = useAuthorities();
  // A change gives the record another id: the route's would find nothing.
  const [shown, setShown] = useState<Authority>();
  const record = shown
    ? findLatest(query.data ?? [], shown)
    : query.data?.find(({ authorityId }) => authorityId === params?.authorityId);
  // Setting state while rendering makes React render this component again at once, before its
  // children. The comparison stops the repetition as soon as the same record is found. When
  // nothing is found, the last record is kept, so that a later answer can still be matched to it.
  if (record && record !== shown) setShown(record);
  return (
    <WithRecord
      query={{ ...query, data: record }}
      title={t('settings.limitsAndRights.editLimitsAndRights')}
      start="LimitsAndRightsOverview"
    >
      {(authority) => <Editor record={authority} isReloading={query.loading} />}
    </WithRecord>
  );
};

const styles = StyleSheet.create({
  sections: { gap: Sizing.spacer.small },
});
