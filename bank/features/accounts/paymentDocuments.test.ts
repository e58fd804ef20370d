// @vitest-environment node
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { documentOf } from './paymentDocuments.ts';

const { world } = createBank({ now: () => Date.parse('2026-03-20T12:00:00Z') });
const { person, customer } = world.cast.kadri;
/**
 * Ownership is compared by object identity, and the bookings of every account the ledger gives
 * this customer are pooled here.
 */
const bookings = world.ledger
  .accounts()
  .filter((account) => world.ledger.ownerOf(account) === customer)
  .flatMap((account) => account.bookings);

test.each([
  { what: 'the shop, not the card', booked: /^Ruvo Kauplus/, shown: /Saaja {2,}Ruvo Kauplus/ },
  {
    what: 'what was paid abroad, and the charges',
    booked: /^Order 7731/,
    shown: /229,40 EUR.*250,00 USD.*12,00 EUR/,
  },
  { what: 'a booking on a credit line', booked: /^Restoran/, shown: /Maksja konto {2,}EE809000000080024417/ },
])('a payment document names $what', async ({ booked, shown }) => {
  // Of several matches the last in the list is taken. Reservations are skipped because findBooking
  // skips them too and documentOf would return undefined.
  const booking = bookings.findLast(
    ({ description = '', isReservation }) => booked.test(description) && !isReservation,
  );
  const [role] = person.roles;
  const file = role && (await documentOf({ world, person, role, customer }, { payment: booking }));
  // Without a document the empty array is no valid PDF, so loading rejects and the test fails
  // here, before it looks at text.
  const pdf = await getDocument({ data: new Uint8Array(file?.content ?? []) }).promise;
  const { items } = await (await pdf.getPage(1)).getTextContent();
  const text = items.map((item) => ('str' in item ? item.str : '')).join(' ');
  // Each whitespace character, such as a no-break space, becomes one plain space, which is what
  // the patterns are written with.
  expect(text.replace(/\s/g, ' ')).toMatch(shown);
});
