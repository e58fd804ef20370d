// Opens the internet bank's page for payments abroad, filled from a payment.

import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { Events, emit } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { selectCustomerNumber } from '@/core/graphql/request';
import { FOREIGN_PAYMENT_PAGE } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { getHandoverUrl } from '@/ui/web/handover';
import { WebViewContent } from '@/ui/web/WebViewContent';

type Payment = Partial<PaymentOrder>;

/** The page's own names for its query parameters. */
const toQuery = (payment: Payment) => {
  const fields = {
    ProfileID: selectCustomerNumber(getState()),
    KontoNumber: payment.remitterAccount?.accountNumber,
    SaajaNimi: payment.beneficiaryName,
    SaajaKonto: payment.beneficiaryAccount?.accountNumber,
    MakseSumma: payment.amount?.value.replace('-', ''),
    Vaaring: payment.amount?.currency,
    ViiteNumber: payment.beneficiaryReference,
    MaksePohjus: payment.description,
    MakseTyyp: 'T',
    SaajaPank: payment.beneficiaryAgentName,
    SaajaPangaRiik: payment.beneficiaryAgentCountryCode,
    SaajaPankAadress: payment.beneficiaryBankAddress,
    SaajaResidentsus: payment.beneficiaryCountryCode,
    SWIFT: payment.beneficiaryAgent,
    SaajaAadress: payment.beneficiaryAddress,
  };
  return Object.entries(fields)
    .map(([name, value = '']) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
};

/** In seconds. */
const TIME_FOR_ADVICE = 12;

/** Resolves to whether the payment was made. Rejects when the handover fails. */
export const showForeignPaymentView = async (
  payment: Payment,
  { showSheet, showToast }: Pick<ModalOperations, 'showSheet' | 'showToast'>,
) => {
  const { accessToken = '' } = getState().tokens;
  const query = toQuery(payment);
  const page = `${FOREIGN_PAYMENT_PAGE}${t('ibankLangSuffix')}?${query}`;
  const handoverUrl = await directBank.waitFor(() => getHandoverUrl(page, accessToken));
  if (!handoverUrl) return false;
  const uri = `${handoverUrl}&${query}`;
  let isPaid = false;
  let loadedPages = 0;
  await showSheet(({ onClose }) => (
    <WebViewContent
      uri={uri}
      token={accessToken}
      onLoad={() => {
        loadedPages += 1;
      }}
      handleEvent={({ message }) => {
        if (message !== 'pmtSuccess') return;
        registerMatomoEvent('Foreign payment', 'Foreign payment success');
        emit(Events.RELOAD_PROFILE);
        isPaid = true;
        onClose();
      }}
    />
  ));
  // The user may have paid, and closed the page before it could say so.
  emit(Events.UPDATE_ACCOUNT_BALANCE);
  if (!isPaid) {
    // The form is the first page. Of those after it, the one that says "paid" may have been lost.
    if (loadedPages > 1)
      void showToast(t('paymentForm.foreignPayment.mayBeMade'), ToastStyle.WARNING, {
        mustBeRead: true,
        autoCloseTimeout: TIME_FOR_ADVICE,
      });
    return false;
  }
  const isBill = payment.clazz === PaymentClass.EBILL;
  const done = t(isBill ? 'automatedPayments.paymentDone' : 'paymentConfirmForm.paymentDone');
  void showToast(done, ToastStyle.SUCCESS);
  return true;
};
