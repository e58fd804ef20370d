/*
 * Takes a customer from a pressed product to the bank's application page and back: the link
 * depends on the customer, the language and the small loans in the store, and the page's message
 * decides what follows.
 */
import { useAction } from '@/banking/requests/useAction';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { showBankPage } from '@/ui/web/bankPage';
import { getLoanLink, type LoanProduct, loanProducts, resultAction, successTextsOf } from './loanProducts';

/** Opens a product's application page, one at a time. A failed handover shows the technical error. */
export const useOnLoanPress = () => {
  const isCompany = useIsCompany();
  const hasSmallLoans = useSelector(({ loans }) => loans.smallLoans.length > 0);
  const modals = useModalProvider();
  const { t, language } = useTranslation();

  return useAction(async (bank, product: LoanProduct) => {
    registerMatomoEvent('Loans', `New loan (${product.toLowerCase()}) button clicked`);
    const link = getLoanLink(product, { isCompany, language, hasSmallLoans });
    const title = t(loanProducts[product].title);
    const message = await showBankPage(modals, { title, targetUrl: link, bank });
    // A page that ends without a message is neither reported nor answered with a toast.
    if (!message) return;
    // Comes before the status check, so that unsuccessful results are reported too.
    registerMatomoEvent('Loans', resultAction(message));
    if (message.status !== 'OK') return;
    const texts = successTextsOf(product);
    // The toast is not awaited, so it doesn't hold up the end of the action.
    void modals.showToast(`${t(`${texts}.title`)}\n${t(`${texts}.details`)}`, ToastStyle.SUCCESS);
  });
};
