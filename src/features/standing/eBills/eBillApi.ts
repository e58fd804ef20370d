// Reads and changes e-bill agreements. The changes return outcomes and show nothing.
import { markUnreadable } from '@/banking/unreadable';
import { endDoubts } from '@/core/changes/doubts';
import { withLatest } from '@/core/changes/withLatest';
import { nowInModelFormat } from '@/core/dates';
import { Events } from '@/core/events';
import type { Bank, BankReader } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { getState } from '@/core/store/store';
import {
  type EBillAgreement,
  type EBillReference,
  findAgreement,
  findInForce,
  hasSelectedDay,
  isManual,
  selectAgreements,
  toInitiateEBillAgreement,
} from './eBillAgreements';
import { hasSameTerms } from './eBillForm';
import {
  confirmEBillAgreement,
  deleteEBillAgreement,
  initiateEBillAgreement,
  modifyEBillAgreement,
  recordOf,
  signEBillContractV2,
} from './eBills.changes';
import {
  CheckModifyEBillAgreementDocument,
  GetEBillAgreementsDocument,
  GetSellerContractListDocument,
  type SignRequest,
} from './eBills.generated';

/** The fields that a change sends back: it would empty those that couldn't be read. */
const terms = [
  'agreementId',
  'agreementNumber',
  'agreementName',
  'agreementLimit',
  'serviceId',
  'remitterAccount',
  'startDate',
  'endDate',
  'paymentDay',
  'paymentDayType',
] as const;

/**
 * The cached list behind both the overview and the single agreement. It is read again on the
 * reload event.
 */
export const useEBillAgreements = () =>
  useBankQuery(GetEBillAgreementsDocument, {
    // Entries are marked before selectAgreements filters and sorts them, so the marking works on
    // the list as the bank sent it.
    select: (data, errors) =>
      selectAgreements({
        getEBillAgreements: markUnreadable(data.getEBillAgreements, errors, 'getEBillAgreements', ...terms),
      }),
    reloadOn: [Events.RELOAD_E_BILL_AGREEMENTS],
    cache: true,
  });

/** Without all of its terms it isn't shown: it would seem to have no limit, or to be paid by hand. */
export const useEBillAgreement = (reference: EBillReference) => {
  // An undefined `data` has three possible causes: the list isn't there, nothing in it matches, or
  // the match lacks terms. The other query fields still describe the whole list.
  const query = useEBillAgreements();
  const found = query.data && findAgreement(query.data, reference);
  return { ...query, data: found?.lacksTerms ? undefined : found };
};

/**
 * The list for use outside components, in the same form as on screen: agreements never confirmed
 * are left out, and ended ones count as manual. deleteAgreement relies on the latter.
 */
const readAgreements = (bank: BankReader) =>
  bank.query(GetEBillAgreementsDocument, { select: selectAgreements });

/** The agreement in force on the same e-bill. */
export const findOrdered = async (
  bank: BankReader,
  agreement: EBillAgreement,
): Promise<Outcome<{ ordered: EBillAgreement | undefined }>> => {
  // A failed read is handed on as it is, so callers can tell it from a successful read that found
  // no agreement.
  const listed = await readAgreements(bank);
  return listed.ok ? { ok: true, data: { ordered: findInForce(listed.data, agreement) } } : listed;
};

/**
 * Contracts keep their nulls here; mapEBillSellerContractToAgreement puts defaults in their place.
 */
export const useSellerContracts = ({ skip = false } = {}) =>
  useBankQuery(GetSellerContractListDocument, {
    select: (data) => data.getSellerContractList,
    cache: true,
    skip,
  });

/**
 * Read from the store at the moment of the call, so it is the profile current then. Agreements
 * from the list have an empty customer number, which this fills in for initiating and signing.
 */
const remitter = () => {
  const { customerName, customerNumber } = getState().profile.currentProfile;
  return { remitterName: customerName, remitterCustomerNumber: customerNumber };
};

/**
 * The start date is today's even if the form was opened earlier, so it has to come after the
 * spread agreement.
 */
export const initiateAgreement = (bank: Bank, agreement: EBillAgreement) =>
  bank.change(initiateEBillAgreement, {
    variables: {
      eBillAgreement: toInitiateEBillAgreement({
        ...agreement,
        ...remitter(),
        startDate: nowInModelFormat(),
      }),
    },
    // These fields identify the created agreement in the steps that follow. An answer without an
    // id yields undefined.
    select: ({ initiateEBillAgreement: created }) =>
      created?.agreementId
        ? {
            agreementId: created.agreementId,
            agreementNumber: created.agreementNumber ?? '',
            immutableHash: created.immutableHash,
          }
        : undefined,
  });

/**
 * A day left over from another choice is not sent: with payment on the due date and 12 still in
 * the form, the bank gets 0.
 */
export const signEBillContract = (bank: Bank, agreement: EBillAgreement, signRequest: SignRequest) =>
  bank.change(signEBillContractV2, {
    variables: {
      signRequest,
      eBillAgreement: {
        ...agreement,
        ...remitter(),
        paymentDay: hasSelectedDay(agreement) ? agreement.paymentDay : 0,
      },
    },
    select: (data) => data.signEBillContractV2,
  });

/** A manual order has an empty container id. */
export const confirmAgreement = async (
  bank: Bank,
  agreement: EBillAgreement,
  signatureContainerId: string,
) => {
  // Both are empty in a new or renewed agreement, so what initiateAgreement returned must be
  // merged in before this call.
  const { agreementId, immutableHash } = agreement;
  const confirmed = await bank.change(confirmEBillAgreement(agreement), {
    variables: { agreementId, immutableHash, signatureContainerId },
    select: (data) => data.confirmEBillAgreement,
    // Looks for the order by seller and service id, then compares terms, so an agreement in force
    // with another account or day type is not taken for this one. A failed read counts as not
    // found.
    findMade: async (reader) => {
      const found = await findOrdered(reader, agreement);
      const ordered = found.ok ? found.data.ordered : undefined;
      return ordered && hasSameTerms(agreement, ordered);
    },
  });
  // The bank accepts only one for each e-bill, so a repeat does no harm, and needs no question.
  if (!confirmed.ok) await endDoubts([recordOf(agreement)]);
  return confirmed;
};

/** Waits for the user's earlier changes of the agreement, and changes what they have made of it. */
export const withLatestAgreement = <Result>(
  bank: Bank,
  shown: EBillAgreement,
  change: (latest: EBillAgreement) => Promise<Result>,
) => {
  // Finds the agreement by seller and service id, so a changed agreement id doesn't matter. If
  // none is in force any more, that is a refusal.
  const reload = async () => {
    const found = await findOrdered(bank, shown);
    if (!found.ok) return found;
    const { ordered } = found.data;
    return ordered ? { ok: true as const, data: ordered } : failure('refused');
  };
  // The hash tells which version the user saw. The latest agreement may have a newer one, so
  // `change` must send what it is given and not `shown`.
  return withLatest(bank, { record: recordOf(shown), shown, version: shown.immutableHash, reload }, change);
};

export const checkModifyAgreement = (bank: Bank, agreement: EBillAgreement) =>
  bank.query(CheckModifyEBillAgreementDocument, {
    variables: { eBillAgreement: toInitiateEBillAgreement(agreement) },
    select: (data) => data.checkModifyEBillAgreement || undefined,
  });

/**
 * The container id is set after the spread, so it replaces the agreement's own, also when it is
 * null.
 */
export const modifyAgreement = (bank: Bank, agreement: EBillAgreement, signatureContainerId: string | null) =>
  bank.change(modifyEBillAgreement, {
    variables: { eBillAgreement: { ...toInitiateEBillAgreement(agreement), signatureContainerId } },
    select: (data) => Boolean(data.modifyEBillAgreement),
    // The name is compared separately because hasSameTerms leaves it out. Otherwise a mere
    // renaming would seem made while the bank still had the old name.
    findMade: async (reader) => {
      const found = await findOrdered(reader, agreement);
      const ordered = found.ok ? found.data.ordered : undefined;
      const hasName = ordered?.agreementName === agreement.agreementName;
      return ordered && hasName && hasSameTerms(agreement, ordered);
    },
  });

export const deleteAgreement = (bank: Bank, shown: EBillAgreement) =>
  withLatestAgreement(bank, shown, (agreement) =>
    bank.change(deleteEBillAgreement, {
      variables: { eBillAgreement: toInitiateEBillAgreement(agreement) },
      select: (data) => data.deleteEBillAgreement,
      // Made once no automatic agreement is left on this record. One that remains as manual is no
      // obstacle, and ended ones are listed as manual, so they pass too. An empty list passes, but
      // a failed read doesn't.
      findMade: async (reader) => {
        const listed = await readAgreements(reader);
        return (
          listed.ok &&
          listed.data.every((other) => isManual(other) || recordOf(other) !== recordOf(agreement))
        );
      },
    }),
  );
