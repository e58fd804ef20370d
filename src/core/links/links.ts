// Opens external apps: browser, app store, mail, dialler.

import { noop } from '@/core/values';
import { applicationId } from '@/platform/application';
import * as links from '@/platform/links';
import { manifest } from '@/platform/manifest';

/** The prefix of the application's deep links. */
export const prefix = `${manifest.scheme}://`;

export const isExternalLink = (address: string) => /^(https?:\/\/|tel:|mailto:)/.test(address);

/** Opens web pages, calls and mails outside the application, and anything else as a path inside it. */
export const openExternalLink = (address: string) => {
  const isComplete = isExternalLink(address) || address.startsWith(prefix);
  links.openURL(isComplete ? address : prefix + address).catch(noop);
};

/** The application's page in the store. */
export const openStore = () => {
  void links.openURL(`market://details?id=${applicationId}`);
};

export const sendMail = (address: string) => {
  links.openURL(`mailto:${address}`).catch(noop);
};

export const call = (number: string) => {
  links.openURL(`tel://${number.replace(/\s/g, '')}`).catch(noop);
};
