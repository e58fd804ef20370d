// Customers drawn at random pay on lines drawn at random. Whatever they do, money moves once for each decision, what
// they read is true, and there is a way on. `WALKS=1000` draws as many new ones, `SEED=7` repeats one.
import { act } from '@testing-library/react';
import { wait } from '@tests/app';
import { expect, onTestFinished, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { type Move, startWalk } from './walk';

type Step = { move: Move; chance: number };

const moves: Move[] = [
  ...Array<Move>(8).fill('goOn'),
  ...Array<Move>(4).fill('changeLine'),
  ...Array<Move>(3).fill('wait'),
  ...Array<Move>(2).fill('goBack'),
  ...Array<Move>(2).fill('goHome'),
  ...Array<Move>(2).fill('pressAny'),
  ...(['changeAmount', 'restart'] as const),
];

/** What is decided at the beginning is where most goes wrong: the line breaks as the customer confirms. */
const opening: Move[] = ['goOn', 'changeLine', 'goOn'];
const LENGTH = 12;

const ending: Step[] = [
  { move: 'wait', chance: 0.99 },
  { move: 'goHome', chance: 0 },
  { move: 'restoreLine', chance: 0 },
  { move: 'wait', chance: 0.99 },
];

/** Numbers from 0 to 1, the same for the same seed. */
const createChance = (seed: number) => {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

const drawSteps = (seed: number): Step[] => {
  const draw = createChance(seed);
  return Array.from({ length: LENGTH }, (_, index) => {
    const drawn = moves[Math.floor(draw() * moves.length)] ?? 'goOn';
    return { move: opening[index] ?? drawn, chance: draw() };
  });
};

/** Takes the steps, and returns what went wrong after what the customer did. */
const walk = async (steps: Step[]) => {
  const customer = await startWalk();
  try {
    for (const { move, chance } of [...steps, ...ending]) await customer.moves[move](chance);
  } catch (error) {
    const story = customer.story.map((line, index) => `${index + 1}. ${line}`).join('\n');
    return `${story}\n\n${error instanceof Error ? error.message : error}`;
  }
};

const closeWalk = async () => {
  act(() => dispatch(logout()));
  await wait(60_000);
  // At the end of the test, the harness closes each application that it has opened, on a fake clock.
  onTestFinished(() => void vi.useFakeTimers());
};

/** Leaves out all steps without which something goes wrong, too. */
const shorten = async (steps: Step[], fault: string): Promise<string> => {
  for (const length of [4, 2, 1])
    for (let start = steps.length - length; start >= 0; start--) {
      await closeWalk();
      const shorter = steps.toSpliced(start, length);
      const found = await walk(shorter);
      if (found) return shorten(shorter, found);
    }
  return fault;
};

const { WALKS, SEED } = process.env;
const first = Number(SEED ?? (WALKS ? Date.now() % 1e9 : 1));
const seeds = Array.from({ length: Number(WALKS ?? (SEED ? 1 : 60)) }, (_, index) => first + index);

test.each(seeds)('the customer of seed %i', async (seed) => {
  const steps = drawSteps(seed);
  const fault = await walk(steps);
  if (fault) expect.fail(`The customer\n${await shorten(steps, fault)}`);
});

test('whoever only goes on, on a good line, has paid', async () => {
  const customer = await startWalk();
  await customer.moves.goOn(1);
  await customer.moves.goOn(1);
  expect(customer.payments).toEqual([expect.objectContaining({ wanted: 1, isMade: true })]);
});
