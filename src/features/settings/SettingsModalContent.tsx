// The settings sheet: a header over one pane at a time.
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { changePushSettings, reloadPushSettings } from '@/banking/settings/pushSettings';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { globalStyles } from '@/ui/theme/palette';
import { AccountSettingsPane } from './accounts/AccountSettingsPane';
import { AccountsPane } from './accounts/AccountsPane';
import { SettingsMainPagePane } from './main/SettingsMainPagePane';
import { NotificationEditAmountPane } from './notifications/NotificationEditAmountPane';
import { PushNotificationSettingsPane } from './notifications/PushNotificationSettingsPane';
import { LanguageSettingsPane } from './preferences/LanguageSettingsPane';
import { LogInSettingsPane } from './preferences/LogInSettingsPane';
import { SettingsSubPagePane } from './preferences/SettingsSubPagePane';
import { ThemeSettingsPane } from './preferences/ThemeSettingsPane';
import { firstPlace, headerOf, type SettingsSheetOptions } from './settingsFlow';

type Props = SettingsSheetOptions & { onClose: () => void };

/**
 * Keeps the user's place in the sheet: a step, with the account or direction that some steps need.
 * Panes don't change the place themselves but call back to here, and the header and the visible
 * pane both follow from it.
 */
export const SettingsModalContent = ({ onClose, ...options }: Props) => {
  const customerNumber = useCustomerNumberSelector();
  // The options only decide where the sheet starts. As this is an initializer, later changes to
  // them don't move a sheet that is already open.
  const [place, setPlace] = useState(() => firstPlace(options));
  // The customer for whom the current place was chosen, remembered so that a switch of customer
  // can be noticed while rendering.
  const [placeOwner, setPlaceOwner] = useState(customerNumber);
  const { t } = useTranslation();
  // Locks the sheet: a change that started before this one has reached the bank would undo it.
  const push = useAction(changePushSettings, {
    name: t('settings.notifications.title'),
    onReloaded: reloadPushSettings,
  });
  // The change is held by the sheet and handed to both notification panes, so the lock covers a
  // change started from either of them.
  useSheetLock(push.isRunning);

  // A pane must not save one customer's data for the next.
  if (placeOwner !== customerNumber) {
    // Set while rendering and not in an effect: React then renders this component again before it
    // goes on to the panes, so none of them meets the new customer with the old place. The numbers
    // are equal in that second pass, which ends the repetition.
    setPlaceOwner(customerNumber);
    // Going from one customer to another leads back to the first pane and drops the chosen account
    // and direction. If there was no customer before, the place from the options is kept.
    if (placeOwner) setPlace({ step: SettingsSteps.SETTINGS });
  }

  const { title, back } = headerOf(place);
  // Replaces the whole place, so an account or direction from earlier doesn't linger. Steps that
  // need one are opened with setPlace directly.
  const goTo = (step: SettingsSteps) => setPlace({ step });

  // The Record type demands an entry for each step, so a new step can't be forgotten here. The
  // panes for an amount and for an account are only created once the place has the direction or
  // account they need.
  const panes: Record<SettingsSteps, ReactNode> = {
    [SettingsSteps.SETTINGS]: <SettingsMainPagePane onButtonPress={goTo} onClose={onClose} />,
    [SettingsSteps.LOG_IN_SETTINGS]: <LogInSettingsPane />,
    [SettingsSteps.LANGUAGE_SETTINGS]: (
      <LanguageSettingsPane onLanguageSelect={() => goTo(SettingsSteps.SETTINGS)} />
    ),
    [SettingsSteps.NOTIFICATIONS_SETTINGS]: (
      <PushNotificationSettingsPane
        change={push}
        onNotificationAmountPress={(direction) => setPlace({ step: SettingsSteps.EDIT_AMOUNT, direction })}
      />
    ),
    [SettingsSteps.EDIT_AMOUNT]: place.direction && (
      <NotificationEditAmountPane
        direction={place.direction}
        change={push}
        onSuccess={() => goTo(SettingsSteps.NOTIFICATIONS_SETTINGS)}
      />
    ),
    [SettingsSteps.SUB_SETTINGS]: <SettingsSubPagePane onButtonPress={goTo} onClose={onClose} />,
    [SettingsSteps.ACCOUNTS]: (
      <AccountsPane
        onAccountPress={(account) => setPlace({ step: SettingsSteps.ACCOUNT_SETTINGS, account })}
      />
    ),
    [SettingsSteps.ACCOUNT_SETTINGS]: place.account && <AccountSettingsPane {...place.account} />,
    [SettingsSteps.PARTNERS]: null,
    [SettingsSteps.THEME]: <ThemeSettingsPane />,
  };

  return (
    <View style={globalStyles.flex}>
      <SheetHeader title={title ? t(title) : ''} onBack={back === undefined ? undefined : () => goTo(back)} />
      <AnimatedFlow currentStep={place.step} style={globalStyles.flex}>
        {Object.values(panes)}
      </AnimatedFlow>
    </View>
  );
};
