// A new mutation needs a row in one of this folder's tables, or a reason here.
import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { rights, standing } from './agreements';
import { cardChanges, cardOrders } from './cards';
import { credit } from './credit';
import { messages, preferences, templates } from './details';
import { cancellations, payments } from './payments';
import { savings } from './savings';

/**
 * Each key is a reason, and its list holds the mutations that the reason excuses. The names join
 * the tried ones in a plain list, so a mutation that gets a row must leave this object: named in
 * both places, it would appear twice and fail the comparison.
 */
const exemptions = {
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

// Works in both directions: a mutation without a row or reason fails, and so does a row or reason
// whose mutation has gone.
test('every mutation has either a test case or an exemption', () => {
  // The look-behind finds a name only where `mutation ` starts a line, so an indented definition
  // would be missed.
  const mutations = globSync('src/**/*.graphql').flatMap(
    (file) => readFileSync(file, 'utf8').match(/(?<=^mutation )\w+/gm) ?? [],
  );
  const rows = [
    ...[payments, cancellations, savings, standing, rights, cardChanges, cardOrders, credit],
    ...[preferences, messages, templates],
  ].flat();
  // Several rows may share one operation, such as `deletePredefinedPayment`, so a set keeps each
  // name once. Names with a leading slash are REST paths, which no .graphql file defines.
  const tried = new Set(rows.map(({ operation }) => operation).filter((name) => !name.startsWith('/')));
  expect([...tried, ...Object.values(exemptions).flat()].sort()).toEqual(mutations.sort());
});
