import { Events } from '@/core/events';
import { declareChange, sets } from '@/core/graphql/change';
import { ModifyAccountNameDocument } from './accountSelection.generated';

export const modifyAccountName = declareChange(ModifyAccountNameDocument, {
  means: ({ modifyAccountNameInput: input }) =>
    sets(`account ${input?.accountNumber} ${input?.accountCurrency}`, input?.accountName),
  touches: [Events.RELOAD_PROFILE],
});
