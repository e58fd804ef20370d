import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContinueButton, type ContinueProps } from '@/features/rights/ContinueButton';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

const numbers = { identity: '', period: '1/3', limits: '2/3', agreements: '3/3' };

interface Props extends ContinueProps {
  step: keyof typeof numbers;
  /** The name of the person being added. */
  name?: string;
  /** Something has been entered that is lost when the user goes back. */
  hasEntries?: boolean;
  /** The content of the step's card. */
  children?: ReactNode;
  /** Under the card. */
  fields?: ReactNode;
}

/** The frame of the four screens that add a person. */
export const AddStep = ({ step, name, hasEntries, children, fields, ...buttons }: Props) => {
  const { t } = useTranslation();

  return (
    <Screen
      title={t('settings.limitsAndRights.addNew', { step: numbers[step] }).trim()}
      details={name}
      hasEntries={hasEntries}
      leaveQuestion={{
        title: 'settings.limitsAndRights.cancelAddNewAuthority',
        details: 'leaveQuestion.details',
      }}
      backDisabled={buttons.isRunning}
      locked={buttons.isRunning}
      footer={<ContinueButton {...buttons} />}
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
