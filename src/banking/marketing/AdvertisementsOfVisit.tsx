import { type ComponentProps, useState } from 'react';
import { useIsAway } from '@/ui/navigation/useIsAway';
import { AdvertisementStrip } from './AdvertisementStrip';

/**
 * For a screen: what comes once it is open would move what the user reads or is about to press, and waits for their
 * next visit.
 */
export const AdvertisementsOfVisit = ({ slides, ...strip }: ComponentProps<typeof AdvertisementStrip>) => {
  const isAway = useIsAway();
  const keys = slides.map(({ key }) => key);
  const [shown, setShown] = useState<readonly string[]>(keys);
  if (isAway && keys.some((key) => !shown.includes(key))) setShown(keys);
  return <AdvertisementStrip {...strip} slides={slides.filter(({ key }) => shown.includes(key))} />;
};
