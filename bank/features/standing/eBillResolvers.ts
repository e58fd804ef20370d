/*
 * Lets a customer order a seller's e-bills, with or without automatic payment, and later change
 * that or end the automatic part. `readTerms` turns input into checked terms, and
 * `requireAgreement` finds a stored agreement by its hash, which is renewed at confirmation and at
 * each change so that an outdated copy no longer matches. An automatic order is initiated, signed
 * and then confirmed, while a manual one skips the signature. Signing and storing both build their
 * subject with `subjectOf`, so a signature fits only the version and the terms it was given for.
 */
import { isDeepStrictEqual } from 'node:util';
import type { Customer } from '../../people/types.ts';
import type { InitiateEBillAgreement, InputMaybe, Resolvers } from '../../schema.generated.ts';
import { accountOf, accountsOf, hasRight, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { amount, requireAmount } from '../../server/money.ts';
import { notFound, requireValid } from '../../server/refusals.ts';
import { isoDate, newId } from '../../server/values.ts';
import { requireReference } from '../payments/beneficiaryChecks.ts';
import { requireMayAutomate } from '../rights/limits.ts';
import { LONGEST_NAME, newIdentity, remove } from './agreements.ts';
import {
  dayTypes,
  type EBillAgreement,
  type EBillTerms,
  eBillAgreementsOf,
  isInForce,
  MANUAL,
  SELECTED,
} from './eBills.ts';
import { sellers, toSellerContract } from './sellers.ts';

type Input = InputMaybe<InitiateEBillAgreement> | undefined;

const unknownToSeller = {
  et: 'Arve esitaja ei tunne sellist numbrit.',
  en: 'The merchant does not know this number.',
  ru: 'Продавцу неизвестен такой номер.',
};
const alreadyOrdered = {
  et: 'See e-arve on juba tellitud.',
  en: 'This e-invoice has already been ordered.',
  ru: 'Этот э-счет уже заказан.',
};
const hasEnded = {
  et: 'See leping on lõppenud.',
  en: 'This agreement has ended.',
  ru: 'Этот договор окончен.',
};

/**
 * Carries the real id even for a manual agreement, because the caller needs it to confirm a new
 * order. Only the list replaces it, through `listedAs`.
 */
const toAgreement = (customer: Customer, agreement: EBillAgreement) => {
  const { seller, account, serviceId, limit, dayType, paymentDay } = agreement.terms;
  const contract = toSellerContract(seller);
  return {
    ...contract,
    immutableHash: agreement.hash,
    agreementId: agreement.id,
    agreementNumber: agreement.number,
    agreementName: agreement.name,
    remitterCustomerNumber: customer.number,
    remitterName: customer.name,
    remitterAccount: { accountNumber: account.iban, currency: account.currency },
    serviceId,
    agreementLimit: amount(limit),
    paymentDayType: dayType,
    paymentDay,
    startDate: agreement.startDate,
    endDate: agreement.endDate,
    state: agreement.state,
    signatureContainerId: agreement.containerId,
    sellerRegCode: seller.registryCode,
    sellerContract: seller.rules,
  };
};

/** E-bills that are only ordered have neither. */
const listedAs = ({ id, number, terms }: EBillAgreement) =>
  terms.dayType === MANUAL
    ? { agreementId: '', agreementNumber: null }
    : { agreementId: id, agreementNumber: number };

/** Without an amount there is no limit. */
const readLimit = (input: Input) => (input?.agreementLimit?.value ? requireAmount(input.agreementLimit) : 0);

const readTerms = ({ role }: Context, input: Input): EBillTerms => {
  requireRight(role, 'directOrder');
  const seller = Object.values(sellers).find(({ scId }) => scId === input?.scId);
  const dayType = dayTypes.find((type) => type === input?.paymentDayType);
  // Everything after this relies on the input, the seller and the day type being there.
  requireValid(input && seller && dayType && (input.agreementName ?? '').length <= LONGEST_NAME);

  // Other day types store 0 whatever the input says, so a stray day doesn't look like a change
  // that needs a signature. For a selected day, a missing one becomes 0 and fails the range check
  // below, where a `firstDay` of 0 counts as 1.
  const paymentDay = dayType === SELECTED ? (input.paymentDay ?? 0) : 0;
  requireValid(
    dayType !== SELECTED || (paymentDay >= (seller.firstDay || 1) && paymentDay <= seller.lastDay),
  );
  const limit = readLimit(input);
  const account = accountOf(role, { accountNumber: input.remitterAccount, currency: 'EUR' }, 'WRITE');
  return { seller, serviceId: input.serviceId ?? '', account, dayType, paymentDay, limit };
};

/** The seller's rules of today: older agreements keep their numbers. */
const requireKnown = ({ seller, serviceId }: EBillTerms) => {
  const { minLength, maxLength, checkDigit } = seller.rules;
  // The anchors make the whole number count: lengths of 6 and 8 would give `^\d{6,8}$`, which
  // refuses nine digits and letters alike.
  requireValid(new RegExp(`^\\d{${minLength},${maxLength}}$`).test(serviceId), unknownToSeller);
  if (checkDigit) requireReference(seller.iban, serviceId);
};

const requireAgreement = ({ role, customer }: Context, input: Input) => {
  requireRight(role, 'directOrder');
  const agreement = eBillAgreementsOf(customer).find(({ hash }) => hash === input?.immutableHash);
  // A manual agreement is listed with an empty id, so an empty or missing id is accepted for it
  // next to its real one. An automatic agreement needs its real id.
  requireValid(
    agreement && [agreement.id, listedAs(agreement).agreementId].includes(input?.agreementId ?? ''),
    notFound,
  );
  // Called for its refusal only: the caller must be able to use the account that the agreement
  // pays from now. `readTerms` checks the account in the input, which may be another.
  accountOf(role, { accountNumber: agreement.terms.account.iban }, 'WRITE');
  return agreement;
};

/**
 * Sellers are compared as objects, which works because terms hold the very entry of `sellers` and
 * not a copy.
 */
const isSameService = (a: EBillTerms, b: EBillTerms) => a.seller === b.seller && a.serviceId === b.serviceId;

/**
 * At confirmation the agreement itself is already in the list, so this relies on `isInForce` being
 * false for one that is only entered.
 */
const requireNotOrdered = (customer: Customer, terms: EBillTerms) =>
  requireValid(
    !eBillAgreementsOf(customer).some((other) => isInForce(other) && isSameService(other.terms, terms)),
    alreadyOrdered,
  );

/**
 * A limit of 0 means none and is passed on as undefined, not as a sum of zero. The result is the
 * role that `requireSignature` stores as `limitedBy`.
 */
const requireWithinLimits = ({ world, role }: Context, { account, seller, limit }: EBillTerms) =>
  requireMayAutomate(world, role, { account, beneficiaryIban: seller.iban, cents: limit || undefined });

/**
 * Shared by the check and the change itself, so both refuse the same input. Raising a limit from
 * 50_00 to 80_00 on an automatic agreement needs a signature. A new name doesn't, as it isn't part
 * of the terms, nor does a switch to manual payment.
 */
const readChange = (context: Context, input: Input) => {
  const agreement = requireAgreement(context, input);
  const terms = readTerms(context, input);
  requireValid(isInForce(agreement), hasEnded);
  requireValid(isSameService(terms, agreement.terms));
  const needsSignature = terms.dayType !== MANUAL && !isDeepStrictEqual(terms, agreement.terms);
  if (needsSignature) requireWithinLimits(context, terms);
  return { agreement, terms, needsSignature };
};

/**
 * The seller and the account are reduced to their identifiers after the spread, which would
 * otherwise put whole objects into the subject. With the hash in it, a signature no longer fits
 * once the agreement has changed.
 */
const subjectOf = ({ id, hash }: EBillAgreement, terms: EBillTerms) => ({
  ...terms,
  seller: terms.seller.scId,
  account: terms.account.iban,
  eBillAgreement: id,
  hash,
});

type Signed = { terms: EBillTerms; containerId?: string | null };

/**
 * Writes to the agreement only after both checks have passed, so a refusal leaves it as it was.
 */
const requireSignature = (context: Context, agreement: EBillAgreement, { terms, containerId }: Signed) => {
  const limitedBy = requireWithinLimits(context, terms);
  context.world.signatures.require(containerId, context.person, subjectOf(agreement, terms));
  Object.assign(agreement, { containerId, limitedBy });
};

/**
 * Changes the stored object in place and gives it a new hash, which the next request has to name.
 */
const change = ({ world }: Context, agreement: EBillAgreement, terms: EBillTerms) =>
  Object.assign(agreement, { terms, changedOn: isoDate(world.now()), hash: newId() });

export const eBillResolvers: Resolvers = {
  Query: {
    getSellerContractList: () => Object.values(sellers).map(toSellerContract),

    // Without the right to read direct orders the list is empty; there is no error.
    getEBillAgreements: (_, __, { role, customer }) =>
      eBillAgreementsOf(customer)
        .filter(
          ({ terms }) => hasRight(role, 'directOrder', 'READ') && accountsOf(role).includes(terms.account),
        )
        .map((agreement) => ({ ...toAgreement(customer, agreement), ...listedAs(agreement) })),

    checkModifyEBillAgreement: (_, { eBillAgreement: input }, context) => {
      readChange(context, input);
      return true;
    },
  },

  Mutation: {
    /** With the id of an agreement that was entered but never confirmed, it replaces that one's terms. */
    initiateEBillAgreement: (_, { eBillAgreement: input }, context) => {
      const { world, customer } = context;
      const terms = readTerms(context, input);
      requireKnown(terms);
      requireNotOrdered(customer, terms);
      const today = isoDate(world.now());
      requireValid(!input?.endDate || input.endDate >= today, hasEnded);
      if (terms.dayType !== MANUAL) requireWithinLimits(context, terms);
      const entered = input?.agreementId ? requireAgreement(context, input) : undefined;
      requireValid(!entered || entered.state === 'EBILLAGREEMENT_ENTERED', notFound);
      // An entered agreement keeps its id, number and hash, and only a new one draws the next
      // number. All checks come before this, so a refused order uses up no number and leaves the
      // list alone.
      const agreement: EBillAgreement = {
        ...(entered ?? newIdentity(world, 'EA')),
        terms,
        name: input?.agreementName ?? '',
        state: 'EBILLAGREEMENT_ENTERED',
        startDate: today,
      };
      // The old entry has to go before the new one is added, or two agreements would share a hash.
      // For a new order there is nothing to remove.
      remove(eBillAgreementsOf(customer), entered);
      eBillAgreementsOf(customer).push(agreement);
      return toAgreement(customer, agreement);
    },

    signEBillContractV2: (_, { eBillAgreement }, context) => {
      // The account comes as an object here, but `readTerms` expects its number alone.
      const input = { ...eBillAgreement, remitterAccount: eBillAgreement?.remitterAccount?.accountNumber };
      // The terms come from the input and not from the agreement, since a change is signed before
      // it is stored. Confirming or modifying must then arrive at the same terms.
      const subject = subjectOf(requireAgreement(context, input), readTerms(context, input));
      return context.world.signatures.start(context.person, subject);
    },

    confirmEBillAgreement: (_, input, context) => {
      const agreement = requireAgreement(context, input);
      const { terms } = agreement;
      requireValid(agreement.state === 'EBILLAGREEMENT_ENTERED', notFound);
      // Checked again, because the same service may have been confirmed through another order
      // since this one was entered.
      requireNotOrdered(context.customer, terms);
      if (terms.dayType !== MANUAL)
        requireSignature(context, agreement, { terms, containerId: input.signatureContainerId });
      agreement.state = 'EBILLAGREEMENT_ACTIVE';
      // Only after the signature check, whose subject contains the old hash.
      agreement.hash = newId();
      return true;
    },

    modifyEBillAgreement: (_, { eBillAgreement: input }, context) => {
      const { agreement, terms, needsSignature } = readChange(context, input);
      // Has to run before `change`, which renews the hash that was signed.
      if (needsSignature)
        requireSignature(context, agreement, { terms, containerId: input?.signatureContainerId });
      agreement.name = input?.agreementName ?? '';
      return change(context, agreement, terms).hash;
    },

    /** Ends the automatic payment only: the seller's bills still come, to be paid by hand. */
    deleteEBillAgreement: (_, { eBillAgreement: input }, context) => {
      const agreement = requireAgreement(context, input);
      readLimit(input);
      requireValid(isInForce(agreement), hasEnded);
      // Ending needs no signature. The agreement stays in the list with the values that
      // `readTerms` gives a manual one, so from now on it is listed without an id.
      change(context, agreement, { ...agreement.terms, dayType: MANUAL, paymentDay: 0 });
      return true;
    },
  },
};
