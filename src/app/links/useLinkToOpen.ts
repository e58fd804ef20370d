// Follows the links into the application: the one that started it, and those that arrive while it runs. A link waits
// until a signed-in user can see where it leads, opens once, and is forgotten.
import { useEffect, useState } from 'react';
import { noop } from '@/core/values';
import { addListener, getInitialURL } from '@/platform/links';

export const useLinkToOpen = () => {
  const [link, setLink] = useState<string>();

  useEffect(() => {
    getInitialURL()
      .then((first) => first && setLink((later) => later ?? first))
      .catch(noop);
    const subscription = addListener(setLink);
    return () => subscription.remove();
  }, []);

  return { link, onLinkOpened: () => setLink(undefined) };
};
