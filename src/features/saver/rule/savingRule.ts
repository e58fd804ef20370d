// The rule by which a saver fills itself, and the accounts and cards to which it applies.
import { allowsPayments } from '@/banking/accounts/accountSelection';
import {
  type DepositAgreement,
  type DepositProfile,
  DigitalSaverCollectionType,
  withAgreement,
} from '@/banking/deposits/depositRecords';
import { formatDecimal, isPositiveAmount } from '@/core/money/amount';
import { parseAmount } from '@/core/money/decimal';
import type { BankAccount } from '@/core/store/profileRecords';
import { deepEqual } from '@/core/values';
import type { Translate } from '@/i18n/keys';

const { NONE, ROUNDED, FIXED } = DigitalSaverCollectionType;

/** `amount` is in the bank's shortest form, and "0" unless the rule is a fixed amount. */
export type SavingRule = { type: DigitalSaverCollectionType; amount: string };

export const NO_RULE: SavingRule = { type: NONE, amount: '0' };

export const ruleOf = ({
  digitalSaverRuleType: type,
  digitalSaverFixedAmount,
}: DepositAgreement): SavingRule => {
  if (type === FIXED) return { type, amount: parseAmount(digitalSaverFixedAmount?.value ?? '') ?? '0' };
  return type === ROUNDED ? { type, amount: '0' } : NO_RULE;
};

export const hasRule = (agreement: DepositAgreement) => ruleOf(agreement).type !== NONE;

/** Undefined unless a rule is chosen and, for a fixed amount, the text is at least one cent. */
export const toSavingRule = (
  type: DigitalSaverCollectionType,
  amountText: string,
): SavingRule | undefined => {
  if (type === ROUNDED) return { type, amount: '0' };
  const amount = parseAmount(amountText);
  return type === FIXED && amount && isPositiveAmount(amount) ? { type, amount } : undefined;
};

export const withRule = (deposit: DepositProfile, { type, amount }: SavingRule) =>
  withAgreement(deposit, {
    digitalSaverRuleType: type,
    digitalSaverFixedAmount: { value: amount, currency: deposit.depositAgreement.depositCurrency },
  });

/** What the user has changed: the rule, and by its number whether an account or a card feeds the saver. */
export type RuleEdits = { rule?: SavingRule; links: Record<string, boolean> };

export const withEdits = (saved: DepositProfile, { rule, links }: RuleEdits): DepositProfile => ({
  ...(rule ? withRule(saved, rule) : saved),
  accounts: saved.accounts.map((account) => ({
    ...account,
    valid: links[account.accountNumber] ?? account.valid,
  })),
  cards: saved.cards.map((card) => ({ ...card, valid: links[card.cardNumber] ?? card.valid })),
});

export const describeRule = (agreement: DepositAgreement, t: Translate) => {
  const { type, amount } = ruleOf(agreement);
  if (type === NONE) return undefined;
  if (type === ROUNDED) return t('digitalSaver.register.collectionType.1.titleWithSum');
  return t('digitalSaver.register.collectionType.2.titleWithSum', {
    amount: formatDecimal(amount),
    currency: agreement.depositCurrency,
  });
};

/** Without a rule, the bank is sent no links. */
const settingsOf = ({ depositAgreement, cards, accounts }: DepositProfile) => [
  ruleOf(depositAgreement),
  hasRule(depositAgreement) && [cards, accounts],
];

export const isEdited = (saved: DepositProfile, edited: DepositProfile) =>
  !deepEqual(settingsOf(saved), settingsOf(edited));

/** A rule takes money out of the linked accounts, and out of those of the linked cards. */
export const sourcesOf = ({ cards, accounts }: DepositProfile, own: BankAccount[]) =>
  own.filter(({ accountNumber }) =>
    [...cards, ...accounts].some((link) => link.valid && link.accountNumber === accountNumber),
  );

export const mayAgreeTo = (deposit: DepositProfile, own: BankAccount[]) =>
  !hasRule(deposit.depositAgreement) || sourcesOf(deposit, own).every(({ rights }) => allowsPayments(rights));

export const canSave = ({ depositAgreement, cards, accounts }: DepositProfile) => {
  const { type, amount } = ruleOf(depositAgreement);
  const hasLinked = [...cards, ...accounts].some(({ valid }) => valid);
  return type === NONE || (hasLinked && toSavingRule(type, amount) !== undefined);
};
