// Confirms the order that the form has created. A transfer between own accounts needs no signature.

import { StyleSheet } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { reloadDeposits, useGetDepositProfile } from '@/banking/deposits/depositApi';
import { getDepositIcon } from '@/banking/deposits/depositDisplay';
import { Direction, PAYMENT_TYPE } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { Beneficiary } from '@/banking/payments/Beneficiary';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';
import { ConfirmationNotAllowedPanel } from '@/banking/payments/PaymentConfirmationPane';
import { confirmPayment, deletePayments } from '@/banking/payments/paymentApi';
import { offers } from '@/banking/payments/paymentLists';
import { PaymentActions } from '@/banking/payments/paymentRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { formatDate } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { failure, unknownOutcome } from '@/core/graphql/request';
import { formatMoney, isPositive } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useProfileSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { isChildDeposit, type Transfer } from './transferRules';

type Props = ScreenProps<'DigitalSaverPaymentConfirmation'>;

const trackStep = ({ type, deposit }: Transfer, step: 'confirm' | 'cancel' | 'payment made') => {
  const product = isChildDeposit(deposit.depositAgreement) ? 'Child deposit' : 'Coinvale';
  const withdrawal = `${product} withdraw${step === 'payment made' ? '' : ' money'}`;
  registerMatomoEvent(
    'Savings',
    `${type === Direction.IN ? 'Coinvale add money' : withdrawal} ${step} button clicked`,
  );
};

const Confirmation = ({ transfer, route, navigation }: Props & { transfer: Transfer }) => {
  const order = useSelector(({ paymentOrder }) => paymentOrder.order);
  const { accounts, customerName } = useProfileSelector();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  const { method, showFeesInfo } = route.params ?? {};
  const agreement = transfer.deposit.depositAgreement;
  const { remitterAccount, beneficiaryAccount, charges } = order;
  const isIn = transfer.type === Direction.IN;
  const isChild = isChildDeposit(agreement);
  const mayConfirm = offers(order, PaymentActions.APPROVE);
  const payerLabel = getAccountLabel(accounts, remitterAccount.accountNumber, remitterAccount.currency);
  const depositLabel = isChild ? undefined : t('digitalSaver.overview.title');

  const navigateToOverview = () => {
    if (isChild) navigation.navigate('ChildDepositDetailsView', { id: agreement.depositId });
    else navigation.navigate('DigitalSaverOverview', { agreementId: agreement.depositId });
  };

  const reload = () => {
    emit(Events.RELOAD_PAYMENTS);
    return reloadDeposits((isIn ? remitterAccount : beneficiaryAccount).accountNumber);
  };

  const send = async () => {
    trackStep(transfer, 'confirm');
    const outcome = await confirmPayment(order);
    if (!outcome.ok && outcome.error.isOutcomeUnknown) {
      // The money may have moved all the same, so the form must not be sent again.
      navigateToOverview();
      return unknownOutcome('paymentConfirmForm.outcomeUnknown');
    }
    if (!outcome.ok) return outcome;
    if (!outcome.data.isCompleted) return failure('refused');
    trackStep(transfer, 'payment made');
    navigateToOverview();
    const message =
      method === PAYMENT_TYPE.FAST
        ? t('digitalSaver.payment.paymentConfirmed')
        : t('digitalSaver.payment.futurePaymentConfirmed');
    void showToast(message, ToastStyle.SUCCESS);
  };
  const { run: submit, isRunning } = useBankAction(send, { reload });

  const removal = useBankAction(
    async () => {
      const outcome = await deletePayments([order.id ?? '']);
      if (!outcome.ok) return outcome;
      navigateToOverview();
      void showToast(t('creditCard.paymentCanceled'), ToastStyle.SUCCESS);
    },
    { reload },
  );
  const isBusy = isRunning || removal.isRunning;

  const cancel = async () => {
    trackStep(transfer, 'cancel');
    const isCancelled = await confirm({
      title: t('paymentConfirmForm.cancelTitle'),
      status: 'warning',
    });
    if (isCancelled) await removal.run();
  };

  return (
    <Screen
      title={isIn && !isChild ? t('digitalSaver.overview.settings.moneyInConfirmationTitle') : undefined}
      backDisabled={isBusy}
      contentStyle={styles.content}
      footer={
        <>
          <PrimaryButton
            title={t(mayConfirm ? 'digitalSaver.payment.confirm' : 'paymentConfirmForm.continue')}
            loading={isRunning}
            disabled={removal.isRunning}
            handleClick={mayConfirm ? submit : navigateToOverview}
          />
          <TransparentButton
            title={t('creditCard.transferToCurrentAccount.cancelButton')}
            disabled={isRunning}
            loading={removal.isRunning}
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
      {isChild && !isIn && showFeesInfo ? <InfoBanner text={t('digitalSaver.payment.feesInfo')} /> : null}
      <Facts
        rows={[
          [t('digitalSaver.payment.paymentDate'), formatDate(order.dueDate)],
          [t('digitalSaver.payment.remitterName'), customerName],
          [t('digitalSaver.payment.description'), order.description],
          [
            t('digitalSaver.payment.fee'),
            isPositive(charges) && formatMoney(charges),
            { valueAutomationId: AutomationIds.coinvale.charges },
          ],
        ]}
      />
    </Screen>
  );
};

export const DigitalSaverPaymentConfirmation = (props: Props) => {
  const { params } = props.route;
  const query = useGetDepositProfile(params?.id);
  const { t } = useTranslation();
  if (!params) return <Redirect to="moreTab" />;
  return (
    <WithRecord
      query={query}
      title={t('digitalSaver.overview.settings.moneyInConfirmationTitle')}
      start="moreTab"
    >
      {(deposit) => <Confirmation {...props} transfer={{ type: params.type, deposit }} />}
    </WithRecord>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.medium },
});
