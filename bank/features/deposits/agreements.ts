// Opening, signing, changing and terminating a deposit of any kind.

import type { Account, Person, Role } from '../../people/types.ts';
import type {
  InputInitiateDeposit,
  InputModifyDeposit,
  InputTerminateDeposit,
  Resolvers,
} from '../../schema.generated.ts';
import { accountOf, requireRight } from '../../server/access.ts';
import type { Actor, Context } from '../../server/context.ts';
import { addDays, addMonths } from '../../server/days.ts';
import { LocalizedError } from '../../server/language.ts';
import { requireValid } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { needsTwoSignatories, requireOneSignatory } from '../payments/orders.ts';
import {
  addDeposit,
  type Deposit,
  depositBalance,
  isClosed,
  readName,
  requireDeposit,
  requireHash,
  requireKind,
  State,
  Type,
  updateDeposit,
} from './deposits.ts';
import { endDeposit, endPayments, startDeposit } from './lifecycle.ts';
import { refusals } from './refusals.ts';

type Text = string | null | undefined;

/**
 * terminate compares the given reason with these codes, and asks for one only when a company ends
 * an active deposit that holds money.
 */
export const cancellationReasons = [
  { code: 'INVESTMENT', et: 'Investeering', en: 'An investment', ru: 'Инвестиция' },
  { code: 'EXPENSES', et: 'Ootamatud kulud', en: 'Unexpected expenses', ru: 'Непредвиденные расходы' },
  {
    code: 'BETTER_RATE',
    et: 'Parem intress mujal',
    en: 'A better rate elsewhere',
    ru: 'Ставка выгоднее в другом месте',
  },
  { code: 'OTHER', et: 'Muu põhjus', en: 'Another reason', ru: 'Другая причина' },
];

/**
 * Today is the first of them: on 1 March the choice runs from 1 to 10 March.
 */
const SIGN_DAYS = 10;

/** The days on which a new deposit may start. */
export const signDates = (world: World) =>
  Array.from({ length: SIGN_DAYS }, (_, index) => addDays(isoDate(world.now()), index));

const requirePossible = (isPossible: boolean) => {
  if (!isPossible) throw new LocalizedError(refusals.notPossible);
};

/**
 * A missing day is refused like one outside the range. The range moves with the clock, so a day
 * that was valid at initiate may have passed by the time activate reads it.
 */
const readStartDate = (world: World, day: Text) => {
  requireValid(day && signDates(world).includes(day));
  return day;
};

/**
 * With a length in months the end follows the start: 12 months from 2026-03-08 end on 2027-03-08,
 * and a later start moves the end too. Without one, the given end date stays.
 */
const datesFrom = (startDate: string, { months, endDate }: Partial<Deposit>) => ({
  startDate,
  endDate: months ? addMonths(startDate, months) : endDate,
});

/** By container id. */
const documentsOf = defineState((_: Person) => new Map<string, InputModifyDeposit>());

/**
 * What a signature is bound to. The key differs from that of a termination, so a container signed
 * for the one does not serve for the other.
 */
const agreementSubject = ({ id }: Deposit) => ({ deposit: id });
/**
 * Includes the cancellation type, so a signature for ending with notice cannot be used for an
 * immediate payout.
 */
const terminationSubject = ({ id }: Deposit, cancellationType: Text) => ({ terminate: id, cancellationType });

/** Whether the document changes terms in force, which takes a signature and has nowhere to wait for a second one. */
const changesTerms = ({ world, customer }: Context, deposit: Deposit, document: InputModifyDeposit) => {
  // Asked before a signature starts and again in modify, so a customer who needs two signatories
  // is refused before signing in vain.
  const isChange = requireKind(world, deposit.type).needsSignature(deposit, { modify: document });
  if (isChange) requireOneSignatory(customer);
  return isChange;
};

const SIGNATORIES = 2;

/** A term deposit takes money as a payment does, so it takes as many signatures. Only a company's waits for the second. */
const takesTwoSignatures = ({ customer, person }: Context, { type, state, signers }: Deposit) => {
  // Other types and later states need no second signature here, so activating them is never joint.
  if (type !== Type.TERM || state !== State.UNSIGNED) return false;
  // For a customer who is not a company nothing can wait, so a need for two signatories is an
  // error at once.
  if (customer.kind !== 'COMPANY') requireOneSignatory(customer);
  const isJoint = needsTwoSignatories(customer);
  // Signers are those whose signature on the present terms is waiting. The same person signing
  // twice must not count as two.
  if (isJoint && signers.includes(person)) throw new LocalizedError(refusals.awaitsOther);
  return isJoint;
};

/**
 * Makes its checks before the signature starts, so that nobody signs what would be refused anyway.
 * The document is then kept under the container id, where activate and modify find it through
 * redeemAgreement.
 */
export const signAgreement = (context: Context, document: InputModifyDeposit, isTerm: boolean) => {
  const deposit = requireDeposit(context, document.depositId);
  // Everything but a SAVER counts as a term deposit here, so a child's deposit is signed with
  // isTerm set as well.
  requirePossible(isTerm === (deposit.type !== Type.SAVER));
  changesTerms(context, deposit, document);
  takesTwoSignatures(context, deposit);
  requireKind(context.world, deposit.type).checkDocument?.(context, deposit, document);
  const started = context.world.signatures.start(context.person, agreementSubject(deposit));
  documentsOf(context.person).set(started.containerId, document);
  return started;
};

/** Consumes the container, and returns the document that was signed. */
const redeemAgreement = ({ world, person }: Context, deposit: Deposit, containerId: Text) => {
  // Comes first because it throws unless the container fits this person and this deposit; only
  // then is the document read.
  world.signatures.require(containerId, person, agreementSubject(deposit));
  return documentsOf(person).get(containerId ?? '') ?? {};
};

/**
 * Leaves out the fields that may differ between signing and sending. The rest is compared as text,
 * so the order of the fields matters: { a, b } and { b, a } are not equal.
 */
const termsOf = ({
  immutableHash: _,
  signatureContainerId: __,
  activationDate: ___,
  ...terms
}: InputModifyDeposit) => JSON.stringify(terms);

/** A term deposit takes its money without a payment, so it needs the right to pay from the account. */
const requireMayFund = (role: Role, type: Deposit['type'], { iban, currency }: Account) => {
  if (type === Type.TERM) accountOf(role, { accountNumber: iban, currency }, 'WRITE');
};

export const initiate = (context: Actor, input: InputInitiateDeposit) => {
  const { world, role, customer } = context;
  requireRight(role, 'depositAgreement');
  // Number reads '2' and '02' alike. A missing type becomes NaN, which equals no code and so
  // leaves type undefined.
  const type = Object.values(Type).find((code) => code === Number(input.depositType));
  const kind = requireKind(world, type ?? 0);
  if (!type || !kind.option(context)) throw new LocalizedError(refusals.notOffered);
  // Asks for no particular right, which is enough for types that are not funded by themselves;
  // requireMayFund adds the demand for a term deposit.
  const principalAccount = accountOf(role, { accountNumber: input.principalAccount, currency: 'EUR' });
  requireMayFund(role, type, principalAccount);
  const terms = kind.readTerms(context, input, principalAccount);
  const dates = datesFrom(readStartDate(world, input.activationDate), terms);
  const name = readName(input.depositName);
  // A deposit that starts today needs its money now, so a lack of it shows before anything is
  // signed. For a later start the money may still arrive, and nothing is checked.
  if (type === Type.TERM && dates.startDate === isoDate(world.now()))
    world.ledger.check({ from: principalAccount, to: { name }, cents: terms.cents ?? 0 });

  // Dates are spread after the terms, so the computed end date wins over the one that was read.
  const deposit = addDeposit(world, customer, { ...terms, ...dates, type, principalAccount, name });
  kind.onInitiated?.(context, deposit, input);
  return deposit;
};

/** It can be concluded again, and is cancelled as an immediate payout although it holds nothing. */
const isUnstartedSaver = ({ type, state }: Deposit) =>
  type === Type.SAVER && (state === State.UNSIGNED || state === State.PENDING);

/**
 * Checks the document once more, because time may have passed since signing. The check comes
 * before apply, so a refusal there leaves the deposit unchanged.
 */
const applyDocument = (context: Context, deposit: Deposit, document: InputModifyDeposit) => {
  const kind = requireKind(context.world, deposit.type);
  kind.checkDocument?.(context, deposit, document);
  kind.apply?.(context, deposit, document);
};

type Activation = { id?: Text; signatureContainerId?: Text; immutableHash?: Text; activationDate?: Text };

/**
 * Serves three cases: concluding an unsigned deposit, concluding again a SAVER that has not
 * started, and withdrawing a termination during its notice. It checks state and rights, redeems
 * the signature where one is needed, then either waits for a second signatory, returns the deposit
 * to ACTIVE, or starts it.
 */
export const activate = (
  context: Context,
  { id, signatureContainerId, immutableHash, activationDate }: Activation,
) => {
  const { world } = context;
  const deposit = requireDeposit(context, id);
  const kind = requireKind(world, deposit.type);
  requireHash(deposit, immutableHash);
  requirePossible(
    deposit.state === State.UNSIGNED || deposit.state === State.TERMINATING || isUnstartedSaver(deposit),
  );
  // The right is read again, as it may have changed since initiate.
  if (deposit.state === State.UNSIGNED) requireMayFund(context.role, deposit.type, deposit.principalAccount);
  // Asked before the container is redeemed, so a person who has already signed is refused without
  // using it up.
  const isJoint = takesTwoSignatures(context, deposit);
  const startDate = readStartDate(world, activationDate);
  if (kind.needsSignature(deposit, 'activate')) {
    const signed = redeemAgreement(context, deposit, signatureContainerId);
    // Signed for 8 March, the deposit cannot be activated for the 9th. A document without a date
    // accepts the day given.
    requirePossible((signed.activationDate ?? startDate) === startDate);
    applyDocument(context, deposit, signed);
    deposit.containerId = signatureContainerId ?? '';
  }
  // Read after applyDocument, because other terms drop the earlier signature there: T signed by
  // one person and then F by another make one signer, not two.
  const signers = [...deposit.signers, context.person];
  if (isJoint && signers.length < SIGNATORIES) {
    // The terms stay as they are: the other signatory may be signing them just now.
    deposit.signers = signers;
    // Means that the signature was accepted. The state is still UNSIGNED and no money has moved.
    return true;
  }

  // Withdrawing a termination ends here; going on would start a deposit that is already running.
  if (deposit.state === State.TERMINATING) {
    updateDeposit(deposit, { state: State.ACTIVE, cancellationDate: undefined });
    return true;
  }
  // Only a start today takes effect at once; a later one is left PENDING.
  if (startDate === isoDate(world.now())) startDeposit(world, deposit);
  else deposit.state = State.PENDING;
  // The day may differ from the one chosen at initiate, so both dates are set anew and the end
  // moves along.
  updateDeposit(deposit, datesFrom(startDate, deposit));
  return true;
};

/**
 * Applies a change only if the hash is current and, where terms in force change, the signed
 * document equals the input. Changes that need no signature, such as a new name, go straight
 * through.
 */
export const modify = (context: Context, input: InputModifyDeposit) => {
  const deposit = requireDeposit(context, input.depositId);
  requireHash(deposit, input.immutableHash);
  // The type must come with two digits: 2 is compared as '02', and '2' is refused.
  requirePossible(input.depositType === String(deposit.type).padStart(2, '0'));
  const name = readName(input.depositName);
  // Has to be settled before applyDocument, which alters the very deposit that the document is
  // compared with.
  const needsSignature = changesTerms(context, deposit, input);
  if (needsSignature)
    requirePossible(
      termsOf(redeemAgreement(context, deposit, input.signatureContainerId)) === termsOf(input),
    );
  applyDocument(context, deposit, input);
  // Without a new signature the deposit keeps the container of its last signed agreement.
  const containerId = needsSignature ? (input.signatureContainerId ?? '') : deposit.containerId;
  return updateDeposit(deposit, { name, containerId });
};

/** It costs interest that isn't paid yet, and often a fee. */
const requireMayEndEarly = ({ customer }: Context, deposit: Deposit) => {
  // An empty deposit has nothing to lose, so one signatory may end it.
  if (depositBalance(deposit) > 0) requireOneSignatory(customer);
};

export const terminate = (context: Context, input: InputTerminateDeposit) => {
  const { world, person, customer } = context;
  const { cancellationType, cancellationReasonType } = input;
  const deposit = requireDeposit(context, input.depositId);
  const kind = requireKind(world, deposit.type);
  const balance = depositBalance(deposit);
  // Only an active deposit can be given notice, so one that is already TERMINATING can only be
  // paid out at once.
  const notice = deposit.state === State.ACTIVE ? kind.notice?.(customer) : undefined;
  // '0' is for an empty deposit, '1' for an immediate payout, and the third is the kind's own type
  // for notice. Without notice the list holds undefined, which a missing type cannot match, as it
  // is read as an empty text.
  const allowedTypes = balance === 0 && !isUnstartedSaver(deposit) ? ['0'] : ['1', notice?.cancellationType];
  requireHash(deposit, input.immutableHash);
  requireMayEndEarly(context, deposit);
  requirePossible(!deposit.isLoanSecurity && allowedTypes.includes(cancellationType ?? ''));
  requirePossible(deposit.state !== State.IN_APPROVAL && deposit.state !== State.CHILD_IN_APPROVAL);
  const needsReason = customer.kind === 'COMPANY' && deposit.state === State.ACTIVE && balance > 0;
  if (needsReason && !cancellationReasons.some(({ code }) => code === cancellationReasonType))
    throw new LocalizedError(refusals.reasonMissing);
  // The last of the checks, so a refusal above does not use up the signature.
  if (kind.needsSignature(deposit, 'terminate'))
    world.signatures.require(
      input.signatureContainerId,
      person,
      terminationSubject(deposit, cancellationType),
    );

  // A closed deposit has no money left to move, so only its listing changes.
  if (isClosed(deposit)) updateDeposit(deposit, { listedUntil: '' });
  else if (notice && cancellationType === notice.cancellationType) {
    // Notice leaves the money in the deposit and sets only the day it ends: 31 days given on 8
    // March lead to 8 April. Until then activate can withdraw it.
    endPayments(world, deposit);
    const cancellationDate = addDays(isoDate(world.now()), notice.days);
    updateDeposit(deposit, { state: State.TERMINATING, cancellationDate });
  } else {
    // The fee cannot exceed the balance, so an almost empty deposit does not go below zero because
    // of it.
    const fee = Math.min(kind.payoutFee(deposit, balance), balance);
    // What the customer may not take: 1200.00 held with a largest payout of 1160.00 keeps 40.00. A
    // kind without such a limit keeps nothing.
    const kept = balance - (kind.largestPayout?.(deposit) ?? balance);
    endDeposit(world, deposit, isoDate(world.now()), { fee, kept });
  }
  return true;
};

export const agreementResolvers: Resolvers = {
  Mutation: {
    // Missing input goes on as an empty object, which initiate refuses because it names no type.
    initiateDeposit: (_, { initiateDeposit }, context) => initiate(context, initiateDeposit ?? {}).id,
    initiateDepositV2: (_, { initiateDeposit }, context) => {
      const { id, hash } = initiate(context, initiateDeposit ?? {});
      return { depositId: id, immutableHash: hash };
    },
    initiateDepositActivation: (_, args, context) => activate(context, args),
    modifyDeposit: (_, { modifyDeposit }, context) => {
      const { type, hash } = modify(context, modifyDeposit ?? {});
      // Only a child's deposit reports its hash after the change; for the others the answer is
      // null.
      return type === Type.CHILD ? hash : null;
    },
    terminateDeposit: (_, { inputTerminateDeposit }, context) =>
      terminate(context, inputTerminateDeposit ?? {}),

    signDepositAgreement: (_, { modifyDeposit }, context) =>
      signAgreement(context, modifyDeposit ?? {}, false),
    signTermDepositAgreement: (_, { modifyDeposit }, context) =>
      signAgreement(context, modifyDeposit ?? {}, true),
    signDepositTerminationAgreement: (_, { id, cancellationType }, context) => {
      const deposit = requireDeposit(context, id);
      // The same check as in terminate, made here so that the refusal comes before the signature.
      // The type signed must then be the one sent to terminate.
      requireMayEndEarly(context, deposit);
      return context.world.signatures.start(context.person, terminationSubject(deposit, cancellationType));
    },
  },
};
