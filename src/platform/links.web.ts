import { manifest } from './manifest';

const OWN_SCHEME = `${manifest.scheme}://`;
const schemesInThisWindow = ['mailto:', 'tel:', 'market:'];
const schemesInANewWindow = ['http:', 'https:'];

const listeners = new Set<(address: string) => void>();

export const openURL = async (address: string): Promise<void> => {
  if (address.startsWith(OWN_SCHEME)) {
    for (const listener of [...listeners]) listener(address);
    return;
  }
  const scheme = URL.parse(address)?.protocol ?? '';
  if (schemesInANewWindow.includes(scheme)) window.open(address, '_blank', 'noopener');
  else if (schemesInThisWindow.includes(scheme)) window.open(address, '_self');
  else throw new Error('No application opens this address');
};

/** Any path other than the root counts as a deep link. */
export const getInitialURL = async () => {
  const { pathname, search } = window.location;
  return pathname === '/' ? null : `${OWN_SCHEME}${pathname.slice(1)}${search}`;
};

/** Call once the link is followed: a reload would open it again. */
export const forgetInitialURL = () => window.history.replaceState(null, '', '/');

export const addListener = (listener: (address: string) => void) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};
