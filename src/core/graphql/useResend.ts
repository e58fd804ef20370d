import { useState } from 'react';
import type { Outcome } from './request';

/**
 * For a form whose mutation creates something. After a lost response, `send` ignores its input and repeats the lost
 * one, so that `requestIdLink` gives it the same id. Lock the form while `isUnanswered`.
 */
export const useResend = <Input, Value>(mutate: (input: Input) => Promise<Outcome<Value>>) => {
  const [lost, setLost] = useState<{ input: Input }>();

  const send = async (input: Input) => {
    const request = lost ?? { input };
    const outcome = await mutate(request.input);
    setLost(!outcome.ok && outcome.error.isOutcomeUnknown ? request : undefined);
    return outcome;
  };

  return { send, isUnanswered: lost !== undefined };
};
