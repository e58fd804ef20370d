// An e-bill that waits: viewed, paid, or marked as already paid.
import ExternalLinkIcon from 'lucide/dist/esm/icons/external-link.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { PaymentCancelButton } from '@/banking/payments/PaymentCancelButton';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { useAction } from '@/banking/requests/useAction';
import { formatDate } from '@/core/dates';
import { openExternalLink } from '@/core/links/links';
import { formatMoney } from '@/core/money/amount';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { GetEbillUrlDocument } from './awaiting.generated';
import { useAwaitingPayment } from './awaitingPayments';
import { usePayNow } from './usePayNow';

/** The provider whose e-bills come without a document. */
const NO_DOCUMENT_PROVIDER = 'FBT';

/**
 * The address of the document is asked for only when the row is pressed, and again on each further
 * press. The row is disabled and dimmed meanwhile, so that a second press doesn't start another
 * request.
 */
const ViewBillRow = ({ id }: { id: string }) => {
  const { t } = useTranslation();
  const { run, isRunning } = useAction(async (bank) => {
    const link = await bank.query(GetEbillUrlDocument, {
      variables: { id },
      // An empty address becomes undefined, the same as a missing one, so that no empty text is
      // handed on as a link.
      select: (data) => data.getEBillUrl || undefined,
    });
    // A link is opened only after a successful answer, but the outcome is returned in both cases,
    // so that `useAction` also receives a failure.
    if (link.ok) openExternalLink(link.data);
    return link;
  });

  return (
    <Pressable
      role="link"
      disabled={isRunning}
      onPress={() => run()}
      style={({ pressed }) => (pressed || isRunning) && styles.dimmed}
    >
      <Paper style={styles.link}>
        <Text tone="interactive">{t('eBillDetailsView.lookPaymentButton')}</Text>
        <Icon icon={ExternalLinkIcon} size={20} tone="interactive" />
      </Paper>
    </Pressable>
  );
};

/**
 * Paying needs a document number, which is a query apart from the bill. Until it arrives, the
 * facts are shown but the pay button is disabled; then the number is added to a copy of the bill
 * that goes to `pay.run`.
 */
const EBillDetails = ({ bill }: { bill: ListedPayment }) => {
  const { t } = useTranslation();
  const documentNumber = useDocumentNumber();
  const pay = usePayNow();
  // The cancel button reports its start and end through callbacks, because the pay button beside
  // it has to know. Each holds back the other: paying disables cancelling, and cancelling shows
  // the pay button as loading.
  const [isCancelling, setCancelling] = useState(false);
  const today = useToday();
  // A bill that is paid automatically is never marked. A missing due date counts as today, and
  // today itself isn't overdue because the comparison is strict: on 2026-03-20, a bill due
  // 2026-03-19 is overdue and one due 2026-03-20 isn't. The days are compared as text, which works
  // for the year-month-day form.
  const isOverdue = !bill.isAutomatic && (bill.valueDate ?? today) < today;

  // The status row has three cases, not two: while `isAutomatic` is undefined its value is false
  // instead of a text, so that the screen claims neither that the bank will pay the bill nor that
  // it won't.
  return (
    <Screen
      title={t('eBillDetailsView.title')}
      contentStyle={styles.content}
      footer={
        <>
          <PrimaryButton
            title={t('eBillDetailsView.payButton')}
            handleClick={() => pay.run({ ...bill, documentNumber: documentNumber.data })}
            disabled={!documentNumber.data}
            loading={pay.isRunning || isCancelling}
            automationId={AutomationIds.sendFundsBtn}
          />
          <PaymentCancelButton
            payment={bill}
            secondaryButton
            disabled={pay.isRunning}
            onCancel={() => setCancelling(true)}
            onCancelFinished={() => setCancelling(false)}
          />
        </>
      }
    >
      {/* Without its document number the bill can't be paid: say so, and offer a retry. */}
      <QueryView query={documentNumber} skeleton={null}>
        {() => null}
      </QueryView>
      <Facts
        rows={[
          [t('eBillDetailsView.arrivalDate'), formatDate(bill.createdDate)],
          [
            t('eBillDetailsView.dueDate'),
            formatDate(bill.valueDate),
            { valueTone: isOverdue ? 'error' : undefined },
          ],
          [t('eBillDetailsView.beneficiary'), bill.beneficiaryName],
          [t('eBillDetailsView.beneficiaryAccount'), bill.beneficiaryAccount.accountNumber],
          [t('eBillDetailsView.total'), formatMoney(bill.amount)],
          [t('eBillDetailsView.description'), bill.description],
          [bill.sellerContract?.serviceIdTranslation, bill.beneficiaryReference],
          [
            t('eBillDetailsView.status'),
            bill.isAutomatic !== undefined &&
              t(
                bill.isAutomatic
                  ? 'eBillDetailsView.paidAutomatically'
                  : 'eBillDetailsView.notPaidAutomatically',
              ),
          ],
        ]}
      />
      {bill.tppId === NO_DOCUMENT_PROVIDER ? null : <ViewBillRow id={bill.id} />}
    </Screen>
  );
};

/**
 * `WithRecord` gets the same title as the loaded screen, so the heading doesn't depend on the
 * bill.
 */
const LoadedDetails = ({ id }: { id: string }) => {
  const { t } = useTranslation();
  return (
    <WithRecord query={useAwaitingPayment(id)} title={t('eBillDetailsView.title')} start="paymentsTab">
      {(bill) => <EBillDetails bill={bill} />}
    </WithRecord>
  );
};

/**
 * A route without parameters has no bill to load and leads to the payments tab.
 * `useAwaitingPayment` is in a component of its own, so it runs only when there is an id.
 */
export const EBillDetailsView = ({ route: { params } }: ScreenProps<'EBillPaymentDetails'>) =>
  params ? <LoadedDetails id={params.id} /> : <Redirect to="paymentsTab" />;

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: Sizing.spacer.base,
  },
  dimmed: { opacity: 0.4 },
});
