// The switches for notifications about money and about payments that wait for confirmation.
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { registerPushToken, selectPushSettings, storePushSettings } from '@/banking/settings/pushSettings';
import { GetPushNotificationSettingsDocument } from '@/banking/settings/pushSettings.generated';
import {
  openPermissionsSettingsView,
  requestUserPermissionsForNotifications,
} from '@/core/device/permissions';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany, usePushNotificationSettingsSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import * as appState from '@/platform/appState';
import { getNotificationPermission } from '@/platform/notifications';
import { QueryView } from '@/ui/feedback/QueryView';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Paper } from '@/ui/layout/Paper';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Sizing } from '@/ui/theme/sizing';
import { type MoneyDirection, type NotificationType, type PushChange, ruleOf, withSwitch } from './pushRules';
import { ToggleRow } from './ToggleRow';

/**
 * The parent supplies `change` and opens the amount pane, so this pane needs no knowledge of how
 * either is done.
 */
interface Props {
  change: PushChange;
  onNotificationAmountPress: (direction: MoneyDirection) => void;
}

/**
 * Fixed English names for analytics, kept apart from the translated titles so that events read the
 * same in each language.
 */
const eventNames = {
  moneyIn: 'Money in',
  moneyOut: 'Money out',
  unconfirmedPayments: 'Unconfirmed payments',
};

const track = (action: string, name?: string) => registerMatomoEvent('Notification settings', action, name);

/** Rendered only once the store holds the current customer's settings. */
const Switches = ({ change, onNotificationAmountPress }: Props) => {
  const settings = usePushNotificationSettingsSelector();
  const isCompany = useIsCompany();
  // Tells which switch shows the loader. It is not cleared after a change, so it means something
  // only together with `change.isRunning`.
  const [changedType, setChangedType] = useState<NotificationType>();
  const { t } = useTranslation();

  // The permission is read again at each flip, because it can be withdrawn in the phone's settings
  // while this pane is open. Without it no change is sent, whether the switch was being turned on
  // or off.
  const flip = async (type: NotificationType, isActive: boolean) => {
    if (!(await getNotificationPermission()).granted) {
      track('NotificationCheckResponse is not granted, user directed to settings');
      return openPermissionsSettingsView();
    }
    // Tracked before the request, so the event counts attempts, including those that the bank then
    // refuses.
    track(`${eventNames[type]} toggle interaction`, `to ${isActive}`);
    setChangedType(type);
    return change.run((current) => withSwitch(current, type, isActive));
  };

  // The value comes from the store and not from the press, so a failed change leaves the switch
  // where it was. While one change runs, all the switches are disabled, but only the pressed one
  // shows a loader.
  const switchProps = (type: NotificationType) => ({
    value: ruleOf(settings, type).isActive,
    disabled: change.isRunning,
    loading: change.isRunning && changedType === type,
    onUpdate: (isActive: boolean) => flip(type, isActive),
  });

  const editMinimum = (direction: MoneyDirection) => {
    track(`${eventNames[direction]} button click`);
    onNotificationAmountPress(direction);
  };

  // A switched-off direction gives no text, and `ToggleRow` then renders no pressable line. The
  // minimum can therefore be edited only while its switch is on.
  const minimumText = (direction: MoneyDirection) => {
    const { isActive, minAmount } = ruleOf(settings, direction);
    const amount = formatDecimal(minAmount.value);
    if (!isActive) return undefined;
    return t(`settings.notifications.${direction}.toggleDetails`, { amount, currency: systemCurrency });
  };

  return (
    <Paper style={styles.panel}>
      {(['moneyIn', 'moneyOut'] as const).map((direction) => (
        <ToggleRow
          key={direction}
          title={t(`settings.notifications.${direction}.toggleTitle`)}
          details={minimumText(direction)}
          onDetailsPress={() => editMinimum(direction)}
          {...switchProps(direction)}
        />
      ))}
      {isCompany ? (
        <ToggleRow
          title={t('settings.notifications.waitingConfirmation.title')}
          {...switchProps('unconfirmedPayments')}
        />
      ) : null}
    </Paper>
  );
};

/** The bank learns where to send them as soon as the phone shows them, which its user may allow in its settings. */
const useTokenRegistration = () => {
  // The same registration serves both moments below: opening the pane and returning to the
  // application.
  const { run: register } = useAction(registerPushToken);

  // Only opening the pane asks for permission, and a refusal leads to the phone's settings.
  const onOpen = useEffectEvent(async () => {
    if (await requestUserPermissionsForNotifications()) await register();
    else openPermissionsSettingsView();
  });
  // Returning merely reads the permission. If it asked as `onOpen` does, somebody who had refused
  // would be sent to the phone's settings on each return.
  const onReturn = useEffectEvent(async () => {
    if ((await getNotificationPermission()).granted) await register();
  });

  // The empty dependency list ties this to mounting, not to each render. The effect events still
  // see the latest `register`. Failures are swallowed, so a registration that fails shows no error
  // here.
  useEffect(() => {
    onOpen().catch(noop);
    const subscription = appState.addListener((state) => {
      if (state === 'active') onReturn().catch(noop);
    });
    // Without this, returns to the application would go on registering after the pane had closed.
    return () => subscription.remove();
  }, []);
};

/**
 * Registration starts here and not in `Switches`, so it doesn't wait for the settings to load or
 * depend on their loading at all.
 */
export const PushNotificationSettingsPane = (props: Props) => {
  useTokenRegistration();
  // `onData` copies the loaded settings into the store, which is where `Switches` reads them. That
  // is why the render function under `QueryView` ignores its argument.
  const query = useBankQuery(GetPushNotificationSettingsDocument, {
    select: selectPushSettings,
    allowPartial: false,
    onData: storePushSettings,
  });
  const { t } = useTranslation();

  return (
    <StepLayout>
      <SectionTitle>{t('settings.notifications.transactions')}</SectionTitle>
      <QueryView query={query}>{() => <Switches {...props} />}</QueryView>
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  panel: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.macro },
});
