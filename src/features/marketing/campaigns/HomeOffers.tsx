// The offers that open as modals over the home screen.

import { useIsFocused } from '@react-navigation/native';
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import { useEffect, useEffectEvent } from 'react';
import type { TabParams } from '@/banking/navigation/routes';
import { bankTime } from '@/core/clock';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { Artwork } from '@/features/marketing/Artwork';
import { siteAddress } from '@/features/marketing/addresses';
import { useIncomeOvertakeAdvertisement } from '@/features/marketing/income/useIncomeOvertakeAdvertisement';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { openWhenFree } from '@/ui/navigation/unasked';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { Colors } from '@/ui/theme/palette';
import { showOutsidePage } from '@/ui/web/bankPage';
import { getNextAdvertisementCheck, isPaybackAdvertisementDue } from './campaignRules';

/** Lets the user see their accounts first. */
const PAYBACK_DELAY = 600;

const track = (action: string) => registerMatomoEvent('Payback advertisement', action);

/**
 * Offers the payback advertisement once the digital saver advertisement is marked as shown and the
 * home screen has focus.
 */
const usePaybackAdvertisement = () => {
  const modals = useModalProvider();
  const { confirm } = useDialogs();
  const { t, language } = useTranslation();
  const isFocused = useIsFocused();
  const digitalSaverAdvertisementShown = useConfiguration('digitalSaverAdvertisementShown');

  // As an effect event it uses the current texts and language without restarting the delay when
  // they change. It returns false when nothing is due, which is passed on to openWhenFree.
  const showPaybackAdvertisement = useEffectEvent(() => {
    const now = bankTime();
    // Reads the configuration at the moment of opening, not at the last render, since it may have
    // changed during the delay.
    if (!isPaybackAdvertisementDue(getConfiguration(), now)) return false;
    // Recorded before the dialog opens, so an advertisement that is never answered still counts as
    // shown. The same moment is used for the check above and for the next check date.
    changeConfiguration({
      paybackAdvertisementShown: true,
      nextPaybackAdvertisementCheckDate: getNextAdvertisementCheck(now),
    });
    void confirm({
      icon: <Artwork icon={GiftIcon} color={Colors.secondary.apricotOrange} />,
      title: t('advertisements.payback.title'),
      details: t('advertisements.payback.details'),
      buttons: 'stacked',
      confirmTitle: t('advertisements.payback.acceptButton'),
      declineTitle: t('advertisements.payback.declineButton'),
    }).then((isWanted) => {
      track(`${isWanted ? 'Read more' : 'Decline'} button click`);
      // Both answers are reported, but only acceptance opens the page.
      if (isWanted) void showOutsidePage(modals, siteAddress('payback', language));
    });
  });

  useEffect(() => {
    if (!digitalSaverAdvertisementShown || !isFocused) return;
    // What openWhenFree returns becomes the effect's cleanup, which runs when the screen loses
    // focus, when the flag changes or on unmount.
    return openWhenFree(() => showPaybackAdvertisement(), { delay: PAYBACK_DELAY });
  }, [digitalSaverAdvertisementShown, isFocused]);
};

/**
 * Draws nothing itself; its hooks open the modals.
 */
export const HomeOffers = ({ params }: { params: TabParams['overviewTab'] }) => {
  const { showIncomeOvertake } = useIncomeOvertakeAdvertisement();
  // Two route parameters lead to the same advertisement, and each is handled on its own.
  useParamOnce(params, 'campaign', showIncomeOvertake);
  useParamOnce(params, 'shouldShowIncomeOvertake', showIncomeOvertake);
  usePaybackAdvertisement();
  return null;
};
