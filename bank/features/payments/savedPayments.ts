// Payment templates that a customer has named.
import { bankOf, makeIban, withReferenceDigit } from '../../people/iban.ts';
import type { Customer, Role } from '../../people/types.ts';
import type { InputMaybe, InputPayment, Resolvers } from '../../schema.generated.ts';
import { type AccountArguments, accountOf, accountsOf, hasRight, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount, requireCents } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { lineOf, newId } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { requirePayableAccount, requireReference, requireShort } from './beneficiaryChecks.ts';
import { noSuchPayment } from './execution.ts';

type Input = InputMaybe<InputPayment> | undefined;

/**
 * Builds the stored form from what the client sent, and fills gaps with defaults. An edit passes
 * the old id to keep it, while the hash is new on every call.
 */
const toSavedPayment = (payment: InputPayment, id: string = newId()) => {
  const accountNumber = payment.beneficiaryAccount?.accountNumber ?? '';
  // An empty currency also becomes EUR, which ?? would let through.
  const currency = payment.amount?.currency || 'EUR';
  const payer = payment.remitterAccount;
  return {
    id,
    immutableHash: newId(),
    type: accountNumber.startsWith('EE') ? 'IB_BENEFLOCAL' : 'IB_BENEFSEPA',
    name: lineOf(payment.name),
    beneficiaryName: lineOf(payment.beneficiaryName),
    beneficiaryAccount: { accountNumber, currency },
    beneficiaryAgentName: bankOf(accountNumber)?.name,
    beneficiaryReference: payment.beneficiaryReference ?? '',
    description: lineOf(payment.description),
    amount: amount(requireCents(payment.amount?.value), currency),
    remitterAccount: { accountNumber: payer?.accountNumber ?? '', currency: payer?.currency ?? '' },
  };
};

/**
 * The list belongs to the customer, so everybody who acts for that customer shares it. What a role
 * sees of it is narrowed by savedPaymentsFor.
 */
export const savedPaymentsOf = defineState((_: Customer): ReturnType<typeof toSavedPayment>[] => []);

/**
 * Just the part of a saved payment that tells who pays, which is all that isGone needs.
 */
type Payer = { remitterAccount: AccountArguments };

/** An account that has been closed since. Whoever may pay from another one may tidy up. */
const isGone = ({ customer }: Role, { remitterAccount }: Payer) =>
  !customer.accounts.some(({ iban }) => iban === remitterAccount.accountNumber);

/** Those that are paid from an account which the role may see, or from none any more. */
export const savedPaymentsFor = (role: Role) =>
  savedPaymentsOf(role.customer).filter(
    (saved) =>
      (isGone(role, saved) && hasRight(role, 'directOrder', 'READ')) ||
      accountsOf(role).some(({ iban }) => iban === saved.remitterAccount.accountNumber),
  );

/**
 * Checks a new or edited payment and returns it without storing it. The right to pay from the
 * account is checked first, so a role without it learns nothing from the later checks of the
 * beneficiary.
 */
const readPayment = ({ world, role }: Context, payment: Input, id?: string) => {
  accountOf(role, payment?.remitterAccount, 'WRITE');
  // The checks below run on the converted values, so what they accept is exactly what gets stored.
  const saved = toSavedPayment(payment ?? {}, id);
  requirePayableAccount(world, saved.beneficiaryAccount.accountNumber);
  requireReference(saved.beneficiaryAccount.accountNumber, saved.beneficiaryReference);
  requireShort(saved.name, saved.beneficiaryName, saved.description);
  return saved;
};

/** The hash changes with every edit, so a stale copy can't overwrite a newer one. */
const requireIndex = ({ role, customer }: Context, payment: Input) => {
  // Both id and hash must match. After an edit the id is the same but the hash is new, so a client
  // that still holds the old hash gets the same refusal as for a deleted payment.
  const saved = savedPaymentsFor(role).find(
    ({ id, immutableHash }) => id === payment?.id && immutableHash === payment.immutableHash,
  );
  if (!saved) throw new LocalizedError(noSuchPayment);
  // Seeing a payment isn't enough to change it. For a closed account there is no account right
  // left to ask for, so the general right to pay stands in for it.
  if (isGone(role, saved)) requireRight(role, 'directOrder');
  else accountOf(role, saved.remitterAccount, 'WRITE');
  // The index must come from the customer's full list and not from the filtered one, where
  // positions differ. It is found by identity, which works because filtering keeps the same
  // objects.
  return savedPaymentsOf(customer).indexOf(saved);
};

export const savedPaymentResolvers: Resolvers = {
  Query: {
    getPredefinedPayments: (_, __, { role }) => savedPaymentsFor(role),
  },
  Mutation: {
    addPredefinedPayment: (_, { predefinedPayment }, context) => {
      // New payments go to the front, so the list runs from the newest down. If readPayment
      // throws, nothing has been added.
      savedPaymentsOf(context.customer).unshift(readPayment(context, predefinedPayment));
      return true;
    },
    modifyPredefinedPayment: (_, { predefinedPayment }, context) => {
      // An edit passes two checks: this one for the payer account stored so far, and readPayment's
      // for the one that is to replace it. Otherwise a payment could be taken over from an account
      // which the role may not use.
      const index = requireIndex(context, predefinedPayment);
      // Turns null into undefined, because only undefined makes the default id of toSavedPayment
      // apply.
      const id = predefinedPayment?.id ?? undefined;
      savedPaymentsOf(context.customer)[index] = readPayment(context, predefinedPayment, id);
      return true;
    },
    deletePredefinedPayment: (_, { predefinedPayment }, context) => {
      // The index is worked out before splice runs, so a refusal leaves the list untouched.
      savedPaymentsOf(context.customer).splice(requireIndex(context, predefinedPayment), 1);
      return true;
    },
  },
};

/**
 * Adds examples directly, without the checks of readPayment. Their amounts name no currency, so
 * they are in EUR.
 */
export const seedSavedPayments = ({ cast: { kadri } }: World) => {
  const remitterAccount = { accountNumber: kadri.accounts.everyday.iban, currency: 'EUR' };
  savedPaymentsOf(kadri.customer).push(
    toSavedPayment({
      name: 'Lasteaed',
      beneficiaryName: 'Lasteaed Päikesekiir',
      beneficiaryAccount: { accountNumber: makeIban('91', 61200480) },
      beneficiaryReference: withReferenceDigit(20417),
      description: 'Kohatasu',
      amount: { value: '78.00' },
      remitterAccount,
    }),
    toSavedPayment({
      name: 'Joogatund',
      beneficiaryName: 'Stuudio Hingus OÜ',
      beneficiaryAccount: { accountNumber: makeIban('92', 61330925) },
      description: 'Kuukaart',
      amount: { value: '24.00' },
      remitterAccount,
    }),
  );
};
