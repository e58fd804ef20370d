// An alias is a phone number, with its country prefix, that leads to an account.
import { mutateBank, queryBank } from '@/core/graphql/request';
import {
  CreateAliasDocument,
  DeleteAliasDocument,
  GetAliasIbanAndNameDocument,
  GetAliasRecordsDocument,
  UpdateAliasDocument,
  VerifyAliasDocument,
} from './aliases.generated';

export type Alias = { alias: string; name: string; iban: string };

/** Takes the number as typed. Returns an empty list for an unknown number. */
export const getAliasRecords = (phoneNumber: string) =>
  queryBank(GetAliasRecordsDocument, {
    variables: { phoneNumbers: [phoneNumber] },
    select: (data) => data.getAliasRecords,
  });

export const getAliasIbanAndName = (alias: string) =>
  queryBank(GetAliasIbanAndNameDocument, {
    variables: { alias },
    select: (data) => data.getAliasIbanAndName,
  });

export const createAlias = (alias: Alias, locale: string) =>
  mutateBank(CreateAliasDocument, {
    variables: { alias, locale },
    select: (data) => data.createAlias,
    effectOf: ({ verificationRequired }) => (verificationRequired ? 'prepared' : 'made'),
  });

export const updateAlias = (alias: Alias) =>
  mutateBank(UpdateAliasDocument, { variables: { alias }, select: (data) => data.updateAlias });

export const verifyAlias = (alias: string, verificationCode: string) =>
  mutateBank(VerifyAliasDocument, {
    variables: { aliasVerificationCodeRequest: { alias, verificationCode } },
    select: ({ verifyAlias: isCorrect }) => (isCorrect === null ? null : { isCorrect }),
    effectOf: ({ isCorrect }) => (isCorrect ? 'made' : 'prepared'),
  });

export const deleteAlias = (alias: string) =>
  mutateBank(DeleteAliasDocument, {
    variables: { deletionRequest: { alias } },
    select: (data) => data.deleteAlias,
  });
