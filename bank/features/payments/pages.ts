// The internet bank's foreign payment, prefilled from the query of its address.
import { withoutBlanks } from '../../../src/core/oneLine.ts';
import { accountOf } from '../../server/access.ts';
import { type Language, LocalizedError, type LocalizedText } from '../../server/language.ts';
import { formatMoney, requireTypedCents } from '../../server/money.ts';
import { html } from '../../server/pages/html.ts';
import type { HandoverPage, Visit } from '../../server/pages/internetBank.ts';
import { type JsonRecord, lineOf, textOf } from '../../server/values.ts';
import { requireForeignAccount, requireShort } from './beneficiaryChecks.ts';
import { checkOrder, payAlone, requireConfirmableAlone } from './execution.ts';
import { incomplete } from './initiation.ts';
import { debitOf, exchangeRate } from './orderRules.ts';
import { nextOrderId, order, paymentHooksOf } from './orders.ts';

/** In euro cents. */
const FEE = 600;

/**
 * The keys that start with a capital are at once query parameters, names of form inputs and
 * captions, so renaming one here means renaming it in `readPayment` and `content` as well.
 * `satisfies` keeps the exact keys, which lets `keyof typeof labels` reject a misspelled name.
 */
const labels = {
  payer: { et: 'Maksja konto', en: 'From account', ru: 'Со счета' },
  fee: { et: 'Teenustasu', en: 'Charges', ru: 'Комиссия' },
  rate: { et: 'Vahetuskurss', en: 'Exchange rate', ru: 'Обменный курс' },
  total: { et: 'Kontolt läheb', en: 'Leaves the account', ru: 'Спишется со счета' },
  SaajaNimi: { et: 'Saaja', en: 'Beneficiary', ru: 'Получатель' },
  SaajaKonto: { et: 'Saaja konto', en: 'Account number', ru: 'Счет получателя' },
  MakseSumma: { et: 'Summa', en: 'Amount', ru: 'Сумма' },
  MaksePohjus: { et: 'Selgitus', en: 'Description', ru: 'Пояснение' },
} satisfies Record<string, LocalizedText>;

/** Only in groups can somebody compare an account number with another. */
const inGroups = (iban: string) => iban.replaceAll(/.{4}(?=.)/g, '$& ');

const factIn = (language: Language) => (name: keyof typeof labels, value: string) =>
  html`<dt>${labels[name][language]}</dt><dd>${value}</dd>`;

/**
 * What the query alone decides. The form has no input for the account, the currency or the fee, so
 * `content` and `readPayment` both take them from here and agree on them.
 */
const termsOf = ({ role, target }: Visit) => {
  // An empty parameter counts as an absent one, so that the `??` defaults apply to it too.
  const queryParam = (name: string) => target.searchParams.get(name) || undefined;
  const account = accountOf(role, { accountNumber: queryParam('KontoNumber') }, 'WRITE');
  const currency = queryParam('Vaaring') ?? account.currency;
  // The fee is charged in the account's currency. At 1.0894 dollars to the euro, 600 becomes
  // 653.64 and is rounded to 654 cents.
  const fee = Math.round(FEE * exchangeRate('EUR', account.currency));
  return { queryParam, account, currency, fee };
};

/**
 * Builds the order afresh from the query and the typed fields, and throws if they don't make a
 * payment. `signs`, `summary` and `submit` each call it, so every step repeats the checks, and
 * each call uses up an order id.
 */
const readPayment = (visit: Visit, fields: JsonRecord) => {
  const { world, role } = visit;
  const { queryParam, account, currency, fee } = termsOf(visit);
  const cents = requireTypedCents(textOf(fields, 'MakseSumma'));
  // The form shows the number in groups of four, so the blanks have to go before it is checked.
  const iban = withoutBlanks(textOf(fields, 'SaajaKonto')).toUpperCase();
  const recipient = { name: lineOf(textOf(fields, 'SaajaNimi')), iban };
  const description = lineOf(textOf(fields, 'MaksePohjus'));
  if (!recipient.name || !description) throw new LocalizedError(incomplete);
  requireShort(recipient.name, description);
  requireForeignAccount(iban);
  const terms = { account, cents, currency, description };
  const payment = order(
    {
      ...terms,
      fee,
      id: nextOrderId(world),
      stage: 'unconfirmed',
      beneficiaryName: recipient.name,
      beneficiaryIban: recipient.iban,
      abroad: {
        bank: queryParam('SaajaPank'),
        bic: queryParam('SWIFT'),
        country: queryParam('SaajaPangaRiik'),
        address: queryParam('SaajaAadress'),
      },
    },
    world.now(),
  );
  // A rule may refuse the order by throwing, or set its fee. They run before `checkOrder`, which
  // therefore sees the order as the rules left it.
  for (const rule of paymentHooksOf(world).rules) rule(payment, { role, payoutImmediate: false });
  checkOrder(world, payment);
  // The subject leaves out the order's id. That differs from call to call, and a subject with it
  // would never match the one made for the same fields in another step.
  return { payment, subject: { ...terms, account: account.iban, recipient } };
};

export const foreignPayment: HandoverPage = {
  title: { et: 'Välismakse', en: 'International payment', ru: 'Международный платеж' },
  text: {
    et: 'Kontrolli saaja andmeid ja kinnita makse.',
    en: 'Check the beneficiary’s details and confirm the payment.',
    ru: 'Проверьте данные получателя и подтвердите платеж.',
  },
  button: { et: 'Maksan', en: 'Pay', ru: 'Оплатить' },
  message: { message: 'pmtSuccess' },

  content: (visit, entered) => {
    const { language } = visit;
    // This is the fee before any rule has run. The summary shows the order's own, which a rule may
    // have changed.
    const { queryParam, account, currency, fee } = termsOf(visit);
    const fact = factIn(language);
    const given = {
      SaajaNimi: queryParam('SaajaNimi'),
      SaajaKonto: inGroups(queryParam('SaajaKonto') ?? ''),
      MakseSumma: queryParam('MakseSumma')?.replace('.', ','),
      MaksePohjus: queryParam('MaksePohjus'),
    };
    // Once something has been entered, the typed text wins, even an empty one. The query fills the
    // inputs only before that.
    const field = (name: keyof typeof given, unit = '', attributes = html``) =>
      html`<label>${labels[name][language]}${unit}<br><input name="${name}" value="${entered ? textOf(entered, name) : (given[name] ?? '')}" required style="width: 100%" ${attributes}></label>`;
    return html`<section>
${field('SaajaNimi')}${field('SaajaKonto')}
${field('MakseSumma', `, ${currency}`, html`inputmode="decimal" autocomplete="off"`)}
${field('MaksePohjus')}
<dl>${fact('payer', inGroups(account.iban))}${fact('fee', formatMoney(fee, account.currency))}</dl>
</section>`;
  },

  /** Small payments, too: so nobody pays what they haven't read in the summary. */
  signs: (visit, fields) => {
    const { payment, subject } = readPayment(visit, fields);
    // Comes before the subject is returned, so that an order refused here gives nothing to sign.
    requireConfirmableAlone(visit, payment);
    return subject;
  },
  summary: (visit, fields) => {
    const { payment } = readPayment(visit, fields);
    const { account, currency, fee } = payment;
    const fact = factIn(visit.language);
    const rate = exchangeRate(account.currency, currency).toFixed(4).replace('.', ',');
    // The total is in the account's currency: 108.94 USD from a euro account is a debit of 100.00,
    // and with a fee of 6.00 it comes to 106.00. The rate is shown only when the two currencies
    // differ.
    return html`<section><dl>
${fact('SaajaNimi', payment.beneficiaryName)}${fact('SaajaKonto', inGroups(payment.beneficiaryIban))}
${fact('MakseSumma', formatMoney(payment.cents, currency))}
${currency === account.currency ? '' : fact('rate', `1 ${account.currency} = ${rate} ${currency}`)}
${fact('fee', formatMoney(fee, account.currency))}
${fact('total', formatMoney(debitOf(payment) + fee, account.currency))}
</dl></section>`;
  },
  submit: (visit, fields) => payAlone(visit, readPayment(visit, fields).payment),
};
