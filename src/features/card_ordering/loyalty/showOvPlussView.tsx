// The loyalty card application: the internet bank's page in a sheet, and what follows its verdict.
import { Events, emit } from '@/core/events';
import { CUSTOMER_SUPPORT_NUMBER, CUSTOMER_SUPPORT_OPEN_HOURS, OV_APPL_PAGE } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { resultCodeOf, showBankPage } from '@/ui/web/bankPage';
import { OvPlussContractView } from './OvPlussContractView';

type Modals = Pick<ModalOperations, 'showSheet' | 'showToast'>;

/**
 * Turns the verdict into what the customer sees next. A verdict not listed here does nothing,
 * which also covers a page closed before it gave one.
 */
const followVerdict = (verdict: string, { showSheet, showToast }: Modals) => {
  // Stays until it is dismissed, as the lines explain why there will be no card.
  const showFailure = (...lines: string[]) =>
    showToast(lines.join('\n'), ToastStyle.ERROR, { autoClose: false });
  const support = { phoneNumber: CUSTOMER_SUPPORT_NUMBER, openHours: CUSTOMER_SUPPORT_OPEN_HOURS };
  switch (verdict) {
    case 'previewApplication':
      return showSheet(({ onClose }) => <OvPlussContractView onClose={onClose} />);
    case 'noRights':
      return showFailure(
        t('ovCard.orderNew.forbidden.title'),
        t('ovCard.orderNew.forbidden.details', support),
      );
    // Leaves the message to whoever listens for this event.
    case 'riaRejected':
      return emit(Events.RIA_FORBIDDEN_USER);
    case 'riaError':
      return showFailure(t('ovCard.orderNew.ria.error.title'), t('ovCard.orderNew.ria.error.details'));
  }
};

/** Resolves once the page's sheet has closed. Rejects, with nothing opened, when the handover fails. */
export const showOvPlussView = async (modals: Modals, token: string) => {
  const message = await showBankPage(
    modals,
    {
      targetUrl: OV_APPL_PAGE + t('ibankLangSuffix'),
      // Other messages don't end the application: `ovapplDone` with the status PENDING is passed
      // over.
      isFinal: ({ done, status }) => done === 'ovapplDone' && status === 'OK',
    },
    token,
  );
  registerMatomoEvent('Order new OV+', 'Webview closed');
  // Without a final message the customer has only closed the page, so the profile isn't reloaded.
  if (message) emit(Events.RELOAD_PROFILE);
  // Not awaited, so the caller goes on while the contract is still open.
  void followVerdict(resultCodeOf(message), modals);
};
