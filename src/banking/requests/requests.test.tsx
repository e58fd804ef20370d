// The guarantees of useBankQuery, QueryView and useChange, against responses released by hand.
import { act, fireEvent, render, screen } from '@testing-library/react';
import { toDocument } from '@tests/documents';
import InboxIcon from 'lucide/dist/esm/icons/inbox.mjs';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { declareChange, ends } from '@/core/changes/change';
import { addEventListener, Events, emit } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { logout } from '@/core/store/authentication';
import { selectProfile } from '@/core/store/profile';
import { emptyProfile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { QueryView } from '@/ui/feedback/QueryView';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { isPressPaused } from '@/ui/navigation/pressPause';
import { Text } from '@/ui/text/Text';
import { useChange } from './useChange';

/**
 * The variable types leave out `profileCustomerNumber`, because no caller passes it:
 * `useBankQuery` adds it, as the first test checks.
 */
const LoansDocument = toDocument<{ loans: string[] | null }, { kind: string }>(
  `query getLoanList($profileCustomerNumber: String, $kind: String) { loans(kind: $kind) }`,
);
/**
 * Touches the same event that the loan queries reload on, so closing a loan makes them fetch
 * again. `means` is the same for each run, which lets a second one be recognised as a repeat.
 */
const closeLoan = declareChange(toDocument<{ close: boolean | null }>(`mutation close { close }`), {
  means: () => ends('loan 1'),
  touches: [Events.RELOAD_AUTHORITIES],
});

/**
 * Queries and mutations share this list in the order they are sent, and the index in `respond`
 * counts both. With `LoansAndClose`, 0 is the loan list, 1 the mutation and 2 the reload.
 */
let requests: { variables: object; respond: (body: object | 'lost') => void }[];

const wait = (milliseconds = 50) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * The first wait lets a request that was just triggered reach the stub, the second lets its answer
 * be rendered. Together they move the clock by 100 ms. An index without a request is skipped
 * silently, so only the checks that follow would notice.
 */
const respond = async (index: number, body: object | 'lost') => {
  await wait();
  requests[index]?.respond(body);
  await wait();
};
const switchTo = (customerNumber: string) =>
  act(() => void dispatch(selectProfile({ ...emptyProfile, customerNumber })));
/**
 * For texts that may be absent. `getByText` throws when it finds nothing, so a bare call to it is
 * a check in itself.
 */
const shows = (text: string) => screen.queryByText(text) !== null;

const Providers = ({ children }: { children: ReactNode }) => (
  <GlobalErrorViewProvider>
    <ModalProvider>{children}</ModalProvider>
  </GlobalErrorViewProvider>
);
/**
 * `rerender` keeps the wrapper, so `rerender(null)` removes the screen but leaves the providers
 * and their messages in place.
 */
const mount = (node: ReactNode) => render(node, { wrapper: Providers });

beforeEach(() => {
  vi.useFakeTimers();
  requests = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    // Stays pending until a test calls this `respond`, which is the promise's own resolve function
    // and hides the helper of that name. The stub ignores abort signals, so even an abandoned
    // request can still be answered.
    const response = await new Promise((respond) =>
      requests.push({ variables: JSON.parse(body).variables, respond }),
    );
    // `fetch` rejects with a TypeError when the connection fails, so "lost" takes that path and
    // not that of an error answer.
    if (response === 'lost') throw new TypeError('Failed to fetch');
    return Response.json(response);
  });
  switchTo('111');
});
afterEach(async () => {
  // The store and the query cache outlive an unmounted component. Without the sign-out, a list
  // cached by one test could show at once in the next.
  act(() => void dispatch(logout()));
  // Lets the sign-out finish before the real clock is back.
  await wait(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const Loans = ({ kind = 'home', allowPartial = false }) => {
  const query = useBankQuery(LoansDocument, {
    variables: { kind },
    allowPartial,
    select: (data) => data.loans,
    reloadOn: [Events.RELOAD_AUTHORITIES],
    cache: true,
  });
  return (
    <QueryView query={query} skeleton={<Text>Skeleton</Text>} empty={{ icon: InboxIcon, title: 'No loans' }}>
      {(loans) => <Text>{loans.join()}</Text>}
    </QueryView>
  );
};

describe('a query', () => {
  // An empty list is an answer, but `null` is a failure, both as the list and as the whole data.
  // In the last row the error outweighs a usable list, because `allowPartial` is off, and its
  // `localizedMessage` is shown, not its `message`.
  test.each([
    [{ data: { loans: [] } }, 'No loans'],
    [{ data: null }, 'Try again'],
    [{ data: { loans: null } }, 'Try again'],
    [{ data: { loans: [] }, errors: [{ message: 'x', localizedMessage: 'Closed today' }] }, 'Closed today'],
  ])('%j shows "%s"', async (response, text) => {
    mount(<Loans />);
    await respond(0, response);
    screen.getByText(text);
    expect(requests.map(({ variables }) => variables)).toEqual([
      { kind: 'home', profileCustomerNumber: '111' },
    ]);
  });

  test('content stays during a refetch and after its failure, and a retry replaces it', async () => {
    mount(<Loans />);
    await respond(0, { data: { loans: ['Old'] } });
    act(() => emit(Events.RELOAD_AUTHORITIES));
    screen.getByText('Old');
    // The failed refetch must leave "Old" and add "Try again" beside it, which the click below
    // needs.
    await respond(1, { data: null });
    screen.getByText('Old');
    fireEvent.click(screen.getByText('Try again'));
    await respond(2, { data: { loans: ['New'] } });
    expect(['New', 'Try again'].map(shows)).toEqual([true, false]);
  });

  test('a response for older variables or another customer never shows', async () => {
    const { rerender } = mount(<Loans />);
    await wait();
    rerender(<Loans kind="car" />);
    // Answers arrive in reverse: request 1, for "car", before request 0, for "home". The late one
    // must not replace what is shown.
    await respond(1, { data: { loans: ['Car'] } });
    await respond(0, { data: { loans: ['Home'] } });
    screen.getByText('Car');
    act(() => emit(Events.RELOAD_AUTHORITIES));
    await wait();
    // Request 2 was sent for customer 111 and is answered after the switch. Nothing has been
    // answered for 222 yet, hence the skeleton.
    switchTo('222');
    await respond(2, { data: { loans: ['Car'] } });
    screen.getByText('Skeleton');
  });

  test('a cached result shows at once, but not after a sign-out', async () => {
    const { rerender } = mount(<Loans />);
    await respond(0, { data: { loans: ['Home'] } });
    // A new key makes React mount a fresh component, so "Home" can come only from the cache: no
    // answer is released in between.
    rerender(<Loans key="again" />);
    screen.getByText('Home');
    act(() => void dispatch(logout()));
    // The same customer comes back, which shows that the sign-out itself empties the cache, not a
    // change of customer number.
    switchTo('111');
    screen.getByText('Skeleton');
  });

  test('a partial answer is not cached as if it were complete', async () => {
    const { rerender } = mount(<Loans allowPartial />);
    await respond(0, { data: { loans: ['Home'] }, errors: [{ message: 'Down' }] });
    screen.getByText('Home');
    rerender(<Loans key="again" allowPartial />);
    screen.getByText('Skeleton');
  });

  test('it fails after 15 seconds, and a late response still shows', async () => {
    mount(<Loans />);
    // The two waits lie on either side of the limit: 14,000 ms is before it, 15,500 ms after it.
    await wait(14_000);
    screen.getByText('Skeleton');
    await wait(1500);
    screen.getByText('Try again');
    // Showing the error doesn't end the request. Once it is lost, a retry goes out within the next
    // second as request 1, and its answer replaces the error.
    await respond(0, 'lost');
    await wait(1000);
    await respond(1, { data: { loans: ['Home'] } });
    expect(['Home', 'Try again'].map(shows)).toEqual([true, false]);
  });

  test('retries stop when the screen unmounts', async () => {
    const { rerender } = mount(<Loans />);
    await respond(0, 'lost');
    rerender(null);
    // Far longer than the second in which the previous test sees a retry go out.
    await wait(60_000);
    expect(requests).toHaveLength(1);
  });
});

/**
 * Kept outside the component, so that an outcome can still be read after the screen has unmounted.
 */
let results: string[];
beforeEach(() => {
  results = [];
});

const Close = () => {
  const { run } = useChange(closeLoan, { select: (data) => data.close });
  const close = async () => {
    const outcome = await run({});
    results.push(outcome.ok ? 'ok' : outcome.error.kind);
  };
  return <Text onPress={close}>Close it</Text>;
};
const press = () => fireEvent.click(screen.getByText('Close it'));

const LoansAndClose = () => {
  const query = useBankQuery(LoansDocument, {
    variables: { kind: 'home' },
    select: (data) => data.loans,
    reloadOn: [Events.RELOAD_AUTHORITIES],
  });
  const { run, isRunning } = useChange(closeLoan, {
    select: (data) => data.close,
  });
  // With `['Old']` loaded this reads "Old ready" or "Old changing", so finding the text checks the
  // content and the busy state at once. The handler stays attached while busy, so such a press
  // does reach `run`.
  return <Text onPress={() => run({})}>{`${query.data} ${isRunning ? 'changing' : 'ready'}`}</Text>;
};

describe('a mutation', () => {
  test.each<[object | 'lost', string, string | RegExp]>([
    [{ data: { close: false } }, 'refused', 'Technical error'],
    [{ data: { close: null } }, 'refused', 'Technical error'],
    [{ data: null, errors: [{ message: 'x', localizedMessage: 'In debt' }] }, 'refused', 'In debt'],
    // Beside an error, `true` may be about only a part of the change.
    [{ data: { close: true }, errors: [{ message: 'x' }] }, 'unknown', /^We could not find out whether/],
    ['lost', 'unknown', /^We could not find out whether/],
  ])('%j is a failure, and the mutation can be run again', async (response, kind, text) => {
    mount(<Close />);
    press();
    await respond(0, response);
    screen.getByText(text);
    press();
    await respond(1, { data: { close: true } });
    expect(results).toEqual([kind, 'ok']);
    // Gives the first message time to leave the screen after the second run.
    await wait(1000);
    expect(screen.queryByText(text)).toBeNull();
  });

  test('two presses send one request, whose outcome arrives after the screen has closed', async () => {
    const { rerender } = mount(<Close />);
    press();
    press();
    rerender(null);
    await respond(0, { data: { close: true } });
    expect(requests).toHaveLength(1);
    // The second press comes first in the list: it is dropped at once, while the first still waits
    // for its answer.
    expect(results).toEqual(['dropped', 'ok']);
  });

  test.each([
    [{ data: { close: true } }, 'Old', false],
    [
      { data: null, errors: [{ message: 'x', localizedMessage: 'Changed meanwhile' }] },
      'Changed meanwhile',
      true,
    ],
  ])('after %j, nothing can be pressed until the reload has ended', async (response, text, isPaused) => {
    mount(<LoansAndClose />);
    await respond(0, { data: { loans: ['Old'] } });
    fireEvent.click(screen.getByText('Old ready'));
    await respond(1, response);
    screen.getByText(text, { exact: false });
    fireEvent.click(screen.getByText('Old changing'));
    await respond(2, { data: { loans: ['New'] } });
    screen.getByText('New ready');
    // The list, the mutation and the reload: the press on "Old changing" has sent nothing. The
    // refused change reloads the list, too.
    expect(requests).toHaveLength(3);
    expect(isPressPaused(), 'while the user looks at what has changed').toBe(isPaused);
  });

  // The screen is held until 15 seconds after the press, but for at least one second after the
  // answer. So 15,000 − 4,000 leaves 11,000, while after 30,000 that time has passed and the
  // minimum of 1000 applies.
  test.each([
    { answeredAfter: 4000, heldFor: 11_000 },
    { answeredAfter: 30_000, heldFor: 1000 },
  ])(
    'answered after $answeredAfter ms, a reload without end holds the screen for $heldFor ms',
    async (row) => {
      // The listener's pending promise is what keeps the reload from ending.
      const reload = Promise.withResolvers<void>();
      const stop = addEventListener(Events.RELOAD_AUTHORITIES, () => reload.promise);
      mount(<LoansAndClose />);
      await respond(0, { data: { loans: ['Old'] } });
      fireEvent.click(screen.getByText('Old ready'));
      await wait(row.answeredAfter);
      await respond(1, { data: { close: true } });
      // Checks 500 ms before the hold should end and 500 ms after, less the little that `respond`
      // uses up. In the first row that is about 14,600 and 15,600 ms after the press.
      await wait(row.heldFor - 500);
      screen.getByText('Old changing');
      await wait(1000);
      fireEvent.click(screen.getByText('Old ready'));
      await wait();
      stop();
      reload.resolve();
      await wait();
      // Only the loan queries send a `kind`, so the mutations remain. The press after the hold
      // must not have added one, since the reload was still underway.
      const changes = requests.filter(({ variables }) => !('kind' in variables));
      expect(changes, 'A repeat counts as the first').toHaveLength(1);
    },
  );

  test('offline, a press says so at once and sends nothing', async () => {
    const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    mount(<Close />);
    press();
    await wait();
    screen.getByText('No Internet connection');
    // Back online before the second press, which is therefore request 0: the first never reached
    // `fetch`.
    online.mockRestore();
    press();
    await respond(0, { data: { close: true } });
    expect(results).toEqual(['dropped', 'ok']);
  });

  test('after 15 seconds the user is told, and the notice goes with the answer', async () => {
    const notice = 'The bank has not answered yet. You can keep waiting or go back.';
    mount(<Close />);
    press();
    await wait(14_000);
    expect(shows(notice)).toBe(false);
    await wait(1500);
    expect(shows(notice)).toBe(true);
    await respond(0, { data: { close: true } });
    await wait(1000);
    expect(shows(notice)).toBe(false);
  });

  test('after a switch of profile, the outcome is dropped, and the user only hears of it', async () => {
    mount(<Close />);
    press();
    await wait();
    // The request must be underway before the switch, hence the wait above. Its refusal then
    // reaches the caller as `dropped`, and since the bank gave no reason, the user reads "not done
    // on this phone" instead of an error.
    switchTo('222');
    await respond(0, { data: { close: false } });
    expect(results).toEqual(['dropped']);
    expect(shows('Technical error')).toBe(false);
    screen.getByText('What you asked for: not done on this phone');
  });
});
