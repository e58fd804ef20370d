// Payment documents: a plain PDF, or a container that the bank has signed.

import { createSeal, SEALED_TYPE } from '../../identity/seal.ts';
import type { Booking } from '../../people/bookings.ts';
import type { Account, Customer } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import type { Actor } from '../../server/context.ts';
import type { Language } from '../../server/language.ts';
import { formatMoney } from '../../server/money.ts';
import { createPdf } from '../../server/pdf.ts';
import { defineState } from '../../server/state.ts';
import { displayDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { maySee } from '../payments/orderRules.ts';
import { asSeenBy } from './statements.ts';

/**
 * The payment and its id are both optional, as in the request. Without an id no booking is found
 * and the download answers null.
 */
type Wanted = { payment?: { id?: string | null } | null };

/** Also one of a deposit's or a credit line's statement. */
const findBooking = ({ world: { ledger }, role, customer }: Actor, { payment }: Wanted) => {
  for (const account of ledger.accounts()) {
    // An account of another customer, or one the role may not see, is passed over and raises no
    // error. The caller therefore can't tell a forbidden booking from an unknown id: both end in
    // undefined.
    if (ledger.ownerOf(account) !== customer || !maySee(role, { account })) continue;
    // A reservation has no document yet. bookReservations later clears isReservation on the same
    // object, so the same id then finds it.
    const booking = account.bookings.find(({ id, isReservation }) => id === payment?.id && !isReservation);
    // The description is withheld here, before the text reaches the PDF, under the same rule that
    // the statements follow.
    if (booking) return { account, booking: asSeenBy(role, booking) };
  }
  return undefined;
};

/**
 * Keyed by language and read with the same property names in each, so a label added to one
 * language is needed in all three.
 */
const texts = {
  et: {
    title: 'Maksekorraldus',
    issued: 'Koostatud',
    date: 'Kuupäev',
    payer: 'Maksja',
    payerAccount: 'Maksja konto',
    payee: 'Saaja',
    payeeAccount: 'Saaja konto',
    amount: 'Summa',
    originalAmount: 'Summa algses valuutas',
    charges: 'Teenustasu',
    description: 'Selgitus',
    reference: 'Viitenumber',
    bankReference: 'Arhiveerimistunnus',
  },
  en: {
    title: 'Payment order',
    issued: 'Issued on',
    date: 'Date',
    payer: 'Payer',
    payerAccount: 'Payer’s account',
    payee: 'Beneficiary',
    payeeAccount: 'Beneficiary’s account',
    amount: 'Amount',
    originalAmount: 'Amount in original currency',
    charges: 'Charges',
    description: 'Description',
    reference: 'Reference number',
    bankReference: 'Bank reference',
  },
  ru: {
    title: 'Платежное поручение',
    issued: 'Составлено',
    date: 'Дата',
    payer: 'Плательщик',
    payerAccount: 'Счет плательщика',
    payee: 'Получатель',
    payeeAccount: 'Счет получателя',
    amount: 'Сумма',
    originalAmount: 'Сумма в исходной валюте',
    charges: 'Комиссия',
    description: 'Пояснение',
    reference: 'Номер ссылки',
    bankReference: 'Архивный признак',
  },
};

type Payment = { customer: Customer; account: Account; booking: Booking };

/**
 * Turns a booking into labelled rows in the order in which they are handed to createPdf. Signs are
 * dropped from the amounts, since payer and payee already tell the direction.
 */
const describeBooking = ({ customer, account, booking }: Payment, language: Language) => {
  const text = texts[language];
  const { counterparty, card, cents, original, charges, description = '', reference = '', time } = booking;
  const own = { name: customer.name, iban: account.iban };
  // Of a card's booking, the counterparty is the card.
  const other = card && !counterparty.iban ? { name: card.terminal } : counterparty;
  // Negative cents mean that money left the account. At -2500 the customer is the payer and the
  // amount row shows 25 in the account's currency; at 2500 the same customer is the payee.
  const [payer, payee] = cents < 0 ? [own, other] : [other, own];
  const lines = [
    { label: text.date, value: displayDate(time) },
    { label: text.payer, value: payer.name },
    { label: text.payerAccount, value: payer.iban ?? '' },
    { label: text.payee, value: payee.name },
    { label: text.payeeAccount, value: payee.iban ?? '' },
    { label: text.amount, value: formatMoney(Math.abs(cents), account.currency) },
    {
      label: text.originalAmount,
      value: original ? formatMoney(Math.abs(original.cents), original.currency) : '',
    },
    { label: text.charges, value: charges ? formatMoney(charges, account.currency) : '' },
    { label: text.description, value: description },
    { label: text.reference, value: reference },
    { label: text.bankReference, value: `RP${booking.id}` },
  ];
  // Rows without a value drop out with their label. A card purchase named by its terminal has no
  // IBAN and so no row for the payee's account, and a booking without charges has no charges row.
  return lines.filter((line) => line.value);
};

/**
 * Title, labels and footer are all taken in one language, which documentOf sets to that of the
 * signed-in person. The date in the footer is the day of the download, while the date row holds
 * the day of the booking.
 */
const toPdf = (payment: Payment, language: Language, now: number) =>
  createPdf({
    title: texts[language].title,
    blocks: describeBooking(payment, language),
    footer: `${texts[language].issued} ${displayDate(now)}`,
  });

/**
 * Kept per world, because the seal takes its time from that world's clock.
 */
const sealOf = defineState(({ now }: World) => createSeal(now));

/**
 * Both downloads and the test go through here: find the booking, draw the PDF, name it. The result
 * is undefined when findBooking gives nothing, and the resolvers turn that into null. The name has
 * no extension, since one caller adds .pdf and the other .asice.
 */
export const documentOf = async (actor: Actor, wanted: Wanted) => {
  const { world, person, customer } = actor;
  const found = findBooking(actor, wanted);
  if (!found) return undefined;
  const content = await toPdf({ customer, ...found }, person.language, world.now());
  return { name: `maksekorraldus-${found.booking.id}`, content };
};

export const documentResolvers: Resolvers = {
  Query: {
    downloadPaymentPDF: async (_, wanted, context) => {
      const document = await documentOf(context, wanted);
      if (!document) return null;
      return {
        name: `${document.name}.pdf`,
        contentType: 'application/pdf',
        contentBase64: document.content.toString('base64'),
      };
    },

    // The same PDF as the plain download, put into a signed container. The file inside keeps its
    // own .pdf name, and only the container is called .asice.
    downloadStampedPayment: async (_, wanted, context) => {
      const document = await documentOf(context, wanted);
      if (!document) return null;
      const pdf = { name: `${document.name}.pdf`, type: 'application/pdf', content: document.content };
      return {
        name: `${document.name}.asice`,
        contentType: SEALED_TYPE,
        contentBase64: sealOf(context.world)(pdf).toString('base64'),
      };
    },
  },
};
