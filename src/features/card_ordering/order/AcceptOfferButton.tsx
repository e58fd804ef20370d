import { CustomerType } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { useProfileSelector } from '@/core/store/selectors';
import { useAcceptJkkOffer } from '@/features/lending/offers/useAcceptJkkOffer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { reportOfferAccepted } from './orderEvents';

/** Accepts the bank's own credit card offer; the cards tab then opens it. */
export const AcceptOfferButton = ({ externalId }: { externalId: string }) => {
  const { t } = useTranslation();
  const { customerType } = useProfileSelector();
  const { run, isRunning } = useAcceptJkkOffer();

  const accept = async () => {
    reportOfferAccepted(customerType === CustomerType.COMPANY);
    const outcome = await run({ externalId });
    if (!outcome.ok) return;
    emit(Events.RELOAD_CC_OFFER, customerType, true);
    emit(Events.ACCEPTED_INITIAL_CC_OFFER);
    emit(Events.CLOSE_MODAL);
  };

  return (
    <PrimaryButton title={t('creditCardOffer.acceptInitialOffer')} handleClick={accept} loading={isRunning} />
  );
};
