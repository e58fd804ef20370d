// A credit card's credit line: payments out of it, and how it is repaid.
import { balanceOf } from '../../people/bookings.ts';
import type { Account, Role } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import type { Movement } from '../../server/ledger.ts';
import { centsOf, requireAmount } from '../../server/money.ts';
import { customersOf, type World } from '../../server/world.ts';
import { cardOf, cardsSeenBy } from '../cards/cardAccess.ts';
import { type Card, cardsOf, hasEnded } from '../cards/cards.ts';
import { creditTermsOf, loanHashOf } from '../cards/creditLine.ts';
import { debitOf } from '../payments/orderRules.ts';
import { paymentHooksOf } from '../payments/orders.ts';
import { requireCardContract } from '../signing/cardContracts.ts';

const onlyToLinkedAccount = {
  et: 'Raha saab kanda ainult aktiivselt krediitkaardilt sellega seotud kontole.',
  en: 'Money can only be moved from an active credit card to the account linked to it.',
  ru: 'Деньги можно перевести только с активной кредитной карты на связанный с ней счет.',
};
const invalidRepayment = {
  et: 'Sellist tagasimakset ei saa selle kaardiga valida.',
  en: 'This repayment cannot be chosen for this card.',
  ru: 'Для этой карты нельзя выбрать такой способ погашения.',
};
const termsHaveChanged = {
  et: 'Krediidi tingimused on vahepeal muutunud. Palun proovi uuesti.',
  en: 'The credit terms have changed in the meantime. Please try again.',
  ru: 'Условия кредита изменились. Попробуйте еще раз.',
};

export const LoanType = { REPAID_IN_FULL: 2, INTEREST_BEARING: 4 } as const;

/** One per cent, and at least fifty cents. */
const transferFee = (cents: number) => Math.max(Math.round(cents / 100), 50);

/** An active credit card links its credit line to the one account that the money may go to. */
const requireLink = ({ ledger }: World, cards: Card[], iban?: string) => {
  // The account may not be found, and a card may be linked to none. Testing `target` keeps two
  // missing accounts from passing as a match.
  const target = ledger.findAccount(iban);
  const isLinked = cards.some(
    ({ kind, state, account }) =>
      kind === 'CREDIT' && state === 'CARD_ACTIVE' && target && account === target,
  );
  if (!isLinked) throw new LocalizedError(onlyToLinkedAccount);
};

/**
 * Checks a transfer out of a credit line twice: a payment rule when it is ordered, and a ledger
 * guard when it is booked. The rule also sets the fee.
 */
export const guardCreditLines = (world: World) => {
  // Compares the account objects themselves. An empty result means that this is no credit line of
  // the customer, and both checks then let the transfer pass.
  const cardsOn = (line: Account, { customer }: Role) =>
    cardsOf(customer).filter(({ credit }) => credit === line);

  paymentHooksOf(world).rules.push((order, { role }) => {
    const cards = cardsOn(order.account, role);
    if (cards.length === 0) return;
    requireRight(role, 'loanAgreement');
    requireLink(world, cards, order.beneficiaryIban);
    // For example, 10 euros would give a fee of 10 cents, which is raised to 50, while 100 euros
    // cost one euro.
    order.fee = transferFee(debitOf(order));
  });
  // The card may have been blocked since the transfer was ordered.
  world.ledger.addGuard(({ from, to, by }) => {
    // A movement without `by` is not checked. returnSurplus relies on this, since it pays out of
    // lines whose cards are no longer active.
    const cards = by ? cardsOn(from, by) : [];
    if (cards.length > 0) requireLink(world, cards, to.iban);
  });
};

/** Money paid into a credit line covers what is overdue first. */
export const coverDebt = ({ account, booking }: Movement) => {
  const terms = creditTermsOf(account);
  // The debt stops at zero, however much is paid in: 1,000 euros against 25.47 leave 0 and not a
  // negative debt.
  terms.debt = Math.max(terms.debt - booking.cents, 0);
};

/** Nobody could move what a closed card's credit line holds beyond the credit: it goes to the linked account. */
export const returnSurplus = ({ people, ledger }: World) => {
  const cards = customersOf({ people }).flatMap(cardsOf);
  for (const { credit, account } of cards) {
    // Several cards may share one line, so a single card that has not ended keeps the money where
    // it is. Cards without a line or a linked account are passed over.
    if (!credit || !account || !cards.every((card) => card.credit !== credit || hasEnded(card))) continue;
    const { balance, reserved } = balanceOf(credit);
    // Credit in use makes the balance negative, and then nothing is moved. After a transfer
    // nothing is left above zero, so a second closed card on the same line, or a second run, pays
    // nothing more.
    const cents = balance - reserved;
    if (cents > 0)
      ledger.transfer({ from: credit, to: account, cents, description: 'Krediitkaardi ettemaks' });
  }
};

/**
 * A fixed payment must reach the line's minimum and at least one euro. Free repayment is offered
 * only where there is no minimum. Any other mode is refused, the empty string and
 * 'USEDLIMIT_BUSINESS' included.
 */
const isOffered = (mode: string, cents: number, minimum: number) => {
  if (mode === 'MONTHLYFIXED') return cents >= Math.max(minimum, 100);
  return mode === 'USEDLIMIT' || (mode === 'FREE' && minimum === 0);
};

export const repaymentResolvers: Resolvers = {
  Mutation: {
    modifyCreditCardRepayment: (_, { creditCardRepaymentInput: input }, context) => {
      // The loan id is the credit line's id after an 'L'. If no card that the caller sees matches,
      // the number is undefined and cardOf has to refuse it.
      const named = cardsSeenBy(context).find(({ credit }) => credit && `L${credit.id}` === input?.loanId);
      const { credit } = cardOf(context, named?.number, 'canChangeRepaymentSettings');
      if (!input || !credit) throw new LocalizedError(invalidRepayment);
      // The hash comes from the terms the caller was shown. If they have changed since, the caller
      // must start again from the new ones.
      if (input.immutableHash !== loanHashOf(credit)) throw new LocalizedError(termsHaveChanged);

      const terms = creditTermsOf(credit);
      const repaymentMode = input.repaymentMode ?? '';
      const monthPayment = requireAmount(input.repaymentAmount);
      const isAllowed =
        terms.loanType !== LoanType.REPAID_IN_FULL &&
        isOffered(repaymentMode, monthPayment, terms.monthPaymentMin);
      if (!isAllowed) throw new LocalizedError(invalidRepayment);
      // What was signed must equal what is about to be saved, in loan, mode and amount. Otherwise
      // somebody could sign for 41 euros and send 40.
      requireCardContract(
        context,
        input.signatureContainerId,
        (signed) =>
          signed.loanId === input.loanId &&
          signed.loanRepaymentMode === repaymentMode &&
          centsOf(signed.loanMonthPayment) === monthPayment,
      );
      // Runs only after every check has passed, and writes into the stored terms themselves, so
      // the credit line has the new values at once.
      Object.assign(terms, { repaymentMode, monthPayment, version: terms.version + 1 });
      return true;
    },
  },
};
