// What a press on a content card does. The card comes from an outside service, so its link is parsed here, once.
import type { ContentCard } from '@/platform/customerMessaging';
import { isInternetBankPage } from '@/ui/web/linkTargets';

/**
 * A card's link must equal one of these exactly, case included. Each value is also a `kind` of
 * CardLink, so a new one needs its own case where links are followed.
 */
const LinkLocation = {
  NEW_DEBIT: 'new-debit',
  DIGITAL_SAVER: 'digital-saver',
  INCOME_OVERTAKE: 'income-overtake',
} as const;
type LinkLocation = (typeof LinkLocation)[keyof typeof LinkLocation];

export type CardLink =
  | { kind: LinkLocation }
  | { kind: 'customEvent'; name: string }
  | { kind: 'external' | 'internetBank' | 'outsidePage'; address: string };

const ACTION_SCHEME = 'brazeActions://';

/**
 * In UTF-16 a plain Latin character is followed by a zero byte, and removing those leaves readable
 * JSON. Without the `v1/` prefix the payload is empty, which JSON.parse rejects, so the result is
 * undefined as well.
 */
const decodeAction = (url: string): unknown => {
  const [, payload = ''] = url.split(`${ACTION_SCHEME}v1/`);
  try {
    // The service encodes UTF-16, in either Base64 alphabet.
    return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')).replaceAll('\0', ''));
  } catch {
    return undefined;
  }
};

/**
 * Accepts one action, with a non-empty text as its first argument; later arguments are ignored.
 * The check for null is needed because its `typeof` is "object" too.
 */
const readAction = (action: unknown): CardLink | undefined => {
  if (typeof action !== 'object' || !action || !('type' in action) || !('args' in action)) return undefined;
  const name: unknown = Array.isArray(action.args) ? action.args[0] : undefined;
  const isEvent = action.type === 'logCustomEvent' && typeof name === 'string' && name !== '';
  return isEvent ? { kind: 'customEvent', name } : undefined;
};

/**
 * The order matters: known names and actions are recognised before `openURLInWebView` is
 * consulted, so that flag doesn't affect them. Undefined means that there is nothing to follow.
 */
export const readCardLink = ({
  url,
  openURLInWebView,
}: Pick<ContentCard, 'url' | 'openURLInWebView'>): CardLink | undefined => {
  if (!url) return undefined;
  const location = Object.values(LinkLocation).find((known) => known === url);
  if (location) return { kind: location };
  if (url.includes(ACTION_SCHEME)) return readAction(decodeAction(url));
  if (!openURLInWebView) return { kind: 'external', address: url };
  // Only web addresses go on to a web view: "javascript:alert(1)" ends here.
  if (!/^https?:\/\//i.test(url)) return undefined;
  return { kind: isInternetBankPage(url) ? 'internetBank' : 'outsidePage', address: url };
};
