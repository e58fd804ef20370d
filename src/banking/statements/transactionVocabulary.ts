// The codes with which the bank describes payments and bookings. A code that none of these tables has matches nothing.

/** The type of a payment order. Those that begin with IB_BENEF are saved receivers. */
export const PaymentType = {
  ALIAS: 'ALIAS',
  IB_BENEFLOCAL: 'IB_BENEFLOCAL',
  IB_BENEFSEPA: 'IB_BENEFSEPA',
  IB_BENEFSWIFT: 'IB_BENEFSWIFT',
  OUTGOINGSEPAPAYMENT: 'OUTGOINGSEPAPAYMENT',
  OUTGOINGFOREIGN: 'OUTGOINGFOREIGN',
  INHOUSEPAYMENT: 'INHOUSEPAYMENT',
} as const;
export type PaymentType = (typeof PaymentType)[keyof typeof PaymentType];

/** What a payment order was made from. RLP is an ordinary payment. */
export const PaymentClass = {
  RLP: 'RLP',
  EBILL: 'EBILL',
  ALIAS: 'ALIAS',
  PREDEFINED: 'PREDEFINED',
  STANDING_ORDER: 'STANDING_ORDER',
  UNDEFINED: 'UNDEFINED',
  /** Several payments that are confirmed together. */
  JOINT: 'JOINT',
} as const;
export type PaymentClass = (typeof PaymentClass)[keyof typeof PaymentClass];

export const PaymentStatus = {
  CREATED: 'CREATED',
  DONE: 'DONE',
  CANCELLED: 'CANCELLED',
} as const;
export type PaymentStatus = (typeof PaymentStatus)[keyof typeof PaymentStatus];

/** What the bank did. The values are spelled as the bank spells them. */
export const OperationClass = {
  ModuleInOperationClassID: 'MODULEINOPERATIONCLASSID',
  ModuleOutOperationClassID: 'MODULEOUTOPERATIONCLASSID',
  InHousePaymentClassID: 'INHOUSEPAYMENTCLASSID',
  IncomingEBPaymentClassID: 'INCOMINGEBPAYMENTCLASSID',
  OutgoingEBPaymentClassID: 'OUTGOINGEBPAYMENTCLASSID',
  CashDepositingClassID: 'CASHDEPOSITINGCLASSID',
  CashWithdrawalClassID: 'CASHWITHDRAWALCLASSID',
  SimpleOperationClassID: 'SIMPLEOPERATIONCLASSID',
  InterestPaymentClassID: 'INTERESTPAYMENTCLASSID',
  CardPaymentClassID: 'CARDPAYMENTCLASSID',
  CurrencyExchangeClassID: 'CURRENCYEXCHANGECLASSID',
  IncomingForeignPaymentClassId: 'INCOMINGFOREIGNPAYMENTCLASSID',
  OutgoingForeignPaymentClassId: 'OUTGOINGFOREIGNPAYMENTCLASSID',
  MultiOperationClassId: 'MULTIOPERATIONCLASSID',
  MultiOpABCClassId: 'multiopabcclassid',
  MultiOpInvoicePaymentClassId: 'MULTIOPINVOICEPAYMENTCLASSID',
  IncomingSepaPaymentClassId: 'INCOMINGSEPAPAYMENTCLASSID',
  OutgoingSepaPaymentClassId: 'OUTGOINGSEPAPAYMENTCLASSID',
  ExternalSystemOperationClassID: 'EXTERNALSYSTEMOPERATIONCLASSID',
  IBankConversionPaymentClassID: 'IBANKCONVERSIONPAYMENTCLASSID',
  IBankSwiftPaymentClassID: 'IBANKSWIFTPAYMENTCLASSID',
  IBankRLPLimitClassI: 'IBANKRLPLIMITCLASSI',
} as const;
export type OperationClass = (typeof OperationClass)[keyof typeof OperationClass];

/** The business area of an operation. */
export const ContextCode = {
  PAYMENT: 'PAYMENT',
  CASH: 'CASH',
  LOAN: 'LOAN',
  DEPOSIT: 'DEPOSIT',
  CHARGES: 'CHARGES',
  FOREIGN_EXCHANGE: 'FOREIGN_EXCHANGE',
  BANK_FIX: 'BANK_FIX',
  INCOME_TAX: 'INCOME_TAX',
  BLOCK: 'BLOCK',
  EXCHANGE_FEE: 'EXCHANGE_FEE',
} as const;
export type ContextCode = (typeof ContextCode)[keyof typeof ContextCode];

/** What was done with a card. */
export const CardPaymentSubType = {
  /** Cash from a machine. */
  CARDPAYMENT_SUBTYPE_CASH: 'CARDPAYMENT_SUBTYPE_CASH',
  /** A purchase. */
  CARDPAYMENT_SUBTYPE_PMNT: 'CARDPAYMENT_SUBTYPE_PMNT',
  /** Cash, too. */
  CARDPAYMENT_SUBTYPE_PMNTCASH: 'CARDPAYMENT_SUBTYPE_PMNTCASH',
  /** Cash paid in at a store. */
  CARDPAYMENT_SUBTYPE_CASHIN: 'CARDPAYMENT_SUBTYPE_CASHIN',
  /** Cash paid out at a store. */
  CARDPAYMENT_SUBTYPE_CASHOUT: 'CARDPAYMENT_SUBTYPE_CASHOUT',
} as const;
export type CardPaymentSubType = (typeof CardPaymentSubType)[keyof typeof CardPaymentSubType];

/** Who bears the charges of a payment abroad. OUR is the payer. */
export const OutlayPaidBy = {
  BENEFICIARY: 'BENEFICIARY',
  OUR: 'OUR',
  SHARED: 'SHARED',
  UNDEFINED: 'UNDEFINED',
} as const;
export type OutlayPaidBy = (typeof OutlayPaidBy)[keyof typeof OutlayPaidBy];

/** A payment's processing status. */
export const Status = {
  OPERATION_ENTERED: 'OPERATION_ENTERED',
  OPERATION_COMPLETED: 'OPERATION_COMPLETED',
  OPERATION_READYTOSEND: 'OPERATION_READYTOSEND',
  OPERATION_INCLEARINGHOUSE: 'OPERATION_INCLEARINGHOUSE',
  OPERATION_RETURNING: 'OPERATION_RETURNING',
  OPERATION_ACCEPTED: 'OPERATION_ACCEPTED',
  OPERATION_SENT: 'OPERATION_SENT',
  OPERATION_ENROUTE: 'OPERATION_ENROUTE',
  OPERATION_WAITING: 'OPERATION_WAITING',
  OPERATION_BLOCKED: 'OPERATION_BLOCKED',
  OPERATION_DEBITED: 'OPERATION_DEBITED',
  OPERATION_RETURNED: 'OPERATION_RETURNED',
  OPERATION_REVOKED: 'OPERATION_REVOKED',
  OPERATION_BUFFERED: 'OPERATION_BUFFERED',
} as const;
export type Status = (typeof Status)[keyof typeof Status];
