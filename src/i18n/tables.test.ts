// Part of `npm run check`.
import { expect, test } from 'vitest';
import { en } from './en';
import { et } from './et';
import { flattenTexts } from './i18n';
import { ru } from './ru';

/** What a text must share with its translations: its placeholders, its markup and whether it is empty. */
const form = (text: string) => {
  const parts = text.match(/\{\{.*?\}\}|<\w+|<\/\w+>/g) ?? [text ? 'text' : 'empty'];
  return [...parts].sort().join(' ');
};

const formsOf = (table: Parameters<typeof flattenTexts>[0]) =>
  Object.fromEntries([...flattenTexts(table)].map(([key, text]) => [key, form(text)]));

test('the three languages have the same keys with the same shape', () => {
  const estonian = formsOf(et);
  expect(formsOf(en)).toEqual({
    ...estonian,
    bulletPoint: undefined,
    ibankLangSuffix: 'text',
    'loans.businessLoan.details5': 'text',
    'paymentConfirmForm.mastercardPayment.seconds': 'empty',
  });
  expect(formsOf(ru)).toEqual({
    ...estonian,
    bulletPoint: undefined,
    ibankLangSuffix: 'text',
    'loans.businessLoan.details5': 'text',
    'consents.campaigns.details.suffix': 'empty',
    'overviewGreetings.CHRISTMAS': 'text',
    'depositDetails.daysSingle': 'text',
    'depositDetails.monthSingle': 'text',
    'depositDetails.yearUnderFive': 'text',
  });
});
