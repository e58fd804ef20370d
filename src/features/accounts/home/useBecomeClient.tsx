// Leads to the internet bank's pages on which a person or a company opens an account.
import { useAction } from '@/banking/requests/useAction';
import { IBANK_ROOT, ibankUri } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { showBankPage } from '@/ui/web/bankPage';
import type { WebViewMessage } from '@/ui/web/pageMessages';

/** `onBecameClient` is called when the person or company has become a customer. */
export const useBecomeClient = (onBecameClient: () => void) => {
  const isCompany = useIsCompany();
  const modals = useModalProvider();
  const { t } = useTranslation();

  return useAction(async (bank) => {
    registerMatomoEvent('Overview', 'Become client button click', t('becomeClient'));
    const targetUrl = isCompany ? IBANK_ROOT + t('businessOnboardingPage') : ibankUri + t('onboardingPage');
    const isFinal = ({ status }: WebViewMessage) => status === 'OK';
    const message = await showBankPage(modals, { targetUrl, bank, isFinal });
    if (!message) return;
    registerMatomoEvent('Overview', 'User onboarded successfully');
    onBecameClient();
  });
};
