// An alias is a phone number, with its country prefix, that leads to an account.
import type { Bank } from '@/core/graphql/bank';
import * as changes from './aliases.changes';
import { GetAliasIbanAndNameDocument, GetAliasRecordsDocument } from './aliases.generated';

/**
 * The alias holds prefix and number without spaces, such as +37255501006. The iban names the
 * account it leads to, and name is its owner.
 */
export type Alias = { alias: string; name: string; iban: string };

/** Takes the number as typed. Returns an empty list for an unknown number. */
export const getAliasRecords = (bank: Bank, phoneNumber: string) =>
  bank.query(GetAliasRecordsDocument, {
    variables: { phoneNumbers: [phoneNumber] },
    select: (data) => data.getAliasRecords,
  });

export const getAliasIbanAndName = (bank: Bank, alias: string) =>
  bank.query(GetAliasIbanAndNameDocument, {
    variables: { alias },
    select: (data) => data.getAliasIbanAndName,
  });

export const createAlias = (bank: Bank, alias: Alias, locale: string) =>
  bank.change(changes.createAlias, {
    variables: { alias, locale },
    select: (data) => data.createAlias,
    // As long as a code is awaited, the number isn't linked yet, so the change counts as prepared
    // rather than made.
    effectOf: ({ verificationRequired }) => (verificationRequired ? 'prepared' : 'made'),
  });

/**
 * Points an existing alias to another account without any code.
 */
export const updateAlias = (bank: Bank, alias: Alias) =>
  bank.change(changes.updateAlias, { variables: { alias }, select: (data) => data.updateAlias });

export const verifyAlias = (bank: Bank, alias: string, verificationCode: string) =>
  bank.change(changes.verifyAlias, {
    variables: { aliasVerificationCodeRequest: { alias, verificationCode } },
    // A null stays null, so a missing answer isn't taken for a wrong code. True and false are
    // wrapped so that effectOf and the caller can read them by name.
    select: ({ verifyAlias: isCorrect }) => (isCorrect === null ? null : { isCorrect }),
    effectOf: ({ isCorrect }) => (isCorrect ? 'made' : 'prepared'),
  });

export const deleteAlias = (bank: Bank, alias: string) =>
  bank.change(changes.deleteAlias, {
    variables: { deletionRequest: { alias } },
    // When the bank answers false, the outcome isn't ok, so callers need no check of their own for
    // it.
    select: (data) => data.deleteAlias,
  });
