/** Resolves once the phone has nothing more urgent to do. Where that can't be known, it never does. */
export const whenIdle = () =>
  new Promise<void>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve());
  });
