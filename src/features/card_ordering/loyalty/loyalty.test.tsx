/*
 * Plays the loyalty card application and the order of an additional card through the app's
 * screens, against a simulated bank. Each test opens the app as a customer and asks for a card.
 * The application tests then submit the bank's page in its frame, which leads to a failure message
 * or to the contract. Bank answers are replaced before the step that uses them, and the outcome is
 * checked both on the screen and in the bank's own cards.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { act, fireEvent, screen } from '@testing-library/react';
import { control, field, navigate, notSee, openApp, press, see, type, until, wait } from '@tests/app';
import { loadPdfLibrary } from '@tests/pdf';
import { beforeAll, describe, expect, test } from 'vitest';

const SIGN = 'Conclude the agreement';

/**
 * Opens the cards tab with the loyalty order and presses its request button. What follows depends
 * on the customer: Laura comes to the bank's application page, Kadri to the choice of receiver.
 */
const requestLoyaltyCard = async (as: string) => {
  const app = await openApp({ as, route: ['cardsTab', { orderNew: 'OV' }] });
  await press('Request card');
  // A function, since the card appears only later: it reads the bank's cards at the moment of the
  // call. It looks at the first role alone and gives undefined when that customer has no card.
  const newestCard = () =>
    app.person.roles
      .slice(0, 1)
      .flatMap(({ customer }) => cardsOf(customer))
      .at(-1);
  return { ...app, newestCard };
};

type App = Awaited<ReturnType<typeof requestLoyaltyCard>>;

/** Submits the bank's page as its frame would, and passes on the message of the page that follows. */
const submitPage = async ({ bank }: App, outcome: string) => {
  // The frame appears some time after the button is pressed, so the search is repeated until it is
  // there.
  const frame = await until(() => {
    const found = document.querySelector('iframe');
    if (!found) throw new Error('No page is open');
    return found;
  });
  // Names the frame's window as the source, as a real message from the page would. `act` lets
  // React finish the updates that the message sets off.
  const post = (data: string) =>
    act(
      () =>
        void window.dispatchEvent(
          new MessageEvent('message', { data, source: frame.contentWindow, origin: location.origin }),
        ),
    );

  // The page carries a visit number that has to be sent back with the outcome, so it is fetched
  // and read first.
  const form = await (await bank.fetch(new Request(frame.src))).text();
  const body = new URLSearchParams({ visit: /name="visit" value="([^"]+)"/.exec(form)?.[1] ?? '', outcome });
  const result = await bank.fetch(new Request(`${location.origin}/handover/done`, { method: 'POST', body }));
  // A message that doesn't end the application is ignored.
  post(JSON.stringify({ done: 'ovapplDone', status: 'PENDING' }));
  // The report is JSON inside an HTML attribute, so its quotes have to be decoded before the app
  // can parse it.
  post(/data-report="([^"]+)"/.exec(await result.text())?.[1]?.replaceAll('&quot;', '"') ?? '');
};

describe('the application', () => {
  beforeAll(loadPdfLibrary);

  // The first and last results are toasts, while the middle one is an event that another part of
  // the app answers.
  test.each([
    ['noRights', /Sorry, your application cannot be submitted/],
    ['riaRejected', /Application does not fulfil conditions/],
    ['riaError', /Submission of application failed/],
  ])('that ends in %s shows that result', async (outcome, message) => {
    await submitPage(await requestLoyaltyCard('Laura'), outcome);
    await see(message);
  });

  test('that is approved leads to the contract, which is signed once it has loaded', async () => {
    const app = await requestLoyaltyCard('Laura');
    // Only the first download fails, so the retry gets the contract.
    app.bank.refuse('downloadOVContractPDF', { once: true });
    await submitPage(app, 'previewApplication');

    await control('Try again');
    expect(await control(SIGN)).toBeDisabled();
    await press('Try again');
    await press(SIGN);

    await see('The agreement has been signed.');
    await control('Activate card');
    expect(app.newestCard()).toMatchObject({ kind: 'OV', state: 'CARD_WAITING_ACTIVATION' });
  });

  test('is detected as concluded even if every poll response is lost', async () => {
    const app = await requestLoyaltyCard('Laura');
    // The bank carries out each poll but its response never arrives, so the app has to learn of
    // the contract in some other way.
    app.bank.lose('getOVSignStatus', { afterEffect: true });
    await submitPage(app, 'previewApplication');
    await press(SIGN);
    await see('The agreement has been signed.', { within: 280 });
  });

  test('is not asked for again once it is signed, though nobody can say what has become of it', async () => {
    const app = await requestLoyaltyCard('Laura');
    // With every reading of the contract refused, the app can claim neither success nor failure.
    // It must not offer a second signature either.
    app.bank.refuse('getAppProfileOvContract');
    await submitPage(app, 'previewApplication');
    await press(SIGN);
    await see(/could not find out/);
    await notSee(SIGN);
    await control('Activate card');
  });

  test('that has led to a contract closed unsigned leads back to it', async () => {
    const app = await requestLoyaltyCard('Laura');
    await submitPage(app, 'previewApplication');
    await control(SIGN);
    await press('Close');

    // Asks again without submitting the bank's page: the waiting contract has to open at once.
    await navigate('cardsTab', { orderNew: 'OV' });
    await press('Request card');
    await press(SIGN);
    await see('The agreement has been signed.');
  });

  test('ends its poll when the signing is cancelled', async () => {
    const app = await requestLoyaltyCard('Laura');
    await submitPage(app, 'previewApplication');

    await press(SIGN);
    await press('Cancel');
    // Gives a poll that was still running the time to report a contract, which would show in the
    // checks below.
    await wait(10_000);

    await see('Preview agreement');
    expect(app.newestCard()).toBeUndefined();
  });

  test('is not reported as signed when the signature is refused, though the bank keeps its draft', async () => {
    const app = await requestLoyaltyCard('Laura');
    // The bank has a contract, but one that still waits for its signature, so its mere existence
    // must not pass for success.
    app.bank.answer('getAppProfileOvContract', {
      getAppProfile: {
        ovContract: { hasContract: true, customerId: '7700017', status: 0, requiresDigitalSigning: true },
      },
    });
    await submitPage(app, 'previewApplication');
    // Set before the button is pressed, so that the refusal meets the signing request.
    await app.phoneAnswers('refuse');
    await press(SIGN);
    await see('Signing cancelled by user.');
    await notSee('The agreement has been signed.');
  });

  // The three places where signing can fail: its start, its poll and the contract read at the end.
  // In the second, the status is OK and only the message tells of the failure.
  test.each([
    [
      'signOVCard',
      { signOVCard: { status: 'ERROR', sessionCode: null, verificationCode: null, containerId: null } },
    ],
    ['getOVSignStatus', { getOVSignStatus: { status: 'OK', message: 'SIGNING_FAILED' } }],
    [
      'getAppProfileOvContract',
      {
        getAppProfile: {
          ovContract: { hasContract: false, customerId: '', status: 0, requiresDigitalSigning: true },
        },
      },
    ],
  ])('is not reported as signed when %s fails', async (operation, data) => {
    const app = await requestLoyaltyCard('Laura');
    // May be replaced this early even for the contract query, as the verdict of the bank's page
    // opens the contract without it.
    app.bank.answer(operation, data);
    await submitPage(app, 'previewApplication');

    await press(SIGN);

    await see('Technical error');
    await notSee('The agreement has been signed.');
  });
});

describe('an additional card', () => {
  test('for somebody else is ordered with its limits, to an address of the register', async () => {
    const { newestCard } = await requestLoyaltyCard('Kadri');

    await press('For other person');
    // An empty form stays where it is and shows what is required.
    await press('Next');
    await see('This field is required.');
    await type('First name', 'Mari2');
    await see(/Use only the letters a–z/);
    await type('First name', 'Mari');
    await type('Last name', 'Lepik');
    // Ten digits, one fewer than the code typed below.
    await type('Personal identification code', '4950718031');
    await press('Next');
    await see('Invalid personal identification code.');
    await type('Personal identification code', '48001010010');
    // What was typed is still there after a look back.
    await press('Back');
    await press('For other person');
    await press('Next');
    await see('Terms and Conditions');
    // This press answers the consent dialog, whose confirming button has the same label as the
    // form's.
    await press('Next');
    // One above the highest cash limit of 200.
    await type('Daily cash limit (EUR)', '201');
    await see('Amount must be between 0,00 and 200,00 EUR.');
    await notSee(/the existing card will be closed/, { within: 0 });
    await press('Next');
    // The refused step puts the focus on the field that holds it up.
    expect(await field('Daily cash limit (EUR)')).toBe(document.activeElement);
    await type('Daily cash limit (EUR)', '120');
    // One step of the slider is 50, which takes the preset 200 to 250.
    fireEvent.keyDown(screen.getByRole('slider', { name: 'Daily purchase limit (EUR)' }), {
      key: 'ArrowRight',
    });
    await press('Next');
    await press('Change');
    await press('Yes');
    await type('Contact address', 'Aleksi');
    await see('No matches found');
    await notSee('Enter the address manually.');
    await type('Contact address', 'Lossi 9');
    await press('Lossi 9');
    await press('Confirm order');

    await see('Extra card requested.');
    await notSee('Contact address');
    // The bank counts in cents: 250 EUR is 25,000 and 120 EUR is 12,000.
    expect(newestCard()).toMatchObject({
      holderName: 'Mari Lepik',
      limits: { dailyPayment: 25_000, dailyCash: 12_000 },
      owner: { address: { place: 'Lossi 9' } },
    });
  });

  test('keeps its consent, limits and address while its orderer looks back, and shares neither with another’s', async () => {
    const { newestCard } = await requestLoyaltyCard('Kadri');
    // Presses one after another, since each button may appear only through the press before it.
    const pressAll = async (...names: string[]) => {
      for (const name of names) await press(name);
    };
    await press('For other person');
    await type('First name', 'Mari');
    await type('Last name', 'Lepik');
    await type('Personal identification code', '48001010010');
    await pressAll('Next', 'Next');
    await type('Daily cash limit (EUR)', '120');
    await pressAll('Next', 'Change', 'Yes');
    await type('Contact address', 'Lossi 9');
    // Three steps back lead from the address to the receiver. The last two presses leave the form
    // and the limits; if consent were asked for again, one of them would go to the dialog and the
    // address step wouldn't be reached.
    await pressAll('Lossi 9', 'Back', 'Back', 'Back', 'For other person', 'Next', 'Next');
    for (const shown of [/^Lossi 9/, 'Orvandi Pluss', 'Mari Lepik', '120']) await see(shown);

    // An own card skips the form, so a single press leads from the limits to the address.
    await pressAll('Back', 'Back', 'Back', 'For myself', 'Next');
    for (const shown of [/^Telliskivi 57-12/, 'Kadri Lepik', /existing card will be closed/])
      await see(shown);
    await notSee('120', { within: 0 });
    await press('Confirm order');
    await see(/New card requested/);
    // The untouched 200 EUR and the customer's own address, with nothing left over from the other
    // person's order.
    expect(newestCard()).toMatchObject({
      limits: { dailyCash: 20_000 },
      owner: { address: { place: 'Telliskivi 57-12' } },
    });
  });

  test('for oneself stays on its last step when the bank returns false', async () => {
    const { bank, newestCard } = await requestLoyaltyCard('Kadri');
    // Only the first answer is false, so the second press succeeds with everything still in place.
    bank.answer('orderAdditionalOVCard', { orderAdditionalOVCard: false }, { once: true });

    await press('For myself');
    await press('Next');
    await see('Telliskivi 57-12');
    await press('Confirm order');
    await see('Technical error');
    await press('Confirm order');

    await see(/New card requested/);
    await notSee('Contact address');
    expect(newestCard()).toMatchObject({ kind: 'OV', holderName: 'Kadri Lepik', isReplacement: true });
  });
});
