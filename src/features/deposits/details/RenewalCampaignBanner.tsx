import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { formatDay } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import type { DepositCampaign } from '@/features/deposits/campaigns';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';

export const RenewalCampaignBanner = ({
  campaign,
  endDate,
  onRenew,
}: {
  campaign: DepositCampaign;
  /** The deposit's, which comes before the campaign's: after it there is nothing to extend. */
  endDate: DepositAgreement['endDate'];
  onRenew: () => void;
}) => {
  const [isClosed, setClosed] = useState(false);
  const { t } = useTranslation();
  if (isClosed) return null;
  return (
    <Notification
      type={NotificationType.INFO}
      title={t('depositDetails.banner.title', {
        percentage: formatDecimal(campaign.percentage),
        date: formatDay(endDate),
      })}
      buttonText={t('depositDetails.banner.buttonText')}
      buttonAction={onRenew}
      containerStyle={styles.banner}
      onClose={() => setClosed(true)}
    />
  );
};

const styles = StyleSheet.create({ banner: { marginBottom: 0 } });
