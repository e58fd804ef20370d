// The frame of the three steps that open a term deposit.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { track } from '@/features/deposits/track';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepIndicator } from '@/ui/flow/StepIndicator';
import { Screen } from '@/ui/layout/Screen';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  step: 1 | 2 | 3;
  /** False for an agreement that exists already, and has only this step. */
  isNew?: boolean;
  primaryButton: ReactNode;
  /** Adds a Back button. */
  onBack?: () => void;
  /** Something has been entered that is lost when the user goes back. */
  hasEntries?: boolean;
  isBusy?: boolean;
  children: ReactNode;
}

const ordinals = { 1: '1st', 2: '2nd', 3: '3rd' };

const Entries = ({ hasEntries }: Pick<Props, 'hasEntries'>) => {
  useBackStep({ hasEntries });
  return null;
};

const BackButton = ({ disabled }: { disabled?: boolean }) => {
  const { goBack } = useBack();
  const { t } = useTranslation();
  return (
    <SecondaryButton
      title={t('deposits.createDeposit.back')}
      disabled={disabled}
      handleClick={goBack}
      style={styles.button}
    />
  );
};

export const CreationStep = ({
  step,
  isNew = true,
  primaryButton,
  onBack,
  hasEntries,
  isBusy,
  children,
}: Props) => {
  const { confirm } = useDialogs();
  const returnToDeposits = useReturnToDeposits();
  const { t } = useTranslation();

  const goBack = () => {
    track(`New Term deposit ${ordinals[step]} step Back button clicked`);
    onBack?.();
  };

  const cancel = async () => {
    track(`New Term deposit ${ordinals[step]} step Cancel button clicked`);
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.cancelConfirmation'),
    });
    if (step === 3) track(`New Term deposit Cancel ${isConfirmed ? 'confirm' : 'decline'} button clicked`);
    if (isConfirmed) returnToDeposits();
  };

  return (
    <Screen
      title={t(isNew ? 'deposits.createDeposit.title' : 'depositDetails.title')}
      details={isNew ? t(`deposits.createDeposit.step${step}`) : undefined}
      onBack={onBack && goBack}
      backDisabled={isBusy}
      contentStyle={styles.content}
      footer={
        <>
          {primaryButton}
          <View style={styles.otherButtons}>
            {onBack ? <BackButton disabled={isBusy} /> : null}
            <TransparentButton
              title={t('deposits.createDeposit.cancel')}
              disabled={isBusy}
              handleClick={cancel}
              style={styles.button}
            />
          </View>
        </>
      }
    >
      <Entries hasEntries={hasEntries} />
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
  otherButtons: { flexDirection: 'row', gap: Sizing.spacer.small },
  button: { flex: 1 },
});
