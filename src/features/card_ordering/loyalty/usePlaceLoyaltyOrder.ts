/*
 * Turns a filled-in order for an additional loyalty card into the bank's input and sends it. The
 * caller gets a function to place the order and a flag for while it runs; the sheets close and the
 * toast appears only once the bank has accepted.
 */
import { emptyHolder } from '@/banking/cards/cardHolder';
import { useChange } from '@/banking/requests/useChange';
import { toWholeAmount } from '@/core/money/typedAmount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Profile, ProfileAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { orderAdditionalOvCard } from './loyalty.changes';
import type { DailyLimits } from './OVCardOrderLimitSelect';
import type { Receiver } from './OVCardReceiver';

interface Order {
  /** The number of the customer's main loyalty card. */
  cardNumber: string;
  receiver: Receiver;
  limits: DailyLimits;
  address: ProfileAddress;
}

/**
 * The customer is identified by personal code or, where that is empty, by customer number. The
 * same value fills identityCode when the holder has none: with personalCode '' and customerNumber
 * '123', both codes become '123'.
 */
const toExtraCard = ({ cardNumber, receiver, limits, address }: Order, profile: Profile) => {
  const customerIdentityCode = profile.personalCode || profile.customerNumber;
  const holder = receiver === 'yourself' ? emptyHolder : receiver;
  return {
    customerIdentityCode,
    identityCode: holder.identityCode || customerIdentityCode,
    cardNumber,
    firstName: holder.firstName.trim(),
    lastName: holder.lastName.trim(),
    limitDailyCashAmount: toWholeAmount(limits.dailyCashLimit),
    limitDailyPaymentAmount: toWholeAmount(limits.dailyPayment),
    addressId: address.id ?? '',
  };
};

export const usePlaceLoyaltyOrder = () => {
  const { t } = useTranslation();
  const { closeAllOpenModals, showToast } = useModalProvider();
  const profile = useProfileSelector();
  const { run, isRunning } = useChange(orderAdditionalOvCard, {
    name: t('cardsView.changeNames.loyaltyCard'),
    select: (data) => data.orderAdditionalOVCard,
  });

  const placeOrder = async (order: Order) => {
    registerMatomoEvent(
      'OV+ card ordering',
      'Order new OV+ confirmation click',
      t('cardsView.ordering.address.confirmOrderButton'),
    );
    const outcome = await run({ orderExtraCard: toExtraCard(order, profile) });
    // A failed change ends here with the sheets still open, so what was entered can be sent again.
    if (!outcome.ok) return;
    closeAllOpenModals();
    // The customer's own card gets a title and details on two lines, another person's a single
    // text.
    const message =
      order.receiver === 'yourself'
        ? `${t('ovCard.orderNew.success.title')}\n${t('ovCard.orderNew.success.details')}`
        : t('ovCard.orderNew.success.extraCard');
    void showToast(message, ToastStyle.SUCCESS);
  };

  return { placeOrder, isRunning };
};
