// Every waiting e-bill, or every pending payment.
import CalendarCheckIcon from 'lucide-react-native/icons/calendar-check';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { PaymentsContainer } from '@/banking/payments/PaymentsContainer';
import { Status } from '@/banking/payments/paymentLists';
import { useUnconfirmedPayments } from '@/banking/payments/useUnconfirmedPayments';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { listAwaiting, totalOf } from './awaitingPayments';

export const SimplifiedPaymentsBulkView = ({ route: { params } }: ScreenProps<'SimplifiedBulkView'>) => {
  const { t } = useTranslation();
  const query = useUnconfirmedPayments();
  if (params?.status === undefined) return <Redirect to="paymentsTab" />;

  const { status } = params;
  const isBills = status === Status.EBILL;
  // The bank's own total also counts the e-bills.
  const total = isBills ? undefined : query.data?.awaitingOperationsTotal;
  return (
    <Screen title={t(`paymentsView.simplifiedBulkView.${isBills ? 'eBills' : 'recurring'}`)}>
      <QueryView
        query={{ ...query, data: query.data && listAwaiting(query.data, status) }}
        empty={{
          icon: CalendarCheckIcon,
          title: t(isBills ? 'noActivity.noEBills' : 'noActivity.noAwaitingPayments'),
        }}
      >
        {(payments) => (
          <PaymentsContainer
            payments={payments}
            status={status}
            totalAmount={total && totalOf(payments, total.currency)}
          />
        )}
      </QueryView>
    </Screen>
  );
};
