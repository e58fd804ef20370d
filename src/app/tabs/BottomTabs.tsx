// The five tabs of a signed-in user.

import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import ArrowRightLeftIcon from 'lucide-react-native/icons/arrow-right-left';
import CreditCardIcon from 'lucide-react-native/icons/credit-card';
import HouseIcon from 'lucide-react-native/icons/house';
import PercentIcon from 'lucide-react-native/icons/percent';
import PiggyBankIcon from 'lucide-react-native/icons/piggy-bank';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { enableScreens, screensEnabled } from 'react-native-screens';
import { TabFrame } from '@/app/header/TabFrame';
import type { LoggedInParams, TabParamList } from '@/app/navigation/routes';
import { stackDefaults } from '@/app/navigation/stack';
import type { ScreenProps, Tab as TabContent } from '@/banking/navigation/routes';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { cardsLoading } from '@/core/store/cards';
import { dispatch, useSelector } from '@/core/store/store';
import { getHomeContent } from '@/features/accounts/home/homeContent';
import { cardsTab } from '@/features/cards/routes';
import { savingTab } from '@/features/deposits/routes';
import { loansTab } from '@/features/lending/routes';
import { paymentsTab } from '@/features/payments/routes';
import type { TextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { HomeView } from './HomeView';
import { canShowAccounts, closedTabNotices, isTabOpen, type Tab } from './tabRules';
import { useTabEffects } from './useTabEffects';

// Off by default in browsers, where hidden tabs would then stay in the keyboard's tab order.
if (!screensEnabled()) enableScreens();

/** The header shows at once, while the tab's own code is still loading. */
const inFrame =
  <Name extends Tab>({ screen: Content, details, showAccountSelect }: TabContent<Name>) =>
  (props: ScreenProps<Name>) => (
    <TabFrame details={details} showAccountSelect={showAccountSelect}>
      <LazyBoundary>
        <Content {...props} />
      </LazyBoundary>
    </TabFrame>
  );

const PaymentsTab = inFrame(paymentsTab);
const CardsTab = inFrame(cardsTab);
const LoansTab = inFrame(loansTab);
const SavingTab = inFrame(savingTab);

type TabLook = { label: TextKey; icon: IconSource; automationId: string; eventName: string };

const looks = {
  overviewTab: {
    label: 'tabNavigation.overview',
    icon: HouseIcon,
    automationId: AutomationIds.tabs.homeTab,
    eventName: 'Overview',
  },
  paymentsTab: {
    label: 'tabNavigation.payments',
    icon: ArrowRightLeftIcon,
    automationId: AutomationIds.tabs.paymentsTab,
    eventName: 'Payments',
  },
  cardsTab: {
    label: 'tabNavigation.cards',
    icon: CreditCardIcon,
    automationId: AutomationIds.tabs.cardsTab,
    eventName: 'Cards',
  },
  loans: {
    label: 'tabNavigation.loans',
    icon: PercentIcon,
    automationId: AutomationIds.tabs.loansTab,
    eventName: 'Loans',
  },
  moreTab: {
    label: 'tabNavigation.deposits',
    icon: PiggyBankIcon,
    automationId: AutomationIds.tabs.savingTab,
    eventName: 'Savings',
  },
} as const satisfies Record<Tab, TabLook>;

const Tabs = createBottomTabNavigator<TabParamList>();

type TabButtonProps = Pick<
  BottomTabBarButtonProps,
  'onPress' | 'role' | 'aria-selected' | 'testID' | 'style' | 'children'
> & {
  isOpen: boolean;
  /** Says why the tab is closed. */
  onExplain?: () => void;
};

const TabButton = ({
  isOpen,
  onExplain,
  onPress,
  role,
  testID,
  style,
  children,
  ...props
}: TabButtonProps) => (
  <Pressable
    role={role}
    aria-selected={props['aria-selected']}
    aria-disabled={!isOpen}
    disabled={!isOpen && !onExplain}
    onPress={isOpen ? onPress : onExplain}
    style={style}
    testID={testID}
  >
    {children}
  </Pressable>
);

export const TabNavigationView = ({ route }: NativeStackScreenProps<LoggedInParams, 'Overview'>) => {
  const profile = useSelector((state) => state.profile);
  const closedNotice = closedTabNotices[useSelector(getHomeContent)];
  const { showToast } = useModalProvider();
  const { colorThemeTokens } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { t } = useTranslation();
  useTabEffects(route.params);

  const explain = closedNotice && (() => void showToast(t(closedNotice), ToastStyle.INFO));

  const optionsOf = (tab: Tab): BottomTabNavigationOptions => {
    const { label, icon, automationId } = looks[tab];
    const isOpen = isTabOpen(tab, profile);
    const colourOf = (focused: boolean) => {
      if (!isOpen) return colorThemeTokens.textIconDisabled;
      return focused ? colorThemeTokens.textIconInteractive : colorThemeTokens.textIconPrimary;
    };
    return {
      tabBarButtonTestID: automationId,
      tabBarButton: (button) => <TabButton {...button} isOpen={isOpen} onExplain={explain} />,
      tabBarIcon: ({ focused }) => <Icon icon={icon} color={colourOf(focused)} />,
      tabBarLabel: ({ focused }) => (
        <Text
          numberOfLines={1}
          variant="L10Bold"
          align="center"
          style={[styles.label, { color: colourOf(focused) }]}
        >
          {t(label)}
        </Text>
      ),
    };
  };

  const onTabPressed = (tab: Tab) => {
    if (tab !== 'cardsTab') emit(Events.SCROLL_TO_FIRST_CARD);
    registerMatomoEvent('Tab navigation', `${looks[tab].eventName} tab clicked`);
    if (tab === 'cardsTab' && canShowAccounts(profile)) {
      dispatch(cardsLoading(true));
      emit(Events.RELOAD_CARDS);
    }
  };

  return (
    <Tabs.Navigator
      screenLayout={stackDefaults.screenLayout}
      screenListeners={({ route, navigation }) => ({
        tabPress: (event) => {
          event.preventDefault();
          onTabPressed(route.name);
          // Without parameters: pressing a tab clears those passed by a link or another screen.
          navigation.navigate(route.name);
        },
      })}
      screenOptions={{
        headerShown: false,
        tabBarStyle: [
          styles.bar,
          {
            height: 70 + bottom,
            backgroundColor: colorThemeTokens.backgroundWhiteDefault,
            borderTopColor: colorThemeTokens.borderFooterTop,
          },
        ],
      }}
    >
      <Tabs.Screen name="overviewTab" component={HomeView} options={optionsOf('overviewTab')} />
      <Tabs.Screen name="paymentsTab" component={PaymentsTab} options={optionsOf('paymentsTab')} />
      <Tabs.Screen name="cardsTab" component={CardsTab} options={optionsOf('cardsTab')} />
      <Tabs.Screen name="loans" component={LoansTab} options={optionsOf('loans')} />
      <Tabs.Screen name="moreTab" component={SavingTab} options={optionsOf('moreTab')} />
    </Tabs.Navigator>
  );
};

const TAB_WIDTH = SCREEN_WIDTH / Object.keys(looks).length;

const styles = StyleSheet.create({
  bar: { paddingTop: Sizing.spacer.small },
  // The longest label needs the whole width of its tab.
  label: { width: TAB_WIDTH, maxWidth: TAB_WIDTH, marginHorizontal: -5, letterSpacing: -0.2 },
});
