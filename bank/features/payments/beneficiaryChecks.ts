// What the bank knows about an account number and a reference number.
import { bankOf, OWN_BANK, withReferenceDigit } from '../../people/iban.ts';
import type { BankData } from '../../schema.generated.ts';
import { LocalizedError } from '../../server/language.ts';
import type { World } from '../../server/world.ts';

/**
 * Tells from an account number's text, and from the ledger, whether it is well formed and which
 * kinds of payment can reach it. describeAccount returns its findings as data, while the require
 * functions return nothing on success and throw a text in three languages otherwise.
 * requirePayableAccount builds on describeAccount, and the checks of accounts and RF references
 * share hasCheckDigits. Nothing is stored or changed here.
 */
const wrongAccount = {
  et: 'Saaja kontonumber ei ole õige.',
  en: 'The beneficiary’s account number is not correct.',
  ru: 'Неверный номер счета получателя.',
};
const outsideSepa = {
  et: 'Sellele kontole saab teha ainult välismakse.',
  en: 'This account can be paid only by an international payment.',
  ru: 'На этот счет можно сделать только международный платеж.',
};
const wrongReference = {
  et: 'Viitenumber ei ole õige.',
  en: 'Reference number is not correct.',
  ru: 'Неверный номер ссылки.',
};

const tooLong = {
  et: 'Saaja nimi või selgitus on liiga pikk.',
  en: 'The beneficiary’s name or the description is too long.',
  ru: 'Имя получателя или пояснение слишком длинные.',
};

const LONGEST_TEXT = 210;

/** The length of an IBAN by country. */
const sepaCountries: Record<string, number> = {
  ...{ AT: 20, BE: 16, CH: 21, CZ: 24, DE: 22, DK: 18, EE: 20, ES: 24, FI: 18, FR: 27, GB: 22 },
  ...{ IE: 22, IT: 27, LT: 20, LV: 21, NL: 18, NO: 15, PL: 28, PT: 25, SE: 24 },
};
const otherCountries: Record<string, number> = { AE: 23, GE: 22, IL: 23, TR: 26, UA: 29 };

/** The one local bank that takes no instant payments. */
const SLOW_BANK_CODE = '92';

/** ISO 7064 MOD 97-10, as IBANs and RF references use it. */
const hasCheckDigits = (text: string) => {
  // Lower-case letters, spaces and other signs stop here, since BigInt below would throw on the
  // NaN they could leave.
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/.test(text)) return false;
  // The first four signs move to the end and each letter becomes two digits, A as 10 up to Z as
  // 35, so a leading EE38 ends the text as 141438.
  const digits = [...text.slice(4), ...text.slice(0, 4)].map((sign) => Number.parseInt(sign, 36)).join('');
  // BigInt, because the joined digits can be far more than a number holds exactly.
  return BigInt(digits) % 97n === 1n;
};

export const describeAccount = (world: World, iban: string): BankData => {
  const country = iban.slice(0, 2);
  const bank = bankOf(iban);
  const isInHouse = bank === OWN_BANK;
  const isIBANCheckDigitCorrect = hasCheckDigits(iban);
  // An in-house number must be in the ledger and another Estonian one must have a known bank; a
  // foreign one is assumed to exist.
  const exists = isInHouse
    ? world.ledger.findAccount(iban) !== undefined
    : country !== 'EE' || bank !== undefined;
  // A country in neither table gives undefined, which equals no length, so its numbers count as
  // incorrect.
  const isIBANCorrect = exists && iban.length === (sepaCountries[country] ?? otherCountries[country]);
  if (!isIBANCheckDigitCorrect || !isIBANCorrect) return { isIBANCheckDigitCorrect, isIBANCorrect };
  return {
    isIBANCheckDigitCorrect,
    isIBANCorrect,
    bankData: {
      isInHouse,
      isLocal: country === 'EE',
      isSepaParticipant: country in sepaCountries,
      isInstantPaymentParticipant: bank !== undefined && bank.code !== SLOW_BANK_CODE,
    },
  };
};

export const requirePayableAccount = (world: World, iban: string) => {
  // An account that the ledger holds is payable without a look at its form.
  if (world.ledger.findAccount(iban)) return;
  const { bankData } = describeAccount(world, iban);
  if (!bankData) throw new LocalizedError(wrongAccount);
  if (!bankData.isSepaParticipant) throw new LocalizedError(outsideSepa);
};

/** For payments abroad: a number that isn't an IBAN is taken as it is. */
export const requireForeignAccount = (number: string) => {
  const isIban = /^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(number);
  if (number === '' || (isIban && !hasCheckDigits(number))) throw new LocalizedError(wrongAccount);
};

/** The beneficiary reads them too, however long they are. */
export const requireShort = (...texts: string[]) => {
  if (texts.some(({ length }) => length > LONGEST_TEXT)) throw new LocalizedError(tooLong);
};

/** Only an Estonian account's reference has a known form. */
export const requireReference = (iban: string, reference: string) => {
  // A reference is optional, so an empty one passes.
  if (reference === '' || !iban.startsWith('EE')) return;
  const isValid = reference.startsWith('RF')
    ? hasCheckDigits(reference)
    : /^\d{2,20}$/.test(reference) && withReferenceDigit(reference.slice(0, -1)) === reference;
  if (!isValid) throw new LocalizedError(wrongReference);
};
