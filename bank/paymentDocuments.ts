// A payment on paper: as a plain PDF, or in a container that the bank has signed.
import type { Answers } from './graphql.ts';
import { createPdf } from './pdf.ts';
import type { Booking } from './people/bookings.ts';
import type { Account, Customer, Role } from './people/types.ts';
import { createSeal, SEALED_TYPE } from './seal.ts';
import { amount, isoDate } from './values.ts';
import type { World } from './world.ts';

type Wanted = { payment?: { id?: string | null } | null };

/**
 * Looks only in the accounts of the role's own customer, so the id of another customer's payment
 * finds nothing. A reservation is passed over and gets no document.
 */
const findBooking = ({ customer }: Role, { payment }: Wanted) => {
  for (const account of customer.accounts) {
    const booking = account.bookings.find(({ id, isReservation }) => id === payment?.id && !isReservation);
    if (booking) return { account, booking };
  }
  return undefined;
};

/**
 * "2024-03-05" becomes "05.03.2024".
 */
const toDisplayDate = (time: number) => isoDate(time).split('-').toReversed().join('.');

const toPdf = (customer: Customer, account: Account, booking: Booking, now: number) => {
  const { counterparty, cents, description = '', reference = '', time } = booking;
  const own = { name: customer.name, iban: account.iban };
  // A negative amount leaves the account, so the customer is the payer; otherwise the counterparty
  // is.
  const [payer, payee] = cents < 0 ? [own, counterparty] : [counterparty, own];
  // The sign is dropped because the payer and payee lines already show the direction. The point
  // becomes a comma below: "12.50" prints as "12,50".
  const { value, currency } = amount(Math.abs(cents), account.currency);
  const lines = [
    { label: 'Kuupäev', value: toDisplayDate(time) },
    { label: 'Maksja', value: payer.name },
    { label: 'Maksja konto', value: payer.iban ?? '' },
    { label: 'Saaja', value: payee.name },
    { label: 'Saaja konto', value: payee.iban ?? '' },
    { label: 'Summa', value: `${value.replace('.', ',')} ${currency}` },
    { label: 'Selgitus', value: description },
    { label: 'Viitenumber', value: reference },
    { label: 'Panga viide', value: `RP${booking.id}` },
  ];
  // Lines without a value, such as a missing reference or counterparty account, are left out
  // instead of printed empty.
  return createPdf(
    'Maksekorraldus',
    lines.filter((line) => line.value),
    `Koostatud ${toDisplayDate(now)}`,
  );
};

export const createPaymentDocuments = ({ now }: World): Answers => {
  // Created once and shared by all requests, so the stamped payments carry the same certificate.
  const seal = createSeal(now);

  // Both downloads start here, so the plain and the stamped form have the same content apart from
  // the date of drawing up, which is that of the request.
  const documentOf = (role: Role, wanted: Wanted) => {
    const found = findBooking(role, wanted);
    if (!found) return undefined;
    const content = toPdf(role.customer, found.account, found.booking, now());
    return { name: `maksekorraldus-${found.booking.id}`, content };
  };

  return {
    forCustomer: {
      downloadPaymentPDF: (wanted: Wanted, role) => {
        // An unknown payment gives null, not an error.
        const document = documentOf(role, wanted);
        return document
          ? {
              name: `${document.name}.pdf`,
              contentType: 'application/pdf',
              contentBase64: document.content.toString('base64'),
            }
          : null;
      },
      downloadStampedPayment: (wanted: Wanted, role) => {
        const document = documentOf(role, wanted);
        if (!document) return null;
        // The PDF keeps its own name inside the container, where the signature refers to it by
        // that name; only the outer file is called .asice.
        const pdf = { name: `${document.name}.pdf`, type: 'application/pdf', content: document.content };
        return {
          name: `${document.name}.asice`,
          contentType: SEALED_TYPE,
          contentBase64: seal(pdf).toString('base64'),
        };
      },
    },
  };
};
