import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emitAndWait } from '@/core/events';
import type { AccountReference } from './accountSelection';
import { ModifyAccountNameDocument } from './accountSelection.generated';

export const useAccountNameUpdate = () => {
  const { run, isRunning } = useBankMutation(ModifyAccountNameDocument, {
    select: (data) => data.modifyAccountName,
    reload: () => emitAndWait(Events.RELOAD_PROFILE),
  });

  const modifyAccountName = ({ accountNumber, currency }: AccountReference, accountName: string) =>
    run({ modifyAccountNameInput: { accountNumber, accountCurrency: currency, accountName } });

  return { modifyAccountName, loading: isRunning };
};
