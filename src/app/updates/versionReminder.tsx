// Reminds the user of the day from which this version of the application can no longer be used.

import type { AppVersionInfo } from '@/core/configuration/configuration';
import { openExternalLink, openStore } from '@/core/links/links';
import { t } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import type { useDialogs } from '@/ui/modal/useDialogs';
import { openWhenFree } from '@/ui/navigation/unasked';
import { Text } from '@/ui/text/Text';

/**
 * Days is expected to be from 1 to 30, the range that isReminderDue lets through.
 */
interface Props {
  days: number;
  /** The phone is too old for the next version. */
  hasSdkNotification: boolean;
}

/**
 * The sentence is put together from a prefix, the number and a suffix so that the number can stand
 * out in bold. A translation therefore has to read well with the number between its two parts.
 */
export const VersionUpdateNotificationText = ({ days, hasSdkNotification }: Props) => {
  // Hides the imported t inside the component. The imported one serves appVersionUpdate, which is
  // a plain function and can't call hooks.
  const { t } = useTranslation();
  return (
    <Text>
      {t(hasSdkNotification ? 'appVersionDialog.sdkPrefix' : 'appVersionDialog.prefix')}
      <Text variant="P16Bold" tone="interactive">
        {days}
      </Text>
      {t(hasSdkNotification ? 'appVersionDialog.sdkSuffix' : 'appVersionDialog.suffix')}
      {hasSdkNotification ? (
        <Text
          role="link"
          tone="interactive"
          onPress={() => openExternalLink(t('appVersionDialog.sdkSuffixUrl'))}
        >
          {t('appVersionDialog.sdkSuffixBrowser')}
        </Text>
      ) : null}
    </Text>
  );
};

const FIRST_REMINDER = 30;

/**
 * Both ends count: 30 and 1 remind, 31 doesn't. Day 0 is left to isUpdateRequired, and -999, for
 * no known deadline, falls below the range.
 */
export const isReminderDue = (daysRemainingUntilUpdate: number) =>
  daysRemainingUntilUpdate >= 1 && daysRemainingUntilUpdate <= FIRST_REMINDER;

export const appVersionUpdate = (
  { daysRemainingUntilUpdate: days, hasSdkNotification }: AppVersionInfo,
  { confirm, inform }: ReturnType<typeof useDialogs>,
) => {
  if (!isReminderDue(days)) return;
  const text = <VersionUpdateNotificationText days={days} hasSdkNotification={hasSdkNotification} />;
  const remind = async () => {
    const isUpdating = await confirm({
      details: text,
      status: 'info',
      confirmTitle: t('appVersionDialog.yes'),
      declineTitle: t('appVersionDialog.no'),
    });
    // Declining does nothing more.
    if (isUpdating) openStore();
  };
  // A phone that can't take the next version gets a plain message, as there is no update to agree
  // to.
  openWhenFree(hasSdkNotification ? () => inform({ body: text }) : remind);
};
