// Gives a test a demonstration bank of its own, in the same process and on the same clock.
import { vi } from 'vitest';
import { createBank } from '../bank/bank.ts';

type Answer = (request: Request) => Promise<Response>;

export const connectBank = ({ phoneDelay = 1000 } = {}) => {
  const bank = createBank({ now: () => Date.now(), phoneDelay });
  const requests: Request[] = [];
  let answer: Answer = bank.fetch;

  vi.stubGlobal('fetch', async (address: string, options?: RequestInit) => {
    const request = new Request(address, options);
    requests.push(request.clone());
    return answer(request);
  });

  return {
    ...bank,
    /** What the application has asked so far. */
    requests,
    /** Puts something between the application and the bank: a delay, a refusal, a dead line. */
    intercept: (intercepted: (request: Request, ask: Answer) => Promise<Response>) => {
      answer = (request) => intercepted(request, bank.fetch);
    },
    loseConnection: () => {
      answer = () => Promise.reject(new TypeError('Failed to fetch'));
    },
  };
};
