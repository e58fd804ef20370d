// @vitest-environment node
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import type { Language } from '../../server/language.ts';
import { type Agreement, agreementPdf } from './agreement.ts';
import { OFFER_VALIDITY } from './cases.ts';

/**
 * Renders an agreement built by hand, without opening a case in the bank, and gives back the text
 * of the first page alone. A clause that moved to a second page would not be found.
 */
const readAgreement = async (
  language: Language,
  repaymentMethod: Agreement['terms']['repaymentMethod'],
  hasCampaign?: boolean,
) => {
  const { customer, accounts } = createBank().world.cast.kadri;
  // The document doesn't depend on the status, the dates or the range; they only complete the
  // type. With no users, the card user's line has an empty value.
  const agreement: Agreement = {
    id: '1',
    status: 'ACTIVE_OFFER',
    openedAt: 0,
    validTo: OFFER_VALIDITY,
    range: { min: 0, max: 1 },
    users: [],
    account: accounts.everyday,
    terms: { limit: 100_000, repaymentMethod, monthlyPayment: 0, isVirtual: false },
    hasCampaign,
  };
  const file = await agreementPdf(agreement, customer, language);
  const pdf = await getDocument({ data: new Uint8Array(file) }).promise;
  const { items } = await (await pdf.getPage(1)).getTextContent();
  // The PDF yields its text in pieces, and a wrapped line splits a sentence. Joining with spaces
  // and then collapsing all whitespace, non-breaking spaces included, lets a test look for a whole
  // sentence.
  const text = items.map((item) => ('str' in item ? item.str : '')).join(' ');
  return text.replaceAll(/\s+/g, ' ');
};

test.each([
  ['en', 'FULL_REPAYMENT', 'On the 10th of each month, the customer repays the credit used'],
  ['en', 'MANUAL_PAYMENT', 'The customer repays the credit used whenever it suits them'],
  ['et', 'FIXED_MONTHLY_PAYMENTS', 'Klient maksab kokkulepitud summa tagasi'],
] as const)('the agreement in "%s" describes %s', async (language, repaymentMethod, clause) => {
  expect(await readAgreement(language, repaymentMethod)).toContain(clause);
});

test('the agreement names the interest that the offer promised', async () => {
  const campaign = 'is 0% for the first 3 months after signing, then 19,90% a year.';
  expect(await readAgreement('en', 'FULL_REPAYMENT', true)).toContain(campaign);
  // Leaving out hasCampaign selects the usual clause. The expected text can't match the campaign
  // clause, where "not been repaid is" goes on with 0%.
  expect(await readAgreement('en', 'FULL_REPAYMENT')).toContain('not been repaid is 19,90% a year.');
});
