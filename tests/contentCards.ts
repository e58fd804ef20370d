/*
 * Builds a dismissible content card for tests; the given fields replace the defaults.
 */
import type { ContentCard } from '@/platform/contentCard';

export const contentCard = (fields: Partial<ContentCard> = {}): ContentCard => ({
  id: 'card',
  type: 'Classic',
  isControl: false,
  extras: {},
  pinned: false,
  dismissible: true,
  openURLInWebView: false,
  ...fields,
});
