// Shown in place of content that failed to load. While offline it says so, and retries on reconnection.

import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import WifiOffIcon from 'lucide/dist/esm/icons/wifi-off.mjs';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { useNetworkState } from '@/platform/network';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { NoDataBlock } from './NoDataBlock';
import { Notification, NotificationType } from './Notification';
import { useOnReconnect } from './useOnReconnect';

interface Props {
  onRetry: () => void;
  /** The bank's reason, if it gave one. */
  message?: string;
  /** A one-line notice, for a failed reload above content that is still shown. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const LoadingFailed = ({ onRetry, message, compact = false, style }: Props) => {
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();

  useOnReconnect(onRetry);

  const title = isOffline ? t('errors.noConnection') : (message ?? t('requestError.title'));
  // Several at once are said once, which a live region for each would not do.
  useEffect(() => announce(title), [title]);

  if (compact) {
    const button = isOffline ? {} : { buttonText: t('tryAgain'), buttonAction: () => onRetry() };
    return <Notification type={NotificationType.ERROR} title={title} containerStyle={style} {...button} />;
  }
  return (
    <NoDataBlock icon={isOffline ? WifiOffIcon : TriangleAlertIcon} title={title} style={style}>
      {isOffline ? null : (
        <TransparentButton title={t('tryAgain')} leadsOn handleClick={() => onRetry()} brandedButton />
      )}
    </NoDataBlock>
  );
};
