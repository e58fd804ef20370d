// The internet bank's own credit-card application, as an alternative to the one in the order sheet.
import { CaseStatus } from '@/banking/offers/offerRecords';
import type { CustomerType } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import {
  CREDIT_APPL_PAGE,
  CREDIT_BUSINESS_APPL_PAGE,
  CUSTOMER_SUPPORT_NUMBER,
  CUSTOMER_SUPPORT_OPEN_HOURS,
} from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { isCompany } from '@/core/store/profileRecords';
import type { Translate } from '@/i18n/keys';
import { ToastStyle } from '@/ui/feedback/Toast';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { resultCodeOf, showBankPage, textAt } from '@/ui/web/bankPage';
import type { WebViewMessage } from '@/ui/web/pageMessages';

export const creditPageOutcome = (message: WebViewMessage | undefined, isCompany: boolean) => {
  const caseStatus = textAt(message, 'kestroResponse', 'applicationResponse', 'caseStatus');
  const code = resultCodeOf(message);
  if (caseStatus === CaseStatus.MANUAL_PROCESSING) return 'received';
  if (caseStatus === CaseStatus.TERMINATED) return 'declined';
  if (isCompany && code.includes('Submitted') && message?.status === 'OK') return 'submitted';
  if (code === 'riaRejected') return 'notEligible';
  return code === 'riaError' ? 'failed' : undefined;
};

const support = { phoneNumber: CUSTOMER_SUPPORT_NUMBER, openHours: CUSTOMER_SUPPORT_OPEN_HOURS };

/** Resolves once the page has closed and its outcome is shown. Rejects when the handover fails. */
export const showCreditWebView = async (
  modals: Pick<ModalOperations, 'showSheet' | 'showToast'>,
  accessToken: string | undefined,
  customerType: CustomerType,
  t: Translate,
) => {
  const isForCompany = isCompany({ customerType });
  const page = isForCompany ? CREDIT_BUSINESS_APPL_PAGE : CREDIT_APPL_PAGE;
  const message = await showBankPage(
    modals,
    { targetUrl: `${page}${t('ibankLangSuffix')}?`, bank: directBank },
    accessToken ?? '',
  );
  if (message) emit(Events.RELOAD_PROFILE);
  registerMatomoEvent('Order new credit card', 'Webview closed');

  const showSuccess = (...lines: string[]) => void modals.showToast(lines.join('\n'), ToastStyle.SUCCESS);
  const showFailure = (...lines: string[]) =>
    void modals.showToast(lines.join('\n'), ToastStyle.ERROR, { autoClose: false });

  switch (creditPageOutcome(message, isForCompany)) {
    case 'received':
      showSuccess(t('creditCard.sent.title'), t('creditCard.sent.details'));
      break;
    case 'declined':
      showFailure(t('creditCard.sent.title'), t('creditCard.sent.terminated_details'));
      break;
    case 'submitted':
      showSuccess(t('creditCard.sent.titleCompany'), t('creditCard.sent.detailsCompany'));
      break;
    case 'notEligible':
      emit(Events.RIA_FORBIDDEN_USER);
      break;
    case 'failed':
      showFailure(t('ovCard.orderNew.ria.error.title'), t('ovCard.orderNew.ria.error.details', support));
  }
  return true;
};
