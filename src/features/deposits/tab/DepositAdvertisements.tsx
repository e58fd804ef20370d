// What the tab advertises: the customer's best offer of additional interest.

import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { formatDay } from '@/core/dates';
import { formatAmountForUser } from '@/core/money/amount';
import { type DepositCampaign, getCampaignPeriod, getHighestCampaign } from '@/features/deposits/campaigns';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { BannerNotification } from '@/ui/feedback/BannerNotification';
import { Sizing } from '@/ui/theme/sizing';

export const DepositAdvertisements = ({ campaigns }: { campaigns: readonly DepositCampaign[] }) => {
  const navigation = useNavigation();
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();

  const campaign = getHighestCampaign(campaigns);
  if (!campaign || !canChange) return null;

  const openOffer = () => {
    track('Term deposit additional interest offer Open button clicked');
    navigation.navigate('CreateDeposit', { periodInMonths: getCampaignPeriod(campaign) });
  };

  return (
    <View style={styles.place}>
      <BannerNotification
        title={t('deposits.advertisement.title', { interest: formatAmountForUser(campaign.percentage) })}
        details={t('deposits.advertisement.details', { date: formatDay(campaign.dateTo) })}
        buttonText={t('deposits.advertisement.open')}
        buttonAction={openOffer}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { marginHorizontal: Sizing.spacer.base, marginBottom: Sizing.spacer.small },
});
