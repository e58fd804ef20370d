import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';

/** Asks for consent to a term deposit's conditions. `change` says what is signed, where no screen does. True once the user has agreed. */
export const useTermsConsent = () => {
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  return async (change?: string) => {
    const isConfirmed = await confirm({
      icon: FileTextIcon,
      title: t('deposits.createDeposit.conditions'),
      details: (
        <>
          {change ? <Text variant="P14Bold">{change}</Text> : null}
          <TextContent text={t('deposits.createDeposit.contractConditions')} />
        </>
      ),
      confirmTitle: t('deposits.createDeposit.consentConfirm'),
      declineTitle: t('deposits.createDeposit.consentDecline'),
    });
    track(`Term deposit terms and conditions ${isConfirmed ? 'Agree' : 'Disagree'} button clicked`);
    return isConfirmed;
  };
};
