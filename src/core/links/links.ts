// Opens external apps: browser, app store, mail, dialler.

import { Events, emit } from '@/core/events';
import { applicationId } from '@/platform/application';
import * as links from '@/platform/links';
import { manifest } from '@/platform/manifest';

/** The prefix of the application's deep links. */
export const prefix = `${manifest.scheme}://`;

export const isExternalLink = (address: string) => /^(https?:\/\/|tel:|mailto:)/.test(address);

const open = (address: string) => {
  links.openURL(address).catch(() => emit(Events.UNOPENED));
};

/** Opens web pages, calls and mails outside the application, and anything else as a path inside it. */
export const openExternalLink = (address: string) => {
  const isComplete = isExternalLink(address) || address.startsWith(prefix);
  open(isComplete ? address : prefix + address);
};

/** The application's page in the store. */
export const openStore = () => {
  open(`market://details?id=${applicationId}`);
};

export const sendMail = (address: string) => {
  open(`mailto:${address}`);
};

export const call = (number: string) => {
  open(`tel://${number.replace(/\s/g, '')}`);
};
