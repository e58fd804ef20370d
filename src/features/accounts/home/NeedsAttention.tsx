// Home-screen notices about what needs the user's attention, each with a link to its screen.

import { useNavigation } from '@react-navigation/native';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { StyleSheet, View } from 'react-native';
import { useReservations } from '@/banking/accounts/useReservations';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { openStore } from '@/core/links/links';
import { formatDecimal } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';
import { useProfileSelector } from '@/core/store/selectors';
import { ClaimsType, getSeizedAmounts } from '@/features/accounts/claims/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { Icon } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Every notice has its own condition, so several can show at once, in the order written here; with
 * none, an empty view remains.
 */
export const NeedsAttentionBlock = () => {
  const navigation = useNavigation();
  // Closing the update notice sets this flag to false in the configuration, unlike the other
  // notices, which have no close handler here and last until their data changes.
  const shouldUpdateNative = useConfiguration('shouldUpdateNative');
  // The debt flags decide whether debt notices appear at all; the failed and unconfirmed payment
  // flags are read from the rest of the profile.
  const { debtFlags, ...profile } = useProfileSelector();
  // Supplies only the amounts for third-party claims. The profile's flag can be set before they
  // arrive, so one row with emptyAmount stands in until there is data, and no figure is drawn
  // while loading.
  const reservations = useReservations();
  const { errorBackground, errorContent } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  // Shared by the failed and the unconfirmed payment notices, which both lead to the payments tab
  // with its overview showing.
  const openPayments = () => navigation.navigate('paymentsTab', { showOverView: true });

  // Seized amounts give one row per entry, keyed by currency, so currencies must not repeat: sums
  // in EUR and USD make two rows, both leading to the same claims screen. If the reservations
  // fail, a compact retry is added below the rows instead of replacing them, so the claim itself
  // stays visible. Bank debts and third-party claims open the same Debts screen and differ only in
  // the type passed along.
  return (
    <View>
      {shouldUpdateNative ? (
        <Notification
          type={NotificationType.INFO}
          title={t('nativeUpdateBanner.title')}
          buttonText={t('nativeUpdateBanner.buttonText')}
          buttonAction={openStore}
          containerStyle={styles.notice}
          onClose={() => changeConfiguration({ shouldUpdateNative: false })}
        />
      ) : null}
      {debtFlags.hasBankDebts ? (
        <Notification
          type={NotificationType.ERROR}
          title={t('needsAttention.debt')}
          containerStyle={styles.notice}
          buttonAction={() => navigation.navigate('Debts', { type: ClaimsType.RUVO })}
        />
      ) : null}
      {debtFlags.hasThirdPartyDebts
        ? (reservations.data ? getSeizedAmounts(reservations.data) : [emptyAmount]).map((amount) => (
            <MoneyRow
              key={amount.currency}
              isCard
              icon={
                <SmallBubble diameter={36} color={errorBackground}>
                  <Icon icon={TriangleAlertIcon} size={20} color={errorContent} />
                </SmallBubble>
              }
              amount={
                reservations.loading ? null : (
                  <RowAmount text={formatDecimal(amount.value)} currency={amount.currency} tone="error" />
                )
              }
              onPress={() => navigation.navigate('Debts', { type: ClaimsType.THIRD_PARTY })}
              style={styles.notice}
            >
              <Text variant="P16Bold">{t('needsAttention.claims')}</Text>
            </MoneyRow>
          ))
        : null}
      {debtFlags.hasThirdPartyDebts && reservations.error ? (
        <LoadingFailed compact onRetry={reservations.refetch} style={styles.notice} />
      ) : null}
      {profile.hasFailedOperations ? (
        <Notification
          type={NotificationType.ERROR}
          title={t('needsAttention.paymentFailed')}
          buttonAction={openPayments}
          containerStyle={styles.notice}
        />
      ) : null}
      {profile.hasUnconfirmedPayments ? (
        <Notification
          type={NotificationType.ERROR}
          title={t('needsAttention.unconfirmedPayments')}
          buttonAction={openPayments}
          containerStyle={styles.notice}
        />
      ) : null}
    </View>
  );
};

/**
 * The space is below each notice, so an empty block takes up no room.
 */
const styles = StyleSheet.create({ notice: { marginBottom: Sizing.spacer.small } });
