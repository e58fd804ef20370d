// Shows a card's PIN, or its number and CVC, after a fresh identification. The secrets live in their modal alone.
import { selectCustomerNumber } from '@/core/graphql/request';
import type { SignChannel } from '@/core/signChannel';
import type { Card } from '@/core/store/cardRecords';
import { useAuthenticationMethodSelector } from '@/core/store/selectors';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { whenActive } from '@/core/whenActive';
import { PIN_OR_PAN } from '@/features/auth/identification/purpose';
import { useReAuthenticate } from '@/features/auth/session/ReAuthenticateProvider';
import { useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { hasOpenEntries } from '@/ui/flow/backSteps';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { ShowCardCvcModalContent } from './ShowCardCvcModalContent';
import { ShowCardPinModalContent } from './ShowCardPinModalContent';

/** Resolves once the application is in front, to whether the user is still signed in. */
const waitForForeground = async () => {
  const session = currentSession();
  await whenActive();
  return !session.aborted;
};

type OtherMethod = Exclude<SignChannel, 'BIO'>;

export const useCardSecrets = () => {
  const { t } = useTranslation();
  const { reauthenticate } = useReAuthenticate();
  const { chooseOtherMethod } = useSigning();
  const { showDialog, closeAllOpenModals } = useModalProvider();
  const signInMethod = useAuthenticationMethodSelector();

  /** True once the user is identified. After a failure they may try again with Smart-ID or Mobile-ID. */
  const identify = async (purpose: PIN_OR_PAN, method?: OtherMethod): Promise<boolean> => {
    const customerNumber = selectCustomerNumber(getState());
    const identity = await reauthenticate(method ? true : purpose, method);
    // Whoever writes something by now has gone on to that.
    if (identity === 'cancelled' || hasOpenEntries()) return false;

    closeAllOpenModals();
    if (!(await waitForForeground()) || selectCustomerNumber(getState()) !== customerNumber) return false;
    if (identity === 'confirmed') return true;

    const nextMethod = await chooseOtherMethod({
      title: t(`bioAuthFailedForm.${method ?? signInMethod}.title`),
      details: [identity.reason, t('bioAuthFailedForm.details')].filter(Boolean).join('\n'),
    });
    return nextMethod ? identify(purpose, nextMethod) : false;
  };

  const showPin = async (card: Card) => {
    if (!(await identify(PIN_OR_PAN.PIN))) return;
    void showDialog(({ onClose }) => <ShowCardPinModalContent card={card} onClose={onClose} />, {
      title: t('cardsView.viewPin.title'),
      withoutHeader: true,
    });
  };

  const showCvc = async (card: Card) => {
    if (!(await identify(PIN_OR_PAN.PAN))) return;
    void showDialog(({ onClose }) => <ShowCardCvcModalContent card={card} onClose={onClose} />, {
      title: t('cardsView.actions.cardNumber'),
      withoutHeader: true,
    });
  };

  return { showPin, showCvc };
};
