// How a saver is opened, changed and paid out.

import type { Customer } from '../../people/types.ts';
import type { InputInitiateDeposit, InputModifyDeposit } from '../../schema.generated.ts';
import { accountOf, accountsOf } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount, requireAmount } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import type { World } from '../../server/world.ts';
import { faceOf } from '../cards/cardRecords.ts';
import { cardsOf, hasEnded, hashOf } from '../cards/cards.ts';
import { type Deposit, type DepositKind, State } from '../deposits/deposits.ts';
import {
  defaultLinks,
  linkableAccounts,
  linkableCards,
  PAYOUT_FEE,
  Rule,
  SAVER_MONTHS,
  SAVER_RATE,
  type Settings,
  saverOf,
  settingsOf,
} from './savers.ts';

const nothingLinked = {
  et: 'Seo vähemalt üks konto või kaart.',
  en: 'Link at least one account or card.',
  ru: 'Привяжите хотя бы один счет или карту.',
};

type Input = InputInitiateDeposit | InputModifyDeposit;

/**
 * A missing or empty goal is read as 0 and not refused.
 */
const readGoal = ({ depositAmount }: Input) => (depositAmount?.value ? requireAmount(depositAmount) : 0);

const readRule = ({ digitalSaverRuleType, digitalSaverFixedAmount }: Input) => {
  // A missing rule type means NONE, not the saved rule, so an input that wants to keep the rule
  // has to repeat it. An unknown code gives undefined and is refused below, as is a fixed rule
  // with an amount of zero.
  const rule = Object.values(Rule).find((code) => code === (digitalSaverRuleType ?? Rule.NONE));
  const fixedCents = rule === Rule.FIXED ? requireAmount(digitalSaverFixedAmount) : 0;
  requireValid(rule !== undefined && (rule !== Rule.FIXED || fixedCents > 0));
  return { rule, fixedCents };
};

/**
 * An entry that the input doesn't name stays as it is, and so does a card that can't be chosen now, as while it is
 * blocked. Without a rule both lists come empty.
 */
const readSettings = (customer: Customer, deposit: Deposit, input: InputModifyDeposit): Settings => {
  // Both lists are filtered from what the customer has, not built from the input. Numbers that
  // aren't the customer's are thus ignored, and the order stays the same whatever order the input
  // uses.
  const saved = settingsOf(deposit);
  const offered = linkableCards(customer);
  return {
    ...readRule(input),
    accounts: linkableAccounts(customer).filter(
      (account) =>
        input.digitalSaverAccounts?.find(({ accountNumber }) => accountNumber === account.iban)?.valid ??
        saved.accounts.includes(account),
    ),
    cards: cardsOf(customer).filter((card) => {
      // Only a missing choice falls back to the saved link. An explicit false is kept by the ??
      // operator and unlinks the card.
      const choice = input.digitalSaverCards?.find(({ cardNumber }) => cardNumber === card.number);
      return (offered.includes(card) ? choice?.valid : undefined) ?? saved.cards.includes(card);
    }),
  };
};

/**
 * The comparison depends on the order of the entries, which works because both sides come out of
 * readSettings in the customer's own order.
 */
const fingerprint = ({ rule, fixedCents, accounts, cards }: Settings) =>
  JSON.stringify([rule, fixedCents, accounts.map(({ iban }) => iban), cards.map(({ number }) => number)]);

const changesRule = (customer: Customer, deposit: Deposit, input: InputModifyDeposit) => {
  const { rule, fixedCents } = settingsOf(deposit);
  // The saved side also passes through readSettings, so an account that can no longer be linked is
  // missing from both sides and doesn't look like a change. The empty input would read as no rule,
  // so the saved rule and amount are put back.
  const saved = { ...readSettings(customer, deposit, {}), rule, fixedCents };
  return fingerprint(readSettings(customer, deposit, input)) !== fingerprint(saved);
};

/**
 * A saver that isn't active is never agreed, even if the document repeats its settings, so the
 * full checks apply to it.
 */
const isAgreed = (customer: Customer, deposit: Deposit, document: InputModifyDeposit) =>
  deposit.state === State.ACTIVE && !changesRule(customer, deposit, document);

export const saverKind = ({ ledger }: World): DepositKind => ({
  option: ({ customer }) =>
    customer.kind === 'PRIVATE_PERSON' && !saverOf(customer) ? { depositType: '04' } : undefined,

  readTerms: (_, input) => ({
    rate: SAVER_RATE,
    months: SAVER_MONTHS,
    paysMonthly: true,
    cents: readGoal(input),
  }),

  // A new saver starts with the default links, whatever accounts or cards the input names.
  onInitiated: ({ customer }, deposit, input) => {
    Object.assign(settingsOf(deposit), readRule(input), defaultLinks(customer, deposit.principalAccount));
  },

  // The order of the cases matters. Signing always comes first, and an unsigned saver can then be
  // changed or dropped freely. A pending one can be ended without a signature, but a change to its
  // rule needs one, as it also does when no owner is found.
  needsSignature: (deposit, action) => {
    if (action === 'activate') return true;
    if (deposit.state === State.UNSIGNED) return false;
    if (action === 'terminate') return deposit.state !== State.PENDING;
    const owner = ledger.ownerOf(deposit.account);
    return !owner || changesRule(owner, deposit, action.modify);
  },

  // Its rule takes money out of the accounts, so it needs the right to pay from them.
  checkDocument: ({ role, customer }, deposit, document) => {
    // The rights are checked against the settings as they would become, including the accounts
    // behind linked cards. A card without an account adds nothing to check.
    const { rule, accounts, cards } = readSettings(customer, deposit, document);
    if (rule === Rule.NONE || isAgreed(customer, deposit, document)) return;
    for (const source of [...accounts, ...cards.flatMap(({ account }) => account ?? [])])
      accountOf(role, { accountNumber: source.iban, currency: source.currency }, 'WRITE');
  },

  apply: ({ customer }, deposit, document) => {
    const settings = readSettings(customer, deposit, document);
    // A card that has ended stays in the settings but doesn't count as a link.
    const linked = [...settings.accounts, ...settings.cards.filter((card) => !hasEnded(card))];
    // A new name or goal is no matter of what has ended since.
    if (settings.rule !== Rule.NONE && linked.length === 0 && !isAgreed(customer, deposit, document))
      throw new LocalizedError(nothingLinked);
    // Nothing is written until the checks have passed, and isAgreed has to compare with the old
    // settings before they are overwritten. A document without a goal sets it to 0.
    deposit.cents = readGoal(document);
    Object.assign(settingsOf(deposit), settings);
  },

  payoutFee: () => PAYOUT_FEE,
  notice: () => ({ cancellationType: '9', days: 1 }),
  allowsPayout: () => true,

  profile: ({ role, customer }, deposit) => {
    const { rule, fixedCents, accounts, cards } = settingsOf(deposit);
    // Accounts that this role can't see are left out, together with the cards on them, even if
    // they are linked.
    const visible = accountsOf(role);
    return {
      agreement: { digitalSaverRuleType: rule, digitalSaverFixedAmount: amount(fixedCents) },
      accounts: linkableAccounts(customer)
        .filter((account) => visible.includes(account))
        .map((account) => ({
          accountNumber: account.iban,
          accountCurrency: account.currency,
          valid: accounts.includes(account),
          immutableHash: deposit.hash,
        })),
      cards: linkableCards(customer)
        .filter(({ account }) => account && visible.includes(account))
        .map((card) => ({
          cardType: card.kind === 'DEBIT' ? '1' : '2',
          cardNumber: card.number,
          cardHolderName: card.holderName,
          cardDesign: faceOf(card).cardDesign,
          accountNumber: card.account?.iban ?? '',
          valid: cards.includes(card),
          immutableHash: hashOf(card),
        })),
    };
  },
});
