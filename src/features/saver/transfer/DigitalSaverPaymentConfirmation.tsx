// Confirms the order that the form has created. A transfer between own accounts needs no signature.

import { StyleSheet } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { getDepositIcon } from '@/banking/deposits/depositDisplay';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { Direction } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { Beneficiary } from '@/banking/payments/Beneficiary';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';
import { ConfirmationNotAllowedPanel } from '@/banking/payments/PaymentConfirmationPane';
import { offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { formatDate } from '@/core/dates';
import { formatMoney, isPositive } from '@/core/money/amount';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import { useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Sizing } from '@/ui/theme/sizing';
import { isChildDeposit, type Transfer } from './transferRules';
import { useTransferOrder } from './useTransferOrder';

/**
 * The route may come without params. The exported screen redirects in that case, so the inner
 * component can rely on them.
 */
type Params = NonNullable<ScreenProps<'DigitalSaverPaymentConfirmation'>['route']['params']>;

/**
 * The deposit and the order arrive separately: the deposit from a query, the order from the store,
 * where the form put it.
 */
interface Props {
  transfer: Transfer;
  order: InitiatedOrder;
  params: Params;
}

/**
 * Rendered only when the deposit has loaded and the order was found. What it shows as amount, fee,
 * date and description is read from the order rather than from the form, so a payout that was
 * lowered on the way appears here with its final value.
 */
const Confirmation = ({ transfer, order, params }: Props) => {
  const { accounts, customerName } = useProfileSelector();
  // The method isn't read from the order. It travels in the route's params and decides which
  // success message appears after confirming.
  const { submit, cancel, leave, isSubmitting, isCancelling } = useTransferOrder({
    transfer,
    order,
    method: params.method,
  });
  const { t } = useTranslation();

  const agreement = transfer.deposit.depositAgreement;
  const { remitterAccount, beneficiaryAccount, charges } = order;
  // The direction decides most of the layout: money in has a title and names the paying account in
  // the bubble, while money out has no title and shows the beneficiary instead.
  const isIn = transfer.type === Direction.IN;
  const isChild = isChildDeposit(agreement);
  // When the order doesn't offer approval, the main button turns into "continue" and calls leave,
  // so no confirmation is sent, and a panel is shown above the details. Cancelling stays possible
  // in both cases.
  const mayConfirm = offers(order, PaymentActions.APPROVE);
  // Looked up by number and currency together, and shown only for money in.
  const payerLabel = getAccountLabel(accounts, remitterAccount.accountNumber, remitterAccount.currency);
  // Used for money out. A children's deposit passes undefined, so the bubble gets no lower text.
  const depositLabel = isChild ? undefined : t('digitalSaver.overview.title');
  // Only money in uses this title, although it is worked out for both directions.
  const recipientTitle = isChild
    ? 'deposits.childDeposit.title'
    : 'digitalSaver.overview.settings.moneyInConfirmationTitle';

  // Confirming and cancelling exclude each other: while one runs, its button shows loading, the
  // other is disabled and so is going back. Otherwise an order could be deleted while its
  // confirmation is under way. The fee row gets a formatted amount only for a positive charge. The
  // banner about fees needs a payout from a children's deposit whose order came out below the
  // typed amount, which the form passes on as showFeesInfo.
  return (
    <Screen
      title={isIn ? t(recipientTitle) : undefined}
      backDisabled={isSubmitting || isCancelling}
      contentStyle={styles.content}
      footer={
        <>
          <PrimaryButton
            title={t(mayConfirm ? 'digitalSaver.payment.confirm' : 'paymentConfirmForm.continue')}
            loading={isSubmitting}
            disabled={isCancelling}
            handleClick={mayConfirm ? submit : leave}
          />
          <TransparentButton
            title={t('creditCard.transferToCurrentAccount.cancelButton')}
            disabled={isSubmitting}
            loading={isCancelling}
            handleClick={cancel}
          />
        </>
      }
    >
      {mayConfirm ? null : <ConfirmationNotAllowedPanel />}
      {isIn ? null : (
        <Beneficiary
          beneficiary={order.beneficiaryName}
          beneficiaryAccount={beneficiaryAccount.accountNumber}
          beneficiaryAgent={order.beneficiaryAgentName}
        />
      )}
      <PaymentAmountBubble
        icon={getDepositIcon(agreement.depositType)}
        direction={transfer.type}
        upperText={order.amount.currency}
        lowerText={isIn ? payerLabel : depositLabel}
      >
        <PaymentAmount amount={order.amount.value} />
      </PaymentAmountBubble>
      {isChild && !isIn && params.showFeesInfo ? (
        <InfoBanner text={t('digitalSaver.payment.feesInfo')} />
      ) : null}
      <Facts
        rows={[
          [
            t('digitalSaver.payment.fee'),
            isPositive(charges) && formatMoney(charges),
            { valueAutomationId: AutomationIds.coinvale.charges },
          ],
          [t('digitalSaver.payment.paymentDate'), formatDate(order.dueDate)],
          [t('digitalSaver.payment.remitterName'), customerName],
          [t('digitalSaver.payment.description'), order.description],
        ]}
      />
    </Screen>
  );
};

/**
 * Finds the two things that the confirmation needs, the order by orderId and the deposit by id,
 * before it renders the details.
 */
export const DigitalSaverPaymentConfirmation = ({
  route: { params },
}: ScreenProps<'DigitalSaverPaymentConfirmation'>) => {
  // The hooks have to run on every render in the same order, so they come before the redirect and
  // must cope with absent params.
  const query = useGetDepositProfile(params?.id);
  // Orders are keyed by their id. useCreateTransfer stores the order just before it navigates
  // here.
  const order = useSelector(({ paymentOrder }) => paymentOrder[params?.orderId ?? '']);
  const { t } = useTranslation();
  // The order is not fetched again: if the store doesn't hold it, there is nothing to confirm and
  // the user is sent to the start.
  if (!params || !order) return <Redirect to="moreTab" />;
  return (
    <WithRecord
      query={query}
      title={t('digitalSaver.overview.settings.moneyInConfirmationTitle')}
      start="moreTab"
    >
      {(deposit) => <Confirmation transfer={{ type: params.type, deposit }} order={order} params={params} />}
    </WithRecord>
  );
};

/**
 * Declared below its use, which works because the components read it only when they render, after
 * the module has been evaluated.
 */
const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.medium },
});
