// The sheet that saves a confirmed payment: an introduction, then a name.
import BookmarkIcon from 'lucide/dist/esm/icons/bookmark.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { ToastStyle } from '@/ui/feedback/Toast';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { useBackStep } from '@/ui/flow/backSteps';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormInput } from '@/ui/form/FormInput';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { addSavedPayment } from './savedPaymentsApi';

/**
 * The numbers are the positions of the children in `AnimatedFlow`: the introduction is first, at
 * 0, and `NameAssign` second, at 1. Reordering the children means changing these too.
 */
const Steps = { INFO: 0, NAME_ASSIGN: 1 } as const;

/**
 * Limits the text as typed, spaces included. Trimming happens on saving and can only shorten it.
 */
const LONGEST_NAME = 25;

interface Props {
  /**
   * Supplies the details to save, and its beneficiary stands in for a name left blank when the
   * action is described.
   */
  payment: PaymentOrder;
  onClose: () => void;
}

/**
 * The button and the input's submit key both run the same `save`.
 */
const NameAssign = ({ payment, onClose }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const [name, setName] = useState('');
  // Compares the untrimmed text, so even a single space counts as an entry.
  useBackStep({ hasEntries: name !== '' });

  const { run: save, isRunning } = useAction(
    async (bank) => {
      // Outer spaces are dropped, so " Rent " is saved as "Rent". A blank name isn't held back: it
      // is sent as an empty text.
      const outcome = await addSavedPayment(bank, payment, name.trim());
      // A failure goes back to `useAction` before `onClose` is reached, so the sheet stays open
      // with the typed name.
      if (!outcome.ok) return outcome;
      emit(Events.MOVE_TO_PREDEFINED_PAYMENTS);
      onClose();
      // Not awaited, so the action doesn't stay running for as long as the toast does.
      void showToast(t('savedPayments.save.submitSuccess'), ToastStyle.SUCCESS);
    },
    {
      name: t('paymentsView.changeNames.saved', { name: name.trim() || payment.beneficiaryName }),
    },
  );

  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('savedPayments.save.continueButton')}
          handleClick={save}
          loading={isRunning}
          automationId="continue-submit-btn"
        />
      }
    >
      <Text align="center" style={styles.details}>
        {t('savedPayments.save.details')}
      </Text>
      <FormInput
        label={t('savedPayments.save.namePlaceholder')}
        value={name}
        onChange={setName}
        onSubmit={save}
        maxLength={LONGEST_NAME}
        automationId="payment-name"
      />
    </StepLayout>
  );
};

export const SavedPaymentsSaveView = ({ payment, onClose }: Props) => {
  const { t } = useTranslation();
  // Typed as `number` because `Steps.INFO` has the literal type 0, and a state inferred from it
  // would refuse `NAME_ASSIGN`.
  const [step, setStep] = useState<number>(Steps.INFO);

  // The header offers a way back on the naming step only.
  return (
    <>
      <SheetHeader
        title={t('savedPayments.save.title')}
        onBack={step === Steps.INFO ? undefined : () => setStep(Steps.INFO)}
      />
      <AnimatedFlow currentStep={step}>
        <StepLayout
          centered
          footer={
            <PrimaryButton
              title={t('savedPayments.save.continueButton')}
              leadsOn
              handleClick={() => setStep(Steps.NAME_ASSIGN)}
              automationId="continue-submit-btn"
            />
          }
        >
          <Notice
            icon={BookmarkIcon}
            title={t('savedPayments.save.introTitle')}
            details={t('savedPayments.save.introDetails')}
          />
        </StepLayout>
        <NameAssign payment={payment} onClose={onClose} />
      </AnimatedFlow>
    </>
  );
};

const styles = StyleSheet.create({ details: { marginVertical: Sizing.spacer.base } });
