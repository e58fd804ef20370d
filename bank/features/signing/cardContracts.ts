// Card contracts. One signature covers a card's settings, limits and repayment; the operations that store them
// each check their own part.
import type { Person } from '../../people/types.ts';
import type { DebitCardContract, InputAmount, InputMaybe, Resolvers } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { defineState } from '../../server/state.ts';

/** Both kinds of contract, in the names of the card's own fields. */
export type CardTerms = DebitCardContract & {
  loanId?: InputMaybe<string>;
  monthlyCashLimit?: InputMaybe<InputAmount>;
  loanRepaymentMode?: InputMaybe<string>;
  loanMonthPayment?: InputMaybe<InputAmount>;
};

const contractsOf = defineState((_: Person) => new Map<string, CardTerms>());

const subjectOf = ({ customer }: Context) => `card contract of ${customer.number}`;

const start = (context: Context, terms: CardTerms) => {
  const started = context.world.signatures.start(context.person, subjectOf(context));
  contractsOf(context.person).set(started.containerId, terms);
  return started;
};

/**
 * Refuses the request unless the container holds the caller's signature of a card contract that covers the change:
 * what a contract doesn't name stays as it is. Uses the container up.
 */
export const requireCardContract = (
  context: Context,
  containerId: string | null | undefined,
  covers: (signed: CardTerms) => boolean,
) => {
  const signed = contractsOf(context.person).get(containerId ?? '');
  const isCovered = signed !== undefined && covers(signed);
  context.world.signatures.require(isCovered ? containerId : undefined, context.person, subjectOf(context));
};

export const cardContractResolvers: Resolvers = {
  Mutation: {
    signDebitCardContract: (_, { debitCardContract }, context) =>
      debitCardContract ? start(context, debitCardContract) : { status: 'ERROR' },

    signCreditCardContract: (_, { creditCardContract: contract }, context) =>
      contract
        ? start(context, {
            loanId: contract.loanId,
            cardNumber: contract.cardNumber,
            isContactless: contract.cardContactlessPayments,
            isECommerceAllowed: contract.cardInternetPurchases,
            monthlyLimit: contract.cardMonthlyLimit,
            monthlyCashLimit: contract.cardMonthlyCashLimit,
            contactlessLimit: contract.cardContactlessPaymentsLimit,
            loanRepaymentMode: contract.loanRepaymentMode,
            loanMonthPayment: contract.loanMonthPayment,
          })
        : { status: 'ERROR' },
  },
};
