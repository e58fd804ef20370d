/*
 * Declares what each change to an alias means and which event it touches. Creating drafts the
 * alias, verifying concludes it, updating sets it and deleting ends it. The last three name the
 * alias by the same text, which has to stay alike among them.
 */
import { concludes, declareChange, drafts, ends, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  CreateAliasDocument,
  DeleteAliasDocument,
  UpdateAliasDocument,
  VerifyAliasDocument,
} from './aliases.generated';

const touches = [Events.RELOAD_ALIASES];

/** Has the bank send a code to the number: another one each time. */
export const createAlias = declareChange(CreateAliasDocument, {
  means: ({ alias }) => drafts(alias),
  touches,
});

/**
 * The code goes along as chosen, so tries with different codes describe different changes to the
 * same alias.
 */
export const verifyAlias = declareChange(VerifyAliasDocument, {
  means: ({ aliasVerificationCodeRequest: request }) => ({
    ...concludes(`alias ${request?.alias}`),
    chosen: request?.verificationCode,
  }),
  touches,
});

export const updateAlias = declareChange(UpdateAliasDocument, {
  means: ({ alias }) => sets(`alias ${alias?.alias}`, alias),
  touches,
});

export const deleteAlias = declareChange(DeleteAliasDocument, {
  means: ({ deletionRequest }) => ends(`alias ${deletionRequest?.alias}`),
  touches,
});
