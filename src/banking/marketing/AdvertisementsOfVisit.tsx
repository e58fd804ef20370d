import { type ComponentProps, useState } from 'react';
import { useIsAway } from '@/ui/navigation/useIsAway';
import { AdvertisementStrip } from './AdvertisementStrip';

/**
 * For a screen. An advertisement that arrives while it is open waits for the next visit: it would move what
 * the user reads or is about to press.
 */
export const AdvertisementsOfVisit = ({ slides, ...strip }: ComponentProps<typeof AdvertisementStrip>) => {
  const isAway = useIsAway();
  const keys = slides.map(({ key }) => key);
  const [shown, setShown] = useState<readonly string[]>(keys);
  if (isAway && keys.some((key) => !shown.includes(key))) setShown(keys);
  return <AdvertisementStrip {...strip} slides={slides.filter(({ key }) => shown.includes(key))} />;
};
