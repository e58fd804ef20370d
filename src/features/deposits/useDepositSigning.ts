// Signs deposit documents. Each signing resolves with the container id, or with a failure that carries the text
// to show: return it from a `useAction`.
import { refuseUnreadDeposit } from '@/banking/deposits/depositActions';
import { toInputModifyDeposit } from '@/banking/deposits/depositInputs';
import {
  type CancellationType,
  type DepositProfile,
  DepositTypeCode,
  isDepositType,
} from '@/banking/deposits/depositRecords';
import type { CalendarDay } from '@/core/dates';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import type { SignObject, StartSigning } from '@/features/signing/signSession';
import { reasonOf, useSigning } from '@/features/signing/useSigning';
import type { PlainTextKey } from '@/i18n/keys';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import {
  signDepositAgreement,
  signDepositTerminationAgreement,
  signTermDepositAgreement,
} from './depositSigning.changes';

export const useDepositSigning = () => {
  const { sign } = useSigning();
  const { whenClosed } = useModalProvider();

  const run = async (
    start: StartSigning<SignObject>,
    failureText: PlainTextKey,
  ): Promise<Outcome<string>> => {
    const outcome = await sign({ start, failureMessage: () => null });
    if (outcome.status === 'signed') return { ok: true, data: outcome.containerId };
    // A sign-out cancels the signing too, and needs no message.
    if (!(await whenClosed())) return failure('dropped');
    if (outcome.status === 'cancelled') return failure('refused', failureText);
    return failure('refused', reasonOf(outcome) ?? failureText);
  };

  /** A new agreement, or a changed one. `startDate` is the day on which a new one begins: today, unless given. */
  const signAgreement = async (
    bank: Bank,
    deposit: DepositProfile,
    { failureText, startDate }: { failureText: PlainTextKey; startDate?: CalendarDay },
  ) =>
    refuseUnreadDeposit(deposit) ??
    run((signRequest) => {
      const document = toInputModifyDeposit(deposit);
      const modifyDeposit = { ...document, activationDate: startDate ?? document.activationDate };
      const variables = { signRequest, modifyDeposit };
      return isDepositType(deposit.depositAgreement, DepositTypeCode.DIGITAL_SAVER)
        ? bank.change(signDepositAgreement, { variables, select: (data) => data.signDepositAgreement })
        : bank.change(signTermDepositAgreement, {
            variables,
            select: (data) => data.signTermDepositAgreement,
          });
    }, failureText);

  const signTermination = (bank: Bank, id: string, cancellationType: CancellationType) =>
    run(
      (signRequest) =>
        bank.change(signDepositTerminationAgreement, {
          variables: { signRequest, id, cancellationType },
          select: (data) => data.signDepositTerminationAgreement,
        }),
      'digitalSaver.settings.terminationCancelled',
    );

  return { signAgreement, signTermination };
};
