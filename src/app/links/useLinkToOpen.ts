// Handles deep links: the one that started the application, and those that arrive while it runs. A link waits
// for a signed-in user, opens once, and is then discarded.
import { useEffect, useState } from 'react';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { rememberStartLink } from '@/core/links/deepLinkFlows';
import { onSignOut } from '@/core/store/onSignOut';
import { useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { addListener, forgetInitialURL, getInitialURL } from '@/platform/links';

/** `leftBy`: who has signed out before it could open. */
type Link = { url: string; leftBy?: string };

const currentPerson = () => getConfiguration().lastPerson?.personalCode;

export const useLinkToOpen = () => {
  const isSignedIn = useSelector(({ authentication }) => authentication.authenticated);
  const [link, setLink] = useState<Link>();
  // What one person has left isn't for the next one.
  if (isSignedIn && link?.leftBy) setLink(link.leftBy === currentPerson() ? { url: link.url } : undefined);

  useEffect(() => {
    getInitialURL()
      .then((first) => {
        rememberStartLink(first);
        if (first) setLink((later) => later ?? { url: first });
      })
      .catch(noop);
    const subscription = addListener((url) => setLink({ url }));
    const endListening = onSignOut(() => setLink((open) => open && { ...open, leftBy: currentPerson() }));
    return () => {
      subscription.remove();
      endListening();
    };
  }, []);

  const onLinkOpened = () => {
    setLink(undefined);
    forgetInitialURL();
  };

  return { link: link?.leftBy ? undefined : link?.url, onLinkOpened };
};
