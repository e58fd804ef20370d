// A look at another application, for ten seconds. Nobody may notice that all is reloaded at their return.
import { act } from '@testing-library/react';
import { expect } from 'vitest';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { wait } from './clock';
import type { TestBank } from './connectBank';
import { findFields, stateInFront } from './page';

export const lookAway = async ({ requests, intercept }: TestBank, place: string) => {
  // The simulated browser doesn't give a field the focus back, as a phone does.
  act(() => document.activeElement instanceof HTMLElement && document.activeElement.blur());
  const before = stateInFront();
  const fields = findFields(/(?:)/);
  const { length } = requests;
  const { promise: answered, resolve: answer } = Promise.withResolvers<void>();
  intercept((request, ask) => answered.then(() => ask(request)));
  act(goHome);
  await wait(10_000);
  act(openApplication);
  // By now, an answer that somebody waits for is overdue.
  await wait(16_000);
  expect(requests.length, `Requests of ${place}`).toBeGreaterThan(length);
  expect.soft(stateInFront(), `${place}, while it is reloaded`).toEqual(before);
  answer();
  await wait(3000);
  expect.soft(stateInFront(), `${place}, once it is reloaded`).toEqual(before);
  // In a new one, the cursor would be gone.
  expect
    .soft(
      findFields(/(?:)/).every((field, index) => field === fields[index]),
      place,
    )
    .toBe(true);
};
