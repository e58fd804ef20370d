// Opens the order sheet, and handles the handovers that it requests.

import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { Steps } from '@/banking/cards/orderSteps';
import type { TabParams } from '@/banking/navigation/routes';
import { isCaseInProgress } from '@/banking/offers/offerRecords';
import { CardClass, ContractStatus, UserPermission } from '@/core/enumerations';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  useCardsSelector,
  useCCOfferSelector,
  useOvContractSelector,
  usePermissionsSelector,
} from '@/core/store/selectors';
import { CardOrderModalContent, useOrderLoyaltyCard } from '@/features/cards/ordering/orderSheets';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { useApplicationPages } from './useApplicationPages';
import { useOrderOutcome } from './useOrderOutcome';

/**
 * What a caller may preset in the sheet. An empty start leaves all of these props unset.
 */
type Start = Pick<ComponentProps<typeof CardOrderModalContent>, 'orderCreditCard' | 'orderSpecific' | 'step'>;

/** `params` are the tab's, once the cards have loaded. */
export const useCardOrdering = (params: TabParams['cardsTab']) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const confirm = useConfirmation();
  const { showSheet, closeAllOpenModals } = useModalProvider();
  const cards = useCardsSelector();
  const { ccOffer } = useCCOfferSelector();
  const { loanAgreement } = usePermissionsSelector();
  const { hasContract, requiresDigitalSigning, status } = useOvContractSelector();
  const onDone = useOrderOutcome();
  const orderLoyaltyCard = useOrderLoyaltyCard();
  const openWebView = useApplicationPages();

  const orderAdditionalOvCard = () => {
    // The number has to come from a main OV card, so additional cards are passed over.
    const mainCard = cards.find(
      ({ cardClass, isAdditionalCard }) => cardClass === CardClass.OV && !isAdditionalCard,
    );
    // The order sheet goes first: with these two calls swapped, closing all modals would take the
    // new loyalty sheet with it.
    closeAllOpenModals();
    orderLoyaltyCard({ cardNumber: mainCard?.cardNumber ?? '' });
  };

  // The tab's parameters, the order event, the debit card offer and the returned `orderCreditCard`
  // all end here, and differ only in what `start` presets.
  const onStartOrderingPressed = (start: Start = {}) => {
    const name = t('cardsView.orderNew.orderNewButton');
    if (start.orderCreditCard)
      registerMatomoEvent('Credit card offer', 'Business credit card offer button clicked', name);
    else registerMatomoEvent('Cards', 'Order new card button click', name);

    // The function closes over the values of the render in which ordering began, so a later change
    // to the offer or the contract isn't passed to it. A contract counts as held only if it needs
    // no digital signing and is no draft: `hasContract` with the status `DRAFT` still gives false.
    void showSheet(() => (
      <LazyBoundary>
        <CardOrderModalContent
          {...start}
          onDone={onDone}
          isCredOffer={isCaseInProgress(ccOffer) && loanAgreement !== UserPermission.NONE}
          openWebView={openWebView}
          hasOvContract={hasContract && !requiresDigitalSigning && status !== ContractStatus.DRAFT}
          orderAdditionalOvCard={orderAdditionalOvCard}
        />
      </LazyBoundary>
    ));
  };

  // Waits for the user's answer, and a declined dialog leaves everything as it was. Confirming
  // opens the sheet without presets.
  const offerDebitCard = async () => {
    const isWanted = await confirm({
      details: t('ovCard.orderNew.ria.forbidden.details'),
      showCloseButton: true,
      layoutType: ModalType.TWO_BUTTONS,
      type: ModalHeaderType.WARNING,
      title: t('ovCard.orderNew.ria.forbidden.title'),
      confirmButtonTitle: t('ovCard.orderNew.ria.forbidden.orderDebit'),
      declineButtonTitle: t('ovCard.orderNew.ria.forbidden.cancel'),
    });
    if (isWanted) onStartOrderingPressed();
  };

  // Each parameter may act once. Otherwise returning to the tab, whose route can still hold it,
  // would open the sheet again.
  useParamOnce(params, 'orderNew', (orderSpecific) => onStartOrderingPressed({ orderSpecific }));
  useParamOnce(params, 'shouldStartCardOrdering', () => onStartOrderingPressed());
  useParamOnce(params, 'shouldStartDebitCardOrdering', () =>
    onStartOrderingPressed({ step: Steps.SELECT_RECIEVER }),
  );
  // The step is looked up among the known ones, so an absent or unknown value becomes `undefined`
  // and the sheet opens with no preset step. The carousel's placeholder, for instance, emits this
  // event without a step.
  useEventListener(Events.ORDER_CARD_CLICKED, (step) =>
    onStartOrderingPressed({ step: Object.values(Steps).find((known) => known === step) }),
  );
  useEventListener(Events.RIA_FORBIDDEN_USER, offerDebitCard);
  useEventListener(Events.ACCEPTED_INITIAL_CC_OFFER, () => navigation.navigate('CCOfferView'));

  // Wrapped in a function without parameters, so that a press event from a button can't arrive as
  // `start`.
  return { orderCreditCard: () => onStartOrderingPressed({ orderCreditCard: true }) };
};
