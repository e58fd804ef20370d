// The pending payments: the first of each group.
import { useNavigation } from '@react-navigation/native';
import CalendarCheckIcon from 'lucide/dist/esm/icons/calendar-check.mjs';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { PaymentsContainer } from '@/banking/payments/PaymentsContainer';
import { Status } from '@/banking/payments/paymentLists';
import { usePendingPayments } from '@/banking/payments/usePendingPayments';
import { useTranslation } from '@/i18n/useTranslation';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';
import { ScrollPane } from '@/ui/layout/ScrollPane';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { toPaymentGroups } from './paymentGroups';
import { useLoadedPayments } from './useLoadedPayments';

/**
 * Shows at most one payment of each group and leaves the rest to the full lists behind `showAll`.
 * The message for an empty tab needs every group to be both without payments and complete; a
 * single unread list is enough to show the groups, with a retry under the incomplete ones.
 */
export const PaymentsOverviewPane = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  // No list is needed for the others to be shown: each says in its own place if it couldn't be read.
  const query = usePendingPayments([]);
  // Payments can be confirmed, changed or cancelled on the screens above, so the lists are read
  // again on the way back.
  useReloadOnRefocus(query.refetch);
  // Data still held during a reload or after an error is kept back, so a payment that a push
  // message names is looked for only in a finished answer.
  useLoadedPayments(query.loading || query.error ? undefined : query.data);

  const showAll = (status: Status) => {
    // `Status.EBILL` and `Status.AUTOMATED` open `SimplifiedBulkView`; another status, such as
    // `Status.AUTHORED`, opens `PaymentsBulkConfirmation`. Both screens learn from `status` which
    // list to show.
    const isPaidByItself = status === Status.EBILL || status === Status.AUTOMATED;
    navigation.navigate(isPaidByItself ? 'SimplifiedBulkView' : 'PaymentsBulkConfirmation', { status });
  };

  return (
    <ScrollPane query={query} automationId="payments-screen">
      <QueryView
        query={{ ...query, data: query.data && toPaymentGroups(query.data) }}
        empty={{ icon: CalendarCheckIcon, title: t('noActivity.noAwaitingPayments') }}
        isEmpty={(groups) =>
          groups.every(({ payments, isIncomplete }) => payments.length === 0 && !isIncomplete)
        }
      >
        {(groups) =>
          groups.map(({ isIncomplete, ...group }) => (
            <Fragment key={group.status}>
              <PaymentsContainer {...group} maxPaymentsVisible={1} onShowAllPress={showAll} />
              {isIncomplete ? (
                <LoadingFailed
                  compact
                  style={styles.missing}
                  message={`${t(group.title)}: ${t('requestError.title')}`}
                  onRetry={query.refetch}
                />
              ) : null}
            </Fragment>
          ))
        }
      </QueryView>
    </ScrollPane>
  );
};

const styles = StyleSheet.create({ missing: { marginBottom: 0 } });
