// Initiates a transfer, then confirms or withdraws it. No signature is needed between one's own accounts.
import CircleXIcon from 'lucide/dist/esm/icons/circle-x.mjs';
import { useState } from 'react';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { cardTitle } from '@/banking/cards/cardTexts';
import { explainCardRefusal } from '@/banking/cards/findStateChange';
import { confirmPayment, deletePayments, useDocumentNumber } from '@/banking/payments/paymentApi';
import { useEnteredOrder } from '@/banking/payments/useEnteredOrder';
import { usePaymentEnding } from '@/banking/payments/usePaymentEnding';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import type { Bank } from '@/core/graphql/bank';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { CreditCard } from '@/core/store/cardRecords';
import { type InitiatedOrder, type PaymentOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';

/**
 * The analytics categories and translation keys of each direction. category and payCategory differ
 * only for toCard, and only in that direction do confirming and withdrawing report a second event,
 * under payCategory.
 */
export const directions = {
  toAccount: {
    category: 'From card to account payment',
    payCategory: 'From card to account payment',
    title: 'creditCard.transferToCurrentAccount.headerTitle',
    pay: 'creditCard.transferToCurrentAccount.submitButton',
    date: 'creditCard.transferToCurrentAccount.valueDateLabel',
    payer: 'creditCard.transferToCurrentAccount.payerNameLabel',
    description: 'creditCard.transferToCurrentAccount.descriptionLabel',
    confirm: 'creditCard.transferToCurrentAccount.confirmButton',
    cancel: 'creditCard.transferToCurrentAccount.cancelButton',
    question: 'creditCard.transferToCurrentAccount.cancel.title',
  },
  toCard: {
    category: 'From account to card payment',
    payCategory: 'From account to card',
    title: 'creditCard.transferToCreditAccount.headerTitle',
    pay: 'creditCard.transferToCreditAccount.form.submitButton',
    date: 'creditCard.transferToCreditAccount.confirmation.dateLabel',
    payer: 'creditCard.transferToCreditAccount.confirmation.payerNameLabel',
    description: 'creditCard.transferToCreditAccount.confirmation.descriptionLabel',
    confirm: 'creditCard.transferToCreditAccount.confirmation.confirmButton',
    cancel: 'creditCard.transferToCreditAccount.confirmation.cancelButton',
    question: 'creditCard.transferToCreditAccount.cancel.title',
  },
} as const;

export type Direction = keyof typeof directions;

interface Options {
  card: CreditCard;
  onClose: () => void;
}

/**
 * Holds the state of one transfer: pay initiates the order at the bank, after which
 * callConfirmPayment or onCancelPayment decides on it. Both of these take the InitiatedOrder that
 * pay brought into the store.
 */
export const useCreditCardPaymentActions = (direction: Direction, { card, onClose }: Options) => {
  const { t } = useTranslation();
  const { confirm: ask } = useDialogs();
  const { showDone } = useAftermath();
  const endPayment = usePaymentEnding();
  const { data: documentNumber = '' } = useDocumentNumber();
  const accounts = useAccountsSelector();
  // Only the id is kept here, the order itself being in the store. Clearing the id therefore
  // returns to the form without touching the order, and the lookup below finds nothing until an
  // order is initiated.
  const [initiatedId, setInitiatedId] = useState('');
  const { leaveQuestion, enter } = useEnteredOrder();
  const initiated = useSelector(({ paymentOrder }) => paymentOrder[initiatedId]);
  const { category, payCategory, ...texts } = directions[direction];

  // Names the transfer by its amount and receiver: the card's title for toCard, the label of the
  // linked account for toAccount.
  const nameOf = ({ amount }: PaymentOrder) => ({
    amount: formatMoney(amount),
    to:
      direction === 'toCard'
        ? cardTitle(card, t)
        : getAccountLabel(accounts, card.cardAccount, systemCurrency),
  });

  const initiate = async (bank: Bank, order: PaymentOrder) => {
    registerMatomoEvent(payCategory, 'Pay button click', t(texts.pay));
    // The document number is added last and replaces any that the order already carries.
    const outcome = await explainCardRefusal(card, await enter(bank, { ...order, documentNumber }));
    if (outcome.ok) {
      // Stored before its id is set, so that the selector finds the order as soon as it looks for
      // that id.
      dispatch(setPaymentOrder(outcome.data));
      setInitiatedId(outcome.data.id);
    }
    return outcome;
  };

  const confirm = async (bank: Bank, order: InitiatedOrder) => {
    registerMatomoEvent(category, 'Confirm button click', t(texts.confirm));
    const outcome = await explainCardRefusal(card, await confirmPayment(bank, order));
    // Reported only after success, unlike the click above, which is reported before the bank is
    // asked.
    if (outcome.ok && direction === 'toCard')
      registerMatomoEvent(payCategory, 'Confirm button click', t(texts.confirm));
    // Handed to endPayment along with the outcome and not called here, so the sheet isn't closed
    // by this function itself.
    const leave = () => {
      onClose();
      return true;
    };
    return endPayment(bank, order, outcome, { leave });
  };

  const withdraw = async (bank: Bank, { id }: InitiatedOrder) => {
    registerMatomoEvent(category, 'Cancel button click', t(texts.cancel));
    const outcome = await deletePayments(bank, [id]);
    // A refused withdrawal returns before onClose, so the sheet stays at the confirmation and the
    // order can be cancelled again.
    if (!outcome.ok) return outcome;

    if (direction === 'toCard') registerMatomoEvent(payCategory, 'Decline button click', t(texts.question));
    onClose();
    showDone(bank.wait, t('creditCard.paymentCanceled'));
  };

  const initiation = useAction(initiate, { name: nameOf });
  // One lock over both.
  const decision = useAction((bank, order: InitiatedOrder, decide: typeof confirm) => decide(bank, order), {
    // Tells the two decisions apart by identity, so callConfirmPayment has to pass confirm itself;
    // a wrapper around it would be named as a withdrawal.
    name: (order, decide) =>
      decide === confirm
        ? nameOf(order)
        : t('cardsView.changeNames.withdrawal', { amount: formatMoney(order.amount) }),
  });

  // isRunning joins both actions, so the sheet need not know which of them is under way.
  return {
    direction,
    isRunning: initiation.isRunning || decision.isRunning,
    /** The order at its confirmation step. */
    initiated,
    leaveQuestion,
    /** Leaves the initiated order unconfirmed at the bank. */
    backToForm: () => setInitiatedId(''),
    // Neither this nor callConfirmPayment hands back a promise: the sheet follows the progress
    // through isRunning and initiated.
    pay: (order: PaymentOrder) => void initiation.run(order),
    callConfirmPayment: (order: InitiatedOrder) => void decision.run(order, confirm),
    onCancelPayment: async (order: InitiatedOrder) => {
      // Asks before the action starts, so answering no leaves the order as it is, without
      // isRunning turning true.
      if (await ask({ title: t(texts.question), icon: CircleXIcon })) await decision.run(order, withdraw);
    },
  };
};

export type TransferActions = ReturnType<typeof useCreditCardPaymentActions>;
