import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { noop } from '@/core/values';
import { AgreementsInfoContainer } from '@/features/rights/AgreementsInfoContainer';
import { ButtonsContainer } from '@/features/rights/ButtonsContainer';
import { useModifyAuthority } from '@/features/rights/change/useModifyAuthority';
import { DetailsBasicInfo } from '@/features/rights/DetailsBasicInfo';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Screen } from '@/ui/layout/Screen';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { Sizing } from '@/ui/theme/sizing';
import { AccountDetailsContent } from './AccountDetailsContent';
import { isUnchanged } from './editorRules';
import { storeAuthority, useStoredAuthority } from './useStoredAuthority';

const sectionProps = (name: string) => ({
  showLeftIcon: false,
  openEvent: () => track(`${name} info opened`),
  closeEvent: () => track(`${name} info closed`),
});

export const LimitsAndRightsEditView = ({ navigation }: ScreenProps<'LimitsAndRightsEdit'>) => {
  const { t } = useTranslation();
  const confirm = useConfirmation();
  const authority = useStoredAuthority();
  const [original, setOriginal] = useState(authority);
  const { run: modify, isRunning } = useModifyAuthority();

  // After a change that leaves the editor open, the bank's new record is what the next one starts from.
  if (authority?.authorityId !== original?.authorityId) setOriginal(authority);

  if (!authority || !original) return <Redirect to="LimitsAndRightsOverview" />;

  const onChange = isRunning ? noop : storeAuthority;

  const onNext = () => {
    track('Modify authority Next button clicked');
    void modify(authority);
  };

  const onCancel = async () => {
    track('Modify authority Cancel button clicked');
    const isConfirmed = await confirm({
      title: t('settings.limitsAndRights.cancelConfirmation'),
      type: ModalHeaderType.WARNING,
    });
    if (isConfirmed) navigation.goBack();
  };

  return (
    <Screen
      title={t('settings.limitsAndRights.editLimitsAndRights')}
      details={authority.authorized.name}
      backDisabled={isRunning}
      locked={isRunning}
      footer={
        <ButtonsContainer
          onContinue={onNext}
          onCancel={onCancel}
          continueDisabled={isUnchanged(original, authority)}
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
          details={<AccountDetailsContent authority={authority} onChange={onChange} />}
        />
        <AccordionButton
          {...sectionProps('Agreement rights')}
          title="settings.limitsAndRights.agreementRights"
          details={
            <View style={styles.sections}>
              <AgreementsInfoContainer authority={authority} onChange={onChange} />
            </View>
          }
        />
      </View>
    </Screen>
  );
};

const styles = StyleSheet.create({
  sections: { gap: Sizing.spacer.small },
});
