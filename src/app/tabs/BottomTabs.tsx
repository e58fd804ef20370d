// The five tabs of a signed-in user.

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Activity, type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { TabFrame } from '@/app/header/TabFrame';
import { LoadingView } from '@/app/LoadingView';
import type { LoggedInParams, TabParamList } from '@/app/navigation/routes';
import type { ScreenProps, Tab as TabContent } from '@/banking/navigation/routes';
import { selectCurrentAccount, updateBalance } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { cardsTab } from '@/features/cards/routes';
import { savingTab } from '@/features/deposits/routes';
import { loansTab } from '@/features/lending/routes';
import { paymentsTab } from '@/features/payments/routes';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { globalStyles } from '@/ui/theme/palette';
import { unseen } from '@/ui/theme/unseen';
import { HomeView } from './HomeView';
import { TabBar } from './TabBar';
import { TabPreparation } from './TabPreparation';
import type { Tab } from './tabRules';
import { useTabEffects } from './useTabEffects';

/**
 * Shared by the tabs whose routes ask for an account picker. The choice reaches the store first,
 * and then the balance of that same account is updated.
 */
const selectAccount = (account: BankAccount) => {
  dispatch(selectCurrentAccount(account));
  updateBalance(account);
};

/** The header shows at once, while the tab's own code is still loading. */
const inFrame =
  <Name extends Tab>({ screen: Content, details, showAccountSelect }: TabContent<Name>) =>
  (props: ScreenProps<Name>) => (
    <TabFrame details={details} onAccountSelect={showAccountSelect ? selectAccount : undefined}>
      <LazyBoundary>
        <Content {...props} />
      </LazyBoundary>
    </TabFrame>
  );

/**
 * The wrapped tabs are made once, outside any component. Calling inFrame during a render would
 * give React a new component type each time, and it would unmount the tab and lose its state.
 */
const PaymentsTab = inFrame(paymentsTab);
const CardsTab = inFrame(cardsTab);
const LoansTab = inFrame(loansTab);
const SavingTab = inFrame(savingTab);

const Tabs = createBottomTabNavigator<TabParamList>();

/**
 * Hidden tabs stay laid out, so that they come back at once and where they were scrolled to. One that was never open
 * has no effects yet: it asks the bank for nothing.
 */
const TabScene = ({ children }: PropsWithChildren) => {
  // Focus decides what the user sees, while wasOpened decides whether effects may run. The two
  // differ for a tab that was opened and then left.
  const isFocused = useIsFocused();
  // True from the start for the tab that is focused when it mounts, and false for one that is
  // mounted ahead of its first visit.
  const [wasOpened, setWasOpened] = useState(isFocused);
  // Setting state during the render makes React render again at once, before the children appear
  // in hidden mode. The second condition stops a loop. Nothing sets the value back to false, so
  // the effects of a tab that has been left keep running.
  if (isFocused && !wasOpened) setWasOpened(true);

  // After the first visit the mode stays visible and only the style hides the tab. Switching the
  // mode back to hidden would clean up the effects on each departure.
  return (
    <Activity mode={wasOpened ? 'visible' : 'hidden'}>
      <View style={isFocused ? globalStyles.flex : [globalStyles.flex, unseen]}>
        <LazyBoundary fallback={<LoadingView />}>{children}</LazyBoundary>
      </View>
    </Activity>
  );
};

export const TabNavigationView = ({ route }: NativeStackScreenProps<LoggedInParams, 'Overview'>) => {
  // Names of the tabs to mount before they are first opened. It starts empty, so every tab is lazy
  // until TabPreparation reports names. A name in the list turns lazy off, the navigator mounts
  // that tab, and TabScene keeps its effects waiting until it is focused.
  const [preparedTabs, setPreparedTabs] = useState<readonly string[]>([]);
  useTabEffects(route.params);

  return (
    <>
      <Tabs.Navigator
        screenLayout={({ children }) => <TabScene>{children}</TabScene>}
        screenOptions={({ route: { name } }) => ({ headerShown: false, lazy: !preparedTabs.includes(name) })}
        tabBar={({ state, navigation }) => (
          <TabBar chosen={state.routeNames[state.index]} navigation={navigation} />
        )}
      >
        <Tabs.Screen name="overviewTab" component={HomeView} />
        <Tabs.Screen name="paymentsTab" component={PaymentsTab} />
        <Tabs.Screen name="cardsTab" component={CardsTab} />
        <Tabs.Screen name="loans" component={LoansTab} />
        <Tabs.Screen name="moreTab" component={SavingTab} />
      </Tabs.Navigator>
      <TabPreparation onPrepare={setPreparedTabs} />
    </>
  );
};
