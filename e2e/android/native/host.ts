// The application's activity, as the system drives it. A process can run without one, as when a push starts it.
import type { PushMessage } from '@/platform/pushMessage';

/** What opens the activity, or reaches it later: a link, or a notification that Firebase has shown. */
export type Intent = { link?: string; messageId?: string };

/** What the system keeps of an activity whose process it ends, or that it opens anew. */
export type SavedState = { link?: string };

export const createHost = () => {
  const waiting: (() => void)[] = [];
  const onNewIntent = new Set<(intent: Intent) => void>();
  let runningTasks = 0;

  const host = {
    /** The activity's; undefined until there is one. */
    intent: undefined as Intent | undefined,
    /** What `modules/phone-services` remembers of it. */
    isStartUsed: false,
    isResumed: false,
    hasFocus: false,
    onNewIntent,
    /** The messages that Firebase has received in this process. */
    received: new Map<string, PushMessage>(),

    /** With a saved state, `intent` is what the activity was once opened with. */
    createActivity: (intent: Intent, savedState?: SavedState) => {
      host.intent = savedState?.link ? { link: savedState.link } : intent;
      host.isStartUsed = savedState !== undefined && !savedState.link;
    },
    saveState: (): SavedState => (host.isStartUsed ? {} : { link: host.intent?.link }),

    resume: () => {
      host.isResumed = true;
      for (const tell of waiting.splice(0)) tell();
    },
    /** Resolves once there is an activity in the foreground. */
    whenResumed: () =>
      new Promise<void>((resolve) => {
        if (host.isResumed) resolve();
        else waiting.push(resolve);
      }),

    startTask: () => {
      runningTasks += 1;
    },
    endTask: () => {
      runningTasks -= 1;
    },
    /** In the background they stand still, unless a push is being handled. */
    areTimersRunning: () => host.isResumed || runningTasks > 0,
  };
  return host;
};

export type Host = ReturnType<typeof createHost>;
