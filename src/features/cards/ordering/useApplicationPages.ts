/*
 * Takes the user from the order sheet to the web view for the chosen card class. The returned
 * function closes the open modals, reports the redirection, reads the access token and hands over
 * to one of two views, with a single catch for both paths. Once the credit card view is done,
 * events let the rest of the app scroll and reload the offer.
 */
import { CardClass } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useProfileSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { showOvPlussView } from '@/features/card_ordering/loyalty/showOvPlussView';
import { showCreditWebView } from '@/features/lending/pages/showCreditWebView';
import { useTranslation } from '@/i18n/useTranslation';
import { captureMessage } from '@/platform/errorReports';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/** Returns the order sheet's `openWebView`: it opens the bank's application page for a loyalty or a credit card. */
export const useApplicationPages = () => {
  const { t } = useTranslation();
  const modals = useModalProvider();
  const { showTechnicalError } = useErrorMessages();
  const { customerType } = useProfileSelector();

  // If `showCreditWebView` rejects, neither event is emitted and the error travels on to the catch
  // below.
  const applyForCreditCard = async (accessToken: string) => {
    await showCreditWebView(modals, accessToken, customerType, t);
    emit(Events.SCROLL_TO_FIRST_CARD);
    emit(Events.RELOAD_CC_OFFER, customerType);
  };

  return async (cardClass: CardClass) => {
    modals.closeAllOpenModals();
    const isLoyalty = cardClass === CardClass.OV;
    // Other classes stop here, with the modals already closed but nothing reported.
    if (!isLoyalty && cardClass !== CardClass.CREDIT) return;
    const action = `Order new ${isLoyalty ? 'OV+' : 'credit card'} webview redirection`;
    registerMatomoEvent('Order new Card', action);

    // Read from the store at the moment of the call, so a token that changed since the last render
    // is still the one used.
    const accessToken = getState().tokens.accessToken ?? '';
    await (isLoyalty ? showOvPlussView(modals, accessToken) : applyForCreditCard(accessToken)).catch(
      (error: unknown) => {
        captureMessage(`${action} exception catched: ${error}`, 'error');
        showTechnicalError();
      },
    );
  };
};
