import { useState } from 'react';
import { formatDay } from '@/banking/deposits/depositDisplay';
import type { DepositCampaign } from '@/features/deposits/campaigns';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';

export const RenewalCampaignBanner = ({
  campaign,
  onRenew,
}: {
  campaign: DepositCampaign;
  onRenew: () => void;
}) => {
  const [isClosed, setClosed] = useState(false);
  const { t } = useTranslation();
  if (isClosed) return null;
  return (
    <Notification
      type={NotificationType.INFO}
      title={t('depositDetails.banner.title', {
        percentage: campaign.percentage,
        date: formatDay(campaign.dateTo),
      })}
      buttonText={t('depositDetails.banner.buttonText')}
      buttonAction={onRenew}
      onClose={() => setClosed(true)}
    />
  );
};
