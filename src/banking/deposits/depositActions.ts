// Changes deposits. The functions return outcomes, and show nothing.

import { refuseUnreadable } from '@/banking/unreadable';
import { withLatest } from '@/core/changes/withLatest';
import { type CalendarDay, nowInModelFormat } from '@/core/dates';
import type { Bank, BankReader } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { isCompany } from '@/core/store/profileRecords';
import { getState } from '@/core/store/store';
import {
  hasSameSettings,
  isDraftOf,
  type Termination,
  toInputModifyDeposit,
  toInputTerminateDeposit,
} from './depositInputs';
import { readDepositProfile, selectList } from './depositQueries';
import {
  awaitsSignatory,
  CancellationType,
  type DepositAgreement,
  type DepositProfile,
  DepositStateCode,
  DepositTypeCode,
  hasEnded,
  isConcluded,
  isDepositType,
  withAgreement,
} from './depositRecords';
import {
  initiateDeposit,
  initiateDepositActivation,
  initiateDepositV2,
  modifyDeposit,
  recordOf,
  terminateDeposit,
} from './deposits.changes';
import {
  GetDepositListV3Document,
  type InputInitiateDeposit,
  type ModifyDepositMutation,
} from './deposits.generated';

const isForCompany = () => isCompany(getState().profile.currentProfile);

export type CreatedDeposit = Pick<DepositAgreement, 'depositId' | 'immutableHash'> &
  Partial<Pick<DepositAgreement, 'depositState'>>;

/** Finds the agreement that an earlier try has made without an answer: it waits in the list for its signature. */
const findDraft = async (
  bank: BankReader,
  input: InputInitiateDeposit,
): Promise<CreatedDeposit | false | undefined> => {
  const list = await bank.query(GetDepositListV3Document, { select: selectList });
  if (!list.ok) return undefined;
  for (const { depositId, depositState } of list.data.deposits) {
    if (depositState !== DepositStateCode.WAITING_FOR_SIGNATURE) continue;
    const record = await readDepositProfile(bank, depositId);
    if (!record.ok) return undefined;
    const { depositAgreement: draft } = record.data;
    if (!awaitsSignatory(draft, isForCompany()) && isDraftOf(input, record.data)) return draft;
  }
  return false;
};

/** Resolves with the new saver's id. */
export const openSaver = (bank: Bank, input: InputInitiateDeposit) =>
  bank.change(initiateDeposit, {
    variables: { initiateDeposit: input },
    select: (data) => data.initiateDeposit || undefined,
    findMade: async (reader) => {
      const found = await findDraft(reader, input);
      return found ? found.depositId : found;
    },
  });

/** Resolves with the new deposit's id and hash. */
export const openDeposit = (bank: Bank, input: InputInitiateDeposit) =>
  bank.change(initiateDepositV2, {
    variables: { initiateDeposit: input },
    select: (data): CreatedDeposit | null => data.initiateDepositV2,
    failureOf: ({ depositId }) => !depositId,
    findMade: (reader) => findDraft(reader, input),
  });

/** Runs once the user's earlier changes of the deposit have ended, with the record as they have left it. */
export const withLatestDeposit = <Result>(
  bank: Bank,
  shown: DepositProfile,
  change: (latest: DepositProfile) => Promise<Result>,
) => {
  const { depositId, immutableHash: version } = shown.depositAgreement;
  const reload = () => readDepositProfile(bank, depositId);
  return withLatest(bank, { record: recordOf(depositId), shown, version, reload }, change);
};

/** Whether the record says that a change without an answer, or a refused repeat of it, has been made. */
const findMade = (id: string, isMade: (deposit: DepositProfile) => boolean) => async (reader: BankReader) => {
  const record = await readDepositProfile(reader, id);
  return record.ok && isMade(record.data);
};

/** A children's deposit needs no signature. */
export const activateDeposit = (
  bank: Bank,
  { depositId: id, immutableHash, depositState }: CreatedDeposit,
  signatureContainerId?: string,
  { activationDate = nowInModelFormat() }: { activationDate?: CalendarDay } = {},
) => {
  // The money moves on the first day, and a company's may have to wait for another signatory.
  const effect = activationDate > nowInModelFormat() || isForCompany() ? 'accepted' : 'made';
  return bank.change(initiateDepositActivation, {
    variables: { id, signatureContainerId, immutableHash, activationDate },
    select: (data) => data.initiateDepositActivation,
    effectOf: () => effect,
    // Only a new state proves it: a saver that is pending already can be activated again, with another rule.
    findMade: findMade(
      id,
      ({ depositAgreement: made }) => isConcluded(made) && made.depositState !== depositState,
    ),
  });
};

export interface DepositEdit {
  edit: (deposit: DepositProfile) => DepositProfile;
  /** Resolves with the container id of the signature. */
  sign?: (edited: DepositProfile) => Promise<Outcome<string>>;
}

/** A saver's rule is sent with the cards and accounts that feed it: unread ones would be removed. */
export const refuseUnreadDeposit = ({ lacksLinks, depositAgreement }: DepositProfile) =>
  refuseUnreadable({ lacksTerms: lacksLinks && Boolean(depositAgreement.digitalSaverRuleType) });

/** Applies `edit` to the latest record, so that the user's earlier changes stay. */
export const changeDeposit = (bank: Bank, shown: DepositProfile, { edit, sign }: DepositEdit) =>
  withLatestDeposit(bank, shown, async (latest) => {
    const edited = edit(latest);
    const unread = refuseUnreadDeposit(edited);
    if (unread) return unread;
    const signed = await sign?.(edited);
    if (signed && !signed.ok) return signed;
    const approved = signed ? withAgreement(edited, { signatureContainerId: signed.data }) : edited;
    return bank.change(modifyDeposit, {
      variables: { modifyDeposit: toInputModifyDeposit(approved) },
      // For the other kinds, the bank returns nothing, which would be taken for a failure.
      ...(isDepositType(latest.depositAgreement, DepositTypeCode.CHILD) && {
        select: (data: ModifyDepositMutation) => Boolean(data.modifyDeposit),
      }),
      findMade: findMade(latest.depositAgreement.depositId, (made) => {
        const wanted = edit(made);
        return !refuseUnreadDeposit(wanted) && hasSameSettings(wanted, made);
      }),
    });
  });

export const endDeposit = (bank: Bank, shown: DepositProfile, termination: Termination) => {
  const end = (latest: DepositProfile) => {
    const { depositId, depositState } = latest.depositAgreement;
    const isMade = ({ depositAgreement: made }: DepositProfile) =>
      made.depositState !== depositState &&
      // An end that is ordered for later isn't the immediate one that was sent, but somebody else's.
      (made.depositState === DepositStateCode.TERMINATION_ORDERED
        ? termination.type !== CancellationType.FAST
        : hasEnded(made));
    return bank.change(terminateDeposit, {
      variables: { inputTerminateDeposit: toInputTerminateDeposit(latest, termination) },
      findMade: findMade(depositId, isMade),
    });
  };
  // Without a signature, the deposit isn't in force yet, and is ended at once: if this waited for an
  // activation that has no answer, the deposit would come into force first.
  return termination.signatureContainerId ? withLatestDeposit(bank, shown, end) : end(shown);
};
