/*
 * Has an e-bill agreement signed and, when that fails, offers to try again with the same
 * agreement. The caller gets either a container id to send on to the bank or undefined, on which
 * it must stop.
 */
import type { Bank } from '@/core/graphql/bank';
import { reasonOf, useSigning } from '@/features/signing/useSigning';
import { failureMessage, usesDefaultMessage } from '@/features/standing/signingFailure';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { EBillAgreement } from './eBillAgreements';
import { signEBillContract } from './eBillApi';

/** Signs an e-bill agreement, again as often as the user wants after a failure. */
export const useBillSigning = (failureTitle: string) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { sign } = useSigning();

  /** Resolves with the signature's container id, or with undefined if there is none. */
  const signAgreement = async (bank: Bank, agreement: EBillAgreement): Promise<string | undefined> => {
    const outcome = await sign({
      start: (signRequest) => signEBillContract(bank, agreement, signRequest),
      failureMessage,
    });
    if (outcome.status === 'signed') return outcome.containerId;
    // A user who cancelled is not asked about a retry, nor is one whose outcome falls under
    // usesDefaultMessage.
    if (outcome.status === 'cancelled' || usesDefaultMessage(outcome)) return undefined;
    const wantsRetry = await confirm({
      details: reasonOf(outcome),
      showCloseButton: true,
      buttons: 'confirmOnly',
      status: 'failure',
      title: failureTitle,
      confirmTitle: t('ebillContract.tryAgain'),
    });
    // Calls itself, so each retry is a fresh signing that can fail and be offered again, without
    // repeating the caller's earlier steps.
    return wantsRetry ? signAgreement(bank, agreement) : undefined;
  };

  return { signAgreement };
};
