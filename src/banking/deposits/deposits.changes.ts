/*
 * Declares what each deposit mutation means, worked out from the variables that are sent, and
 * which events it touches. Initiating means a draft of the user's choices, as there is no deposit
 * to name yet. The other changes name their deposit through `recordOf`, and activation and
 * modification add its hash as the version they were based on.
 */
import { MONEY } from '@/banking/requests/touched';
import { concludes, declareChange, drafts, ends, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { DepositTypeCode, isDepositType } from './depositRecords';
import {
  InitiateDepositActivationDocument,
  InitiateDepositDocument,
  InitiateDepositV2Document,
  type InputInitiateDeposit,
  ModifyDepositDocument,
  TerminateDepositDocument,
} from './deposits.generated';

const DEPOSITS = [Events.RETECH_DEPOSITS];

/**
 * The changes below must share this form: otherwise two changes to deposit 7 would seem to concern
 * different records.
 */
export const recordOf = (depositId: string | null | undefined) => `deposit ${depositId}` as const;

/** Only a term deposit's first day is the user's choice. The others begin on the day they are sent. */
const chosenIn = (deposit: InputInitiateDeposit | null | undefined) => {
  const { depositType } = deposit ?? {};
  const hasChosenDay = depositType && isDepositType({ depositType }, DepositTypeCode.TERM);
  // Without this, the same saver sent on 10 May and again on 11 May would look like two different
  // drafts.
  return hasChosenDay ? deposit : { ...deposit, activationDate: undefined };
};

export const initiateDeposit = declareChange(InitiateDepositDocument, {
  means: (sent) => drafts(chosenIn(sent.initiateDeposit)),
  touches: DEPOSITS,
});

export const initiateDepositV2 = declareChange(InitiateDepositV2Document, {
  means: (sent) => drafts(chosenIn(sent.initiateDeposit)),
  touches: DEPOSITS,
});

/** Also undoes a termination. */
export const initiateDepositActivation = declareChange(InitiateDepositActivationDocument, {
  means: ({ id, immutableHash }) => ({ ...concludes(recordOf(id)), version: immutableHash }),
  touches: MONEY,
});

export const modifyDeposit = declareChange(ModifyDepositDocument, {
  means: (sent) => {
    // The hash goes along separately as the version, and the signature container is left out, so
    // that neither counts as something the user chose.
    const { immutableHash, signatureContainerId: _, ...chosen } = sent.modifyDeposit ?? {};
    return sets(recordOf(chosen.depositId), chosen, immutableHash);
  },
  touches: DEPOSITS,
});

export const terminateDeposit = declareChange(TerminateDepositDocument, {
  means: (sent) => ({ ...ends(recordOf(sent.inputTerminateDeposit?.depositId)), isUrgent: true }),
  // The standing orders into it end, too.
  touches: [...MONEY, Events.REFETCH_REGULAR_PAYMENTS],
});
