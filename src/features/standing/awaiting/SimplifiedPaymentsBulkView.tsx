// Every waiting e-bill, or every pending payment.
import CalendarCheckIcon from 'lucide-react-native/icons/calendar-check';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { PaymentsContainer } from '@/banking/payments/PaymentsContainer';
import { Status, toListedPayment } from '@/banking/payments/paymentLists';
import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { GetAwaitingOperationsDocument } from './awaiting.generated';
import { listAwaiting, totalOf } from './awaitingOperations';

export const SimplifiedPaymentsBulkView = ({ route: { params } }: ScreenProps<'SimplifiedBulkView'>) => {
  const { t } = useTranslation();
  const query = useBankQuery(GetAwaitingOperationsDocument, {
    select: (data) => data.getAwaitingOperations?.map(toListedPayment),
    reloadOn: [Events.RELOAD_FUTURE_PAYMENTS, Events.RELOAD_PAYMENTS],
  });
  if (params?.status === undefined) return <Redirect to="paymentsTab" />;

  const { status, totalAmount } = params;
  const isBills = status === Status.EBILL;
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
            // The route's total also counts the e-bills, and would be out of date after a cancel.
            totalAmount={totalAmount && totalOf(payments, totalAmount.currency)}
          />
        )}
      </QueryView>
    </Screen>
  );
};
