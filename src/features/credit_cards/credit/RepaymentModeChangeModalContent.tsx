// Changes how a card's credit is repaid. The change is signed as a credit card contract.

import { useState } from 'react';
import {
  type CreditCardDetails,
  readCreditCardDetails,
  readWithLimits,
  repaymentOf,
  useCreditCardDetails,
} from '@/banking/cards/cardApi';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { useAction } from '@/banking/requests/useAction';
import { withLatest } from '@/core/changes/withLatest';
import { LoanRepaymentMode } from '@/core/enumerations';
import type { Bank, BankReader } from '@/core/graphql/bank';
import { type Amount, decimalOf, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { compareAmounts, parseAmount, roundAmount } from '@/core/money/decimal';
import type { CreditCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { trackCredit } from './analytics';
import { modifyCreditCardRepayment } from './credit.changes';
import { isFixedPaymentValid, minimumMonthlyPayment, offeredModes } from './creditRules';
import { MonthlyAmountStep } from './MonthlyAmountStep';
import { RepaymentModeSelect } from './RepaymentModeSelect';

const TEXTS = 'creditCard.creditSettings.repaymentSettingsChange';
/**
 * The numbers are positions among the children of AnimatedFlow, so they have to follow the order
 * in which the steps are rendered.
 */
const Step = { SELECT_MODE: 0, EDIT_AMOUNT: 1 } as const;

interface Props {
  card: CreditCard;
  onClose: () => void;
}

interface ChangeProps extends Props {
  details: CreditCardDetails;
}

interface Repayment {
  mode: LoanRepaymentMode | undefined;
  amount: Amount;
}

/**
 * The amount counts for a fixed payment alone. Other modes are sent with an amount of 0, which
 * would otherwise differ from a monthly payment the bank still lists. Amounts are compared as
 * decimals, not as text.
 */
const isRepaidBy = (
  { loanRepaymentMode, loanMonthPayment }: CreditCardDetails,
  { mode, amount }: Repayment,
) =>
  loanRepaymentMode === mode &&
  (mode !== LoanRepaymentMode.MONTHLYFIXED ||
    compareAmounts(decimalOf(loanMonthPayment), amount.value) === 0);

/** Signs the repayment as a part of the card's contract, and saves it. */
const useSaveRepayment = ({ card, details, onClose }: ChangeProps) => {
  const { t } = useTranslation();
  const { signCardContract } = useCardContractSigning();
  const readDetails = (bank: BankReader) => readCreditCardDetails(bank, card.cardNumber);
  // Ends in one of three ways: a successful result, a failed one, or undefined when the contract
  // wasn't signed. The caller closes the sheet on success alone.
  const save = async (bank: Bank, latest: CreditCardDetails, repayment: Repayment) => {
    const { mode, amount } = repayment;
    // The same was on its way already.
    if (latest !== details && isRepaidBy(latest, repayment)) return { ok: true as const, data: true };
    // Read just before signing, so the contract rests on the card's present data with the new
    // repayment laid over it. If the reading fails, nothing is signed.
    const current = await readWithLimits(bank, card);
    if (!current.ok) return current;
    const signing = await signCardContract(
      bank,
      { ...current.data, loanRepaymentMode: mode, loanMonthPayment: amount },
      { fallback: true },
    );
    if (signing.status !== 'signed') return undefined;
    // Comes after signing because it needs the container of the signature. The hash is taken from
    // the latest details, as the ones on the screen may be out of date by now.
    return bank.change(modifyCreditCardRepayment, {
      variables: {
        creditCardRepaymentInput: {
          loanId: card.loanId,
          repaymentAmount: amount,
          repaymentMode: mode,
          signatureContainerId: signing.containerId,
          immutableHash: latest.loanImmutableHash,
        },
      },
      // Reads the details anew and compares them with the wanted repayment. A failed reading
      // counts as not made.
      findMade: async (reader) => {
        const current = await readDetails(reader);
        return current.ok && isRepaidBy(current.data, repayment);
      },
    });
  };
  return useAction(
    async (bank, repayment: Repayment) => {
      const version = details.loanImmutableHash;
      // Describes what the customer decided on: the details shown, their hash as the version, and
      // how to read them again. The check in save compares latest with these details by identity,
      // so the same object has to be passed here.
      const shown = {
        record: `loan ${card.loanId}` as const,
        shown: details,
        version,
        reload: () => readDetails(bank),
      };
      const outcome = await withLatest(bank, shown, (latest) => save(bank, latest, repayment));
      // After a failure or an abandoned signature the sheet stays open with the choices in place.
      if (outcome?.ok) onClose();
      return outcome;
    },
    { name: cardChangeName('repayment', card, t) },
  );
};

const RepaymentModeChange = (props: ChangeProps) => {
  const { details } = props;
  const { t } = useTranslation();
  const saving = useSaveRepayment(props);
  useSheetLock(saving.isRunning);
  const [step, setStep] = useState<number>(Step.SELECT_MODE);
  // Undefined until the customer picks a mode, which keeps a choice apart from the present mode
  // that is merely shown as selected.
  const [chosenMode, setChosenMode] = useState<LoanRepaymentMode>();
  // Undefined means untouched, while an empty string means cleared. The fallback below uses ?? for
  // that reason: a cleared field stays empty and doesn't fill up with the present payment again.
  const [typedAmount, setTypedAmount] = useState<string>();

  const mode = chosenMode ?? repaymentOf(details).loanRepaymentMode;
  const hasChosen = chosenMode !== undefined;
  // A payment of zero or none becomes an empty field. A present 49.60 is shown as it is until a
  // mode is chosen, and then becomes 50.
  const present = isPositive(details.loanMonthPayment) ? details.loanMonthPayment.value : '';
  // The field takes no cents.
  const amount = typedAmount ?? (hasChosen && present ? roundAmount(present, 0) : present);
  const currency = details.loanMonthPayment?.currency || systemCurrency;
  const minimum = minimumMonthlyPayment(details.loanMonthPaymentMin);
  const payment = parseAmount(amount) ?? '';
  // With 100 typed, a fixed payment sends 100 and any other mode sends 0. The typed text is kept,
  // so going back to a fixed payment brings the 100 back.
  const repayment = {
    mode,
    amount: { value: (mode === LoanRepaymentMode.MONTHLYFIXED && payment) || '0', currency },
  };
  // Choosing the present mode again with an equal amount is no change, and the confirm button
  // stays disabled.
  const isChanged = hasChosen && !isRepaidBy(details, repayment);
  // A fixed payment also needs a valid amount. Until then the confirm button opens the amount step
  // and doesn't save.
  const isComplete = chosenMode !== LoanRepaymentMode.MONTHLYFIXED || isFixedPaymentValid(amount, minimum);
  const confirmTitle = t(`${TEXTS}.modeSelect.confirmButton`);

  // Serves as the way back and as the amount step's save. Either way the amount is just kept here,
  // and the bank hears of it after the confirm button.
  const showModes = () => setStep(Step.SELECT_MODE);
  const editAmount = () => setStep(Step.EDIT_AMOUNT);

  const onModeConfirmed = () => {
    trackCredit('Repayment mode confirmation button click', confirmTitle);
    void saving.run(repayment);
  };

  // A fixed payment goes straight on to its amount, while the other modes are complete once chosen
  // and stay on the list.
  const onModeSelected = (selected: LoanRepaymentMode) => {
    trackCredit('Repayment mode button click', selected);
    setChosenMode(selected);
    if (selected === LoanRepaymentMode.MONTHLYFIXED) editAmount();
  };

  // The header offers a way back from the amount step alone, and asks before leaving once there is
  // a change to lose. The list shows the amount when the choice is complete, so an invalid one
  // doesn't appear next to its mode.
  return (
    <>
      <SheetHeader
        title={t(`${TEXTS}.title`)}
        onBack={step === Step.SELECT_MODE ? undefined : showModes}
        hasEntries={isChanged}
        leaveQuestion={{ title: 'leavingConfirmation', isToConfirm: true }}
      />
      <AnimatedFlow currentStep={step}>
        <StepLayout
          title={t(`${TEXTS}.modeSelect.title`)}
          footer={
            <PrimaryButton
              title={confirmTitle}
              disabled={!isChanged}
              incomplete={!isComplete}
              loading={saving.isRunning}
              handleClick={isComplete ? onModeConfirmed : editAmount}
              automationId="confirm-btn"
            />
          }
        >
          <RepaymentModeSelect
            modes={offeredModes(details.loanMonthPaymentMin)}
            selected={mode}
            amount={isComplete ? payment : ''}
            disabled={saving.isRunning}
            onSelected={onModeSelected}
          />
        </StepLayout>
        <MonthlyAmountStep
          amount={amount}
          minimum={minimum}
          currency={currency}
          onChange={setTypedAmount}
          onSave={showModes}
        />
      </AnimatedFlow>
    </>
  );
};

/**
 * Loads the details before the form mounts, so the form can work out the present mode, payment and
 * minimum from its first render.
 */
export const RepaymentModeChangeModalContent = (props: Props) => {
  const query = useCreditCardDetails(props.card.cardNumber, { isToSign: true });
  return (
    <QueryView query={query}>{(details) => <RepaymentModeChange {...props} details={details} />}</QueryView>
  );
};
