import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { useAction } from '@/banking/requests/useAction';
import { nowInModelFormat } from '@/core/dates';
import { failure } from '@/core/graphql/request';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { getAliasIbanAndName } from '@/features/payments/aliases/aliasApi';
import { removeSavedPayment } from '@/features/payments/saved/savedPaymentsApi';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { toInternationalNumber } from './contactNumbers';
import { isSavedPayment, isSuggestion, type Recipient } from './recipientSearch';
import { deletePaymentSuggestion } from './suggestions';

export type Template = PaymentOrder | PaymentSuggestion;

export type RecipientActions = ReturnType<typeof useRecipientActions>;

/**
 * `onSelect` receives the template of a payment from the current account. A phone number is looked up first:
 * if the user chooses another row or searches for something else meanwhile, the answer is dropped. Call it where
 * the search text is kept: the list itself may close before the answer comes.
 */
export const useRecipientActions = (onSelect: (template: Template) => void, searched: string) => {
  const navigation = useNavigation();
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const [pressedAlias, setPressedAlias] = useState('');

  const selection = useAction(async (bank, row: Recipient) => {
    registerMatomoEvent('Payments', 'Payment suggestion row click');
    const { currentAccount } = getState().profile;
    if (isSuggestion(row) && !row.alias)
      return onSelect({ ...row, remitterAccount: currentAccount, dueDate: nowInModelFormat() });

    const alias = row.alias ?? '';
    setPressedAlias(alias);
    const owner = await getAliasIbanAndName(bank, toInternationalNumber(alias));
    if (!navigation.isFocused()) return;
    if (!owner.ok) return failure(owner.error.kind, t('lastPayments.aliasFailed'));
    onSelect({
      ...createEmptyOrder(currentAccount),
      alias,
      beneficiaryName: owner.data.name ?? '',
      beneficiaryAccount: { accountNumber: owner.data.iban, currency: systemCurrency },
      amount: { value: '', currency: systemCurrency },
    });
  });

  const removal = useAction(
    async (bank, row: PaymentSuggestion) => {
      const title = t('lastPayments.deletePaymentSuggestion');
      if (!(await confirm({ title, status: 'info' }))) return;
      const outcome = await (isSavedPayment(row)
        ? removeSavedPayment(bank, row)
        : deletePaymentSuggestion(bank, row.id));
      if (outcome.ok) void showToast(t('lastPayments.paymentDeleted'), ToastStyle.SUCCESS);
      return outcome;
    },
    {
      name: ({ name, beneficiaryName }) =>
        t('paymentsView.changeNames.recipientRemoval', { name: name || (beneficiaryName ?? '') }),
    },
  );

  const giveUpSelection = useEffectEvent(selection.leave);
  useEffect(() => () => giveUpSelection(), [searched]);

  const select = (row: Recipient) => {
    if (row.alias !== pressedAlias) selection.leave();
    void selection.run(row);
  };

  return { select, remove: removal.run, busyAlias: selection.isRunning ? pressedAlias : '' };
};
