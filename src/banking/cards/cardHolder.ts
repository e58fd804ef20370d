import { checkIdentityCode } from '@/core/validation/personalCode';
import type { Translate } from '@/i18n/keys';

/** The person a card is ordered for. */
export type CardHolder = { firstName: string; lastName: string; identityCode: string };

export const emptyHolder: CardHolder = { firstName: '', lastName: '', identityCode: '' };

export const holderName = ({ firstName, lastName }: CardHolder) => `${firstName.trim()} ${lastName.trim()}`;

export const identityCodeError = (code: string, t: Translate) =>
  !checkIdentityCode(code) && t('ovCard.orderNew.form.personalCodeError');

/** What keeps a card from being ordered for the person, for `useMissing`. */
export const missingInHolder = ({ firstName, lastName, identityCode }: CardHolder, t: Translate) => ({
  firstName: !firstName.trim(),
  lastName: !lastName.trim(),
  identityCode: !identityCode || identityCodeError(identityCode, t),
});
