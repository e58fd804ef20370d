/*
 * Lets the user confirm, cancel or delete several payments from one list. The pending payments are
 * grouped by status into ordinary and consolidated ones, the selection hook narrows them to a tab
 * and an account, and the header, rows and footer all draw from its result. A finished action
 * clears the selection, and once that leaves the list empty the screen closes itself.
 */
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { type ListedPayment, listKeyOf, Status } from '@/banking/payments/paymentLists';
import { isAwaitingConfirmation } from '@/banking/payments/paymentRowTexts';
import { useOpenPayment } from '@/banking/payments/useOpenPayment';
import { usePendingPayments } from '@/banking/payments/usePendingPayments';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { RowList } from '@/ui/lists/RowList';
import { Sizing } from '@/ui/theme/sizing';
import { BulkButtons } from './BulkButtons';
import { GroupTabs, ListHeader } from './BulkHeader';
import { BulkPaymentRow } from './BulkPaymentRow';
import { AccountFilterTitle } from './bulkFilters';
import { groupOf, mayApprove } from './bulkRules';
import { useBulkActions } from './useBulkActions';
import { useBulkSelection } from './useBulkSelection';

export const PaymentsBulkConfirmationView = ({ route }: ScreenProps<'PaymentsBulkConfirmation'>) => {
  const { status, isJoint: beginsWithJoint } = route.params ?? {};
  const isFailedMode = status === Status.OPERATION_REVOKED;
  const { t } = useTranslation();
  const openPayment = useOpenPayment(status);
  const lists = usePendingPayments(isFailedMode ? ['failed'] : ['singles', 'joints']);
  // Empty groups stand in until the data arrives, because the hooks below have to run on every
  // render.
  const group = lists.data ? groupOf(lists.data, status) : { ordinary: [], joint: [] };
  const bulk = useBulkSelection(group, beginsWithJoint);
  const { listed, selection, isJoint } = bulk;
  const [expandedId, setExpandedId] = useState<string>();
  const [hasActed, setActed] = useState(false);
  const { confirm, remove } = useBulkActions({
    isFailedMode,
    onDone: () => {
      bulk.deselectAll();
      setActed(true);
    },
  });

  // A list that was empty from the start shows its empty state, since only an action by the user
  // makes emptiness a reason to leave. A failed reload doesn't count either, as the list may then
  // be empty for lack of data. Without a status there is nothing to list, so the screen leaves at
  // once.
  const isFinished = status === undefined || (hasActed && !lists.error && listed.length === 0);
  const leaveFinished = useLeaveFinished();
  // An effect event reads the latest values when called, so the effect can depend on `isFinished`
  // alone and doesn't run again at other renders.
  const leave = useEffectEvent(() => leaveFinished(() => finishFlow({ name: 'paymentsTab' })));
  useEffect(() => {
    if (isFinished) leave();
  }, [isFinished]);

  const onOpen = (payment: ListedPayment) => {
    // Nothing opens or expands while a request runs, so its result meets the list that the user
    // acted on.
    if (confirm.isRunning || remove.isRunning) return;
    // One id is enough because a single consolidated payment is open at a time: pressing another
    // moves the expansion, pressing the same closes it.
    if (isJoint) setExpandedId(expandedId === payment.id ? undefined : payment.id);
    else openPayment(payment, { isFailed: isFailedMode });
  };

  // `includes` compares objects, so the selection has to hold the very payments that are listed.
  // Toggling goes by `listKeyOf` instead of the id, as failed payments of one standing order share
  // their id.
  return (
    <Screen
      scroll={false}
      title={
        <AccountFilterTitle
          title={t(`paymentsView.bulkConfirmation.${isFailedMode ? 'needsAttention' : 'title'}`)}
          account={bulk.account}
          payments={bulk.ofTab}
          onSelect={bulk.showAccount}
        />
      }
      backDisabled={confirm.isRunning}
      footer={bulk.canSelect && <BulkButtons {...{ listed, selection, isFailedMode, confirm, remove }} />}
      automationId="pending-confirmation-screen"
    >
      {group.joint.length > 0 && <GroupTabs group={group} bulk={bulk} />}
      <QueryView
        query={lists}
        isEmpty={() => listed.length === 0}
        empty={{ icon: CircleCheckIcon, title: t('paymentsView.noPaymentsTitle') }}
        style={styles.state}
      >
        {() => (
          <RowList
            header={<ListHeader bulk={bulk} isFailedMode={isFailedMode} />}
            sections={[{ key: 'payments', rows: listed }]}
            keyOf={listKeyOf}
            rowHeight={80}
            renderRow={(payment) => (
              <BulkPaymentRow
                payment={payment}
                isSelected={selection.includes(payment)}
                isExpanded={isJoint ? expandedId === payment.id : undefined}
                isMuted={!isFailedMode && !mayApprove(payment)}
                showsDueDate={isAwaitingConfirmation(status)}
                onToggle={bulk.canSelect ? () => bulk.toggle(listKeyOf(payment)) : undefined}
                onPress={() => onOpen(payment)}
              />
            )}
          />
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ state: { margin: Sizing.spacer.base } });
