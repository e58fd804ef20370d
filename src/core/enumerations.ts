// Enumerations of the bank's values that several features share.

export const CustomerType = { PRIVATE_PERSON: 'PRIVATE_PERSON', COMPANY: 'COMPANY' } as const;
/**
 * The type shares its name with the object, so one import serves for both the values and the
 * annotation. It is derived from the object, so a new entry widens it by itself.
 */
export type CustomerType = (typeof CustomerType)[keyof typeof CustomerType];

/** How far a right of a profile or account reaches. For an account, CONSOLIDATED_PAYMENT is a full right. */
export const UserPermission = {
  NONE: 'NO_PERMISSION',
  VIEW: 'READ',
  FULL: 'WRITE',
  CONSOLIDATED_PAYMENT: 'CONSOLIDATED_PAYMENT',
} as const;
/**
 * The union is made of the values, not the keys: 'WRITE' belongs to it, 'FULL' does not.
 */
export type UserPermission = (typeof UserPermission)[keyof typeof UserPermission];

/** The state of the loyalty-card contract. A number maps back to its name. */
export const ContractStatus = {
  DRAFT: 0,
  ENFORCED: 1,
  CANCELLED: 2,
  TERMINATED: 3,
  DOWN_PAYMENT: 4,
  0: 'DRAFT',
  1: 'ENFORCED',
  2: 'CANCELLED',
  3: 'TERMINATED',
  4: 'DOWN_PAYMENT',
} as const;
/**
 * The object's values are both numbers and names. Extract keeps the numbers 0 to 4, so
 * ContractStatus[1] gives 'ENFORCED', but that text is not itself a ContractStatus.
 */
export type ContractStatus = Extract<(typeof ContractStatus)[keyof typeof ContractStatus], number>;

export const CardClass = {
  OV: 'OV',
  CREDIT: 'CREDIT',
  CREDIT_OFFER: 'CREDIT_OFFER',
  DEBIT: 'DEBIT',
} as const;
/**
 * Types are gone at run time, so an unlisted class in an answer passes unnoticed unless the code
 * handles it.
 */
export type CardClass = (typeof CardClass)[keyof typeof CardClass];

export const LoanRepaymentMode = {
  FREE: 'FREE',
  MONTHLYFIXED: 'MONTHLYFIXED',
  USEDLIMIT: 'USEDLIMIT',
  USEDLIMIT_BUSINESS: 'USEDLIMIT_BUSINESS',
} as const;
export type LoanRepaymentMode = (typeof LoanRepaymentMode)[keyof typeof LoanRepaymentMode];

/**
 * The spelling differs between entries: CONTRACT_CANCELLED has a double L, CARD_CANCELED a single
 * one. The texts are compared exactly, so evening them out would break the match.
 */
export const CardStatus = {
  CONTRACT_CANCELLED: 'CONTRACT_CANCELLED',
  CONTRACT_SUBMITTED: 'CONTRACT_SUBMITTED',
  CARD_ORDERED: 'CARD_ORDERED',
  CARD_IN_PRODUCTION: 'CARD_IN_PRODUCTION',
  CARD_READY_FOR_USE: 'CARD_READY_FOR_USE',
  CARD_ACTIVE: 'CARD_ACTIVE',
  CARD_BLOCKED: 'CARD_BLOCKED',
  CARD_EXPIRED: 'CARD_EXPIRED',
  CARD_CANCELED: 'CARD_CANCELED',
  CARD_WAITING_ACTIVATION: 'CARD_WAITING_ACTIVATION',
  CARD_DRAFT: 'CARD_DRAFT',
  CARD_CLOSED: 'CARD_CLOSED',
} as const;
export type CardStatus = (typeof CardStatus)[keyof typeof CardStatus];

/** The authority under which the signed-in person holds a profile. OWNER is the person's own. */
export const ProfileType = {
  AUTHORITY_TYPE_REPRESENTATIVE: 'AUTHORITY_TYPE_REPRESENTATIVE',
  AUTHORITY_TYPE_PARENT: 'AUTHORITY_TYPE_PARENT',
  AUTHORITY_TYPE_COURIER: 'AUTHORITY_TYPE_COURIER',
  AUTHORITY_TYPE_NOTARIAL: 'AUTHORITY_TYPE_NOTARIAL',
  AUTHORITY_TYPE_BANK: 'AUTHORITY_TYPE_BANK',
  AUTHORITY_TYPE_BOARDMEMBER: 'AUTHORITY_TYPE_BOARDMEMBER',
  AUTHORITY_TYPE_OTHER: 'AUTHORITY_TYPE_OTHER',
  AUTHORITY_TYPE_OWNER: 'AUTHORITY_TYPE_OWNER',
  AUTHORITY_TYPE_BANKRUPT: 'AUTHORITY_TYPE_BANKRUPT',
  AUTHORITY_TYPE_GUARDIAN: 'AUTHORITY_TYPE_GUARDIAN',
} as const;
export type ProfileType = (typeof ProfileType)[keyof typeof ProfileType];

export const DepositType = { TERM_DEPOSIT: 'TERM_DEPOSIT', CHILD_DEPOSIT: 'CHILD_DEPOSIT' } as const;
export type DepositType = (typeof DepositType)[keyof typeof DepositType];

/** The sign-in method of the last signed-in person. */
export const AuthenticationMethods = { mID: 'mid', sID: 'sid', bio: 'bio' } as const;
/**
 * The values are lower case, unlike the keys mID and sID. Compare with the object's entries
 * instead of typing the text by hand.
 */
export type AuthenticationMethods = (typeof AuthenticationMethods)[keyof typeof AuthenticationMethods];

export const PersonalCodeCountry = { EE: 'EE', LV: 'LV', LT: 'LT' } as const;
export type PersonalCodeCountry = (typeof PersonalCodeCountry)[keyof typeof PersonalCodeCountry];

/**
 * 'none' is a non-empty text and therefore truthy, so compare with BiometricsType.none instead of
 * testing whether a value is present.
 */
export const BiometricsType = {
  touchId: 'touchId',
  faceId: 'faceId',
  android: 'android',
  none: 'none',
} as const;
export type BiometricsType = (typeof BiometricsType)[keyof typeof BiometricsType];

/** Where a tap on a push message leads. */
export const PushPage = { HOME: 'home', PAYMENTS: 'payments' } as const;
/**
 * The union is 'home' or 'payments', in lower case, and not the names of the keys.
 */
export type PushPage = (typeof PushPage)[keyof typeof PushPage];

export const PushGroup = { UNCONFIRMED_PAYMENTS: 'unconfirmed_payments' } as const;
export type PushGroup = (typeof PushGroup)[keyof typeof PushGroup];

/**
 * The value of BIOMETRIC_PIN_AUTH is shortened to 'BIO_PIN_AUTH', so a key cannot stand in for its
 * value here.
 */
export const BiometricPushTypes = {
  BIOMETRIC_AUTH: 'BIOMETRIC_AUTH',
  BIOMETRIC_PIN_AUTH: 'BIO_PIN_AUTH',
  BIOMETRIC_CONFIRM: 'BIOMETRIC_CONFIRM',
} as const;
export type BiometricPushTypes = (typeof BiometricPushTypes)[keyof typeof BiometricPushTypes];

/**
 * AUTOMATIC is a choice, not a look: it is resolved to LIGHT or DARK before it is shown. Stored
 * themes are checked against these values, so a renamed one would no longer be recognised on
 * phones that have saved it.
 */
export const Theme = { AUTOMATIC: 'AUTOMATIC', LIGHT: 'LIGHT', DARK: 'DARK' } as const;
export type Theme = (typeof Theme)[keyof typeof Theme];
