// The two steps of a transfer in either direction: the caller's form, then the confirmation.

import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import type { ReactNode } from 'react';
import { cardTitle } from '@/banking/cards/cardTexts';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';
import { offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { useMayLeave } from '@/core/changes/waits';
import { formatDate } from '@/core/dates';
import { formatMoney, isPositive } from '@/core/money/amount';
import type { CreditCard } from '@/core/store/cardRecords';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import type { Missing } from '@/ui/form/useMissing';
import { Facts } from '@/ui/lists/Facts';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Text } from '@/ui/text/Text';
import { directions, type TransferActions } from './useCreditCardPaymentActions';

/**
 * The numbers are the positions of the children of AnimatedFlow, so the order of both has to
 * change together.
 */
const Step = { EDIT: 0, CONFIRMATION: 1 } as const;

/** Above the amount: the customer may have several. */
export const TransferCard = ({ card }: { card: CreditCard }) => {
  const { t } = useTranslation();
  return (
    <Text variant="P16Bold" align="center">
      {cardTitle(card, t)}
    </Text>
  );
};

interface ConfirmationProps {
  heading?: ReactNode;
  /** Where the money comes from. */
  source: string;
  payerName: string;
  /**
   * The caller's permission. The order must offer approval as well before Confirm is enabled.
   */
  canConfirm: boolean;
}

/**
 * Shows the amount, charges, date and description of the initiated order, not those of the form.
 * When Confirm is disabled for want of permission or of an offered APPROVE, Cancel still works; it
 * is disabled only while an action runs. The charges are formatted only if they are positive.
 */
const TransferConfirmation = ({
  order,
  actions,
  heading,
  source,
  payerName,
  canConfirm,
}: ConfirmationProps & { order: InitiatedOrder; actions: TransferActions }) => {
  const { t } = useTranslation();
  // The texts follow the direction, except for the fee label, which both directions take from the
  // same key.
  const texts = directions[actions.direction];
  return (
    <StepLayout
      footer={
        <>
          <PrimaryButton
            title={t(texts.confirm)}
            disabled={!canConfirm || !offers(order, PaymentActions.APPROVE)}
            loading={actions.isRunning}
            handleClick={() => actions.callConfirmPayment(order)}
            automationId="confirm-btn"
          />
          <TransparentButton
            title={t(texts.cancel)}
            disabled={actions.isRunning}
            handleClick={() => actions.onCancelPayment(order)}
          />
        </>
      }
    >
      {heading}
      <PaymentAmountBubble icon={ArrowRightLeftIcon} upperText={order.amount.currency} lowerText={source}>
        <PaymentAmount amount={order.amount.value} />
      </PaymentAmountBubble>
      <Facts
        rows={[
          [
            t('creditCard.transferToCurrentAccount.feeLabel'),
            isPositive(order.charges) && formatMoney(order.charges),
            { valueAutomationId: 'charges' },
          ],
          [t(texts.date), formatDate(order.dueDate)],
          [t(texts.payer), payerName],
          [t(texts.description), order.description],
        ]}
      />
    </StepLayout>
  );
};

interface Props {
  /**
   * Made by the caller with useCreditCardPaymentActions; its direction picks the texts of both
   * steps.
   */
  actions: TransferActions;
  /** What Pay sends. Missing while the form is incomplete or invalid. */
  order: PaymentOrder | undefined;
  missing: Pick<Missing<string>, 'guard' | 'isIncomplete'>;
  confirmation: ConfirmationProps;
  /** Something has been entered into the form. */
  hasEntries: boolean;
  /** The form. */
  children: ReactNode;
}

/**
 * The step follows from actions.initiated alone: a successful pay sets it and backToForm clears
 * it. What was typed survives that round trip, because it is held in the caller's state, above
 * this sheet.
 */
export const TransferSheet = ({ actions, order, missing, confirmation, hasEntries, children }: Props) => {
  const { t } = useTranslation();
  const { initiated, leaveQuestion, isRunning } = actions;
  const texts = directions[actions.direction];
  // Covers initiating, confirming and withdrawing, since isRunning is true during each of them.
  useSheetLock(isRunning);
  // What may have been paid isn't edited any more: Back then leaves the sheet.
  const isUnanswered = useMayLeave() && isRunning;

  // Back leads to the form only from the confirmation, and not while isUnanswered. A leaveQuestion
  // counts as entries even if the form was left as offered. Pay stays pressable on an incomplete
  // form, so that the guard can lead to what is missing; it is disabled only when there is no
  // order and yet nothing is incomplete.
  return (
    <>
      <SheetHeader
        title={t(texts.title)}
        onBack={isUnanswered ? undefined : initiated && actions.backToForm}
        hasEntries={hasEntries || leaveQuestion !== undefined}
        leaveQuestion={leaveQuestion}
      />
      <AnimatedFlow currentStep={initiated ? Step.CONFIRMATION : Step.EDIT}>
        <StepLayout
          footer={
            <PrimaryButton
              title={t(texts.pay)}
              disabled={!order && !missing.isIncomplete}
              incomplete={missing.isIncomplete}
              loading={isRunning}
              handleClick={missing.guard(() => order && actions.pay(order))}
              automationId="pay-btn"
            />
          }
        >
          {children}
        </StepLayout>
        {initiated ? <TransferConfirmation order={initiated} actions={actions} {...confirmation} /> : null}
      </AnimatedFlow>
    </>
  );
};
