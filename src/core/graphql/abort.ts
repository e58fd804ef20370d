import type { Stage } from './stages';

/** Leaves an aborted request without an end: its caller has gone, so no stage may repeat or report it. */
export const dropAborted: Stage = (send) => (operation) =>
  new Promise((resolve, reject) => {
    const { signal } = operation;
    if (signal.aborted) return;
    send(operation).then(
      (response) => signal.aborted || resolve(response),
      (error) => signal.aborted || reject(error),
    );
  });
