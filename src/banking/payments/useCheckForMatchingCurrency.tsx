/*
 * Offers to pay an order from another account, if findMatchingCurrencyAccount finds one, and hands
 * back the user's choice. The order itself isn't changed here: the caller has to apply the account
 * it gets.
 */
import { allowsPayments, getAccountLabel } from '@/banking/accounts/accountSelection';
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

  /** Resolves with the account that the user would rather pay from. */
  const offerMatchingCurrencyAccount = async (order: PaymentOrder) => {
    // Accounts without the right to pay are left out first, so that none of them can be offered.
    const match = findMatchingCurrencyAccount(
      order,
      accounts.filter(({ rights }) => allowsPayments(rights)),
    );
    // No match and a declined offer both give undefined, so the caller can go on with the order's
    // own account in either case.
    if (!match) return;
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
    return isChanging ? match : undefined;
  };

  return { offerMatchingCurrencyAccount };
};
