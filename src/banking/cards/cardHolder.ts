import { checkNameFormat } from '@/core/names';
import { checkIdentityCode } from '@/core/validation/personalCode';
import type { Translate } from '@/i18n/keys';

/** The person a card is ordered for. */
export type CardHolder = { firstName: string; lastName: string; identityCode: string };

export const emptyHolder: CardHolder = { firstName: '', lastName: '', identityCode: '' };

export const holderName = ({ firstName, lastName }: CardHolder) =>
  `${firstName.trim()} ${lastName.trim()}`.trim();

export const identityCodeError = (code: string, t: Translate) =>
  !checkIdentityCode(code) && t('ovCard.orderNew.form.personalCodeError');

export const nameError = (name: string, t: Translate) =>
  name !== '' && !checkNameFormat(name) && t('ovCard.orderNew.form.nameError');

/**
 * What keeps a card from being ordered for a person whose details are typed, for `useMissing`. Credit cards take only
 * some letters.
 */
export const missingInHolder = (
  { firstName, lastName, identityCode }: CardHolder,
  t: Translate,
  { acceptsAnyName = false } = {},
) => {
  const missingIn = (name: string) => !name.trim() || (!acceptsAnyName && nameError(name, t));
  return {
    firstName: missingIn(firstName),
    lastName: missingIn(lastName),
    identityCode: !identityCode || identityCodeError(identityCode, t),
  };
};
