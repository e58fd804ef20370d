// Handles deep links: the one that started the application, and those that arrive while it runs. A link waits
// for a signed-in user, opens once, and is then discarded.
import { useEffect, useState } from 'react';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { rememberStartLink } from '@/core/links/deepLinkFlows';
import { getState, useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { addListener, forgetInitialURL, getInitialURL } from '@/platform/links';

/** Whoever is signed in has tapped it, also if Android has opened the window anew since. */
type Link = { url: string; tappedBy?: string };

const currentPerson = () => getConfiguration().lastPerson?.personalCode;

const toLink = (url: string): Link => ({
  url,
  tappedBy: getState().authentication.authenticated ? currentPerson() : undefined,
});

export const useLinkToOpen = () => {
  const isSignedIn = useSelector(({ authentication }) => authentication.authenticated);
  const [link, setLink] = useState<Link>();
  // What one person has tapped while signed in isn't for the next one.
  const isOthers = isSignedIn && link?.tappedBy !== undefined && link.tappedBy !== currentPerson();
  if (isOthers) setLink(undefined);

  useEffect(() => {
    getInitialURL()
      .then((first) => {
        rememberStartLink(first);
        if (first) setLink((later) => later ?? toLink(first));
      })
      .catch(noop);
    const subscription = addListener((url) => setLink(toLink(url)));
    return () => subscription.remove();
  }, []);

  const onLinkOpened = () => {
    setLink(undefined);
    forgetInitialURL();
  };

  return { link: isOthers ? undefined : link?.url, onLinkOpened };
};
