// The header of every tab: the profile, the tab's title, the messages button and, optionally, the profile's
// accounts.
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAgreementRequestFailed, useProfileSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { showCommunicationSheet } from '@/features/settings/sheets';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Logo } from '@/ui/icons/Logo';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { HeaderAccounts } from './HeaderAccounts';
import { HeaderProfilePicker } from './HeaderProfilePicker';
import { MainHeaderRightContent } from './MainHeaderRightContent';

/**
 * Lays out the bar at the top of a tab: the profile button, a title and the messages button in a
 * row, and under it the account chips if the caller handles their selection. Without a title of
 * the caller's, `HomeButton` takes its place and navigates to the overview tab. `MainHeader` reads
 * the profile and the failure flag from the store and passes callbacks down, so the chips and the
 * messages button don't decide what a press leads to.
 */
const HomeButton = () => {
  const navigation = useNavigation();
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('tabNavigation.overview')}
      onPress={() => navigation.navigate('overviewTab')}
      style={styles.home}
    >
      <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />
    </Pressable>
  );
};

interface Props {
  /** Defaults to the bank's logo, which links to the home tab. */
  titleElement?: ReactNode;
  /** With it, the accounts are shown to choose from. */
  onAccountSelect?: ComponentProps<typeof HeaderAccounts>['onAccountSelect'];
}

export const MainHeader = ({ titleElement, onAccountSelect }: Props) => {
  const modals = useModalProvider();
  const { rights, accounts } = useProfileSelector();
  const hasFailed = useAgreementRequestFailed();
  const { top } = useCustomSafeAreaInsets();
  // Needs all three: a handler, the right to view accounts, and at least one account. Checking the
  // handler here also tells the type checker that it is defined where the chips are rendered.
  const hasAccounts = onAccountSelect && rights.canViewAccounts && accounts.length > 0;

  const onMessageIconPress = () => {
    // The click is recorded first, so it counts even if the sheet then fails to open.
    registerMatomoEvent('Overview', 'Communication with bank button click');
    void showCommunicationSheet(modals);
  };

  // The row spreads its children with equal gaps. After a failure an empty box as wide as a touch
  // area stands in for the profile button; without it the title would move to the left edge. The
  // top inset is added here as padding, and the space at the bottom only when no chips follow.
  return (
    <View style={[!hasAccounts && styles.alone, { paddingTop: top }]}>
      <View style={styles.row} {...testID('header-wrapper')}>
        {hasFailed ? <View style={styles.place} /> : <HeaderProfilePicker />}
        {titleElement ?? <HomeButton />}
        <MainHeaderRightContent onMessageIconPress={onMessageIconPress} />
      </View>
      {hasAccounts ? <HeaderAccounts onAccountSelect={onAccountSelect} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  alone: { paddingBottom: Sizing.spacer.base },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Sizing.spacer.base,
  },
  place: { width: MIN_TOUCH_SIZE },
  home: { minHeight: MIN_TOUCH_SIZE, justifyContent: 'center' },
});
