// The payments tab: the recipient search, the money request, and the panes of payments and agreements.
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/banking/navigation/routes';
import { Events, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { LastPaymentsPane } from '@/features/payments/recipients/LastPaymentsPane';
import { RecipientSearchField } from '@/features/payments/recipients/RecipientSearchField';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { Sizing } from '@/ui/theme/sizing';
import { useIsLow } from '@/ui/theme/useIsLow';
import { PanePager } from './PanePager';
import { PaymentsTabPane, panes } from './panes';

const CustomerPayments = ({ route, navigation }: ScreenProps<'paymentsTab'>) => {
  const { t } = useTranslation();
  // Undefined means that no search is going on. Any string, even an empty one, replaces the money
  // request and the panes with the recipients.
  const [search, setSearch] = useState<string>();
  // Kept here and not in `PanePager`, because the pager is unmounted during a search. When the
  // search ends, it starts again on this pane.
  const [activePane, setActivePane] = useState<number>(PaymentsTabPane.PAYMENTS_OVERVIEW);

  // Ends the search as well, since the panes aren't rendered during one and the change would stay
  // unseen.
  const showPane = (pane: number) => {
    setSearch(undefined);
    setActivePane(pane);
  };

  // Chip presses, swipes and `showAgreements` come through here and are recorded: pane 2 gives
  // 'E-bills tab select'. The other moves call `showPane` directly and aren't.
  const onTabSelect = (pane: number) => {
    registerMatomoEvent('Payments', `${panes[pane]?.eventName} tab select`);
    showPane(pane);
  };

  useParamOnce(route.params, 'showOverView', () => showPane(PaymentsTabPane.PAYMENTS_OVERVIEW));
  useParamOnce(route.params, 'refetchData', () => showPane(PaymentsTabPane.SAVED_PAYMENTS));
  // The parameter holds a key of `PaymentsTabPane`, so 'E_BILLS' becomes index 2.
  useParamOnce(route.params, 'showAgreements', (pane) => onTabSelect(PaymentsTabPane[pane]));
  // The payment that the search was for has been made, put on hold or cancelled, on a screen above this one.
  useEventListener(Events.RELOAD_PAYMENTS, () => {
    // With the focus on this tab, the event can be a late answer to an earlier payment, and
    // clearing would wipe out what the user is typing.
    if (!navigation.isFocused()) setSearch(undefined);
  });
  useEventListener(Events.MOVE_TO_PREDEFINED_PAYMENTS, () => showPane(PaymentsTabPane.SAVED_PAYMENTS));

  const onAskForPaymentButtonPress = () => {
    registerMatomoEvent('Payments', 'New payment button click', t('lastPayments.askForPayment'));
    navigation.navigate('NewPaymentForm', { mode: 'askForMoney' });
  };

  // Otherwise the money request would leave the panes no room in a low window.
  const isLow = useIsLow();
  // A scrolling frame gives `flex: 1` no bounded height to fill, so `lowList` sets a fixed height
  // for the panes. Changing between the two frames remounts what is inside, but the search and the
  // chosen pane are held above it and survive.
  const Frame = isLow ? ScrollView : View;
  return (
    <Frame keyboardShouldPersistTaps="handled" style={styles.fill}>
      <RecipientSearchField value={search} onChange={setSearch} idlePlaceholder={t('lastPayments.title')} />
      {search === undefined ? (
        <View style={styles.request}>
          <SettingsRow
            title="askForPaymentButton.title"
            details="askForPaymentButton.details"
            icon={<Icon icon={CoinsIcon} />}
            onPress={onAskForPaymentButtonPress}
            automationId="money-request-btn"
          />
        </View>
      ) : null}
      <View style={isLow ? styles.lowList : styles.fill}>
        {search === undefined ? (
          <PanePager activePane={activePane} onSelect={onTabSelect} />
        ) : (
          <LastPaymentsPane value={search} />
        )}
      </View>
    </Frame>
  );
};

/**
 * The customer number is the key, so another customer starts with no search and on the first pane.
 * The loader takes the place of the tab during the biometric check, which also discards that
 * state.
 */
export const PaymentsView = (props: ScreenProps<'paymentsTab'>) => {
  const customerNumber = useCustomerNumberSelector();
  const isCheckingBiometrics = useSelector(({ misc }) => misc.biometricCheckLoading);
  return isCheckingBiometrics ? <FullScreenLoader /> : <CustomerPayments key={customerNumber} {...props} />;
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  lowList: { height: 240 },
  request: { paddingHorizontal: Sizing.spacer.base },
});
