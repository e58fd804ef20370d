/*
 * Drives the app against a simulated bank: each test opens the details of one transaction, by link
 * or by navigation, and checks what the screen shows or offers. The transactions are picked from
 * one customer's accounts in bank.world, so the expected sums and names come from that data. Where
 * a test needs another answer from the bank, it changes the booking or the response before the
 * step that requests it.
 */
import { control, field, navigate, notSee, openApp, openLink, press, see } from '@tests/app';
import { loadPdfLibrary } from '@tests/pdf';
import { loadedPage } from '@tests/webPage';
import { expect, test } from 'vitest';

loadPdfLibrary();

test('a link to a reserved card payment shows money that leaves the account', async () => {
  const { bank } = await openApp();
  const { iban, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const reserved = bookings.find(({ isReservation, card }) => isReservation && card);
  // The bank gives this reservation as a positive 12_50 cents, so the minus in "-12,50" below has
  // to come from the app.
  expect(reserved?.cents).toBe(12_50);
  // Neither an amount nor isReservation is in the link. The screen has to learn both from the
  // bank's answer.
  const query = new URLSearchParams({ transactionId: reserved?.id ?? '', accountNumber: iban, currency });
  await openLink(`AccountStatementDetails?${query}`);
  await see('amount reserved');
  await see('-12,50');
});

test('a reservation that the bank has booked since it was listed is shown as booked', async () => {
  const { bank } = await openApp();
  const { iban, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const booked = bookings.findLast(({ isReservation, card }) => !isReservation && card);
  // These params are deliberately stale: they say "reserved" and 1.00, while the bank's record is
  // booked. Seeing -23,65 proves that the record wins over what the list passed along.
  await navigate('AccountStatementDetails', {
    transactionId: booked?.id ?? '',
    accountNumber: iban,
    currency,
    isReservation: true,
    amount: '1.00',
  });
  await see('-23,65');
  await notSee('amount reserved');
  // A purchase with a card isn't repeated by a transfer.
  await notSee('New payment');
});

test('only what the customer has paid can be paid again, not what the bank has booked or they have saved', async () => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  // Waiting for the description matters: before the details have loaded, a notSee that follows
  // would pass without proving anything.
  const open = async (description: string) => {
    const transactionId = bookings.findLast((booking) => booking.description === description)?.id ?? '';
    await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
    await see(description);
  };
  // The ordinary payment comes first to show that the button does appear, which gives the two
  // absences below their meaning.
  await open('Tellimus 2214');
  await see('New payment');
  for (const description of ['Kodulaenu kuumakse', 'Kogumishoiusesse']) {
    await open(description);
    await notSee('New payment');
  }
});

test('a currency exchange is named as in the statement, and cannot be paid again', async () => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.dollars;
  // The exchange is recognised by having an original amount, so this takes the first such booking
  // of the dollar account.
  const transactionId = bookings.find(({ original }) => original)?.id ?? '';
  await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
  await see('Valuutavahetus', { index: 1 });
  await notSee('Payer');
  await notSee('New payment');
});

test('a bill in another currency is paid again in that currency, not with what it had come to', async () => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const paid = bookings.findLast(({ description }) => description === 'Tellimus 2214');
  // The booking is altered in place before the screen opens, because the details are requested
  // then. The original is -295.15 SEK, and the form must offer it without the sign, as 295,15.
  if (paid) paid.original = { cents: -295_15, currency: 'SEK', rate: '11.2' };
  await navigate('AccountStatementDetails', { transactionId: paid?.id ?? '', accountNumber, currency });
  await press('New payment');
  expect((await field('Amount')).value).toBe('295,15');
  await control('SEK');
});

test('a payment abroad is made again with all that its bank needs', async () => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const transactionId = bookings.find(({ counterparty }) => counterparty.bic === 'HUDSUS33')?.id ?? '';
  // Both added values return in the expectations below: the address as SaajaPankAadress and the
  // reference as ViiteNumber.
  bank.edit('getStatementTransaction', ({ getStatementTransaction: sent }) => {
    Object.assign(sent ?? {}, { beneficiaryBankAddress: '1 Pier Road, Albany', beneficiaryReference: '77' });
  });
  await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
  await press('New payment');
  // This payment is continued on a web page, so the prefilled values are read from the query of
  // the page's address.
  const { searchParams } = new URL((await loadedPage()).src);
  // toMatchObject compares the listed parameters alone; further ones in the address don't fail the
  // test.
  expect(Object.fromEntries(searchParams)).toMatchObject({
    KontoNumber: accountNumber,
    SaajaNimi: 'Brooklyn Looms Inc.',
    SaajaKonto: '8830176642',
    MakseSumma: '250.00',
    Vaaring: 'USD',
    ViiteNumber: '77',
    MaksePohjus: 'Order 7731, hand-woven rug',
    SaajaPank: 'Hudson Savings Bank',
    SaajaPangaRiik: 'US',
    SaajaPankAadress: '1 Pier Road, Albany',
    SaajaResidentsus: 'US',
    SWIFT: 'HUDSUS33',
    SaajaAadress: '41 Water Street, Brooklyn, New York',
  });
});

test.each([
  { option: 'Unsigned', type: 'pdf' },
  { option: 'Signed by the bank', type: 'asice' },
])('"$option" shares a payment as $type', async ({ option, type }) => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const transactionId = bookings.findLast(({ isReservation }) => !isReservation)?.id ?? '';
  await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
  await press('Share payment details');
  await press(option);
  // The name contains the transaction's id, so the dialog's fallback names, "payment.pdf" and
  // "payment.asice", would not pass here.
  await see(`maksekorraldus-${transactionId}.${type}`);
});

test('a signed container that arrives with an error is not shared', async () => {
  const { bank } = await openApp();
  const { iban: accountNumber, currency, bookings } = bank.world.cast.kadri.accounts.everyday;
  const transactionId = bookings.findLast(({ isReservation }) => !isReservation)?.id ?? '';
  await navigate('AccountStatementDetails', { transactionId, accountNumber, currency });
  // The edit has to precede the press, since the dialog requests its documents as soon as it
  // opens.
  bank.edit('downloadStampedPayment', () => [{ message: 'Down' }]);
  await press('Share payment details');
  await see('Technical error');
  // The failed container closes the whole dialog, so its options are gone too and not merely
  // disabled.
  await notSee('Signed by the bank');
});
