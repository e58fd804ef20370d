import { useState } from 'react';
import type { Outcome } from './request';

/**
 * For a form whose mutation creates something. After an unknown outcome, `send` ignores its input and repeats the
 * same request, which keeps its id. Lock the form while `isOutcomeUnknown`.
 */
export const useResend = <Input, Value>(mutate: (input: Input) => Promise<Outcome<Value>>) => {
  const [unknown, setUnknown] = useState<{ input: Input }>();

  const send = async (input: Input) => {
    const request = unknown ?? { input };
    const outcome = await mutate(request.input);
    setUnknown(!outcome.ok && outcome.error.isOutcomeUnknown ? request : undefined);
    return outcome;
  };

  return { send, isOutcomeUnknown: unknown !== undefined };
};
