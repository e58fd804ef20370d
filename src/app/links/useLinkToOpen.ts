// Handles deep links: the one that started the application, and those that arrive while it runs. A link waits
// for a signed-in user, opens once, and is then discarded.
import { useEffect, useState } from 'react';
import { rememberStartLink } from '@/core/links/deepLinkFlows';
import { noop } from '@/core/values';
import { addListener, forgetInitialURL, getInitialURL } from '@/platform/links';

export const useLinkToOpen = () => {
  const [link, setLink] = useState<string>();

  useEffect(() => {
    getInitialURL()
      .then((first) => {
        rememberStartLink(first);
        if (first) setLink((later) => later ?? first);
      })
      .catch(noop);
    const subscription = addListener(setLink);
    return () => subscription.remove();
  }, []);

  const onLinkOpened = () => {
    setLink(undefined);
    forgetInitialURL();
  };

  return { link, onLinkOpened };
};
