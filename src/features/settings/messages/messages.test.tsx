/*
 * Drives the messages sheet through the whole app against a simulated bank, pressing and typing as
 * a customer would. Tests make the bank refuse, hold back or alter its answers, and then check the
 * screen, the requests the bank received and the unread dot in the store. Several of them depend
 * on order: an answer must be held or refused before the press that asks for it.
 */
import { addMessage, feedbackOf } from '@bank/features/settings/messages';
import { act } from '@testing-library/react';
import { control, field, notSee, openApp, press, pressBackKey, see, texts, type, until } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import * as links from '@/platform/links';

/**
 * Reads the flag from the store, so it can be checked even when the sheet covers the dot or has
 * been closed.
 */
const hasDot = () => getState().profile.currentProfile.hasMessages;

const openMessages = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp(options);
  // The entry has two possible names, and the tests start with either, so the pattern accepts
  // both.
  await press(/^(New messages|Messages)$/);
  return app;
};

test('a message is read and replied to, and the reply shows among the sent messages', async () => {
  const { bank } = await openMessages();
  await press('Received messages');
  await press('Paying by card abroad');
  await see(/write to <info@ruvopank\.example>\./);
  // This message had been read before, so opening it must not ask the bank to mark it again.
  expect(bank.sent('setMessageRead')).toEqual([]);

  await press('Send a reply');
  // The subject is already filled in for a reply, so the empty body is what stops the sending.
  await press('Send');
  await see('This field is required.');
  // The markup, the line break and the space at the end must all reach the bank exactly as typed.
  const messageText = 'Thanks! <a href="https://other.example">Tax</a>\nKadri ';
  await type('Message', messageText);
  await press('Send');
  await see(/Your message has been sent/);
  expect(bank.sent('sendMessage')).toMatchObject([
    { messageSubject: 'Answer: Paying by card abroad', messageText },
  ]);

  await pressBackKey();
  await press('Sent messages');
  await press('Answer: Paying by card abroad');
  await see(/^Sent by Kadri Lepik 20\.03\.2026 14:00$/);
  // A representative may have written it.
  await see(/<a href="https:\/\/other\.example">Tax<\/a>/);
  await notSee('Send a reply');
  // Only the bank hasn't read it yet.
  expect(bank.sent('setMessageRead')).toEqual([]);
});

test('a page of the internet bank that comes late takes no reply away', async () => {
  const { bank } = await openMessages({
    // The message is added for each customer the person can act for, so it is there whichever
    // profile the app opens with.
    prepare: ({ bank: { world }, person }) => {
      const text = { et: `<a href="${IBANK_ROOT}/deposits">Read more</a>` };
      for (const { customer } of person.roles)
        addMessage(customer, { time: world.now(), author: 'BANK', subject: { et: 'News' }, text });
    },
  });
  // Held before the link is pressed, so that the page is still on its way while the reply is being
  // written.
  const release = bank.hold('/handover/token');
  await press('Received messages');
  await press('News');
  await press('Read more');
  // The second press comes while the first is still waiting, and the count at the end shows that
  // it sent no second request.
  await press('Read more');
  await press('Send a reply');
  await type('Message', 'A long reply');
  release();
  // The late page would take the customer away from an edited reply, so the app asks first.
  // Declining must leave the text as it was.
  await press('No');
  expect(await field('Message')).toMatchObject({ value: 'A long reply' });
  expect(bank.requests.filter(({ url }) => url.endsWith('/handover/token'))).toHaveLength(1);
});

test('the unread dot clears once the last message is marked read at the bank, even after the sheet has closed', async () => {
  const { bank } = await openMessages({ as: 'Tiit' });
  await press('Received messages');
  await press('A payment has failed');
  await press('Back');
  // Another unread message remains, so reading one isn't enough to clear the dot.
  expect(hasDot()).toBe(true);

  // Refuses only once. The message stays unread at the bank, so opening it again further down
  // sends the request a second time.
  bank.refuse('setMessageRead', { localizedMessage: 'Not now', once: true });
  await press('Konto arestimise teade');
  await see('Not now');
  expect(hasDot()).toBe(true);

  await press('Back');
  const release = bank.hold('setMessageRead');
  await press('Konto arestimise teade');
  // Out of the message, out of its list, out of the sheet.
  for (const title of ['Received messages', 'Contact the bank', 'Last transactions']) {
    await pressBackKey();
    await see(title);
  }
  // The sheet is closed by now, but the bank hasn't answered yet. The dot must wait for the answer
  // rather than for the press.
  expect(hasDot()).toBe(true);
  release();
  await until(() => expect(hasDot()).toBe(false));
});

test('a failed load is not shown as an empty list, and feedback can still be sent', async () => {
  // Loading the messages fails from the start, which must not stand in the way of writing to the
  // bank.
  const { bank, person } = await openMessages({ prepare: ({ bank }) => bank.refuse('getMessages') });
  await press('Feedback on the app');
  // A single space counts as feedback and is sent untrimmed.
  await type('Feedback on the app', ' ');
  await press('Send');
  await see(/Your feedback has been sent/);
  expect(feedbackOf(person)).toEqual([{ subject: 'Tagasiside', text: ' ' }]);

  await pressBackKey();
  await press('Received messages');
  await control('Try again');
  await notSee('You have no received messages.');
  // A failed load says nothing about unread messages, so the dot from the profile stays.
  expect(hasDot()).toBe(true);
  bank.restore();
  await press('Try again');
  await see('Our prices are going down');
});

test('an unread message that the bank can’t read is missed, and keeps its dot', async () => {
  await openMessages({
    as: 'Tiit',
    // Returns partial data together with an error: the unread messages are taken out of the answer
    // and the error tells that something is missing. The remaining messages all look read, yet the
    // dot must not be cleared on that ground.
    prepare: ({ bank }) =>
      bank.edit('getMessages', (data) => {
        const isUnread = ({ messageState }: { messageState: string }) => messageState === 'UNREAD';
        data.getMessages = data.getMessages.filter((message: never) => !isUnread(message));
        return [{ message: 'Down' }];
      }),
  });
  await press('Received messages');
  await see('Some information could not be loaded.');
  expect(hasDot()).toBe(true);
});

test('a refused message stays a draft, which is discarded only after confirmation', async () => {
  const { bank } = await openMessages();
  bank.refuse('sendMessage');
  await press('New message');
  await type('Subject', 'A question');
  await type('Message', 'Hello');
  await press('Send');
  await see('Technical error');

  await press('Back');
  // Leaving an edited draft asks for confirmation. "No" keeps the text, while "Yes" further down
  // discards it, so the next new message starts with an empty subject.
  await press('No');
  expect((await field('Message')).value).toBe('Hello');
  await press('Back');
  await press('Yes');
  await press('New message');
  expect((await field('Subject')).value).toBe('');
});

test('a draft ends with the customer in whose name it was written', async () => {
  const { bank } = await openMessages({ as: 'Rein', profile: 'Emajõe Sadam AS' });
  await press('New message');
  await type('Subject', 'Offer');
  await type('Message', 'We accept');
  // Finds the person's own profile, to switch away from the company while a message in its name is
  // still unsent.
  const own = getState().profile.agreements[0]?.profiles.find(({ isDefault }) => isDefault);
  if (!own) throw new Error('Rein has no profile of his own');
  // The store is changed directly rather than through a press, so `act` is needed for React to
  // finish rendering before the next step.
  act(() => dispatch(selectProfile(own)));
  // The sheet has started again at its main pane, which is why the button for a new message can be
  // pressed once more.
  await press('New message');
  expect((await field('Message')).value).toBe('');
  expect(bank.sent('sendMessage')).toEqual([]);
});

// Covers the three outcomes: no manager, a manager without a number, and a manager with one.
// `manager` is any text that proves the manager's panel is shown, a name in one case and a number
// in the other. In the second case the first call button falls back to customer support.
test.each([
  { as: 'Kadri', profile: undefined, manager: undefined, dialled: '+3726801000' },
  { as: 'Rein', profile: undefined, manager: 'Jüri Pärn', dialled: '+3726801000' },
  { as: 'Rein', profile: 'Emajõe Sadam AS', manager: '+372 680 1044', dialled: '+3726801044' },
])('the contacts of $as for $profile', async ({ as, profile, manager, dialled }) => {
  // Replaced so that no call is really started. The recorded address also shows that the spaces in
  // the number are gone when it is dialled.
  const openURL = vi.spyOn(links, 'openURL').mockResolvedValue();
  await openMessages({ as, profile });
  await press('Contacts');
  await see('Client support');
  expect(texts().includes('Your account manager')).toBe(manager !== undefined);
  if (manager) await see(manager);
  await press('Call');
  expect(openURL.mock.calls).toEqual([[`tel://${dialled}`]]);
});
