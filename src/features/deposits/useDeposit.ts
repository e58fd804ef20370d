// One deposit, and its changes.
import { useState } from 'react';
import { modifyDeposit, useGetDepositProfile } from '@/banking/deposits/depositApi';
import { type DepositAgreement, type DepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import { failure, type Outcome } from '@/core/graphql/request';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

export type ChangeDeposit = (
  changes: Partial<DepositAgreement>,
  successText: PlainTextKey,
) => Promise<Outcome<string>>;

/** Optimistic: a change shows at once, and is rolled back if the bank refuses it. */
export const useDeposit = (id: string) => {
  const query = useGetDepositProfile(id);
  // Holds until the next result replaces the one that it was based on.
  const [edit, setEdit] = useState<{ base?: DepositProfile; deposit: DepositProfile }>();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  const base = query.data;
  const deposit = edit && edit.base === base ? edit.deposit : base;

  const change: ChangeDeposit = async (changes, successText) => {
    if (!deposit) return failure('dropped');
    const changed = withAgreement(deposit, changes);
    setEdit({ base, deposit: changed });
    const outcome = await modifyDeposit(changed);
    setEdit({
      base,
      deposit: outcome.ok ? withAgreement(changed, { immutableHash: outcome.data }) : deposit,
    });
    if (outcome.ok) void showToast(t(successText), ToastStyle.SUCCESS);
    return outcome;
  };

  return { query: { ...query, data: deposit }, change };
};
