import { useState } from 'react';
import { randomUUID } from '@/platform/cryptography';
import type { Outcome } from './request';

/**
 * Makes a mutation safe to retry by hand. After a lost response, `send` ignores its input and repeats the lost
 * request under the same id, which the bank executes only once. Lock the form while `isUnanswered`.
 */
export const useResend = <Input, Value>(
  mutate: (input: Input, requestId: string) => Promise<Outcome<Value>>,
) => {
  const [lost, setLost] = useState<{ input: Input; requestId: string }>();

  const send = async (input: Input) => {
    const request = lost ?? { input, requestId: randomUUID() };
    const outcome = await mutate(request.input, request.requestId);
    setLost(!outcome.ok && outcome.error.kind === 'network' ? request : undefined);
    return outcome;
  };

  return { send, isUnanswered: lost !== undefined };
};
