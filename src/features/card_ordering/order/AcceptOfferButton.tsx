/*
 * Sends the acceptance of an offer and, after it succeeds, replaces the open modals with the
 * offer's screen.
 */
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import type { CreditCardType } from '@/banking/offers/offerRecords';
import { useIsCompany } from '@/core/store/selectors';
import { useAcceptJkkOffer } from '@/features/lending/offers/useAcceptJkkOffer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { reportOfferAccepted } from './orderEvents';

interface Props {
  externalId: string;
  /** The form of card in view, with which the offer opens. */
  cardType: CreditCardType;
}

/** Accepts the bank's own credit card offer, and opens it. */
export const AcceptOfferButton = ({ externalId, cardType }: Props) => {
  const { t } = useTranslation();
  const isCompany = useIsCompany();
  const { closeAllOpenModals, whenClosed } = useModalProvider();
  const { run, isRunning } = useAcceptJkkOffer();

  const accept = async () => {
    // Reported before the bank is asked, so a failed attempt is counted too, as is each retry.
    reportOfferAccepted(isCompany);
    const outcome = await run({ externalId });
    // On failure the sheet stays, and the button can be pressed again.
    if (!outcome.ok) return;
    closeAllOpenModals();
    // Navigation waits for the modals to have closed, and is skipped if whenClosed resolves to a
    // falsy value.
    if (await whenClosed()) rootNavigation.navigate('CCOfferView', { cardType });
  };

  return (
    <PrimaryButton title={t('creditCardOffer.acceptInitialOffer')} handleClick={accept} loading={isRunning} />
  );
};
