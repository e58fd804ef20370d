/*
 * Chooses one of two sets of texts by `isOffline` and hands it to the overlay with the caller's
 * retry handler. Below it come two buttons that are the same in both cases: a call to customer
 * support and signing out. No state is kept here, so the caller decides when the notice appears
 * and goes.
 */
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { call } from '@/core/links/links';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useTranslation } from '@/i18n/useTranslation';
import { captureMessage } from '@/platform/errorReports';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { ServiceOverlay } from '@/ui/feedback/ServiceOverlay';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  isOffline: boolean;
  onRetry: () => void;
}

/** Covers the signed-in screens while they can't be used. The user may try again, or sign out. */
export const BankUnavailable = ({ isOffline, onRetry }: Props) => {
  const { t } = useTranslation();
  const { logout } = useAuthenticationApi();
  useEffect(() => {
    // Runs after the first render and again when `isOffline` changes, so other rerenders add no
    // reports. Being offline is not reported, but coming back online with the notice still up is.
    if (!isOffline) captureMessage('Ilmnes probleem', 'info');
  }, [isOffline]);
  // Offline the overlay gets no `icon` prop at all.
  const notice = isOffline
    ? {
        title: t('service.noInternet.title'),
        details: t('service.noInternet.details'),
        buttonTitle: t('service.noInternet.tryAgain'),
      }
    : {
        icon: TriangleAlertIcon,
        title: t('requestError.title'),
        details: t('requestError.details'),
        buttonTitle: t('tryAgain'),
      };
  return (
    <ServiceOverlay {...notice} onRetry={onRetry}>
      <TransparentButton
        title={t('service.lostCard', { phone: CUSTOMER_SUPPORT_NUMBER })}
        handleClick={() => call(CUSTOMER_SUPPORT_NUMBER)}
        style={styles.lostCard}
        titleStyle={styles.lines}
      />
      <TransparentButton title={t('settings.logOutButton')} handleClick={logout} />
    </ServiceOverlay>
  );
};

const styles = StyleSheet.create({
  lostCard: { marginTop: Sizing.spacer.medium },
  lines: { lineHeight: 24 },
});
