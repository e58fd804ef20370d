// Payment documents: a plain PDF, or a container that the bank has signed.

import { createSeal, SEALED_TYPE } from '../../identity/seal.ts';
import type { Booking } from '../../people/bookings.ts';
import type { Account, Customer, Role } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { accountsOf } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import type { Language } from '../../server/language.ts';
import { formatMoney } from '../../server/money.ts';
import { createPdf } from '../../server/pdf.ts';
import { defineState } from '../../server/state.ts';
import { displayDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';

type Wanted = { payment?: { id?: string | null } | null };

const findBooking = (role: Role, { payment }: Wanted) => {
  for (const account of accountsOf(role)) {
    const booking = account.bookings.find(({ id, isReservation }) => id === payment?.id && !isReservation);
    if (booking) return { account, booking };
  }
  return undefined;
};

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
    description: 'Пояснение',
    reference: 'Номер ссылки',
    bankReference: 'Архивный признак',
  },
};

type Payment = { customer: Customer; account: Account; booking: Booking };

const toPdf = ({ customer, account, booking }: Payment, language: Language, now: number) => {
  const text = texts[language];
  const { counterparty, cents, description = '', reference = '', time } = booking;
  const own = { name: customer.name, iban: account.iban };
  const [payer, payee] = cents < 0 ? [own, counterparty] : [counterparty, own];
  const lines = [
    { label: text.date, value: displayDate(time) },
    { label: text.payer, value: payer.name },
    { label: text.payerAccount, value: payer.iban ?? '' },
    { label: text.payee, value: payee.name },
    { label: text.payeeAccount, value: payee.iban ?? '' },
    { label: text.amount, value: formatMoney(Math.abs(cents), account.currency) },
    { label: text.description, value: description },
    { label: text.reference, value: reference },
    { label: text.bankReference, value: `RP${booking.id}` },
  ];
  return createPdf({
    title: text.title,
    blocks: lines.filter((line) => line.value),
    footer: `${text.issued} ${displayDate(now)}`,
  });
};

const sealOf = defineState(({ now }: World) => createSeal(now));

const documentOf = async ({ world, person, role, customer }: Context, wanted: Wanted) => {
  const found = findBooking(role, wanted);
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
