// Applications that ask an employer to pay a customer's income to the bank.

import type { Customer } from '../../people/types.ts';
import type { Resolvers, WageReferralStatement } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { requireValid } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { DAY, isoDate } from '../../server/values.ts';

/** The applications that were sent on to employers. */
export const wageReferralsOf = defineState((_: Customer): WageReferralStatement[] => []);

/**
 * Both mutations run this check, because the client passes the whole statement again when it sends
 * it. A missing statement fails at the first comparison, since undefined is not the customer's
 * name, and the later conditions are then not evaluated.
 */
const requireStatement = (
  statement: WageReferralStatement | null | undefined,
  { world, role, customer }: Context,
) => {
  requireRight(role, 'clientData');
  // The pattern for the date comes before the comparison, which works on text and needs the ISO
  // form. If it is the 10th at the bank, a start on the 9th passes and one on the 8th is refused.
  requireValid(
    statement?.customerName === customer.name &&
      customer.accounts.some(({ iban }) => iban === statement.customerAccountNumber) &&
      /^[^\s@]+@[^\s@]+$/.test(statement.toEmail) &&
      /^\d{4}-\d{2}-\d{2}$/.test(statement.startDate) &&
      // The phone's day may be behind the bank's.
      statement.startDate >= isoDate(world.now() - DAY),
  );
  return statement;
};

export const wageReferralResolvers: Resolvers = {
  Mutation: {
    signWageReferralStatement: (_, { wageReferralStatement }, context) => {
      const statement = requireStatement(wageReferralStatement, context);
      // The containerId is blanked, so that what is signed doesn't depend on what the client put
      // there.
      return context.world.signatures.start(context.person, { ...statement, containerId: '' });
    },
    sendWageReferralStatement: (_, { wageReferralStatement }, context) => {
      const statement = requireStatement(wageReferralStatement, context);
      // Rebuilds exactly what signWageReferralStatement handed over for signing. The real
      // containerId goes to the check as a separate argument.
      const signed = { ...statement, containerId: '' };
      context.world.signatures.require(statement.containerId, context.person, signed);
      // Reached only if the signature check didn't throw. The stored statement keeps its real
      // containerId.
      wageReferralsOf(context.customer).push(statement);
      return true;
    },
  },
};
