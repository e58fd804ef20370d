/*
 * Shows the text that belongs to an obstacle and, for one kind of orderer, a button that leaves
 * the order for the overview tab.
 */
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Orderer, obstacleTo } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { useModalProvider } from '@/ui/modal/ModalProvider';

interface Props {
  obstacle: NonNullable<ReturnType<typeof obstacleTo>>;
  orderer: Orderer;
}

/** Stands in the place of an order's button: says why there is none, and leads on where that is possible. */
export const OrderObstacle = ({ obstacle, orderer }: Props) => {
  const { t } = useTranslation();
  const { closeAllOpenModals } = useModalProvider();
  // All three must hold: an adult ordering for themselves who lacks an account. An underage
  // customer gets the text alone.
  const isInvited = obstacle === 'noAccount' && orderer.kind === 'own' && !orderer.profile.isUnderage;

  // The modals are closed first, since the order sheet is itself in one.
  const openInvitation = () => {
    closeAllOpenModals();
    finishFlow({ name: 'overviewTab' });
  };

  return (
    <>
      <InfoBanner text={t(`cardsView.ordering.obstacle.${obstacle}`)} />
      {isInvited ? <PrimaryButton title={t('becomeClient')} handleClick={openInvitation} /> : null}
    </>
  );
};
