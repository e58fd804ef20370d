import CircleCheckIcon from 'lucide-react-native/icons/circle-check';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { type ListedPayment, type SortId, Status, sortPayments } from '@/banking/payments/paymentLists';
import { isAwaitingConfirmation } from '@/banking/payments/paymentRowTexts';
import { useOpenPayment } from '@/banking/payments/useOpenPayment';
import { useUnconfirmedPayments } from '@/banking/payments/useUnconfirmedPayments';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { RowList } from '@/ui/lists/RowList';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { BulkButtons } from './BulkButtons';
import { BulkPaymentRow } from './BulkPaymentRow';
import { AccountFilterTitle, SortButton } from './bulkFilters';
import { groupOf, isEmptyGroup, mayApprove, paidFrom, showsJoint, totalOf } from './bulkRules';
import { useBulkActions } from './useBulkActions';

const TEXTS = 'paymentsView.bulkConfirmation';
const ORDINARY_TAB = 0;
const JOINT_TAB = 1;

export const PaymentsBulkConfirmationView = ({ route }: ScreenProps<'PaymentsBulkConfirmation'>) => {
  const { status, selectDisabled = false } = route.params ?? {};
  const isFailedMode = status === Status.OPERATION_REVOKED;
  const { t } = useTranslation();
  const openPayment = useOpenPayment(status);
  const lists = useUnconfirmedPayments();
  const [selectedIds, setSelectedIds] = useState<string[]>([]);
  const [prefersJoint, setPrefersJoint] = useState(false);
  const [chosenAccount, setChosenAccount] = useState<BankAccount>();
  const [sortId, setSortId] = useState<SortId>('0');
  const [expandedId, setExpandedId] = useState<string>();
  const [hasActed, setActed] = useState(false);
  const { confirm, remove } = useBulkActions({
    isFailedMode,
    onDone: () => {
      setSelectedIds([]);
      setActed(true);
    },
  });

  const group = lists.data ? groupOf(lists.data, status) : { ordinary: [], joint: [] };
  const isJoint = showsJoint(group, prefersJoint);
  const ofTab = isJoint ? group.joint : group.ordinary;
  // The filter lapses with the account's last payment.
  const account = paidFrom(ofTab, chosenAccount).length > 0 ? chosenAccount : undefined;
  const listed = sortPayments(paidFrom(ofTab, account), sortId);
  const selection = listed.filter(({ id }) => selectedIds.includes(id));
  const total = totalOf(listed);
  const isAllSelected = selection.length === listed.length;
  const isBusy = confirm.isRunning || remove.isRunning;
  const selectAllLabel = t(`${TEXTS}.${isAllSelected ? 'deSelectAllButton' : 'selectAllButton'}`);

  const isFinished = status === undefined || (hasActed && isEmptyGroup(group));
  useEffect(() => {
    if (isFinished) finishFlow({ name: 'paymentsTab' });
  }, [isFinished]);

  const onTab = (tab: number) => {
    setPrefersJoint(tab === JOINT_TAB);
    setSelectedIds([]);
  };

  const onAccount = (chosen?: BankAccount) => {
    setChosenAccount(chosen);
    setSelectedIds([]);
  };

  const onSelectAll = () => {
    const action = isAllSelected ? 'Dismiss all selected button click' : 'Select all button click';
    registerMatomoEvent('Bulk confirmation', action, selectAllLabel);
    setSelectedIds(isAllSelected ? [] : listed.map(({ id }) => id));
  };

  const onToggle = (id: string) =>
    setSelectedIds((last) => (last.includes(id) ? last.filter((other) => other !== id) : [...last, id]));

  const onOpen = (payment: ListedPayment) => {
    if (isBusy) return;
    if (isJoint) {
      setExpandedId(expandedId === payment.id ? undefined : payment.id);
    } else {
      openPayment(payment, { isFailed: isFailedMode });
    }
  };

  const tabs = { activeTab: isJoint ? JOINT_TAB : ORDINARY_TAB, onPress: onTab };
  const listHeader = (
    <View style={styles.header}>
      <View style={styles.line}>
        <Text variant="P16Bold">
          {t(`${TEXTS}.${isFailedMode ? 'failedSettingsLabel' : 'settingsLabel'}`)}
        </Text>
        {!isFailedMode && <SortButton sortId={sortId} onSort={setSortId} />}
      </View>
      <View style={styles.line}>
        {!selectDisabled && (
          <Pressable role="button" onPress={onSelectAll} style={styles.selectAll}>
            <Text variant="P14Bold" tone="interactive">
              {selectAllLabel}
            </Text>
          </Pressable>
        )}
        {total && (
          <Text variant="P14" tone="secondary">
            {t(`${TEXTS}.paymentsTotal`, total)}
          </Text>
        )}
      </View>
    </View>
  );

  return (
    <Screen
      scroll={false}
      title={
        <AccountFilterTitle
          title={t(`${TEXTS}.${isFailedMode ? 'needsAttention' : 'title'}`)}
          account={account}
          payments={ofTab}
          onSelect={onAccount}
        />
      }
      backDisabled={confirm.isRunning}
      footer={
        !selectDisabled &&
        listed.length > 0 && <BulkButtons {...{ listed, selection, isFailedMode, confirm, remove }} />
      }
      automationId="pending-confirmation-screen"
    >
      {group.joint.length > 0 && (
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
      )}
      <QueryView
        query={lists}
        isEmpty={() => listed.length === 0}
        empty={{ icon: CircleCheckIcon, title: t('paymentsView.noPaymentsTitle') }}
        style={styles.state}
      >
        {() => (
          <RowList
            header={listHeader}
            sections={[{ key: 'payments', rows: listed }]}
            keyOf={({ id }) => id}
            rowHeight={80}
            renderRow={(payment) => (
              <BulkPaymentRow
                payment={payment}
                isSelected={selectedIds.includes(payment.id)}
                isExpanded={isJoint ? expandedId === payment.id : undefined}
                isMuted={!isFailedMode && !mayApprove(payment)}
                showsDueDate={isAwaitingConfirmation(status)}
                onToggle={() => onToggle(payment.id)}
                onPress={() => onOpen(payment)}
              />
            )}
          />
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: Sizing.spacer.base },
  state: { margin: Sizing.spacer.base },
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
