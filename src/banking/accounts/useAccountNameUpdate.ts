import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emitAndWait } from '@/core/events';
import { useTranslation } from '@/i18n/useTranslation';
import type { AccountReference } from './accountSelection';
import { ModifyAccountNameDocument } from './accountSelection.generated';

export const useAccountNameUpdate = () => {
  const { t } = useTranslation();
  const { run, isRunning } = useBankMutation(ModifyAccountNameDocument, {
    select: (data) => data.modifyAccountName,
    name: ({ modifyAccountNameInput }) =>
      `${t('accountDetailsView.accountName')} ${modifyAccountNameInput?.accountName}`,
    reload: () => emitAndWait(Events.RELOAD_PROFILE),
  });

  const modifyAccountName = ({ accountNumber, currency }: AccountReference, accountName: string) =>
    run({ modifyAccountNameInput: { accountNumber, accountCurrency: currency, accountName } });

  return { modifyAccountName, loading: isRunning };
};
