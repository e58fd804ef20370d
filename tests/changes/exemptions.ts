// The mutations without a row in this folder's tables, by reason. `npm run check` asks for a row or an entry here.
export const exemptions = {
  'Starts a signing. Only the request that carries the signature changes anything.': [
    'signBioPayment',
    'signBioThumbprint',
    'signCreditCardContract',
    'signCreditCardOfferV2',
    'signDebitCardContract',
    'signDepositAgreement',
    'signDepositTerminationAgreement',
    'signEBillContractV2',
    'signIBankContract',
    'signPayment',
    'signPayments',
    'signRlpAgreement',
    'signTermDepositAgreement',
    'signWageReferralStatement',
    'signZormAgreement',
  ],
  'Concluded by the signature itself, whose poll is tried in the loyalty card’s own tests.': ['signOVCard'],
  'Prepares a draft or a code, which has no effect until a request of the tables confirms it.': [
    'createAlias',
    'initiateEBillAgreement',
    'initiateRegularPaymentAgreement',
  ],
  'Sent without a decision by the user, and the same result when repeated.': [
    'setMessageRead',
    'setPushNotificationToken',
  ],
};
