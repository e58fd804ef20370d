// Payment documents: a plain PDF, or a container that the bank has signed.

import { createSeal, SEALED_TYPE } from '../../identity/seal.ts';
import type { Booking } from '../../people/bookings.ts';
import type { Account, Customer, Role } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { accountsOf } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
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

const toPdf = (customer: Customer, account: Account, booking: Booking, now: number) => {
  const { counterparty, cents, description = '', reference = '', time } = booking;
  const own = { name: customer.name, iban: account.iban };
  const [payer, payee] = cents < 0 ? [own, counterparty] : [counterparty, own];
  const lines = [
    { label: 'Kuupäev', value: displayDate(time) },
    { label: 'Maksja', value: payer.name },
    { label: 'Maksja konto', value: payer.iban ?? '' },
    { label: 'Saaja', value: payee.name },
    { label: 'Saaja konto', value: payee.iban ?? '' },
    { label: 'Summa', value: formatMoney(Math.abs(cents), account.currency) },
    { label: 'Selgitus', value: description },
    { label: 'Viitenumber', value: reference },
    { label: 'Panga viide', value: `RP${booking.id}` },
  ];
  return createPdf({
    title: 'Maksekorraldus',
    blocks: lines.filter((line) => line.value),
    footer: `Koostatud ${displayDate(now)}`,
  });
};

const sealOf = defineState(({ now }: World) => createSeal(now));

const documentOf = async ({ world, role, customer }: Context, wanted: Wanted) => {
  const found = findBooking(role, wanted);
  if (!found) return undefined;
  const content = await toPdf(customer, found.account, found.booking, world.now());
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
