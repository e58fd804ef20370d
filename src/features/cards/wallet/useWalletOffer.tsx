// Offers the wallet on the home screen, once per installation.
import { useEffect, useEffectEvent, useState } from 'react';
import { walletPlatform } from '@/banking/cards/wallet';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, useEventListener } from '@/core/events';
import { setWalletAdvertisementShown } from '@/core/store/misc';
import { dispatch, type RootState, useSelector } from '@/core/store/store';
import { isWalletAddable } from '@/features/cards/cardStage';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { openWhenFree } from '@/ui/navigation/unasked';
import { AddCardToWalletModalContent } from './AddCardToWalletModalContent';

/** Lets the user see their accounts first. */
const OFFER_DELAY = 1000;
const MINIMUM_AGE = 16;

/**
 * The comparison with false has to stay strict, since a plain negation would also let the unset
 * value through. Once the offer has been made, walletAdvertisementShown turns the result false,
 * and the effect below has nothing more to do.
 */
const isOfferDue = ({ cards, misc, profile }: RootState) =>
  !cards.loading &&
  cards.allCards.some(isWalletAddable) &&
  // Unset until the biometric offer has been answered.
  misc.userStartedBioRegistration === false &&
  profile.age >= MINIMUM_AGE &&
  misc.walletEnabled.isGoogleEnabled &&
  !misc.walletAdvertisementShown &&
  !misc.disabledAuthMethods.SMART_ID &&
  !misc.disabledAuthMethods.MOBILE_ID;

/**
 * Waits until the offer is due, then leaves it to openWhenFree to find the moment. The attempt
 * counter exists to run the effect again: a change of screen while the offer is due raises it,
 * which cleans up the previous wait and starts a new one.
 */
export const useWalletOffer = () => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();
  const isDue = useSelector(isOfferDue);
  const [attempt, setAttempt] = useState(0);
  const tryAgain = () => setAttempt(attempt + 1);
  useEventListener(Events.SCREEN_CHANGED, () => isDue && tryAgain());

  // Count and route are read when the dialog is about to open, as either may have changed during
  // the delay. Returning false means that nothing was opened, and a later change of screen can try
  // again. The count goes from 0 to 1 before the dialog shows, so the stored value rules out a
  // second offer.
  const offer = useEffectEvent(() => {
    const count = getConfiguration().addToWalletAdvertisementOfferedCount ?? 0;
    if (count > 0 || rootNavigation.getCurrentRoute()?.name !== 'overviewTab') return false;
    changeConfiguration({ addToWalletAdvertisementOfferedCount: count + 1 });
    dispatch(setWalletAdvertisementShown());
    void showDialog(({ onClose }) => <AddCardToWalletModalContent onClose={onClose} />, {
      title: t('cardsView.wallet.addToWalletModal.title', walletPlatform),
      withoutHeader: true,
    });
  });

  useEffect(() => {
    if (!isDue) return;
    return openWhenFree(() => offer(), { delay: OFFER_DELAY });
  }, [isDue, attempt]);
};
