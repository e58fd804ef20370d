// Screens that open without a user action. The current screen stays open behind them.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Offer } from '@/app/session/signInOffer';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { isDeciding } from '@/ui/navigation/decisions';
import { openWhenFree } from '@/ui/navigation/unasked';

/** Shows the offer once, and only while nothing else is open. */
export const useOffer = (offer: Offer | undefined) => {
  const navigation = useNavigation();
  const [lastOffer, setLastOffer] = useState<Offer>();
  const offerWhenIdle = useEffectEvent(() => {
    if (!offer) return;
    let isMade = false;
    const makeOffer = () => {
      if (isMade || navigation.getState()?.index !== 0) return false;
      isMade = true;
      setLastOffer(offer);
      navigation.navigate(offer);
      return true;
    };
    let giveUp = noop;
    // A sheet may be open over home, or open again when the customer comes back to it.
    const makeOfferInTurn = () => {
      giveUp();
      giveUp = openWhenFree(makeOffer);
    };
    if (isDeciding()) makeOfferInTurn();
    else makeOffer();
    const stopListening = navigation.addListener('state', makeOfferInTurn);
    return () => {
      giveUp();
      stopListening();
    };
  });
  useEffect(() => offerWhenIdle(), [offer]);
  return { isToCome: offer !== undefined && offer !== lastOffer };
};

/** The screen closes itself once its request is resolved. */
export const usePendingRequestInFront = (pendingBioServiceData: string | undefined) => {
  const navigation = useNavigation();
  const openPendingRequest = useEffectEvent(() => {
    if (pendingBioServiceData) navigation.navigate('PendingBiometricServiceView', { pendingBioServiceData });
  });
  useEffect(() => openPendingRequest(), [pendingBioServiceData]);
};

/** Refetches what the bank sent in the previous language. */
export const useRefetchOnLanguageChange = () => {
  const navigation = useNavigation();
  const { language } = useTranslation();
  const loadedLanguage = useRef(language);
  useEffect(() => {
    if (loadedLanguage.current === language) return;
    loadedLanguage.current = language;
    navigation.reset({ routes: [{ name: 'Overview' }] });
  }, [language, navigation]);
};
