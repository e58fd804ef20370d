// Opens the order sheet when a link, a press on the cards tab or another feature asks for it.
import type { ComponentProps } from 'react';
import type { TabParams } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { useParamOnce } from '@/ui/navigation/useParamOnce';

/**
 * The content comes from a dynamic import, so it has to be rendered inside the `LazyBoundary` that
 * `openSheet` puts around it.
 */
const CardOrderModalContent = lazyScreen(
  async () => (await import('./order/CardOrderModalContent')).CardOrderModalContent,
);

type Start = ComponentProps<typeof CardOrderModalContent>;

/** `params` are the tab's, once the cards have loaded. */
export const useCardOrdering = (params: TabParams['cardsTab']) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { showSheet } = useModalProvider();
  const buttonTitle = t('cardsView.orderNew.orderNewButton');

  const openSheet = (start: Start) =>
    void showSheet(
      () => (
        <LazyBoundary>
          <CardOrderModalContent {...start} />
        </LazyBoundary>
      ),
      { name: t('cardsView.ordering.title') },
    );

  // The start from the event, the tab params and an accepted debit offer all pass through here and
  // share one analytics event. With the default `{}` the sheet gets no preselected card class.
  const orderCard = (start: Start = {}) => {
    registerMatomoEvent('Cards', 'Order new card button click', buttonTitle);
    openSheet(start);
  };

  // Goes straight to `openSheet`, because `orderCard` would report the same press a second time
  // under 'Cards'.
  const orderCreditCard = () => {
    registerMatomoEvent('Credit card offer', 'Business credit card offer button clicked', buttonTitle);
    openSheet({ cardClass: CardClass.CREDIT });
  };

  // The sheet opens only once the customer has confirmed; declining leaves everything as it was.
  const offerDebitCard = async () => {
    const isWanted = await confirm({
      details: t('ovCard.orderNew.ria.forbidden.details'),
      showCloseButton: true,
      buttons: 'stacked',
      status: 'warning',
      title: t('ovCard.orderNew.ria.forbidden.title'),
      confirmTitle: t('ovCard.orderNew.ria.forbidden.orderDebit'),
      declineTitle: t('ovCard.orderNew.ria.forbidden.cancel'),
    });
    if (isWanted) orderCard();
  };

  // The value of `orderNew` is itself the card class to start with. The two params below are plain
  // signals: their values are ignored.
  useParamOnce(params, 'orderNew', (cardClass) => orderCard({ cardClass }), { opens: true });
  useParamOnce(params, 'shouldStartCardOrdering', () => orderCard(), { opens: true });
  useParamOnce(params, 'shouldStartDebitCardOrdering', () => orderCard(), { opens: true });
  // The arrow function keeps whatever the event carries from being taken for `start`.
  useEventListener(Events.ORDER_CARD_CLICKED, () => orderCard());
  useEventListener(Events.RIA_FORBIDDEN_USER, offerDebitCard);

  return { orderCreditCard };
};
