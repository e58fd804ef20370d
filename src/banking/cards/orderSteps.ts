export const Steps = {
  SELECT_TYPE: 0,
  SELECT_ACCOUNT: 1,
  SELECT_ADDRESS: 2,
  SELECT_RECIEVER: 3,
  CONTACT_INFORMATION: 4,
  CONFIRMATION: 5,
  LOADING: 6,
  CARD_DATA: 7,
  CARD_SETTINGS: 8,
  CREDIT_LIMITS: 9,
  CREDIT_CONTACT_DATA: 10,
  CREDIT_OBLIGATIONS: 11,
  FINANCIAL_DATA: 12,
  SIGN_DEBIT: 13,
} as const;
export type Steps = (typeof Steps)[keyof typeof Steps];

/** The physical form of a card. */
export const CardType = { VIRTUAL: 1, PLASTIC: 2 } as const;
export type CardType = (typeof CardType)[keyof typeof CardType];

/** The form that an order of each card class starts with. */
export const initialChoices: Readonly<Record<'DEBIT' | 'CREDIT' | 'OV', CardType>> = {
  DEBIT: CardType.VIRTUAL,
  CREDIT: CardType.VIRTUAL,
  OV: CardType.PLASTIC,
};

/** The person a card is ordered for. */
export type CardHolder = { firstName: string; lastName: string; identityCode: string };

export const initialExtraCardInfo: CardHolder = { firstName: '', lastName: '', identityCode: '' };

export const isHolderComplete = ({ firstName, lastName, identityCode }: CardHolder) =>
  [firstName, lastName, identityCode].every((text) => text.trim() !== '');

export const holderName = ({ firstName, lastName }: CardHolder) => `${firstName.trim()} ${lastName.trim()}`;
