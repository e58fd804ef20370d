/*
 * Shows a campaign as a notification with its rate and the last day to renew, until the customer
 * closes it. It decides nothing about who gets the offer and changes nothing itself: the parent
 * does the first, and `onRenew` starts the second.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { formatDate } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { type DepositCampaign, getLastDayToRenew } from '@/features/deposits/campaigns';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';

export const RenewalCampaignBanner = ({
  campaign,
  agreement,
  onRenew,
}: {
  campaign: DepositCampaign;
  /** It ends before the campaign does, and after that there is nothing to extend. */
  agreement: DepositAgreement;
  /**
   * Opens the renewal choice; the banner stays until it is closed or the parent stops showing it.
   */
  onRenew: () => void;
}) => {
  // Kept only in this component, so a closed banner comes back when the page is opened anew.
  const [isClosed, setClosed] = useState(false);
  const { t } = useTranslation();
  if (isClosed) return null;
  return (
    <Notification
      type={NotificationType.INFO}
      title={t('depositDetails.banner.title', {
        percentage: formatDecimal(campaign.percentage),
        date: formatDate(getLastDayToRenew(agreement)),
      })}
      buttonText={t('depositDetails.banner.buttonText')}
      buttonAction={onRenew}
      containerStyle={styles.banner}
      onClose={() => setClosed(true)}
    />
  );
};

const styles = StyleSheet.create({ banner: { marginBottom: 0 } });
