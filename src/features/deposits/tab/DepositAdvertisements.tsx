// What the tab advertises: its content cards and the customer's best offer of additional interest.

import { useNavigation } from '@react-navigation/native';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import { useState } from 'react';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { AdvertiseBanner, BANNER_PICTURE_SIZE } from '@/banking/marketing/AdvertiseBanner';
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import { formatDay } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { type DepositCampaign, getCampaignPeriod, getHighestCampaign } from '@/features/deposits/campaigns';
import { track } from '@/features/deposits/track';
import { Emblem } from '@/features/marketing/Artwork';
import { AdvertisementsCarousel } from '@/features/marketing/campaigns/AdvertisementsCarousel';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/ui/theme/palette';

/**
 * The banner for one campaign, showing its percentage and its last day. It keeps no state: closing
 * is left to the parent, which then stops rendering it.
 */
const DepositOffer = ({ campaign, onClose }: { campaign: DepositCampaign; onClose: () => void }) => {
  const navigation = useNavigation();
  const { t } = useTranslation();

  // Passes the campaign's period along, so that the form starts with the term to which the offer
  // applies. For a campaign of six months the Period field opens with 6.
  const openOffer = () => {
    track('Term deposit additional interest offer Open button clicked');
    navigation.navigate('CreateDeposit', { periodInMonths: getCampaignPeriod(campaign) });
  };

  return (
    <AdvertiseBanner
      title={t('deposits.advertisement.title', { interest: formatDecimal(campaign.percentage) })}
      details={t('deposits.advertisement.details', { date: formatDay(campaign.dateTo) })}
      buttonTitle={t('deposits.advertisement.open')}
      picture={<Emblem icon={PercentIcon} color={Colors.secondary.lightGreen} size={BANNER_PICTURE_SIZE} />}
      onPress={openOffer}
      onClose={onClose}
    />
  );
};

/**
 * The content cards are shown in any case; the offer is added to them as a banner when there is
 * one.
 */
export const DepositAdvertisements = ({ campaigns }: { campaigns: readonly DepositCampaign[] }) => {
  const canChange = useCanChangeDeposits();
  // Lives only as long as this component is mounted. A remount, such as the one that a change of
  // profile causes in the tab, brings a closed offer back.
  const [isOfferClosed, setOfferClosed] = useState(false);
  // A customer who can't change deposits gets no offer, since its button leads to opening one.
  // Without a campaign the banner stays undefined and the carousel has the content cards alone.
  const campaign = canChange && !isOfferClosed ? getHighestCampaign(campaigns) : undefined;
  return (
    <AdvertisementsCarousel
      contentCardPlacing={ContentCardPlacings.DEPOSITS}
      banner={campaign && <DepositOffer campaign={campaign} onClose={() => setOfferClosed(true)} />}
    />
  );
};
