// The small stacks that the signed-in stack holds as single routes.
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { BackButton } from '@/ui/headers/BackButton';
import {
  headerWithBackButtonTitleAndDetails,
  useHeaderWithBackButtonAndTitle,
} from '@/ui/headers/headerOptions';
import { EmptyView } from '@/ui/layout/EmptyView';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { Sizing } from '@/ui/theme/sizing';
import type {
  AccountDetailsParams,
  BonusPointsParams,
  BonusPointsStatesParams,
  CreditCardTypeParams,
  DigitalSaverParams,
  LimitsAndRightsParams,
  MasterCardPaymentParams,
  OptionsSelectParams,
  SettingsParams,
} from './routes';
import { stackDefaults } from './stack';

/**
 * The import stands inside the function, so the screen's code isn't pulled in together with this
 * module. It resolves to the whole module, from which the named component is picked.
 */
const AccountDetailsView = lazyScreen(
  async () => (await import('@/features/accounts/details/AccountDetailsView')).AccountDetailsView,
);
const OptionsSelectView = lazyScreen(
  async () => (await import('@/features/accounts/StockOptions')).OptionsSelectView,
);

/**
 * Created once, at module level, like the other stacks here. Created during render, it would be a
 * new component type each time, and React would remount the stack and lose its open screens.
 */
const Settings = createNativeStackNavigator<SettingsParams>();

/** Payments to a phone number. */
export const SettingsNavigator = () => {
  // Both the texts and the header options come from hooks, so the options are built during render
  // and can't move to a module constant.
  const { t } = useTranslation();
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  // The first screen listed is the one that opens when the caller names none, so the order of the
  // screens matters. All five show ServiceNotAvailableView and differ in name and title alone.
  return (
    <Settings.Navigator {...stackDefaults}>
      <Settings.Screen
        name="NamePaymentSettings"
        component={ServiceNotAvailableView}
        options={header(t('settings.namePayment.title'))}
      />
      <Settings.Screen
        name="NamePaymentSignup"
        component={ServiceNotAvailableView}
        options={header(t('namePaymentSignup.title'))}
      />
      <Settings.Screen
        name="NamePaymentPermissionsGranted"
        component={ServiceNotAvailableView}
        options={header(t('namePaymentPermissionsGranted.headertitle'))}
      />
      <Settings.Screen
        name="NamePaymentPermissionsNotGranted"
        component={ServiceNotAvailableView}
        options={header(t('namePaymentPermissionsNotGranted.headertitle'))}
      />
      <Settings.Screen
        name="NamePaymentReassign"
        component={ServiceNotAvailableView}
        options={header(t('namePaymentReassign.headerTitle'))}
      />
    </Settings.Navigator>
  );
};

/**
 * The type parameter ties the screen names below to the keys of LimitsAndRightsParams, so a
 * misspelt name fails to compile.
 */
const LimitsAndRights = createNativeStackNavigator<LimitsAndRightsParams>();

/**
 * The overview and the edit screen have titles of their own. The four screens for adding share one
 * text, which step completes with their place in the sequence.
 */
export const LimitsAndRightsNavigator = () => {
  const { t } = useTranslation();
  // The text goes into the details argument, not the title. This header function is no hook, so it
  // may be called from a helper like this one.
  const header = (details: string) => headerWithBackButtonTitleAndDetails('', details);
  // The number is a string that is put into the translated text: step('2') gives the header of
  // LimitsAndRightsLimits, the second of the numbered screens. A screen added between them means
  // renumbering those after it.
  const step = (number: string) => header(t('settings.limitsAndRights.addNew', { step: number }));
  return (
    <LimitsAndRights.Navigator {...stackDefaults}>
      <LimitsAndRights.Screen
        name="LimitsAndRightsOverview"
        component={ServiceNotAvailableView}
        options={header(t('settings.limitsAndRights.title'))}
      />
      <LimitsAndRights.Screen
        name="LimitsAndRightsEdit"
        component={ServiceNotAvailableView}
        options={header(t('settings.limitsAndRights.editLimitsAndRights'))}
      />
      <LimitsAndRights.Screen
        name="LimitsAndRightsCreate"
        component={ServiceNotAvailableView}
        options={step('')}
      />
      <LimitsAndRights.Screen
        name="LimitsAndRightsPersonDetails"
        component={ServiceNotAvailableView}
        options={step('1')}
      />
      <LimitsAndRights.Screen
        name="LimitsAndRightsLimits"
        component={ServiceNotAvailableView}
        options={step('2')}
      />
      <LimitsAndRights.Screen
        name="LimitsAndRightsAccountPermissions"
        component={ServiceNotAvailableView}
        options={step('3')}
      />
    </LimitsAndRights.Navigator>
  );
};

const DigitalSaver = createNativeStackNavigator<DigitalSaverParams>();

/**
 * Three of the seven screens have their own header: the settings, the collection settings and the
 * transaction details.
 */
export const DigitalSaverNavigator = () => {
  const { t } = useTranslation();
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  // Shared by four screens: the overview, the payment form, its confirmation and the registration.
  // Changing this title changes it on all of them.
  const overview = header(t('digitalSaver.overview.title'));
  return (
    <DigitalSaver.Navigator {...stackDefaults}>
      <DigitalSaver.Screen
        name="DigitalSaverOverview"
        component={ServiceNotAvailableView}
        options={overview}
      />
      <DigitalSaver.Screen
        name="DigitalSaverSettingsView"
        component={ServiceNotAvailableView}
        options={header(t('digitalSaver.settings.title'))}
      />
      <DigitalSaver.Screen
        name="DigitalSaverCollectionSettingsView"
        component={ServiceNotAvailableView}
        options={header(t('digitalSaver.collectionSettings.title'))}
      />
      <DigitalSaver.Screen
        name="DigitalSaverPaymentConfirmation"
        component={ServiceNotAvailableView}
        options={overview}
      />
      <DigitalSaver.Screen
        name="DigitalSaverPaymentForm"
        component={ServiceNotAvailableView}
        options={overview}
      />
      <DigitalSaver.Screen
        name="DigitalSaverTransactionsDetails"
        component={ServiceNotAvailableView}
        options={header(t('digitalSaver.transactionsDetails.title'))}
      />
      <DigitalSaver.Screen
        name="RegisterDigitalSaverViewScreen"
        component={ServiceNotAvailableView}
        options={overview}
      />
    </DigitalSaver.Navigator>
  );
};

const AccountDetails = createNativeStackNavigator<AccountDetailsParams>();

/**
 * Holds a lazily loaded screen. Until its code has arrived, the layout from stackDefaults shows
 * the loading screen in its place.
 */
export const AccountDetailsNavigator = () => {
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <AccountDetails.Navigator {...stackDefaults}>
      <AccountDetails.Screen name="AccountDetailsView" component={AccountDetailsView} options={header('')} />
    </AccountDetails.Navigator>
  );
};

const OptionsSelect = createNativeStackNavigator<OptionsSelectParams>();

/**
 * The route is called OptionsSelectViewScreen and the component OptionsSelectView. Navigation goes
 * by the route name, so the component can be renamed without touching the callers.
 */
export const OptionsSelectViewNavigator = () => {
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <OptionsSelect.Navigator {...stackDefaults}>
      <OptionsSelect.Screen
        name="OptionsSelectViewScreen"
        component={OptionsSelectView}
        options={header('')}
      />
    </OptionsSelect.Navigator>
  );
};

const BonusPoints = createNativeStackNavigator<BonusPointsParams>();

/**
 * With a single screen there is nothing to go back to inside this stack, so going back is handled
 * by the stack around it and closes the whole route.
 */
export const BonusPointsViewNavigator = () => {
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <BonusPoints.Navigator {...stackDefaults}>
      <BonusPoints.Screen
        name="BonusPointsViewScreen"
        component={ServiceNotAvailableView}
        options={header('')}
      />
    </BonusPoints.Navigator>
  );
};

const BonusPointsStates = createNativeStackNavigator<BonusPointsStatesParams>();

/**
 * The navigator says States but its route says Stages. Navigation needs the exact route name,
 * which must also match the key in BonusPointsStatesParams.
 */
export const BonusPointsStatesViewNavigator = () => {
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <BonusPointsStates.Navigator {...stackDefaults}>
      <BonusPointsStates.Screen
        name="BonusPointsStages"
        component={ServiceNotAvailableView}
        options={header('')}
      />
    </BonusPointsStates.Navigator>
  );
};

const MasterCardPayment = createNativeStackNavigator<MasterCardPaymentParams>();

/**
 * Moves the way out of the screen from the left of the header to the right. It uses nothing from a
 * hook, so it can stand outside the component, and its functions remain the same between renders.
 */
const closeOnTheRight = {
  // An explicit empty view is needed here: if this key were left out, a headerLeft from the
  // options it is merged with would remain.
  headerLeft: () => <EmptyView />,
  headerRight: () => (
    <View style={{ marginRight: Sizing.spacer.base }}>
      <BackButton showCloseIcon />
    </View>
  ),
};

/**
 * The order of the two spreads matters: closeOnTheRight comes last, so its left and right parts
 * replace those of the common header, while the other options are kept.
 */
export const MasterCardPaymentNavigator = () => {
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <MasterCardPayment.Navigator {...stackDefaults}>
      <MasterCardPayment.Screen
        name="MasterCardPaymentViewScreen"
        component={ServiceNotAvailableView}
        options={{ ...header(''), ...closeOnTheRight }}
      />
    </MasterCardPayment.Navigator>
  );
};

const CreditCardType = createNativeStackNavigator<CreditCardTypeParams>();

/**
 * The title is the text for ordering a card from cardsView, so a change to that text shows up here
 * as well.
 */
export const CCOfferCardTypeSelectViewNavigator = () => {
  const { t } = useTranslation();
  const { headerWithBackButtonAndTitle: header } = useHeaderWithBackButtonAndTitle();
  return (
    <CreditCardType.Navigator {...stackDefaults}>
      <CreditCardType.Screen
        name="CCOfferCardTypeSelectViewScreen"
        component={ServiceNotAvailableView}
        options={header(t('cardsView.ordering.title'))}
      />
    </CreditCardType.Navigator>
  );
};
