import { accountName } from '@/core/names';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { ModalType } from '@/ui/modal/vocabulary';
import { Text } from '@/ui/text/Text';
import { findMatchingCurrencyAccount } from './orderValidation';

export const useCheckForMatchingCurrency = () => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const confirm = useConfirmation();

  /** Resolves with false when the user wants to change the payer's account first. */
  const checkForMatchingCurrencyAccount = async (order: PaymentOrder) => {
    const match = findMatchingCurrencyAccount(order, accounts);
    if (!match) return true;
    const { currency } = match;
    const details = t('paymentForm.currencyPayment.details', { account: accountName(match), currency });
    const isChanging = await confirm({
      details: <Text variant="L14">{details}</Text>,
      showCloseButton: true,
      layoutType: ModalType.TWO_BUTTONS,
      type: ModalHeaderType.WARNING,
      title: t('paymentForm.currencyPayment.title', { currency }),
      confirmButtonTitle: t('paymentForm.currencyPayment.changeAccount'),
      declineButtonTitle: t('paymentForm.currencyPayment.continue'),
    });
    return !isChanging;
  };

  return { checkForMatchingCurrencyAccount };
};
