import { getAccountLabel } from '@/banking/accounts/accountSelection';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { findMatchingCurrencyAccount } from './orderValidation';

export const useCheckForMatchingCurrency = () => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const { confirm } = useDialogs();

  /** Resolves with false when the user wants to change the payer's account first. */
  const checkForMatchingCurrencyAccount = async (order: PaymentOrder) => {
    const match = findMatchingCurrencyAccount(order, accounts);
    if (!match) return true;
    const { currency } = match;
    const details = t('paymentForm.currencyPayment.details', {
      account: getAccountLabel(accounts, match.accountNumber, currency),
      currency,
    });
    const isChanging = await confirm({
      details: <Text variant="L14">{details}</Text>,
      showCloseButton: true,
      buttons: 'stacked',
      status: 'warning',
      title: t('paymentForm.currencyPayment.title', { currency }),
      confirmTitle: t('paymentForm.currencyPayment.changeAccount'),
      declineTitle: t('paymentForm.currencyPayment.continue'),
    });
    return !isChanging;
  };

  return { checkForMatchingCurrencyAccount };
};
