import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonsContainer } from '@/features/rights/ButtonsContainer';
import { returnToOverview } from '@/features/rights/returnToOverview';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';

const steps = {
  identity: { number: '', event: 'Personal data', cancelEvent: 'Personal data Cancel' },
  period: { number: '1\\3', event: 'Authority valid from', cancelEvent: 'Authority valid from Cancel' },
  limits: { number: '2\\3', event: 'Account rights', cancelEvent: 'Add account rights Cancel' },
  agreements: { number: '3\\3', event: 'Agreement rights', cancelEvent: 'Agreement rights Close' },
};

interface Props {
  step: keyof typeof steps;
  /** The name of the person being added. */
  name?: string;
  onContinue: () => void;
  continueDisabled?: boolean;
  isRunning?: boolean;
  /** The content of the step's card. */
  children?: ReactNode;
  /** Under the card. */
  fields?: ReactNode;
}

/** The frame of the four screens that add a person. */
export const AddStep = ({ step, name, children, fields, ...buttons }: Props) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { number, event, cancelEvent } = steps[step];

  const onCancel = async () => {
    track(`${cancelEvent} button clicked`);
    const isConfirmed = await confirm({
      title: t('settings.limitsAndRights.cancelAddNewAuthority'),
      status: 'warning',
      showCloseButton: true,
    });
    track(`${event} Cancel ${isConfirmed ? 'confirmation' : 'accepted'} button clicked`);
    if (isConfirmed) returnToOverview();
  };

  return (
    <Screen
      title={t('settings.limitsAndRights.addNew', { step: number }).trim()}
      details={name}
      backDisabled={buttons.isRunning}
      locked={buttons.isRunning}
      footer={<ButtonsContainer {...buttons} onCancel={onCancel} />}
    >
      <View style={styles.content}>
        {children ? <Paper style={styles.card}>{children}</Paper> : null}
        {fields}
      </View>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  card: { padding: Sizing.spacer.base },
});
