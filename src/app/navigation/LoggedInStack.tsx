// Every screen that a signed-in user can open.
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useSignInOffer } from '@/app/session/useSignInOffer';
import { TabNavigationView } from '@/app/tabs/BottomTabs';
import { UpdateView } from '@/app/updates/UpdateView';
import { isUpdateRequired } from '@/app/updates/updateGate';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { useEmergencyBanner } from '@/features/auth/screens/EmergencyBanner';
import { ProfileLoaderContainer } from '@/features/profiles/ProfileLoader';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { useHeaderWithBackButtonAndTitle } from '@/ui/headers/headerOptions';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import type { LoggedInParams, UpdateParams } from './routes';
import { stackDefaults } from './stack';
import {
  AccountDetailsNavigator,
  BonusPointsStatesViewNavigator,
  BonusPointsViewNavigator,
  CCOfferCardTypeSelectViewNavigator,
  DigitalSaverNavigator,
  LimitsAndRightsNavigator,
  MasterCardPaymentNavigator,
  OptionsSelectViewNavigator,
  SettingsNavigator,
} from './subNavigators';
import { useFreshStartInEachLanguage, useLink, useOffer, usePendingRequestInFront } from './unaskedScreens';

const PendingBiometricServiceView = lazyScreen(
  async () =>
    (await import('@/features/auth/biometrics/requests/PendingBiometricServiceView'))
      .PendingBiometricServiceView,
);
const AskEnableBiometricsView = lazyScreen(
  async () =>
    (await import('@/features/auth/biometrics/registration/AskEnableBiometricsView')).AskEnableBiometricsView,
);
const AskExtendedLoginView = lazyScreen(
  async () => (await import('@/features/auth/screens/longSession/AskExtendedLoginView')).AskExtendedLoginView,
);
const LockPhoneScreenView = lazyScreen(
  async () => (await import('@/features/auth/screens/longSession/LockPhoneScreenView')).LockPhoneScreenView,
);
const ExtendedLoginNotAllowedView = lazyScreen(
  async () =>
    (await import('@/features/auth/screens/longSession/ExtendedLoginNotAllowedView'))
      .ExtendedLoginNotAllowedView,
);

const AccountStatementView = lazyScreen(
  async () => (await import('@/features/accounts/statement/AccountStatementView')).AccountStatementView,
);
const AccountStatementDetailsView = lazyScreen(
  async () =>
    (await import('@/features/accounts/transaction/AccountStatementDetailsView')).AccountStatementDetailsView,
);
const DebtsView = lazyScreen(async () => (await import('@/features/accounts/claims/DebtsView')).DebtsView);

/** By then home has come to rest, and what users mostly open from there is fetched. */
const PREFETCH_DELAY = 1000;

type ScreenToCome = {
  name: keyof LoggedInParams;
  title?: 'eBillDetailsView.title' | 'partners.title' | 'charity.title';
};

const screensToCome: readonly ScreenToCome[] = [
  { name: 'LastPayments' },
  { name: 'PaymentsBulkConfirmation' },
  { name: 'SimplifiedBulkView' },
  { name: 'EBillPaymentDetails', title: 'eBillDetailsView.title' },
  { name: 'EBillAgreementDetails' },
  { name: 'RecurringPaymentAgreementDetails' },
  { name: 'AutomatedPaymentDetails' },
  { name: 'NewPaymentForm' },
  { name: 'PaymentConfirmation' },
  { name: 'EBillContract' },
  { name: 'EBillProviderSearch' },
  { name: 'CCOfferView' },
  { name: 'CCOfferPreview' },
  { name: 'CCOfferConfirm' },
  { name: 'LoanDetails' },
  { name: 'DepositDetailsView' },
  { name: 'ChildDepositDetailsView' },
  { name: 'ChildDepositSettingsView' },
  { name: 'Partners', title: 'partners.title' },
  { name: 'Charity', title: 'charity.title' },
  { name: 'CharityDetails', title: 'charity.title' },
  { name: 'CreateDeposit' },
  { name: 'CreateDepositForm' },
  { name: 'CreateDepositInfo' },
  { name: 'ChildCreateDeposit' },
  { name: 'DepositTransactions' },
];

const Stack = createNativeStackNavigator<LoggedInParams & UpdateParams>();

const withoutBackGesture = { gestureEnabled: false } as const;
const atOnce = { animation: 'none', ...withoutBackGesture } as const;

interface Props {
  /** The request that waits for the user's finger, as JSON text. */
  pendingBioServiceData?: string;
  link?: string;
  onLinkOpened: () => void;
}

const LoggedInScreens = ({ pendingBioServiceData, link, onLinkOpened }: Props) => {
  const { t } = useTranslation();
  const { headerWithBackButtonAndTitle } = useHeaderWithBackButtonAndTitle();
  const { appVersionInfo } = useConfiguration().state;
  const isClosed = isUpdateRequired(appVersionInfo.daysRemainingUntilUpdate);
  const { offer, isDeciding } = useSignInOffer();
  const { showEmergencyBannerIfNeeded } = useEmergencyBanner();

  useEffect(showEmergencyBannerIfNeeded);
  useLink(isClosed ? undefined : link, onLinkOpened);
  const { isToCome } = useOffer(isClosed ? undefined : offer);
  usePendingRequestInFront(isClosed ? undefined : pendingBioServiceData);
  useFreshStartInEachLanguage();

  useEffect(() => {
    const timer = setTimeout(AccountStatementView.prefetch, PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const header = (title = ''): NativeStackNavigationOptions => ({
    ...headerWithBackButtonAndTitle(title),
    headerShown: true,
  });
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: false }}>
      {isClosed ? (
        <Stack.Screen name="Update" component={UpdateView} options={{ ...header(), ...withoutBackGesture }} />
      ) : (
        <>
          <Stack.Screen name="Overview">
            {(props) => (
              <>
                <TabNavigationView {...props} />
                {isDeciding || isToCome ? <FullScreenLoader /> : null}
              </>
            )}
          </Stack.Screen>
          {pendingBioServiceData ? (
            <Stack.Screen
              name="PendingBiometricServiceView"
              component={PendingBiometricServiceView}
              options={atOnce}
            />
          ) : null}
          {offer === 'BiometricLogin' ? (
            <Stack.Screen name="BiometricLogin" component={AskEnableBiometricsView} options={atOnce} />
          ) : null}
          {offer === 'ExtendedLogin' ? (
            <Stack.Screen name="ExtendedLogin" component={AskExtendedLoginView} options={atOnce} />
          ) : null}
          <Stack.Screen name="LockPhoneScreen" component={LockPhoneScreenView} />
          <Stack.Screen
            name="ExtendedLoginNotAllowed"
            component={ExtendedLoginNotAllowedView}
            options={withoutBackGesture}
          />
          <Stack.Screen name="Settings" component={SettingsNavigator} options={withoutBackGesture} />
          <Stack.Screen
            name="LimitsAndRights"
            component={LimitsAndRightsNavigator}
            options={withoutBackGesture}
          />
          <Stack.Screen name="AccountDetails" component={AccountDetailsNavigator} />
          <Stack.Screen name="OptionsSelectView" component={OptionsSelectViewNavigator} />
          <Stack.Screen name="BonusPointsView" component={BonusPointsViewNavigator} />
          <Stack.Screen name="MasterCardPaymentView" component={MasterCardPaymentNavigator} />
          <Stack.Screen name="CCOfferCardTypeSelect" component={CCOfferCardTypeSelectViewNavigator} />
          <Stack.Screen name="BonusPointsStatesView" component={BonusPointsStatesViewNavigator} />
          <Stack.Screen name="DigitalSaver" component={DigitalSaverNavigator} />
          <Stack.Screen name="Statement" component={AccountStatementView} />
          <Stack.Screen
            name="AccountStatementDetails"
            component={AccountStatementDetailsView}
            options={header()}
          />
          <Stack.Screen name="Debts" component={DebtsView} options={header(t('needsAttention.title'))} />
          {screensToCome.map(({ name, title }) => (
            <Stack.Screen
              key={name}
              name={name}
              component={ServiceNotAvailableView}
              options={header(title && t(title))}
            />
          ))}
        </>
      )}
    </Stack.Navigator>
  );
};

export const LoggedInNavigation = (props: Props) => (
  <ProfileLoaderContainer>
    <LoggedInScreens {...props} />
  </ProfileLoaderContainer>
);
