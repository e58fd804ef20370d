// The frame of the three steps that open a term deposit.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProfileSelector } from '@/core/store/selectors';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { StepIndicator } from '@/ui/flow/StepIndicator';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  step: 1 | 2 | 3;
  /** False for an agreement that exists already, and has only this step. */
  isNew?: boolean;
  primaryButton: ReactNode;
  /** Where Back leads, unless it leaves the flow. */
  onBack?: () => void;
  /** Something has been entered that is lost when the user leaves the flow. */
  hasEntries?: boolean;
  isBusy?: boolean;
  children: ReactNode;
}

const ordinals = { 1: '1st', 2: '2nd', 3: '3rd' };

export const CreationStep = ({
  step,
  isNew = true,
  primaryButton,
  onBack,
  hasEntries,
  isBusy,
  children,
}: Props) => {
  const { customerName } = useProfileSelector();
  const { t } = useTranslation();

  const goBack = () => {
    track(`New Term deposit ${ordinals[step]} step Back button clicked`);
    onBack?.();
  };

  return (
    <Screen
      title={t(isNew ? 'deposits.createDeposit.title' : 'depositDetails.title')}
      // The summary says for whom the deposit is: companies call their accounts alike.
      details={step === 3 ? customerName : t(`deposits.createDeposit.step${step}`)}
      onBack={onBack && goBack}
      hasEntries={hasEntries}
      backDisabled={isBusy}
      contentStyle={styles.content}
      footer={primaryButton}
    >
      {isNew ? (
        <View style={styles.indicator}>
          <StepIndicator step={step} />
        </View>
      ) : null}
      {children}
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  indicator: { alignSelf: 'center', width: 160, marginBottom: Sizing.spacer.small },
});
