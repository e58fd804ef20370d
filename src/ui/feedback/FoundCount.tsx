import { useEffect } from 'react';
import { announce } from '@/platform/announce';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';

/** Says how much a search has found, which others see. */
export const FoundCount = ({ count }: { count: number }) => {
  const text = `${useSpokenText()('found')}: ${count}`;
  useEffect(() => announce(text), [text]);
  return null;
};
