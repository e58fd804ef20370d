// Stands where a list would be that the bank didn't send. Without a connection it says so, and asks again by itself
// as soon as there is one.
import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePrevious } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { Icon } from '@/ui/icons/Icon';

interface Props {
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
}

export const LoadingFailed = ({ onRetry, style }: Props) => {
  const isOffline = useNetworkState().isConnected === false;
  const wasOffline = usePrevious(isOffline);
  const { t } = useTranslation();

  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (wasOffline && !isOffline) retry();
  }, [isOffline, wasOffline]);

  if (isOffline)
    return (
      <NoDataBlock icon={<Icon name="wifiOff" size={32} />} title={t('errors.noConnection')} style={style} />
    );
  return (
    <NoDataBlock icon={<Icon name="warning" size={32} />} title={t('requestError.title')} style={style}>
      <TransparentButton title={t('tryAgain')} handleClick={onRetry} brandedButton />
    </NoDataBlock>
  );
};
