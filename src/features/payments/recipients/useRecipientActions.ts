import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { useAction } from '@/banking/requests/useAction';
import { nowInModelFormat } from '@/core/dates';
import { failure, isFailure } from '@/core/graphql/request';
import { systemCurrency } from '@/core/money/basics';
import { withoutBlanks } from '@/core/oneLine';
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
 * `onSelect` receives the template of a payment from the current account. For a phone number, the bank is first asked
 * whose it is. The answer is dropped if the user chooses another row or searches for something else meanwhile; else,
 * `onLookUpFailed` is called if the look-up fails, as whoever was to be paid before isn't meant any more.
 * Call it where the search text is kept: the list itself may close before the answer comes.
 */
export const useRecipientActions = (
  onSelect: (template: Template) => void,
  searched: string,
  onLookUpFailed?: () => void,
) => {
  const navigation = useNavigation();
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const [pressedAlias, setPressedAlias] = useState('');
  /** The phone number that is being looked up, until the user turns to somebody else. */
  const awaited = useRef('');

  const lookUp = useAction(async (bank, alias: string) => {
    const owner = await getAliasIbanAndName(bank, toInternationalNumber(alias));
    if (!navigation.isFocused()) return failure('dropped');
    if (!owner.ok) return failure(owner.error.kind, t('lastPayments.aliasFailed'));
    onSelect({
      ...createEmptyOrder(getState().profile.currentAccount),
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

  const giveUp = () => {
    awaited.current = '';
    lookUp.leave();
  };
  const onSearch = useEffectEvent(giveUp);
  // A field drops the space after a word once it is left: that is no new search.
  const search = withoutBlanks(searched);
  useEffect(() => () => onSearch(), [search]);

  const select = async (row: Recipient) => {
    registerMatomoEvent('Payments', 'Payment suggestion row click');
    const alias = row.alias ?? '';
    if (alias && alias === awaited.current) return;
    giveUp();
    if (isSuggestion(row) && !alias) {
      const remitterAccount = getState().profile.currentAccount;
      return onSelect({ ...row, remitterAccount, dueDate: nowInModelFormat() });
    }
    awaited.current = alias;
    setPressedAlias(alias);
    const found = await lookUp.run(alias);
    if (awaited.current !== alias) return;
    awaited.current = '';
    if (isFailure(found)) onLookUpFailed?.();
  };

  return { select, remove: removal.run, busyAlias: lookUp.isRunning ? pressedAlias : '' };
};
