// The tabs above the list, and the list's header.
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { SortButton } from './bulkFilters';
import { type Group, totalOf } from './bulkRules';
import type { BulkSelection } from './useBulkSelection';

const TEXTS = 'paymentsView.bulkConfirmation';
const ORDINARY_TAB = 0;
const JOINT_TAB = 1;

/**
 * Translates between the number of a tab and `isJoint`. Only the ordinary tab can be disabled for
 * being empty, because the screen draws the tabs just when there are consolidated payments.
 */
export const GroupTabs = ({ group, bulk }: { group: Group; bulk: BulkSelection }) => {
  const { t } = useTranslation();
  // Spread into both tabs, so that they can't disagree about which one is open.
  const tabs = {
    activeTab: bulk.isJoint ? JOINT_TAB : ORDINARY_TAB,
    onPress: (tab: number) => bulk.showTab({ isJoint: tab === JOINT_TAB }),
  };
  return (
    <TabRow contentContainerStyle={styles.tabs}>
      <Tab
        {...tabs}
        tab={ORDINARY_TAB}
        title={t(`${TEXTS}.normalPayments`)}
        disabled={group.ordinary.length === 0}
        automationId="ordinary-payments-btn"
      />
      <Tab
        {...tabs}
        tab={JOINT_TAB}
        title={t(`${TEXTS}.jointPayments`)}
        automationId="consolidated-payments-btn"
      />
    </TabRow>
  );
};

/**
 * Takes the whole selection but reads two members of it. The same button selects and deselects,
 * depending on whether everything is selected already.
 */
const SelectAllButton = ({ isAllSelected, toggleAll }: BulkSelection) => {
  const { t } = useTranslation();
  const title = t(`${TEXTS}.${isAllSelected ? 'deSelectAllButton' : 'selectAllButton'}`);

  const onPress = () => {
    // Names what this press does, so it is worked out from the state before `toggleAll` changes
    // it.
    const action = isAllSelected ? 'Dismiss all selected button click' : 'Select all button click';
    registerMatomoEvent('Bulk confirmation', action, title);
    toggleAll();
  };

  return (
    <Pressable role="button" onPress={onPress} style={styles.selectAll}>
      <Text variant="P14Bold" tone="interactive">
        {title}
      </Text>
    </Pressable>
  );
};

interface ListHeaderProps {
  bulk: BulkSelection;
  isFailedMode: boolean;
}

export const ListHeader = ({ bulk, isFailedMode }: ListHeaderProps) => {
  const { t } = useTranslation();
  // Sums up what is listed, not what is selected; the selected sum stands on the confirm button.
  // With a falsy total the text is left out, otherwise the total itself supplies the values for
  // the translated text.
  const total = totalOf(bulk.listed);
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <Text variant="P16Bold">
          {t(`${TEXTS}.${isFailedMode ? 'failedSettingsLabel' : 'settingsLabel'}`)}
        </Text>
        {!isFailedMode && <SortButton sortId={bulk.sortId} onSort={bulk.setSortId} />}
      </View>
      <View style={styles.line}>
        {bulk.canSelect && <SelectAllButton {...bulk} />}
        {total && (
          <Text variant="P14" tone="secondary">
            {t(`${TEXTS}.paymentsTotal`, total)}
          </Text>
        )}
      </View>
    </View>
  );
};

/**
 * The minimum height keeps the second line in place when it has neither the button nor a total.
 * Wrapping lets long translations move to a line of their own.
 */
const styles = StyleSheet.create({
  tabs: { paddingHorizontal: Sizing.spacer.base },
  header: { paddingHorizontal: Sizing.spacer.small, paddingTop: Sizing.spacer.small },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Sizing.spacer.base,
    minHeight: 36,
  },
  selectAll: { paddingVertical: Sizing.spacer.medium },
});
