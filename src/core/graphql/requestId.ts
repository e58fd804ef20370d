// Gives each request its id. The bank executes an id once, so a change that the user repeats unchanged while its
// outcome is unknown keeps its id and can't take effect twice.
import { onSignOut } from '@/core/store/onSignOut';
import { randomUUID } from '@/platform/cryptography';

type Change = { id: string; content?: string; hasEnded: boolean };

/** Those on their way, and the latest without an answer: after another change, the same input may mean a new one. */
let unanswered: Change[] = [];
onSignOut(() => {
  unanswered = [];
});

/** `change` is the content of a change that the user makes: the same text means the same change. */
export const identifyRequest = (change?: string) => {
  const id = unanswered.find(({ content }) => content === change)?.id ?? randomUUID();
  const request = { id, content: change, hasEnded: false };
  if (change) unanswered = [...unanswered.filter(({ hasEnded }) => !hasEnded), request];
  return {
    id,
    end: (hasAnswer: boolean) => {
      request.hasEnded = true;
      if (hasAnswer) unanswered = unanswered.filter((other) => other.id !== id);
    },
  };
};
