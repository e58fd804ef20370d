// Opens the internet bank's page for payments abroad, filled from a payment.

import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import { Events, emit } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { FOREIGN_PAYMENT_PAGE } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { noop } from '@/core/values';
import type { Translate } from '@/i18n/keys';
import { ToastStyle } from '@/ui/feedback/Toast';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { getHandoverUrl } from '@/ui/web/handover';
import { WebViewContent } from '@/ui/web/WebViewContent';

type Payment = Partial<PaymentOrder>;

/** The page's own names for its query parameters. */
const toQuery = (customerNumber: string, payment: Payment) => {
  const fields = {
    ProfileID: customerNumber,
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

interface ContentProps {
  uri: string;
  token: string;
  onPaid: () => void;
}

const ForeignPaymentModalContent = ({ uri, token, onPaid }: ContentProps) => (
  <WebViewContent
    uri={uri}
    token={token}
    handleEvent={({ message }) => {
      if (message !== 'pmtSuccess') return;
      registerMatomoEvent('Foreign payment', 'Foreign payment success');
      emit(Events.RELOAD_PROFILE);
      onPaid();
    }}
  />
);

/** Resolves to whether the payment was made. Rejects when the handover fails. */
export const showForeignPaymentView = async (
  customerNumber: string,
  payment: Payment,
  { showSheet, showToast }: Pick<ModalOperations, 'showSheet' | 'showToast'>,
  accessToken: string,
  t: Translate,
) => {
  const query = toQuery(customerNumber, payment);
  const page = `${FOREIGN_PAYMENT_PAGE}${t('ibankLangSuffix')}?${query}`;
  const handoverUrl = await directBank.waitFor(() => getHandoverUrl(page, accessToken));
  if (!handoverUrl) return false;
  const uri = `${handoverUrl}&${query}`;
  let isPaid = false;
  await showSheet(({ onClose }) => (
    <ForeignPaymentModalContent
      uri={uri}
      token={accessToken}
      onPaid={() => {
        isPaid = true;
        onClose();
      }}
    />
  ));
  // The user may have paid, and closed the page before it could say so.
  emit(Events.UPDATE_ACCOUNT_BALANCE);
  if (!isPaid) return false;
  const isBill = payment.clazz === PaymentClass.EBILL;
  showToast(
    t(isBill ? 'automatedPayments.paymentDone' : 'paymentConfirmForm.paymentDone'),
    ToastStyle.SUCCESS,
  ).catch(noop);
  return true;
};
