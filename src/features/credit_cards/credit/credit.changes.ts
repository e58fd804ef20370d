/*
 * Declares the repayment mutation as a change that sets one loan's mode and amount, hands on the
 * input's hash, and touches the cards' reload event.
 */
import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { ModifyCreditCardRepaymentDocument } from './credit.generated';

export const modifyCreditCardRepayment = declareChange(ModifyCreditCardRepaymentDocument, {
  means: ({ creditCardRepaymentInput: input }) =>
    sets(`loan ${input?.loanId}`, [input?.repaymentMode, input?.repaymentAmount], input?.immutableHash),
  touches: [Events.RELOAD_CARDS],
});
