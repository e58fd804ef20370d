// Every waiting e-bill, or every pending payment.
import CalendarCheckIcon from 'lucide/dist/esm/icons/calendar-check.mjs';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { PaymentsContainer } from '@/banking/payments/PaymentsContainer';
import { listAutomated, Status } from '@/banking/payments/paymentLists';
import { usePendingPayments } from '@/banking/payments/usePendingPayments';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { totalOf } from './awaitingPayments';

export const SimplifiedPaymentsBulkView = ({ route: { params } }: ScreenProps<'SimplifiedBulkView'>) => {
  const { t } = useTranslation();
  // The hook has to stand before the redirect below, since React needs the same hooks on each
  // render. The query is therefore set up even without a status.
  const query = usePendingPayments(['awaiting']);
  // The comparison with undefined, rather than a test for truth, keeps a falsy status value valid.
  if (params?.status === undefined) return <Redirect to="paymentsTab" />;

  const { status } = params;
  const isBills = status === Status.EBILL;
  // This stays undefined until the data arrives. It then replaces the query's `data`, so that
  // `QueryView` judges by the chosen list, and not by the whole answer, whether there is anything
  // to show.
  const payments = query.data && (isBills ? query.data.eBills : listAutomated(query.data));
  // The bank's own total also counts the e-bills.
  const total = isBills ? undefined : query.data?.awaitingOperationsTotal;
  // The bank's total only supplies the currency, and `totalOf` works out the amount from the
  // listed payments. Where there is no such total, as for e-bills, none is passed on.
  return (
    <Screen title={t(`paymentsView.simplifiedBulkView.${isBills ? 'eBills' : 'recurring'}`)}>
      <QueryView
        query={{ ...query, data: payments }}
        empty={{
          icon: CalendarCheckIcon,
          title: t(isBills ? 'noActivity.noEBills' : 'noActivity.noAwaitingPayments'),
        }}
      >
        {(listed) => (
          <PaymentsContainer
            payments={listed}
            status={status}
            totalAmount={total && totalOf(listed, total.currency)}
          />
        )}
      </QueryView>
    </Screen>
  );
};
