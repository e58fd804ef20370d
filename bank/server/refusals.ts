// What every feature refuses in the same words.
import { LocalizedError } from './language.ts';

/**
 * Holds refusals in three languages for features to share, and a check that throws one of them as
 * a `LocalizedError`.
 */
export const notFound = {
  et: 'Seda ei leitud. Andmed võivad olla vahepeal muutunud.',
  en: 'There is no such record. It may have been changed in the meantime.',
  ru: 'Запись не найдена. Возможно, она была изменена.',
};
export const changedMeanwhile = {
  et: 'Andmed on vahepeal muutunud. Vaata need üle ja proovi uuesti.',
  en: 'The data have changed in the meantime. Please check them and try again.',
  ru: 'Данные изменились. Проверьте их и попробуйте еще раз.',
};
const invalidData = {
  et: 'Andmed on puudulikud või vigased.',
  en: 'The data are incomplete or not valid.',
  ru: 'Данные неполные или неверные.',
};

/**
 * Any falsy value is refused, 0 and an empty string included. After the call the compiler treats
 * the condition as true.
 */
export function requireValid(condition: unknown, refusal = invalidData): asserts condition {
  if (!condition) throw new LocalizedError(refusal);
}
