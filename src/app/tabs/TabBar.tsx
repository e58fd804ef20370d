// The bar at the bottom of the tabs. Not the navigator's own, which renders each icon twice.
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import HouseIcon from 'lucide/dist/esm/icons/house.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { cardsLoading } from '@/core/store/cards';
import { dispatch, getState, useSelector } from '@/core/store/store';
import { getHomeContent } from '@/features/accounts/home/homeContent';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { canShowAccounts, closedTabNotices, isTabOpen, type Tab } from './tabRules';

/**
 * The name is both the route to open and the key by which tabRules decides whether the tab is
 * open, so it must match a screen name in the navigator.
 */
type TabLook = { name: Tab; label: PlainTextKey; icon: IconSource; automationId: string; eventName: string };

/**
 * The order here is the order on the bar, and the number of entries sets the width of a label. A
 * new tab needs its screen in BottomTabs as well.
 */
const tabs: readonly TabLook[] = [
  {
    name: 'overviewTab',
    label: 'tabNavigation.overview',
    icon: HouseIcon,
    automationId: AutomationIds.tabs.homeTab,
    eventName: 'Overview',
  },
  {
    name: 'paymentsTab',
    label: 'tabNavigation.payments',
    icon: ArrowRightLeftIcon,
    automationId: AutomationIds.tabs.paymentsTab,
    eventName: 'Payments',
  },
  {
    name: 'cardsTab',
    label: 'tabNavigation.cards',
    icon: CreditCardIcon,
    automationId: AutomationIds.tabs.cardsTab,
    eventName: 'Cards',
  },
  {
    name: 'loans',
    label: 'tabNavigation.loans',
    icon: PercentIcon,
    automationId: AutomationIds.tabs.loansTab,
    eventName: 'Loans',
  },
  {
    name: 'moreTab',
    label: 'tabNavigation.deposits',
    icon: PiggyBankIcon,
    automationId: AutomationIds.tabs.savingTab,
    eventName: 'Savings',
  },
];

interface TabButtonProps {
  look: TabLook;
  isChosen: boolean;
  /**
   * Receives the whole look, since opening a tab needs its route name and its event name.
   */
  onPress: (look: TabLook) => void;
  /** Says why the tab is closed. */
  onExplain: (() => void) | undefined;
}

/**
 * A button has three states. An open one navigates. A closed one with an explanation is announced
 * as disabled but still takes the press, so that it can show why. A closed one without an
 * explanation ignores presses.
 */
const TabButton = ({ look, isChosen, onPress, onExplain }: TabButtonProps) => {
  // Each button asks the store about its own tab, so tabs can open and close independently.
  const isOpen = useSelector((state) => isTabOpen(look.name, state));
  const { t } = useTranslation();
  // Being closed outweighs being chosen: a chosen tab that closes turns to the disabled tone.
  const chosenTone = isChosen ? 'interactive' : 'primary';
  const tone = isOpen ? chosenTone : 'disabled';
  return (
    <Pressable
      role="tab"
      aria-selected={isChosen}
      aria-disabled={!isOpen}
      disabled={!isOpen && !onExplain}
      onPress={isOpen ? () => onPress(look) : onExplain}
      style={styles.tab}
      testID={look.automationId}
    >
      <Icon icon={look.icon} tone={tone} />
      <Text numberOfLines={1} variant="L10Bold" tone={tone} align="center" style={styles.label}>
        {t(look.label)}
      </Text>
    </Pressable>
  );
};

interface Props {
  /**
   * The route name of the current tab. When undefined it matches no entry, and no button is marked
   * as selected.
   */
  chosen: string | undefined;
  navigation: { navigate: (tab: Tab) => void };
}

export const TabBar = ({ chosen, navigation }: Props) => {
  const { backgroundWhiteDefault, borderFooterTop } = useTheme().colorThemeTokens;
  const { bottom } = useSafeAreaInsets();
  // Depends on the content of home and not on the tab that was pressed, so all closed tabs give
  // the same explanation.
  const closedNotice = closedTabNotices[useSelector(getHomeContent)];
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  // Stays undefined when there is no notice for the current content, and that is what makes
  // TabButton disable its closed tabs entirely.
  const explain = closedNotice && (() => void showToast(t(closedNotice), ToastStyle.INFO));

  // Runs for open tabs only, and also when the pressed tab is already the current one.
  const open = ({ name, eventName }: TabLook) => {
    // Pressing any tab but Cards returns the card list to its first card, so the next visit starts
    // there.
    if (name !== 'cardsTab') emit(Events.SCROLL_TO_FIRST_CARD);
    registerMatomoEvent('Tab navigation', `${eventName} tab clicked`);
    // The profile is read at the moment of the press, so the bar needs no subscription to it.
    // Someone who has a card but no accounts to show can open the tab without this reload.
    if (name === 'cardsTab' && canShowAccounts(getState().profile)) {
      // The flag is set before the event goes out, so whoever handles the reload already finds the
      // cards marked as loading.
      dispatch(cardsLoading(true));
      emit(Events.RELOAD_CARDS);
    }
    // Without parameters: pressing a tab clears those passed by a link or another screen.
    navigation.navigate(name);
  };

  // The bottom inset is added to the height and taken up again as padding, which leaves 70 for the
  // buttons on every phone. With an inset of 34 the bar is 104 high.
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        {
          height: 70 + bottom,
          paddingBottom: bottom,
          backgroundColor: backgroundWhiteDefault,
          borderTopColor: borderFooterTop,
        },
      ]}
    >
      {tabs.map((look) => (
        <TabButton
          key={look.name}
          look={look}
          isChosen={look.name === chosen}
          onPress={open}
          onExplain={explain}
        />
      ))}
    </View>
  );
};

/**
 * An equal share of the screen, worked out once when the module loads: 390 across five tabs gives
 * 78 each.
 */
const TAB_WIDTH = SCREEN_WIDTH / tabs.length;

/**
 * The components above read these styles only when they render, after the module has loaded, so
 * the definition may stand below them.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingTop: Sizing.spacer.small,
    borderTopWidth: StyleSheet.hairlineWidth,
    elevation: 8,
  },
  tab: { flex: 1, alignItems: 'center', gap: Sizing.spacer.micro, paddingTop: 7 },
  // The longest label needs the whole width of its tab.
  label: { width: TAB_WIDTH, maxWidth: TAB_WIDTH, marginHorizontal: -5, letterSpacing: -0.2 },
});
