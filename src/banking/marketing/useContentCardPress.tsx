/*
 * Turns a press on a content card into two reports and then at most one action, chosen by what
 * `readCardLink` makes of the card. The hook gathers the modals, the translation and the customer
 * number while rendering, and returns a function for press handlers. Navigation goes through
 * `rootNavigation`, so no screen's own navigation object is needed.
 */
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import { openExternalLink } from '@/core/links/links';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import {
  type ContentCard,
  logContentCardClicked,
  logContentCardImpression,
  logCustomEvent,
} from '@/platform/customerMessaging';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { showBankPage, showOutsidePage } from '@/ui/web/bankPage';
import { withProfileId } from '@/ui/web/linkTargets';
import { type CardLink, readCardLink } from './contentCardLinks';

/** Reports the press and follows the card's link. It also works inside a sheet. */
export const useContentCardPress = () => {
  const modals = useModalProvider();
  const { t } = useTranslation();
  const customerNumber = useCustomerNumberSelector();

  // The selected customer's number overrides one in the card's link: for customer 7,
  // "?ProfileID=9" becomes "?ProfileID=7".
  const signedInPage = useAction((bank, address: string) =>
    showBankPage(modals, {
      bank,
      targetUrl: withProfileId(address, customerNumber),
      isFinal: () => false,
    }),
  );

  const follow = (link: CardLink) => {
    switch (link.kind) {
      case 'new-debit':
        // Comes before navigating, so that the destination doesn't open beneath the sheet that
        // holds the card.
        modals.closeAllOpenModals();
        return rootNavigation.navigate('cardsTab', { shouldStartDebitCardOrdering: true });
      case 'digital-saver':
        modals.closeAllOpenModals();
        // A tab already in front is told by an event; otherwise the request travels as a route
        // parameter.
        if (rootNavigation.getCurrentRoute()?.name === 'moreTab') return emit(Events.OPEN_DIGITAL_SAVER);
        return rootNavigation.navigate('moreTab', { shouldOpenDigitalSaverFlow: true });
      case 'income-overtake':
        return emit(Events.SHOW_INCOME_OVERTAKE);
      case 'customEvent':
        registerMatomoEvent('Braze', 'Sending custom event', link.name);
        logCustomEvent(link.name);
        return modals.showToast(t('contentCards.interestNoted'));
      case 'external':
        return openExternalLink(link.address);
      case 'internetBank':
        return signedInPage.run(link.address);
      case 'outsidePage':
        return showOutsidePage(modals, link.address);
    }
  };

  return (card: ContentCard) => {
    logContentCardImpression(card.id);
    logContentCardClicked(card.id);
    const link = readCardLink(card);
    // A link that can't be read ends here, with the press already reported. Nothing waits for the
    // action's result.
    if (link) void follow(link);
  };
};
