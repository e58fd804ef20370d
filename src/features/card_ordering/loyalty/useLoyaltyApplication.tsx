// The loyalty card application: the internet bank's page in a sheet, and what follows its verdict.
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import { CUSTOMER_SUPPORT_NUMBER, CUSTOMER_SUPPORT_OPEN_HOURS, OV_APPL_PAGE } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { resultCodeOf, showBankPage } from '@/ui/web/bankPage';
import { GetAppProfileOvContractDocument } from './loyalty.generated';
import { awaitsSignature, selectContract } from './loyaltyContract';
import { OvPlussContractView } from './OvPlussContractView';

const ACTION = 'Order new OV+ webview redirection';

const support = { phoneNumber: CUSTOMER_SUPPORT_NUMBER, openHours: CUSTOMER_SUPPORT_OPEN_HOURS };

/** Returns the function that opens the application or, once that is approved, the contract still to be signed. */
export const useLoyaltyApplication = () => {
  const { t } = useTranslation();
  const modals = useModalProvider();

  // Joins the lines into one toast, which does not close by itself because autoClose is off.
  const showFailure = (...lines: string[]) =>
    void modals.showToast(lines.join('\n'), ToastStyle.ERROR, { autoClose: false });

  const showContract = () =>
    void modals.showSheet(({ onClose }) => <OvPlussContractView onClose={onClose} />, {
      name: t('ovCard.orderNew.agreementPreview'),
    });

  // Acts on the page's result code. A code outside these four falls through the switch and shows
  // nothing, so closing the page without a recognised verdict stays silent.
  const followVerdict = (verdict: string) => {
    switch (verdict) {
      case 'previewApplication':
        return showContract();
      case 'noRights':
        return showFailure(
          t('ovCard.orderNew.forbidden.title'),
          t('ovCard.orderNew.forbidden.details', support),
        );
      case 'riaRejected':
        return emit(Events.RIA_FORBIDDEN_USER);
      case 'riaError':
        return showFailure(t('ovCard.orderNew.ria.error.title'), t('ovCard.orderNew.ria.error.details'));
    }
  };

  const application = useAction(async (bank) => {
    // The contract is read first so that an application already approved goes straight to signing.
    // A failed read does not stop the flow: contract.ok is false, and the bank's page opens as it
    // does for a contract with nothing to sign.
    const contract = await bank.query(GetAppProfileOvContractDocument, { select: selectContract });
    if (contract.ok && awaitsSignature(contract.data)) return showContract();
    const message = await showBankPage(modals, {
      bank,
      targetUrl: OV_APPL_PAGE + t('ibankLangSuffix'),
      // Both fields must match: a message with 'ovapplDone' but another status does not count as
      // final.
      isFinal: ({ done, status }) => done === 'ovapplDone' && status === 'OK',
    });
    registerMatomoEvent('Order new OV+', 'Webview closed');
    // Any message reloads the profile, whatever its verdict, and does so before the verdict is
    // followed.
    if (message) emit(Events.RELOAD_PROFILE);
    followVerdict(resultCodeOf(message));
  });

  return async () => {
    registerMatomoEvent('Order new Card', ACTION);
    await application.run();
  };
};
