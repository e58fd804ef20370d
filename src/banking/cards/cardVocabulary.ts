/** The physical form of a card. */
export const CardType = { VIRTUAL: 1, PLASTIC: 2 } as const;
export type CardType = (typeof CardType)[keyof typeof CardType];

/** Why a debit card is replaced. */
export const DebitOrderReasons = {
  STOLEN: 'DCRDRSN1',
  SUSPICIOUS_TRANSACTION: 'DCRDRSN2',
  OTHER: 'DCRDRSN3',
} as const;

/** The partner code of the donation programme. */
export const CharityType = { ZORMELIN: 'APM01' } as const;
