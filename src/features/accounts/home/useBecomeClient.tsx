// Leads to the internet bank's pages on which a person or a company opens an account.

import { IBANK_ROOT, ibankUri } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationTokenSelector, useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { getHandoverUrl } from '@/ui/web/handover';
import { WebViewContent } from '@/ui/web/WebViewContent';

/** `onBecameClient` is called when the person or company has become a customer. */
export const useBecomeClient = (onBecameClient: () => void) => {
  const isCompany = useIsCompany();
  const { accessToken = '' } = useAuthenticationTokenSelector();
  const { showSheet } = useModalProvider();
  const { showErrorMessage, showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();

  return async () => {
    registerMatomoEvent('Overview', 'Become client button click', t('becomeClient'));
    const page = isCompany ? IBANK_ROOT + t('businessOnboardingPage') : ibankUri + t('onboardingPage');
    try {
      const uri = await getHandoverUrl(page, accessToken);
      if (!uri) return;
      void showSheet(({ onClose }) => (
        <WebViewContent
          uri={uri}
          token={accessToken}
          handleEvent={({ status }) => {
            if (status !== 'OK') return;
            registerMatomoEvent('Overview', 'User onboarded successfully');
            onBecameClient();
            onClose();
          }}
        />
      ));
    } catch (failure) {
      if (typeof failure === 'string') showErrorMessage(failure);
      else showTechnicalError();
    }
  };
};
