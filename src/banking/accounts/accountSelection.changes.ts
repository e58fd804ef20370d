/*
 * Declares an account's renaming as a change, naming the account by number and currency, since one
 * number can exist in two currencies.
 */
import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { ModifyAccountNameDocument } from './accountSelection.generated';

export const modifyAccountName = declareChange(ModifyAccountNameDocument, {
  means: ({ modifyAccountNameInput: input }) =>
    sets(`account ${input?.accountNumber} ${input?.accountCurrency}`, input?.accountName),
  touches: [Events.RELOAD_PROFILE],
});
